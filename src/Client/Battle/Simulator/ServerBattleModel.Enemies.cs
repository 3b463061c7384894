// The enemies' turn: those whose countdown is due or whose power is full act one after the other, a tick each.
public partial class ServerBattleModel
{
    /// <summary>Those who have yet to act in this turn.</summary>
    readonly List<ServerBattleEnemy> curAtkEnemys = [];

    public void enemyAttack()
    {
        getAttackEnemies();
        if (curAtkEnemys.Count > 0)
            NotificationManager.Instance.Notify(ApplicationCMD.PLAYER_CLOSE_TURN);
        BattleTrace.Info($"有出手的怪,开始攻击  curAtkEnemys.Count：{curAtkEnemys.Count}");
        driver.isSkillCom = false;
        enemyAttackNext();
    }

    /// <summary>The charged first, then by position.</summary>
    static int SortAttackList(ServerBattleEnemy a, ServerBattleEnemy b) =>
        (!a.IsReadyToCast, a.position).CompareTo((!b.IsReadyToCast, b.position));

    void getAttackEnemies()
    {
        curAtkEnemys.Clear();
        curAtkEnemys.AddRange(enemies.FindAll(static enemy => enemy.hp > 0 && (enemy.isOnRound() || enemy.IsReadyToCast)));
        curAtkEnemys.Sort(SortAttackList);
    }

    void enemyAttackNext()
    {
        // A stunned boss keeps those behind him from acting too.
        if (curAtkEnemys is not [{ IsWeaked: false } attacker, ..] || !IsHaveAliveHero())
        {
            afterEnemyAttack();
            return;
        }
        curAtkEnemys.RemoveAt(0);
        if (!attacker.IsReadyToCast || ConfSkill.Get(attacker.RealSkillId) == null)
        {
            Cast(attacker, attacker.commonSkillId, 1, enemyAttackNext)?.playEffect();
            return;
        }
        attacker.clearPower();
        attacker.skillRound = true;
        Cast(attacker, attacker.RealSkillId, attacker.getSkillLevel(), () =>
        {
            refreshAttackEnemies();
            enemyAttackNext();
        })
            ?.playEffect();
    }

    /// <summary>Whoever a skill has charged acts in the same turn.</summary>
    void refreshAttackEnemies()
    {
        if (getFullPowerEnemies() is not [_, ..] charged)
            return;
        curAtkEnemys.AddRange(charged.FindAll(enemy => !curAtkEnemys.Contains(enemy)));
        curAtkEnemys.Sort(SortAttackList);
    }

    List<ServerBattleEnemy> getFullPowerEnemies() => enemies.FindAll(static enemy => enemy.IsStanding && enemy.IsReadyToCast);

    void afterEnemyAttack()
    {
        driver.isSkillCom = true;
        driver.enemyRoundEnd();
    }
}
