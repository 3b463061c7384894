/*
 * Covers widgets that have little in common, each with a setup of its own. The helpers AddBar and
 * AddPreview assemble the two kinds of progress bar; the other tests build their widget in place.
 * Most start an animation or send input, let the engine run longer than the effect takes and check
 * the end state. Where a component reads its settings on being enabled, its object is switched off
 * until they are set.
 */
using System.Numerics;
using Orvex.Engine;

/// <summary>Bars, counters, inputs, masks and the other small pieces of windows.</summary>
public class SmallWidgetTests : WidgetTest
{
    const int Highest = 5;

    SliderProgress AddBar()
    {
        var bar = Add<SliderProgress>(100, 20);
        bar.Slider = Add<Slider>(100, 20);
        bar.Text_Value = new SceneObject().AddComponent<Text>();
        bar.Text_Level = new SceneObject().AddComponent<Text>();
        return bar;
    }

    /// <summary>
    /// The parts and the starting value are set before Init.
    /// </summary>
    SliderProgressScript AddPreview()
    {
        var bar = Add<SliderProgressScript>(100, 20);
        bar.Slider = Add<Slider>(1, 1);
        bar.Slider_qian = Add<Slider>(1, 1);
        bar.SliderFill = new SceneObject();
        bar.Text_Slider = new SceneObject().AddComponent<Text>();
        bar.Text_Level = new SceneObject().AddComponent<Text>();
        bar.Slider.Value = 0.5f;
        bar.Init();
        return bar;
    }

    [Fact]
    public void A_bar_runs_through_the_levels_and_counts_to_the_last_point()
    {
        var bar = AddBar();
        // Two stages: up to 100 of 100, then, with "8" as the new level, up to 251 of 1000. The
        // slider ends at 251 / 1000 = 0.251.
        bar.Play([100, 251], [100, 1000], [8]);
        EngineLoop.Run(2);
        Assert.Equal(("251/1000", "8"), (bar.Text_Value!.Content, bar.Text_Level!.Content));
        Assert.Equal(0.251f, bar.Slider!.Value, 4);
    }

    [Fact]
    public void Stopping_a_bar_stops_nothing_else()
    {
        var first = AddBar();
        var second = AddBar();
        first.Play([50], [100], []);
        second.Play([50], [100], []);
        EngineLoop.Run(0.3f);
        // Stopped after 0.3 seconds, the first bar stays short of its goal of 0.5, while the
        // second must still reach it.
        first.Stop();
        EngineLoop.Run(2);
        Assert.True(first.Slider!.Value < 0.5f);
        Assert.Equal(0.5f, second.Slider!.Value, 4);
    }

    [Fact]
    public void A_preview_runs_up_through_the_levels_and_drains_back()
    {
        var bar = AddPreview();
        // From 50 of 100 at level 7 up two levels, which need 100 and 200 points, to 30 of 300.
        // That gives level 7 + 2 = 9 and a slider at 30 / 300 = 0.1.
        bar.PlayNewAnim(2, 50, 100, 30, 300, 7, [100, 200], false);
        EngineLoop.Run(3);
        Assert.Equal(("9", "30/300"), (bar.Text_Level!.Content, bar.Text_Slider!.Content));
        Assert.Equal(0.1f, bar.Slider_qian!.Value, 3);
        // No level gained any more: the preview runs back down to level 7 and 60 of 100.
        bar.PlayNewAnim(0, 50, 100, 60, 100, 7, [], false);
        EngineLoop.Run(3);
        Assert.Equal("7", bar.Text_Level.Content);
        Assert.Equal(0.6f, bar.Slider_qian.Value, 3);
    }

