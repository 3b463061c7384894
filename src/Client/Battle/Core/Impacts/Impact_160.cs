/// <summary>Cuts the target's maximum of hit points by num for the rest of the battle, but not below data1 % of what it was.</summary>
public class Impact_160 : ImpactFunBase<Impact_160>
{
    public Action Execute(Defences defences, BattleHuman t, ConfImpact confImpact, int level)
    {
        var cut = confImpact.Num(level);
        if (!defences.Block)
            LogicFun(t, cut, confImpact.data1);
        return () =>
        {
            if (confImpact.delayEffect2 <= 0)
                t.GetUI()?.showHurtText(TextOf("skill_impact_maxHpDown", cut), DamageUI.weakSkin, false);
            SkillEffects.Delayed(confImpact, () =>
            {
                t.Show.RefreshHp(cut);
                SkillEffects.Play(confImpact.HitEffect, t);
            });
        };
    }

    static void LogicFun(BattleHuman t, int cut, int floorPercent)
    {
        var maximum = t.GetCurMaxHp() - cut;
        if (maximum / (float)t.GetRealMaxHp() * 100 < floorPercent)
            maximum = (long)(floorPercent / 100f * t.GetRealMaxHp());
        // 0 would mean "uncut".
        t.SetCurMaxHp(Math.Max(maximum, 1));
        t.SetCurHp(Math.Min(t.hp, t.getMaxHp()));
    }
}
