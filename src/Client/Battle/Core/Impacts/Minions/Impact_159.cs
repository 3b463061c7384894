/// <summary>Destroys the target's oldest minion.</summary>
public class Impact_159 : MinionClearingImpact<Impact_159>
{
    protected override void LogicFun(BattleHuman t, ConfImpact confImpact) => t.ClearLastMinion();
}
