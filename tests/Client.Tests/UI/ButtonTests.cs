/*
 * Drives button widgets with simulated pointer input and compares what their events wrote to a
 * shared log. The helpers add a button and attach handlers that note a word, the tests press, move
 * and release, and EngineLoop lets time pass. Log() empties the list as it reads it, so an
 * assertion sees only what happened since the previous call.
 */
using Orvex.Engine;

public class ButtonTests : WidgetTest
{
    readonly List<string> log = [];

    GameButton AddGameButton()
    {
        var button = Add<GameButton>(200, 100);
        button.onEnableClick.Add(() => log.Add("click"));
        button.onUnEnableClick.Add(() => log.Add("refused"));
        button.onGuideClick.Add(() => log.Add("guide"));
        // Logs "stranger" if the listener is handed anything but the button itself.
        button.AddListener(sender => log.Add(ReferenceEquals(sender, button) ? "message" : "stranger"));
        return button;
    }

    string Log()
    {
        var text = string.Join(" ", log);
        log.Clear();
        return text;
    }

    [Fact]
    public void A_click_tells_everyone_but_the_guide_only_once()
    {
        AddGameButton();
        Click();
        Assert.Equal("click message guide", Log());
        Click();
        Assert.Equal("click message", Log());
    }

    [Fact]
    public void The_tutorial_can_take_one_click_for_itself()
    {
        var button = AddGameButton();
        // The ban covers one click: it logs only "guide" and resets TriggerGuideID to 0, and the
        // click after it reaches the ordinary listeners again.
        button.IsBanFunction = true;
        button.TriggerGuideID = 7;
        button.ExecuteClickEvent();
        Assert.Equal("guide", Log());
        Assert.Equal(0, button.TriggerGuideID);
        Click();
        Assert.Equal("click message", Log());
    }

    [Fact]
    public void A_disabled_button_stays_still_and_only_refuses()
    {
        var button = AddGameButton();
        button.SetButtonEnable(false);
        Press(0, 0);
        EngineLoop.Run(0.1f);
        Assert.Equal(1, button.Transform.LocalScale.X);
        Release(0, 0);
        Assert.Equal("refused", Log());
    }

    [Fact]
    public void A_held_button_shrinks_but_is_hit_at_its_full_size()
    {
        var button = AddGameButton();
        // With game time stopped, the shrinking can only finish if it runs on real time.
        Clock.TimeScale = 0;
        Press(0, 0);
        EngineLoop.Run(0.1f);
        Assert.Equal(0.95f, button.Transform.LocalScale.X, 3);
        // Switching the object off in mid-press must restore the full scale, or the button would
        // come back small.
        button.SceneObject.SetActive(false);
        Assert.Equal(1, button.Transform.LocalScale.X);
        button.SceneObject.SetActive(true);
        Release(0, 0);
        Log();

        // The button is 200 wide, so its edge lies at 100, but at 95% it is drawn only to 95. A
        // click at 99 misses the shrunken picture and must still count.
        Click(99, 0);
        Assert.Equal("click message", Log());
        // Three gestures that are no click: a release at 120, beyond the edge at 100; the right
        // mouse button; and a press during which a larger button appears on top.
        Press(0, 0);
        Release(120, 0);
        Press(0, 0, PointerButton.Right);
        Release(0, 0, PointerButton.Right);
        Press(0, 0);
        Add<Button>(400, 400);
        Release(0, 0);
        Assert.Equal("", Log());
    }

    /// <summary>
    /// Holding for 0.2 or 0.45 seconds is still a tap and gives one click. Holding for 0.75 seconds
    /// gives numbered steps and an "end", with no click added.
    /// </summary>
    [Theory]
    [InlineData(0.2f, "click")]
    [InlineData(0.45f, "click")]
    [InlineData(0.75f, "1 2 3 end")]
    public void A_stepper_counts_a_tap_or_the_steps_of_a_long_press(float seconds, string expected)
    {
        var button = AddStepper();
        Press(0, 0);
        EngineLoop.Run(seconds - Frame);
        Release(0, 0);
        // The extra second shows that nothing is counted after the release and that the scale
        // returns to 1.
        EngineLoop.Run(1);
        Assert.Equal(expected, Log());
        Assert.Equal(1, button.Transform.LocalScale.X, 3);
    }

