/// <summary>Destroys all of the target's minions.</summary>
public class Impact_100 : MinionClearingImpact<Impact_100>
{
    protected override void LogicFun(BattleHuman t, ConfImpact confImpact) => t.MinionClear();
}
