using System.Runtime.InteropServices;
using Orvex.Engine;
using Orvex.UI;

namespace Kettlehelm;

/// <summary>
/// With KETTLEHELM_FRAMES=600, tells on the console what the frames have cost, after so many of them and whenever the screen changes.
/// It counts the processor's time, so the figures hold on a busy machine too; only the frame rate doesn't.
/// </summary>
sealed class FrameMeter(int framesInReport)
{
    const double HitchMs = 16;
    const int LinuxThreadClock = 3;

    /// <param name="Game">The main thread's milliseconds for rules, views, layout and the list of what to draw.</param>
    /// <param name="Driver">Its milliseconds in the graphics driver.</param>
    /// <param name="AllThreads">These include the pixels where OpenGL runs in software.</param>
    readonly record struct Frame(double Game, double Driver, double AllThreads, double Real);

    readonly List<Frame> frames = [];
    int screen = -1;
    double began;
    double driver;
    double allThreads;
    double real;

    public static FrameMeter? IfWanted() =>
        int.TryParse(Environment.GetEnvironmentVariable("KETTLEHELM_FRAMES"), out var frames) ? new(frames) : null;

    static double RealMs => Clock.RealSeconds * 1000;

    static double ThreadMs =>
        OperatingSystem.IsLinux() && clock_gettime(LinuxThreadClock, out var time) == 0 ? time.Seconds * 1e3 + time.Nanos / 1e6 : RealMs;

    public void BeginFrame()
    {
        began = ThreadMs;
        driver = 0;
    }

    public void InDriver(Action show)
    {
        var before = ThreadMs;
        show();
        driver += ThreadMs - before;
    }

    public void EndFrame()
    {
        var used = Environment.CpuUsage.TotalTime.TotalMilliseconds;
        var frame = new Frame(ThreadMs - began - driver, driver, used - allThreads, RealMs - real);
        allThreads = used;
        real = RealMs;
        if (frame.Game + frame.Driver > HitchMs)
            Console.WriteLine($"{Clock.RealSeconds:0.00} s: a frame of {frame.Game:0} ms, and {frame.Driver:0} ms in the driver");

        if (ScreenManager.Navigator?.CurrentWindow is { } shown && shown != screen)
        {
            Report();
            screen = shown;
            Console.WriteLine($"{Clock.RealSeconds:0.00} s: screen {screen}");
        }
        else
            frames.Add(frame);

        if (frames.Count == framesInReport)
            Report();
    }

    public void Report()
    {
        if (frames.Count == 0)
            return;
        Console.WriteLine($"{frames.Count} frames, {1000 / frames.Average(static frame => frame.Real):0.0} a second");
        Tell("game", static frame => frame.Game);
        Tell("driver", static frame => frame.Driver);
        Tell("all threads", static frame => frame.AllThreads);
        frames.Clear();
    }

    void Tell(string what, Func<Frame, double> cost)
    {
        var sorted = frames.Select(cost).Order().ToList();
        Console.WriteLine($"  {what}: median {At(0.5):0.0} ms, 99% {At(0.99):0.0} ms, the longest {sorted[^1]:0.0} ms");

        double At(double share) => sorted[(int)(share * sorted.Count)];
    }

    [DllImport("libc")]
    static extern int clock_gettime(int clock, out TimeSpec time);

    readonly record struct TimeSpec(long Seconds, long Nanos);
}