    /// <summary>
    /// Each row lists the levels gained by successive previews. The first has time to finish, the
    /// later ones are cut off by their successor after 0.2 seconds, and the end state must fit the
    /// last gain alone.
    /// </summary>
    [Theory]
    [InlineData(2, 1, 1)]
    [InlineData(2, 0, 0)]
    [InlineData(Highest, 3, 2)]
    public void A_preview_that_shrinks_in_haste_shows_what_is_left(params int[] gains)
    {
        var bar = AddPreview();
        foreach (var gain in gains)
        {
            // Level n needs n x 100 points. For a gain of 2 this is 100, 200, 300: the first two
            // are passed through and the last is the goal's maximum.
            int[] needed = [.. Enumerable.Range(1, gain + 1).Select(static level => level * 100)];
            bar.PlayNewAnim(gain, 50, 100, 30, needed[gain], 7, [.. needed[..gain]], gain == Highest);
            EngineLoop.Run(gain == gains[0] ? 3 : 0.2f);
        }
        EngineLoop.Run(3);
        Assert.Equal(($"{7 + gains[^1]}", $"30/{100 + gains[^1] * 100}"), (bar.Text_Level!.Content, bar.Text_Slider!.Content));
    }

    [Theory]
    [InlineData(3, 10)]
    [InlineData(10, 3)]
    [InlineData(4, 4)]
    public void A_rolling_number_ends_on_its_goal(float from, float to)
    {
        var number = Add<ScrollNumberAnim>(100, 20);
        var ends = 0;
        number.Begin(from, to, 0.5f, "", () => ends++, null, false);
        EngineLoop.Run(2);
        // The end is reported once, even when start and goal are equal and there is nothing to
        // roll.
        Assert.Equal((to, 1), (number.CurNumber, ends));
    }

    [Fact]
    public void The_last_seconds_count_down_and_vanish()
    {
        var text = new SceneObject().AddComponent<Text>();
        var clock = new SceneObject("Clock", canvas);
        // Switched off until text and time are set, so the component does not start without them.
        clock.SetActive(false);
        clock.AddComponent<CountDownTime>().cdText = text;
        clock.GetComponent<CountDownTime>()!.SetTime(2);
        clock.SetActive(true);
        Assert.Equal("2", text.Content);
        EngineLoop.Run(1.1f);
        Assert.Equal("1", text.Content);
        EngineLoop.Run(1);
        // After 2.1 seconds the time is over and the clock has switched off its own object.
        Assert.False(clock.ActiveSelf);
    }

    [Theory]
    [InlineData("abc", 3)]
    [InlineData("äöü", 6)]
    [InlineData("a?", 3)]
    public void Wide_characters_count_double(string text, int length) => Assert.Equal(length, ValidateInput.GetLength(text));

    [Fact]
    public void A_name_field_stops_at_its_limit_and_joins_blanks()
    {
        var field = Add<InputField>(200, 40);
        var limit = field.SceneObject.AddComponent<ValidateInput>();
        var told = (0, 0);
        limit.OnCharactersLeft = (used, left) => told = (used, left);
        limit.SetLimitLength(5);
        field.Focus();
        Type("a  b");
        // The second blank is dropped, so three of five are used and two are left.
        Assert.Equal(("a b", (3, 2)), (field.Text, told));
        Type("c😀äd");
        // The "c" makes four and the emoji is dropped. At four there is still room, so the wide
        // "ä" is accepted and brings the count to six, one over the limit; what is left is
        // reported as 0, not -1, and "d" is refused.
        Assert.Equal(("a bcä", (6, 0)), (field.Text, told));
        limit.SetLimitLength(20);
        // The caret stands behind the existing blank, so the typed blank would be the second in a
        // row and is dropped.
        field.CaretPosition = 2;
        Type(" x");
        Assert.Equal("a xbcä", field.Text);

        static void Type(string text)
        {
            KeyInput.Type(text);
            EngineLoop.Step(Frame);
        }
    }

