public partial class MessageQueueManager
{
    const string PatchClass = "Hot_Project.HotMessageQueueManager";
    const int InviteRewardShared = 2;
    const int InvitationShared = 430007;

    /// <param name="Data">What the window gets, made from the offer's row in the table of sales.</param>
    /// <param name="IsReported">Analytics hears that the offer was shown.</param>
    sealed record Offer(GiftType Gift, int Window, Func<int, object>? Data = null, bool IsReported = true);

    static readonly Dictionary<MessageQueueType, Offer> offers = new()
    {
        [MessageQueueType.ChristmasGift] = new(GiftType.ChristmasGift, WindowType.Window_ChristmasGift),
        [MessageQueueType.AnniversaryGift] = new(GiftType.AnniversaryGift, WindowType.Window_AnniversaryGift),
        [MessageQueueType.NewbieGift] = new(GiftType.NewbieGift, WindowType.Window_NewbieGift, static sn => new Window_NewbieGift.Param(
            sn
        )),
        [MessageQueueType.FantasticOpening] = new(
            GiftType.FantasticOpening,
            WindowType.Window_FantasticOpening,
            static sn => new Window_FantasticOpeningScript.Param(sn)
        ),
        [MessageQueueType.CarnivalGift] = new(GiftType.CarnivalGift, WindowType.Window_CarnivalGift),
        [MessageQueueType.NewYearsGift] = new(GiftType.NewYearsGift, WindowType.Window_NewYearsGift, static _ => GiftType.NewYearsGift),
        [MessageQueueType.BlackFridayGift] = new(GiftType.BlackFridayGift, WindowType.Window_BlackFridayGift, static _ =>
            GiftType.BlackFridayGift
        ),
        [MessageQueueType.S2ChallengeGift] = new(GiftType.S2ChallengeGift, WindowType.Window_S2ChallengeGift),
        [MessageQueueType.ChallengeGift] = new(GiftType.ChallengeGift, WindowType.Window_ChallengeGift, static _ => GiftType.ChallengeGift),
        [MessageQueueType.S3ChallengeGift] = new(GiftType.S3ChallengeGift, WindowType.Window_S3ChallengeGift),
        [MessageQueueType.TavernChallengeGift] = new(GiftType.TavernChallengeGift, WindowType.Window_TavernChallengeGift, static _ =>
            GiftType.TavernChallengeGift
        ),
        [MessageQueueType.VipGift] = new(GiftType.VipGift, WindowType.Window_VipGift, static sn => new Window_VipGift.Param(sn)),
        [MessageQueueType.Diamond1Gift] = new(
            GiftType.Diamond1Gift,
            WindowType.Window_Diamond1Gift,
            static sn => new Window_Diamond1Gift.Param(sn)
        ),
        [MessageQueueType.Diamond2Gift] = new(
            GiftType.Diamond2Gift,
            WindowType.Window_Diamond2Gift,
            static sn => new Window_Diamond2Gift.Param(sn)
        ),
        [MessageQueueType.Diamond3Gift] = new(
            GiftType.Diamond3Gift,
            WindowType.Window_Diamond3Gift,
            static sn => new Window_Diamond3Gift.Param(sn)
        ),
        [MessageQueueType.Diamond4Gift] = new(
            GiftType.Diamond4Gift,
            WindowType.Window_Diamond4Gift,
            static sn => new Window_Diamond4Gift.Param(sn)
        ),
        [MessageQueueType.TalentGift] = new(GiftType.TalentGift, WindowType.Window_TalentGift),
        [MessageQueueType.ElementGift] = new(GiftType.ElementGift, WindowType.Window_ElementGift),
        [MessageQueueType.MonthlyGift] = new(GiftType.MonthlyGift, WindowType.Window_MonthlyGift),
        [MessageQueueType.MopItemGift] = new(GiftType.MopItemGift, WindowType.Window_MopItemGift),
        [MessageQueueType.HeroAscendedGift] = new(
            GiftType.HeroAscendedGift,
            WindowType.Window_HeroAscendedGift,
            static sn => new Window_HeroAscendedGift.Param(sn)
        ),
        [MessageQueueType.CollectionGift] = new(GiftType.CollectionGift, WindowType.Window_CollectionGift),
        [MessageQueueType.DuplexGift] = new(GiftType.DuplexGift, WindowType.Window_DuplexGift),
        [MessageQueueType.OneYearGift] = new(GiftType.OneYearGift, WindowType.Window_OneYearGift),
        [MessageQueueType.SpringFestivalGift] = new(GiftType.SpringFestivalGift, WindowType.Window_SpringFestivalGift, static _ =>
            GiftType.SpringFestivalGift
        ),
        [MessageQueueType.HeroUltimateTrainGift] = new(
            GiftType.HeroUltimateTrainGift,
            WindowType.Window_HeroUltimateTrainGift,
            static sn => new Window_HeroUltimateTrainGift.Param(sn)
        ),
        [MessageQueueType.HeroTrainGift] = new(
            GiftType.HeroTrainGift,
            WindowType.Window_HeroTrainGift,
            static sn => new Window_HeroTrainGift.Param(sn)
        ),
        [MessageQueueType.HeroGift] = new(GiftType.HeroGift, WindowType.Window_HeroGift, static sn => new Window_HeroGift.Param(sn)),
        [MessageQueueType.NorthernGift1] = new(GiftType.NorthernGift1, WindowType.Window_NorthernGift1),
        [MessageQueueType.NorthernGift2] = new(GiftType.NorthernGift2, WindowType.Window_NorthernGift2),
        [MessageQueueType.ResourcesGift] = new(GiftType.ResourcesGift, WindowType.Window_ResourcesGift),
        [MessageQueueType.ResourcesFoodGift] = new(GiftType.ResourcesFoodGift, WindowType.Window_ResourcesFoodGift),
        [MessageQueueType.ResourcesIronGift] = new(GiftType.ResourcesIronGift, WindowType.Window_ResourcesIronGift),
        [MessageQueueType.ResourcesOreGift] = new(GiftType.ResourcesOreGift, WindowType.Window_ResourcesOreGift),
        [MessageQueueType.MilitaryExpGift] = new(
            GiftType.MilitaryExpGift,
            WindowType.Window_MilitaryExpGift,
            static sn => new Window_MilitaryExpGift.Param(sn)
        ),
        [MessageQueueType.OptionalGift] = new(GiftType.OptionalGift, WindowType.Window_OptionalGift),
        [MessageQueueType.ArtifactGift] = new(GiftType.ArtifactGift, WindowType.Window_ArtifactGift),
        [MessageQueueType.PubGift] = new(GiftType.PubGift, WindowType.Window_PubGift),
        [MessageQueueType.AllianceGift] = new(GiftType.AllianceGift, WindowType.Window_AllianceGift),
        [MessageQueueType.TokenGift] = new(GiftType.TokenGift, WindowType.Window_TokenGift, static sn => new Window_Diamond2Gift.Param(sn)),
        [MessageQueueType.BabylonTowerGift] = new(GiftType.BabylonTowerGift, WindowType.Window_BabylonTowerGift, IsReported: false),
        [MessageQueueType.MythologyGift] = new(
            GiftType.MythologyGift,
            WindowType.Window_MythologyGift,
            static sn => new Window_MythologyGift.Param(sn),
            IsReported: false
        ),
        [MessageQueueType.S2EventGift] = new(
            GiftType.S2EventGift,
            WindowType.Window_S2EventGift,
            static _ => GiftType.S2EventGift,
            IsReported: false
        ),
        [MessageQueueType.MonthEventGift] = new(
            GiftType.MonthEventGift,
            WindowType.Window_MonthEventGift,
            static _ => GiftType.MonthEventGift,
            IsReported: false
        ),
        [MessageQueueType.TavernEventGift] = new(
            GiftType.TavernEventGift,
            WindowType.Window_TavernEventGift,
            static _ => GiftType.TavernEventGift,
            IsReported: false
        ),
        [MessageQueueType.BabylonEventGift] = new(
            GiftType.BabylonEventGift,
            WindowType.Window_BabylonEventGift,
            static _ => GiftType.BabylonEventGift,
            IsReported: false
        ),
    };

