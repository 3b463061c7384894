/// <summary>The languages and their rooms. The player moves only after confirming.</summary>
public class Window_ChatRoomListScript : DialogWindow
{
    ListView languageList = null!;
    ListView roomList = null!;
    /// <summary>
    /// The rooms of the chosen language as ShowRooms last fetched them. RoomRow indexes this list,
    /// so it must be set before the row count.
    /// </summary>
    List<DZChatRoomInfo> rooms = [];

    static NewChatModel Chat => NewChatModel.Instance;

    /// <summary>
    /// Null when the chosen sub room isn't among the rooms shown, for example because the player's
    /// level is too low for it.
    /// </summary>
    DZChatRoomInfo? Chosen => rooms.Find(static room => ChatRoomNames.SubKeyOf(room) == Chat.currentSelectRoomSubType);

    protected override void bindingData()
    {
        BindButton("content/Rect_Top/gameButton_Close", closeUI);
        BindButton("content/gameButton_OK", Confirm);
        languageList = Bind<ListView>("ScrollView_Room");
        roomList = Bind<ListView>("ScrollView_RoomType");
        languageList.Begin(0, LanguageRow);
        roomList.Begin(0, RoomRow);
    }

    protected override void OnOpen()
    {
        // The choice lives in the model and outlasts a closing without confirming, so it is put
        // back to the room the player is really in.
        if (Chat.roomInfo is { } room)
        {
            Chat.currentSelectRoomType = (int)room.roomType;
            Chat.currentSelectRoomSubType = ChatRoomNames.SubKeyOf(room);
        }
        base.OnOpen();
        WhileOpen.Add(ApplicationCMD.CHAT_ROOM_LIST, initUI);
        ChatNetManager.Instance.RequestGainChatRoomList();
    }

    protected override void initUI()
    {
        languageList.SetCount(Chat.roomIds.Count);
        languageList.ShowFrom(Chat.roomIds.IndexOf(Chat.currentSelectRoomType));
        ShowRooms();
    }

    void ShowRooms()
    {
        rooms = Chat.GetSubChatRoom();
        // Chosen searches the rooms just assigned, so this has to come after them. An empty list,
        // as before the server has answered, leaves the choice alone.
        if (rooms.Count > 0 && Chosen == null)
            Chat.currentSelectRoomSubType = NewChatModel.FirstSubRoom;
        roomList.SetCount(rooms.Count);
        roomList.ShowFrom(Chosen is { } chosen ? rooms.IndexOf(chosen) : 0);
    }

    ListItem? LanguageRow(ListView list, int index)
    {
        // An index past the end gives 0 and therefore no row.
        var type = Chat.roomIds.ElementAtOrDefault(index);
        return type == 0 ? null : Row(list, ChatRoomNames.LanguageOf(type), type == Chat.currentSelectRoomType, () =>
            {
                Chat.currentSelectRoomType = type;
                ShowRooms();
            });
    }

    ListItem RoomRow(ListView list, int index)
    {
        var room = rooms[index];
        return Row(list, ChatRoomNames.NameOf(room), room == Chosen, () => Chat.currentSelectRoomSubType = ChatRoomNames.SubKeyOf(room));
    }

    static ListItem Row(ListView list, string name, bool isChosen, Action choose)
    {
        var row = list.Take("ItemPrefab1");
        // The joined delegate runs the choice first and the refresh second, so that the redrawn
        // rows mark the new choice.
        row.GetComponent<ChatRoomListItem>()!.SetItemData(name, isChosen, choose + list.Refresh);
        return row;
    }

    void Confirm()
    {
        // Asks only for a room other than the present one. With no room yet, a chosen one is
        // requested.
        if (Chosen is { } chosen && chosen.roomId != Chat.roomInfo?.roomId)
            ChatNetManager.Instance.RequestChangeChatRoom(chosen.roomId);
        closeUI();
    }
}
