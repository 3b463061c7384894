/// <summary>Puts any row with a buffGroup on a fighter as a buff.</summary>
public class ImpactAddBuff : ImpactFunBase<ImpactAddBuff>
{
    public Action? Execute(Defences defences, BattleHuman t, ConfImpact confImpact, int level, BattleHuman? mine, int skillId)
    {
        if (confImpact.type == ImpactType.TALENTS_Wound_70 && t.Talent70Sucess() || mine != null && !PassesTalentGate(confImpact, mine))
            return null;
        Action hit = () => CommonShowFun(t, confImpact, mine);
        if (mine?.IsCanSkillBuffDebuff() == false)
            return hit;
        if (defences.Ward || confImpact.IsGood && !t.IsCanSkillBuff())
            return t.Show.Protected + hit;
        if (confImpact.IsBad && (defences.Reflect >= 0 || t.IsReflectDebuf()))
            return (mine == null ? null : ReflectBuffLogic(mine, confImpact, level, skillId)) + t.Show.Protected + hit;
        if (confImpact.IsBad && BattleUtils.IsHaveDebuffAgainst(t))
            return ShowRefusal(t) + hit;
        return LogicFun(t, confImpact, level, mine, skillId) + hit;
    }

    /// <summary>Adds the buff unless he is dead, just saved from death, or holds one of a higher rank.</summary>
    public Action? LogicFun(BattleHuman t, ConfImpact confImpact, int level, BattleHuman? mine, int skillId)
    {
        if (t.hp <= 0 || t.IsReviveGhost && t.hp > 1)
            return ShowRefusal(t);
        if (!BattleUtils.IsCanAddBuff(t, confImpact))
            return null;
        var buff = new BattleBuff(confImpact, level, mine, t, skillId);
        if (mine is { IsEnemy: false })
            BattleUtils.RefreshBuffRound(buff, mine);
        t.addBuff(buff);
        return () => t.AddBuffEffect(buff);
    }

    /// <summary>A debuff goes back to its caster; no shield against debuffs helps him.</summary>
    Action? ReflectBuffLogic(BattleHuman mine, ConfImpact confImpact, int level, int skillId) =>
        mine.hp > 0 && LogicFun(mine, confImpact, level, mine, skillId) is { } show
            ? show + (() => CommonShowFun(mine, confImpact, mine))
            : null;

    /// <summary>The buff of a talent is given only by its chance.</summary>
    static bool PassesTalentGate(ConfImpact row, BattleHuman mine)
    {
        if (mine.GetEquipmentSkillTalentImpact() == row)
            return Talent.ArtifactRolls(mine, row, mine.GetEquipmentSkillTalentId());
        return row.talentRate.Length == 0 || Talent.HeroRolls(mine, row);
    }

    static Action ShowRefusal(BattleHuman t) =>
        () =>
        {
            if (t.hp > 0)
                t.Show.Protected();
        };

    static void CommonShowFun(BattleHuman t, ConfImpact confImpact, BattleHuman? mine) => SkillEffects.Delayed(confImpact, () =>
        {
            SkillEffects.OnOwnerOrTarget(confImpact, t, mine);
            t.Show.ShowWhiteColor(confImpact.FlashTime);
            t.ShowTauntAnim();
        });
}
