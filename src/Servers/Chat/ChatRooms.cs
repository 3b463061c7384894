/*
 * Builds chat rooms from the configuration tables and from alliance ids. All makes new objects on
 * each call, and First, Find and SeatOf go through it, so rooms must be compared by roomId.
 * Alliance rooms are made on request and are not in that list.
 */
using Kettlehelm.Servers.Game;

namespace Kettlehelm.Servers.Chat;

/// <summary>The rooms there are. A room's id is its type, "#", its sub-type, "_" and its number.</summary>
static class ChatRooms
{
    /// <summary>Where everybody starts.</summary>
    public static DZChatRoomInfo First => All()[0];

    public static List<DZChatRoomInfo> All()
    {
        // Languages form the outer loop, so First is the first kind of the first language.
        var rooms = (
            from language in ConfChatRoomLanguage.array
            from kind in ConfChatRoom.array
            select Room((uint)language.sn, (uint)kind.sn)
        ).ToList();
        // If either table is empty there are no pairs, and First still needs one room.
        return rooms.Count > 0 ? rooms : [Room(101, 1)];
    }

    public static DZChatRoomInfo? Find(string? id) => All().Find(room => room.roomId == id);

    /// <summary>The public room where a player sits.</summary>
    public static DZChatRoomInfo SeatOf(Player player) => Find(player.Get<ChatState>().RoomId) ?? First;

    public static bool Admits(DZChatRoomInfo room, int level) => level >= (ConfChatRoom.Get((int)room.roomSubType)?.needLevel ?? 0);

    /// <summary>
    /// The alliance's id takes the sub-type's place in the text, as in "#12_1" for alliance 12,
    /// while roomSubType stays 1.
    /// </summary>
    public static DZChatRoomInfo OfAlliance(long alliance) =>
        new()
        {
            roomId = $"{ChatRules.AllianceRoom}#{alliance}_1",
            roomType = ChatRules.AllianceRoom,
            roomSubType = 1,
        };

    static DZChatRoomInfo Room(uint type, uint subType) =>
        new()
        {
            roomId = $"{type}#{subType}_1",
            roomType = type,
            roomSubType = subType,
        };
}
