namespace Kettlehelm.Servers.Tests.Support;

/// <summary>Real time, and as much more as the test wants.</summary>
internal sealed class ManualClock : TimeProvider
{
    private TimeSpan ahead, waited;

    public void Skip(TimeSpan time) => ahead += time;

    public void Wait(TimeSpan time) => waited += time;

    public override long GetTimestamp() => base.GetTimestamp() + (long)(waited.TotalSeconds * TimestampFrequency);

    public override DateTimeOffset GetUtcNow() => base.GetUtcNow() + ahead;
}
