/*
 * Exercises the scrolling widgets: ScrollList with its reused rows, selection and pages, then
 * PageView, nested scroll rects and a carousel. AddList builds a list from rows of 100 by 50, and
 * Item names its view after its data, so Shown can read from the scene which numbers are in sight.
 * The tests scroll, click or swipe, let the engine run, and compare those numbers, positions or
 * page indices.
 */
using Orvex.Engine;
using Orvex.UI;

/// <summary>Lists that recycle, page, nest and centre.</summary>
public class ListTests : WidgetTest
{
    class Item : ScrollListItem
    {
        protected override void OnData() => ViewRoot!.Name = $"{Data}";
    }

    ScrollList AddList(int columns, float height, TopOrDown start = TopOrDown.Top, bool pages = false)
    {
        var obj = new SceneObject("List", canvas);
        obj.Transform.Size = new(100 * columns, height);
        // The object stays inactive until the list has its columns, direction and renderer, so it
        // starts with complete settings.
        obj.SetActive(false);
        obj.AddComponent<CustomScrollRect>();
        var list = obj.AddComponent<ScrollList>();
        var renderer = SceneObject.NewTemplate("Item");
        renderer.AddComponent<Image>();
        renderer.Transform.Size = new(100, 50);
        list.Columns = columns;
        list.MyTopOrDown = start;
        list.Pagable = pages;
        list.ItemRenderer = renderer.Transform;
        obj.SetActive(true);
        return list;
    }

    /// <summary>
    /// A row counts as shown while its centre is nearer to the list's middle than half the height
    /// plus 25, which is half a row. With a height of 100 the limit is 75, so a row that only
    /// touches the edge is left out. Sorting by number makes the order of reused children
    /// irrelevant.
    /// </summary>
    static string Shown(ScrollList list) =>
        string.Join(
            ' ',
            list.ScrollRect.Content!.Children.Where(c =>
                    c.SceneObject.ActiveSelf && MathF.Abs(list.Transform.ToLocal(c.Position).Y) < list.Transform.Size.Y / 2 + 25
                )
                .Select(static c => int.Parse(c.Name))
                .Order()
        );

    [Fact]
    public void It_makes_views_for_what_shows_and_a_row_more()
    {
        var list = AddList(1, 120);
        list.SetDataProvider<int, Item>(Enumerable.Range(0, 10));
        // A height of 120 shows parts of three rows of 50, and one spare row makes four views.
        Assert.Equal(4, list.ScrollRect.Content!.ChildCount);
        list = AddList(3, 100);
        list.SetDataProvider<int, Item>(Enumerable.Range(0, 5));
        // Three columns have their centres at -100, 0 and 100, and two rows lie at 25 and -25.
        // Item 4 is the second in the second row, hence (0, -25).
        Assert.Equal(new(-100, 25, 0), list.get(0)!.LocalPostion);
        Assert.Equal(new(0, -25, 0), list.get(4)!.LocalPostion);
        // A list that starts at the bottom, with room for one row, shows the last three of its six
        // items.
        Assert.Equal("3 4 5", Shown(AddFilled(AddList(3, 50, TopOrDown.Down), 6)));
    }

    static ScrollList AddFilled(ScrollList list, int count)
    {
        list.SetDataProvider<int, Item>(Enumerable.Range(0, count));
        return list;
    }

    /// <summary>
    /// At 51 the window covers 51 to 151, which cuts through rows 1, 2 and 3. At 1000 it starts
    /// exactly on row 20, and 4900 is the very end of 100 rows.
    /// </summary>
    [Theory]
    [InlineData(51, "1 2 3")]
    [InlineData(1000, "20 21")]
    [InlineData(4900, "98 99")]
    public void What_scrolls_into_sight_is_there_however_far_it_jumps(float way, string expected)
    {
        var list = AddFilled(AddList(1, 100), 100);
        list.ScrollRect.Content!.AnchoredPosition += new System.Numerics.Vector2(0, way);
        EngineLoop.Step(Frame);
        Assert.Equal(expected, Shown(list));
        // Two rows fit and one is spare, so even the longest jump reuses three views.
        Assert.Equal(3, list.ScrollRect.Content.ChildCount);
    }

    [Fact]
    public void A_single_choice_replaces_the_last_and_several_have_a_limit()
    {
        var list = AddFilled(AddList(1, 500), 5);
        var changes = 0;
        list.OnSelectChange = _ => changes++;
        list.get(2)!.OnClick();
        list.get(4)!.OnClick();
        Assert.Equal([4], list.SelectedIndices);
        Assert.False(list.get(2)!.IsSelected);

        list.AllowMultipleSelect = true;
        list.MultipleSelectMaxNum = 2;
        changes = 0;
        list.get(0)!.OnClick();
        list.get(1)!.OnClick();
        // The earlier choice of 4 counts towards the limit of two. Item 0 fills it, and the click
        // on 1 is refused without a change event, so changes stays at 1.
        Assert.Equal([4, 0], list.SelectedIndices);
        Assert.Equal(1, changes);
        // Clicking a chosen item again takes it out of the selection.
        list.get(4)!.OnClick();
        Assert.Equal([0], list.SelectedIndices);
    }