    [Fact]
    public void Enter_sends_a_line_and_stays_out_of_it()
    {
        var field = Add<InputField>(200, 40);
        string? sent = null;
        field.SceneObject.AddComponent<InputFieldSubmit>().onSubmit.Add(text => sent = text);
        field.Focus();
        KeyInput.Type("hello");
        // Pasted line breaks must not send: the leading one becomes a blank and the trailing one
        // disappears.
        Device.Clipboard.Text = "\nyou\n";
        KeyInput.Press(Key.Control);
        KeyInput.Press(Key.V);
        EngineLoop.Step(Frame);
        Assert.Equal((null, "hello you"), (sent, field.Text));
        KeyInput.Press(Key.Enter);
        EngineLoop.Step(Frame);
        Assert.Equal(("hello you", "hello you"), (sent, field.Text));
    }

    [Fact]
    public void A_cover_lets_touches_through_its_hole()
    {
        var button = Add<GameButton>(100, 100, 200);
        var clicks = 0;
        button.onEnableClick.Add(() => clicks++);
        var cover = new SceneObject("Cover", canvas).AddComponent<HollowOutMask>();
        cover.Transform.Size = new(1080, 1920);
        // Without a target the cover has no hole and swallows the click.
        Click(200);
        cover.SetTarget(button.Transform);
        Click(200);
        Assert.Equal(1, clicks);
        // The target is still set, but touches no longer pass through the hole.
        cover.SetRayPenetration(false);
        Click(200);
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void Lifted_canvases_and_particles_keep_their_own_order_below()
    {
        var root = new SceneObject("Root", canvas);
        var particles = new SceneObject("Sparks", root.Transform).AddComponent<Particles>();
        particles.SortingOrder = 10;
        ChangeRendererSortingOrderScript.AddOrder(root, 5);
        // The same lift a second time does not add up: 10 + 5 = 15, not 20.
        ChangeRendererSortingOrderScript.AddOrder(root, 5);
        Assert.Equal(15, particles.SortingOrder);
    }

    /// <summary>
    /// Ten entries in four columns make three rows. Upward that is 3 x 100 + 2 x 10 = 320, sideways
    /// 4 x 100 + 3 x 10 = 430.
    /// </summary>
    [Theory]
    [InlineData(UIExpandableList.Direction.Up, 320)]
    [InlineData(UIExpandableList.Direction.Right, 430)]
    public void A_list_opens_as_far_as_its_entries_need(UIExpandableList.Direction direction, float size)
    {
        var view = Add<ScrollRect>(430, 100);
        var grid = new SceneObject("Grid", view.Transform).AddComponent<GridLayout>();
        grid.Limit = GridLimit.FixedColumns;
        grid.Count = 4;
        grid.CellSize = new(100);
        grid.Spacing = new Vector2(10);
        for (var i = 0; i < 10; i++)
            new SceneObject($"{i}", grid.Transform);
        // Off while the list is added, so direction and constraint are set by the time it is
        // enabled.
        view.SceneObject.SetActive(false);
        var list = view.SceneObject.AddComponent<UIExpandableList>();
        list.m_direction = direction;
        list.m_constraint = UIExpandableList.Constraint.Adaptive;
        view.SceneObject.SetActive(true);
        Assert.Equal(0, list.GetCurSize());
        list.Expand(0.5f, null);
        Assert.True(list.IsExpanding);
        EngineLoop.Run(0.6f);
        Assert.Equal(size, list.GetCurSize(), 2);
        Assert.True(list.IsExpanded);
    }

    [Fact]
    public void Lines_cross_where_they_meet_from_above()
    {
        // Seen from above, along y, the lines cross at x = 2, z = 2. The height of 2 comes from
        // the first line, as the second lies at 0.
        Assert.True(Line.GetCrossPointY(new(0, 2, 0), new(4, 2, 4), new(0, 0, 4), new(4, 0, 0), out var point));
        Assert.Equal(new(2, 2, 2), point);
        // Both lines run in the direction (1, 0, 1), so they are parallel and have no crossing.
        Assert.False(Line.GetCrossPointY(new(0, 0, 0), new(1, 0, 1), new(0, 0, 1), new(1, 0, 2), out _));
    }
}
