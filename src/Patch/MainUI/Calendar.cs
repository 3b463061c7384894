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
        if (Today is { } today)
            DataCollectionManager.Instance.SpecialSellShowCollection(today.confSell.sn, 1, 0, 0, 0, 0);
        Open();
    }

    public override void Refresh()
    {
        var announced = $"CalendarGift_{PlayerModel.Instance.ID}";
        var day = PlayerInfoModel.Instance.CurrentTimestamp / SecondsADay;
        if (Today == null || SettingsStore.GetInt(announced) == day)
            return;
        SettingsStore.SetInt(announced, day);
        MessageQueueManager.Instance.AddMessage(MessageQueueType.CalendarGift);
    }
}
