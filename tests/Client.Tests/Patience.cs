using System.Diagnostics;

/// <summary>Waits for other threads and for the servers, in real time and for as long as a busy machine may need.</summary>
static class Patience
{
    static readonly TimeSpan most = TimeSpan.FromMinutes(3);

    /// <param name="step">Moves the client on meanwhile.</param>
    /// <param name="pause">The milliseconds between two steps.</param>
    public static void Until(Func<bool> done, Action? step = null, int pause = 1)
    {
        for (var watch = Stopwatch.StartNew(); !done(); Thread.Sleep(pause))
        {
            Assert.True(watch.Elapsed < most, "waited for too long");
            step?.Invoke();
        }
    }
}
