/// <summary>A calendar with one gift a day.</summary>
public class Window_CalendarGift : DecoratedCalendarWindow
{
    protected override MessageQueueType? GetMessageQueueType() => MessageQueueType.CalendarGift;

    protected override void ShowDays(List<CalendarDay> days) => FillGrid(days, CalendarGiftItem.GetItem);

    protected override void UpdateUIWidget(ConfSell row)
    {
        base.UpdateUIWidget(row);
        // Looked up below Top, which Window_CalendarNewGift overrides with its own node, so this
        // code serves both windows as long as each template has these names there.
        Top.Bind<Text>("ItemDesc2").ShowLine(row.dalySRewardTitle, row.dalySRewardTitleColor1, row.dalySRewardTitleColor2);
        Top.Bind<Image>("CalendarPosBg").Tint(row.dalyAreaBgColor);
    }
}
