/// <summary>Destroys the target's minions of the row data1.</summary>
public class Impact_153 : MinionClearingImpact<Impact_153>
{
    protected override void LogicFun(BattleHuman t, ConfImpact confImpact) => t.MinionClearWithId(confImpact.data1);
}
