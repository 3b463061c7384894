/*
 * Drives the map's camera through simulated pointers and reads the outcome from the map's own
 * position and scale. The constructor puts a 4000 x 4000 background on the canvas, hands its
 * transform to the camera and opens it at zoom 1.5, the starting point of all the numbers below.
 * Press, Move and Release count from the middle of the screen, whereas PointerInput takes screen
 * pixels, where the middle is (540, 960). Gliding, springing and zooming take time, so the tests
 * let the engine run before they read the result.
 */
using System.Numerics;
using Orvex.Engine;

/// <summary>The home's map: zoom 1.4 to 2.4, dragged with a mouse or two fingers.</summary>
public class ScreenMoveCtlTests : WidgetTest
{
    readonly Transform map;
    readonly ScreenMoveCtl camera;

    public ScreenMoveCtlTests()
    {
        map = Add<HomeScreenBg>(4000, 4000).Transform;
        camera = new(map, new(1.4f, 2.4f), new(-600, 600), new(-400, 350), 1.5f);
        camera.SetScale(1.5f);
        camera.OnOpen();
        EngineLoop.Step(Frame);
    }

    Vector2 Shown => new(map.LocalPosition.X, map.LocalPosition.Y);

    /// <summary>
    /// Presses and moves in steps of at most the given length, but does not release, so the caller
    /// decides when and whether the finger lifts. The last step is cut to what remains: from 0 to
    /// 200 it moves to 0, 10 and so on up to 190, then to 200.
    /// </summary>
    void Drag(float fromX, float toX, float step = 10)
    {
        Press(fromX, 0);
        for (var x = fromX; MathF.Abs(toX - x) > 0.5f; x += MathF.CopySign(MathF.Min(step, MathF.Abs(toX - x)), toX - x))
            Move(x, 0);
        Move(toX, 0);
    }

    [Fact]
    public void The_ranges_grow_with_the_zoom()
    {
        // At zoom 1.5 each limit is 1.845 times the one given: 600 becomes 1107, 400 becomes 738
        // and 350 becomes 645.75. The outer range is half as wide again: 1107 x 1.5 = 1660.5.
        Assert.Equal(new(-1107, 1107), camera.XRange);
        Assert.Equal(-738, camera.YRange.X, 2);
        Assert.Equal(645.75f, camera.YRange.Y, 2);
        Assert.Equal(1660.5f, camera.XOuterRange.Y, 2);
    }

    [Fact]
    public void The_map_stays_under_the_finger_and_glides_on_when_it_is_flung()
    {
        Drag(0, 200);
        Assert.Equal(200, Shown.X, 0);
        Release(200, 0);
        EngineLoop.Run(0.1f);
        // Released at 200 while still in motion, the map must have glided at least 30 further
        // after a tenth of a second.
        Assert.True(Shown.X > 230);
        EngineLoop.Run(3);
        var rest = Shown.X;
        EngineLoop.Run(1);
        Assert.Equal(rest, Shown.X);
    }

