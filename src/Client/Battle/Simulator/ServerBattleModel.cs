/// <summary>
/// The field of one simulated battle: its heroes, its waves and the state of the round. The heroes' strikes and the enemies' turn
/// are the other parts of the class.
/// </summary>
public partial class ServerBattleModel(ServerBattleManager driver, BattleStart start)
{
    /// <summary>The current wave, from 1.</summary>
    public int waveAmount;

    /// <summary>The rounds that have been closed.</summary>
    public int endRoundNum;

    /// <summary>The boxes that the waves to come will carry.</summary>
    public int dropAmount;

    public int dropMaterialAmount;

    /// <summary>The board had to be mixed, and the enemies sit out the round that follows from it.</summary>
    public bool IsUseMatchItem;

    /// <summary>No cascade has followed the mixing yet.</summary>
    public bool IsFirstMatchAfterUse;

    readonly ServerBattleMap enemyMap = new();
    List<ServerBattleHeroData> heros = [];
    List<ServerBattleEnemy> enemies = [];
    int teamId;
    bool waitingResult;

    public int waveAmountTotal { get; private set; }

    /// <summary>The board makes special tiles only while this is 0.</summary>
    public int SuperElement { get; private set; }

    /// <summary>Sets up a level.</summary>
    public void init(int teamId)
    {
        this.teamId = teamId;
        var levelInfo = start.GetLevelInfo()!;
        waveAmountTotal = levelInfo.LevelData!.battleNum;
        SuperElement = levelInfo.SuperElement;
    }

    /// <summary>Sets up a titan hunt.</summary>
    public void initPvp(int teamId)
    {
        this.teamId = teamId;
        waveAmountTotal = 1;
    }

    /// <summary>The team editor's team fights, not the server's copy of it; the tutorial lends its own.</summary>
    public void initHero()
    {
        heros = [.. start.HasLentTeam ? LentHeroes() : OwnHeroes()];
        heros.ForEach(hero => hero.initNear(heros));
    }

    /// <param name="newWave">The next wave comes in a tick; else the player gets another turn in this one.</param>
    public void beginRound(bool newWave)
    {
        if (newWave)
        {
            nextWave();
            clearTarget();
            driver.Scheduler.AfterTicks(1, driver.runBgEnd);
            return;
        }
        BattleTrace.Info("新回合，通知可以开始操作~!");
        OpenTurn();
    }

    /// <summary>Puts the current wave on the map.</summary>
    public void refreshEnemy()
    {
        var wave = start.Waves[waveAmount - 1];
        var formation = ConfArray.Get(wave.arraySn)!;
        clearEnemy();
        foreach (var monster in wave.monsters.Take(BattleStart.EnemySlots))
            enemies.Add(new(ConfMonster.Get(monster.sn)!, enemies.Count + 1, formation, monster.roundRemain));
        foreach (var enemy in enemies)
        {
            enemyMap.addEnemy(enemy);
            enemy.initNear(enemies, formation);
        }
        var wavesLeft = waveAmountTotal - waveAmount + 1;
        WaveDrops.GiveOut(ref dropAmount, wavesLeft, enemies, static enemy => enemy.boxAmount++);
        WaveDrops.GiveOut(ref dropMaterialAmount, wavesLeft, enemies, static enemy => enemy.MaterialAmount++);
        enemyRefreshFinish();
    }

    public void clearEnemy()
    {
        enemies = [];
        enemyMap.clearMap();
    }

    public bool isWaitingResult() => waitingResult;

    /// <summary>The board has struck, and the player must wait for the next turn.</summary>
    public void resultEnd() => waitingResult = false;

    /// <summary>Without a chosen target the skill draws its own.</summary>
    public ServerHeroBattleSkill? heroSkillAttack(ServerBattleHeroData hero, Action callBack) =>
        Cast(hero, hero.RealSkillId, hero.getSkillLevel(), callBack, getSelectedTarget());

    /// <summary>The player begins a move: a titan's count of hits on his weak point starts anew.</summary>
    public void ResetBossWeak()
    {
        if (start.Rules.IsTitanHunt)
            enemies.ForEach(static enemy => enemy.WeakPointAttackEnd());
    }

    public void ReviveAllHero()
    {
        foreach (var hero in heros)
        {
            hero.revive(hero.getMaxHp());
            hero.reviveMovie();
        }
    }

    /// <summary>Everybody without hit points dies by the rules.</summary>
    public void CheckHunmanKill()
    {
        heros.ForEach(static hero => hero.KillNoMovie());
        enemies.ForEach(static enemy => enemy.KillNoMovie());
    }

    /// <summary>From left to right, dead or alive.</summary>
    public List<ServerBattleHeroData> getAllHeros() => heros;

    public List<ServerBattleHeroData> getAliveHeros() => heros.FindAll(static hero => hero.IsStanding);

    public List<ServerBattleEnemy> getAllEnemies() => enemies;

    public List<ServerBattleEnemy> getAliveEnemies() => enemies.FindAll(static enemy => enemy.IsStanding);

    /// <summary>No enemy has hit points left, or there is none.</summary>
    public bool IsRoundOver() => !enemies.Exists(static enemy => enemy.hp > 0);

    public bool IsHaveAliveHero() => heros.Exists(static hero => hero.hp > 0);

    IEnumerable<ServerBattleHeroData> LentHeroes() =>
        start.Team!.battleHero.Select(static hero => new ServerBattleHeroData(BattleSHero.Of(hero), hero.position));

    IEnumerable<ServerBattleHeroData> OwnHeroes() =>
        EditTeamNewModel.Instance.Fighters(teamId).Select(static fighter => new ServerBattleHeroData(fighter.Hero, fighter.Slot + 1));

    void nextWave()
    {
        KillWaveCollection(waveAmount);
        waveAmount++;
        BattleTrace.Info($"刷新怪物，开始新波次{waveAmount}");
    }

    void enemyRefreshFinish()
    {
        BattleTrace.Info("刷怪结束, 可以才是操作~~~！！！");
        NotificationManager.Instance.Notify(ApplicationCMD.NPC_REFRESH_FINISH, waveAmount);
        BattleTrace.Info("通知玩家可以操作");
        OpenTurn();
        ServerMatch3Manager.supporter?.Cue();
    }

    void OpenTurn()
    {
        waitingResult = true;
        NotificationManager.Instance.Notify(ApplicationCMD.PLAYER_OPERATE_TURN);
        UpdateEnemyWeakPoint();
        ServerMatch3Manager.isLocked = false;
    }

    void UpdateEnemyWeakPoint() => enemies.ForEach(static enemy => enemy.UpdateWeakPoint());

    /// <summary>Applies a skill at once and completes it a tick later. One whose rows are missing ends the battle, and is null.</summary>
    ServerHeroBattleSkill? Cast(BattleHuman caster, int skillId, int level, Action completion, BattleHuman? target = null)
    {
        if (ConfSkill.Get(skillId) is { } row && ServerHeroBattleSkill.IsPlayable(row))
            return new ServerHeroBattleSkill(this, row, caster, level, completion).doEffect(target);
        driver.finishBattle(SimulatedOutcome.Unplayable);
        return null;
    }
}
