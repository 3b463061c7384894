using Orvex.Engine;
using static SDL.SDL3;

namespace Kettlehelm;

/// <summary>Keeps the frames apart: as many a second as the game wants, one while it is minimised.</summary>
sealed unsafe class FramePace
{
    const double Tolerance = 0.001;

    /// <summary>When the last frame began, and when it should have.</summary>
    double last = Clock.RealSeconds;
    double planned;

    /// <summary>Waits for the next frame's time and tells how long the last one lasted.</summary>
    public float NextFrame()
    {
        var due = planned + Interval;
        var wait = due - Clock.RealSeconds;
        if (wait > Tolerance && EngineLoop.IsPaused)
            // Whoever brings the window back wants to see it at once.
            SDL_WaitEventTimeout(null, (int)(wait * 1000));
        else if (wait > Tolerance)
            SDL_DelayPrecise((ulong)(wait * 1e9));
        var now = Clock.RealSeconds;
        // A display that is a hair faster than the game must not push it out of step.
        planned = Math.Abs(now - due) < Tolerance ? due : now;
        var seconds = (float)(now - last);
        last = now;
        return seconds;
    }

    static double Interval =>
        EngineLoop.IsPaused ? 1
        : Clock.TargetFrameRate > 0 ? 1.0 / Clock.TargetFrameRate
        : 0;
}
