/*
 * Checks how presses, moves and releases become clicks and drags, and which object hears of them.
 * The constructor lays a button of 100 units on a list of 400 in the middle of the canvas; their
 * components write what they hear into a static log, cleared for each test. PointerInput and
 * KeyInput only take the input in, and EngineLoop.Step delivers it, so the frames in between set
 * both order and time. Many tests concern views that have just opened or closed under the pointer,
 * where a tap too soon must not reach the wrong one.
 */
using System.Numerics;
using Orvex.Engine;

namespace Kettlehelm.Engine.Tests;

public class PointerTests : EngineTest
{
    static readonly List<string> log = [];

    class Presser : Component, IPointerDown, IPointerUp, IPointerClick
    {
        public void OnPointerDown(PointerEvent e) => log.Add(Name + " down");

        public void OnPointerUp(PointerEvent e) => log.Add(Name + " up");

        public void OnPointerClick(PointerEvent e) => log.Add(Name + " click");
    }

    class Dragger : Component, IBeginDrag, IDrag, IEndDrag
    {
        public void OnBeginDrag(PointerEvent e) => log.Add(Name + " begin");

        public void OnDrag(PointerEvent e) => log.Add($"{Name} drag {e.Delta.X}");

        public void OnEndDrag(PointerEvent e) => log.Add(Name + " end");
    }

    readonly Transform root;
    readonly Transform list;
    readonly Transform button;

    public PointerTests()
    {
        log.Clear();
        root = new SceneObject("root").Transform;
        root.SceneObject.AddComponent<Canvas>();
        root.SceneObject.AddComponent<CanvasRaycaster>();
        root.SceneObject.AddComponent<CanvasScaler>();
        list = Area("list", root, 400);
        list.SceneObject.AddComponent<Dragger>();
        button = Area("button", list, 100);
        button.SceneObject.AddComponent<Presser>();
        // A frame of no length lets the scaler and the layout settle before a test presses
        // anything.
        EngineLoop.Step(0);
    }

    /// <summary>
    /// The image makes the area something a pointer can hit, even if no component on it listens.
    /// </summary>
    static Transform Area(string name, Transform parent, float size)
    {
        var transform = new SceneObject(name, parent).Transform;
        transform.Size = new(size, size);
        transform.SceneObject.AddComponent<Image>();
        return transform;
    }

    static readonly Vector2 middle = new(540, 960);

    /// <summary>
    /// Each phase gets a frame of its own, so a drag can begin before the release. With equal
    /// points it is a slow click.
    /// </summary>
    static void Play(Vector2 from, Vector2 to)
    {
        PointerInput.Press(from);
        EngineLoop.Step(0.1f);
        PointerInput.Move(to);
        EngineLoop.Step(0.1f);
        PointerInput.Release(to);
        EngineLoop.Step(0.1f);
    }

    /// <summary>
    /// A tap takes two frames of 0.01 seconds. The tests of waiting times rely on it being this
    /// short.
    /// </summary>
    static void Tap(Vector2 point)
    {
        PointerInput.Press(point);
        EngineLoop.Step(0.01f);
        PointerInput.Release(point);
        EngineLoop.Step(0.01f);
    }

    [Fact]
    public void A_click_reaches_the_button_and_a_drag_is_the_lists()
    {
        Play(middle, middle + new Vector2(5, 0));
        Assert.Equal(["button down", "button up", "button click"], log);
        log.Clear();
        Play(middle, middle + new Vector2(30, 0));
        // The button is released as soon as the list takes over the drag, and it gets no click for
        // that press.
        Assert.Equal(["button down", "list begin", "button up", "list drag 30", "list end"], log);
    }

    [Fact]
    public void A_hand_trembles_by_pixels_of_the_window_however_small_that_is()
    {
        // The window is now half as wide and high as the layout, so 18 and 22 units are 9 and 11
        // pixels, on either side of the threshold.
        Screen.SetPixelSize(540, 960);
        Play(middle, middle + new Vector2(18, 0));
        Assert.Equal("button click", log[^1]);
        log.Clear();
        Play(middle, middle + new Vector2(22, 0));
        Assert.Equal("list end", log[^1]);
    }

    [Fact]
    public void The_threshold_goes_with_the_window_to_a_display_of_another_scale()
    {
        // At twice the dpi the threshold doubles as well, so the same 15 units are a tremble here
        // and a drag at 160.
        Screen.Dpi = 320;
        Play(middle, middle + new Vector2(15, 0));
        Assert.Equal("button click", log[^1]);
        Screen.Dpi = 160;
        Play(middle, middle + new Vector2(15, 0));
        Assert.Equal("list end", log[^1]);
    }

