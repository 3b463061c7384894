/*
 * Saves when a player's race is decided and which results RaceRankings still has to pay.
 */
using ProtoBuf;

namespace Kettlehelm.Servers.Game;

/// <summary>What the race owes a player.</summary>
[ProtoContract]
[SavedAs("RaceState")]
sealed class RaceState : IContestState<SCMonthReward>
{
    [ProtoMember(1)]
    public long DecidedAt { get; set; }

    [ProtoMember(2)]
    public List<SCMonthReward> Waiting { get; } = [];
}
