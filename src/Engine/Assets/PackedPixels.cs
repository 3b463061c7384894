using System.Buffers;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using K4os.Compression.LZ4;
using SkiaSharp;

namespace Orvex.Engine;

/// <summary>A picture in a fraction of its size. Unlike its file, it unpacks fast enough to do so in the middle of a frame.</summary>
sealed unsafe class PackedPixels
{
    /// <summary>
    /// Bands of about this many bytes are packed each by itself: all cores can unpack one picture, and a band fits into their caches.
    /// </summary>
    const int Band = 1 << 18;

    /// <summary>A picture can be halved so often. The rows of a band are a multiple of what is then one row.</summary>
    public const int MostHalvings = 3;

    readonly SKImageInfo size;
    readonly int bandRows;
    readonly byte[][] bands;

    /// <summary>What is damaged of the picture stays clear.</summary>
    public PackedPixels(SKCodec picture)
    {
        size = new(picture.Info.Width, picture.Info.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        bandRows = Math.Max(Band / size.RowBytes >> MostHalvings, 1) << MostHalvings;
        bands = new byte[Math.Max(size.Height / bandRows, 1)][];
        var pixels = (byte*)NativeMemory.AllocZeroed((nuint)size.BytesSize);
        try
        {
            picture.GetPixels(size, (nint)pixels, new(SKZeroInitialized.Yes));
            var packed = new byte[LZ4Codec.MaximumOutputSize(RowsOf(bands.Length - 1) * size.RowBytes)];
            for (var i = 0; i < bands.Length; i++)
                bands[i] = packed[..LZ4Codec.Encode(BandOf(pixels, i), packed)];
        }
        finally
        {
            NativeMemory.Free(pixels);
        }
    }

    /// <summary>The picture, or one of half its width and height, of a quarter, and so on.</summary>
    public SKImage Unpack(int halvings)
    {
        var edge = 1 << halvings;
        var info = size.WithSize((size.Width + edge - 1) / edge, (size.Height + edge - 1) / edge);
        using var pixels = SKData.Create(info.BytesSize);
        var start = pixels.Data;
        // A small one is done before another core has even begun.
        var cores = new ParallelOptions { MaxDegreeOfParallelism = 1 + bands.Length / 16 };
        Parallel.For(0, bands.Length, cores, i =>
        {
            if (halvings == 0)
            {
                LZ4Codec.Decode(bands[i], BandOf((byte*)start, i));
                return;
            }
            var whole = ArrayPool<byte>.Shared.Rent(RowsOf(i) * size.RowBytes);
            LZ4Codec.Decode(bands[i], whole);
            fixed (byte* from = whole)
                Shrink((uint*)from, RowsOf(i), (uint*)start + i * bandRows / edge * info.Width, halvings);
            ArrayPool<byte>.Shared.Return(whole);
        });
        return SKImage.FromPixels(info, pixels, info.RowBytes);
    }

    /// <summary>A piece of the picture.</summary>
    public SKImage Unpack(SKRectI area)
    {
        var info = size.WithSize(area.Width, area.Height);
        using var pixels = SKData.Create(info.BytesSize);
        for (var i = BandWith(area.Top); i <= BandWith(area.Bottom - 1); i++)
        {
            var top = i * bandRows;
            var whole = ArrayPool<byte>.Shared.Rent(RowsOf(i) * size.RowBytes);
            LZ4Codec.Decode(bands[i], whole);
            for (var y = Math.Max(area.Top, top); y < Math.Min(area.Bottom, top + RowsOf(i)); y++)
                whole
                    .AsSpan((y - top) * size.RowBytes + area.Left * size.BytesPerPixel, info.RowBytes)
                    .CopyTo(new((byte*)pixels.Data + (y - area.Top) * info.RowBytes, info.RowBytes));
            ArrayPool<byte>.Shared.Return(whole);
        }
        return SKImage.FromPixels(info, pixels, info.RowBytes);
    }

    int BandWith(int row) => Math.Min(row / bandRows, bands.Length - 1);

    /// <summary>The last band takes what is left over.</summary>
    int RowsOf(int band) => band < bands.Length - 1 ? bandRows : size.Height - band * bandRows;

    Span<byte> BandOf(byte* pixels, int band) => new(pixels + band * bandRows * size.RowBytes, RowsOf(band) * size.RowBytes);

    /// <summary>Makes one pixel of each square of them: their average.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    void Shrink(uint* from, int rows, uint* to, int halvings)
    {
        const uint EverySecond = 0x00FF00FF;
        var edge = 1 << halvings;
        var half = EverySecond / 255 << 2 * halvings - 1;
        for (var y = 0; y < rows; y += edge)
        for (var x = 0; x < size.Width; x += edge)
        {
            // A square that would reach over the edge is moved back.
            var square = from + Math.Min(y, rows - edge) * size.Width + Math.Min(x, size.Width - edge);
            var (redAndBlue, greenAndAlpha) = (half, half);
            for (var row = 0; row < edge; row++, square += size.Width)
            for (var i = 0; i < edge; i++)
            {
                redAndBlue += square[i] & EverySecond;
                greenAndAlpha += square[i] >> 8 & EverySecond;
            }
            *to++ = redAndBlue >> 2 * halvings & EverySecond | (greenAndAlpha >> 2 * halvings & EverySecond) << 8;
        }
    }
}
