using ProtoBuf;

namespace Kettlehelm.Servers.Game;

/// <summary>The sum of somebody's best scores in one difficulty of the race.</summary>
/// <param name="Id">A player's or a pacemaker's.</param>
[ProtoContract(SkipConstructor = true)]
sealed record RaceEntry(
    [property: ProtoMember(1)] long Id,
    [property: ProtoMember(2)] int Difficulty,
    [property: ProtoMember(3)] int Score
);
