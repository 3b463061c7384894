/// <summary>Type 50: an enemy's countdown grows by num rounds.</summary>
public class ImpactAddAttackRound : ImpactFunBase<ImpactAddAttackRound>
{
    public Action? Execute(Defences defences, BattleHuman t, ConfImpact confImpact, int level)
    {
        // Ward, not Block: a target who only has Reflect at 0 or more still gets the added rounds.
        if (defences.Ward)
            return null;
        t.AddAttackRound(confImpact.Num(level));
        return () =>
        {
            SkillEffects.Delayed(confImpact, () => SkillEffects.Play(confImpact.HitEffect, t));
            // Outside Delayed, so the redraw doesn't wait for the hit effect.
            t.refreshRound();
        };
    }
}
