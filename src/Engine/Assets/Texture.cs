using System.Numerics;
using SkiaSharp;

namespace Orvex.Engine;

/// <summary>Something loaded from a file: a picture, a sound, a font, a text.</summary>
public abstract class Asset : EngineObject;

/// <summary>
/// A picture in memory. It lives as long as somebody holds it: the loader that made it, and every drawable that shows it.
/// One from a file lies packed, and is unpacked in the size that the screen needs.
/// </summary>
public sealed class Texture : Asset
{
    /// <summary>The half is taken once a picture is shown smaller than this: it is sharp, doesn't flicker, and takes a quarter.</summary>
    const float HalfBelow = 0.6f;

    /// <summary>In pixels. The few sprites that a larger texture must show whole are unpacked one by one.</summary>
    const int Large = 1 << 20;

    readonly Func<PackedPixels>? packed;

    /// <summary>Each half as wide and high as the one before.</summary>
    readonly TextureCopy[] copies;
    int holds = 1;

    public Texture(SKImage image, string name = "")
    {
        copies = [new(() => SKImage.FromPixelCopy(image.PeekPixels()), 1)];
        Name = name;
        (Width, Height) = (image.Width, image.Height);
    }

    Texture(Func<PackedPixels> packed, SKImageInfo size, string name)
    {
        this.packed = packed;
        Name = name;
        (Width, Height) = (size.Width, size.Height);
        var halvings = Math.Min(BitOperations.Log2((uint)Math.Min(Width, Height)), PackedPixels.MostHalvings);
        copies = [.. Enumerable.Range(0, halvings + 1).Select(n => new TextureCopy(() => packed().Unpack(n), 1f / (1 << n)))];
    }

    /// <summary>
    /// Leaves a picture in its file until it is first drawn. For tests, which draw little; the game would lose frames to it.
    /// </summary>
    public static bool DecodesWhenDrawn { get; set; }

    public int Width { get; }

    public int Height { get; }

    /// <summary>Decodes a PNG or JPEG file; null when the bytes are none. May run on any thread.</summary>
    public static Texture? Decode(ReadOnlySpan<byte> file, string name = "")
    {
        using var bytes = SKData.CreateCopy(file);
        if (SKCodec.Create(bytes) is not { } codec)
            return null;

        var packed = new Lazy<PackedPixels>(() =>
        {
            using (codec)
                return new PackedPixels(codec);
        });
        var size = codec.Info;
        // The main thread waits only for the pictures that it draws, and those of one window are decoded side by side.
        if (Thread.CurrentThread.IsThreadPoolThread && !DecodesWhenDrawn)
            _ = packed.Value;
        else if (!DecodesWhenDrawn)
            _ = Task.Run(() => packed.Value);
        return new(() => packed.Value, size, name);
    }

    /// <summary>Keeps the pixels until the same holder calls <see cref="Release"/>.</summary>
    public void Hold() => holds++;

    public void Release()
    {
        if (--holds > 0)
            return;
        foreach (var copy in copies)
            copy.PutAway();
        IsDestroyed = true;
    }

    /// <summary>The copy to draw from; null once nobody holds the texture any more.</summary>
    /// <param name="scale">How large it will be drawn: the screen's pixels for one of its own.</param>
    internal TextureCopy? For(float scale)
    {
        if (IsDestroyed)
            return null;
        var halvings = 0;
        for (; scale < HalfBelow && halvings < copies.Length - 1; scale *= 2)
            halvings++;
        return copies[halvings];
    }

    /// <summary>A copy of one sprite for when it is shown whole; null if that of the whole texture will do.</summary>
    internal TextureCopy? Cut(Rect sprite)
    {
        if (packed is null || Width * Height < Large)
            return null;
        // With the pixels around it, which smooth its edges.
        var area = new SKRectI((int)sprite.X - 2, (int)sprite.Y - 2, (int)sprite.Max.X + 2, (int)sprite.Max.Y + 2);
        area.Intersect(new(0, 0, Width, Height));
        return new(() => packed().Unpack(area), 1, area.Location);
    }

    /// <summary>The loader lets go; the picture stays for those who still show it.</summary>
    internal override void DestroySelf() => Release();
}
