using ProtoBuf;

namespace Kettlehelm.Servers.Game;

/// <summary>What a player keeps from war to war.</summary>
[ProtoContract]
[SavedAs("Warrior")]
sealed class WarriorState
{
    [ProtoMember(1)]
    public bool StaysHome { get; set; }

    /// <summary>The last round in which he went to war. Changing his alliance brings him no second one.</summary>
    [ProtoMember(2)]
    public int Round { get; set; }

    /// <summary>The end of his last war, until he has taken its reward.</summary>
    [ProtoMember(3)]
    public SCLeagueWarReward? Result { get; set; }

    /// <summary>His share of each full chest that he hasn't opened yet, in percent.</summary>
    [ProtoMember(4)]
    public List<int> Chests { get; } = [];

    /// <summary>Since he has chosen to stay home, he has been told of a war without him.</summary>
    [ProtoMember(5)]
    public bool IsReminded { get; set; }
}
