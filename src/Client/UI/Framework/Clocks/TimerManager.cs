using System.Globalization;

namespace Orvex.UI;

/// <summary>The countdown clocks by their keys. Numeric keys are shared by whoever uses the same number.</summary>
public static class TimerManager
{
    static readonly Dictionary<string, TimerClock> mClockMap = [];

    /// <summary>
    /// Takes the clock of that key or makes one, and starts it when `startSeconds` is above 0.
    /// The interval in milliseconds counts only for a new clock; an old one keeps its own.
    /// </summary>
    public static TimerClock Add(string clockID, float startSeconds, float totalSeconds, int repeatCount, int delay)
    {
        if (!mClockMap.TryGetValue(clockID, out var clock))
            mClockMap[clockID] = clock = new(clockID, delay);
        if (startSeconds > 0)
            clock.Start(startSeconds, totalSeconds, repeatCount);
        return clock;
    }

    public static TimerClock Add(int clockID, float startSeconds, float totalSeconds, int repeatCount, int delay) =>
        Add(Key(clockID), startSeconds, totalSeconds, repeatCount, delay);

    public static TimerClock? Get(string clockID) => mClockMap.GetValueOrDefault(clockID);

    public static TimerClock? Get(int clockID) => Get(Key(clockID));

    public static void Remove(string clockID)
    {
        if (mClockMap.Remove(clockID, out var clock))
            clock.ResetCounters();
    }

    public static void Remove(int clockID) => Remove(Key(clockID));

    /// <summary>Forgets all clocks; they stand still from now on.</summary>
    public static void Reset() => mClockMap.Clear();

    internal static void Update()
    {
        foreach (var clock in mClockMap.Values.ToArray())
            clock.Update();
    }

    static string Key(int clockID) => clockID.ToString(CultureInfo.InvariantCulture);
}