    /// <summary>Windows that open without conditions and without data.</summary>
    static readonly Dictionary<MessageQueueType, int> plainWindows = new()
    {
        [MessageQueueType.AllianceTitanHuntResults] = WindowType.Window_AllianceTitanHuntResults,
        [MessageQueueType.AllianceWarResults] = WindowType.Window_AllianceWarResults,
        [MessageQueueType.PVP] = WindowType.Window_EnemyRaid,
        [MessageQueueType.Summon] = WindowType.Window_SummonFirst,
        [MessageQueueType.SevenSignIn] = WindowType.Window_SignInPop,
        [MessageQueueType.Rate] = WindowType.Window_Rate,
        [MessageQueueType.CalendarNewGift] = WindowType.Window_CalendarNewGift,
    };

    /// <summary>The pop-up that advertises gift packs of a kind; null for the kinds that are left to the patch.</summary>
    public static MessageQueueType? PopUpOf(GiftType gift) =>
        gift switch
        {
            GiftType.FirstPay => MessageQueueType.FirstPayGift,
            GiftType.CalendarNewGift => MessageQueueType.CalendarNewGift,
            GiftType.S3ChallengeGift => null,
            _ => offers.Where(pair => pair.Value.Gift == gift).Select(static pair => (MessageQueueType?)pair.Key).FirstOrDefault(),
        };

