/// <summary>
/// How attack, defence and health grow. Game and servers must come out the same, so every step counts: fractions in single
/// precision, in this order, and then cut toward zero.
/// </summary>
public static class BaseValues
{
    public static int OfHero(int start, float perLevel, float perRank, int[] levelsOfRanks, int rank, int level)
    {
        var passedRanks = 0f;
        for (var i = 0; i <= rank - 2; i++)
            passedRanks += perLevel * levelsOfRanks[i];

        var value = perLevel * (level - 1) + start;
        value += perRank * (rank - 1);
        return (int)(passedRanks + value);
    }

    public static int OfArtifact(int start, float perLevel, int level) => start + (int)(perLevel * level);
}
