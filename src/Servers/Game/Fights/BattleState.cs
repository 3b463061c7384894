using ProtoBuf;

namespace Kettlehelm.Servers.Game;

/// <summary>The battle that a player has begun last, and what it will bring them.</summary>
[ProtoContract]
[SavedAs("BattleState")]
sealed class BattleState
{
    [ProtoMember(1)]
    public string Token { get; set; } = "";

    [ProtoMember(2)]
    public int Type { get; set; }

    [ProtoMember(3)]
    public int Level { get; set; }

    [ProtoMember(4)]
    public DDropInfo? Reward { get; set; }

    /// <summary>Energy still to be paid: only a battle in which something has happened costs any.</summary>
    [ProtoMember(5)]
    public int Energy { get; set; }

    [ProtoMember(6)]
    public int Event { get; set; }

    /// <summary>The answer to the result. The client repeats a result until it has got one.</summary>
    [ProtoMember(7)]
    public SCBattleResult? Answer { get; set; }

    [ProtoMember(8)]
    public int Revivals { get; set; }

    /// <summary>The items that the battle has cost, one entry a piece.</summary>
    [ProtoMember(9)]
    public List<int> UsedItems { get; } = [];

    /// <summary>The energy that it has cost.</summary>
    [ProtoMember(11)]
    public int Paid { get; set; }

    /// <summary>Damage or points of it have been booked, won or lost. Only asked as its result comes, so it isn't saved.</summary>
    public bool HasCounted { get; set; }

    /// <summary>The heroes and items that were handed out for it.</summary>
    [ProtoMember(10, IsRequired = true)]
    public DBattleTeam Team { get; set; } = new();
}
