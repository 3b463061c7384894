namespace Kettlehelm.Journeys;

/// <summary>The servers' clock in a journey: it moves with the game's frames, and its timers never fire.</summary>
sealed class HandClock(DateTimeOffset beginning) : TimeProvider
{
    long played;
    long skipped;

    public override long TimestampFrequency => TimeSpan.TicksPerSecond;

    public void Advance(TimeSpan time) => Interlocked.Add(ref played, time.Ticks);

    /// <summary>Moves the date without making the lines seem silent for that long.</summary>
    public void Skip(TimeSpan time) => Interlocked.Add(ref skipped, time.Ticks);

    public override DateTimeOffset GetUtcNow() => beginning.AddTicks(GetTimestamp() + Interlocked.Read(ref skipped));

    public override long GetTimestamp() => Interlocked.Read(ref played);

    public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period) =>
        base.CreateTimer(callback, state, Timeout.InfiniteTimeSpan, Timeout.InfiniteTimeSpan);
}
