using SkiaSharp;

namespace Orvex.Engine;

/// <summary>Something loaded from a file: a picture, a sound, a font, a text.</summary>
public abstract class Asset : EngineObject;

/// <summary>
/// A picture in memory. It lives as long as somebody holds it: the loader that made it, and every drawable that shows it.
/// </summary>
public sealed class Texture : Asset
{
    SKImage? image;
    int holds = 1;

    public Texture(SKImage image, string name = "")
    {
        this.image = image;
        Name = name;
        (Width, Height) = (image.Width, image.Height);
    }

    /// <summary>
    /// Leaves a picture packed until it is first drawn. For tests, which draw little; the game would lose a frame to it.
    /// </summary>
    public static bool DecodesWhenDrawn { get; set; }

    public int Width { get; }

    public int Height { get; }

    /// <summary>The pixels; null once nobody holds the texture any more.</summary>
    internal SKImage? Image
    {
        get
        {
            if (image is { IsLazyGenerated: true } packed)
            {
                image = packed.ToRasterImage(ensurePixelData: true);
                packed.Dispose();
            }
            return image;
        }
    }

    /// <summary>Decodes a PNG or JPEG file; null when the bytes are none. May run on any thread.</summary>
    public static Texture? Decode(ReadOnlySpan<byte> file, string name = "")
    {
        using var data = SKData.CreateCopy(file);
        if (DecodesWhenDrawn)
            return SKImage.FromEncodedData(data) is { } packed ? new Texture(packed, name) : null;
        using var encoded = SKImage.FromEncodedData(data);
        return encoded?.ToRasterImage(ensurePixelData: true) is { } pixels ? new Texture(pixels, name) : null;
    }

    /// <summary>Keeps the pixels until the same holder calls <see cref="Release"/>.</summary>
    public void Hold() => holds++;

    public void Release()
    {
        if (--holds > 0)
            return;
        image?.Dispose();
        image = null;
        IsDestroyed = true;
    }

    /// <summary>The loader lets go; the picture stays for those who still show it.</summary>
    internal override void DestroySelf() => Release();
}
