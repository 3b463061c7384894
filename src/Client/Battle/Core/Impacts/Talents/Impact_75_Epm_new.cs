/// <summary>Type 106: <see cref="Impact_75_new"/> of an artifact. The two share their tries and rescues.</summary>
public class Impact_75_Epm_new : Impact_75_new
{
    public static new Impact_75_Epm_new Instance { get; } = new();

    protected override Talent? Find(BattleHuman owner) => Talent.OfArtifact(owner, ImpactType.TALENT_106);
}
