// What only the monthly race has: scores, ranks and a table of prizes. Its difficulties are 1, 2 and 3.
public partial class QuestInfo
{
    /// <summary>
    /// By level id.
    /// </summary>
    readonly Dictionary<int, MonthLevelPassScore> m_MonthLevelPassScoreDict = [];
    /// <summary>
    /// Sorted by prize id, which gives GetMonthRewardInfos its order.
    /// </summary>
    readonly SortedDictionary<int, MonthRewardInfo> m_MonthRewardInfoDict = [];
    /// <summary>
    /// By difficulty. Both SetMyRank and a full ranking write here, and the later one wins.
    /// </summary>
    readonly Dictionary<int, int> m_RankDict = [];
    readonly Dictionary<int, MonthRankData> m_MonthRankDataDict = [];

    public void SetMonthLevelPassScore(DStagePoint stagePoint) => MonthLevelPassScore.Enter(m_MonthLevelPassScoreDict, stagePoint);

    public void SetMonthLevelPassScore(int levelId, int score) => SetMonthLevelPassScore(new() { levelId = levelId, point = score });

    public int GetMonthLevelTopScore(int levelId) => GetMonthLevelPassScore(levelId)?.TopScore ?? 0;

    public MonthLevelPassScore? GetMonthLevelPassScore(int levelId) => m_MonthLevelPassScoreDict.GetValueOrDefault(levelId);

    /// <summary>
    /// Adds up best scores, not last ones. With bests of 300 and 450 on difficulty 2 and 500 on
    /// difficulty 1, the total for 2 is 750. A level that the model doesn't know has no difficulty
    /// to match and adds nothing.
    /// </summary>
    public int GetMonthLevelTotalScore(int difficulty) =>
        m_MonthLevelPassScoreDict
            .Values.Where(record => QuestMapModel.Instance.GetQuestLevelInfo(record.LevelId)?.Difficult == difficulty)
            .Sum(static record => record.TopScore);

    public List<MonthRewardInfo> GetMonthRewardInfos(int difficultyType) =>
        [.. m_MonthRewardInfoDict.Values.Where(reward => reward.DifficultyType == difficultyType)];

    public void SetMyRank(int easyRank, int hardRank, int legendRank)
    {
        m_RankDict[1] = easyRank;
        m_RankDict[2] = hardRank;
        m_RankDict[3] = legendRank;
    }

    /// <summary>0 without a rank.</summary>
    public int GetDifficultyRank(int difficulty) => m_RankDict.GetValueOrDefault(difficulty);

    public void SetMonthRankData(SCMonthRanking monthRanking)
    {
        var ranking = new MonthRankData();
        ranking.SetMonthRankData(monthRanking);
        // The ranking brings the player's own rank too, so it is copied here to keep
        // GetDifficultyRank in step with the list.
        m_RankDict[ranking.Difficult] = ranking.MyRank;
        m_MonthRankDataDict[ranking.Difficult] = ranking;
    }

    /// <summary>Of two with the same id the first stays.</summary>
    public void SetMonthRewardInfo(DMonthReward monthReward)
    {
        var reward = new MonthRewardInfo();
        reward.SetMonthRewardInfo(monthReward);
        m_MonthRewardInfoDict.TryAdd(reward.Id, reward);
    }

    /// <summary>
    /// Null until a ranking of that difficulty has arrived.
    /// </summary>
    public MonthRankData? GetMonthRankData(int difficulty) => m_MonthRankDataDict.GetValueOrDefault(difficulty);

    /// <summary>
    /// Runs from SetQuestInfo for an event of whatever kind. Scores and prizes are emptied first,
    /// because a prize is only added when its id is free and an old one would otherwise block its
    /// update. Rankings already received stay until SetMonthRankData replaces them.
    /// </summary>
    void SetRace(DActivityBarrierInfo barrierInfo)
    {
        m_MonthLevelPassScoreDict.Clear();
        barrierInfo.stageRecords.ForEach(SetMonthLevelPassScore);
        m_MonthRewardInfoDict.Clear();
        barrierInfo.reward.ForEach(SetMonthRewardInfo);
        SetMyRank(barrierInfo.easyRank, barrierInfo.hardRank, barrierInfo.legendRank);
    }
}
