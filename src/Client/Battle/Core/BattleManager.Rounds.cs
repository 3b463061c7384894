// The cycle: road, wave, the player's turn, the end of the heroes' round, the enemies' round, and the decision how it goes on.
public partial class BattleManager
{
    /// <summary>The last deaths of a wave are given this long before the heroes walk on.</summary>
    const float AfterWaveSeconds = 1.5f;

    /// <summary>The same before the victory, when no move has made the last blow.</summary>
    const float AfterLastWaveSeconds = 0.5f;

    /// <summary>The heroes are on the road; a round that ends meanwhile decides nothing.</summary>
    bool FinalLock;

    public bool RoundType { get; set; }

    /// <summary>The current wave is the last one, or the battle is over.</summary>
    public bool isBattleEnd() => Model.waveAmount == Model.waveAmountTotal || battleFinish;

    public bool isBattleEndQuickly() => !FinalLock && isBattleEnd() && Model.IsRoundOver();

    public void RunRoad()
    {
        FinalLock = Match3Manager.isLocked = true;
        NotificationManager.Instance.Notify(ApplicationCMD.BG_ROAD_START_RUN);
        Scheduler.After(BattleTimes.Road, runBgEnd);
    }

    /// <summary>A wave stands. The first one starts the battle's time, and finds a board that can be played.</summary>
    public void OpenFirstTurn()
    {
        if (battleFinish)
            return;
        if (Model.waveAmount == 1)
        {
            Record.SetBattleStartTime();
            Match3Manager.isLocked = false;
            Calculate4.Instance.CheckDie2();
            Calculate4.Instance.DoCheckDieCallBack();
        }
        UnlessLocked(2, OpenTurn);
    }

    /// <summary>Gives the board to the player once the dark layer has left it.</summary>
    public void OpenTurn()
    {
        NotificationManager.Instance.Notify(ApplicationCMD.PLAYER_OPERATE_TURN);
        UnlessLocked(BattleScheduler.TicksOf(BattleTimes.TurnOpening), () =>
        {
            // A side may be beaten without a blow of the player: by a level's skill, or before the player came.
            if (Model.IsRoundOver() || !Model.IsHaveAliveHero())
                endRound();
            else
                Match3Manager.isLocked = false;
        });
    }

    /// <summary>The heroes and their minions have struck, and their buffs act. <see cref="enemyRound"/> follows.</summary>
    public void humanRoundEnd()
    {
        if (battleFinish)
            return;
        HeroRoundEndLogic();
        HeroRoundEndShow();
    }

    public void enemyRound()
    {
        if (battleFinish)
            return;
        if (Model.IsRoundOver())
        {
            // The rest of the combo has given the deaths their time.
            var hasWaited = Model.deadComboNum > 0 && Model.deadComboNum < Model.curComboNum;
            Model.deadComboNum = 0;
            InThisWave(hasWaited ? 0 : AfterWaveSeconds, endRound);
        }
        else if (!TakeFreeTurn())
            InThisWave(Model.EnemyRoundTime, () =>
            {
                if (Model.IsRoundOver())
                    enemyRound();
                else
                    Model.enemyAttack();
            });
    }

    public void enemyRoundEnd()
    {
        EnemyRoundEndLogic();
        EnemyRundEndShow();
    }

    public void endRound()
    {
        if (FinalLock || battleFinish)
            return;
        var isOver = Model.IsRoundOver();
        if (isOver && isBattleEnd())
            Finish(win: true);
        else if (!Model.IsHaveAliveHero())
            BeDefeated();
        else if (isOver)
            nextWave();
        else if (!TakeFreeTurn())
            NextTurn();
    }

    void runBgEnd()
    {
        if (battleFinish)
            return;
        NotificationManager.Instance.Notify(ApplicationCMD.BG_ROAD_END_RUN);
        Model.refreshEnemy();
        FinalLock = false;
    }

    void nextWave()
    {
        Record.Line?.WaveBeaten(Model.waveAmount);
        Model.beginRound(newWave: true);
    }

    void HeroRoundEndLogic()
    {
        if (Model.IsUseMatchItem)
            return;
        RoundType = true;
        if (Model.IsHaveAliveEnemies() || !isBattleEnd())
        {
            var heroes = Model.getAliveHeros();
            heroes.ForEach(static hero => hero.CountBuffEffect());
            RefreshHumanBuff(false);
            Model.EquipmentRoundSkill_Hero();
            heroes.ForEach(static hero => hero.CountBuff_Later(false));
        }
        Model.ClearRoundData();
        if (!Model.HasRealms())
            return;
        var showIcons = Model.CheckRealMSkill2_ClearBuff();
        Model.CheckRealMSkill2().ForEach(static skill => skill.playEffect());
        showIcons?.Invoke();
        Model.RoundRealmDeadSkill()();
    }

    void HeroRoundEndShow()
    {
        if (!Model.IsHaveAliveHero())
            endRound();
    }

    void EnemyRoundEndLogic()
    {
        if (Model.IsHaveAliveHero() || !isBattleEnd())
            aliveEnemys.ForEach(static enemy => enemy.CountBuffEffect());
        RefreshHumanBuff(true);
        Model.EquipmentRoundSkill_Enemy();
        Record.SetHerosHp();
        NoteLastBlow();
    }

    void EnemyRundEndShow() =>
        InThisWave(
            Model.IsHaveAliveEnemies() ? 0
                : isBattleEndQuickly() ? AfterLastWaveSeconds
                : AfterWaveSeconds,
            endRound
        );

    /// <summary>What follows from a skill's change of the board costs the player no turn.</summary>
    bool TakeFreeTurn()
    {
        if (!Model.IsUseMatchItem || battleFinish)
            return false;
        Model.IsUseMatchItem = false;
        Model.beginRound(newWave: false);
        return true;
    }

    void NextTurn()
    {
        Model.beginRound(newWave: false);
        foreach (var enemy in aliveEnemys)
        {
            enemy.reduceRound();
            enemy.refreshRound();
            if (enemy.confMonster is { boss: 2 })
            {
                enemy.CountBuff_Later(true);
                Record.SetBossHp(enemy.getHp());
                continue;
            }
            enemy.AddPowerNoCheckBuff(BattleUtils.getAddPower(enemy, BattleConstants.DEFAULT_POWER_ADD_VALUE));
            enemy.addPowerMovie(0);
            enemy.CountBuff_Later(true);
        }
        foreach (var hero in Model.heros)
        {
            if (hero?.isDead() == false)
                hero.RefreshPowerAnim();
        }
        if (opening.Rules.RisingDamage is var (turns, rise))
            Model.CountDuelTurn(turns, rise);
    }

    /// <summary>A step of the round that is void when something else has ended the wave or the battle meanwhile.</summary>
    void InThisWave(float seconds, Action step)
    {
        var (wave, revivals) = (Model.waveAmount, GemReviveNum);
        Scheduler.SetTimeOut(seconds, () =>
        {
            if (wave == Model.waveAmount && revivals == GemReviveNum && !battleFinish)
                step();
        });
    }

    /// <summary>A step towards an open board that is void when the board is locked anew before it.</summary>
    void UnlessLocked(int ticks, Action step)
    {
        var locks = Match3Manager.Locks;
        Scheduler.AfterTicks(ticks, () =>
        {
            if (locks == Match3Manager.Locks)
                step();
        });
    }
}
