/*
 * Builds a pie-shaped path for a partly filled rectangle and keeps the last one, so that a call
 * with equal values costs only a comparison. Any changed value disposes the kept path and builds
 * another from a pivot, a start angle and a sweep.
 */
using SkiaSharp;

namespace Orvex.Engine;

/// <summary>The piece of a rectangle that a hand has swept over: the shape of clocks and cool-downs. Kept while nothing changes.</summary>
sealed class Sector : IDisposable
{
    (SKRect Rect, FillMethod Method, int Origin, bool Clockwise, float Amount) madeFor;
    SKPath? path;

    /// <summary>
    /// The path stays this object's own: callers must not dispose it, nor hold it past a call with
    /// other values.
    /// </summary>
    public SKPath Of(SKRect rect, FillMethod method, int origin, bool clockwise, float amount)
    {
        // Without the null check, a first call with all-default values would match the unset key
        // and return null.
        if (path is not null && madeFor == (rect, method, origin, clockwise, amount))
            return path;
        madeFor = (rect, method, origin, clockwise, amount);
        path?.Dispose();
        return path = Make(rect, method, origin, clockwise, amount);
    }

    public void Dispose() => path?.Dispose();

    /// <summary>Angles in degrees, clockwise from the right, as the canvas counts them.</summary>
    static SKPath Make(SKRect rect, FillMethod method, int origin, bool clockwise, float amount)
    {
        // Bottom left, for instance, starts at 270° (up) and sweeps 90° to the right, staying
        // inside. Unlisted origins take the last case, other methods the full circle.
        var (x, y, first, whole) = method switch
        {
            FillMethod.Radial90 => origin switch
            {
                0 => (rect.Left, rect.Bottom, 270f, 90f),
                1 => (rect.Left, rect.Top, 0f, 90f),
                2 => (rect.Right, rect.Top, 90f, 90f),
                _ => (rect.Right, rect.Bottom, 180f, 90f),
            },
            FillMethod.Radial180 => origin switch
            {
                0 => (rect.MidX, rect.Bottom, 180f, 180f),
                1 => (rect.Left, rect.MidY, 270f, 180f),
                2 => (rect.MidX, rect.Top, 0f, 180f),
                _ => (rect.Right, rect.MidY, 90f, 180f),
            },
            _ => (
                rect.MidX,
                rect.MidY,
                origin switch
                {
                    0 => 90f,
                    1 => 0f,
                    2 => 270f,
                    _ => 180f,
                },
                360f
            ),
        };
        // Counter-clockwise keeps the far end fixed: 270°, 90° and a quarter give 337.5° to 360°.
        var start = clockwise ? first : first + whole - whole * amount;
        // The circle reaches beyond the rectangle's farthest corner.
        var radius = rect.Width + rect.Height;
        var path = new SKPathBuilder();
        path.MoveTo(x, y);
        path.ArcTo(new SKRect(x - radius, y - radius, x + radius, y + radius), start, whole * amount, false);
        path.Close();
        return path.Detach();
    }
}
