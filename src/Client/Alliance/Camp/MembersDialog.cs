/// <summary>A small window about the player's own alliance. It goes when the player is no longer a member.</summary>
public abstract class MembersDialog : DialogWindow
{
    protected static AllianceModel Model => AllianceModel.Instance;

    public override void OnBack() => GoBack();

    protected override void OnInit()
    {
        base.OnInit();
        BindButton("Panel/Rect_Top/gameButton_Close", GoBack);
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        WhileOpen.Add(ApplicationCMD.ALLIANCE_REFRESH, Refresh);
        Refresh();
    }

    /// <summary>Runs at the opening and at each change of the alliance; what the player is typing belongs to initUI.</summary>
    protected virtual void ShowAlliance() { }

    protected void GoBack() => WindowMemoryManager.HideWindow(Id);

    void Refresh()
    {
        if (Model.HasLeague)
            ShowAlliance();
        else
            closeUI();
    }
}
