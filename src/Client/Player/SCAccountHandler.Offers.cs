using System.Globalization;
using Orvex.Net;

// Adverts, invitations and what else the game offers beside the fights.
public partial class SCAccountHandler
{
    const float HighToast = 400;

    void RegisterOffers()
    {
        Bind<SCObtainFacebookReward>(OnSCObtainFacebookReward);
        Bind<SCObtainVipDailyReward>(OnSCObtainVipDailyReward);
        Bind<SCGameRate>(OnSCGameRate);
        Bind<SCWatchVideoAdver>(OnSCWatchVideoAdver);
        Bind<SCInviteInfoMsg>(OnSCInviteInfoMsg);
        Bind<SCGetInviteReward>(OnSCGetInviteReward);
        Bind<SCRewardRecord>(OnSCRewardRecord);
        Bind<SCInvitePushMsg>(OnSCInvitePushMsg);
        Bind<SCObtainVideoAdverBoxReward>(OnSCObtainVideoAdverBoxReward);
        Bind<SCWatchVideoAdverStart>(OnSCWatchVideoAdverStart);
        Bind<SCWatchAdverRewardStart>(OnSCWatchAdverRewardStart);
        Bind<SCWatchAdverReward>(OnSCWatchAdverReward);
        Bind<SCHumanAdinfoUpdate>(OnSCHumanAdinfoUpdate);
        Bind<SCCanBuyVip>(OnSCCanBuyVip);
        Bind<SCReportChat>(OnSCReportChat);
        Bind<SCUseGiftCode>(OnSCUseGiftCode);
    }

    public void OnSCObtainVipDailyReward(object message) => ShopModel.Instance.SCObtainVipDailyReward((SCObtainVipDailyReward)message);

    public void OnSCInviteInfoMsg(object message) => InviteModel.Instance.SCInviteInfoMsg((SCInviteInfoMsg)message);

    public void OnSCRewardRecord(object message) => RewardRecordModel.Instance.SCRewardRecord((SCRewardRecord)message);

    public void OnSCHumanAdinfoUpdate(object message) => AdModel.Instance.SCHumanAdinfoUpdate((SCHumanAdinfoUpdate)message);

    /// <summary>A patch may follow it.</summary>
    public void OnSCCanBuyVip(object message) { }

    public void OnSCReportChat(object message)
    {
        if (((SCReportChat)message).ret == 0)
            LogHub.Info("ReportChat success");
        else
            LogHub.Error("ReportChat failed");
    }

    static void OnSCObtainFacebookReward(SCObtainFacebookReward message)
    {
        if (!message.result)
            return;
        SDKManager.Instance?.CurrencyChange(50, "FACKBOOK");
        NotificationManager.Instance.Notify(ApplicationCMD.SDK_GETFACEBOOK_AWARD);
    }

    static void OnSCGameRate(SCGameRate message)
    {
        if (message.rateRecord == RateAnswer.None && SCCommonHandler.IsSigningIn)
            MessageQueueManager.Instance.AddMessage(MessageQueueType.Rate);
    }

    // Rewarded videos

    static void OnSCWatchVideoAdverStart(SCWatchVideoAdverStart message)
    {
        if (message.errorCode == VideoAnswer.Given)
        {
            NotificationManager.Instance.Notify(ApplicationCMD.START_PLAY_REWARD_VIDEO);
            WindowManager.HideWindow(WindowType.Window_RewardVideoShow);
        }
        else if (message.errorCode == VideoAnswer.TooEarly)
        {
            AdManager.ShowNoVideo();
            LogHub.Info("Reward Video is cd ing");
        }
    }

    static void OnSCWatchAdverRewardStart(SCWatchAdverRewardStart message)
    {
        if (message.errorCode == VideoAnswer.Given)
        {
            NotificationManager.Instance.Notify(ApplicationCMD.START_PLAY_REWARD_VIDEO);
            return;
        }
        if (message.errorCode == VideoAnswer.StoreFull)
            TipManager.ShowErrorTip("collect_food_full_tips", HighToast, true);
        else
            AdManager.ShowNoVideo();
        LogHub.Info($"Reward Video is cd ing==={message.errorCode}");
    }

