using System.Numerics;
using Orvex.Engine;
using SkiaSharp;

namespace Kettlehelm.Engine.Tests;

/// <summary>A small canvas of 100 × 100 units, drawn pixel for unit, that tests look at.</summary>
sealed class Picture
{
    const int Side = 100;

    public Transform Root { get; }

    public Picture()
    {
        Root = new SceneObject("canvas").Transform;
        Root.SceneObject.AddComponent<Canvas>();
        Root.SceneObject.AddComponent<CanvasRaycaster>();
        Root.Size = new(Side, Side);
    }

    public T Add<T>(Rect place, Transform? parent = null)
        where T : Component, new()
    {
        var transform = new SceneObject(typeof(T).Name, parent ?? Root).Transform;
        transform.AnchorMin = Vector2.Zero;
        transform.AnchorMax = Vector2.Zero;
        transform.Pivot = Vector2.Zero;
        transform.SizeDelta = place.Size;
        transform.AnchoredPosition = place.Min;
        return transform.SceneObject.AddComponent<T>();
    }

    /// <summary>Draws the canvas; the bitmap's first line is the top one.</summary>
    public SKBitmap Draw()
    {
        using var screen = new RasterScreen(Side, Side);
        // The layout is larger than the pixels; the canvas covers it whole.
        Root.LocalScale = new(Screen.Width / Side, Screen.Height / Side, 1);
        EngineLoop.Step(0);
        screen.Draw();
        return SKBitmap.Decode(screen.ToPng());
    }

    /// <summary>The colours of some points, counted from the lower left corner, as "RRGGBB RRGGBB …".</summary>
    public string ColorsAt(params (int X, int Y)[] points)
    {
        using var bitmap = Draw();
        return string.Join(' ', points.Select(p => bitmap.GetPixel(p.X, Side - 1 - p.Y)).Select(c => $"{c.Red:X2}{c.Green:X2}{c.Blue:X2}"));
    }

    /// <summary>A texture whose pixels are given line by line: r, g, b, w, k (black) or a dot for none.</summary>
    public static Texture Texture(params string[] lines)
    {
        using var bitmap = new SKBitmap(lines[0].Length, lines.Length, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        for (var y = 0; y < lines.Length; y++)
        for (var x = 0; x < lines[y].Length; x++)
            bitmap.SetPixel(
                x,
                y,
                lines[y][x] switch
                {
                    'r' => SKColors.Red,
                    'g' => SKColors.Lime,
                    'b' => SKColors.Blue,
                    'w' => SKColors.White,
                    'k' => SKColors.Black,
                    _ => SKColors.Transparent,
                }
            );
        return new Texture(SKImage.FromBitmap(bitmap));
    }
}
