using ProtoBuf;

namespace Kettlehelm.Servers.Game;

/// <summary>What the race owes a player.</summary>
[ProtoContract]
sealed class RaceState
{
    /// <summary>When the race in which he has scored will be decided; 0 without one.</summary>
    [ProtoMember(1)]
    public long DecidedAt { get; set; }

    /// <summary>Results whose prizes he has not taken yet, the oldest first.</summary>
    [ProtoMember(2)]
    public List<SCMonthReward> Results { get; } = [];
}
