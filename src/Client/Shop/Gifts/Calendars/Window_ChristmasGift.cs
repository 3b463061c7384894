/// <summary>The winter calendar. A gift that lasts several days gets one frame over all of them.</summary>
public class Window_ChristmasGift : CalendarWindow
{
    const float DayWidth = 138;
    const float DayGap = 10;
    const int LongestRow = 5;
    const int TwoRows = 12;

    static readonly Vector2 CellCorner = new(-64, -65);

    /// <summary>
    /// Kept from the last ShowDays, so that a click on the frame's icon can explain the state
    /// without searching the days again.
    /// </summary>
    DayState shareGiftState;

    protected override MessageQueueType? GetMessageQueueType() => MessageQueueType.ChristmasGift;

    protected override void bindingData()
    {
        base.bindingData();
        BindButton("CalendarFrameBg/Image_Icon", OnClickGift);
    }

    protected override void ShowDays(List<CalendarDay> days)
    {
        FillGrid(days, ChristmasGiftItem.GetItem);
        // There is one frame only, so if several grids are shared, the last one in the list gets
        // it. Null means no day is shared, and the frame is hidden.
        var shared = days.FindLast(static day => day.IsShared)?.Grid;
        var frame = Bind<Transform>("CalendarFrameBg");
        frame.SceneObject.SetActive(shared != null);
        if (shared == null)
            return;
        // The frame starts at the first day of the shared grid. First can't fail here, as the grid
        // was taken from this same list.
        var first = days.First(day => day.Grid == shared);
        shareGiftState = first.State;
        // Needs the cells that FillGrid has made above. The cell's position counts from the grid,
        // so the grid's own position is added, then the step to the corner.
        frame.LocalPosition = calendarGrid.LocalPosition + CellOf(first).Transform.LocalPosition + new Vector3(CellCorner, 0);
        // Each day takes its width and a gap, less the gap after the last one: three days give 3 *
        // 138 - 10 = 404.
        frame.Size = frame.Size with { X = shared.gridNum.Count * DayWidth - DayGap };
        Bind<Image>("CalendarFrameBg/Image_Icon").SetSprite(IconType.Gift, ChristmasGiftItem.WinterBoxes.For(shareGiftState));
        Bind<SceneObject>("CalendarFrameBg/Image_Icon/effect_xmasGift_1").SetActive(shareGiftState == DayState.Today);
        Bind<SceneObject>("CalendarFrameBg/Image_Icon/effect_xmasGift_2").SetActive(shareGiftState == DayState.TakenToday);
    }

    protected override void UpdateUIWidget(ConfSell row)
    {
        Bind<Text>("ItemDesc1").SetI18N(row.itemDesc.ElementAtOrDefault(0));
        Bind<Text>("ItemDesc2").SetI18N(row.itemDesc.ElementAtOrDefault(1));
        // A row may have one description or none. ElementAtOrDefault then gives null instead of
        // failing, and the second text is hidden.
        Bind<SceneObject>("ItemDesc2").SetActive(row.itemDesc.Length > 1);
        // The same name goes into three texts with different colours, so a change to the title
        // must reach all three.
        var face = Bind<Text>("Text_Title3/Text_Title1");
        face.SetI18N(row.name);
        face.Shade(row.nameColor1, row.nameColor2);
        Bind<Text>("Text_Title3/Text_Title2").ShowLine(row.name, row.nameColor4, row.nameColor5);
        Bind<Text>("Text_Title3").ShowLine(row.name, row.nameColor5, row.nameColor5);
    }

    protected override void SetAward(DDropInfo drop)
    {
        var count = DropAwards.GemsAndThings(drop, 1).Count;
        // Up to five rewards go to list 4 at full size. From six on they go to list 3, the grid
        // set up below, at 0.8.
        var list = count > LongestRow ? 3 : 4;
        var grid = Bind<GridLayout>("RewardBg/AwardList3");
        // Twelve rewards still fit as two rows of six. From thirteen on the count becomes 7, and
        // the negative spacing pulls the cells together to make room.
        grid.Count = count > TwoRows ? 7 : 6;
        grid.Spacing = new(count > TwoRows ? -25 : 0, 5);
        ShowList(ShowGemsAndOne(drop, 1.3f) ? null : list, DropAwards.GemsAndThings(drop, count > LongestRow ? 0.8f : 1));
    }

    void OnClickGift() => DayCell.Explain(shareGiftState);
}
