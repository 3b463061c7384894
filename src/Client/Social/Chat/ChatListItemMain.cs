/// <summary>A chat message on one line.</summary>
public class ChatListItemMain : Component
{
    public Text mNameText = null!;

    public void SetItemData(DZChatMessageInfo message) =>
        mNameText.Content =
            message.contentType == NewChatModel.PlayerMessage
                ? TextOf("chat_player_title_001", PlayerText.Plain(message.uidInfo.name), PlayerText.Message(message.content))
                : TextOf("chat_system_title_001", CommonUtil.CreateAllianceChatSysMsg(message.content, br: false));
}
