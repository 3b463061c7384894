using System.Collections;

// The cycle: wave, the player's casts and move, the end of the heroes' round, the enemies' turn, and how it goes on.
public partial class ServerBattleManager
{
    /// <summary>A monster of this rank has no power, and the record follows his hit points.</summary>
    const int Titan = 2;

    bool battleFinish = true;

    /// <summary>The next wave is on its way; a round that ends meanwhile decides nothing.</summary>
    bool FinalLock;

    /// <summary>Neither a hero nor the enemies are casting.</summary>
    public bool isSkillCom { get; set; } = true;

    /// <summary>The current wave is the last one, or the battle is over.</summary>
    public bool isBattleEnd() => Model.waveAmount == Model.waveAmountTotal || battleFinish;

    public bool isBattleEndQuickly() => isBattleEnd() && Model.IsRoundOver();

    public bool canOperate() => !battleFinish && Model.isWaitingResult();

    /// <summary>A hero without a bar or without a skill is never ready; else he would cast for ever.</summary>
    public bool isCanSkill(ServerBattleHeroData hero) =>
        canOperate() && hero.IsStanding && hero.IsReadyToCast && ConfSkill.Get(hero.RealSkillId) != null;

    public ServerBattleHeroData? getCanSkillHero() => Model.getAllHeros().Find(isCanSkill);

    public void heroSkillAttack(ServerBattleHeroData hero)
    {
        if (!isCanSkill(hero) || Model.IsRoundOver())
            return;
        isSkillCom = false;
        hero.clearPower();
        Model.addSkillAmount();
        var num = Model.endRoundNum;
        var skill = Model.heroSkillAttack(hero, () =>
        {
            AfterCast(num);
            isSkillCom = true;
        });
        if (skill == null)
            return;
        TellIfBeaten();
        hero.skillAttackMovie(skill.playEffect);
    }

    /// <summary>Uses the item on the model's item target. Nobody carries any unless a patch hands them out.</summary>
    public void itemSkillAttack(BattleItemSlot item)
    {
        if (!canOperate() || !item.canUse())
            return;
        var num = Model.endRoundNum;
        var skill = Model.itemSkillAttack(item, () => AfterCast(num));
        Model.clearTap();
        if (skill == null)
            return;
        item.reduceAmount();
        Model.addSkillAmount();
        TellIfBeaten();
        skill.playEffect();
    }

    /// <summary>Takes one clear of the board.</summary>
    public void match3Result(Hashtable result)
    {
        var isEnd = !(bool)result["iscombonext"]!;
        if (isEnd)
            BattleTrace.Info("本次为结束攻击，攻击完成后进入下一回合");
        Model.resultEnd();
        Model.commonActtack((List<ServerMatchFightData>)result["sl"]!, isEnd, (int)result["comboNum"]!);
    }

    public void humanRoundEnd()
    {
        Model.getAliveHeros().ForEach(static hero => hero.CountBuffEffect());
        RefreshHumanBuff(afterEnemies: false);
        if (!Model.IsHaveAliveHero())
            endRound();
    }

    public void enemyRound()
    {
        BattleTrace.Info("进入npc出手回合");
        if (battleFinish || Model.IsRoundOver())
            endRound();
        else if (!TakeFreeTurn())
            Model.enemyAttack();
    }

    public void enemyRoundEnd()
    {
        aliveEnemys.ForEach(static enemy => enemy.CountBuffEffect());
        RefreshHumanBuff(afterEnemies: true);
        endRound();
    }

    /// <summary>The enemies are asked first: who falls together with them has won.</summary>
    public void endRound()
    {
        if (FinalLock || battleFinish)
            return;
        if (isBattleEndQuickly())
        {
            BattleTrace.Info("战斗结束，胜利");
            finishBattle(SimulatedOutcome.Win);
        }
        else if (Model.IsRoundOver())
            nextWave();
        else if (!Model.IsHaveAliveHero())
        {
            BattleTrace.Info("战斗结束, 失败");
            finishBattle(SimulatedOutcome.Loss);
        }
        else if (!TakeFreeTurn())
            NextTurn();
    }

    /// <summary>The heroes have walked on.</summary>
    public void runBgEnd()
    {
        BattleTrace.Info("背景动画滚动完成，执行回调");
        Model.refreshEnemy();
        FinalLock = false;
        if (Model.IsRoundOver())
            endRound();
    }

    void nextWave()
    {
        BattleTrace.Info("本波怪物全部清理，刷新新一波");
        FinalLock = true;
        Model.beginRound(newWave: true);
    }

    void TellIfBeaten()
    {
        if (Model.IsRoundOver())
            NotificationManager.Instance.Notify(ApplicationCMD.PLAYER_CLOSE_TURN_NOBLACK);
    }

    /// <summary>A cast after which the wave is beaten closes the round, unless a move has done so meanwhile.</summary>
    void AfterCast(int num)
    {
        Model.reduceSkillAmount();
        if (!Model.isSkillClear() || !Model.IsRoundOver() || num != Model.endRoundNum || !Model.IsComboEnd)
            return;
        BattleTrace.Info($"======================>英雄技能释放完成; num:{num}, endRoundNum:{Model.endRoundNum}");
        humanRoundEnd();
        enemyRoundEnd();
        Model.endRoundNum++;
    }

    /// <summary>All buffs age. Heroes' full bars burn after either side's round, enemies' only after the heroes'.</summary>
    void RefreshHumanBuff(bool afterEnemies)
    {
        foreach (var hero in Model.getAliveHeros())
        {
            hero.countBuff(afterEnemies);
            EventHelper.Instance.Do(Impact_44.Instance.Execute(hero));
        }
        foreach (var enemy in aliveEnemys)
        {
            enemy.countBuff(afterEnemies);
            if (!afterEnemies)
                EventHelper.Instance.Do(Impact_44.Instance.Execute(enemy));
        }
    }

    /// <summary>What follows from a mixed board costs the player no turn.</summary>
    bool TakeFreeTurn()
    {
        if (!Model.IsUseMatchItem)
            return false;
        Model.IsUseMatchItem = false;
        Model.beginRound(newWave: false);
        return true;
    }

    void NextTurn()
    {
        var enemies = aliveEnemys;
        foreach (var enemy in enemies)
        {
            enemy.reduceRound();
            if (enemy.Boss() == Titan)
                BattleServerModel.Instance.SetBossHp(enemy.hp);
            else
                enemy.GainPower();
        }
        BattleTrace.Info($"当前存活的怪物数量：{enemies.Count}");
        Model.beginRound(newWave: false);
    }
}
