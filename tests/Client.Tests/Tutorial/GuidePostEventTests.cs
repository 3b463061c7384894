/*
 * Checks what a full-screen catcher passes on to the widgets under it. A test adds its widgets
 * above the common button, calls Cover to lay the catcher on top, and then presses, moves or
 * releases. Button and witnesses write to one static log, so their order can be compared; the
 * constructor clears it because the list outlives each test's instance.
 */
using Orvex.Engine;

/// <summary>A touch on the catcher reaches what lies below it.</summary>
public sealed class GuidePostEventTests : WidgetTest
{
    static readonly List<string> log = [];

    readonly GameButton button;

    public GuidePostEventTests()
    {
        log.Clear();
        button = Add<GameButton>(200, 100);
        button.onEnableClick.Add(static () => log.Add("click"));
        button.onGuideClick.Add(static () => log.Add("guide"));
    }

    /// <summary>The catcher, above what was added so far.</summary>
    GuidePostEvent Cover()
    {
        var catcher = Add<GuidePostEvent>(1080, 1920);
        EngineLoop.Step(Frame);
        return catcher;
    }

    /// <summary>
    /// A plain plate hears the touch and lets it through to the button. The two blocking names stop
    /// it altogether, even for the witness itself. The catcher is switched off afterwards in each
    /// case.
    /// </summary>
    [Theory]
    [InlineData("Plate", "down up click guide")]
    [InlineData("ModalBlocker", "")]
    [InlineData("GameButton_BlackBg", "")]
    public void A_click_goes_through_until_something_stops_it(string name, string expected)
    {
        Add<Witness>(300, 300).SceneObject.Name = name;
        var catcher = Cover();
        Click();
        Assert.Equal((expected, false), (string.Join(' ', log), catcher.SceneObject.ActiveSelf));
    }

    [Fact]
    public void A_button_shows_the_press_and_is_clicked_once()
    {
        // The button's own animation is off, so the scale of 0.9 below comes from ButtonScale1.
        button.IsPlayAnim = false;
        button.SceneObject.AddComponent<ButtonScale1>();
        Cover();
        Press(0, 0);
        // Thirty frames let the scale settle while the pointer is held; nothing may be clicked
        // before the release.
        for (var i = 0; i < 30; i++)
            EngineLoop.Step(Frame);
        Assert.Equal((0.9f, 0), (button.Transform.LocalScale.X, log.Count));
        Release(0, 0);
        Assert.Equal(["click", "guide"], log);
    }

    [Fact]
    public void Toggles_before_the_button_are_switched_on()
    {
        // One toggle starts off and the other on. Both must end on, so the touch sets them instead
        // of flipping them.
        Toggle[] toggles = [Add<Toggle>(100, 100), Add<Toggle>(100, 100)];
        toggles[1].IsOn = true;
        Cover();
        Click();
        Assert.All(toggles, static t => Assert.True(t.IsOn));
        Assert.Equal(["click", "guide"], log);
    }

    [Fact]
    public void A_button_that_comes_after_the_press_is_not_clicked()
    {
        var catcher = Cover();
        Press(0, 0);
        Add<GameButton>(300, 300).onEnableClick.Add(static () => log.Add("other"));
        // The new button was added above the catcher, so the catcher is moved back to the top to
        // receive the release.
        catcher.Transform.SetAsLastSibling();
        Release(0, 0);
        // Neither button may fire: the new one was never pressed, and it covers the old one at the
        // release.
        Assert.Empty(log);
    }

    [Fact]
    public void A_building_gets_only_the_release()
    {
        // The same witness with a HomeScreenElement no longer hears the press, but the button
        // below is still clicked.
        Add<Witness>(300, 300).SceneObject.AddComponent<HomeScreenElement>();
        Cover();
        Click();
        Assert.Equal(["up", "click", "guide"], log);
    }

    [Fact]
    public void A_drag_scrolls_the_list_and_clicks_nothing()
    {
        var list = Add<ScrollViewLoop>(400, 400);
        var view = Add<Image>(400, 400, parent: list.Transform).Transform;
        view.SceneObject.Name = "Viewport";
        list.Viewport = view;
        // Content of 2000 in a view of 400 leaves plenty of room to scroll.
        list.Content = Add<Image>(400, 2000, parent: view).Transform;
        list.Horizontal = false;
        Cover();
        var start = list.Content.Position.Y;
        Press(0, 0);
        Move(0, 60);
        Move(0, 120);
        Assert.True(list.IsDragging);
        // The pointer moved 120 but only more than 40 is asked for, so the list may use up part of
        // the way to recognise the drag.
        Assert.True(list.Content.Position.Y > start + 40);
        Release(0, 120);
        // The button lies under the list, so an empty log shows that the drag did not end as a
        // click.
        Assert.Equal((false, 0), (list.IsDragging, log.Count));
    }

    sealed class Witness : Component, IPointerDown, IPointerUp
    {
        public void OnPointerDown(PointerEvent e) => log.Add("down");

        public void OnPointerUp(PointerEvent e) => log.Add("up");
    }
}
