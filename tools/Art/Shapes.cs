/*
 * Turns numbers, SVG text and icon names into SKPath outlines, and reshapes finished ones. Plain
 * shapes hand Build a drawing action; cornered ones work on flat x, y arrays, which Around
 * computes for Star and Regular before a polygon method links the corners. The transforms go
 * through With, which changes a copy, so one outline can be placed many times. Angles are in
 * degrees and, as y grows downwards, positive ones turn clockwise.
 */
using Material.Icons;
using SkiaSharp;

namespace Kettlehelm.Art;

/// <summary>Outlines that drawings are made of.</summary>
public static class Shapes
{
    const float Degree = MathF.PI / 180;

    public static SKPath Svg(string data) => SKPath.ParseSvgPathData(data) ?? throw new FormatException($"Not a path: {data}");

    public static SKPath Build(Action<SKPathBuilder> outline)
    {
        using var builder = new SKPathBuilder();
        outline(builder);
        return builder.Detach();
    }

    public static SKPath Rect(float x, float y, float width, float height) =>
        Build(path => path.AddRect(SKRect.Create(x, y, width, height)));

    public static SKPath Round(float x, float y, float width, float height, float radius) =>
        Build(path => path.AddRoundRect(SKRect.Create(x, y, width, height), radius, radius));

    public static SKPath Oval(float x, float y, float radiusX, float radiusY) =>
        Build(path => path.AddOval(new SKRect(x - radiusX, y - radiusY, x + radiusX, y + radiusY)));

    /// <summary>Closed shape through points given as x, y, x, y …</summary>
    public static SKPath Polygon(params float[] points) =>
        Build(path =>
        {
            // The first pair opens the contour, so at least one is needed; an odd count fails at
            // points[i + 1].
            path.MoveTo(points[0], points[1]);
            for (var i = 2; i < points.Length; i += 2)
                path.LineTo(points[i], points[i + 1]);
            path.Close();
        });

    /// <summary>A polygon whose corners are rounded by up to the given length.</summary>
    public static SKPath RoundedPolygon(float rounding, params float[] points) =>
        Build(path =>
        {
            var count = points.Length / 2;
            // Wraps at both ends: with 4 corners, At(-1) reads corner 3, at indexes 6 and 7, and
            // At(4) reads corner 0.
            SKPoint At(int i) => new(points[(i + count) % count * 2], points[(i + count) % count * 2 + 1]);
            for (var i = 0; i < count; i++)
            {
                var before = At(i - 1);
                var corner = At(i);
                var after = At(i + 1);
                var toBefore = SKPoint.Distance(before, corner);
                var toAfter = SKPoint.Distance(corner, after);
                // Both ends of an edge are cut, so each may take at most .48 of it: an edge of 10
                // loses up to 4.8 at either end. Neighbouring corners must not coincide, as the
                // cut is divided by their distance.
                var cut = Math.Min(rounding, Math.Min(toBefore, toAfter) * .48f);
                var start = Between(corner, before, cut / toBefore);
                if (i == 0)
                    path.MoveTo(start);
                else
                    path.LineTo(start);
                path.QuadTo(corner, Between(corner, after, cut / toAfter));
            }
            path.Close();
        });

    public static SKPath Star(float x, float y, float outer, float inner, int points, float turn = -90, float rounding = 0)
    {
        // Twice as many corners as points, alternating between the radii; the first is an outer
        // one, which a turn of -90 puts straight up.
        var corners = Around(x, y, points * 2, turn, i => i % 2 == 0 ? outer : inner);
        return rounding > 0 ? RoundedPolygon(rounding, corners) : Polygon(corners);
    }

    public static SKPath Regular(float x, float y, float radius, int corners, float turn, float rounding) =>
        RoundedPolygon(rounding, Around(x, y, corners, turn, _ => radius));

