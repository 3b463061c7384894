/*
 * Checks a scrolling list that keeps rows only for the entries in or near its view. The
 * constructor builds a view 600 units high whose template row is 100 high, so six rows fill it.
 * Begin hands the list the callback Row, which records the index in asked, takes a row by the
 * template's name and sizes it from heights. The tests then scroll, refresh or resize the list and
 * read back Shown and AtTop.
 */
using System.Numerics;
using Orvex.Engine;

namespace Kettlehelm.Engine.Tests;

public class ListViewTests : EngineTest
{
    readonly ListView list;
    readonly Dictionary<int, float> heights = [];
    readonly List<int> asked = [];

    public ListViewTests()
    {
        var canvas = new SceneObject("canvas");
        canvas.AddComponent<Canvas>();
        canvas.AddComponent<CanvasRaycaster>();
        var view = new SceneObject("list", canvas.Transform);
        view.Transform.Size = new(400, 600);
        view.AddComponent<Image>();
        var content = new SceneObject("content", view.Transform);
        content.Transform.Size = new(400, 600);
        // The content hangs from the upper edge of the view, so that it grows downwards from
        // there.
        content.Transform.AnchorMin = content.Transform.AnchorMax = new(0.5f, 1);
        var row = new SceneObject("row", content.Transform);
        row.Transform.Size = new(400, 100);
        list = view.AddComponent<ListView>();
        list.Horizontal = false;
        list.Content = content.Transform;
    }

    [Fact]
    public void Only_the_rows_in_sight_exist()
    {
        list.Begin(10_000_000, Row);
        // Six rows fill the view, and two more are kept ready below it.
        Assert.Equal([0, 1, 2, 3, 4, 5, 6, 7], Shown());

        // This row lies 500,000,000 units down, where neighbouring float values are 32 units
        // apart, so the checks below also test the list's precision.
        list.ShowFrom(5_000_000);
        Assert.Equal(5_000_000, AtTop());
        for (var i = 0; i < 200; i++)
        {
            list.OnScroll(new PointerEvent { ScrollDelta = new(0, -5) });
            EngineLoop.Step(0.01f);
        }
        // The list still follows the last notches.
        EngineLoop.Run(1);
        // Five notches move the list by 600 units, which is six rows a turn and 1200 rows in all.
        Assert.Equal(5_000_000 + 200 * 6, AtTop());
        Assert.True(list.Shown.Count() <= 14);

        list.ShowFrom(int.MaxValue);
        Assert.Equal(9_999_999, Shown().Last());
        // An index beyond the end is held to the last full view: 9,999,999 - 5.
        Assert.Equal(9_999_994, AtTop());
    }

    [Fact]
    public void Rows_of_other_sizes_leave_what_is_seen_in_place()
    {
        for (var i = 0; i < 50; i += 2)
            heights[i] = 250;
        list.Begin(50, Row);
        // Rows 0 to 2 measure 250 + 100 + 250 = 600 and fill the view; 3 and 4 are the two kept
        // ready.
        Assert.Equal([0, 1, 2, 3, 4], Shown());

        list.ShowFrom(30);
        Assert.Equal(30, AtTop());
        EngineLoop.Step(0.01f);
        // The rows above have sizes the list may learn only later; a frame must not shift row 30
        // because of them.
        Assert.Equal(30, AtTop());
    }

    [Fact]
    public void An_unknown_count_ends_with_the_first_missing_row()
    {
        // With a count of -1 the list asks until the callback returns null, here at index 3, and
        // takes three as its length.
        list.Begin(-1, (view, index) => index < 3 ? Row(view, index) : null);
        Assert.Equal([0, 1, 2], Shown());
        Assert.Equal(300, list.Content!.Size.Y);

        list.SetCount(0);
        Assert.Empty(Shown());
        Assert.Equal(-1, list.Nearest);
    }

