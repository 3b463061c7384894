using System.Globalization;

/// <summary>A day of a calendar. A tap tells why its gift can't be had now.</summary>
public abstract class DayCell : Component
{
    // The template sets these.
    public Text Text_Grid = null!;
    public GameButton GameButton = null!;

    protected DayState state;

    /// <summary>Today needs no words: its price stands below.</summary>
    public static void Explain(DayState state)
    {
        if (state == DayState.Coming)
            Dialogs.Toast("Winter_calender_offer_future");
        else if (state is DayState.Missed or DayState.Taken)
            Dialogs.Toast("Winter_calender_offer_passed");
    }

    public virtual void SetData(CalendarDay day)
    {
        state = day.State;
        Text_Grid.Content = day.Number.ToString(CultureInfo.InvariantCulture);
    }

    public void Dispose() => DestroyNow(SceneObject);

    protected override void OnCreate() => GameButton.onEnableClick.Add(OnClickThis);

    /// <summary>The row that gives the day its look: its own, or else today's.</summary>
    protected static ConfSell? RowOf(CalendarDay day)
    {
        var row = ConfSell.Get(day.Grid.sn) ?? ConfSell.Get(ActivityModel.Instance.todayCalendarGiftInfo?.sn ?? 0);
        if (row == null)
            LogHub.Error($"confSell is null,sellSn ={day.Grid.sn}");
        return row;
    }

    void OnClickThis() => Explain(state);
}