    [Fact]
    public void Pages_turn_by_a_swipe_or_fall_back()
    {
        // Two rows fit on a page, so eight items make four pages, 0 to 3. Page 9 is therefore cut
        // to 3, and new data goes back to page 0.
        var list = AddFilled(AddList(1, 100, pages: true), 8);
        Swipe(90, 10);
        Assert.Equal(1, list.CurrentPage);
        Assert.Equal("2 3", Shown(list));
        // A short, slow swipe of 20 over 40 frames does not turn the page; the list falls back to
        // where it was.
        Swipe(20, 40);
        Assert.Equal(1, list.CurrentPage);
        list.CurrentPage = 9;
        Assert.Equal(3, list.CurrentPage);
        list.SetDataProvider<int, Item>(Enumerable.Range(0, 8));
        Assert.Equal(0, list.CurrentPage);

        static void Swipe(float way, int frames)
        {
            Press(0, -40);
            for (var i = 1; i <= frames; i++)
                Move(0, -40 + way * i / frames);
            Release(0, way - 40);
            EngineLoop.Run(1);
        }
    }

    [Fact]
    public void A_pager_turns_one_page_at_most()
    {
        var scroll = Add<ScrollRect>(100, 100);
        scroll.Content = new SceneObject("Content", scroll.Transform).Transform;
        scroll.Vertical = false;
        // Content of 500 in a view of 100 can travel 400, so five pages lie 0.25 apart: page 2 at
        // 0.5 and page 3 at 0.75.
        scroll.Content.Size = new(500, 100);
        scroll.HorizontalPosition = 0.5f;
        var pager = scroll.SceneObject.AddComponent<PageView>();
        var told = new List<int>();
        pager.SetPageViewNum(5);
        pager.SetIndexByOpen(2);
        pager.OnPageChanged = told.Add;
        // The finger travels 85 of the 100 units of a page, and the pager moves from page 2 to 3
        // and no further.
        Press(40, 0);
        Move(20, 0);
        Move(-45, 0);
        Release(-45, 0);
        EngineLoop.Run(2);
        Assert.Equal(0.75f, scroll.HorizontalPosition, 2);
        Assert.Equal(3, told[^1]);
        Press(0, 0);
        Move(-20, 0);
        Move(-45, 0);
        // Switching the pager off cuts the drag short without a release; it must come to rest on
        // page 3 again.
        pager.SceneObject.SetActive(false);
        pager.SceneObject.SetActive(true);
        EngineLoop.Run(1);
        Assert.Equal(0.75f, scroll.HorizontalPosition, 2);
        // Page 3 was the last one shown and only two pages are left now. No assertion follows: the
        // drag just has to run through without an exception.
        pager.SetPageViewNum(2);
        Press(0, 0);
        Move(-20, 0);
        Release(-20, 0);
    }

    [Fact]
    public void What_goes_across_a_nested_list_moves_the_one_around_it()
    {
        // The outer rect scrolls only sideways and the inner one only up and down. A sideways drag
        // that starts on the inner rect has to move the outer content and leave the inner at 0.
        var pages = AddNested(400, 200, isHorizontal: true, canvas);
        var text = AddNested(200, 400, isHorizontal: false, pages.Content!);
        DragTo(-60, 0);
        Assert.True(pages.Content!.AnchoredPosition.X < -30);
        Assert.Equal(0, text.Content!.AnchoredPosition.Y);
        // The wheel is split in the same way: a vertical turn goes to the inner text, a sideways
        // one to the outer pages, where the second of two pages is position 1.
        PointerInput.Scroll(new(540, 960), new(0, -1));
        EngineLoop.Step(Frame);
        Assert.NotEqual(0, text.Content.AnchoredPosition.Y);

        var pager = pages.SceneObject.AddComponent<PageView>();
        pager.SetPageViewNum(2);
        PointerInput.Scroll(new(540, 960), new(1, 0));
        EngineLoop.Run(2);
        Assert.Equal(1, pages.HorizontalPosition, 2);

        CustomNestedScrollRect AddNested(float width, float height, bool isHorizontal, Transform parent)
        {
            var scroll = Add<CustomNestedScrollRect>(200, 200, parent: parent);
            scroll.Horizontal = isHorizontal;
            scroll.Vertical = !isHorizontal;
            scroll.Content = new SceneObject("Content", scroll.Transform).Transform;
            scroll.Content.Size = new(width, height);
            return scroll;
        }

        static void DragTo(float x, float y)
        {
            Press(0, 0);
            for (var i = 1; i <= 6; i++)
                Move(x * i / 6, y * i / 6);
            Release(x, y);
        }
    }

    [Fact]
    public void A_carousel_places_and_shrinks_its_children_by_their_distance()
    {
        var scroll = Add<ScrollRect>(600, 100);
        var content = new SceneObject("Content", scroll.Transform);
        scroll.Content = content.Transform;
        for (var i = 0; i < 5; i++)
            new SceneObject($"{i}", content.Transform);
        content.AddComponent<RowLayout>().Spacing = 10;
        // Inactive while the carousel gets its content and cell width, so that it already has both
        // when it is activated.
        scroll.SceneObject.SetActive(false);
        var centre = scroll.SceneObject.AddComponent<ScrollViewCenterOnChild>();
        centre.Content = content;
        centre.CellWidth = 200;
        scroll.SceneObject.SetActive(true);
        EngineLoop.Step(Frame);
        // The middle child keeps its full size, its neighbours have 0.85 and the outer two 0.7.
        Assert.Equal([0.7f, 0.85f, 1, 0.85f, 0.7f], content.Transform.Children.Select(static c => MathF.Round(c.LocalScale.X, 3)));
        centre.SetPosition(0, 0);
        EngineLoop.Run(3);
        Assert.Equal(360, content.Transform.AnchoredPosition.X, 0);
    }
}
