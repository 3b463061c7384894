using SkiaSharp;

namespace Kettlehelm.Art;

/// <summary>Widths of the four sides, in pixels.</summary>
public readonly record struct Sides(int Left, int Top, int Right, int Bottom)
{
    public static Sides All(int width) => new(width, width, width, width);

    public static Sides operator +(Sides a, Sides b) => new(a.Left + b.Left, a.Top + b.Top, a.Right + b.Right, a.Bottom + b.Bottom);

    /// <summary>The same sides, narrowed until something is left between them.</summary>
    public Sides Within(int width, int height)
    {
        var (left, right) = Narrow(Left, Right, width - 2);
        var (top, bottom) = Narrow(Top, Bottom, height - 2);
        return new Sides(left, top, right, bottom);

        static (int, int) Narrow(int first, int second, int room) =>
            first + second <= room ? (first, second) : (first * room / (first + second), second * room / (first + second));
    }
}

/// <summary>
/// One picture of an atlas. It draws itself into a canvas whose origin is the upper left corner of its layout rectangle.
/// </summary>
public sealed record Sprite(int Width, int Height, Action<SKCanvas> Draw)
{
    /// <summary>What does not stretch when the sprite is sliced into nine.</summary>
    public Sides Border
    {
        get;
        init => field = value.Within(Width, Height);
    }

    /// <summary>How far contour, glow and shadow reach beyond the layout rectangle.</summary>
    public Sides Overhang { get; init; }

    /// <summary>The point that stands on the object's position, as a share from the lower left corner.</summary>
    public SKPoint Pivot { get; init; } = new(.5f, .5f);

    /// <summary>Pixels of one layout unit. Pictures that are shown small or blurred can do with less than 1.</summary>
    public float Density { get; init; } = 1;

    public SKSizeI PictureSize => new(Width + Overhang.Left + Overhang.Right, Height + Overhang.Top + Overhang.Bottom);

    /// <summary>The picture with its overhang.</summary>
    public SKBitmap Render()
    {
        var bitmap = new SKBitmap(new SKImageInfo(PictureSize.Width, PictureSize.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear();
        canvas.Translate(Overhang.Left, Overhang.Top);
        Draw(canvas);
        return bitmap;
    }
}
