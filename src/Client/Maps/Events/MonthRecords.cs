/// <summary>The player's last and best score on one level.</summary>
public class MonthLevelPassScore(int levelId)
{
    public int LevelId => levelId;

    public int CurScore { get; private set; }

    public int TopScore { get; private set; }

    /// <summary>The last one has beaten the best before it.</summary>
    public bool IsNewScore { get; private set; }

    public void SetCurScore(int curScore)
    {
        CurScore = curScore;
        IsNewScore = curScore > TopScore;
        TopScore = Math.Max(TopScore, curScore);
    }
}

/// <summary>The ranking of one difficulty of the race, the best first.</summary>
public sealed record MonthRankData(int QuestId, int Difficult, int MyRank, List<DHumanMonthRankingInfo> HumanMonthRankingInfos);

/// <summary>A prize of the race.</summary>
/// <param name="RewardType">1 for a band of ranks, 2 for passing all levels.</param>
/// <param name="RankMax">The best rank of the band.</param>
/// <param name="RankMin">Its worst; 0 when it has no end.</param>
public sealed record MonthRewardInfo(int Id, int DifficultyType, int RewardType, int RankMax, int RankMin, int DropId);
