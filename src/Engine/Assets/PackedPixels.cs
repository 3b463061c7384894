using System.Runtime.InteropServices;
using K4os.Compression.LZ4;
using SkiaSharp;

namespace Orvex.Engine;

/// <summary>A picture in a fraction of its size. Unlike its file, it unpacks fast enough to do so in the middle of a frame.</summary>
sealed unsafe class PackedPixels
{
    /// <summary>Bands of this many bytes are packed each by itself, so that all cores can unpack one picture.</summary>
    const int Band = 1 << 20;

    readonly SKImageInfo size;
    readonly byte[][] bands;

    PackedPixels(SKImageInfo size, byte[][] bands) => (this.size, this.bands) = (size, bands);

    /// <summary>What is damaged of the picture stays clear.</summary>
    public static PackedPixels Of(SKCodec picture)
    {
        var size = new SKImageInfo(picture.Info.Width, picture.Info.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        var room = LZ4Codec.MaximumOutputSize(Band);
        var pixels = (byte*)NativeMemory.AllocZeroed((nuint)(size.BytesSize + room));
        try
        {
            picture.GetPixels(size, (nint)pixels, new(SKZeroInitialized.Yes));
            var packed = new Span<byte>(pixels + size.BytesSize, room);
            var bands = new byte[(size.BytesSize + Band - 1) / Band][];
            for (var i = 0; i < bands.Length; i++)
                bands[i] = packed[..LZ4Codec.Encode(BandOf((nint)pixels, size, i), packed)].ToArray();
            return new(size, bands);
        }
        finally
        {
            NativeMemory.Free(pixels);
        }
    }

    public SKImage Unpack()
    {
        using var pixels = SKData.Create(size.BytesSize);
        var start = pixels.Data;
        Parallel.For(0, bands.Length, i => LZ4Codec.Decode(bands[i], BandOf(start, size, i)));
        return SKImage.FromPixels(size, pixels, size.RowBytes);
    }

    static Span<byte> BandOf(nint pixels, SKImageInfo size, int band) =>
        new((byte*)pixels + band * Band, Math.Min(Band, size.BytesSize - band * Band));
}