    [Fact]
    public void A_drag_begins_with_all_of_its_way()
    {
        PointerInput.Press(middle);
        PointerInput.Move(middle + new Vector2(9, 0));
        PointerInput.Move(middle + new Vector2(12, 4));
        EngineLoop.Step(0.1f);
        // The first drag event carries the whole 12 units since the press, not just the 3 of the
        // move that crossed the threshold.
        Assert.Equal("list drag 12", log[^1]);
    }

    [Fact]
    public void A_slider_follows_the_first_pixel()
    {
        var slider = Area("slider", root, 100).SceneObject.AddComponent<Slider>();
        slider.Fill = Area("fill", slider.Transform, 100);
        EngineLoop.Step(0);
        Play(middle, middle + new Vector2(4, 0));
        // The press falls on the middle of the 100 units, and 4 more give 0.54. Such a short way
        // would not start a drag on the list.
        Assert.Equal(0.54f, slider.Value, 3);
    }

    [Fact]
    public void Only_who_asks_for_them_hears_of_the_other_buttons()
    {
        foreach (var other in new[] { PointerButton.Right, PointerButton.Middle })
        {
            PointerInput.Press(middle, other);
            EngineLoop.Step(0.1f);
            PointerInput.Move(middle + new Vector2(30, 0));
            EngineLoop.Step(0.1f);
            PointerInput.Release(middle, other);
            EngineLoop.Step(0.1f);
        }
        Assert.Empty(log);
        button.SceneObject.AddComponent<AnyButton>();
        PointerInput.Press(middle, PointerButton.Right);
        EngineLoop.Step(0.1f);
        Assert.Equal(["button down"], log);
    }

    /// <summary>
    /// It brings no handlers; its interface only marks the object as willing to hear of all
    /// buttons.
    /// </summary>
    class AnyButton : Component, IAnyButton;

    /// <summary>
    /// A view is a cover with a raycaster of its own. After it closes, what lay behind waits for a
    /// little under half a second, or less if the cover was a way back. A tap far enough away, or
    /// one within the same view, gets through.
    /// </summary>
    [Theory]
    [InlineData("view", 0.3f, 0, false)]
    [InlineData("view", 0.3f, 90, true)]
    [InlineData("view", 0.5f, 0, true)]
    [InlineData("view with a way back", 0.1f, 0, false)]
    [InlineData("view with a way back", 0.3f, 0, true)]
    [InlineData("part of the same view", 0.1f, 0, true)]
    public void The_second_half_of_a_double_tap_doesnt_reach_what_lay_behind(string kind, float pause, float away, bool isReached)
    {
        var cover = Area("cover", root, 400);
        if (kind.StartsWith("view", StringComparison.Ordinal))
            cover.SceneObject.AddComponent<CanvasRaycaster>();
        if (kind.EndsWith("back", StringComparison.Ordinal))
            cover.SceneObject.AddComponent<WayBack>();
        // The cover has to be old enough, or its own opening would hold back the first tap.
        EngineLoop.Step(1);
        cover.SceneObject.AddComponent<Button>().OnClick.Add(() => cover.SceneObject.SetActive(false));
        Tap(middle);
        EngineLoop.Step(pause);
        // Going half the way on both axes gives about 64 units of distance for 90 while staying on
        // the button, which reaches only 50 to each side.
        Tap(middle + new Vector2(away / 2, away / 2));
        Assert.Equal(isReached, log.Contains("button click"));
    }

    /// <summary>
    /// The cases fit two limits. On the same spot about 0.5 seconds must have passed since the
    /// first press: 0.15 held + 0.4 pause is enough, 0.45 is not. On any spot the window must have
    /// been open for about 0.2 seconds, so after a hold of 0.6 a pause of 0.15 is still too short.
    /// </summary>
    [Theory]
    [InlineData("stays", 0, 0.45f, 0, false)]
    [InlineData("stays", 0, 0.55f, 0, true)]
    [InlineData("stays", 0, 0.25f, 90, true)]
    [InlineData("stays", 0, 0.15f, 90, false)]
    [InlineData("stays", 0.15f, 0.4f, 0, true)]
    [InlineData("stays", 0.6f, 0.15f, 0, false)]
    [InlineData("stays", 0.6f, 0.25f, 0, true)]
    [InlineData("goes", 0, 0.45f, 0, false)]
    [InlineData("goes, as a way back does", 0, 0.45f, 0, false)]
    [InlineData("goes, as a way back does", 0, 0.55f, 0, true)]
    public void The_second_half_of_a_double_tap_doesnt_reach_what_the_first_has_brought(
        string opener,
        float held,
        float pause,
        float away,
        bool isReached
    )
    {
        var window = Window();
        var from = Area("opener", root, 300).SceneObject;
        from.AddComponent<CanvasRaycaster>();
        if (opener.EndsWith("back does", StringComparison.Ordinal))
            from.AddComponent<WayBack>();
        from.AddComponent<Button>()
            .OnClick.Add(() =>
            {
                window.SetActive(true);
                from.SetActive(opener == "stays");
            });
        // The window was made before the opener and would lie beneath it.
        window.Transform.SetAsLastSibling();
        EngineLoop.Run(1);
        PointerInput.Press(middle);
        EngineLoop.Run(held);
        PointerInput.Release(middle);
        EngineLoop.Run(pause);
        Tap(middle + new Vector2(away, 0));
        Assert.Equal(isReached, log.Contains("window click"));
    }