    /// <summary>Opens the window of a gift pack because the player asks for it. False when its kind has none.</summary>
    public static bool OpenGift(ConfSell gift)
    {
        var type = (GiftType)gift.type;
        var offer =
            type == GiftType.FirstPay
                ? new(type, WindowType.Window_FirstPayGift)
                : offers.Values.FirstOrDefault(offer => offer.Gift == type);
        if (offer != null)
            WindowManager.ShowWindow(offer.Window, offer.Data?.Invoke(gift.sn));
        return offer != null;
    }

    /// <summary>Whether the opening of an event waits to be shown, or the player has seen it. A lost line empties the queue.</summary>
    public bool IsAnnounced(MessageQueueType popUp, string marker, int id) =>
        IsContainKey(popUp) || SettingsStore.GetInt(SettingOf(marker)) == id;

    /// <summary>Shows what belongs to a type. True when the type is done with, also when there was nothing left to show.</summary>
    public bool MessageTip(int type)
    {
        var data = messageDataDict.GetValueOrDefault(type)?[0];
        var kind = (MessageQueueType)type;
        if (offers.TryGetValue(kind, out var offer))
            ShowOffer(offer);
        else if (plainWindows.TryGetValue(kind, out var window))
            WindowManager.ShowWindow(window);
        else
            ShowOther(kind, data);
        return true;
    }

    static void ShowOffer(Offer offer)
    {
        if (GiftModel.Instance.GetGift(offer.Gift) is not { } gift)
            return;
        if (offer.IsReported)
            Report(gift);
        WindowManager.ShowWindow(offer.Window, offer.Data?.Invoke(gift.sn));
    }

    static void Report(DGiftInfo gift) => DataCollectionManager.Instance.SpecialSellShowCollection(gift.sn, 1, 0, 0, 0, 0);

