namespace Orvex.Battles;

/// <summary>
/// The time of one battle, in ticks of 1/60 s. Steps run by their due tick, then in the order in which they were set,
/// however fast the ticks are driven. What is left when the battle closes never runs.
/// </summary>
public sealed class BattleScheduler
{
    public const int TicksPerSecond = 60;

    /// <summary>Keyed by the due tick in the upper half and the sequence in the lower.</summary>
    readonly PriorityQueue<Action, long> steps = new(64);

    uint sequence;
    double ticksOwed;
    bool isClosed;

    public int Tick { get; private set; }

    public bool IsIdle => steps.Count == 0;

    /// <summary>The ticks that a wait takes; never less than the wait.</summary>
    public static int TicksOf(float seconds) => (int)Math.Ceiling(seconds * (double)TicksPerSecond - 0.001);

    public static float SecondsOf(int ticks) => ticks / (float)TicksPerSecond;

    /// <summary>Runs the step after some seconds; at once for 0 and less.</summary>
    public void SetTimeOut(float seconds, Action step)
    {
        if (seconds > 0)
            After(seconds, step);
        else
            EventHelper.Instance.Do(step);
    }

    /// <summary>Runs the step after some seconds; on the next tick for 0 and less.</summary>
    public void After(float seconds, Action step) => AfterTicks(TicksOf(seconds), step);

    public void AfterTicks(int ticks, Action step)
    {
        if (!isClosed)
            steps.Enqueue(step, (long)(Tick + Math.Max(ticks, 1)) << 32 | sequence++);
    }

    /// <summary>Lets the seconds of a frame pass; what is short of a whole tick is kept for the next frame.</summary>
    public void Advance(float seconds)
    {
        ticksOwed += seconds * (double)TicksPerSecond;
        // Rounded, so that frames of about one tick don't alternate between none and two.
        var ticks = (int)Math.Round(ticksOwed);
        ticksOwed -= ticks;
        AdvanceTo(Tick + ticks);
    }

    public void AdvanceTo(int tick)
    {
        while (steps.TryPeek(out _, out var key) && key >> 32 <= tick)
        {
            Tick = (int)(key >> 32);
            EventHelper.Instance.Do(steps.Dequeue());
        }
        Tick = Math.Max(Tick, tick);
    }

    /// <summary>Skips to the next tick in which something is due and runs it; false when nothing waits.</summary>
    public bool AdvanceToNext()
    {
        if (!steps.TryPeek(out _, out var key))
            return false;
        AdvanceTo((int)(key >> 32));
        return true;
    }

    public void Close()
    {
        isClosed = true;
        steps.Clear();
    }
}