    /// <summary>The hull of two discs: arms, legs, poles.</summary>
    public static SKPath Limb(float x1, float y1, float radius1, float x2, float y2, float radius2)
    {
        var dx = x2 - x1;
        var dy = y2 - y1;
        var length = MathF.Sqrt(dx * dx + dy * dy);
        // Here one disc holds the other, so the larger is the hull. The margin also keeps the
        // length above zero and the Acos argument within its range.
        if (length < Math.Abs(radius1 - radius2) + .01f)
            return radius1 > radius2 ? Oval(x1, y1, radius1, radius1) : Oval(x2, y2, radius2, radius2);
        var along = MathF.Atan2(dy, dx) / Degree;
        // Angle between the axis and the radius to where a straight side touches. Radii 20 and 10
        // at distance 20 give acos(.5) = 60, so the first arc sweeps 240 degrees and the second
        // 120; equal radii give two half circles.
        var touch = MathF.Acos((radius1 - radius2) / length) / Degree;
        return Build(path =>
        {
            path.ArcTo(new SKRect(x1 - radius1, y1 - radius1, x1 + radius1, y1 + radius1), along + touch, 360 - 2 * touch, true);
            // Without a forced move, a line joins this arc to the last one and forms one straight
            // side; Close draws the other.
            path.ArcTo(new SKRect(x2 - radius2, y2 - radius2, x2 + radius2, y2 + radius2), along - touch, 2 * touch, false);
            path.Close();
        });
    }

    /// <summary>A row of teeth; a negative height points them up.</summary>
    public static SKPath Teeth(float from, float to, float y, float height, int count) =>
        Build(path =>
        {
            var step = (to - from) / count;
            path.MoveTo(from, y);
            for (var i = 0; i < count; i++)
            {
                path.LineTo(from + step * (i + .5f), y + height);
                path.LineTo(from + step * (i + 1), y);
            }
            path.Close();
        });

    /// <summary>A pictogram of the icon font, centred on a point.</summary>
    public static SKPath Icon(string name, float x, float y, float size)
    {
        if (!Enum.TryParse<MaterialIconKind>(name, out var kind))
            throw new FormatException($"No pictogram is called {name}");
        // Applied in the order written: the middle of the 24 by 24 icon goes to the origin, is
        // scaled there, then moved. At size 48 its corner 0, 0 becomes -12, -12, then -24, -24
        // from the point.
        var matrix = SKMatrix
            .CreateTranslation(-12, -12)
            .PostConcat(SKMatrix.CreateScale(size / 24, size / 24))
            .PostConcat(SKMatrix.CreateTranslation(x, y));
        return Svg(MaterialIconDataProvider.GetData(kind)).With(matrix);
    }

    public static SKPath With(this SKPath path, SKMatrix matrix)
    {
        var copy = new SKPath(path);
        copy.Transform(matrix);
        return copy;
    }

    public static SKPath Moved(this SKPath path, float x, float y) => path.With(SKMatrix.CreateTranslation(x, y));

    /// <summary>
    /// Scales about the origin, not the shape's middle, so scale before moving.
    /// </summary>
    public static SKPath Scaled(this SKPath path, float scale) => path.With(SKMatrix.CreateScale(scale, scale));

    public static SKPath Scaled(this SKPath path, float x, float y) => path.With(SKMatrix.CreateScale(x, y));

    public static SKPath Turned(this SKPath path, float degrees) => path.With(SKMatrix.CreateRotationDegrees(degrees));

    /// <summary>
    /// When the operation yields null, the first path itself comes back, not a copy.
    /// </summary>
    public static SKPath Join(this SKPath path, SKPath other) => path.Op(other, SKPathOp.Union) ?? path;

    public static SKPath Common(this SKPath path, SKPath other) => path.Op(other, SKPathOp.Intersect) ?? path;

    static SKPoint Between(SKPoint from, SKPoint to, float share) =>
        new(from.X + (to.X - from.X) * share, from.Y + (to.Y - from.Y) * share);

    static float[] Around(float x, float y, int count, float turn, Func<int, float> radius)
    {
        var points = new float[count * 2];
        for (var i = 0; i < count; i++)
        {
            // Four corners at turn -90 lie at -90, 0, 90 and 180 degrees: top, right, bottom,
            // left.
            var angle = (turn + i * 360f / count) * Degree;
            points[i * 2] = x + radius(i) * MathF.Cos(angle);
            points[i * 2 + 1] = y + radius(i) * MathF.Sin(angle);
        }
        return points;
    }
}
