/// <summary>The weights by which the board draws its five colours.</summary>
public sealed class ColourWeights
{
    readonly int[] weights = [10, 10, 10, 10, 10];
    int total;

    public IReadOnlyList<int> Weights => weights;

    /// <summary>Replaces the weight of every colour, the first being colour 1.</summary>
    public void Set(IReadOnlyList<int> values)
    {
        for (var i = 0; i < weights.Length; i++)
            weights[i] = values[i];
        total = 0;
    }

    public int Draw(IBoardRandom random, BattleRandomClass reason, int column, int row)
    {
        if (total < 1)
        {
            foreach (var weight in weights)
                total += weight;
        }
        return ColourOf(random.Draw(total, reason, column, row));
    }

    int ColourOf(int value)
    {
        for (var i = 0; i < weights.Length; i++)
        {
            if (value < weights[i])
                return i + 1;
            value -= weights[i];
        }
        return weights.Length;
    }
}
