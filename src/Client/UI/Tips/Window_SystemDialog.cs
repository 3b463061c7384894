/// <summary>An announcement of the operators. Its close button always works.</summary>
public class Window_SystemDialog : Window_Dialog
{
    protected override bool CanClose => true;

    protected override void Hide() => TipManager.HideSystemDialog();

    protected override void onHandleClickClose() => Hide();
}
