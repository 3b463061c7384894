/// <summary>One good buff, by a draw. On a target who has none, nothing is shown.</summary>
public class ImpactClearRandomBuff_151 : ClearingImpact<ImpactClearRandomBuff_151>
{
    public new Action? Execute(Defences defences, BattleHuman t, ConfImpact confImpact) =>
        defences.Block || !t.IsCanClearBuff() || t.BuffsType1List.Count > 0 ? base.Execute(defences, t, confImpact) : null;

    protected override void LogicFun(BattleHuman t, ConfImpact confImpact)
    {
        if (t.IsCanClearBuff())
            t.ClearBuffIndex(
                RandomBattle.GetRandomValue(t.BuffsType1List.Count, BattleRandomType.RANDOM_CLEAR_BUFF, t.confSn, confImpact.sn)
            );
    }
}
