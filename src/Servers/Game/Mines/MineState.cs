using ProtoBuf;

namespace Kettlehelm.Servers.Game;

/// <summary>How far the mine war is open to a player, their cart, and how they like their list.</summary>
[ProtoContract]
[SavedAs("MineState")]
sealed class MineState
{
    /// <summary>The highest level of mines that the player's furnace opens; 0 without one.</summary>
    [ProtoMember(1)]
    public int OpenLevel { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public DMineCarInfo Cart { get; set; } = new();

    /// <summary>The activity as the client was told of it.</summary>
    [ProtoMember(3)]
    public DMineActivity? Activity { get; set; }

    [ProtoMember(4)]
    public int ChosenLevel { get; set; }

    [ProtoMember(5)]
    public bool SortsByTime { get; set; }

    /// <summary>As of when the player knows the list in front of them; 0 without one.</summary>
    [ProtoMember(6)]
    public long ListedAt { get; set; }
}
