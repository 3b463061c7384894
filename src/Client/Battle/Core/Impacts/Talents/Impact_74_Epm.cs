/// <summary><see cref="Impact_74"/> of an artifact.</summary>
public class Impact_74_Epm : Impact_74
{
    public static new Impact_74_Epm Instance { get; } = new();

    /// <summary>
    /// Execute comes from Impact_71 by way of Impact_74; only the talent found differs.
    /// </summary>
    protected override Talent? Find(BattleHuman owner) => Talent.OfArtifact(owner, ImpactType.TALENTS_Resist_74);
}
