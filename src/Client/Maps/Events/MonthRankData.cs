/// <summary>The ranking of one difficulty of the race.</summary>
public class MonthRankData
{
    public int QuestId { get; private set; }

    public int Difficult { get; private set; }

    /// <summary>0 without a rank.</summary>
    public int MyRank { get; private set; }

    /// <summary>The best first.</summary>
    public List<DHumanMonthRankingInfo> HumanMonthRankingInfos { get; private set; } = [];

    public void SetMonthRankData(SCMonthRanking monthRanking)
    {
        QuestId = monthRanking.activitySN;
        Difficult = monthRanking.difficultType;
        MyRank = monthRanking.myrank;
        HumanMonthRankingInfos = monthRanking.rankings;
    }
}
