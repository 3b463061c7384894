/// <summary>Type 90: the good buffs, then the debuffs.</summary>
public class ImpactClearBuffDebuff : ClearingImpact<ImpactClearBuffDebuff>
{
    protected override void LogicFun(BattleHuman t, ConfImpact confImpact)
    {
        t.clearBuff();
        t.clearDebuff();
    }
}
