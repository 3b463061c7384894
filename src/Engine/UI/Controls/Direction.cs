using System.Numerics;

namespace Orvex.Engine;

/// <summary>The way in which the value of a slider or scroll bar grows.</summary>
public enum Direction
{
    LeftToRight,
    RightToLeft,
    BottomToTop,
    TopToBottom,
}

static class DirectionExtensions
{
    /// <summary>0 along x, 1 along y.</summary>
    public static int Axis(this Direction direction) => direction >= Direction.BottomToTop ? 1 : 0;

    public static bool IsReversed(this Direction direction) => direction is Direction.RightToLeft or Direction.TopToBottom;

    /// <summary>Stretches an object over a part of its parent along the direction; both ends count from 0 to 1.</summary>
    public static void Span(this Direction direction, Transform transform, float from, float to)
    {
        var axis = direction.Axis();
        var min = transform.AnchorMin;
        var max = transform.AnchorMax;
        (min[axis], max[axis]) = direction.IsReversed() ? (1 - to, 1 - from) : (from, to);
        transform.AnchorMin = min;
        transform.AnchorMax = max;
    }
}
