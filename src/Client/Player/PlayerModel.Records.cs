// What the account has done so far.
public partial class PlayerModel
{
    public int NormalMissionId { get; set; }

    public int HardMissionId { get; set; }

    /// <summary>When the last rewarded video was watched, in server milliseconds.</summary>
    public long lastVideoAdverTime { get; set; }

    /// <summary>Seconds between two rewarded videos.</summary>
    public int rewardVideoIntervalTime { get; set; }

    public int rewardVideoDailyLimit { get; set; }

    /// <summary>Rewarded videos watched today.</summary>
    public int rewardVideoNumDay { get; set; }

    public void SetNormalMissionId(int value) => NormalMissionId = value;

    public void SetHardMissionId(int value) => HardMissionId = value;

    public void SetLastVideoAdTime(long value) => lastVideoAdverTime = value;

    public void SetRewardVideoIntervalTime(int value) => rewardVideoIntervalTime = value;

    public void SetRewardVideoDailyLimit(int value) => rewardVideoDailyLimit = value;

    public void SetRewardVideoNumDay(int value) => rewardVideoNumDay = value;
}
