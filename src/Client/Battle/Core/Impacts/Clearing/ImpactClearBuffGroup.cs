/// <summary>Type 122: the buffs of the group data1.</summary>
public class ImpactClearBuffGroup : ClearingImpact<ImpactClearBuffGroup>
{
    protected override void LogicFun(BattleHuman t, ConfImpact confImpact) => t.clearBuffWithGroup(confImpact.data1);
}
