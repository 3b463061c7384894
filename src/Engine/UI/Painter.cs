using System.Numerics;
using SkiaSharp;

namespace Orvex.Engine;

/// <summary>
/// Draws one frame onto a surface. A drawable finds its own units around its pivot, y pointing down, and its group's alpha
/// already counted in.
/// </summary>
public sealed class Painter
{
    readonly SKPaint paint = new() { IsAntialias = true };
    Matrix4x4 view;
    Clip? clip;
    int unclipped;

    /// <summary>The surface's canvas, in the units of the drawable that draws now.</summary>
    public SKCanvas Canvas { get; private set; } = null!;

    /// <summary>Share of the groups above the drawable.</summary>
    public float Alpha { get; private set; }

    /// <summary>Draws the scene as it stands.</summary>
    public void DrawScene(SKCanvas canvas, int pixelWidth, int pixelHeight)
    {
        Canvas = canvas;
        view = Camera.ViewMatrix * Matrix4x4.CreateTranslation(0, -Screen.Height, 0)
            * Matrix4x4.CreateScale(pixelWidth / Screen.Width, -pixelHeight / Screen.Height, 1);
        unclipped = canvas.Save();
        clip = null;
        foreach (var items in DrawList.Build())
            foreach (var item in items)
                Draw(item);
        canvas.RestoreToCount(unclipped);
    }

    /// <summary>A paint in the drawable's colour, for fills. Valid until the next call.</summary>
    public SKPaint Fill(Color color)
    {
        paint.ColorFilter = null;
        paint.Shader = null;
        paint.Color = ToSkia(color.WithAlpha(color.A * Alpha));
        return paint;
    }

    public void DrawImage(Texture texture, Rect source, SKRect target, Color color, Material? material = null)
    {
        if (texture.Image is not { } image)
            return;
        paint.Shader = null;
        paint.Color = SKColors.White.WithAlpha((byte)(Math.Clamp(color.A * Alpha, 0, 1) * 255));
        paint.ColorFilter = color.WithAlpha(1) == Color.White ? null : SKColorFilter.CreateBlendMode(ToSkia(color.WithAlpha(1)), SKBlendMode.Modulate);
        Canvas.DrawImage(image, new SKRect(source.X, source.Y, source.Max.X, source.Max.Y), target, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.None), paint);
    }

    /// <summary>Many pieces of one picture at once, each with its place and colour.</summary>
    public void DrawMany(SKImage image, SKRect[] areas, SKRotationScaleMatrix[] places, SKColor[] tints, bool additive)
    {
        paint.Shader = null;
        paint.ColorFilter = null;
        paint.Color = SKColors.White;
        paint.BlendMode = additive ? SKBlendMode.Plus : SKBlendMode.SrcOver;
        Canvas.DrawAtlas(image, areas, places, tints, SKBlendMode.Modulate, new SKSamplingOptions(SKFilterMode.Linear), paint);
        paint.BlendMode = SKBlendMode.SrcOver;
    }

    /// <summary>A shape that changes its colour from one point to another.</summary>
    public void DrawBand(SKPath path, Vector2 from, Vector2 to, Color start, Color end, bool additive)
    {
        using var shader = SKShader.CreateLinearGradient(new(from.X, -from.Y), new(to.X, -to.Y),
            [ToSkia(start.WithAlpha(start.A * Alpha)), ToSkia(end.WithAlpha(end.A * Alpha))], SKShaderTileMode.Clamp);
        paint.ColorFilter = null;
        paint.Color = SKColors.White;
        paint.Shader = shader;
        paint.BlendMode = additive ? SKBlendMode.Plus : SKBlendMode.SrcOver;
        Canvas.DrawPath(path, paint);
        paint.BlendMode = SKBlendMode.SrcOver;
        paint.Shader = null;
    }

    public static SKColor ToSkia(Color c) => new(Byte(c.R), Byte(c.G), Byte(c.B), Byte(c.A));

    void Draw(DrawItem item)
    {
        if (item.Alpha <= 0)
            return;
        if (!ReferenceEquals(item.Clip, clip))
        {
            Canvas.RestoreToCount(unclipped);
            Canvas.Save();
            clip = item.Clip;
            for (var at = clip; at is not null; at = at.Above)
            {
                Canvas.SetMatrix(MatrixOf(at.Mask.Transform));
                Canvas.ClipRect(ToSkia(at.Area), SKClipOperation.Intersect, antialias: true);
            }
        }
        Alpha = item.Alpha;
        Canvas.SetMatrix(MatrixOf(item.Drawable.Transform));
        Guard.Run(item.Drawable.Draw, this);
    }

    /// <summary>A rectangle with y up as one with y down.</summary>
    public static SKRect ToSkia(Rect rect) => new(rect.X, -rect.Max.Y, rect.Max.X, -rect.Y);

    SKMatrix MatrixOf(Transform transform)
    {
        var m = transform.LocalToWorld * view;
        return new SKMatrix(m.M11, -m.M21, m.M41, m.M12, -m.M22, m.M42, 0, 0, 1);
    }

    static byte Byte(float part) => (byte)MathF.Round(Math.Clamp(part, 0, 1) * 255);
}
