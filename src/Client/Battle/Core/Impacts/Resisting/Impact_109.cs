/// <summary>An inborn resistance against the impacts of minions whose impactType is data1. It must be the first of its skill.</summary>
public class Impact_109 : ImpactFunBase<Impact_109>
{
    public Action? Execute(Defences defences, BattleHuman t, ConfImpact confImpact)
    {
        if (
            defences.Block
            || t.buffsResist is not [{ conf: { type: ImpactType.RESIST_MINION_EFFECT } row }, ..]
            || row.data1 != confImpact.impactType
        )
            return null;
        return () =>
        {
            t.Show.Resisted();
            SkillEffects.Flash(confImpact, t);
        };
    }
}