    /// <summary>
    /// After a key the wait is about 0.2 seconds, and about 0.7 if the view asks for care.
    /// </summary>
    [Theory]
    [InlineData(false, 0.15f, false)]
    [InlineData(false, 0.25f, true)]
    [InlineData(true, 0.65f, false)]
    [InlineData(true, 0.75f, true)]
    public void What_a_key_has_opened_takes_a_press_soon_unless_it_asks_for_care(bool asksForCare, float pause, bool isReached)
    {
        var window = Window();
        window.GetComponent<CanvasRaycaster>()!.AsksForCare = asksForCare;
        // The window opens within the key press, which is what ties the opening to the key.
        KeyInput.Pressed += _ => window.SetActive(true);
        PointerInput.Move(middle);
        EngineLoop.Run(1);
        KeyInput.Press(Key.Escape);
        EngineLoop.Run(pause);
        Tap(middle);
        Assert.Equal(isReached, log.Contains("window click"));
    }

    [Fact]
    public void What_opens_while_a_key_is_held_has_come_by_itself()
    {
        var window = Window();
        PointerInput.Move(middle);
        // Presses without a release are the repeats of a held key. They must not count as the
        // cause of what opens later, or the half second below would be long enough for the tap.
        for (var repeats = 0; repeats < 30; repeats++)
        {
            KeyInput.Press(Key.A);
            EngineLoop.Step(0.05f);
        }
        window.SetActive(true);
        EngineLoop.Run(0.5f);
        Tap(middle);
        Assert.Empty(log);
    }

    /// <summary>
    /// The limit runs from the first tap of a series, not from the latest. At 0.27 and 0.54 seconds
    /// a tap still belongs to it, at 0.81 no more; with the longer pause each third tap, at 1.24,
    /// begins a new series.
    /// </summary>
    [Theory]
    [InlineData(0.6f, new[] { false, true, false, true })]
    [InlineData(0.25f, new[] { false, true, true, false })]
    public void Who_goes_on_tapping_is_heard_again(float pause, bool[] secondHalves)
    {
        EngineLoop.Run(1);
        // The values of the array only set the number of taps; each element makes one as the
        // comparison goes along.
        Assert.Equal(secondHalves, secondHalves.Select(_ => IsNextASecondHalf()));

        bool IsNextASecondHalf()
        {
            Tap(middle);
            EngineLoop.Run(pause);
            return PointerInput.IsSecondHalf;
        }
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(90, true)]
    public void A_tap_doesnt_reach_what_has_opened_by_itself_a_moment_ago(float away, bool isAimed)
    {
        var window = Window();
        // The pointer rests here while the window appears, and the distance of the later tap is
        // measured from this place.
        PointerInput.Move(middle);
        EngineLoop.Run(1);
        window.SetActive(true);
        EngineLoop.Run(0.1f);
        Tap(middle + new Vector2(away, 0));
        // After 0.1 seconds even a tap elsewhere is too early, and the button beneath the window
        // doesn't get it either.
        Assert.Empty(log);
        window.SetActive(false);
        PointerInput.Move(middle);
        EngineLoop.Run(1);
        window.SetActive(true);
        EngineLoop.Run(0.65f);
        Tap(middle + new Vector2(away, 0));
        // At 0.65 seconds only the pointer that went somewhere else counts as aimed; on the old
        // spot the wait lasts about 0.7, which the next tap has behind it.
        Assert.Equal(isAimed, log.Contains("window click"));
        EngineLoop.Run(0.1f);
        Tap(middle);
        Assert.Contains("window click", log);
    }

    [Fact]
    public void A_press_counts_from_when_it_happened_and_a_view_from_when_it_could_be_seen()
    {
        var window = Window();
        EngineLoop.Run(1);
        // Coming right after a tap, the window counts as its answer, so the short wait applies and
        // not the one for views that come by themselves.
        Tap(middle);
        log.Clear();
        window.SetActive(true);
        // One long frame: the window is open from its start but can't be seen before its end.
        EngineLoop.Step(2);
        // The press is dated into the middle of that frame, before the window could be seen, so it
        // isn't meant for it.
        PointerInput.Press(middle, time: Clock.RealTime - 1);
        EngineLoop.Step(0.01f);
        PointerInput.Release(middle);
        EngineLoop.Run(0.1f);
        Tap(middle);
        // Only about 0.1 seconds have passed since the window was first seen, although it has been
        // active for more than two.
        Assert.Empty(log);
        EngineLoop.Run(0.3f);
        Tap(middle);
        Assert.Equal(["window click"], log);
    }

