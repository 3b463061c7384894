/// <summary>A chat message on one line; words that don't fit are left out.</summary>
public class ChatListItemMain : Component
{
    public Text mNameText = null!;

    public virtual void SetItemData(DZChatMessageInfo message)
    {
        var isPlayers = message.contentType == NewChatModel.PlayerMessage;
        var words = (isPlayers ? message.content : CommonUtil.CreateAllianceChatSysMsg(message.content, br: false)).Split(' ');
        for (var count = words.Length; count > 0; count--)
        {
            var line = string.Join(' ', words[..count]) + (count < words.Length ? " …" : "");
            mNameText.Content = isPlayers
                ? TextOf("chat_player_title_001", PlayerText.Plain(message.uidInfo.name), PlayerText.Message(line))
                : TextOf("chat_system_title_001", line);
            if (mNameText.PreferredSize.X <= mNameText.Transform.Size.X)
                return;
        }
    }
}
