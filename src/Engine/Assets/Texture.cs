using SkiaSharp;

namespace Orvex.Engine;

/// <summary>Something loaded from a file: a picture, a sound, a font, a text.</summary>
public abstract class Asset : EngineObject;

/// <summary>
/// A picture in memory. It lives as long as somebody holds it: the loader that made it, and every drawable that shows it.
/// One from a file lies packed, and is unpacked only while <see cref="TextureMemory"/> has room for it.
/// </summary>
public sealed class Texture : Asset
{
    Func<SKImage>? unpack;
    SKImage? image;
    bool hasSmallCopies;
    int holds = 1;

    public Texture(SKImage image, string name = "")
    {
        this.image = image;
        Name = name;
        (Width, Height) = (image.Width, image.Height);
    }

    Texture(Func<SKImage> unpack, SKImageInfo size, string name)
    {
        this.unpack = unpack;
        Name = name;
        (Width, Height) = (size.Width, size.Height);
    }

    /// <summary>
    /// Leaves a picture in its file until it is first drawn. For tests, which draw little; the game would lose frames to it.
    /// </summary>
    public static bool DecodesWhenDrawn { get; set; }

    public int Width { get; }

    public int Height { get; }

    /// <summary>What it takes while it is unpacked.</summary>
    internal long Bytes => (long)Width * Height * 4 * (hasSmallCopies ? 4 : 3) / 3;

    /// <summary>The number of the last frame that showed it.</summary>
    internal long LastShown { get; private set; }

    /// <summary>Decodes a PNG or JPEG file; null when the bytes are none. May run on any thread.</summary>
    public static Texture? Decode(ReadOnlySpan<byte> file, string name = "")
    {
        using var bytes = SKData.CreateCopy(file);
        if (DecodesWhenDrawn)
            return SKImage.FromEncodedData(bytes) is { } encoded
                ? new(() => encoded.ToRasterImage(ensurePixelData: true), encoded.Info, name)
                : null;
        if (SKCodec.Create(bytes) is not { } codec)
            return null;

        // The main thread waits only for the pictures that it draws, and those of one window are decoded side by side.
        var size = codec.Info;
        var packed = Thread.CurrentThread.IsThreadPoolThread ? Task.FromResult(Pack()) : Task.Run(Pack);
        return new(() => packed.Result.Unpack(), size, name);

        PackedPixels Pack()
        {
            using (codec)
                return PackedPixels.Of(codec);
        }
    }

    /// <summary>Keeps the pixels until the same holder calls <see cref="Release"/>.</summary>
    public void Hold() => holds++;

    public void Release()
    {
        if (--holds > 0)
            return;
        PutAway();
        unpack = null;
        IsDestroyed = true;
    }

    /// <summary>The pixels, for this frame only; null once nobody holds the texture any more.</summary>
    /// <param name="isShrunk">They will be drawn much smaller than they are.</param>
    internal SKImage? Show(bool isShrunk = false)
    {
        if (unpack is null)
            return image;
        LastShown = TextureMemory.Frame;
        if (image is null)
        {
            image = TextureMemory.Upload(unpack(), isShrunk);
            hasSmallCopies = isShrunk;
            TextureMemory.Add(this);
        }
        else if (isShrunk && !hasSmallCopies)
        {
            image = TextureMemory.Upload(image, withSmallCopies: true);
            hasSmallCopies = true;
        }
        return image;
    }

    /// <summary>Gives up the unpacked pixels.</summary>
    internal void PutAway()
    {
        TextureMemory.Remove(this);
        image?.Dispose();
        image = null;
    }

    /// <summary>The loader lets go; the picture stays for those who still show it.</summary>
    internal override void DestroySelf() => Release();
}