    [Fact]
    public void A_stepper_counts_every_tap_of_a_quick_finger()
    {
        AddStepper();
        for (var i = 0; i < 4; i++)
        {
            Press(0, 0);
            EngineLoop.Run(0.08f);
            Release(0, 0);
            EngineLoop.Run(0.1f);
        }
        Assert.Equal("click click click click", Log());
    }

    [Fact]
    public void A_stepper_counts_both_taps_that_come_within_one_long_frame()
    {
        AddStepper();
        EngineLoop.Run(1);
        var middle = Screen.Size / 2;
        // The taps last from 0.1 to 0.18 and from 0.3 to 0.38 seconds, so both lie inside the
        // single step of 0.5. They can be told apart only by their time stamps, not by frames.
        foreach (var pressed in new[] { 0.1, 0.3 })
        {
            PointerInput.Press(middle, time: Clock.RealTime + pressed);
            PointerInput.Release(middle, time: Clock.RealTime + pressed + 0.08);
        }
        EngineLoop.Step(0.5f);
        EngineLoop.Run(0.1f);
        Assert.Equal("click click", Log());
    }

    [Fact]
    public void A_stepper_stops_when_it_is_let_go_after_a_drag()
    {
        // The list around the stepper can take over the drag, so the stepper has to notice the
        // release even then.
        var list = Add<ScrollRect>(600, 600);
        list.Content = list.Transform;
        AddStepper(list.Transform);
        Press(0, 0);
        EngineLoop.Run(0.55f);
        Move(0, 40);
        Release(0, 0);
        // Drops the steps counted during the hold; only what is logged after the release matters.
        Log();
        EngineLoop.Run(1);
        Assert.Equal("", Log());
    }

    UIButton AddStepper(Transform? parent = null)
    {
        var button = Add<UIButton>(100, 100, parent: parent);
        button.OnClick.Add(() => log.Add("click"));
        button.onPress.Add((isOn, step) => log.Add(isOn ? $"{step}" : "end"));
        EngineLoop.Step(Frame);
        return button;
    }

    [Fact]
    public void Overlapping_areas_answer_each_for_its_own_shape()
    {
        // Three squares of 100 side by side; the objects cover all of them.
        for (var i = 0; i < 3; i++)
        {
            var area = Add<PolygonArea>(300, 100);
            // The left edges are -150, -50 and 50, so clicks at -100, 0 and 100 fall into the
            // areas 0, 1 and 2, although the objects lie on top of each other.
            var left = i * 100 - 150;
            area.Name = "Chapter";
            area.Points = [new(left, -50), new(left + 100, -50), new(left + 100, 50), new(left, 50)];
            // The text is made inside the loop because the lambda would otherwise share i and log
            // 3 for all areas.
            var chapter = $"{i}";
            area.SceneObject.AddComponent<PolygonButton>().onClick = _ => log.Add(chapter);
        }
        EngineLoop.Step(Frame);
        Click(-100);
        Click();
        Click(100);
        Assert.Equal("0 1 2", Log());
    }

    [Theory]
    [InlineData(10, 53, 1)]
    [InlineData(20, 30, 0.7f)]
    public void A_price_button_fits_its_letters(int letters, float fontSize, float iconScale)
    {
        var button = Add<AdaptiveCostButton>(350, 100);
        button.Text_Desc = new SceneObject("a").AddComponent<Text>();
        button.Text_Cost = new SceneObject("b").AddComponent<Text>();
        button.Rect_Icon = new SceneObject("icon").Transform;
        button.Rect_Icon.Size = new(50);
        button.TotalWidth = 350;
        // The price "100" takes three letters, so both texts together have the given number: 10
        // keep size 53 and a full icon, 20 bring them down to 30 and 0.7.
        button.Init(new string('a', letters - 3), "100");
        Assert.Equal(fontSize, button.Text_Cost.FontSize);
        Assert.Equal(iconScale, button.Rect_Icon.LocalScale.X, 3);
    }
}
