/// <summary>
/// Drives one battle at a time. It has no loop: each step ends by calling the next, or by leaving it to the scheduler.
/// This file opens and closes a battle; its rounds, the player's inputs and its end are the other parts of the class.
/// </summary>
public partial class BattleManager : Singleton<BattleManager>, IBattle, IBoardHost
{
    /// <summary>The tutorial's battles draw their seed from so many.</summary>
    const int TutorialSeeds = 1000;

    BattleStart opening = null!;
    (string[] Heroes, string[] Enemies) lastStanding = ([], []);
    bool followsClock;

    /// <summary>A battle is about to be taken down.</summary>
    public static event Action? Closing;

    /// <summary>The current battle, or the last one.</summary>
    public BattleModel? battleInfo { get; private set; }

    public BattleScheduler Scheduler { get; private set; } = new();

    public IBattleView? View { get; private set; }

    public int currentBattleType => opening?.Type ?? 0;

    /// <summary>From the opening until the battle is taken down, or its result is given up.</summary>
    public bool IsInBattle { get; set; }

    /// <summary>The titan's time has run out: the turn under way is played to its end, and nothing new begins.</summary>
    public bool BattleTimeOut { get; set; }

    /// <summary>The battle stands still, and takes no input.</summary>
    public bool IsPaused { get; set; }

    public int ComboNum => SysModel.ComboNum;

    public long TitanStartHp => Record.GetBossCurHp();

    public List<BattleEnemy> aliveEnemys => Model.getAliveEnemies();

    BattleModel Model => battleInfo!;

    static BattleServerModel Record => BattleServerModel.Instance;

    /// <summary>Begins the battle whose start was taken last, on the game's clock. False when there is none.</summary>
    public bool Open(IBattleView? view)
    {
        if (!OpenByHand(view))
            return false;
        followsClock = true;
        RunTimer.Instance.OnUpdate += FollowClock;
        return true;
    }

    /// <summary>Begins it for a caller that moves the <see cref="Scheduler"/> itself.</summary>
    public bool OpenByHand(IBattleView? view = null)
    {
        if (Record.Start is not { } taken)
            return false;
        OnDestroy();
        opening = taken;
        View = view;
        Scheduler = new BattleScheduler();
        CurrentBattle.Driver = this;
        RandomBattle.InitRandomSeed(opening.IsTutorial ? MathUtil.Chance.Next(TutorialSeeds) : opening.Seed);
        battleInfo = opening.Rules.Begin(this);
        GemReviveNum = 0;
        BattleTimeOut = IsPaused = false;
        Interruption = null;
        skillTime = int.MinValue;
        Resume();
        Model.initHero();
        Model.initItem();
        Model.beginRound(newWave: true);
        Record.Line?.Entered();
        Model.InitS2Skill(opening.LevelSkills, castNow: !opening.Rules.StartsEachWave);
        Model.InitZhufuSkill(opening.Blessings);
        Match3Manager.guideLevelId = opening.LevelId;
        Match3Manager.Open(this);
        Match3Manager.isLocked = true;
        return true;
    }

    /// <summary>Sets up a level.</summary>
    public BattleModel start()
    {
        var model = new BattleModel(this, opening);
        model.init(opening.GetLevelInfo());
        return model;
    }

    public BattleModel StartPvp() => WithoutLevel(new BattleModelPvp(this, opening));

    public BattleModel StartMine() => WithoutLevel(new BattleModelMine(this, opening));

    public BattleModel StartAllinceBattle() => WithoutLevel(new BattleModelAllian(this, opening));

    public BattleModel StartTitan() => WithoutLevel(new BattleModel(this, opening));

    /// <summary>Takes the battle down. Nothing that it still waited for will happen.</summary>
    public void OnDestroy()
    {
        if (battleInfo is not { heros.Count: > 0 })
            return;
        Closing?.Invoke();
        BattleBackup.Flush();
        if (followsClock)
            RunTimer.Instance.OnUpdate -= FollowClock;
        NotificationManager.Instance.Remove(ApplicationCMD.MATCH3_RESULT, match3Result);
        followsClock = IsInBattle = false;
        battleFinish = hasEnded = true;
        isEndShown = false;
        Scheduler.Close();
        Match3Manager.OnDestroy();
        lastStanding = ([.. Standing(areHeroes: true)], [.. Standing(areHeroes: false)]);
        battleInfo.clearEnemy();
        battleInfo.clearHeros();
        HeroBattleSkill.ClearPool();
        View = null;
    }

    /// <summary>The figures of a side who still stand, or stood when the battle was taken down. The strongest come first.</summary>
    public IEnumerable<string> Standing(bool areHeroes) =>
        battleInfo is not { heros.Count: > 0 } ? (areHeroes ? lastStanding.Heroes : lastStanding.Enemies)
        : areHeroes ? Model.getAliveHeros().OrderByDescending(static hero => hero.getHp()).Select(static hero => hero.confHero.model)
        : Model.getAliveEnemies().OrderByDescending(static enemy => enemy.getMaxHp()).Select(static enemy => enemy.npcImage);

    /// <summary>Cards of cleared tiles are still on their way.</summary>
    public bool HasTroopMoving() => Model.CurMoveTroopList.Count > 0;

    public IEnumerable<BattleHuman> Side(bool enemies) => enemies ? Model.getAllEnemies() : Model.GetAllHerosData().OfType<BattleHuman>();

    public float GetPvpExtraDamage() => Model.pvpIncreaseDmg / 100f;

    public void CheckHunmanKill()
    {
        Model.CheckHunmanKill();
        Model.clearTarget_Ghost();
        NoteLastBlow();
    }

    public void CheckRealmSkill(List<Action> shows)
    {
        if (!Model.HasRealms())
            return;
        if (Model.CheckRealMSkill2_ClearBuff() is { } showIcons)
            shows.Add(showIcons);
        foreach (var skill in Model.CheckRealMSkill2())
            shows.Add(skill.playEffect);
        shows.Add(Model.RoundRealmDeadSkill());
    }

    public Action? CheckRealMSkill2_ClearBuff(BattleHuman dying) => Model.ClearRealmBuff_Dead(dying) ? Model.RefreshBuffUI : null;

    public void MinionSkillAttack(BattleMinionData minionData, Action? callBackAction) =>
        Model.MinionSkillAttack(minionData, callBackAction);

    static BattleModel WithoutLevel(BattleModel model)
    {
        model.initPvp();
        return model;
    }

    /// <summary>The rounds run: at the opening, and again after a revival.</summary>
    void Resume()
    {
        IsInBattle = isSkillCom = true;
        battleFinish = hasEnded = IsBattleEnd = isFledBattle = isWonByRules = FinalLock = false;
        isEndShown = false;
        NotificationManager.Instance.Add(ApplicationCMD.MATCH3_RESULT, match3Result);
    }

    void FollowClock()
    {
        if (!IsPaused)
            Scheduler.Advance(Clock.Delta);
    }
}
