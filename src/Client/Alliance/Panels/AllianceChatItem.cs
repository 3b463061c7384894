/// <summary>The newest line of the alliance's chat, in its camp.</summary>
public class AllianceChatItem : ChatListItemMain
{
    public Image icon = null!;

    public override void SetItemData(DZChatMessageInfo message)
    {
        base.SetItemData(message);
        icon.SetSprite(IconType.Chat, "Ui_chat_frame_007");
    }
}
