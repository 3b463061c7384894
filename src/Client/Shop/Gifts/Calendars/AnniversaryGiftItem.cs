/// <summary>A day of the anniversary: a candle that burns until the day is over.</summary>
public class AnniversaryGiftItem : DayCell
{
    /// <summary>
    /// The normal pair colours days that are over, the Ex pair today and the days to come.
    /// </summary>
    const string dalyNormalColor = "#2C4078";
    const string dalyNormalOutlinelColor = "#305399";
    const string dalyExColor = "#D5E6FF";
    const string dalyExOutlineColor = "#295BAA";

    // The template sets these.
    public SceneObject[] todayEffectGos = [];
    public Image Shadow_Bg = null!;
    public Image Image_Bg = null!;
    public SceneObject SceneObject_Right = null!;
    public SceneObject SceneObject_Free = null!;

    /// <summary>
    /// The base call comes first because it sets the state that everything below tests. Without a
    /// row only the number and the state change, and the rest of the cell keeps its look.
    /// </summary>
    public override void SetData(CalendarDay day)
    {
        base.SetData(day);
        if (RowOf(day) is not { } row)
            return;
        var isToday = state is DayState.Today or DayState.TakenToday;
        Array.ForEach(todayEffectGos, effect => effect.SetActive(isToday));
        Shadow_Bg.Enabled = !isToday;
        Text_Grid.SceneObject.SetActive(!day.IsFree);
        SceneObject_Free.SetActive(day.IsFree);
        SceneObject_Right.SetActive(state is DayState.TakenToday or DayState.Taken);
        // Depends on the order of DayState: each value above TakenToday counts as past, so a state
        // added to the enum must go on the right side of it.
        SetGridState(state > DayState.TakenToday, row);
    }

    void SetGridState(bool isPast, ConfSell row)
    {
        Text_Grid.Tint(isPast ? dalyNormalColor : dalyExColor);
        Text_Grid.Outline(isPast ? dalyNormalOutlinelColor : dalyExOutlineColor);
        Image_Bg.SetSprite(IconType.Gift, isPast ? row.dalyNormalImage : row.dalyExImage);
    }
}
