/// <summary>A day in the colours and with the boxes of its row.</summary>
public class CalendarGiftItem : GiftBoxCell
{
    public Image Image_Bg = null!;

    public static CalendarGiftItem GetItem(Transform parent) => UITemplate.Add<CalendarGiftItem>("Window_Gift/CalendarGiftItem", parent);

    public override void SetData(CalendarDay day)
    {
        base.SetData(day);
        if (RowOf(day) is not { } row)
            return;
        Image_Bg.Tint(row.dalyBgColor);
        ShowState(day.IsFree, new(row.dalyNormalImage, row.dalyOpenImage, row.dalyExImage), row.dalyDateColor);
    }
}
