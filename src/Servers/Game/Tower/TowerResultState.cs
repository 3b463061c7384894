/*
 * Saves for each player the decision time that TowerRankings.Post writes, and a list of settlement
 * results.
 */
using ProtoBuf;

namespace Kettlehelm.Servers.Game;

/// <summary>What the tower owes a player.</summary>
[ProtoContract]
[SavedAs("TowerResults")]
sealed class TowerResultState : IContestState<SCSendSettlementUI>
{
    [ProtoMember(1)]
    public long DecidedAt { get; set; }

    [ProtoMember(2)]
    public List<SCSendSettlementUI> Waiting { get; } = [];
}
