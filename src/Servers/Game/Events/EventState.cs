using ProtoBuf;

namespace Kettlehelm.Servers.Game;

/// <summary>What a player has done in the latest round of each event.</summary>
[ProtoContract]
[SavedAs("EventBook")]
sealed class EventState
{
    [ProtoMember(1)]
    Dictionary<int, EventProgress> Events { get; } = [];

    /// <summary>The heroes of the event battle that was begun last: the team may change before its result comes.</summary>
    [ProtoMember(2)]
    public List<int> Fighters { get; set; } = [];

    /// <summary>A new round begins from nothing.</summary>
    public EventProgress In(EventRound round) =>
        Events.GetValueOrDefault(round.Id) is { } known && known.Start == round.Start
            ? known
            : Events[round.Id] = new EventProgress { Start = round.Start };
}
