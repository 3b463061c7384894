/// <summary>Type 15: the debuffs.</summary>
public class ImpactClearDebuff : ClearingImpact<ImpactClearDebuff>
{
    /// <summary>
    /// Type 121 answers the same; the impacts that clear good buffs don't override it.
    /// </summary>
    protected override bool TellsOfGuard => false;

    protected override void LogicFun(BattleHuman t, ConfImpact confImpact) => t.clearDebuff();
}
