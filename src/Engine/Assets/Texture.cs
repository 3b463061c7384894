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

    /// <summary>Some of the squares that are packed together, so that none is unpacked for a neighbour.</summary>
    const int PieceEdge = 2 * PackedPixels.Square;

    /// <summary>What lies around a sprite smooths its edges.</summary>
    const int SmoothEdge = 2;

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

    Texture(Func<PackedPixels> packed, SKSizeI size, string name)
    {
        this.packed = packed;
        Name = name;
        (Width, Height) = (size.Width, size.Height);
        copies = CopiesOf(new(0, 0, Width, Height));
    }

    public int Width { get; }

    public int Height { get; }

    /// <summary>
    /// Takes a packed picture, which it reads from these bytes when it is drawn, or a PNG or JPEG file; null when they are none. May run on
    /// any thread.
    /// </summary>
    public static Texture? Decode(ReadOnlyMemory<byte> file, string name = "")
    {
        if (PackedPixels.IsPacked(file.Span))
        {
            var ready = new PackedPixels(file);
            return new(() => ready, ready.Size, name);
        }
        using var bytes = SKData.CreateCopy(file.Span);
        if (SKCodec.Create(bytes) is not { } codec)
            return null;
        var size = codec.Info.Size;
        var packed = Task.Run(() =>
        {
            using (codec)
                return new PackedPixels(PackedPixels.Pack(codec));
        });
        return new(() => packed.Result, size, name);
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
    internal TextureCopy? For(float scale) => Choose(copies, scale);

    /// <summary>A copy of one sprite for when it is shown whole; null if that of the whole texture will do.</summary>
    internal TextureCopy? Cut(Rect sprite) => packed is null || Width * Height < Large ? null : CopiesOf(sprite, SmoothEdge)[0];

    /// <summary>Pieces of a sprite that is larger than any screen, of which only those are unpacked that can be seen; else null.</summary>
    internal TexturePiece[]? Split(Rect sprite)
    {
        if (packed is null || sprite.Width * sprite.Height < 2 * Large)
            return null;
        var pieces = new List<TexturePiece>();
        for (var y = (int)sprite.Y / PieceEdge * PieceEdge; y < sprite.Max.Y; y += PieceEdge)
        for (var x = (int)sprite.X / PieceEdge * PieceEdge; x < sprite.Max.X; x += PieceEdge)
        {
            var min = Vector2.Max(sprite.Min, new(x, y));
            var area = new Rect(min, Vector2.Min(sprite.Max, new(x + PieceEdge, y + PieceEdge)) - min);
            pieces.Add(new(this, area, CopiesOf(area)));
        }
        return [.. pieces];
    }

    internal TextureCopy? Choose(TextureCopy[] copies, float scale)
    {
        if (IsDestroyed)
            return null;
        var halvings = 0;
        for (; scale < HalfBelow && halvings < copies.Length - 1; scale *= 2)
            halvings++;
        return copies[halvings];
    }

    /// <param name="around">How many pixels around the area come along.</param>
    TextureCopy[] CopiesOf(Rect area, int around = 0)
    {
        var cut = new SKRectI(Down(area.X), Down(area.Y), Up(area.Max.X), Up(area.Max.Y));
        cut.Intersect(new(0, 0, Width, Height));
        var halvings = Math.Min(BitOperations.Log2((uint)Math.Min(Width, Height)), PackedPixels.MostHalvings);
        return
        [
            .. Enumerable.Range(0, halvings + 1).Select(n => new TextureCopy(() => packed!().Unpack(cut, n), 1f / (1 << n), cut.Location)),
        ];

        int Down(float from) => (int)MathF.Floor((from - around) / PackedPixels.Step) * PackedPixels.Step;
        int Up(float to) => (int)MathF.Ceiling((to + around) / PackedPixels.Step) * PackedPixels.Step;
    }

    /// <summary>The loader lets go; the picture stays for those who still show it.</summary>
    internal override void DestroySelf() => Release();
}

/// <summary>A part of a large sprite.</summary>
sealed class TexturePiece(Texture texture, Rect area, TextureCopy[] copies)
{
    /// <summary>In the texture's pixels.</summary>
    public Rect Area => area;

    /// <inheritdoc cref="Texture.For"/>
    public TextureCopy? For(float scale) => texture.Choose(copies, scale);
}
