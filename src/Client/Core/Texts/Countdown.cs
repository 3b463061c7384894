/// <summary>What everything shares that counts down to a moment on the server's clock.</summary>
public static class Countdown
{
    /// <summary>Seconds between two writings.</summary>
    public const float Step = 0.2f;

    /// <param name="end">In milliseconds on the server's clock.</param>
    public static long SecondsUntil(long end) => end / 1000 - ServerClock.Instance.Seconds;

    public static string Text(long seconds) => TimeHelper.ToTimeText9(seconds).TrimEnd();
}
