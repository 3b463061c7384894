using System.Diagnostics;

namespace Orvex.Engine;

/// <summary>
/// The one clock. It moves only when a frame begins, in real time on the desktop and by hand in tests;
/// everything that waits takes its time from here.
/// </summary>
public static class Clock
{
    static readonly Stopwatch sinceStart = Stopwatch.StartNew();

    /// <summary>Game seconds since the start; stands still while <see cref="TimeScale"/> is 0.</summary>
    public static double Time { get; private set; }

    /// <summary>Game seconds of this frame.</summary>
    public static float Delta { get; private set; }

    public static double UnscaledTime { get; private set; }

    public static float UnscaledDelta { get; private set; }

    /// <summary>Seconds since the start with the whole of every stall and pause: what another machine's clock has gone on by.</summary>
    public static double RealTime { get; private set; }

    /// <summary>Length of a fixed step in game seconds.</summary>
    public static float FixedDelta { get; set; } = 0.02f;

    public static float TimeScale { get; set; } = 1;

    public static int FrameCount { get; private set; }

    /// <summary>Frames a second the desktop aims at; -1 leaves it to the display.</summary>
    public static int TargetFrameRate { get; set; } = 60;

    /// <summary>Real seconds since the program started, readable from any thread. For measuring, never for game time.</summary>
    public static double RealSeconds => sinceStart.Elapsed.TotalSeconds;

    /// <summary>Game seconds that the fixed steps have used up.</summary>
    public static double FixedTime { get; private set; }

    internal static void Advance(float seconds)
    {
        seconds = MathF.Max(seconds, 0);
        RealTime += seconds;
        seconds = MathF.Min(seconds, EngineLoop.LongestFrame);
        UnscaledDelta = seconds;
        UnscaledTime += seconds;
        Delta = seconds * TimeScale;
        Time += Delta;
        FrameCount++;
    }

    /// <summary>Takes the next fixed step if one is due in this frame.</summary>
    internal static bool TakeFixedStep()
    {
        if (FixedTime + FixedDelta > Time)
            return false;
        FixedTime += FixedDelta;
        return true;
    }

    internal static void Reset()
    {
        Time = 0;
        UnscaledTime = 0;
        FixedTime = 0;
        RealTime = 0;
        Delta = 0;
        UnscaledDelta = 0;
        TimeScale = 1;
        FixedDelta = 0.02f;
        FrameCount = 0;
        TargetFrameRate = 60;
    }
}
