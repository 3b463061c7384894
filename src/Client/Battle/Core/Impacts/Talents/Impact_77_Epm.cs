/// <summary><see cref="Impact_77"/> of an artifact.</summary>
public class Impact_77_Epm : Impact_77
{
    public static new Impact_77_Epm Instance { get; } = new();

    /// <summary>
    /// Rolls then draws against the first chance of the artifact's row, at any hero level.
    /// </summary>
    protected override Talent? Find(BattleHuman owner) => Talent.OfArtifact(owner, ImpactType.TALENTS_Evade_77);
}
