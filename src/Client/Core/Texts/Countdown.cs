/// <summary>What everything shares that counts down to a moment on the server's clock.</summary>
public static class Countdown
{
    /// <summary>Seconds between two writings.</summary>
    public const float Step = 0.2f;

    /// <summary>Rounded up: it is above 0 until the end has really come, so what waits for that isn't tried too early.</summary>
    /// <param name="end">In milliseconds on the server's clock.</param>
    public static long SecondsUntil(long end) => (long)Math.Ceiling((end - ServerClock.Instance.Milliseconds) / 1000.0);

    public static string Text(long seconds) => TimeHelper.ToTimeText9(seconds).TrimEnd();
}
