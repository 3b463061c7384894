/// <summary>Where a hero, a troop or an artifact gets with more experience.</summary>
/// <param name="Passed">What each level that it leaves behind has taken.</param>
/// <param name="Exp">What it then has in its new level.</param>
public sealed record LevelWalk(List<int> Passed, int Exp)
{
    /// <summary>So many can be used up at once.</summary>
    public const int MostCards = 10;

    public int Levels => Passed.Count;

    /// <summary>What a card gives that is used up: some per cent more when it is of the same element.</summary>
    public static int Worth(int supply, int colorAdd, bool isSameElement) => supply + (isSameElement ? (int)(colorAdd / 100f * supply) : 0);

    /// <param name="exp">What it has, and what it gets.</param>
    /// <param name="needed">The experience that it takes to leave a level; 0 for the last.</param>
    public static LevelWalk Of(int level, int cap, int exp, Func<int, int> needed)
    {
        List<int> passed = [];
        if (exp < needed(level))
            return new(passed, exp);
        for (; level < cap && needed(level) is > 0 and var step; level++)
        {
            if (exp < step)
                continue;
            exp -= step;
            passed.Add(step);
        }
        return new(passed, exp);
    }
}
