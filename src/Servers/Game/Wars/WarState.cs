using ProtoBuf;

namespace Kettlehelm.Servers.Game;

/// <summary>Where an alliance's last war is, and how full its chest.</summary>
[ProtoContract]
[SavedAs("WarBook")]
sealed class WarState
{
    /// <summary>The alliance that keeps the war, which may be this one; 0 before the first.</summary>
    [ProtoMember(1)]
    public long Host { get; set; }

    [ProtoMember(2)]
    public int Round { get; set; }

    /// <summary>What the members were shown last holds until then.</summary>
    [ProtoMember(3)]
    public long ShownUntil { get; set; }

    [ProtoMember(4)]
    public int Chest { get; set; }

    /// <summary>How many of the chest's points each player has fought for.</summary>
    [ProtoMember(5)]
    public Dictionary<long, int> Shares { get; } = [];

    /// <summary>Null when there was none, or when its host has gone on to another.</summary>
    public War? LastWar(World world) =>
        Host != 0 && world.Estate(Host).Get<WarGroundState>().War is { } war && war.Round.Number == Round ? war : null;
}

/// <summary>The last war that an alliance has declared, kept for both sides.</summary>
[ProtoContract]
[SavedAs("WarGround")]
sealed class WarGroundState
{
    [ProtoMember(1)]
    public War? War { get; set; }
}
