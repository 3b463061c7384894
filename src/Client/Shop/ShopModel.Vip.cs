// How long the player is a VIP, and when the daily gems are due. All times are seconds; periods are counted back from the end.
public partial class ShopModel
{
    /// <summary>The most days that a player may have ahead.</summary>
    public long VipMaxDays => ConfConstants.Int("VIP_MAX_TIME");

    /// <summary>The end is near.</summary>
    public bool IsVipInvalid => VipSeconds >= 0 && VipSeconds <= ConfConstants.Long("VIP_INVALID_TIME");

    /// <summary>The end was not long ago.</summary>
    public bool IsVipInvalided => VipSeconds <= 0 && -VipSeconds <= ConfConstants.Long("VIP_INVALIDED_TIME");

    /// <summary>Until the end; below 0 after it.</summary>
    static long VipSeconds => PlayerModel.Instance.VipExpireTime - Now;

    static long Now => PlayerInfoModel.Instance.CurrentTimestamp;

    public long GetVipRemainTime() => Math.Max(0, VipSeconds);

    /// <summary>A day that has begun counts; -1 when the player is no VIP.</summary>
    public int GetVipRemainDay() => VipSeconds <= 0 ? -1 : (int)VipRules.DaysLeft(PlayerModel.Instance.VipExpireTime, Now);

    /// <summary>Until the next period begins.</summary>
    public int GetVipReceiveTime() => (int)(GetVipRemainTime() % VipRules.Day);

    /// <summary>Whether the gems of this period are still to be taken.</summary>
    public bool IsVipReceive() => VipRules.IsDue(PlayerModel.Instance.VipExpireTime, Now, PlayerModel.Instance.LastVipRewardTime);

    public void CSObtainVipDailyReward() => Orvex.Net.Net.Send(new CSObtainVipDailyReward(), true);

    public void SCObtainVipDailyReward(SCObtainVipDailyReward message)
    {
        if (!message.result)
        {
            ShopDialogs.Refused();
            return;
        }
        NotificationManager.Instance.Notify(ApplicationCMD.RemoveRefreshTokenNotify);
        NotificationManager.Instance.Notify(ApplicationCMD.HARVEST_Gem, message);
    }
}
