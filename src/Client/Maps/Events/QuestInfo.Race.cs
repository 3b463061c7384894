// What only the monthly race has: scores, ranks and a table of prizes. Its difficulties are 1, 2 and 3.
public partial class QuestInfo
{
    readonly Dictionary<int, MonthLevelPassScore> m_MonthLevelPassScoreDict = [];
    readonly SortedDictionary<int, MonthRewardInfo> m_MonthRewardInfoDict = [];
    readonly Dictionary<int, int> m_RankDict = [];
    readonly Dictionary<int, MonthRankData> m_MonthRankDataDict = [];

    public void SetMonthLevelPassScore(int levelId, int score)
    {
        if (!m_MonthLevelPassScoreDict.TryGetValue(levelId, out var record))
            m_MonthLevelPassScoreDict[levelId] = record = new(levelId);
        record.SetCurScore(score);
    }

    public MonthLevelPassScore? GetMonthLevelPassScore(int levelId) => m_MonthLevelPassScoreDict.GetValueOrDefault(levelId);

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
        m_RankDict[monthRanking.difficultType] = monthRanking.myrank;
        m_MonthRankDataDict[monthRanking.difficultType] = new(
            monthRanking.activitySN,
            monthRanking.difficultType,
            monthRanking.myrank,
            monthRanking.rankings
        );
    }

    public MonthRankData? GetMonthRankData(int difficulty) => m_MonthRankDataDict.GetValueOrDefault(difficulty);

    void SetRace(DActivityBarrierInfo barrierInfo)
    {
        m_MonthLevelPassScoreDict.Clear();
        foreach (var best in barrierInfo.stageRecords)
            SetMonthLevelPassScore(best.levelId, best.point);
        m_MonthRewardInfoDict.Clear();
        foreach (var row in barrierInfo.reward)
            m_MonthRewardInfoDict.TryAdd(row.sn, new(row.sn, row.difficultyType, row.rewardType, row.rankMax, row.rankMin, row.dropId));
        SetMyRank(barrierInfo.easyRank, barrierInfo.hardRank, barrierInfo.legendRank);
    }
}
