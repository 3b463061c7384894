/// <summary>Reads rooms. The id of one is its type, "#", its sub-type, "_" and its number.</summary>
public static class ChatRoomNames
{
    /// <summary>What stands behind the type; the same in every language's rooms.</summary>
    public static string SubKeyOf(DZChatRoomInfo room) => room.roomId[(room.roomId.IndexOf('#') + 1)..];

    public static string NameOf(DZChatRoomInfo room) =>
        TextOf(ConfChatRoom.Get((int)room.roomSubType)?.chatRoomName) + room.roomId.Split('_').ElementAtOrDefault(1);

    public static string LanguageOf(int roomType) => TextOf(ConfChatRoomLanguage.Get(roomType)?.language);
}
