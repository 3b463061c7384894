namespace Kettlehelm.Servers.Game;

/// <summary>Times are milliseconds since 1970, and a day begins at midnight UTC.</summary>
static class Time
{
    public const long Second = 1000;
    public const long Minute = 60 * Second;
    public const long Hour = 60 * Minute;
    public const long Day = 24 * Hour;
    public const long Week = 7 * Day;

    /// <summary>The first Monday of all, from which weeks are counted.</summary>
    public const long FirstMonday = 4 * Day;

    public static long NextMidnight(long now) => (now / Day + 1) * Day;
}
