// What the account has done so far.
public partial class PlayerModel
{
    public int NormalMissionId { get; set; }

    public int HardMissionId { get; set; }

    public int HighestTrophies { get; set; }

    /// <summary>The table key of the strongest hero the player ever had.</summary>
    public int MostPowerfulHero { get; set; }

    public int HighestCombo { get; set; }

    public int RaidWins { get; set; }

    public int LongestRaidWinStreak { get; set; }

    public int TitansDefeated { get; set; }

    public int StrongestTitansDefeated { get; set; }

    public int HighestTitanDamage { get; set; }

    public int FinishingTitanStrikes { get; set; }

    /// <summary>The tutorial steps that are done.</summary>
    public List<int> GuideRecords { get; set; } = [];

    /// <summary>The reward for binding a social account was taken.</summary>
    public bool facebookReward { get; set; }

    /// <summary>The first tutorial is over.</summary>
    public bool finishOfflineGuide { get; set; }

    public int videoAdverBoxIndex { get; set; }

    public int videoAdverBoxDay { get; set; }

    /// <summary>When the last rewarded video was watched, in server milliseconds.</summary>
    public long lastVideoAdverTime { get; set; }

    /// <summary>Seconds between two rewarded videos.</summary>
    public int rewardVideoIntervalTime { get; set; }

    public int rewardVideoDailyLimit { get; set; }

    /// <summary>Rewarded videos watched today.</summary>
    public int rewardVideoNumDay { get; set; }

    /// <summary>A login only tells what its account has done; the rest must not stay from another account.</summary>
    public void ClearRecords()
    {
        NormalMissionId = HardMissionId = HighestTrophies = MostPowerfulHero = HighestCombo = RaidWins = LongestRaidWinStreak = 0;
        TitansDefeated = StrongestTitansDefeated = HighestTitanDamage = FinishingTitanStrikes = 0;
        lastVideoAdverTime = videoAdverBoxIndex = videoAdverBoxDay = rewardVideoNumDay = 0;
        facebookReward = finishOfflineGuide = false;
    }

    public void SetNormalMissionId(int value) => NormalMissionId = value;

    public void SetHardMissionId(int value) => HardMissionId = value;

    public void SetLastVideoAdTime(long value) => lastVideoAdverTime = value;

    public void SetRewardVideoIntervalTime(int value) => rewardVideoIntervalTime = value;

    public void SetRewardVideoDailyLimit(int value) => rewardVideoDailyLimit = value;

    public void SetRewardVideoNumDay(int value) => rewardVideoNumDay = value;

    public void SetHighestTrophies(int value) => HighestTrophies = value;

    public void SetMostPowerfulHero(int value) => MostPowerfulHero = value;

    public void SetHighestCombo(int value) => HighestCombo = value;

    public void SetRaidWins(int value) => RaidWins = value;

    public void SetLongestRaidWinStreak(int value) => LongestRaidWinStreak = value;

    public void SetTitansDefeated(int value) => TitansDefeated = value;

    public void SetStrongestTitansDefeated(int value) => StrongestTitansDefeated = value;

    public void SetHighestTitanDamage(int value) => HighestTitanDamage = value;

    public void SetFinishingTitanStrikes(int value) => FinishingTitanStrikes = value;

    public void SetGuideRecords(List<int> value) => GuideRecords = value;

    public void SetFbReward(bool value) => facebookReward = value;

    /// <summary>The first three areas are freed in the first lesson. Of the others the server tells right after this.</summary>
    public void SetFinishOfflineGuide(bool value)
    {
        finishOfflineGuide = value;
        var areas = HomeGridMonsterModel.Instance;
        if (!value)
            areas.ClearUnLockBlock();
        for (var area = value ? 0 : 3; area <= 8; area++)
            areas.SetAreaZombie(area, false);
    }

    public void SetVideoAdverBoxIndex(int value) => videoAdverBoxIndex = value;

    public void SetVideoAdverBoxDay(int value) => videoAdverBoxDay = value;
}
