using System.Numerics;
using SkiaSharp;

namespace Orvex.Engine;

/// <summary>A band through given points, thin or thick at either end.</summary>
public class LineStrip : Renderer
{
    public float StartWidth = 10;
    public float EndWidth = 10;
    public Color EndColor = Color.White;
    public bool Additive;

    /// <summary>In the object's own units, from the start to the end.</summary>
    public List<Vector2> Points { get; } = [];

    protected internal override void Draw(Painter painter)
    {
        if (Points.Count < 2)
            return;
        // Four points lie across the band at each of its own. The outer ones are clear, which smooths the edges over a pixel.
        const int Across = 4;
        var smooth = 0.5f / painter.PixelScale;
        var places = new List<SKPoint>();
        var colors = new List<SKColor>();
        for (var i = 0; i < Points.Count; i++)
        {
            var way = Points[Math.Min(i + 1, Points.Count - 1)] - Points[Math.Max(i - 1, 0)];
            var side = way == Vector2.Zero ? Vector2.Zero : Vector2.Normalize(new(-way.Y, way.X));
            var share = i / (Points.Count - 1f);
            var color = Color.Lerp(Color, EndColor, share);
            var half = float.Lerp(StartWidth, EndWidth, share) / 2;
            var inner = MathF.Max(half - smooth, 0);
            Add(half + smooth, 0);
            Add(inner, color.A * painter.Alpha);
            Add(-inner, color.A * painter.Alpha);
            Add(-half - smooth, 0);

            void Add(float distance, float alpha)
            {
                var place = Points[i] + side * distance;
                places.Add(new(place.X, -place.Y));
                colors.Add(Painter.ToSkia(color.WithAlpha(alpha)));
            }
        }
        var corners = new List<int>();
        for (var at = Across; at < places.Count; at++)
            if (at % Across > 0)
                corners.AddRange([at, at - 1, at - Across, at - 1, at - Across, at - Across - 1]);
        painter.DrawTriangles([.. places], [.. colors], [.. corners.Select(static corner => (ushort)corner)], Additive);
    }
}

/// <summary>Draws the way its object came, fading behind it.</summary>
public sealed class Trail : LineStrip
{
    readonly List<(Vector3 Place, float Age)> way = [];

    /// <summary>Seconds until a point of the way is gone.</summary>
    public float Lifetime = 0.4f;

    public void Clear()
    {
        way.Clear();
        Points.Clear();
    }

    protected internal override void OnDisable() => Clear();

    protected internal override void OnLateUpdate()
    {
        way.Insert(0, (Transform.Position, 0));
        Points.Clear();
        for (var i = 0; i < way.Count; i++)
        {
            way[i] = (way[i].Place, way[i].Age + Clock.Delta);
            var local = Transform.ToLocal(way[i].Place);
            Points.Add(new(local.X, local.Y));
        }
        way.RemoveAll(p => p.Age > Lifetime);
    }
}
