using static ImpactType;

/// <summary>
/// The numbers that fill an impact's description at a skill level. What hurts by the round is told as damage if the caster's attack is
/// known, else as the bare rate.
/// </summary>
public static class ImpactNumbers
{
    const int Percent = 100;
    const int PerMille = 1000;

    /// <summary>For the small tip and the monsters': all rounds are added up first, and the damage is rounded once.</summary>
    public static int[] RoundedOnce(ConfImpact impact, int level, int? attack)
    {
        var rounds = impact.type is LAST_HURT or LAST_RECOVER or LAST_POWER or LAST_HURT_PLUS ? RoundsOf(impact) : 1;
        if (IsFixed(impact))
            return [Math.Abs(At(impact.num, level) * rounds)];
        var rate = Math.Abs(At(impact.rate, level) * rounds);
        return impact.type switch
        {
            LAST_HURT => [Damage(rate, attack, Percent)],
            LAST_HURT_PLUS => [Damage(rate, attack, PerMille)],
            _ => [rate],
        };
    }

    /// <summary>For the big tip: the damage of each round is rounded, as in battle.</summary>
    /// <param name="isTalent">The skill of a talent has rates of its own.</param>
    public static int[] RoundedEachRound(ConfImpact impact, int level, int? attack, bool isTalent = false)
    {
        var isExtraPlus = IMPACT_EXTRA_LASTHURT_PLUS.Contains(impact.type);
        var rounds = AddsUp(impact) ? RoundsOf(impact) : 1;
        if (IsFixed(impact) && !isTalent)
            return [Math.Abs(At(impact.num, level) * rounds)];
        var rate = Math.Abs(At(isTalent && impact.type != LAST_HURT_ADD_RATE ? impact.talentRate : impact.rate, level));
        return impact.type switch
        {
            LAST_HURT => [Damage(rate, attack, Percent) * rounds],
            LAST_HURT_ADD_RATE => [.. new[] { rate, impact.data1, impact.data2 }.Select(each => Damage(each, attack, PerMille) * rounds)],
            _ when isExtraPlus || impact.type == LAST_HURT_PLUS => [Damage(rate, attack, PerMille) * rounds],
            _ => [rate * rounds],
        };
    }

    /// <summary>For the tips of fighters in a battle. They differ from the big tip in the damage that grows, and in extra damage.</summary>
    /// <param name="extraHurts">Whether extra damage by the round is told as damage.</param>
    public static int[] InBattle(ConfImpact impact, int level, int attack, bool extraHurts)
    {
        var numbers = RoundedEachRound(impact, level, attack);
        if (IsFixed(impact))
            return numbers;
        var round = Damage(Math.Abs(At(impact.rate, level)), attack, Percent);
        if (impact.type == LAST_HURT_ADD)
            return [round];
        return extraHurts && IMPACT_EXTRA_LASTHURT.Contains(impact.type) ? [round * RoundsOf(impact)] : numbers;
    }

    /// <summary>For a realm's gift: one round's worth, or the attack and health of the minion that it summons.</summary>
    public static int[] OfRealm(ConfImpact impact, int level, int attack)
    {
        if (impact.type == SUMMON_MINION_RATE)
            return ConfMinion.Get(At(impact.rate, level)) is { } minion ? [minion.atk, minion.hp] : [0, 0];
        return [InBattle(impact, level, attack, extraHurts: false)[0] / (AddsUp(impact) ? RoundsOf(impact) : 1)];
    }

    /// <summary>For skills without a caster: the number as the table has it.</summary>
    public static int Bare(ConfImpact impact, int level) =>
        Math.Abs(At(impact.num, level) is var num and not 0 ? num : At(impact.rate, level));

    public static bool IsFixed(ConfImpact impact) => impact.num is [not 0, ..];

    /// <summary>A level beyond the list takes the nearest entry.</summary>
    public static int At(int[] byLevel, int level) => byLevel.Length == 0 ? 0 : byLevel[Math.Clamp(level, 1, byLevel.Length) - 1];

    static bool AddsUp(ConfImpact impact) =>
        TipsAddList.Contains(impact.type)
        || IMPACT_EXTRA_LASTHURT.Contains(impact.type)
        || IMPACT_EXTRA_LASTHURT_PLUS.Contains(impact.type);

    static int RoundsOf(ConfImpact impact) => Math.Max(impact.buffTime, 1);

    static int Damage(int rate, int? attack, int whole) => attack is { } known ? (int)((long)rate * known / whole) : rate;
}
