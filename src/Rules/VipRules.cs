/// <summary>The days of a VIP card are counted back from its end. All times are seconds.</summary>
public static class VipRules
{
    public static long Day => Math.Max(1, ConfConstants.Long("VIP_GET_REWARD_TIME"));

    /// <summary>A day that has begun counts.</summary>
    public static long DaysLeft(long end, long now) => (Math.Max(0, end - now) + Day - 1) / Day;

    /// <summary>Whether the gems of the day that runs are still to be taken.</summary>
    public static bool IsDue(long end, long now, long lastTaken) => end > now && lastTaken < end - DaysLeft(end, now) * Day;
}
