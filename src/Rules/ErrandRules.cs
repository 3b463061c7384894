public static class ErrandRules
{
    /// <summary>The kind of gift that only makes the heroes grow; all others are a <see cref="BonusType"/>.</summary>
    public const int Experience = 3;

    /// <summary>The step that heroes of so much power reach, from 0: the better, the more experience the errand gives.</summary>
    public static int Step(ConfDispatchTask errand, int power) =>
        Math.Max(0, Array.FindLastIndex(errand.power, threshold => power >= threshold));

    /// <summary>Whether a hero of that rank is what a condition asks for.</summary>
    public static bool Meets(ConfHero hero, int rank, DispatchConditionType condition, int value) =>
        condition switch
        {
            DispatchConditionType.Relation => hero.relation == value,
            DispatchConditionType.Class => hero.heroClass == value,
            DispatchConditionType.Star => hero.star >= value,
            DispatchConditionType.Rank => rank >= value,
            _ => true,
        };
}
