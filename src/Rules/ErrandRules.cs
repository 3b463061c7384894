public static class ErrandRules
{
    /// <summary>The kind of gift that only makes the heroes grow; all others are a <see cref="BonusType"/>.</summary>
    public const int Experience = 3;

    /// <summary>The step that heroes of so much power reach, from 0: the better, the more experience the errand gives.</summary>
    public static int Step(ConfDispatchTask errand, int power) =>
        Math.Max(0, Array.FindLastIndex(errand.power, threshold => power >= threshold));
}
