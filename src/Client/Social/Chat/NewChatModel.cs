/// <summary>
/// What the chat server has told: the messages of the player's room and of their alliance, the rooms, and whom they have blocked.
/// </summary>
public class NewChatModel : Singleton<NewChatModel>, IPlayerData
{
    /// <summary>The room id of the line that points at the rules; no server knows of it.</summary>
    public const string NoticeMsgId = "-100";

    /// <summary>The room type of an alliance's channel.</summary>
    public const uint AllianceChat = ChatRules.AllianceRoom;

    public const string FirstSubRoom = "1_1";

    /// <summary>The tab that the player is on.</summary>
    public ChatType roomType = ChatType.ROOMCHAT;

    /// <summary>What the player has chosen in the list of rooms, confirmed or not.</summary>
    public int currentSelectRoomType = 101;
    public string currentSelectRoomSubType = FirstSubRoom;

    /// <summary>The public room that the player is in; none until the server has named it.</summary>
    public DZChatRoomInfo? roomInfo;

    /// <summary>What shows, the oldest first: nothing of those who are blocked.</summary>
    public readonly List<DZChatMessageInfo> chatRoomMessageInfoList = [];
    public readonly List<DZChatMessageInfo> mainUIChatMsgList = [];
    public readonly List<DZChatMessageInfo> allianceChatList = [];

    public List<DZChatUserInfo> blackUserList = [];

    /// <summary>The room types there are, ascending.</summary>
    public List<int> roomIds = [];

    // All that came, so that it shows again when somebody is no longer blocked.
    List<DZChatMessageInfo> oriRoomChatList = [];
    List<DZChatMessageInfo> allianceOriChatList = [];
    List<DZChatRoomInfo> roomList = [];

    /// <summary>The line that points at the rules isn't there yet.</summary>
    bool isFirstInChat = true;

    /// <summary>The alliance's messages since the chat was last closed.</summary>
    int allianceUnread;

    /// <summary>The player is on the tab of allies whom they no longer have.</summary>
    public bool IsUnheard => roomType == ChatType.ALLIANCECHAT && !AllianceModel.Instance.HasLeague;

    public static bool IsOwn(DZChatMessageInfo message) => message.uidInfo.uid == (ulong)PlayerModel.Instance.ID;

    public bool CheckUserInBlackList(ulong uid) => blackUserList.Exists(user => user.uid == uid);

    /// <summary>The rooms of the chosen type that the player's level allows.</summary>
    public List<DZChatRoomInfo> GetSubChatRoom() =>
        [
            .. roomList
                .Where(room =>
                    room.roomType == currentSelectRoomType
                    && ConfChatRoom.Get((int)room.roomSubType)?.needLevel <= PlayerModel.Instance.Level
                )
                .OrderBy(static room => room.roomSubType),
        ];

    /// <summary>Points at the rules, behind what was said in this room before the player came.</summary>
    public void AddNotice()
    {
        if (!isFirstInChat)
            return;
        isFirstInChat = false;
        oriRoomChatList.Add(new() { roomId = NoticeMsgId, uidInfo = new() });
        FilterChatMsg();
    }

    public void MarkAllianceChatRead()
    {
        allianceUnread = 0;
        RedDotManager.Instance.SetPoint(RedDotType.AllianceMeeageChat, 0);
        TellUnread();
    }

    /// <summary>What was said there is no longer for the player's eyes. Who writes there stays: the rest isn't for everybody.</summary>
    public void LeaveAllianceChat()
    {
        allianceOriChatList = [];
        FilterAllianceChatMsg();
        MarkAllianceChatRead();
        Notify(ApplicationCMD.CHAT_ROOM_ALLIANCE_GAIN_MESSAGE_LIST);
    }

    public void ClearAllData()
    {
        allianceUnread = 0;
        oriRoomChatList = [];
        isFirstInChat = true;
        allianceOriChatList = [];
        roomList = [];
        roomIds = [];
        blackUserList = [];
        FilterChatMsg();
        FilterAllianceChatMsg();
    }