    static void OnSCWatchVideoAdver(SCWatchVideoAdver message)
    {
        if (message.errorCode is not (VideoAnswer.Given or VideoAnswer.TooEarly))
            return;
        AdNetManager.SetPaid();
        if (message.errorCode == VideoAnswer.TooEarly)
            LogHub.Info("Reward Video get reward  not time yet ");
        else if (!GuideManager.Instance.IsGuide)
            ShowReward(FromType.FROM_REWARD_VIDEO, message.dropInfo);
    }

    static void OnSCWatchAdverReward(SCWatchAdverReward message)
    {
        AdNetManager.SetPaid();
        if (message.errorCode != VideoAnswer.Given || GuideManager.Instance.IsGuide)
            return;
        switch ((AdType)message.adType)
        {
            case AdType.WatchTower when message.dropInfo is { food: > 0 } or { iron: > 0 }:
                ShowReward(FromType.FROM_REWARD_VIDEO_WATCH_TOWER, message.dropInfo);
                break;
            case AdType.WatchTower:
                TipManager.ShowErrorTip("collect_food_full_tips", HighToast, true);
                break;
            case AdType.Pve:
                ShowEnergy("ad_key3", message.changeEnergy);
                break;
            case AdType.OutOfEnergy:
                ShowEnergy("ad_key4", message.changeEnergy);
                break;
        }
        NotificationManager.Instance.Notify(ApplicationCMD.GET_AD_REWARD_SUCCESS, message.adType);
    }

    static void OnSCObtainVideoAdverBoxReward(SCObtainVideoAdverBoxReward message)
    {
        if (message.errorCode == VideoAnswer.Given)
            ShowReward(FromType.FROM_REWARD_VIDEO, message.dropInfo);
        else
            LogHub.Info($"OnSCObtainVideoAdverBoxReward ======{message.errorCode}");
    }

    static void ShowEnergy(string key, int amount)
    {
        TipManager.ShowRevertEnergyTip(TextOf(key), TextOf("tower_add_number_txt_001", amount), "1", 0, false);
    }

    static void ShowReward(FromType from, DDropInfo? reward) =>
        WindowManager.ShowWindow(
            WindowType.Window_SummonBoxGetReward,
            new Window_ChapterBoxGetRewardScript.Param { FromType = from, DDropInfo = reward }
        );

    // Gift codes

    /// <summary>Why a code was refused.</summary>
    /// <param name="param">A time in milliseconds, for the reasons that name one.</param>
    public static string GetUseGiftCodeTip(int errorCode, string? param)
    {
        var key = $"use_code_gift_tip_{errorCode}";
        if (string.IsNullOrEmpty(param))
            return TextOf(key);
        return long.TryParse(param, CultureInfo.InvariantCulture, out var time)
            ? TextOf(key, TimeHelper.GetTipByTimestamp(time))
            : $" Server Error: UseGiftCode errorCode{errorCode} param is Error!!";
    }

    static void OnSCUseGiftCode(SCUseGiftCode message)
    {
        if (message.errorCode == 0)
            ShowReward(FromType.FROM_USE_CODE_GIFT, message.rewards);
        else
            Window_UseCodeGift.Refuse(GetUseGiftCodeTip(message.errorCode, message.param));
    }

    // Invitations

    static void OnSCGetInviteReward(SCGetInviteReward message)
    {
        if (message.ret == 1)
        {
            WindowManager.ShowWindow(WindowType.Window_FriendReward, new Window_FriendReward.Param { DDropInfo = message.dropInfo });
            return;
        }
        LogHub.Info($"GetInviteReward ret===={message.ret}");
        MessageQueueManager.Instance.RemoveMessage(MessageQueueType.Invite);
    }

    /// <summary>What became of a friend's code that the player has typed.</summary>
    static void OnSCInvitePushMsg(SCInvitePushMsg message)
    {
        const int accepted = 430005;
        const int refused = 430010;
        const int refusedForLevel = 430011;
        var row =
            message.ret == 0 ? accepted
            : message.ret == InviteReward.LevelTooHigh ? refusedForLevel
            : refused;
        if (message.ret != 0)
        {
            LogHub.Info($"OnSCInvitePushMsg === ret==={message.ret}");
            NotificationManager.Instance.Notify(ApplicationCMD.INVITE_INFO_FAILED, message.ret);
        }
        var player = PlayerModel.Instance;
        DataCollectionManager.Instance.LoadInviteCollection(
            row,
            player.inviteCode ?? "",
            $"{player.Level}",
            row == refused ? $"{message.ret}" : ""
        );
    }
}
