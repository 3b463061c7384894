/*
 * Makes antialiased Skia paints and offers the drawing steps that the sprite painters share. Fill,
 * Stroke, Down, Across and Radial return a new paint; Soft and Outlined then change a paint in
 * place and hand it back for chaining. The canvas extensions draw with such paints, and Glow and
 * Card put the canvas state back when they finish.
 */
using SkiaSharp;

namespace Kettlehelm.Art;

/// <summary>Paints, and the few ways in which everything is painted.</summary>
public static class Brushes
{
    public static SKPaint Fill(SKColor colour) => new() { IsAntialias = true, Color = colour };

    public static SKPaint Stroke(SKColor colour, float width) =>
        new()
        {
            IsAntialias = true,
            Color = colour,
            Style = SKPaintStyle.Stroke,
            StrokeWidth = width,
            StrokeJoin = SKStrokeJoin.Round,
            StrokeCap = SKStrokeCap.Round,
        };

    /// <summary>
    /// The ends are canvas coordinates, not shares of the shape: a painter passes the shape's own
    /// top and bottom, and beyond them the end colours go on.
    /// </summary>
    public static SKPaint Down(float top, float bottom, params SKColor[] colours) => Across(0, top, 0, bottom, colours);

    public static SKPaint Across(float x1, float y1, float x2, float y2, SKColor[] colours, float[]? stops = null) =>
        new()
        {
            IsAntialias = true,
            Shader = SKShader.CreateLinearGradient(new SKPoint(x1, y1), new SKPoint(x2, y2), colours, stops, SKShaderTileMode.Clamp),
        };

    public static SKPaint Radial(float x, float y, float radius, SKColor[] colours, float[]? stops = null) =>
        new()
        {
            IsAntialias = true,
            Shader = SKShader.CreateRadialGradient(new SKPoint(x, y), radius, colours, stops, SKShaderTileMode.Clamp),
        };

    public static SKPaint Soft(this SKPaint paint, float blur)
    {
        paint.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur);
        return paint;
    }

    /// <summary>
    /// Gives a gradient a line's form, as Stroke takes only one plain colour.
    /// </summary>
    public static SKPaint Outlined(this SKPaint paint, float width)
    {
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = width;
        paint.StrokeJoin = SKStrokeJoin.Round;
        return paint;
    }

    public static void Fill(this SKCanvas canvas, SKPath path, SKColor colour) => canvas.DrawPath(path, Fill(colour));

    public static void Line(this SKCanvas canvas, SKPath path, SKColor colour, float width) => canvas.DrawPath(path, Stroke(colour, width));

    /// <summary>A soft light; the vertical radius may differ.</summary>
    public static void Glow(this SKCanvas canvas, float x, float y, float radius, SKColor colour, float strength = 1, float radiusY = 0)
    {
        canvas.Save();
        canvas.Translate(x, y);
        // The gradient is a circle about the origin that this scale flattens: radius 110 with
        // radiusY 46 gives about .42. Zero keeps the circle.
        canvas.Scale(1, radiusY > 0 ? radiusY / radius : 1);
        SKColor[] colours = [colour.Alpha(strength), colour.Alpha(strength * .42f), colour.Alpha(0)];
        canvas.DrawRect(new SKRect(-radius, -radius, radius, radius), Radial(0, 0, radius, colours, [0, .45f, 1]));
        canvas.Restore();
    }

    /// <summary>Cut card: the fill, a shade crescent at the lower right and a light one at the upper left.</summary>
    public static void Card(
        this SKCanvas canvas,
        SKPath path,
        SKPaint fill,
        SKColor shade,
        float shadeWidth,
        SKColor light,
        float lightWidth
    )
    {
        canvas.DrawPath(path, fill);
        canvas.Save();
        canvas.ClipPath(path, SKClipOperation.Intersect, true);
        Crescent(shade, shadeWidth, -.8f, -1);
        Crescent(light, lightWidth, .8f, 1);
        canvas.Restore();

        // Fills what lies outside a moved copy of the path, so the clip above must be in force or
        // the colour floods the canvas. A width of 5 with -.8 and -1 moves the copy 4 left and 5
        // up, which leaves a strip 4 wide at the right and 5 high at the bottom.
        void Crescent(SKColor colour, float width, float x, float y)
        {
            // Callers pass 0 to leave a crescent out.
            if (width <= 0)
                return;
            using var rest = path.Moved(width * x, width * y);
            rest.FillType = SKPathFillType.InverseWinding;
            canvas.Fill(rest, colour);
        }
    }

    public static void Card(
        this SKCanvas canvas,
        SKPath path,
        SKColor colour,
        float shadeWidth,
        float lightWidth,
        float shade = .34f,
        float light = .45f
    ) => canvas.Card(path, Fill(colour), colour.Darker(shade), shadeWidth, colour.Lighter(light), lightWidth);
}
