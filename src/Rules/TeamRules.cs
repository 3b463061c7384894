/// <summary>What follows from a team's id, and whom the conditions of its mode admit. One without values admits everybody.</summary>
public static class TeamRules
{
    const int IdsOfKind = 100;

    public static TeamKind KindOf(int team) => (TeamKind)((team - 1) / IdsOfKind);

    /// <summary>The most that a team may cost. One whose heroes have outgrown the limit may stay as dear as it is.</summary>
    /// <param name="costBefore">Of the team before the change.</param>
    public static int CostLimit(int playerLevel, int costBefore = 0) => Math.Max(ConfHuman.Get(playerLevel)?.teamCost ?? 0, costBefore);

    /// <summary>The conditions are the most stars of heroes and of their troops.</summary>
    public static bool LimitsStars(int team) => KindOf(team) == TeamKind.Race;

    /// <summary>The conditions are the classes and the elements that may come.</summary>
    public static bool NamesClasses(int team) => KindOf(team) is TeamKind.ClassTrial or TeamKind.Tower;

    public static bool HasClass(ConfSpecialAttack? conditions, ConfHero hero) => IsAmong(conditions?.par1, hero.heroClass);

    public static bool HasElement(ConfSpecialAttack? conditions, ConfHero hero) => IsAmong(conditions?.par2, hero.relation);

    static bool IsAmong(int[]? allowed, int value) => allowed is not [_, ..] || allowed.Contains(value);
}
