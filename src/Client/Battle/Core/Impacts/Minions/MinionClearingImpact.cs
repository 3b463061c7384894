/// <summary>An impact that destroys minions of its target, unless he blocks the caster's element.</summary>
public abstract class MinionClearingImpact<T> : ImpactFunBase<T>
    where T : MinionClearingImpact<T>, new()
{
    public Action Execute(Defences defences, BattleHuman t, ConfImpact confImpact)
    {
        if (!defences.Block && t.MinionList.Count > 0)
            LogicFun(t, confImpact);
        return () => SkillEffects.Delayed(confImpact, () =>
            {
                t.PlayDeadMinion();
                SkillEffects.Play(confImpact.HitEffect, t);
            });
    }

    protected abstract void LogicFun(BattleHuman t, ConfImpact confImpact);
}
