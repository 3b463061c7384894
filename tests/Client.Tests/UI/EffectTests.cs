/*
 * Checks three effects over simulated time: a light trail that follows the pointer, particles that
 * gather at a target, and a timeline clip that reports its end when its scene is switched off. The
 * tests set the components up in code, let the engine run and then look at particle state or at
 * callbacks.
 */
using System.Numerics;
using Orvex.Engine;
using Orvex.UI;

/// <summary>Effects of windows, with the game's own templates where they matter.</summary>
public sealed class EffectTests : ShippedContentTest
{
    [Theory]
    [InlineData(1)]
    [InlineData(5)]
    public void A_trail_of_light_follows_the_finger_and_dies_out(int element)
    {
        var trail = new SceneObject("Hero").AddComponent<HangoverScript>();
        trail.pos = new SceneObject("Trail", trail.Transform).Transform;
        trail.InitData(element);
        PointerInput.Move(new(700, 1000));
        trail.OnPointerDown(new PointerEvent());
        Run(0.5f);
        var light = trail.pos.SceneObject.GetComponentBelow<Particles>()!;
        Assert.True(light.IsEmitting);
        // The position counts from the middle of the screen at (540, 960), so a pointer at (700,
        // 1000) gives (160, 40).
        Assert.Equal(new(160, 40, 0), trail.pos.Position);
        trail.OnPointerUp(new PointerEvent());
        Run(5);
        Assert.False(light.IsAlive);
    }

    [Fact]
    public void Gathered_particles_fly_to_their_target_and_tell_when_they_are_gone()
    {
        var sparks = new SceneObject("Sparks").AddComponent<Particles>();
        // Stopped while it is being set up. With a rate of 0 and a burst of 6, exactly six
        // particles are expected.
        sparks.Stop();
        sparks.Loop = false;
        sparks.Duration = 0.1f;
        sparks.Rate = 0;
        sparks.Burst = 6;
        sparks.Lifetime = new(1);
        var flight = sparks.SceneObject.AddComponent<ParMove>();
        var target = new SceneObject("Target");
        var arrived = 0;
        target.Transform.Position = new(500, 0, 0);
        flight.CallBack = () => arrived++;
        flight.SetTarget(target.Transform);
        flight.Play();
        // At 0.8 seconds the particles are still within their lifetime of one second and can be
        // counted; the next run takes them past it, and the callback must have come once.
        Run(0.8f);
        Assert.Equal(6, sparks.Count);
        Assert.All(sparks.All.ToArray(), static p => Assert.Equal(Vector2.Zero, p.Position));
        Run(1);
        Assert.Equal(1, arrived);
    }

    [Theory]
    [InlineData(1, "")]
    [InlineData(3, "told")]
    public void A_told_scene_reports_its_end_when_it_is_skipped_at_high_speed(float speed, string expected)
    {
        var log = "";
        MsgCallbackForVoid listener = () => log += "told";
        NotificationManager.Instance.Add(ApplicationCMD.PLAY_TIMELINE_END_EVENT, listener);
        var scene = new SceneObject("Scene");
        scene.AddComponent<TimelinePlayer>();
        scene.AddComponent<MyClipBehavior>().Start = 10;
        Run();
        Clock.TimeScale = speed;
        // The scene goes off long before the clip's start at 10. At speed 3 that still has to
        // report the end; at speed 1 it must stay silent.
        scene.SetActive(false);
        Run();
        // The manager is shared, so the listener is removed again, through the same delegate
        // variable that was added.
        NotificationManager.Instance.Remove(ApplicationCMD.PLAY_TIMELINE_END_EVENT, listener);
        Assert.Equal(expected, log);
    }
}