    [Fact]
    public void A_list_that_has_just_opened_can_be_dragged_at_once()
    {
        var rows = Area("rows", Window().Transform, 300);
        var list = rows.Parent!.SceneObject.AddComponent<ScrollRect>();
        list.Content = rows;
        rows.SceneObject.AddComponent<Place>();
        EngineLoop.Run(1);
        Tap(middle);
        log.Clear();
        list.SceneObject.SetActive(true);
        // A tap on the same spot would still be too early now; a drag is not held back.
        EngineLoop.Run(0.3f);
        PointerInput.Press(middle);
        EngineLoop.Step(0.1f);
        PointerInput.Move(middle + new Vector2(30, 0));
        EngineLoop.Step(0.1f);
        Assert.True(list.IsDragging);
        PointerInput.Release(middle + new Vector2(30, 0));
        EngineLoop.Step(0.1f);
        Assert.False(list.IsDragging);
        // The rows hear of the press once, with the place where the finger went down and not where
        // the drag began.
        Assert.Equal([$"pressed at {middle}"], log);
    }

    class Place : Component, IPointerDown
    {
        public void OnPointerDown(PointerEvent e) => log.Add($"pressed at {e.Position}");
    }

    /// <summary>It doesn't show yet.</summary>
    SceneObject Window()
    {
        var window = Area("window", root, 400).SceneObject;
        window.AddComponent<CanvasRaycaster>();
        window.AddComponent<Button>().OnClick.Add(() => log.Add("window click"));
        window.SetActive(false);
        return window;
    }

    [Fact]
    public void What_lies_on_top_takes_the_click()
    {
        var cover = Area("cover", root, 50);
        Play(middle, middle);
        // The cover has no handlers, yet its image stops the press from reaching the button.
        Assert.Empty(log);
        cover.SceneObject.GetComponent<Image>()!.RaycastTarget = false;
        Play(middle, middle);
        Assert.Equal(3, log.Count);
        log.Clear();
        var window = new SceneObject("window", root).Transform;
        // As first sibling the window would lie at the very bottom; only the sorting order of its
        // canvas lifts it above the rest.
        window.SetAsFirstSibling();
        window.SceneObject.AddComponent<Canvas>().OverrideSorting = true;
        window.SceneObject.GetComponent<Canvas>()!.SortingOrder = 20;
        window.SceneObject.AddComponent<CanvasRaycaster>();
        Area("plate", window, 300);
        Play(middle, middle);
        Assert.Empty(log);
        // A canvas that is switched off no longer takes presses, so all three calls reach the
        // button again.
        window.SceneObject.GetComponent<Canvas>()!.Enabled = false;
        EngineLoop.Step(0.5f);
        Play(middle, middle);
        Assert.Equal(3, log.Count);
    }

    [Fact]
    public void A_press_and_a_release_between_two_frames_are_still_a_click()
    {
        PointerInput.Press(middle);
        PointerInput.Release(middle);
        EngineLoop.Step(0.1f);
        // The release is kept for the following frame, so that nobody misses the moment the
        // pointer was down.
        Assert.True(PointerInput.WentDown && !PointerInput.WentUp);
        EngineLoop.Step(0.1f);
        Assert.Equal("button click", log[^1]);
    }

    [Fact]
    public void Each_finger_has_its_own_way()
    {
        PointerInput.Press(middle, pointer: 1);
        // The second finger lies beside the button, on the list alone, so only the first one
        // causes a "button up".
        PointerInput.Press(middle + new Vector2(100, 0), pointer: 2);
        EngineLoop.Step(0.1f);
        Assert.Equal(2, PointerInput.TouchCount);
        log.Clear();
        PointerInput.Move(middle + new Vector2(120, 0), 2);
        PointerInput.Move(middle + new Vector2(-30, 0), 1);
        EngineLoop.Step(0.1f);
        // The fingers are served in the order of their moves, and each drag carries only its own
        // distance.
        Assert.Equal(["list begin", "list drag 20", "list begin", "button up", "list drag -30"], log);
        Assert.Equal(middle + new Vector2(-30, 0), PointerInput.Position);
    }

    [Fact]
    public void An_object_may_destroy_itself_in_its_click()
    {
        button.SceneObject.AddComponent<SelfDestroyer>();
        Play(middle, middle);
        Assert.True(button == null);
    }

    class SelfDestroyer : Component, IPointerClick
    {
        /// <summary>
        /// The object goes while its click is still being handed out, so the engine must not rely
        /// on it afterwards.
        /// </summary>
        public void OnPointerClick(PointerEvent e) => DestroyNow(SceneObject);
    }
}
