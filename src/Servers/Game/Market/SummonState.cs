using ProtoBuf;

namespace Kettlehelm.Servers.Game;

[ProtoContract]
[SavedAs("SummonState")]
sealed class SummonState
{
    [ProtoMember(1)]
    public List<FreePulls> Free { get; } = [];

    /// <summary>Pulls towards the chests, by the chest's number.</summary>
    [ProtoMember(2)]
    public List<Tally> Pulls { get; } = [];

    [ProtoMember(3)]
    public List<EarnedChests> Earned { get; } = [];

    [ProtoMember(4)]
    public bool HasBeatenTheDrum { get; set; }
}

/// <summary>The free pulls that a player has left in a pool.</summary>
[ProtoContract]
sealed class FreePulls
{
    [ProtoMember(1)]
    public int Pool { get; set; }

    [ProtoMember(2)]
    public int Left { get; set; }

    /// <summary>When the next one comes.</summary>
    [ProtoMember(3)]
    public long Next { get; set; }
}
