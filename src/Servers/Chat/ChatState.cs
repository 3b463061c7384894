using Kettlehelm.Servers.Game;
using ProtoBuf;

namespace Kettlehelm.Servers.Chat;

/// <summary>The public room that a player has chosen; they are back there after a lost line or another day.</summary>
[ProtoContract]
[SavedAs("ChatSeat")]
sealed class ChatState
{
    [ProtoMember(1)]
    public string? RoomId { get; set; }

    /// <summary>When they are greeted for having spoken for the first time; 0 before that, and the end of time afterwards.</summary>
    [ProtoMember(2)]
    public long GreetingAt { get; set; }
}
