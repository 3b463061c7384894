/// <summary><see cref="Impact_79"/> of an artifact.</summary>
public class Impact_79_Epm : Impact_79
{
    public static new Impact_79_Epm Instance { get; } = new();

    /// <summary>
    /// Execute makes no draw of its own, so a talent found here is cast.
    /// </summary>
    protected override Talent? Find(BattleHuman owner) => Talent.OfArtifact(owner, ImpactType.TALENTS_Delay_79);
}
