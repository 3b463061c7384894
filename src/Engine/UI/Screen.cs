using System.Numerics;

namespace Orvex.Engine;

/// <summary>
/// The screen in layout pixels: the smallest rectangle of the window's shape that holds 1080 × 1920. Pointer positions,
/// sizes and canvas units all count in it, whatever number of real pixels the window has.
/// </summary>
public static class Screen
{
    public const float LayoutWidth = 1080;
    public const float LayoutHeight = 1920;

    public static float Width { get; private set; } = LayoutWidth;

    public static float Height { get; private set; } = LayoutHeight;

    public static Vector2 Size => new(Width, Height);

    /// <summary>Real pixels of one layout pixel.</summary>
    public static float PixelRatio { get; private set; } = 1;

    public static float Dpi { get; set; } = 160;

    /// <summary>The window got another size; raised before the next frame's layout.</summary>
    public static event Action? Resized;

    /// <summary>Takes over the real size of the area that shows the game.</summary>
    public static void SetPixelSize(int width, int height)
    {
        if (width <= 0 || height <= 0)
            return;
        var ratio = MathF.Min(width / LayoutWidth, height / LayoutHeight);
        var size = new Vector2(width, height) / ratio;
        PixelRatio = ratio;
        if (size == Size)
            return;
        (Width, Height) = (size.X, size.Y);
        Resized?.Invoke();
    }

    internal static void Reset()
    {
        Width = LayoutWidth;
        Height = LayoutHeight;
        PixelRatio = 1;
        Dpi = 160;
        Resized = null;
    }
}
