/// <summary>A prize of the race.</summary>
public class MonthRewardInfo
{
    public int Id { get; private set; }

    public int RewardGroup { get; private set; }

    public int DifficultyType { get; private set; }

    /// <summary>A <see cref="RacePrize"/>.</summary>
    public int RewardType { get; private set; }

    /// <summary>The best rank of the band.</summary>
    public int RankMax { get; private set; }

    /// <summary>Its worst; 0 when it has no end.</summary>
    public int RankMin { get; private set; }

    public int DropId { get; private set; }

    public void SetMonthRewardInfo(DMonthReward monthReward)
    {
        Id = monthReward.sn;
        RewardGroup = monthReward.rewardGroup;
        DifficultyType = monthReward.difficultyType;
        RewardType = monthReward.rewardType;
        RankMax = monthReward.rankMax;
        RankMin = monthReward.rankMin;
        DropId = monthReward.dropId;
    }
}