    [Fact]
    public void Refreshing_asks_for_the_same_rows_again()
    {
        list.Begin(100, Row);
        list.ShowFrom(50);
        asked.Clear();
        var before = Shown();
        list.Refresh();
        // Each visible row is asked for once and in order, and none outside the view.
        Assert.Equal(before, asked);
    }

    [Fact]
    public void Refreshing_leaves_each_entry_its_own_row()
    {
        list.Begin(100, Row);
        var before = list.Shown.ToArray();
        foreach (var row in before)
            row.SceneObject.AddComponent<Rest>();
        list.Refresh();
        list.SetCount(5, keepPlace: true);
        Assert.Equal(before[..5], list.Shown);
        // The counters were added after the rows appeared. Refresh may not hide a row even
        // briefly, or the first five would count too; the last three are hidden once, by SetCount.
        Assert.Equal([0, 0, 0, 0, 0, 1, 1, 1], before.Select(static row => row.GetComponent<Rest>()!.Count));
    }

    [Fact]
    public void A_much_shorter_list_shows_its_end()
    {
        list.Begin(5000, Row);
        list.ShowFrom(4000);
        list.SetCount(10, keepPlace: true);
        // Of ten rows the last six fill the view, so the place kept from entry 4000 becomes row 4.
        Assert.Equal(4, AtTop());
    }

    [Fact]
    public void It_comes_to_rest_at_a_row()
    {
        var nearest = new List<int>();
        var rests = new List<int>();
        list.Snaps = true;
        list.NearestChanged = (_, row) => nearest.Add(row.Index);
        list.Snapped = (_, row) => rests.Add(row.Index);
        list.Begin(100, Row);
        // Row 20 starts 130 units above the view, which puts the centre of row 24 at 320, only 20
        // from the middle; row 23 is 80 away.
        list.ShowFrom(20, -130);
        nearest.Clear();
        EngineLoop.Run(1);
        Assert.Equal([24], rests);
        Assert.Equal(0, list.Shown.First(row => row.Index == 24).Distance, 0.5f);

        list.SnapTo(26);
        EngineLoop.Run(1);
        Assert.Equal([24, 26], rests);
        Assert.Equal([25, 26], nearest);

        list.SnapTo(80);
        list.FinishSnap();
        // The second call finds nothing left to finish and must not report the rest at 80 again.
        list.FinishSnap();
        Assert.Equal(80, list.Nearest);
        Assert.Equal([24, 26, 80], rests);

        // Parts of a notch add up: 1, then 0.5 + 0.5, make two rows from 80 to 82, and the last
        // 0.25 isn't enough for another.
        foreach (var notches in new[] { -1, -0.5f, -0.5f, -0.25f })
            list.OnScroll(new PointerEvent { ScrollDelta = new(0, notches) });
        EngineLoop.Run(1);
        Assert.Equal(82, rests[^1]);
        // Sideways scrolling moves this upright list too, with a positive X leading onwards.
        list.OnScroll(new PointerEvent { ScrollDelta = new(1, 0) });
        EngineLoop.Run(1);
        Assert.Equal(83, rests[^1]);
    }

    /// <summary>Counts how often its row was hidden.</summary>
    sealed class Rest : Component
    {
        public int Count { get; private set; }

        protected internal override void OnDisable() => Count++;
    }

    List<int> Shown() => [.. list.Shown.Select(row => row.Index)];

    /// <summary>The first entry whose row is seen at all.</summary>
    int AtTop() =>
        list
            .Shown.First(row =>
                row.Transform.ToWorld(new Vector3(0, row.Transform.Rect.Min.Y, 0)).Y
                < list.Transform.ToWorld(new Vector3(0, 300, 0)).Y - 0.5f
            )
            .Index;

    ListItem Row(ListView view, int index)
    {
        asked.Add(index);
        var row = view.Take("row");
        row.Transform.Size = new(400, heights.GetValueOrDefault(index, 100));
        return row;
    }
}
