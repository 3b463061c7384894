namespace Kettlehelm.Servers.Tests.Support;

/// <summary>Real time, and as much more as the test wants.</summary>
internal sealed class ManualClock : TimeProvider
{
    private TimeSpan ahead;

    public void Skip(TimeSpan time) => ahead += time;

    public override DateTimeOffset GetUtcNow() => base.GetUtcNow() + ahead;
}
