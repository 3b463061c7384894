/// <summary>
/// The messages of the tab that shows. It follows new ones unless the player reads further up; then an arrow leads back down.
/// </summary>
public class ChatMessageList : Component
{
    /// <summary>So far from the end the list still counts as being there.</summary>
    const float NearEnd = 60;

    public ListView mListView = null!;
    public GameButton arrowBtn = null!;

    /// <summary>Flickers on the arrow when something new waits below.</summary>
    public SceneObject newMark = null!;
    public SceneObject noBlockText = null!;

    int count;

    static List<DZChatMessageInfo> Messages =>
        NewChatModel.Instance.roomType == ChatType.ROOMCHAT
            ? NewChatModel.Instance.chatRoomMessageInfoList
            : NewChatModel.Instance.allianceChatList;

    bool IsAtEnd => mListView.Content!.Size.Y - mListView.Content.AnchoredPosition.Y - mListView.Transform.Size.Y <= NearEnd;

    /// <summary>Shows all messages anew, the last ones in sight.</summary>
    public void ShowEnd()
    {
        TakeCount();
        mListView.SetCount(count);
        mListView.ShowFrom(count);
    }

    public void ShowNew()
    {
        if (Messages.Count == count)
            return;
        if (IsAtEnd || Messages.Skip(count).Any(NewChatModel.IsOwn))
        {
            ShowEnd();
            return;
        }
        TakeCount();
        mListView.SetCount(count, keepPlace: true);
        newMark.SetActive(true);
    }

    /// <summary>Nobody knows yet what was said.</summary>
    public void Clear()
    {
        mListView.SetCount(count = 0);
        noBlockText.SetActive(false);
    }

    protected override void OnCreate()
    {
        mListView.Begin(0, RowOf);
        arrowBtn.onEnableClick.Add(ShowEnd);
    }

    protected override void OnUpdate()
    {
        arrowBtn.SceneObject.SetActive(!IsAtEnd);
        if (IsAtEnd)
            newMark.SetActive(false);
    }

    void TakeCount()
    {
        count = Messages.Count;
        noBlockText.SetActive(Messages.TrueForAll(static message => message.roomId == NewChatModel.NoticeMsgId));
        noBlockText.Transform.Bind<Text>("Text").SetI18N(NewChatModel.Instance.IsUnheard ? "alliance_chat_error_desc_001" : "chat_empty");
    }

    static ListItem? RowOf(ListView list, int index)
    {
        // The model changes a frame before it tells so.
        if (Messages.ElementAtOrDefault(index) is not { } message)
            return null;
        if (message.roomId == NewChatModel.NoticeMsgId)
            return list.Take("ItemPrefab2");
        if (message.contentType != ChatRules.PlayerLine)
        {
            var line = list.Take("ItemPrefab3");
            line.GetComponent<ChatListItemSystem>()!.SetItemData(message);
            return line;
        }
        var row = list.Take(NewChatModel.IsOwn(message) ? "OwnChatListItem" : "ChatListItem");
        row.GetComponent<ChatListItem>()!.SetItemData(message, NewChatModel.Instance.roomType);
        return row;
    }
}
