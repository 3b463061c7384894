/// <summary>
/// The chat that game servers had before there was a chat server. Ours never speak it; what another one sends is kept for a patch to
/// show. See <see cref="NewChatModel"/> for the chat that players see.
/// </summary>
public class ChatModel : Singleton<ChatModel>, IPlayerData
{
    List<DChatMessageInfo> roomMessages = [];
    List<DChatMessageInfo> allianceMessages = [];

    public DChatRoomInfo? roomInfo { get; private set; }

    public List<DChatRoomInfo> roomList { get; private set; } = [];

    public List<DChatUserInfo> blackUserList { get; private set; } = [];

    /// <summary>The oldest first, and nothing of those who are blocked.</summary>
    public List<DChatMessageInfo> chatRoomMessageInfoList => Unblocked(roomMessages);

    /// <summary>
    /// Filtered anew at each read, so the list handed out is a separate one: adding to it does not
    /// change what the model holds.
    /// </summary>
    public List<DChatMessageInfo> allianceChatList => Unblocked(allianceMessages);

    public bool CheckUserInBlackList(ulong uid) => blackUserList.Exists(user => user.uid == uid);

    public void OnSCGainChatMessage(SCGainChatMessage message)
    {
        // This answer leaves the room and both message lists as they were; listeners only hear
        // that the chat is not open.
        if (message.ret == ChatRules.NotOpen)
        {
            Notify(ApplicationCMD.CHAT_ROOM_NOT_OPEN);
            return;
        }
        // Sorted here because the lists promise the oldest first. Later pushes are added at the
        // end as they come, without sorting.
        List<DChatMessageInfo> messages = [.. message.chatMessage.OrderBy(static said => said.order)];
        // A message without a room counts as one for the public room, and roomInfo then becomes
        // null. An alliance's messages leave roomInfo alone.
        if (message.chatRoom?.roomType == NewChatModel.AllianceChat)
        {
            allianceMessages = messages;
            Notify(ApplicationCMD.CHAT_ROOM_ALLIANCE_GAIN_MESSAGE_LIST);
            return;
        }
        roomInfo = message.chatRoom;
        roomMessages = messages;
        Notify(ApplicationCMD.CHAT_ROOM_GAIN_MESSAGE_LIST);
    }

    /// <summary>
    /// Adds to what is there, where OnSCGainChatMessage replaces it. The notification goes out
    /// last, so listeners already find the new lines.
    /// </summary>
    public void SCSendChatMessage(SCSendChatMessage push)
    {
        var isAlliance = push.chatRoom?.roomType == NewChatModel.AllianceChat;
        (isAlliance ? allianceMessages : roomMessages).AddRange(push.chatMessage);
        Notify(isAlliance ? ApplicationCMD.CHAT_ROOM_ALLIANCE_ADD_MESSAGE : ApplicationCMD.CHAT_ROOM_ADD_MESSAGE);
    }

    public void SCBlackList(SCBlackList message)
    {
        // Replaces the whole list. The stored messages keep the lines of blocked players, so these
        // show again once a later list no longer names the sender.
        blackUserList = message.blackList;
        Notify(ApplicationCMD.CHAT_ROOM_BLACK_LIST);
    }

    public void SCGainRoomListMessage(SCGainRoomListMessage message)
    {
        roomList = message.roomInfos;
        Notify(ApplicationCMD.CHAT_ROOM_LIST);
    }

    /// <summary>
    /// Empties everything without a notification, so views that still show old lines are not told.
    /// </summary>
    void IPlayerData.ClearData()
    {
        roomInfo = null;
        roomMessages = [];
        allianceMessages = [];
        roomList = [];
        blackUserList = [];
    }

    static void Notify(string name) => NotificationManager.Instance.Notify(name);

    List<DChatMessageInfo> Unblocked(List<DChatMessageInfo> messages) => messages.FindAll(said => !CheckUserInBlackList(said.uidInfo.uid));
}
