/// <summary>How a buff counts or stacks: the values of <see cref="ConfImpact.buffAdd"/>.</summary>
public static class BuffCounting
{
    public const int None = 0;

    /// <summary>It grows with each of its holder's casts.</summary>
    public const int Attacks = BattleConstants.AddbuffType1;

    /// <summary>It grows with each damage that its holder takes, data2 times at most.</summary>
    public const int Hits = BattleConstants.AddbuffType2;

    /// <summary>Given again, it gains a stack.</summary>
    public const int Stacks = BattleConstants.AddbuffType3;

    /// <summary>Given again, it adds its value to the old one.</summary>
    public const int Values = BattleConstants.AddbuffType4;

    /// <summary>It grows each round, data2 times at most.</summary>
    public const int Rounds = BattleConstants.AddbuffType5;

    /// <summary>As <see cref="Stacks"/>, up to data1.</summary>
    public const int LimitedStacks = BattleConstants.AddbuffType6;
}
