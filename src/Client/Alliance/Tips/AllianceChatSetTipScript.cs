/// <summary>The settings of the alliance's chat: the way to the blocked players.</summary>
public class AllianceChatSetTipScript : TipView
{
    public GameButton blockPlayerBtn = null!;

    protected override void OnCreate() => blockPlayerBtn.onEnableClick.Add(ShowBlockList);

    public void InitCommonTipUI(Vector2 position)
    {
        PopUp();
        Place(position);
    }

    static void ShowBlockList()
    {
        TipManager.HideAllianceChatSetTip();
        WindowManager.ShowWindow(WindowType.Window_ChatBlockList);
    }
}
