using ProtoBuf;

namespace Kettlehelm.Servers.Game;

/// <summary>A player's boxes, one of each group, and how often they may still cut a wait short.</summary>
[ProtoContract]
[SavedAs("BoxBook")]
sealed class BoxState
{
    /// <summary>An opened box keeps its task, and in CDTime when the next one comes; in a closed one that is 0.</summary>
    [ProtoMember(1)]
    public List<DBoxMission> Boxes { get; } = [];

    /// <summary>Refreshes that are used up and have not come back yet.</summary>
    [ProtoMember(2)]
    public int Used { get; set; }

    /// <summary>When the next refresh comes back; 0 while none is missing.</summary>
    [ProtoMember(3)]
    public long NextRefresh { get; set; }
}
