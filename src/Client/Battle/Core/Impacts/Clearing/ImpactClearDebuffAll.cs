/// <summary>Type 121: the debuffs, also those that type 15 leaves.</summary>
public class ImpactClearDebuffAll : ClearingImpact<ImpactClearDebuffAll>
{
    protected override bool TellsOfGuard => false;

    protected override void LogicFun(BattleHuman t, ConfImpact confImpact) => t.clearAllDebuff();
}
