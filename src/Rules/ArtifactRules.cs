/// <summary>How strong artifacts are, and how they grow.</summary>
public static class ArtifactRules
{
    public static ConfArtifactsUpLevel? LevelRow(ConfArtifacts kind, int level) => ConfArtifactsUpLevel.Get(100 * kind.star + level);

    /// <summary>The next step of its evolution.</summary>
    /// <param name="rank">How often it has evolved.</param>
    public static ConfArtifactsEvolve? EvolutionRow(ConfArtifacts kind, int rank) => ConfArtifactsEvolve.Get(100 * kind.star + rank + 1);

    /// <summary>The levels above the one that it starts with.</summary>
    public static int LevelsGained(ConfArtifacts kind, int level) => Math.Clamp(level - kind.level, 0, kind.maxLevel);

    public static int Power(ConfArtifacts kind, int level, int rank)
    {
        var levels = Math.Max(0, Math.Min(level, kind.maxLevel) - 1);
        return kind.power + (int)(kind.powerUpLv * levels) + (int)(kind.powerUpEvolve * Math.Min(rank, kind.maxEvolve));
    }

    /// <summary>The experience that it takes to leave a level; 0 for the highest.</summary>
    public static int Needed(ConfArtifacts kind, int level) => level < kind.maxLevel ? LevelRow(kind, level)?.upgradeExp ?? 0 : 0;

    /// <summary>The experience that an artifact gets from using up another of that level.</summary>
    public static int Worth(ConfArtifacts kind, ConfArtifacts other, int level) =>
        LevelRow(other, level) is { } row
            ? LevelWalk.Worth(other.IsExpCard ? row.supplyExp2 : row.supplyExp, row.colorAdd, other.relation == kind.relation)
            : 0;
}
