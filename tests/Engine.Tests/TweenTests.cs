/*
 * Checks tweens by moving the engine's clock by hand and reading what their setters wrote. Move
 * drives the field value in a straight line and is owned by the test object, which is what StopOf
 * goes by. The other tests cover paths, sequences and endless loops.
 */
using System.Numerics;
using Orvex.Engine;

namespace Kettlehelm.Engine.Tests;

public class TweenTests : EngineTest
{
    float value;

    Tween Move(float end, float duration) => Tween.To(() => value, v => value = v, end, duration, this).SetEase(Ease.Linear);

    [Fact]
    public void A_tween_ends_exactly_at_its_end()
    {
        var completed = 0;
        Move(10, 1).OnComplete(() => completed++);
        EngineLoop.Step(0.25f);
        Assert.Equal(2.5f, value, 3);
        // Steps of 0.3 after 0.25 pass 1 without meeting it, so the value must be held at the end
        // and the callback come once.
        EngineLoop.Run(1, 0.3f);
        Assert.Equal((10, 1), (value, completed));
    }

    [Fact]
    public void Stopping_leaves_or_completes_and_touches_no_other()
    {
        var other = 0f;
        Tween.To(() => other, v => other = v, 1, 1, new object()).SetEase(Ease.Linear);
        var tween = Move(10, 1);
        EngineLoop.Step(0.3f);
        Tween.StopOf(this);
        EngineLoop.Step(0.3f);
        Assert.Equal((3f, true), (value, tween.IsDone));
        Move(10, 1);
        Tween.StopOf(this, complete: true);
        Assert.Equal(10, value);
        // Two steps of 0.3 have moved it, and neither stop has.
        Assert.Equal(0.6f, other, 3);
    }

    [Fact]
    public void A_path_is_walked_at_one_speed_over_short_long_and_empty_stretches()
    {
        var at = Vector3.Zero;
        Tween.Along([Vector3.Zero, new(10, 0, 0), new(10, 0, 0), new(10, 90, 0)], place => at = place, 1);

        EngineLoop.Run(0.5f);
        Assert.Equal(10, at.X);
        // The path is 10 + 0 + 90 long. Half the time covers 50: the first 10 across, then 40 up.
        Assert.Equal(40, at.Y, 2f);

        EngineLoop.Run(1);
        Assert.Equal(new(10, 90, 0), at);
    }

    [Fact]
    public void A_sequence_keeps_its_order_and_repeats()
    {
        var log = new List<string>();
        Tween
            .Sequence(this)
            .Append(Move(1, 0.2f).OnComplete(() => log.Add("one")))
            .AppendPause(0.2f)
            .Append(Tween.After(0, () => log.Add("call")))
            .SetLoops(2)
            .OnComplete(() => log.Add("end"));
        EngineLoop.Run(0.3f, 0.1f);
        Assert.Equal(["one"], log);
        EngineLoop.Run(1, 0.1f);
        // A round lasts 0.4 seconds. The inner callbacks come in both rounds, the sequence's own
        // once after the last.
        Assert.Equal(["one", "call", "one", "call", "end"], log);
    }

    [Fact]
    public void An_endless_one_goes_on_evenly_for_ever()
    {
        var way = 0f;
        new Tween(1, share => way = share).SetEase(Ease.Linear).SetLoops(-1);
        EngineLoop.Run(1000.5f, 0.25f);
        var before = way;
        // Near 1000 a float can't take up steps of 0.00001, so time merely summed in one would
        // stand still here.
        EngineLoop.Run(0.001f, 0.00001f);
        Assert.Equal(before + 0.001f, way, 4);
    }
}
