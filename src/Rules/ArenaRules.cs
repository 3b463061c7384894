public static class ArenaRules
{
    /// <summary>The league of a player with so many medals, from 1.</summary>
    public static int League(int medals) => Math.Max(1, ConfRaidRank.array.FindLastIndex(row => medals >= row.min) + 1);
}
