public partial class MessageQueueManager
{
    /// <summary>
    /// The full name of the class that AskPatch calls for types that have no case here.
    /// </summary>
    const string PatchClass = "Hot_Project.HotMessageQueueManager";
    const int InviteRewardShared = 2;
    const int InvitationShared = 430007;

    /// <summary>The windows that want the offer's row in the table of sales. All others get the kind of gift.</summary>
    static readonly Dictionary<GiftType, Func<int, GiftParam>> byRow = new()
    {
        [GiftType.NewbieGift] = static sn => new Window_NewbieGift.Param(sn),
        [GiftType.FantasticOpening] = static sn => new Window_FantasticOpeningScript.Param(sn),
        [GiftType.VipGift] = static sn => new Window_VipGift.Param(sn),
        [GiftType.Diamond1Gift] = static sn => new Window_Diamond1Gift.Param(sn),
        [GiftType.Diamond2Gift] = static sn => new Window_Diamond2Gift.Param(sn),
        [GiftType.Diamond3Gift] = static sn => new Window_Diamond3Gift.Param(sn),
        [GiftType.Diamond4Gift] = static sn => new Window_Diamond4Gift.Param(sn),
        [GiftType.HeroAscendedGift] = static sn => new Window_HeroAscendedGift.Param(sn),
        [GiftType.HeroUltimateTrainGift] = static sn => new Window_HeroUltimateTrainGift.Param(sn),
        [GiftType.HeroTrainGift] = static sn => new Window_HeroTrainGift.Param(sn),
        [GiftType.HeroGift] = static sn => new Window_HeroGift.Param(sn),
        [GiftType.MilitaryExpGift] = static sn => new Window_MilitaryExpGift.Param(sn),
        [GiftType.TokenGift] = static sn => new Window_Diamond2Gift.Param(sn),
        [GiftType.MythologyGift] = static sn => new Window_MythologyGift.Param(sn),
    };

    /// <summary>Analytics don't hear that they were shown.</summary>
    static readonly MessageQueueType[] unreported =
    [
        MessageQueueType.BabylonTowerGift,
        MessageQueueType.MythologyGift,
        MessageQueueType.S2EventGift,
        MessageQueueType.MonthEventGift,
        MessageQueueType.TavernEventGift,
        MessageQueueType.BabylonEventGift,
    ];