    public void OnSCGainChatMessage(SCZChatGainMessage message)
    {
        if (message.ret == ChatRules.NotOpen)
        {
            Notify(ApplicationCMD.CHAT_ROOM_NOT_OPEN);
            return;
        }
        List<DZChatMessageInfo> messages = [.. message.chatMessage.OrderBy(static said => said.order)];
        if (message.chatRoom?.roomType == AllianceChat)
        {
            allianceOriChatList = messages;
            FilterAllianceChatMsg();
            Notify(ApplicationCMD.CHAT_ROOM_ALLIANCE_GAIN_MESSAGE_LIST);
        }
        else
        {
            roomInfo = message.chatRoom;
            oriRoomChatList = messages;
            isFirstInChat = true;
            FilterChatMsg();
            Notify(ApplicationCMD.CHAT_ROOM_GAIN_MESSAGE_LIST);
        }
        Notify(ApplicationCMD.CHAT_UPDATE_MAIN_MSG);
    }

    public void SCSendChatMessage(SCZChatSendMessage push)
    {
        if (push.chatMessage.Exists(static message => message.contentType == ChatRules.PlayerLine && IsOwn(message)))
            Notify(ApplicationCMD.CHAT_CLEAR_INPUT_MESSAGE);
        if (push.chatRoom?.roomType == AllianceChat)
        {
            AddAllianceMessages(push.chatMessage);
            return;
        }
        roomInfo = push.chatRoom;
        oriRoomChatList.AddRange(push.chatMessage);
        chatRoomMessageInfoList.AddRange(Unblocked(push.chatMessage));
        mainUIChatMsgList.AddRange(Unblocked(push.chatMessage));
        Notify(ApplicationCMD.CHAT_ROOM_ADD_MESSAGE);
    }

    public void SCBlackList(SCZChatBlackList message)
    {
        blackUserList = message.blackList;
        FilterChatMsg();
        FilterAllianceChatMsg();
        Notify(ApplicationCMD.CHAT_ROOM_BLACK_LIST);
    }

    public void SCGainRoomListMessage(SCZChatGainRoomListMessage message)
    {
        roomList = message.roomInfos;
        roomIds = [.. roomList.Select(static room => (int)room.roomType).Distinct().Order()];
        Notify(ApplicationCMD.CHAT_ROOM_LIST);
    }

    public void OnSCChatChangeChatRoom(SCZChatChangeChatRoom message)
    {
        if (message.resultCode > 0)
            Notify(ApplicationCMD.CHAT_ROOM_CHANGED);
        else
            TipManager.ShowErrorTip("already full", 0, true);
    }

    static void Notify(string name) => NotificationManager.Instance.Notify(name);

    IEnumerable<DZChatMessageInfo> Unblocked(List<DZChatMessageInfo> messages) =>
        messages.Where(message => !CheckUserInBlackList(message.uidInfo.uid));

    void FilterChatMsg()
    {
        chatRoomMessageInfoList.Clear();
        chatRoomMessageInfoList.AddRange(Unblocked(oriRoomChatList));
        mainUIChatMsgList.Clear();
        mainUIChatMsgList.AddRange(chatRoomMessageInfoList.Where(static message => message.roomId != NoticeMsgId));
    }

    void FilterAllianceChatMsg()
    {
        allianceChatList.Clear();
        allianceChatList.AddRange(Unblocked(allianceOriChatList));
    }

    void AddAllianceMessages(List<DZChatMessageInfo> messages)
    {
        allianceOriChatList.AddRange(messages);
        allianceChatList.AddRange(Unblocked(messages));
        foreach (var message in messages)
        {
            var type = message.contentType == ChatRules.EventLine ? CommonUtil.GetAllianceChatSysType(message.content) : null;
            if (type is "SetNewNotice" or "RemoveNotice")
                AllianceNoticeMarks.Changed(isNew: type == "SetNewNotice");
            else if (type != "" && !CheckUserInBlackList(message.uidInfo.uid))
                allianceUnread++;
        }
        Notify(ApplicationCMD.CHAT_ROOM_ALLIANCE_ADD_MESSAGE);
        TellUnread();
    }

    void TellUnread() => NotificationManager.Instance.Notify(ApplicationCMD.ALLIANCE_CHAT_RED, allianceUnread);

    void IPlayerData.ClearData() => ClearAllData();
}
