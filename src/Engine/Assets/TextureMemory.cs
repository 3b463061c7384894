using SkiaSharp;

namespace Orvex.Engine;

/// <summary>The textures that are unpacked. Those that were shown longest ago are put away, in time or to make room.</summary>
public static class TextureMemory
{
    /// <summary>Enough for the home base and what a player opens most; what one frame shows may exceed it.</summary>
    const long Room = 200L << 20;

    /// <summary>In frames: half a minute.</summary>
    const int LongestIdle = 1800;

    static readonly HashSet<Texture> unpacked = [];

    /// <summary>Where the pixels go instead of the main memory; null without a window.</summary>
    public static GRContext? Device { get; set; }

    public static long BytesInUse => unpacked.Sum(static texture => texture.Bytes);

    internal static long Frame { get; private set; }

    internal static void Add(Texture texture) => unpacked.Add(texture);

    internal static void Remove(Texture texture) => unpacked.Remove(texture);

    /// <summary>Takes the image, and answers the one to draw from.</summary>
    internal static SKImage Upload(SKImage image, bool withSmallCopies)
    {
        if (Device is null || image.ToTextureImage(Device, withSmallCopies, budgeted: false) is not { } uploaded || uploaded == image)
            return image;
        image.Dispose();
        return uploaded;
    }

    internal static SKImage Piece(SKImage image, SKRectI area) => image.IsTextureBacked ? image.Subset(Device, area) : image.Subset(area);

    internal static void EndFrame()
    {
        while (Oldest() is { } oldest && oldest.LastShown < Frame && (BytesInUse > Room || oldest.LastShown < Frame - LongestIdle))
            oldest.PutAway();
        Frame++;
    }

    static Texture? Oldest() => unpacked.MinBy(static texture => texture.LastShown);
}
