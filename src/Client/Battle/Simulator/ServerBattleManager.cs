/// <summary>
/// Plays one level of the campaign by itself, by the simulator's own rules and without any view. It goes on drawing from the
/// battle's stream where the last battle has stopped. Nothing of it is recorded, sent or counted by the analytics.
/// </summary>
/// <param name="chance">Chooses the column at which each move aims.</param>
public class ServerBattleManager(Random chance) : IBattle, IBoardBattle
{
    /// <summary>The moves and casts after which a battle counts as endless.</summary>
    public const int MostActions = 2000;

    ServerBattleModel model = null!;
    ServerMatch3Calculate board = null!;
    SimulatedOutcome? outcome;
    int actions;

    public BattleScheduler Scheduler { get; private set; } = new();

    /// <summary>The move has followed from a mixed board, and the enemies sit out its round.</summary>
    public bool IsUseMatchItem { get; set; }

    public bool IsInBattle => outcome == null;

    public bool IsDecided => model.waveAmount == model.waveAmountTotal && model.IsRoundOver();

    bool IBoardBattle.HasLivingEnemy => !model.IsRoundOver();

    bool IBoardBattle.AllowsSpecials => model.SuperElement == 0;

    IBattleView? IBattle.View => null;

    BattleModel? IBattle.battleInfo => null;

    int IBattle.currentBattleType => BattleType.STAGE_LEVEL;

    bool IBattle.RoundType => false;

    int IBattle.ComboNum => board.ComboNum;

    long IBattle.TitanStartHp => 0;

    /// <summary>Plays the battle to its end, which is also announced on the event bus.</summary>
    /// <param name="team">By slot; null where nobody stands.</param>
    public SimulatedOutcome Play(BattleStart start, IReadOnlyList<BattleSHero?> team)
    {
        var before = CurrentBattle.Driver;
        CurrentBattle.Driver = this;
        Scheduler = new BattleScheduler();
        outcome = null;
        actions = 0;
        IsUseMatchItem = false;
        if (start.Type == BattleType.STAGE_LEVEL && StartCheck.FaultOf(start) == null)
        {
            model = new ServerBattleModel(this, start, team);
            nextWave();
            board = new ServerMatch3Calculate(this, start.IsTutorial ? ConfLevelInfo.Get(start.LevelId) : null);
            while (Scheduler.AdvanceToNext()) { }
        }

        CurrentBattle.Driver = before;
        // Without an outcome something has stopped the rounds.
        var result = outcome ??= SimulatedOutcome.Unplayable;
        NotificationManager.Instance.NotifyImmediate(ApplicationCMD.PVE_TEST_EDITOR, result);
        return result;
    }

    public void match3Result(List<MatchFightData> tiles, bool isEnd, int comboNum) => model.commonActtack(tiles, isEnd, comboNum);

    /// <summary>Applies a skill at once; the battle goes on a tick later.</summary>
    public void Cast(BattleHuman caster, ConfSkill row, int level, Action next)
    {
        var skill = new ServerHeroBattleSkill(model, row, caster, level);
        if (!skill.IsPlayable)
            finishBattle(SimulatedOutcome.Unplayable);
        else if (++actions > MostActions)
            finishBattle(SimulatedOutcome.Endless);
        else
        {
            skill.doEffect();
            Scheduler.AfterTicks(1, next);
        }
    }

    public void EndHeroesRound()
    {
        EndSide(enemies: false);
        if (model.IsRoundOver() || !model.IsHaveAliveHero() || IsUseMatchItem)
            endRound();
        else
            model.enemyAttack();
    }

    public void enemyRoundEnd()
    {
        EndSide(enemies: true);
        endRound();
    }

    public void endRound()
    {
        if (IsDecided)
            finishBattle(SimulatedOutcome.Win);
        else if (model.IsRoundOver())
            nextWave();
        else if (!model.IsHaveAliveHero())
            finishBattle(SimulatedOutcome.Loss);
        else
        {
            if (!IsUseMatchItem)
                model.getAliveEnemies().ForEach(CountRound);

            IsUseMatchItem = false;
            beginRound();
        }
    }

    public void finishBattle(SimulatedOutcome result)
    {
        outcome ??= result;
        Scheduler.Close();
    }

    public void CheckHunmanKill() => model.CheckHunmanKill();

    float IBattle.GetPvpExtraDamage() => 1;

    // Simulated fighters have no realms and no minions, and their skills leave the board alone.

    void IBattle.CheckRealmSkill(List<Action> shows) { }

    Action? IBattle.CheckRealMSkill2_ClearBuff(BattleHuman dying) => null;

    void IBattle.MinionSkillAttack(BattleMinionData minionData, Action? callBackAction) => callBackAction?.Invoke();

    Action? IBattle.ResetMatch3() => null;

    Action? IBattle.RandomMatchItemColor(int colour) => null;

    static void CountRound(ServerBattleEnemy enemy)
    {
        enemy.reduceRound();
        if (enemy.Boss() != 2)
            enemy.addPower(BattleUtils.getAddPower(enemy, BattleConstants.DEFAULT_POWER_ADD_VALUE));
    }

    static bool isCanSkill(BattleHuman hero) =>
        hero.IsStanding && hero.isFullPower() && !hero.silence && ConfSkill.Get(hero.RealSkillId) != null;

    void nextWave()
    {
        model.waveAmount++;
        Scheduler.AfterTicks(1, () =>
        {
            model.refreshEnemy();
            beginRound();
        });
    }

    void beginRound()
    {
        model.enemies.ForEach(static enemy => enemy.UpdateWeakPoint());
        Scheduler.AfterTicks(1, startBattle);
    }

    /// <summary>One attempt of the automatic player: a ready skill goes before a move.</summary>
    void startBattle()
    {
        if (model.IsRoundOver())
            endRound();
        else if (model.heros.Find(isCanSkill) is { } hero && !board.isMoving)
        {
            hero.clearPower();
            Cast(hero, ConfSkill.Get(hero.RealSkillId)!, hero.getSkillLevel(), startBattle);
        }
        else if (++actions > MostActions)
            finishBattle(SimulatedOutcome.Endless);
        else if (board.isMoving || !board.Play(BattleMap.ColumnsOf(model.enemies), chance))
            Scheduler.AfterTicks(1, startBattle);
    }

    /// <summary>
    /// The side's buffs act, and all buffs age. Heroes' full bars burn after either side's round, enemies' after the heroes'.
    /// </summary>
    void EndSide(bool enemies)
    {
        model.Side(enemies).FindAll(static fighter => fighter.IsStanding).ForEach(static fighter => fighter.CountBuffEffect());
        foreach (var fighter in (BattleHuman[])[.. model.heros, .. model.enemies])
        {
            if (!fighter.IsStanding)
                continue;

            fighter.countBuff(enemies);
            if (!fighter.IsEnemy || !enemies)
                Impact_44.Instance.Execute(fighter)?.Invoke();
        }
    }
}
