/// <summary>A chat message on one line; what has no room is left out.</summary>
public class ChatListItemMain : Component
{
    public Text mNameText = null!;

    public virtual void SetItemData(DZChatMessageInfo message)
    {
        mNameText.ShowTyped(
            message.contentType == ChatRules.PlayerLine
                ? TextOf("chat_player_title_001", PlayerText.Plain(message.uidInfo.name), PlayerText.Message(message.content))
                : TextOf("chat_system_title_001", CommonUtil.CreateAllianceChatSysMsg(message.content, br: false))
        );
    }
}
