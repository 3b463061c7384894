/// <summary>An impact that takes buffs from its target, unless he blocks the caster's element.</summary>
public abstract class ClearingImpact<T> : ImpactFunBase<T>
    where T : ClearingImpact<T>, new()
{
    /// <summary>A target whose buffs can't be cleared is said to be protected.</summary>
    protected virtual bool TellsOfGuard => true;

    public Action Execute(Defences defences, BattleHuman t, ConfImpact confImpact)
    {
        if (!defences.Block)
            LogicFun(t, confImpact);
        return () =>
        {
            t.refreshBuffUI();
            SkillEffects.DelayedFlash(confImpact, t);
            if (defences.Block || TellsOfGuard && !t.IsCanClearBuff())
                t.Show.Protected();
        };
    }

    /// <summary>The rule alone, for a battle that shows nothing.</summary>
    public void ExecuteNoMovie(BattleHuman t, ConfImpact confImpact) => LogicFun(t, confImpact);

    protected abstract void LogicFun(BattleHuman t, ConfImpact confImpact);
}
