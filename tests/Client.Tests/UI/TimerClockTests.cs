/*
 * Checks the named clocks of TimerManager, which are set in seconds but report LeftTime in
 * milliseconds. Time passes only through Tick, which steps the engine first and then updates the
 * manager, once per frame.
 */
using Orvex.Engine;
using Orvex.UI;

public class TimerClockTests : ClientTest
{
    static void Tick(int frames, float seconds)
    {
        for (; frames > 0; frames--)
        {
            EngineLoop.Step(seconds);
            TimerManager.Update();
        }
    }

    [Fact]
    public void A_clock_ticks_at_its_interval_and_completes_once()
    {
        var ticks = new List<int>();
        var completed = 0;
        // Declared outside the loop because the tick handler reads it to note the time of each
        // tick.
        var frame = 0;
        var clock = TimerManager.Add("test", 3, -1, 1, 1000);
        clock.OnUpdate += _ => ticks.Add(frame * 16);
        clock.OnComplete += () => completed++;
        for (frame = 1; frame <= 250; frame++)
            Tick(1, 0.0165f);
        // A frame of 16.5 ms counts as 16. The first tick comes at frame 63 (1008) and the second
        // at frame 125 (2000), not a full second after the first, so the surplus of 8 is carried
        // over. The third second brings the completion instead of a tick.
        Assert.Equal([1008, 2000], ticks);
        Assert.Equal((1, false, 3000), (completed, clock.IsRunning, clock.LeftTime));
    }

    /// <summary>
    /// The first number is the time left and the second the whole round, so 2 of 5 seconds give a
    /// progress of 0.4. The numeric name 7 is found again as "7".
    /// </summary>
    [Theory]
    [InlineData(2, 5, 2000, 0.4f)]
    [InlineData(0.1f, 0.3f, 100, 1 / 3f)]
    public void A_round_may_start_on_its_way(float start, float total, int left, float progress)
    {
        var clock = TimerManager.Add(7, start, total, 1, 1000);
        Assert.Same(clock, TimerManager.Get("7"));
        Assert.Equal(left, clock.LeftTime);
        Assert.Equal(progress, clock.Progress, 2);
    }

    /// <summary>
    /// Seconds are cut, not rounded, and the hours appear only from 3600 on.
    /// </summary>
    [Theory]
    [InlineData(59.999f, "00:59")]
    [InlineData(3600, "01:00:00")]
    [InlineData(36000, "10:00:00")]
    [InlineData(360000, "100:00:00")]
    public void The_time_left_reads_like_a_clock(float seconds, string text)
    {
        Assert.Equal(text, TimerManager.Add("text", seconds, 0, 1, 1000).LeftTimeString);
    }

    [Fact]
    public void A_completion_may_start_its_clock_again_and_removed_clocks_stand_still()
    {
        var rounds = 0;
        var clock = TimerManager.Add("again", 0.1f, 0, 1, 1000);
        void Again()
        {
            rounds++;
            // A completion lets go of its handlers, so this one must add itself again for the next
            // round. If they were kept, the calls would double with each round.
            clock.OnComplete += Again;
            clock.Start(0.1f, 0, 1);
        }
        clock.OnComplete += Again;
        Tick(10, 0.05f);
        // Ten frames of 50 ms are 500 ms, so rounds of 100 ms can complete five times at most.
        Assert.InRange(rounds, 3, 5);
        TimerManager.Remove("again");
        var before = rounds;
        Tick(10, 0.05f);
        Assert.Equal(before, rounds);
    }
}
