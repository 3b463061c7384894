public static class ArenaRules
{
    /// <summary>How often a lost fight can be fought again.</summary>
    public const int MostRematches = 2;

    /// <summary>The league of a player with so many medals, from 1.</summary>
    public static int League(int medals) => Math.Max(1, ConfRaidRank.array.FindLastIndex(row => medals >= row.min) + 1);
}
