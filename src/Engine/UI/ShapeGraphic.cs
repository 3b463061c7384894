using System.Numerics;
using SkiaSharp;

namespace Orvex.Engine;

/// <summary>A graphic with a shape of its own instead of a rectangle. The shape is built anew when its object gets another size.</summary>
public abstract class ShapeGraphic : Graphic
{
    SKPath? path;

    /// <summary>Adds what the shape is made of, in the object's units around its pivot, y up.</summary>
    protected abstract void Build(Shape shape);

    /// <summary>Has the shape built anew before it is drawn next.</summary>
    protected void Rebuild()
    {
        path?.Dispose();
        path = null;
    }

    protected internal override void OnResized() => Rebuild();

    protected internal override void Draw(Painter painter)
    {
        if (path is null)
        {
            using var shape = new Shape();
            Build(shape);
            path = shape.Finish();
        }
        painter.Canvas.DrawPath(path, painter.Fill(ShownColor, Material));
    }

    internal override void LetGo() => Rebuild();
}

/// <summary>Polygons that make up a graphic. Where one lies inside another it cuts a hole.</summary>
public sealed class Shape : IDisposable
{
    readonly SKPathBuilder builder = new() { FillType = SKPathFillType.EvenOdd };

    public void Add(Rect rect) => builder.AddRect(Painter.ToSkia(rect));

    public void Add(params Vector2[] corners)
    {
        for (var i = 0; i < corners.Length; i++)
            if (i == 0)
                builder.MoveTo(corners[i].X, -corners[i].Y);
            else
                builder.LineTo(corners[i].X, -corners[i].Y);
        builder.Close();
    }

    public void Dispose() => builder.Dispose();

    internal SKPath Finish() => builder.Detach();
}
