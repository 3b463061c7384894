/// <summary>The simulator's player: a ready skill goes before a move, and a board without a move is mixed.</summary>
/// <param name="chance">Chooses the column at which a move aims. It isn't the battle's stream.</param>
public class ServerSupporter(Random chance)
{
    const int TicksAfterMix = 5;

    readonly ServerMatch3Model sysModel = ServerMatch3Model.Instance;
    readonly ServerBattleManager battleManager = ServerBattleManager.Instance;

    /// <summary>The columns of the living enemies, at which a move aims.</summary>
    List<int> enemyPosXArr = [];

    /// <summary>The move that was found last: a tile and its partner, or a special tile alone.</summary>
    (BoardTile Tile, BoardTile? Partner) AvaiableObj;

    /// <summary>Begins attempts, one a tick, until one of them has made a move.</summary>
    public void Cue(int ticks = 1) => battleManager.Scheduler.AfterTicks(ticks, startBattle);

    void startBattle()
    {
        BattleTrace.Info(
            $"ServerMatch3Manager.isLocked：{ServerMatch3Manager.isLocked}  battleManager.isSkillCom：{battleManager.isSkillCom}   sysModel.isMoving：{sysModel.isMoving}  ServerMatch3Manager.isAutoBattle: {ServerMatch3Manager.isAutoBattle}"
        );
        if (!battleManager.IsInBattle || !ServerMatch3Manager.isAutoBattle)
            return;
        enemyPosXArr = curEnemyPosXArr();
        if (ServerMatch3Manager.isLocked || !battleManager.isSkillCom || sysModel.isMoving || enemyPosXArr.Count == 0)
            Cue();
        else if (battleManager.getCanSkillHero() is { } hero)
            Cast(hero);
        else
            Move();
    }

    List<int> curEnemyPosXArr() => BattleMap.ColumnsOf(battleManager.aliveEnemys);

    void Cast(ServerBattleHeroData hero)
    {
        BattleTrace.Info("英雄释放技能。。。。。。。。");
        battleManager.heroSkillAttack(hero);
        Cue();
    }

    /// <summary>Looks for a move. Against its name it answers true when there is one.</summary>
    bool isNoMoreMove()
    {
        var move = AutoPlayer.FindMove(sysModel.Rules.Grid, enemyPosXArr, chance);
        AvaiableObj = move ?? default;
        return move != null;
    }

    void Move()
    {
        if (!isNoMoreMove())
        {
            ServerMatch3Calculate.Instance.ResetMatch3()();
            Cue(TicksAfterMix);
            return;
        }
        var (tile, partner) = AvaiableObj;
        sysModel.LastSelItem = partner == null ? null : sysModel.ItemOf(tile);
        sysModel.checkOperate(sysModel.ItemOf(partner ?? tile));
    }
}