    /// <summary>
    /// The two heights aim the same click at the bare ground and at the chapter. The chapter is
    /// wide enough to lie under x = 0 although the map has slid to the right.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(100)]
    public void A_press_that_stops_a_flung_map_clicks_neither_the_ground_nor_a_chapter(float y)
    {
        var clicks = 0;
        map.GetComponent<HomeScreenBg>()!.OnClick = _ => clicks++;
        var chapter = Add<PolygonArea>(1000, 100, y: 100, parent: map);
        chapter.Points = [new(-500, -50), new(500, -50), new(500, 50), new(-500, 50)];
        chapter.SceneObject.AddComponent<PolygonButton>().onClick = _ => clicks++;
        GlobalConstants.ScreenMoveCtl = camera;
        Drag(0, 200);
        Release(200, 0);
        EngineLoop.Run(0.1f);
        Click(0, y);
        var stopped = Shown.X;
        EngineLoop.Run(1);
        // The click that catches the gliding map stops it and counts for nothing; the one after
        // it, on a resting map, counts once.
        Assert.Equal((stopped, 0), (Shown.X, clicks));

        Click(0, y);
        GlobalConstants.ScreenMoveCtl = null;
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void A_map_held_still_before_it_is_let_go_stays_there()
    {
        Drag(0, 200);
        // The pause uses up the speed of the drag, so the release flings nothing.
        EngineLoop.Run(0.2f);
        Release(200, 0);
        EngineLoop.Run(1);
        Assert.Equal(200, Shown.X, 0);
    }

    [Fact]
    public void Beyond_its_range_it_resists_and_springs_back()
    {
        // Puts the map right on its upper limit, so the whole drag of 300 goes beyond it. Only
        // about a third of that way is shown, 80 to 110.
        camera.Point = new(1107, 0);
        camera.UpdatePosition(false, false);
        Drag(0, 300);
        Assert.InRange(Shown.X, 1107 + 80, 1107 + 110);
        Release(300, 0);
        EngineLoop.Run(3);
        Assert.Equal(1107, Shown.X, 0);
    }

    [Fact]
    public void A_press_on_a_window_never_moves_the_map()
    {
        Add<GameButton>(200, 200);
        // The drag begins on the button and ends 300 beyond its edge. Where the press began
        // decides, so the map stays even then.
        Drag(0, 400);
        Release(400, 0);
        EngineLoop.Run(1);
        Assert.Equal(Vector2.Zero, Shown);
        // Nor does a later press find the map still held.
        Press(0, 0);
        Assert.False(ScreenMoveCtl.isElementOperate);
        Release(0, 0);
    }

    [Fact]
    public void A_place_of_the_map_is_clicked_only_if_it_still_lies_there()
    {
        var clicks = 0;
        Add<HomeScreenElement>(200, 200, parent: map).SetClickEvent(_ => clicks++);
        Click();
        Press(0, 0);
        // The new button covers the place between press and release, so the release no longer
        // clicks the element and the count stays at 1.
        Add<Button>(400, 400);
        Release(0, 0);
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void The_wheel_zooms_around_the_pointer_within_the_range()
    {
        PointerInput.Move(new(840, 960));
        EngineLoop.Step(Frame);
        // Screen x 840 is 300 right of the middle. The map point lying there is remembered and
        // must still be there after the zoom.
        var under = map.ToLocal(new(300, 0, 0));
        Scroll(840, 1);
        // One frame shows only part of the zoom; the full notch leads to 1.605, which is 1.07
        // times 1.5.
        Assert.InRange(camera.CurrentScale, 1.51f, 1.6f);
        EngineLoop.Run(1);
        Assert.Equal(1.605f, camera.CurrentScale, 3);
        Assert.Equal(300, map.ToWorld(under).X, 0);
        for (var i = 0; i < 20; i++)
            Scroll(840, 1);
        EngineLoop.Run(1);
        Assert.Equal(2.4f, camera.CurrentScale, 3);

        // An image at x = 300 now lies under the pointer and keeps the wheel from the map.
        Add<Image>(200, 200, 300);
        Scroll(840, -1);
        EngineLoop.Run(1);
        Assert.Equal(2.4f, camera.CurrentScale, 3);
    }

    static void Scroll(float x, float notches)
    {
        PointerInput.Scroll(new(x, 960), new(0, notches));
        EngineLoop.Step(Frame);
    }

    [Fact]
    public void Two_fingers_zoom_and_one_that_stays_drags_on_without_a_jump()
    {
        Finger(PointerInput.Press, 1, 440);
        Finger(PointerInput.Press, 2, 640);
        for (var spread = 0; spread <= 200; spread += 20)
        {
            PointerInput.Move(new(440 - spread, 960), 1);
            PointerInput.Move(new(640 + spread, 960), 2);
            EngineLoop.Step(Frame);
        }
        // The gap between the fingers grows from 200 to 600, but the zoom only from 1.5 to 2.1, so
        // it does not follow the ratio of the gaps. The middle stays at 540, so the map does not
        // shift.
        Assert.Equal(2.1f, camera.CurrentScale, 2);
        Assert.Equal(0, Shown.X, 0);
        Finger(PointerInput.Release, 1, 240);
        PointerInput.Move(new(860, 960), 2);
        EngineLoop.Step(Frame);
        // The remaining finger went from 840 to 860, and the map follows by just these 20, not by
        // the way from the old middle.
        Assert.Equal(20, Shown.X, 0);
        Finger(PointerInput.Release, 2, 860);

        static void Finger(Action<Vector2, PointerButton, int, double?> act, int finger, float x)
        {
            act(new(x, 960), PointerButton.Left, finger, null);
            EngineLoop.Step(Frame);
        }
    }

    [Fact]
    public void While_the_screen_moves_the_map_wheel_and_finger_wait()
    {
        Scroll(540, 1);
        // The glide replaces the zoom begun by the notch before it, and the notch and drag after
        // it are ignored, so it ends exactly at its goal.
        camera.GlideTo(1.5f, new(300, 0), isSmooth: true, isFreeThen: true);
        Scroll(540, 1);
        Drag(0, 200);
        EngineLoop.Run(0.6f);
        Assert.Equal((1.5f, new(300, 0)), (map.LocalScale.X, Shown));
        Move(240, 0);
        // The finger is still down from the drag. Once the glide has ended it takes hold where it
        // is, so only the way from 200 to 240 counts: 300 + 40 = 340.
        Assert.Equal(340, Shown.X, 0);
        Release(240, 0);
        // Without isSmooth the jump is done at once, and without isFreeThen the map stays locked,
        // so the notch after it changes nothing.
        camera.GlideTo(2, default, isSmooth: false, isFreeThen: false);
        Scroll(540, 1);
        Assert.Equal((2, default), (map.LocalScale.X, Shown));
    }

    [Fact]
    public void A_glide_calls_back_once_and_only_the_last_one()
    {
        var log = "";
        camera.SkipMoveTo(new(300, 0), () => log += "a", 10);
        EngineLoop.Run(0.1f);
        Assert.InRange(Shown.X, 50, 290);
        // Replaces the first glide midway; its callback is dropped with it, so "a" must not appear
        // in the log.
        camera.SkipMoveTo(new(-300, 100), () => log += "b", 10);
        EngineLoop.Run(2);
        Assert.Equal(new(-300, 100), Shown);
        Assert.Equal("b", log);
    }
}
