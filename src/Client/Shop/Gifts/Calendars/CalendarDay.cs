/// <summary>One cell's worth of the calendar. The days of a gift that lasts longer share their grid.</summary>
/// <param name="Number">As it is shown.</param>
/// <param name="Position">Among all days, counted from 1.</param>
public sealed record CalendarDay(int Number, int Position, DDailyGrid Grid)
{
    public DayState State => (DayState)Grid.status;

    public bool IsFree => ShopModel.Instance.GetShopGemsItem(Grid.sn)?.sellType == SellType.Free;

    public bool IsShared => Grid.gridNum.Count > 1;

    public static List<CalendarDay> All() =>
        [
            .. ActivityModel
                .Instance.calendarGiftList.SelectMany(static grid => grid.gridNum, static (grid, number) => (grid, number))
                .Select(static (day, index) => new CalendarDay(day.number, index + 1, day.grid)),
        ];
}
