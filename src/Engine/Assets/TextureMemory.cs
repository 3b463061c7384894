using SkiaSharp;

namespace Orvex.Engine;

/// <summary>The textures that are unpacked. Those that were shown longest ago are put away, in time or to make room.</summary>
public static class TextureMemory
{
    /// <summary>
    /// Enough for the home base and what a player opens most, which takes less in a small window. What one frame shows may exceed it.
    /// </summary>
    static long Room => (long)(MathF.Min(Screen.PixelRatio, 1) * (150 << 20));

    /// <summary>In frames: half a minute.</summary>
    const int LongestIdle = 1800;

    /// <summary>So many bytes may lie free between the pictures that stay.</summary>
    const long MostFreed = 32 << 20;

    static readonly HashSet<TextureCopy> unpacked = [];
    static long freed;

    /// <summary>Where the pixels go instead of the main memory; null without a window.</summary>
    public static GRContext? Device { get; set; }

    /// <summary>Returns to the system what pictures have left free. The program sets it.</summary>
    public static Action GiveBack { get; set; } = static () => { };

    public static long BytesInUse => unpacked.Sum(static copy => copy.Bytes);

    internal static long Frame { get; private set; }

    internal static void Add(TextureCopy copy) => unpacked.Add(copy);

    internal static void Remove(TextureCopy copy)
    {
        if (unpacked.Remove(copy))
            freed += copy.Bytes;
    }

    /// <summary>Takes the image, and answers the one to draw from.</summary>
    internal static SKImage Upload(SKImage image)
    {
        if (Device is null || image.ToTextureImage(Device, mipmapped: false, budgeted: false) is not { } uploaded || uploaded == image)
            return image;
        image.Dispose();
        return uploaded;
    }

    internal static SKImage Piece(SKImage image, SKRectI area) => image.IsTextureBacked ? image.Subset(Device, area) : image.Subset(area);

    internal static void EndFrame()
    {
        while (Oldest() is { } oldest && oldest.LastShown < Frame && (BytesInUse > Room || oldest.LastShown < Frame - LongestIdle))
            oldest.PutAway();
        if (freed > MostFreed)
        {
            GiveBack();
            freed = 0;
        }
        Frame++;
    }

    static TextureCopy? Oldest() => unpacked.MinBy(static copy => copy.LastShown);
}
