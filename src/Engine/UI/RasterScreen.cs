using SkiaSharp;

namespace Orvex.Engine;

/// <summary>A screen in memory: draws the scene without a display and hands out PNG files.</summary>
public sealed class RasterScreen : IDisposable
{
    readonly SKSurface surface;
    readonly Painter painter = new();
    readonly int width;
    readonly int height;

    /// <summary>Lays the game out for a screen of this many pixels.</summary>
    public RasterScreen(int width, int height)
    {
        (this.width, this.height) = (width, height);
        surface = SKSurface.Create(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        Screen.SetPixelSize(width, height);
    }

    /// <summary>Draws the scene as it stands.</summary>
    public void Draw()
    {
        surface.Canvas.Clear(SKColors.Black);
        painter.DrawScene(surface.Canvas, width, height);
    }

    public byte[] ToPng()
    {
        using var image = surface.Snapshot();
        using var data = image.Encode(SKEncodedImageFormat.Png, 100);
        return data.ToArray();
    }

    public void Dispose()
    {
        painter.Dispose();
        surface.Dispose();
    }
}
