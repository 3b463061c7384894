/// <summary>What the countdowns of all offers share.</summary>
public static class OfferClock
{
    const int FramesPerLook = 10;

    /// <summary>Whether they are written anew in this frame.</summary>
    public static bool IsDue => Clock.FrameCount % FramesPerLook == 0;

    /// <param name="end">In milliseconds on the server's clock.</param>
    public static long SecondsUntil(long end) => end / 1000 - PlayerInfoModel.Instance.CurrentTimestamp;

    public static string Text(long seconds) => TimeHelper.ToTimeText9(seconds).TrimEnd();
}
