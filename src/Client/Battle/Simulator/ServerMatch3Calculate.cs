using System.Collections;

/// <summary>Directs what follows an accepted move of the simulated board: every clear and its result for the battle, in one go.</summary>
public class ServerMatch3Calculate : Singleton<ServerMatch3Calculate>
{
    static ServerMatch3Model Board => ServerMatch3Model.Instance;

    static BoardRules Rules => Board.Rules;

    static ServerBattleManager Battle => ServerBattleManager.Instance;

    /// <summary>Resolves the swap that the rules have just accepted.</summary>
    public void checkCell2()
    {
        if (Rules.CollectSwap())
        {
            vanishAllResult();
            return;
        }
        // A tile that may always be swapped has made no run: the battle gets no result, so the player goes on.
        ServerMatch3Manager.isLocked = false;
        EndMove();
    }

    public void checkCell3_click(ServerMatchItem special)
    {
        Rules.Tap(special.Tile);
        vanishAllResult();
    }

    /// <summary>Mixes a board without a move; the action lets it settle. What it clears then costs the player no turn.</summary>
    public Action ResetMatch3()
    {
        Board.isMoving = true;
        Battle.battleInfo!.IsUseMatchItem = Battle.battleInfo.IsFirstMatchAfterUse = true;
        Rules.Mix();
        return AutoChecker;
    }

    static Hashtable ResultOf(ClearStep step)
    {
        var tiles = new List<ServerMatchFightData>(step.Count);
        var removePreDic = new Dictionary<int, ServerMoveTeam>();
        var removeDic = new Dictionary<int, ServerMoveTeam>();
        foreach (var cleared in step.Cleared.AsSpan(0, step.Count))
        {
            tiles.Add(new(cleared));
            removePreDic.Of(cleared.Column).pushItem(Board.ItemOf(cleared.Tile), cleared.Row);
            removeDic.Of(cleared.Column).pushItem(Board.ItemOf(cleared.Tile), cleared.RefillRow);
        }
        return new(5)
        {
            ["sl"] = tiles,
            ["iscombonext"] = step.Continues,
            ["comboNum"] = step.ComboNum,
            ["moveDic"] = removeDic,
            ["removePreDic"] = removePreDic,
        };
    }

    void vanishAllResult()
    {
        NotificationManager.Instance.Notify(ApplicationCMD.COMBO_PLAY, Rules.ComboNum);
        // Asked before the strikes, so the clear that fells the last enemy still settles.
        var isDecided = Battle.isBattleEndQuickly();
        var step = Rules.Clear();
        BattleTrace.Info($"ApplicationCMD.MATCH3_RESULT : sendList.Count{step.Count}");
        Battle.match3Result(ResultOf(step));
        if (isDecided)
            StopMoving();
        else
            AutoChecker();
    }

    /// <summary>Goes on with the runs that the last change has made, or ends the move.</summary>
    void AutoChecker()
    {
        if (!Battle.IsInBattle)
            return;
        switch (Rules.Settle())
        {
            case Settling.Mixed:
                DoCheckDieCallBack();
                break;
            case Settling.Cascade:
                ServerMatch3Manager.isLocked = true;
                Battle.battleInfo!.IsFirstMatchAfterUse = false;
                vanishAllResult();
                break;
            default:
                EndMove();
                break;
        }
    }

    void EndMove()
    {
        if (!Rules.EndMove())
        {
            DoCheckDieCallBack();
            return;
        }
        StopMoving();
        ServerMatch3Manager.supporter?.Cue();
        if (Battle.battleInfo is { IsUseMatchItem: true, IsFirstMatchAfterUse: true } model)
            model.IsUseMatchItem = model.IsFirstMatchAfterUse = false;
    }

    /// <summary>A dead board has been mixed, and settles a tick later.</summary>
    void DoCheckDieCallBack() => Battle.Scheduler.AfterTicks(1, AutoChecker);

    static void StopMoving()
    {
        NotificationManager.Instance.Notify(ApplicationCMD.COMBO_STOP);
        Board.isMoving = false;
    }
}
