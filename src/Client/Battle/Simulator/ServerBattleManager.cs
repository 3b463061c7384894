/// <summary>
/// Drives a battle by the simulator's own rules, without any view. Where the real battle waits for a show, this one waits a tick
/// or a few. This file begins and ends a battle; the other part of the class has its rounds.
/// </summary>
public partial class ServerBattleManager : Singleton<ServerBattleManager>, IBattle, IBoardBattle
{
    /// <summary>The rounds after which a battle counts as endless.</summary>
    const int MostRounds = 2000;

    /// <summary>The same for one whose round never ends, as when a skill fills its own caster's power.</summary>
    const int MostTicks = 50 * MostRounds;

    /// <summary>Null when no battle is set up.</summary>
    public ServerBattleModel? battleInfo { get; private set; }

    public BattleScheduler Scheduler { get; private set; } = new();

    public int currentBattleType { get; private set; }

    /// <summary>From the start to the end; board and player act only meanwhile.</summary>
    public bool IsInBattle { get; private set; }

    /// <summary>How the last battle has ended.</summary>
    public SimulatedOutcome Outcome { get; private set; }

    public List<ServerBattleEnemy> aliveEnemys => Model.getAliveEnemies();

    bool IBoardBattle.IsDecided => isBattleEndQuickly();

    bool IBoardBattle.HasLivingEnemy => !Model.IsRoundOver();

    bool IBoardBattle.AllowsSpecials => IsCanSpecialElement();

    IBattleView? IBattle.View => null;

    BattleModel? IBattle.battleInfo => null;

    bool IBattle.RoundType => false;

    int IBattle.ComboNum => ServerMatch3Model.ComboNum;

    long IBattle.TitanStartHp => BattleServerModel.Instance.GetBossCurHp();

    ServerBattleModel Model => battleInfo!;

    /// <summary>Begins the level of the start that was taken last.</summary>
    public void start(int teamId, int dropAmount, int dropMaterialAmount)
    {
        NewModel(dropMaterialAmount).init(teamId);
        battleRestart(dropAmount);
    }

    /// <summary>Begins the titan hunt of the start that was taken last.</summary>
    public void StartTitan(int teamId, int dropAmount, int dropMaterialAmount)
    {
        NewModel(dropMaterialAmount).initPvp(teamId);
        battleRestart(dropAmount);
    }

    /// <summary>For a patch: a duel has no simulated rules of its own.</summary>
    public void StartPvp(int levelId, int teamId, int dropAmount) { }

    /// <summary>Plays the battle from its first wave, with fresh heroes.</summary>
    public void battleRestart(int dropAmount)
    {
        Resume();
        Model.waveAmount = Model.endRoundNum = 0;
        Model.dropAmount = dropAmount;
        Model.clearEnemy();
        Model.initHero();
        Model.initItem();
        Model.beginRound(newWave: true);
    }

    /// <summary>Takes a defeat back.</summary>
    public void ReviveAllHero()
    {
        Resume();
        Model.ReviveAllHero();
        Model.beginRound(newWave: false);
        ServerMatch3Manager.supporter?.Cue();
    }

    /// <summary>Lets the ticks pass until the battle has ended, one way or another.</summary>
    public void PlayToTheEnd()
    {
        while (IsInBattle)
        {
            if (Model.endRoundNum >= MostRounds || Scheduler.Tick >= MostTicks)
                finishBattle(SimulatedOutcome.Endless);
            else if (!Scheduler.AdvanceToNext())
                finishBattle(SimulatedOutcome.Unplayable);
        }
    }

    /// <summary>What the battle still waited for will not happen.</summary>
    public void finishBattle(SimulatedOutcome outcome)
    {
        if (battleFinish)
            return;
        Scheduler.Close();
        battleFinish = ServerMatch3Manager.isLocked = true;
        FinishiBattleAnimFun(outcome);
        NotificationManager.Instance.Notify(ApplicationCMD.STOP_PVP_BATTLE_UPDATE);
        NotificationManager.Instance.Notify(ApplicationCMD.STOP_TITAN_BATTLE_UPDATE);
    }

    /// <summary>Announces the end at once: a frame later it could be counted for a run that has begun meanwhile.</summary>
    public void FinishiBattleAnimFun(SimulatedOutcome outcome)
    {
        IsInBattle = false;
        Outcome = outcome;
        NotificationManager.Instance.NotifyImmediate(ApplicationCMD.PVE_TEST_EDITOR, outcome);
    }

    /// <summary>Drops the battle, and leaves the fighters' rules to the real one again.</summary>
    public void OnDestroy()
    {
        Scheduler.Close();
        battleFinish = true;
        IsInBattle = false;
        battleInfo = null;
        CurrentBattle.Driver = BattleManager.Instance;
    }

    public IEnumerable<BattleHuman> Side(bool enemies) => enemies ? Model.getAllEnemies() : Model.getAllHeros();

    public bool IsCanSpecialElement() => Model.SuperElement == 0;

    public void CheckHunmanKill() => battleInfo?.CheckHunmanKill();

    public float GetPvpExtraDamage() => 1;

    // Simulated fighters have no realms and no minions, and their skills leave the board alone.

    void IBattle.CheckRealmSkill(List<Action> shows) { }

    Action? IBattle.CheckRealMSkill2_ClearBuff(BattleHuman dying) => null;

    void IBattle.MinionSkillAttack(BattleMinionData minionData, Action? callBackAction) => callBackAction?.Invoke();

    Action? IBattle.ResetMatch3() => null;

    Action? IBattle.RandomMatchItemColor(int colour) => null;

    ServerBattleModel NewModel(int dropMaterialAmount)
    {
        var start = BattleServerModel.Instance.Start!;
        currentBattleType = start.Type;
        return battleInfo = new(this, start) { dropMaterialAmount = dropMaterialAmount };
    }

    /// <summary>The rounds run, on a scheduler in which nothing is left of earlier ones.</summary>
    void Resume()
    {
        Scheduler = new BattleScheduler();
        CurrentBattle.Driver = this;
        IsInBattle = isSkillCom = true;
        battleFinish = FinalLock = false;
        Model.skillAmount = 0;
    }
}
