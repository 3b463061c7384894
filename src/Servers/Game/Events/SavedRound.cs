using ProtoBuf;

namespace Kettlehelm.Servers.Game;

/// <summary>A round as it is saved: its event by key, since the table may change.</summary>
[ProtoContract(SkipConstructor = true)]
sealed record SavedRound([property: ProtoMember(1)] int Event, [property: ProtoMember(2)] long Start, [property: ProtoMember(3)] long End)
{
    public EventRound? Round => ConfActiveRefresh.Get(Event) is { } row ? new EventRound(row, Start, End) : null;

    public static SavedRound Of(EventRound round) => new(round.Id, round.Start, round.End);
}
