/// <summary>A season of the pass, as the server has told it. Times are milliseconds on the server's clock.</summary>
public class BattlePassData
{
    /// <summary>
    /// Keyed by the task's sn and kept sorted, so lists built from it come out in rising sn, in
    /// whatever order the messages arrived.
    /// </summary>
    readonly SortedDictionary<int, BattlepassQuestInfo> m_BattlepassQuestInfoDict = [];
    /// <summary>
    /// Keyed by level number and kept sorted. The window turns a position in the resulting list
    /// into a row, so this rising order decides which row a level gets.
    /// </summary>
    readonly SortedDictionary<int, BattlepassLevelInfo> m_BattlepassLevelInfoDict = [];

    public int Sn { get; private set; }
    public int Id { get; private set; }
    public long StartTime { get; private set; }
    public long EndTime { get; private set; }
    public int PayFlag { get; private set; }

    /// <summary>How many levels are reached; <see cref="Exp"/> counts towards the next.</summary>
    public int Level { get; private set; }
    public int Exp { get; private set; }

    /// <summary>The points of tasks that ran out before they were claimed.</summary>
    public int StoreExp { get; private set; }

    public DActivityBattlepassTemplateConf? BattlepassTemplate { get; private set; }

    /// <summary>The levels whose paid reward is shown off, in rising order.</summary>
    public List<int> ReviewLevels { get; private set; } = [];

    public bool IsBought => PayFlag == 1;

    /// <summary>
    /// The end instant itself already counts as over, so IsRunning covers the start instant but not
    /// the end.
    /// </summary>
    public bool IsOver => EndTime <= Now;

    public bool IsRunning => StartTime <= Now && !IsOver;

    /// <summary>
    /// Not null even at the top: the level after the last yields an empty record, whose ReqExp of 0
    /// is what IsAtTop tests.
    /// </summary>
    public BattlepassLevelInfo NextLevel => GetBattlepassLevelInfo(Level + 1);

    public bool IsAtTop => NextLevel.ReqExp == 0;

    static long Now => PlayerInfoModel.Instance.CurrentTimestampMiSecond;

    public List<BattlepassQuestInfo> GetBattlepassQuestInfos(int type) =>
        [.. m_BattlepassQuestInfoDict.Values.Where(quest => quest.Conf.type == type)];

    public List<BattlepassLevelInfo> GetBattlepassLevelInfos() => [.. m_BattlepassLevelInfoDict.Values];

    /// <summary>An empty record for a level that doesn't exist.</summary>
    public BattlepassLevelInfo GetBattlepassLevelInfo(int level) => m_BattlepassLevelInfoDict.GetValueOrDefault(level) ?? new();

    /// <summary>
    /// Gives the position of the first review level at or above the given one. With 10, 20 and 30,
    /// level 11 gives 1 and level 20 also gives 1. Past the last, FindIndex returns -1 and Max
    /// turns it into 0, so level 31 starts again at the first. An empty list gives 0 too, so the
    /// result may not be a valid index.
    /// </summary>
    public int GetReviewLevelsIndex(int level) => Math.Max(0, ReviewLevels.FindIndex(review => review >= level));

    /// <summary>
    /// Tasks count while the season runs, whereas level rewards below go on counting after its end,
    /// since their check has no end time. The two counts also open at different player levels.
    /// </summary>
    public int GetQuestRedPoint() =>
        IsRunning && PlayerModel.Instance.Level >= BattlePassModel.BATTLEPASS_FEATURE_OPEN_LEVEL
            ? m_BattlepassQuestInfoDict.Values.Count(static quest => quest.CanClaim)
            : 0;

    public int GetLevelRewardRedPoint() =>
        StartTime <= Now && PlayerModel.Instance.Level >= BattlePassModel.BATTLEPASS_ICON_APPEAR_LEVEL
            ? m_BattlepassLevelInfoDict.Values.Count(level => level.Level <= Level && level.HoldsReward(IsBought))
            : 0;

