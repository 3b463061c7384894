namespace Hot_Project;

/// <summary>The calendar that runs. It pops up once a day.</summary>
sealed class Calendar : HudPart
{
    const int SecondsADay = 86400;

    public Calendar() => events.Add(ApplicationCMD.MAIN_UI_GIFT_UPDATE, Refresh);

    /// <summary>Null while no calendar runs.</summary>
    public static GiftOffer? Today =>
        Countdown.SecondsUntil(ActivityModel.Instance.calendarGiftEndTime) > 0
            ? GiftOffer.Of(ActivityModel.Instance.todayCalendarGiftInfo)
            : null;

    static int Day => PlayerInfoModel.Instance.CurrentTimestamp / SecondsADay;

    /// <summary>Keeps the day on which it has popped up.</summary>
    static string PopUpKey => $"CalendarGift_{PlayerModel.Instance.ID}";

    /// <summary>Every kind of calendar has a window of its own.</summary>
    public static void Open()
    {
        if (Today == null)
            return;
        var calendar = ActivityModel.Instance;
        WindowManager.ShowWindow(
            calendar.activityType switch
            {
                ActivityType.ChristmasGift => WindowType.Window_ChristmasGift,
                ActivityType.AnniversaryGift => WindowType.Window_AnniversaryGift,
                _ when calendar.calendarGiftList.Exists(static grid => grid.giftList.Count > 0) => WindowType.Window_CalendarNewGift,
                _ => WindowType.Window_CalendarGift,
            }
        );
    }

    /// <summary>Opens it because its turn in the queue has come.</summary>
    public static void PopUp()
    {
        if (Today is not { } today)
            return;
        SettingsStore.SetInt(PopUpKey, Day);
        DataCollectionManager.Instance.SpecialSellShowCollection(today.confSell.sn, 1, 0, 0, 0, 0);
        Open();
    }

    public override void Refresh()
    {
        var queue = MessageQueueManager.Instance;
        if (Today != null && SettingsStore.GetInt(PopUpKey) != Day && !queue.IsContainKey(MessageQueueType.CalendarGift))
            queue.AddMessage(MessageQueueType.CalendarGift);
    }
}
