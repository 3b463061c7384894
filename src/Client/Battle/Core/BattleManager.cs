/// <summary>
/// Drives one battle at a time. It has no loop: each step ends by calling the next, or by leaving it to the scheduler.
/// This file opens and closes a battle; its rounds, the player's inputs and its end are the other parts of the class.
/// </summary>
public partial class BattleManager : Singleton<BattleManager>, IBattle, IBoardHost
{
    /// <summary>The tutorial's battles draw their seed from so many.</summary>
    const int TutorialSeeds = 1000;

    BattleStart start = null!;
    bool followsClock;

    /// <summary>A battle is about to be taken down.</summary>
    public static event Action? Closing;

    /// <summary>The current battle, or the last one.</summary>
    public BattleModel? battleInfo { get; private set; }

    public BattleScheduler Scheduler { get; private set; } = new();

    public IBattleView? View { get; private set; }

    public int currentBattleType => start?.Type ?? 0;

    /// <summary>From the opening until the battle is taken down, or its result is given up.</summary>
    public bool IsInBattle { get; set; }

    /// <summary>The titan's time has run out: the turn under way is played to its end, and nothing new begins.</summary>
    public bool BattleTimeOut { get; set; }

    public int ComboNum => SysModel.ComboNum;

    public long TitanStartHp => start.TitanHp;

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

    /// <summary>Begins it for a caller who moves the <see cref="Scheduler"/> himself.</summary>
    public bool OpenByHand(IBattleView? view = null)
    {
        if (Record.Start is not { } taken)
            return false;

        OnDestroy();
        start = taken;
        View = view;
        Scheduler = new BattleScheduler();
        CurrentBattle.Driver = this;
        RandomBattle.InitRandomSeed(start.IsTutorial ? Random.Shared.Next(TutorialSeeds) : start.Seed);
        battleInfo = start.Type switch
        {
            BattleType.PVP => new BattleModelPvp(this, start),
            BattleType.MINE_BATTLE => new BattleModelMine(this, start),
            BattleType.ALLIANCE_BATTLE => new BattleModelAllian(this, start),
            _ => new BattleModel(this, start),
        };
        GemReviveNum = 0;
        BattleTimeOut = false;
        Interruption = null;
        skillTick = int.MinValue;
        Resume();
        Model.initHero();
        Model.initItem();
        Model.beginRound(newWave: true);
        Record.Line?.Entered();
        // The tower casts its start skills for every wave.
        Model.InitS2Skill(start.LevelSkills, castNow: start.Type != BattleType.QUEST_BABYLONTOWER);
        Model.InitZhufuSkill(start.Blessings);
        Match3Manager.guideLevelId = start.LevelId;
        Match3Manager.Open(this);
        Match3Manager.isLocked = true;
        return true;
    }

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
        pendingEnd = null;
        Scheduler.Close();
        Match3Manager.OnDestroy();
        battleInfo.clearEnemy();
        battleInfo.clearHeros();
        HeroBattleSkill.ClearPool();
        View = null;
    }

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

    /// <summary>The rounds run: at the opening, and again after a revival.</summary>
    void Resume()
    {
        IsInBattle = isSkillCom = true;
        battleFinish = hasEnded = IsBattleEnd = isFledBattle = isWonByRules = FinalLock = false;
        pendingEnd = null;
        NotificationManager.Instance.Add(ApplicationCMD.MATCH3_RESULT, match3Result);
    }

    void FollowClock() => Scheduler.Advance(Clock.Delta);
}
