/*
 * Shows the running calendar on an icon of the home base and announces it once a day through the
 * message queue. Refresh, run on each gift update, sets the icon and then compares today's number
 * with the one stored under the player's ID. A click and PopUp both end in OpenCalendar, which
 * checks again that a calendar runs, since it may have ended in the meantime.
 */
namespace Hot_Project;

/// <summary>The way to the calendar that runs, which also pops up once a day.</summary>
sealed class CalendarButton : HudPart
{
    const int SecondsADay = 86400;

    readonly GiftIcon icon;

    public CalendarButton(UIView hud)
    {
        icon = new(hud.Bind<Transform>("Rect_Right/Button_Calendar"), static _ => OpenCalendar());
        events.Add(ApplicationCMD.MAIN_UI_GIFT_UPDATE, Refresh);
        events.Every(Countdown.Step, icon.CountDown);
    }

    /// <summary>Null while no calendar runs.</summary>
    static GiftOffer? Today =>
        Countdown.SecondsUntil(ActivityModel.Instance.calendarGiftEndTime) > 0
            ? GiftOffer.Of(ActivityModel.Instance.todayCalendarGiftInfo)
            : null;

    /// <summary>Every kind of calendar has a window of its own.</summary>
    public static void OpenCalendar()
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
        OpenCalendar();
    }

    public override void Refresh()
    {
        var today = Today;
        icon.Show(Windows_MainUIScript.IsHome ? today : null);
        var announced = $"CalendarGift_{PlayerModel.Instance.ID}";
        // Counts whole days: second 86399 falls on day 0 and second 86400 on day 1.
        var day = PlayerInfoModel.Instance.CurrentTimestamp / SecondsADay;
        if (today == null || SettingsStore.GetInt(announced) == day)
            return;
        // Storing the day along with the message keeps later updates on the same day from queueing
        // another.
        SettingsStore.SetInt(announced, day);
        MessageQueueManager.Instance.AddMessage(MessageQueueType.CalendarGift);
    }
}
