using ProtoBuf;

namespace Kettlehelm.Servers.Game;

/// <summary>What a player keeps from war to war.</summary>
[ProtoContract]
[SavedAs("Warrior")]
sealed class WarriorState
{
    [ProtoMember(1)]
    public bool StaysHome { get; set; }

    /// <summary>The last round in which the player went to war. Another alliance brings them no second one.</summary>
    [ProtoMember(2)]
    public int Round { get; set; }

    /// <summary>The end of the player's last war, until they have taken its reward.</summary>
    [ProtoMember(3)]
    public SCLeagueWarReward? Result { get; set; }

    /// <summary>The player's share of each full chest that they haven't opened yet, in percent.</summary>
    [ProtoMember(4)]
    public List<int> Chests { get; } = [];

    /// <summary>Since choosing to stay home, the player has been told of a war without them.</summary>
    [ProtoMember(5)]
    public bool IsReminded { get; set; }
}
