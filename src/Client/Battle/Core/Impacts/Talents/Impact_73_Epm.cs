/// <summary><see cref="Impact_73"/> of an artifact.</summary>
public class Impact_73_Epm : Impact_73
{
    public static new Impact_73_Epm Instance { get; } = new();

    /// <summary>
    /// Null without an artifact talent of this type, and then Execute casts nothing.
    /// </summary>
    protected override Talent? Find(BattleHuman owner) => Talent.OfArtifact(owner, ImpactType.TALENTS_Protect_73);
}
