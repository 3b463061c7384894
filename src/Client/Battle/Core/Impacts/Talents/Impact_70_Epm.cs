/// <summary><see cref="Impact_70"/> of an artifact.</summary>
public class Impact_70_Epm : Impact_70
{
    /// <summary>
    /// Hides the inherited Instance, whose Find would ask for the hero's own talent.
    /// </summary>
    public static new Impact_70_Epm Instance { get; } = new();

    protected override Talent? Find(BattleHuman owner) => Talent.OfArtifact(owner, ImpactType.TALENTS_Wound_70);
}
