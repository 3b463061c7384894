/// <summary>One simulated battle from its set-up to its end, in one call. Nothing of it is recorded, sent or counted.</summary>
public static class Simulation
{
    /// <summary>
    /// Plays the level that the server has started last, with the team that has attacked last. It goes on drawing from the
    /// battle's stream where the last one has stopped. The end is also announced on the event bus.
    /// </summary>
    /// <param name="chance">What the automatic player chooses by.</param>
    public static SimulatedOutcome Play(Random chance)
    {
        var battle = ServerBattleManager.Instance;
        var server = BattleServerModel.Instance;
        if (server.Start is { Type: BattleType.STAGE_LEVEL } start && StartCheck.FaultOf(start) == null)
        {
            ServerMatch3Manager.guideLevelId = start.LevelId;
            battle.start(EditTeamNewModel.Instance.LastPveAttackTeamId, server.TotalBoxNum, server.TotalMaterialNum);
            ServerMatch3Manager.Init(chance);
            ServerMatch3Manager.isAutoBattle = true;
            battle.PlayToTheEnd();
        }
        else
            battle.FinishiBattleAnimFun(SimulatedOutcome.Unplayable);
        ServerMatch3Manager.OnDestroy();
        battle.OnDestroy();
        return battle.Outcome;
    }
}
