/// <summary>A band that leads past its points and rounds off their corners.</summary>
public class WindingRoad : ShapeGraphic
{
    const int StepsAtCorner = 5;

    public float width;

    Vector2[] points = [];

    public void Lead(IEnumerable<Vector2> through)
    {
        points = [.. through];
        Rebuild();
    }

    protected override void Build(Shape shape)
    {
        // Without an inner point there is no corner to round, and nothing is drawn.
        if (points.Length < 3)
            return;
        // Both ends stay, and each inner point becomes five: 4 points give 1 + 2 * 5 + 1 = 12.
        Vector2[] middle = [points[0], .. Enumerable.Range(1, points.Length - 2).SelectMany(Corner), points[^1]];
        // The direction at a point runs from its neighbour before to the one behind; an end stands
        // in for its missing neighbour.
        var aside = middle.Select((_, at) => Aside(middle[Math.Max(at - 1, 0)], middle[Math.Min(at + 1, middle.Length - 1)])).ToList();
        var left = middle.Zip(aside, static (point, side) => point + side);
        var right = middle.Zip(aside, static (point, side) => point - side);
        // Down the left edge and back up the right one, as otherwise the outline would cross
        // itself.
        shape.Add([.. left, .. right.Reverse()]);
    }

    /// <summary>From halfway before the point to halfway behind it.</summary>
    IEnumerable<Vector2> Corner(int at)
    {
        var from = (points[at - 1] + points[at]) / 2;
        var to = (points[at] + points[at + 1]) / 2;
        // A quadratic curve at shares 0, 0.2 to 0.8. Share 1 is left out because the next corner
        // starts there.
        return Enumerable
            .Range(0, StepsAtCorner)
            .Select(static step => step / (float)StepsAtCorner)
            .Select(share => Vector2.Lerp(Vector2.Lerp(from, points[at], share), Vector2.Lerp(points[at], to, share), share));
    }

    Vector2 Aside(Vector2 from, Vector2 to)
    {
        var way = Vector2.Normalize(to - from);
        // A quarter turn, half the width long: heading (1, 0) at a width of 10 gives (0, 5).
        return new Vector2(-way.Y, way.X) * width / 2;
    }
}
