/// <summary><see cref="Impact_76"/> of an artifact. It is tried only by a damage against a defence buff.</summary>
public class Impact_76_Epm : Impact_76
{
    /// <summary>The buffGroup2 of defence buffs.</summary>
    public const int DefenceGroup = 4;

    public static new Impact_76_Epm Instance { get; } = new();

    protected override Talent? Find(BattleHuman owner) => Talent.OfArtifact(owner, ImpactType.TALENTS_Pierce_76);

    protected override bool Tries(BattleHuman t, ConfImpact? confImpact) => MeetsDefence(t, confImpact);

    public static bool MeetsDefence(BattleHuman t, ConfImpact? confImpact) => confImpact?.DealsDamage != false && HasDefBuff(t);

    public static bool HasDefBuff(BattleHuman t) => t.buffs.Exists(static buff => buff.conf.buffGroup2 == DefenceGroup);
}