    /// <summary>The window of each offer. Its pop-up, its gift and its window bear the same name.</summary>
    static readonly Dictionary<MessageQueueType, (GiftType Gift, int Window)> offers = Enum.GetNames<GiftType>()
        .Intersect(Enum.GetNames<MessageQueueType>())
        // These are no plain offers.
        .Except([nameof(GiftType.CalendarGift), nameof(GiftType.CalendarNewGift), nameof(GiftType.BattlePassGift)])
        .ToDictionary(Enum.Parse<MessageQueueType>, static name => (Enum.Parse<GiftType>(name), WindowOf(name)));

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
        // A tuple that isn't found comes back as its default, so a window of 0 means that no offer
        // bears this kind. FirstPay is picked by hand because its pop-up is named FirstPayGift,
        // and offers pairs only equal names.
        var type = (GiftType)gift.type;
        var window =
            type == GiftType.FirstPay ? WindowType.Window_FirstPayGift : offers.Values.FirstOrDefault(offer => offer.Gift == type).Window;
        if (window != 0)
            ShowOffer(type, window, gift.sn);
        return window != 0;
    }

    /// <summary>Announces each round of an event once.</summary>
    public void Announce(QuestInfo quest, string marker, MessageQueueType popUp)
    {
        // Older games have kept the event's id, which all its rounds share.
        if (SettingsStore.GetInt(SettingOf(marker)) == quest.Id)
            SettingsStore.SetInt(SettingOf(marker), quest.Round);
        // Here the marker is only compared; it is written when the pop-up shows. If the queue is
        // lost before that, the same round is queued again. Say the setting holds the event's id
        // 57 and the round is 3: the lines above turn it into 3, and nothing is queued.
        if (!IsAnnounced(popUp, marker, quest.Round))
            AddMessage(popUp, false, quest);
    }

    /// <summary>Whether the opening of an event waits to be shown, or the player has seen it. A lost line empties the queue.</summary>
    public bool IsAnnounced(MessageQueueType popUp, string marker, int id) =>
        IsContainKey(popUp) || SettingsStore.GetInt(SettingOf(marker)) == id;

    /// <summary>Shows what belongs to a type. True when the type is done with, also when there was nothing left to show.</summary>
    public bool MessageTip(int type)
    {
        // Null when nothing is queued for the type. Only ShowOther uses it; offers and plain
        // windows do without.
        var data = messageDataDict.GetValueOrDefault(type)?[0];
        var kind = (MessageQueueType)type;
        if (offers.TryGetValue(kind, out var offer))
        {
            // The pack may have gone since the pop-up was queued. True then lets the queue move
            // on.
            if (GiftModel.Instance.GetGift(offer.Gift) is not { } gift)
                return true;
            if (!unreported.Contains(kind))
                Report(gift);
            ShowOffer(offer.Gift, offer.Window, gift.sn);
        }
        else if (plainWindows.TryGetValue(kind, out var window))
            WindowManager.ShowWindow(window);
        else
            ShowOther(kind, data);
        return true;
    }

    /// <summary>
    /// Reads the constant by its name, so VipGift yields the value of Window_VipGift. This runs
    /// while the static fields are set up: a name that is added to both enums needs such a constant
    /// or a place in the Except list, or the whole class fails to initialize.
    /// </summary>
    static int WindowOf(string gift) => (int)typeof(WindowType).GetField($"Window_{gift}")!.GetRawConstantValue()!;

    /// <summary>
    /// The window gets either a parameter object built from the row or the kind of gift itself.
    /// HeroGift with row 12 opens with new Window_HeroGift.Param(12), while a kind that is missing
    /// from byRow is passed as the bare enum value. A window has to expect the form that byRow
    /// decides on.
    /// </summary>
    static void ShowOffer(GiftType gift, int window, int row) =>
        WindowManager.ShowWindow(window, byRow.TryGetValue(gift, out var paramOf) ? paramOf(row) : gift);

    static void Report(DGiftInfo gift) => DataCollectionManager.Instance.SpecialSellShowCollection(gift.sn, 1, 0, 0, 0, 0);

    /// <summary>
    /// Reached only by types that are in neither offers nor plainWindows, as MessageTip looks there
    /// first. What data holds depends on the type: a server message, a number, or nothing.
    /// </summary>
    static void ShowOther(MessageQueueType type, object? data)
    {
        switch (type)
        {
            case MessageQueueType.LateVictory:
                // The cast demands that LateVictory is queued with an SCBattleResult; any other
                // object throws here.
                Window_BattleResultScript.Open(BattleResultData.Of((SCBattleResult)data!));
                break;
            case MessageQueueType.LevelUp:
                Window_PlayerLevelUpScript.GoOnAfter(null);
                break;
            case MessageQueueType.BuyGemSuccess:
                Window_GetDiamondScript.Open();
                break;
            case MessageQueueType.FirstPayGift:
                ShowFirstPayGift();
                break;
            case MessageQueueType.BattlePassGift:
                ShowBattlePass();
                break;
            // Opens nothing. The empty case keeps the type from falling through to the patch, and
            // MessageTip still reports it as done.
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
                // Asked again at the moment of showing, because the banner may have been due only
                // when the pop-up was queued.
                if (MineActivity.IsBannerDue)
                    WindowManager.ShowWindow(WindowType.Window_MineWarOpen);
                break;
            case MessageQueueType.BabylonTowerOpen:
                // The event is read from the model now, not from the queued data, so the window
                // shows its present state. The marker has to be the string that Announce is given
                // for this pop-up, or the round would never count as seen.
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
                // Passes on the number of the type alone; the queued data doesn't reach the patch.
                AskPatch((int)type);
                break;
        }
    }

    static void ShowFirstPayGift()
    {
        if (GiftModel.Instance.GetGift(GiftType.FirstPay) is not { } gift)
            return;
        Report(gift);
        // Two settings, one for before the first payment and one for after it, so that each phase
        // can be silenced without the other.
        var marker = GiftModel.Instance.alreadyFirstPay ? GlobalConstants.SHOW_FIRST_PAY_GET_REWARD : GlobalConstants.SHOW_FIRST_PAY;
        // The window needs the switch to be "0" and the setting to be 1. A setting that was never
        // written counts as 1, so a new player does see it.
        if (
            ApplicationModel.Instance.GetSwitch(SwitchConstants.FIRST_PAY_GIFT_SPECIAL_CONTROL) == "0"
            && SettingsStore.GetInt(marker, 1) == 1
        )
            WindowManager.ShowWindow(WindowType.Window_FirstPayGift);
    }

    static void ShowBattlePass()
    {
        // A pass that is missing or over leaves the marker untouched, as nothing has been shown.
        if (BattlePassModel.Instance.BattlePassData is not { } pass || !IsRunning(pass.EndTime))
            return;
        // Holds the id of the pass, where ShowEvent stores a round. Whoever asks IsAnnounced about
        // this marker must compare with the id.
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

    static void ShowEvent(QuestInfo? info, string marker, int window)
    {
        if (info == null || !IsRunning(info.EndTime))
            return;
        // Written at the moment of showing, which is what makes IsAnnounced true once the pop-up
        // has left the queue.
        SettingsStore.SetInt(SettingOf(marker), info.Round);
        WindowManager.ShowWindow(window, info);
    }

    /// <summary>
    /// The end is in milliseconds, the clock in seconds. The division drops the rest: an end of
    /// 90500 becomes 90, so second 89 still runs and second 90 doesn't.
    /// </summary>
    static bool IsRunning(long endTime) => PlayerInfoModel.Instance.CurrentTimestamp < endTime / 1000;

    /// <summary>
    /// The player's id keeps the accounts on one device apart: for player 42 the marker VipPastTip
    /// becomes VipPastTip_42.
    /// </summary>
    static string SettingOf(string marker) => $"{marker}_{PlayerModel.Instance.ID}";

    /// <param name="data">When the membership ends, in milliseconds; each end is told once.</param>
    static void ShowVipEnd(string marker, object? data, int window)
    {
        // The end is part of the key, so a renewed membership, which ends later, gets a key of its
        // own and can be told again. This only writes the key; the check belongs before queueing.
        SettingsStore.SetInt($"{SettingOf(marker)}_{data}", 1);
        WindowManager.ShowWindow(window);
    }

    static void TakeInviteReward(object? data)
    {
        // Only a boxed int counts. With null or another type nothing is reported or requested.
        if (data is not int kind)
            return;
        GlobalConstants.inviteType = kind;
        // Only this kind is reported to analytics, but the request below goes out for all kinds.
        if (kind == InviteRewardShared)
            DataCollectionManager.Instance.LoadInviteCollection(
                InvitationShared,
                PlayerModel.Instance.inviteCode ?? "",
                $"{PlayerModel.Instance.Level}",
                ""
            );
        Orvex.Net.Net.Send(new CSGetInviteReward { rtype = kind }, true);
    }

    /// <summary>
    /// The null stands for the instance, so the patch needs a static method, and nameof makes it
    /// bear the same name as MessageTip here: renaming one means renaming the other. Without a
    /// loaded patch nothing happens, and the type is still done with.
    /// </summary>
    static void AskPatch(int type) => Orvex.hotMgr.appdomain?.Invoke(PatchClass, nameof(MessageTip), null, type);
}
