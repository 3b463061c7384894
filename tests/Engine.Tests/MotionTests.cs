/*
 * Checks what moves by itself over time: clips that animate objects and call methods, figures made
 * of jointed parts, and particles. Each test builds one object, starts it and runs the engine in
 * steps of 0.1 seconds or, where a single pose is enough, reads it without a frame. Expected
 * values follow from the time run so far, so a changed step or duration changes them too.
 */
using System.Numerics;
using Orvex.Engine;

namespace Kettlehelm.Engine.Tests;

public class MotionTests : EngineTest
{
    /// <summary>
    /// The clip finds these methods by the names in its events, so renaming one means changing the
    /// clip's text as well.
    /// </summary>
    public class Listener : Component
    {
        public List<string> Heard = [];

        public void Landed() => Heard.Add("landed");

        public void Said(string? word) => Heard.Add("said " + word);
    }

    [Fact]
    public void A_clip_moves_its_objects_calls_operations_and_hands_over()
    {
        var obj = new SceneObject("figure");
        var listener = obj.AddComponent<Listener>();
        var arm = new SceneObject("arm", obj.Transform).Transform;
        arm.AnchoredPosition = new(5, 0);
        var player = obj.AddComponent<ClipPlayer>();
        player.Clips =
        [
            new(
                "wave",
                1,
                loop: false,
                [new("arm", ClipProperty.X, new(new(0, 0, Ease.Linear), new(1, 10)))],
                [new(0.5f, "Landed"), new(1, "Said", "bye")]
            )
            {
                // The follower starts when this clip ends, without another call of Play.
                Next = "rest",
            },
            new("rest", 1, loop: true, [new("arm", ClipProperty.X, new(new CurveKey(0, 0)))], []),
        ];
        Assert.False(player.Play("unknown"));
        Assert.True(player.Play("wave"));
        EngineLoop.Run(0.3f, 0.1f);
        // The track adds to the place the arm had before: 5 + 0.3 × 10 = 8.
        Assert.Equal(8, arm.AnchoredPosition.X, 3);
        Assert.Empty(listener.Heard);
        EngineLoop.Run(0.9f, 0.1f);
        // The run passes the end at 1 second; the event lying exactly there must still be heard
        // before the next clip takes over.
        Assert.Equal(["landed", "said bye"], listener.Heard);
        Assert.Equal(("rest", 5f), (player.Current!.Name, arm.AnchoredPosition.X));
    }

    [Fact]
    public void A_clip_sets_a_number_of_a_component()
    {
        var bar = new SceneObject("Bar");
        var image = bar.AddComponent<Image>();
        var player = bar.AddComponent<ClipPlayer>();
        // The empty name addresses the player's own object, and Field names the number to set.
        ClipTrack emptying = new("", ClipProperty.Value, new([new(0, 1), new(1, 0)]), Field: nameof(Image.FillAmount));
        player.Clips.Add(new("empty", 1, false, [emptying], []));

        player.Play("empty", from: 0.5f);

        // No frame has run: Play itself applies the clip at the given time, halfway from 1 to 0.
        Assert.Equal(0.5f, image.FillAmount, 0.01f);
    }

    [Fact]
    public void A_figure_plays_once_or_for_ever_and_tells_its_moments()
    {
        FigureDescription description = new(
            "knight",
            100,
            190,
            [new("waist", null, 0, 50), new("head", "waist", 0, 50)],
            [new("head", "head", "head")],
            [
                new("idle", 1, true, [new("head", JointProperty.Angle, [0, 0, 1, 90])]),
                new("attack", 0.5f, false, [], new() { ["hit"] = 0.3f }),
            ]
        );
        var figure = new SceneObject().AddComponent<Figure>();
        var log = new List<string>();
        figure.Completed += log.Add;
        figure.Reached += log.Add;
        // Writing and reading back puts the stored form to the test along with the playing.
        figure.Data = new(FigureData.Read(FigureData.Write(description)), static _ => null);
        EngineLoop.Run(1.5f, 0.1f);
        // Nobody called Play, so the figure began with "idle" by itself. It also passed that
        // loop's end without reporting it as completed, as the log below shows.
        Assert.Equal("idle", figure.CurrentMove);
        figure.Play("attack");
        EngineLoop.Run(2, 0.1f);
        Assert.Equal(["hit", "attack"], log);

        var pose = new Matrix3x2[2];
        figure.Data.Pose("idle", 1, pose);
        // Two offsets of 50 put the head at 100. At time 1 the loop's last key holds rather than
        // its first: turned by 90 degrees, the unit X vector points up to 101.
        Assert.True(Vector2.Distance(new(0, 100), pose[1].Translation) < 0.001f);
        Assert.True(Vector2.Distance(new(0, 101), Vector2.Transform(Vector2.UnitX, pose[1])) < 0.001f);
    }

    [Fact]
    public void Particles_come_at_their_rate_and_die_of_age()
    {
        var particles = new SceneObject().AddComponent<Particles>();
        particles.Rate = 10;
        particles.Duration = 1;
        particles.Loop = false;
        particles.Burst = 5;
        particles.Lifetime = new(0.5f, 0.5f);
        particles.Play();
        EngineLoop.Run(0.2f, 0.1f);
        // Five come at once and up to two more in 0.2 seconds at ten a second; the lower bound
        // allows for rounding.
        Assert.InRange(particles.Count, 6, 7);
        EngineLoop.Run(1, 0.1f);
        Assert.False(particles.IsEmitting);
        EngineLoop.Run(0.6f, 0.1f);
        // After 1.8 seconds even a particle born at the very end of the emission, at 1, has
        // outlived its half second.
        Assert.False(particles.IsAlive);
    }
}
