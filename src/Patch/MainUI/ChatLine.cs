/*
 * Rewrites one text on three chat events and on Refresh. It takes the last entry of the model's
 * list, or a fixed prompt while the list is empty. A click sets the room type before the chat
 * window is shown.
 */
namespace Hot_Project;

/// <summary>The last line of the public chat; opens the chat.</summary>
sealed class ChatLine : IHudPart
{
    readonly Text line;
    readonly Subscriptions events = new();

    public ChatLine(UIView hud)
    {
        line = hud.Bind<Text>("Rect_Chat/Text_Chat");
        hud.BindButton("Rect_Chat", Open);
        events.Add(ApplicationCMD.CHAT_UPDATE_MAIN_MSG, Refresh);
        events.Add(ApplicationCMD.CHAT_ROOM_ADD_MESSAGE, Refresh);
        events.Add(ApplicationCMD.CHAT_ROOM_BLACK_LIST, Refresh);
    }

    public void Refresh() =>
        line.Content = NewChatModel.Instance.mainUIChatMsgList is [.., var last]
            ? $"<color=#FFB72E>{PlayerText.Plain(last.uidInfo.name)}:</color> {PlayerText.Message(last.content)}"
            : TextOf("main_ui_chat");

    /// <summary>
    /// Ends the three subscriptions, which would otherwise go on calling Refresh.
    /// </summary>
    public void Dispose() => events.Dispose();

    static void Open()
    {
        NewChatModel.Instance.roomType = (ChatType)CommonUtil.GetPreChatType();
        WindowManager.ShowWindow(WindowType.Window_Chat);
    }
}