    static void ShowOther(MessageQueueType type, object? data)
    {
        switch (type)
        {
            case MessageQueueType.BuyGemSuccess:
                Window_GetDiamondScript.Open();
                break;
            case MessageQueueType.FirstPayGift:
                ShowFirstPayGift();
                break;
            case MessageQueueType.BattlePassGift:
                ShowBattlePass();
                break;
            case MessageQueueType.BindAccount:
                break;
            case MessageQueueType.AllianceJoin or MessageQueueType.AllianceKickedOut:
                AllianceNotificationModel.Instance.ShowAllianceTwiceNotarize(data);
                break;
            case MessageQueueType.VipPast:
                ShowVipEnd("VipPastTip", data, WindowType.Window_VipPast);
                break;
            case MessageQueueType.VipRenew:
                ShowVipEnd("VipRenewTip", data, WindowType.Window_VipRenew);
                break;
            case MessageQueueType.Invite:
                TakeInviteReward(data);
                break;
            case MessageQueueType.Invited:
                WindowManager.ShowWindow(WindowType.Window_Friend, new Window_Friend.Param { type = Window_Friend.Invited });
                SettingsStore.SetInt("SHOW_INVITE", 1);
                break;
            case MessageQueueType.MineActive:
                if (MineActivity.IsBannerDue)
                    WindowManager.ShowWindow(WindowType.Window_MineWarOpen);
                break;
            case MessageQueueType.BabylonTowerOpen:
                ShowEvent(QuestMapModel.Instance.CurBabylonTowerInfo, "Window_BabylonTowerOpen", WindowType.Window_BabylonTowerOpen);
                break;
            case MessageQueueType.BabylonTowerEndReward:
                WindowManager.ShowWindow(WindowType.Window_BabylonTowerResults, data);
                break;
            case MessageQueueType.MonthRace:
                ShowEvent(QuestMapModel.Instance.CurMonthRaceQuestInfo, "Window_MonthRaceOpen", WindowType.Window_MonthRaceOpen);
                break;
            case MessageQueueType.MonthRaceReward:
                WindowManager.ShowWindow(WindowType.Window_MonthRaceResults, data);
                break;
            case MessageQueueType.MonthRacePassReward:
                WindowManager.ShowWindow(
                    WindowType.Window_SummonBoxGetReward,
                    new Window_ChapterBoxGetRewardScript.Param
                    {
                        FromType = FromType.FROM_DIAMOND_GIFT_BAG,
                        TitleText = TextOf("event_quest_tier_completed_txt"),
                        DDropInfo = (data as SCAllPassReward)?.dropInfo,
                    }
                );
                break;
            default:
                AskPatch((int)type);
                break;
        }
    }

    static void ShowFirstPayGift()
    {
        if (GiftModel.Instance.GetGift(GiftType.FirstPay) is not { } gift)
            return;
        Report(gift);
        var marker = GiftModel.Instance.alreadyFirstPay ? GlobalConstants.SHOW_FIRST_PAY_GET_REWARD : GlobalConstants.SHOW_FIRST_PAY;
        if (
            ApplicationModel.Instance.GetSwitch(SwitchConstants.FIRST_PAY_GIFT_SPECIAL_CONTROL) == "0"
            && SettingsStore.GetInt(marker, 1) == 1
        )
            WindowManager.ShowWindow(WindowType.Window_FirstPayGift);
    }

    static void ShowBattlePass()
    {
        if (BattlePassModel.Instance.BattlePassData is not { } pass || !IsRunning(pass.EndTime))
            return;
        SettingsStore.SetInt(SettingOf("Window_BattlePassOpen"), pass.Id);
        WindowManager.ShowWindow(
            WindowType.Window_BattlePassOpen,
            new Window_BattlePassOpenScript.Param
            {
                TitleText = TextOf("ui_battlepass_open_title"),
                DescText = TextOf("ui_battlepass_open_desc"),
            }
        );
    }

    /// <summary>Each opening of an event shows once, and its id is kept.</summary>
    static void ShowEvent(QuestInfo? info, string marker, int window)
    {
        if (info == null || !IsRunning(info.EndTime))
            return;
        SettingsStore.SetInt(SettingOf(marker), info.Id);
        WindowManager.ShowWindow(window, info);
    }

    static bool IsRunning(long endTime) => PlayerInfoModel.Instance.CurrentTimestamp < endTime / 1000;

    static string SettingOf(string marker) => $"{marker}_{PlayerModel.Instance.ID}";

    /// <param name="data">When the membership ends, in milliseconds; each end is told once.</param>
    static void ShowVipEnd(string marker, object? data, int window)
    {
        SettingsStore.SetInt($"{SettingOf(marker)}_{data}", 1);
        WindowManager.ShowWindow(window);
    }

    static void TakeInviteReward(object? data)
    {
        if (data is not int kind)
            return;
        GlobalConstants.inviteType = kind;
        if (kind == InviteRewardShared)
            DataCollectionManager.Instance.LoadInviteCollection(
                InvitationShared,
                PlayerModel.Instance.inviteCode ?? "",
                $"{PlayerModel.Instance.Level}",
                ""
            );
        Orvex.Net.Net.Send(new CSGetInviteReward { rtype = kind }, true);
    }

    static void AskPatch(int type) => Orvex.hotMgr.appdomain?.Invoke(PatchClass, nameof(MessageTip), null, type);
}
