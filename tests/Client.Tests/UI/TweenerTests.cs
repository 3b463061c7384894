/*
 * Checks how tweens spend their time: delay, run, pause, way back, and restart from their own end
 * callback. Each test builds a tween on the canvas of WidgetTest and lets EngineLoop.Run pass the
 * time.
 */
using Orvex.Engine;

/// <summary>The self-timed animations that templates carry.</summary>
public class TweenerTests : WidgetTest
{
    /// <summary>
    /// X goes from 0 to 100, so it reads as the percentage done.
    /// </summary>
    UTweenPosition AddPosition()
    {
        var tween = Add<UTweenPosition>(10, 10);
        tween.from = new(0, 0, 0);
        tween.to = new(100, 0, 0);
        tween.m_local = true;
        return tween;
    }

    float X(UTweener tween) => tween.Transform.LocalPosition.X;

    [Fact]
    public void A_run_waits_moves_and_ends_exactly_on_its_end()
    {
        var tween = AddPosition();
        tween.m_delay = 0.5f;
        tween.m_duration = 1;
        tween.Play();
        EngineLoop.Run(0.5f);
        Assert.Equal(0, X(tween), 3);
        EngineLoop.Run(0.5f);
        // Half of the one second has passed after the delay. The range leaves room for a frame
        // more or less.
        Assert.InRange(X(tween), 48, 53);
        tween.Pause();
        EngineLoop.Run(3);
        tween.Resume();
        // The 3 s of the pause don't count: 0.5 s are left, and 0.6 s overshoot them, yet X must
        // be exactly 100.
        EngineLoop.Run(0.6f);
        Assert.Equal(100, X(tween));
        Assert.False(tween.Enabled);
        tween.PlayBackward();
        Assert.Equal(100, X(tween));
        EngineLoop.Run(2);
        Assert.Equal(0, X(tween));
    }

    [Fact]
    public void A_run_started_by_the_end_of_another_goes_on()
    {
        var tween = AddPosition();
        var ends = 0;
        tween.onFinished = () =>
        {
            // The restart happens inside the callback. A tween that switched itself off after
            // calling it would lose the new run, and ends would stay at 1.
            if (++ends < 3)
                tween.Play();
        };
        tween.Play();
        EngineLoop.Run(4);
        Assert.Equal(3, ends);
    }

    [Fact]
    public void A_fade_leaves_out_the_named_graphics()
    {
        var plate = Add<Image>(10, 10);
        var icon = Add<Image>(10, 10, parent: plate.Transform);
        var badge = Add<Image>(10, 10, parent: plate.Transform);
        badge.Name = "Badge";
        var fade = plate.SceneObject.AddComponent<UTweenAlpha>();
        fade.from = 1;
        fade.to = 0;
        fade.filterNames = ["Badge"];
        fade.Play();
        EngineLoop.Run(1.1f);
        // The fade sits on the plate but reaches its children, except those whose name is in the
        // filter.
        Assert.Equal((0, 1), (icon.Color.A, badge.Color.A));
    }
}
