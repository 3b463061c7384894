using Kettlehelm.Servers.Game;
using ProtoBuf;

namespace Kettlehelm.Servers.Chat;

/// <summary>The wardens in the public rooms: they talk as in their alliances, and greet whoever speaks for the first time.</summary>
sealed class WardenGuests : Domain
{
    const long TimeToGreet = 8 * Time.Second;
    const long Greeted = long.MaxValue;

    /// <summary>Until then nothing will be said, so nobody needs to look.</summary>
    long quietUntil;

    public static void Hear(Player speaker)
    {
        var seat = speaker.Get<ChatState>();
        if (seat.GreetingAt == 0)
            seat.GreetingAt = speaker.World.Now + TimeToGreet;
    }

    public override void Tick(Player player)
    {
        var now = player.World.Now;
        var seat = player.Get<ChatState>();
        if (seat.GreetingAt != 0 && seat.GreetingAt <= now)
        {
            seat.GreetingAt = Greeted;
            Say(player, WardenLines.Greeting(player));
        }
        if (now < quietUntil)
            return;
        var talk = player.World.Common.Get<OpenTalkState>();
        if (WardenLines.RemarkDue(talk, player, first: 0) is { } remark)
            Say(player, remark);
        quietUntil = talk.NextLine;
    }

    /// <summary>In the room where the player sits, by one who is on line and may be there.</summary>
    static void Say(Player listener, string text)
    {
        var world = listener.World;
        var room = ChatRooms.SeatOf(listener);
        var guests = Population.Of(world).Where(warden => Presence.IsOnline(world, warden.Id) && ChatRooms.Admits(room, warden.Level));
        if (guests.Shuffled().FirstOrDefault() is { } speaker)
            ChatLog.Post(world, room, ChatLog.UserOf(world.Player(speaker.Id)), text);
    }

    [ProtoContract]
    [SavedAs("OpenTalk")]
    sealed class OpenTalkState : ISmallTalk
    {
        [ProtoMember(1)]
        public long NextLine { get; set; }

        [ProtoMember(2)]
        public int Lines { get; set; }
    }
}
