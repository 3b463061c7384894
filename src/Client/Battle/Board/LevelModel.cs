/// <summary>The colour weights of the board, which the battle's kind and team decide.</summary>
public static class LevelModel
{
    /// <summary>The weights of colours 1 to 5; they hold until the next battle sets them.</summary>
    public static ColourWeights Colours { get; } = new();

    /// <summary>10 for every time a colour is listed.</summary>
    public static void SetElement(IEnumerable<int> colours)
    {
        var weights = new int[5];
        foreach (var colour in colours)
            weights[colour - 1] += 10;
        Colours.Set(weights);
    }

    /// <summary>Weights of a PvP battle, by the number of heroes of each colour.</summary>
    public static void SetElementPro(IEnumerable<int> counts) => Colours.Set([.. counts.Select(count => RowOf(count).InitialBlockRate)]);

    /// <summary>Weights of an alliance-war battle, by the number of heroes of each colour.</summary>
    public static void SetElementProAllianceWar(IEnumerable<int> counts) =>
        Colours.Set([.. counts.Select(count => RowOf(count).InitialBlockRateAW)]);

    static ConfInitialBlock RowOf(int count) => ConfInitialBlock.Get(Math.Max(count, 1))!;
}
