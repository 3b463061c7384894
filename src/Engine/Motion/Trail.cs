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
        using var builder = new SKPathBuilder();
        // Along one side of the band and back along the other.
        for (var i = 0; i < Points.Count * 2; i++)
        {
            var isBack = i >= Points.Count;
            var at = isBack ? Points.Count * 2 - 1 - i : i;
            var way = Points[Math.Min(at + 1, Points.Count - 1)] - Points[Math.Max(at - 1, 0)];
            var side = way == Vector2.Zero ? Vector2.Zero : Vector2.Normalize(new(-way.Y, way.X));
            var half = (StartWidth + (EndWidth - StartWidth) * at / (Points.Count - 1)) / 2;
            var point = Points[at] + side * (isBack ? -half : half);
            if (i == 0)
                builder.MoveTo(point.X, -point.Y);
            else
                builder.LineTo(point.X, -point.Y);
        }
        builder.Close();
        using var path = builder.Detach();
        painter.DrawBand(path, Points[0], Points[^1], Color, EndColor, Additive);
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
