/// <summary><see cref="Impact_72"/> of an artifact.</summary>
public class Impact_72_Epm : Impact_72
{
    public static new Impact_72_Epm Instance { get; } = new();

    protected override Talent? Find(BattleHuman owner) => Talent.OfArtifact(owner, ImpactType.TALENTS_Companion_72);

    /// <summary>
    /// The artifact's effect stands first in the combined action, so it plays before the cast.
    /// Without a cast neither is shown.
    /// </summary>
    public override Action? Execute(BattleHuman mine) =>
        base.Execute(mine) is { } cast ? (() => SkillEffects.ArtifactTalent(mine)) + cast : null;
}
