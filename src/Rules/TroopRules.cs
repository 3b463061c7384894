/// <summary>How strong troops are, and how they grow.</summary>
public static class TroopRules
{
    /// <summary>Up to here they are the basic ones, which nobody owns and every hero without a troop leads.</summary>
    public const int LastBasic = 5;

    public static int Power(ConfTroops kind, int level) => level + 10 * kind.star;

    public static ConfTroopsUpLevel? LevelRow(ConfTroops kind, int level) => ConfTroopsUpLevel.Get(100 * kind.star + level);

    /// <summary>What it adds to the values of its hero.</summary>
    public static ConfBuffUp? BonusRow(ConfTroops kind, int level) => ConfBuffUp.Get(100 * kind.buffUpID + level);

    /// <summary>As far as a muster hall of that level can train it; 0 without one.</summary>
    public static int LevelCap(ConfTroops kind, int hallLevel) =>
        ConfToopsFormula.Get(hallLevel) is not { } row
            ? 0
            : Math.Min(
                kind.maxLevel,
                kind.star switch
                {
                    1 => row.star1MaxLevel,
                    2 => row.star2MaxLevel,
                    3 => row.star3MaxLevel,
                    _ => row.star4MaxLevel,
                }
            );

    /// <summary>The experience that it takes to leave a level.</summary>
    public static int Needed(ConfTroops kind, int level) => LevelRow(kind, level)?.upgradeExp ?? 0;

    /// <summary>The experience that another troop gets from using up one of that level.</summary>
    public static int Worth(ConfTroops kind, int level) => LevelRow(kind, level)?.supplyExp ?? 0;
}
