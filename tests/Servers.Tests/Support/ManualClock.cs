namespace Kettlehelm.Servers.Tests.Support;

/// <summary>Always begins on the same day and moves only when the test says so. Its timers never fire.</summary>
sealed class ManualClock : TimeProvider
{
    DateTimeOffset now = new(2027, 3, 3, 9, 0, 0, TimeSpan.Zero);
    TimeSpan waited;

    public override long TimestampFrequency => TimeSpan.TicksPerSecond;

    public void Skip(TimeSpan time) => now += time;

    public void Wait(TimeSpan time) => waited += time;

    public override DateTimeOffset GetUtcNow() => now;

    public override long GetTimestamp() => waited.Ticks;

    public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period) =>
        base.CreateTimer(callback, state, Timeout.InfiniteTimeSpan, Timeout.InfiniteTimeSpan);
}
