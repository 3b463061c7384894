using ProtoBuf;

namespace Kettlehelm.Servers.Game;

/// <summary>What the tower owes a player.</summary>
[ProtoContract]
sealed class TowerResults
{
    /// <summary>When the round in which he has fought will be decided; 0 without one.</summary>
    [ProtoMember(1)]
    public long DecidedAt { get; set; }

    /// <summary>Results whose prizes he has not taken yet, the oldest first.</summary>
    [ProtoMember(2)]
    public List<SCSendSettlementUI> Waiting { get; } = [];
}
