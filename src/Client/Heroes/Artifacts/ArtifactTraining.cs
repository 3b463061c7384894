/// <summary>What an artifact gets from using up others.</summary>
public class ArtifactTraining
{
    readonly ConfArtifacts row;

    public ArtifactTraining(ArtifactData artifact, IEnumerable<ArtifactData> cards)
    {
        row = artifact.ConfArtifacts!;
        Exp = cards.Sum(card => card.ConfArtifacts is { } kind ? ArtifactRules.Worth(row, kind, card.Level) : 0);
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

    int NeededAt(int level) => ArtifactRules.Needed(row, level);
}
