using Orvex.Engine;
using static SDL.SDL3;

namespace Kettlehelm;

/// <summary>Keeps the frames apart: as many a second as the game wants, one while it is minimised.</summary>
sealed class FramePace
{
    const double Tolerance = 0.001;

    double last = Clock.RealSeconds, due;

    /// <summary>Waits for the next frame's time and tells how long the last one lasted.</summary>
    public float NextFrame()
    {
        var wait = due - Clock.RealSeconds;
        if (wait > Tolerance)
            SDL_DelayPrecise((ulong)(wait * 1e9));
        var now = Clock.RealSeconds;
        // A display that is a hair faster than the game must not push it out of step.
        due = (Math.Abs(now - due) < Tolerance ? due : now) + Interval;
        var seconds = (float)(now - last);
        last = now;
        return seconds;
    }

    static double Interval => EngineLoop.IsPaused ? 1 : Clock.TargetFrameRate > 0 ? 1.0 / Clock.TargetFrameRate : 0;
}
