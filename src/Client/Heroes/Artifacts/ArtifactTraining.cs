/// <summary>What an artifact gets from using up others. The servers reckon the same way.</summary>
public class ArtifactTraining
{
    readonly ConfArtifacts row;

    public ArtifactTraining(ArtifactData artifact, IEnumerable<ArtifactData> cards)
    {
        row = artifact.ConfArtifacts!;
        Exp = cards.Sum(WorthOf);
        Walk = LevelWalk.Of(artifact.Level, row.maxLevel, artifact.Exp + Exp, NeededAt);
        NeededNow = NeededAt(artifact.Level);
        NeededThere = NeededAt(artifact.Level + Walk.Levels);
    }

    public int Exp { get; }

    public LevelWalk Walk { get; }

    /// <summary>To leave its own level; 0 at the highest.</summary>
    public int NeededNow { get; }

    /// <summary>To leave the level that it would reach; 0 at the highest.</summary>
    public int NeededThere { get; }

    int NeededAt(int level) => level < row.maxLevel ? ConfArtifactsUpLevel.Get(level + 100 * row.star)?.upgradeExp ?? 0 : 0;

    int WorthOf(ArtifactData card)
    {
        if (card is not { ConfArtifacts: { } kind, ConfArtifactsUpLevel: { } level })
            return 0;
        var worth = kind.exp == 1 ? level.supplyExp2 : level.supplyExp;
        return kind.relation == row.relation ? worth + (int)(level.colorAdd / 100f * worth) : worth;
    }
}
