/// <summary>The two activities that the server runs by dates: the gift calendar and the tarot. Times are its milliseconds.</summary>
public partial class ActivityModel : Singleton<ActivityModel>, IPlayerData
{
    public int calendarGiftSn { get; private set; }

    public ActivityType activityType { get; private set; }

    /// <summary>0 once the server has closed it.</summary>
    public long calendarGiftEndTime { get; private set; }

    public List<DDailyGrid> calendarGiftList { get; } = [];

    /// <summary>
    /// Points at one of the grids of calendarGiftList, so it has to be looked up again whenever
    /// they are replaced.
    /// </summary>
    public DDailyGrid? todayCalendarGiftInfo { get; private set; }

    /// <summary>
    /// An activity type without a gift of its own, including a number the enum does not know, ends
    /// as None.
    /// </summary>
    public GiftType GetActivityGiftType() =>
        activityType switch
        {
            ActivityType.ChristmasGift => GiftType.ChristmasGift,
            ActivityType.CommonCalendarGift => GiftType.CalendarGift,
            ActivityType.AnniversaryGift => GiftType.AnniversaryGift,
            _ => GiftType.None,
        };

    /// <summary>
    /// Replaces the whole calendar. The listeners are told last, so they find the new grids and
    /// today's cell already in place.
    /// </summary>
    public void OnSCCalendarGiftInit(int calendarGiftSn, int activityType, long calendarGiftEndTime, List<DDailyGrid> grids)
    {
        this.calendarGiftSn = calendarGiftSn;
        this.activityType = (ActivityType)activityType;
        this.calendarGiftEndTime = calendarGiftEndTime;
        // The list object stays the same and only its contents change, so whoever holds it sees
        // the new grids.
        calendarGiftList.Clear();
        calendarGiftList.AddRange(grids);
        SetTodayCalendarGift();
        NotificationManager.Instance.Notify(ApplicationCMD.MAIN_UI_GIFT_UPDATE);
        NotificationManager.Instance.Notify(ApplicationCMD.RefreshChristmasGift);
    }

    public void OnSCCalendarGiftUpdate(List<DDailyGrid> grids)
    {
        // Grids are matched by num, not by position. With 1, 2 and 3 known, an update for 2
        // replaces index 1, while one for 9 finds -1 and is passed over.
        foreach (var grid in grids)
            if (calendarGiftList.FindIndex(known => known.num == grid.num) is >= 0 and var index)
                calendarGiftList[index] = grid;
        // If no grid is marked as today's, the earlier cell is kept.
        SetTodayCalendarGift();
        NotificationManager.Instance.Notify(ApplicationCMD.MAIN_UI_GIFT_UPDATE);
        NotificationManager.Instance.Notify(ApplicationCMD.RefreshChristmasGift);
    }

    public void OnSCActivityClose(int sn)
    {
        // Setting the end to 0 is what closes an activity: IsTarotOn, for one, then fails its
        // comparison with Now. An sn that fits neither changes nothing, but the notice still goes
        // out.
        if (sn == calendarGiftSn)
            calendarGiftEndTime = 0;
        else if (sn == tarotActivitySn)
            tarotEndTime = 0;
        NotificationManager.Instance.Notify(ApplicationCMD.MAIN_UI_GIFT_UPDATE);
    }

    public void ClearData() => Clear();

    /// <summary>Today's cell is the first that the server marks as today's, taken or not.</summary>
    void SetTodayCalendarGift() =>
        todayCalendarGiftInfo = calendarGiftList.Find(static grid => (DayState)grid.status is DayState.Today or DayState.TakenToday)
            ?? todayCalendarGiftInfo;
}