    /// <summary>
    /// Pushes the counts to the red dots. They depend on the clock and the player's level as well
    /// as on this record, so they go stale unless this is called again after a change.
    /// </summary>
    public void UpdateRedPoint()
    {
        var quests = GetQuestRedPoint();
        var rewards = GetLevelRewardRedPoint();
        RedDotManager.Instance.SetPoint(RedDotType.BattlePass_Challengs, quests);
        RedDotManager.Instance.SetPoint(RedDotType.BattlePass_Rewards, rewards);
        RedDotManager.Instance.SetPoint(RedDotType.BattlePass, quests + rewards);
    }

    public static BattlePassData Of(SCActivityBattlepassInit init)
    {
        var conf = init.battlepassConf ?? new();
        var data = new BattlePassData
        {
            Sn = init.sn,
            Id = conf.battlepassSn,
            StartTime = init.startTime,
            EndTime = init.endTime,
            BattlepassTemplate = conf.tempConf,
            ReviewLevels = [.. conf.levelConfs.Select(static level => level.reviewLevel).Distinct().Order()],
        };
        // Progress may come before configuration here, because both go through Entry: a reward
        // flag creates the record for its level, and the loop below finds that same record and
        // adds its Conf.
        data.SetBattlePassInfo(init.battlepass);
        conf.questConfs.ForEach(data.SetBattlepassQuestInfo);
        foreach (var level in conf.levelConfs)
            Entry(data.m_BattlepassLevelInfoDict, level.level).Conf = level;
        return data;
    }

    /// <summary>
    /// Removal comes after add and mod, so a task named in both add and del ends up gone. The
    /// configurations come last, and one for a removed sn would create a new record without
    /// progress.
    /// </summary>
    public void SCActivityBattlepassUpdate(SCActivityBattlepassUpdate update)
    {
        SetBattlePassInfo(update.battlepass);
        update.add.ForEach(SetBattlepassQuestInfo);
        update.mod.ForEach(SetBattlepassQuestInfo);
        foreach (var sn in update.del)
            m_BattlepassQuestInfoDict.Remove(sn);
        update.questConfs.ForEach(SetBattlepassQuestInfo);
    }

    public void SCActivityBattlepassQuestUpdate(SCActivityBattlepassQuestUpdate update) =>
        Entry(m_BattlepassQuestInfoDict, update.questSn).Process = update.process;

    /// <summary>
    /// Finds the record for a key or stores a fresh one, so no message depends on another having
    /// created the record first.
    /// </summary>
    static T Entry<T>(SortedDictionary<int, T> entries, int key)
        where T : new() => entries.TryGetValue(key, out var entry) ? entry : entries[key] = new();

    /// <summary>What the record leaves out stays as it is.</summary>
    void SetBattlePassInfo(DActivityBattlepass? pass)
    {
        if (pass == null)
            return;
        // The Specified flags tell a value of 0 that was sent from one that was left out. Without
        // them, a partial update would reset the level or the points to 0.
        if (pass.payFlagSpecified)
            PayFlag = pass.payFlag;
        if (pass.levelSpecified)
            Level = pass.level;
        if (pass.expSpecified)
            Exp = pass.exp;
        if (pass.storeExpSpecified)
            StoreExp = pass.storeExp;
        foreach (var reward in pass.rewardInfo)
            Entry(m_BattlepassLevelInfoDict, reward.level).Flag = reward.flag;
        pass.questInfo.ForEach(SetBattlepassQuestInfo);
    }

    /// <summary>
    /// Replaces the configuration alone; the Process and Flag already held for that sn are kept.
    /// </summary>
    void SetBattlepassQuestInfo(DActivityBattlepassQuestConf conf) => Entry(m_BattlepassQuestInfoDict, conf.sn).Conf = conf;

    void SetBattlepassQuestInfo(DActivityBattlepassQuestInfo progress)
    {
        var quest = Entry(m_BattlepassQuestInfoDict, progress.questSn);
        quest.Process = progress.process;
        quest.Flag = progress.flag;
    }
}
