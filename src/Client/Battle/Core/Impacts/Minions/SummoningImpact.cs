/// <summary>An impact that gives its target minions.</summary>
public abstract class SummoningImpact<T> : ImpactFunBase<T>
    where T : SummoningImpact<T>, new()
{
    /// <summary>Summons for a living fighter; <paramref name="nextRow"/> is asked for each minion.</summary>
    protected static Action Summon(BattleHuman t, ConfImpact confImpact, BattleHuman summoner, int count, Func<int> nextRow)
    {
        Action? appear = null;
        for (var i = 0; i < count && t.IsStanding; i++)
        {
            if (ConfMinion.Get(nextRow()) is not { } row)
                continue;
            var minion = new BattleMinionData(row, summoner.Bearer, t);
            t.AddMinion(minion);
            appear += minion.AddMinionMovie;
        }
        return () =>
        {
            appear?.Invoke();
            t.CheckMinionGroup();
            if (confImpact.hitEffect.Length > 0)
                SkillEffects.DelayedFlash(confImpact, t);
        };
    }
}
