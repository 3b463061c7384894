/// <summary>What the countdowns of all offers share.</summary>
public static class OfferClock
{
    /// <summary>Seconds between two writings.</summary>
    public const float Step = 0.2f;

    /// <param name="end">In milliseconds on the server's clock.</param>
    public static long SecondsUntil(long end) => end / 1000 - PlayerInfoModel.Instance.CurrentTimestamp;

    public static string Text(long seconds) => TimeHelper.ToTimeText9(seconds).TrimEnd();
}
