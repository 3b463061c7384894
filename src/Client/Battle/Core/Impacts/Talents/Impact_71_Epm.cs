/// <summary><see cref="Impact_71"/> of an artifact.</summary>
public class Impact_71_Epm : Impact_71
{
    public static new Impact_71_Epm Instance { get; } = new();

    /// <summary>
    /// The inherited Execute calls this, so its ward, buffGroup2 and chance checks apply unchanged.
    /// </summary>
    protected override Talent? Find(BattleHuman owner) => Talent.OfArtifact(owner, ImpactType.TALENTS_Manashield_71);
}
