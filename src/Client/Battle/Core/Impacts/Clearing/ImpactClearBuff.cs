/// <summary>Type 16: the good buffs.</summary>
public class ImpactClearBuff : ClearingImpact<ImpactClearBuff>
{
    protected override void LogicFun(BattleHuman t, ConfImpact confImpact) => t.clearBuff();
}
