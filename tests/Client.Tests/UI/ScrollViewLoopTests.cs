/*
 * Checks a list that shows thousands of entries with fifteen recycled objects. The constructor
 * builds view, content, grid and pool; Fill then sets the count and starts the list, which calls
 * OnUpdateItem whenever an object gets an entry. That handler keeps the dictionary of object to
 * entry from which Visible and the asserts read. The pool must exist before the first Fill.
 */
using Orvex.Engine;

/// <summary>Rows of three objects of 100 x 100, of which five rows fit into the pool and three into the view.</summary>
public class ScrollViewLoopTests : WidgetTest
{
    const int Columns = 3;
    const int Pool = 15;

    readonly ScrollViewLoop list;
    readonly Dictionary<SceneObject, int> shown = [];

    public ScrollViewLoopTests()
    {
        list = Add<ScrollViewLoop>(300, 300);
        var content = new SceneObject("Content", list.Transform).Transform;
        // Anchors and pivot hang the content from the upper edge of the view, so it grows
        // downward.
        content.AnchorMin = new(0, 1);
        content.AnchorMax = new(1, 1);
        content.Pivot = new(0.5f, 1);
        content.SizeDelta = default;
        var grid = content.SceneObject.AddComponent<GridLayout>();
        grid.CellSize = new(100);
        grid.Limit = GridLimit.FixedColumns;
        grid.Count = Columns;
        content.SceneObject.AddComponent<SizeFitter>();
        list.Content = content;
        list.Horizontal = false;
        list.GroupSize = Columns;
        list.ChildSize = new(100);
        list.OnUpdateItem = (index, item) =>
        {
            shown[item] = index;
            // Objects whose entry lies past the end are hidden but still recorded, so the recorded
            // entries can exceed the count.
            item.SetActive(index < list.MaxCount);
        };
        for (var i = 0; i < Pool; i++)
            new SceneObject($"{i}", content);
    }

    void Fill(int count, int first = 0, bool force = true)
    {
        list.MaxCount = count;
        list.InitScrollView(first, force, false);
        EngineLoop.Step(Frame);
    }

    /// <summary>The entries whose objects lie in the view, from the upper left to the lower right.</summary>
    int[] Visible() =>
        [
            .. shown
                .Where(s => s.Key.ActiveSelf && MathF.Abs(list.Transform.ToLocal(s.Key.Transform.Position).Y) < 199)
                .OrderBy(static s => -s.Key.Transform.Position.Y)
                .ThenBy(static s => s.Key.Transform.Position.X)
                .Select(static s => s.Value),
        ];

    /// <summary>
    /// Twenty entries make seven rows. Entry 12 is in row 4, but the five pool rows must be filled,
    /// so it begins at row 7 - 5 = 2, with entries 6 to 20. Ten entries make four rows, fewer than
    /// the pool, so it begins at 0.
    /// </summary>
    [Theory]
    [InlineData(20, 12, 2, 6, 20)]
    [InlineData(10, 0, 0, 0, 14)]
    [InlineData(1000, 300, 100, 300, 314)]
    public void It_begins_at_the_wanted_row_or_early_enough_to_fill_the_pool(int count, int first, int row, int firstEntry, int lastEntry)
    {
        Fill(count, first);
        Assert.Equal(row, list.UpIndex);
        Assert.Equal((firstEntry, lastEntry), (shown.Values.Min(), shown.Values.Max()));
    }

    [Fact]
    public void A_drag_shows_what_lies_under_the_finger_however_far_it_goes()
    {
        Fill(10_000);
        Press(0, -100);
        // The first ten only begin the drag.
        for (var y = -90; y <= 1010; y += 20)
            Move(0, y);
        // After the first ten, the finger travels from -90 to 1010, which is 1100 or eleven rows,
        // so entry 33 leads.
        Assert.Equal(11 * Columns, Visible()[0]);
        // Each move back covers four rows, more than the view holds, and the last one ends where
        // the drag began.
        for (var y = 710; y >= -90; y -= 400)
            Move(0, y);
        Assert.Equal(Enumerable.Range(0, 9), Visible()[..9]);
        Assert.Equal(0, list.UpIndex);
        Release(0, -90);
    }

    [Fact]
    public void Its_scroll_bar_stands_for_the_whole_list_and_jumps_through_it()
    {
        var calls = 0;
        list.VerticalScrollbar = Add<ScrollBar>(20, 300);
        Fill(30_000);
        // Hooked in after Fill, so only the updates caused by the jump are counted.
        list.OnUpdateItem += (_, _) => calls++;
        // 30,000 entries are 10,000 rows of 100, so the bar covers 300 of 1,000,000.
        Assert.Equal(300f / 1_000_000, list.VerticalScrollbar.Size, 6);
        list.VerticalScrollbar.Value = 0;
        EngineLoop.Step(Frame);
        Assert.Equal(29_999, Visible()[^1]);
        Assert.Equal(9, Visible().Length);
        // The jump to the end gives each pool object its new entry once, instead of passing
        // through the rows between.
        Assert.Equal(Pool, calls);
        list.VerticalScrollbar.Value = 1;
        EngineLoop.Step(Frame);
        Assert.Equal(0, Visible()[0]);
    }

    [Fact]
    public void It_ends_with_the_last_entry_and_springs_back()
    {
        Fill(20, 12);
        Press(0, -100);
        Move(0, -90);
        Move(0, 500);
        Release(0, 500);
        EngineLoop.Run(2);
        Assert.Equal([12, 13, 14, 15, 16, 17, 18, 19], Visible()[^8..]);
        // Entry 18 starts the last row. Its middle at -100 means that its lower edge rests on that
        // of the view, at -150.
        Assert.Equal(-100, list.Transform.ToLocal(shown.First(static s => s.Value == 18).Key.Transform.Position).Y, 0);
    }

    [Fact]
    public void Rebuilt_in_place_it_keeps_its_row()
    {
        Fill(1000);
        // 334 rows are 33,400 high, which leaves 33,100 to scroll. Half of it, 16,550, stops in
        // the middle of a row, so a rebuild that snapped to a full row would show other entries.
        list.VerticalPosition = 0.5f;
        EngineLoop.Step(Frame);
        var before = Visible();
        Fill(1000, list.UpIndex * Columns);
        Assert.Equal(before, Visible());
        // Without force a list that is already filled stays put, even when another row is asked
        // for.
        Fill(1000, (list.UpIndex + 1) * Columns, force: false);
        Assert.Equal(before, Visible());
    }

    [Fact]
    public void News_leave_it_under_the_finger()
    {
        list.VerticalScrollbar = Add<ScrollBar>(20, 300, 160);
        Fill(1000);
        Press(0, -100);
        Move(0, -90);
        Move(0, 160);
        var place = Top();
        list.MaxCount++;
        // Rebinding during the drag must keep the grip, so one more unit of finger moves entry 6
        // by one.
        list.RebindInPlace();
        Move(0, 161);
        Assert.Equal(place + 1, Top(), 1);

        // Looks the object up afresh, since the entry may sit on another one after the rebinding.
        float Top() => shown.First(static s => s.Value == 6).Key.Transform.Position.Y;
    }

    [Fact]
    public void The_tutorial_holds_it_still()
    {
        Fill(1000);
        GuideManager.Instance.Id = 1;
        Press(0, -100);
        Move(0, -90);
        Move(0, 500);
        Release(0, 500);
        // The manager is shared by all tests, so the tutorial is ended before the assert can fail.
        GuideManager.Instance.Id = 0;
        Assert.Equal(0, Visible()[0]);
    }
}
