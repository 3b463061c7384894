public static partial class CommonUtil
{
    /// <summary>Seconds until the next rewarded video may be watched; not above 0 when it may be watched now.</summary>
    public static int GetRewardVideoEndTime()
    {
        var player = PlayerModel.Instance;
        var end =
            player.rewardVideoNumDay < player.rewardVideoDailyLimit
                ? player.rewardVideoIntervalTime + player.lastVideoAdverTime / 1000
                : TimeHelper.GetCurDay24() / 1000;
        return (int)(end - PlayerInfoModel.Instance.CurrentTimestamp);
    }
}
