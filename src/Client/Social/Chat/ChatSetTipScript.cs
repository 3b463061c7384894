/// <summary>The public chat's menu: other rooms, and who is blocked.</summary>
public class ChatSetTipScript : TipView
{
    public GameButton chatRoomBtn = null!;
    public GameButton blockPlayerBtn = null!;

    public void InitCommonTipUI(Vector2 position)
    {
        PopUp();
        Place(position);
    }

    protected override void OnCreate()
    {
        chatRoomBtn.onEnableClick.Add(static () => Open(WindowType.Window_ChatRoomList));
        blockPlayerBtn.onEnableClick.Add(static () => Open(WindowType.Window_ChatBlockList));
    }

    /// <summary>
    /// Both buttons come through here, so that the menu is put away before the window appears. It
    /// needs nothing from the instance, which lets the handlers be static.
    /// </summary>
    static void Open(int window)
    {
        TipManager.HideChatSetTip();
        WindowManager.ShowWindow(window);
    }
}
