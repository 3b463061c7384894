/// <summary>Those whom the player has blocked: at once as they are known, then as the server lists them.</summary>
public class Window_ChatBlockListScript : DialogWindow
{
    ListView list = null!;
    List<DZChatUserInfo> blocked = [];

    protected override void bindingData()
    {
        BindButton("content/Rect_Top/gameButton_Close", closeUI);
        BindButton("content/gameButton_OK", closeUI);
        list = Bind<ListView>("content/ScrollView_Block");
        list.Begin(0, RowOf);
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        // Listens before asking, so that the answer can't be missed; it redraws through initUI.
        WhileOpen.Add(ApplicationCMD.CHAT_ROOM_BLACK_LIST, initUI);
        ChatNetManager.Instance.RequestGainBlackList();
    }

    protected override void initUI()
    {
        // The model puts a new list in place for each answer instead of editing the old one, so it
        // must be fetched again here. The count below and the rows in RowOf then come from the
        // same list.
        blocked = NewChatModel.Instance.blackUserList;
        Bind<SceneObject>("content/text_NoBlock").SetActive(blocked.Count == 0);
        list.SetCount(blocked.Count);
    }

    ListItem RowOf(ListView view, int index)
    {
        var row = view.Take("ItemPrefab1");
        row.GetComponent<ChatBlockListItem>()!.SetItemData(blocked[index]);
        return row;
    }
}
