/// <summary>Keeps the newest message of a channel in sight. Its style is "chat-strip"; its owner says what a tap opens.</summary>
public class ChatStrip : Follower
{
    public ChatType channel = ChatType.ROOMCHAT;
    public ChatListItemMain line = null!;

    protected override void Follow(Subscriptions whileShown)
    {
        whileShown.Add(ApplicationCMD.CHAT_UPDATE_MAIN_MSG, Refresh);
        whileShown.Add(ApplicationCMD.CHAT_ROOM_ADD_MESSAGE, Refresh);
        whileShown.Add(ApplicationCMD.CHAT_ROOM_ALLIANCE_GAIN_MESSAGE_LIST, Refresh);
        whileShown.Add(ApplicationCMD.CHAT_ROOM_ALLIANCE_ADD_MESSAGE, Refresh);
        whileShown.Add(ApplicationCMD.CHAT_ROOM_BLACK_LIST, Refresh);
        whileShown.Add(ApplicationCMD.SETTING_LANGUAGE_CHANGE, Refresh);
        Refresh();
    }

    void Refresh()
    {
        var chat = NewChatModel.Instance;
        if ((channel == ChatType.ALLIANCECHAT ? chat.allianceChatList : chat.mainUIChatMsgList) is [.., var newest])
            line.SetItemData(newest);
        else
            line.mNameText.SetI18N("main_ui_chat");
    }
}
