using System.Buffers;
using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using K4os.Compression.LZ4;
using SkiaSharp;

namespace Orvex.Engine;

/// <summary>A picture in a fraction of its size. Unlike its file, it unpacks fast enough to do so in the middle of a frame.</summary>
sealed unsafe class PackedPixels
{
    /// <summary>
    /// Squares of this width are packed each by itself: all cores can unpack one picture, a square fits into their caches, and a piece
    /// of the picture costs little more than its size.
    /// </summary>
    public const int Square = 256;

    /// <summary>A picture can be halved so often.</summary>
    public const int MostHalvings = 3;

    /// <summary>Squares and the pieces that are unpacked begin at multiples of this, so no pixel of a halved one lies in two.</summary>
    public const int Step = 1 << MostHalvings;

    readonly SKImageInfo size;
    readonly int columns;
    readonly byte[][] squares;

    /// <summary>What is damaged of the picture stays clear.</summary>
    public PackedPixels(SKCodec picture)
    {
        size = new(picture.Info.Width, picture.Info.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        columns = Math.Max(size.Width / Square, 1);
        squares = new byte[columns * Math.Max(size.Height / Square, 1)][];
        var pixels = (uint*)NativeMemory.AllocZeroed((nuint)size.BytesSize);
        try
        {
            picture.GetPixels(size, (nint)pixels, new(SKZeroInitialized.Yes));
            var last = AreaOf(squares.Length - 1);
            var whole = new uint[last.Width * last.Height];
            var packed = new byte[LZ4Codec.MaximumOutputSize(whole.Length * sizeof(uint))];
            for (var i = 0; i < squares.Length; i++)
            {
                var area = AreaOf(i);
                for (var y = 0; y < area.Height; y++)
                    Row(pixels, size.Width, area.Left, area.Top + y, area.Width).CopyTo(whole.AsSpan(y * area.Width));
                var length = LZ4Codec.Encode(MemoryMarshal.AsBytes(whole.AsSpan(0, area.Width * area.Height)), packed);
                squares[i] = packed[..length];
            }
        }
        finally
        {
            NativeMemory.Free(pixels);
        }
    }

    /// <summary>A piece of the picture, or one of half its width and height, of a quarter, and so on.</summary>
    /// <param name="area">Begins at multiples of <see cref="Step"/>, and ends at them or with the picture.</param>
    public SKImage Unpack(SKRectI area, int halvings)
    {
        var edge = 1 << halvings;
        var (width, height) = ((area.Width + edge - 1) / edge, (area.Height + edge - 1) / edge);
        // Software drivers compile everything anew for a side that is a power of two.
        var info = size.WithSize(width + (BitOperations.IsPow2(width) ? 1 : 0), height + (BitOperations.IsPow2(height) ? 1 : 0));
        using var pixels = SKData.Create(info.BytesSize);
        var start = pixels.Data;
        var touched = Enumerable.Range(0, squares.Length).Where(i => AreaOf(i).IntersectsWith(area)).ToArray();
        // A small one is done before another core has even begun.
        var cores = new ParallelOptions { MaxDegreeOfParallelism = 1 + touched.Length / 4 };
        Parallel.ForEach(touched, cores, i =>
        {
            var place = AreaOf(i);
            var shared = SKRectI.Intersect(place, area);
            var whole = ArrayPool<uint>.Shared.Rent(place.Width * place.Height);
            LZ4Codec.Decode(squares[i], MemoryMarshal.AsBytes(whole.AsSpan()));
            fixed (uint* from = whole)
                for (var y = shared.Top; y < shared.Bottom; y += edge)
                {
                    var row = Row(
                        (uint*)start,
                        info.Width,
                        (shared.Left - area.Left) / edge,
                        (y - area.Top) / edge,
                        (shared.Width + edge - 1) / edge
                    );
                    if (halvings == 0)
                        Row(from, place.Width, shared.Left - place.Left, y - place.Top, shared.Width).CopyTo(row);
                    else
                        Shrink(from, place.Size, shared.Left - place.Left, y - place.Top, row, halvings);
                }
            ArrayPool<uint>.Shared.Return(whole);
        });
        // What was added looks like its neighbours, with which it is smoothed.
        for (var y = 0; y < height && width < info.Width; y++)
            Row((uint*)start, info.Width, width, y, 1)[0] = Row((uint*)start, info.Width, width - 1, y, 1)[0];
        if (height < info.Height)
            Row((uint*)start, info.Width, 0, height - 1, info.Width).CopyTo(Row((uint*)start, info.Width, 0, height, info.Width));
        return SKImage.FromPixels(info, pixels, info.RowBytes);
    }

    /// <summary>The last of each row and column take what is left over.</summary>
    SKRectI AreaOf(int square)
    {
        var (y, x) = Math.DivRem(square, columns);
        return new(
            x * Square,
            y * Square,
            x < columns - 1 ? (x + 1) * Square : size.Width,
            y < squares.Length / columns - 1 ? (y + 1) * Square : size.Height
        );
    }

    static Span<uint> Row(uint* pixels, int width, int x, int y, int length) => new(pixels + y * width + x, length);

    /// <summary>Makes one pixel of each square of them: their average.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static void Shrink(uint* from, SKSizeI size, int x, int y, Span<uint> to, int halvings)
    {
        const uint EverySecond = 0x00FF00FF;
        var edge = 1 << halvings;
        var half = EverySecond / 255 << 2 * halvings - 1;
        // A square that would reach over the picture's edge is moved back.
        from += Math.Min(y, size.Height - edge) * size.Width;
        for (var n = 0; n < to.Length; n++, x += edge)
        {
            var square = from + Math.Min(x, size.Width - edge);
            var (redAndBlue, greenAndAlpha) = (half, half);
            for (var row = 0; row < edge; row++, square += size.Width)
            for (var i = 0; i < edge; i++)
            {
                redAndBlue += square[i] & EverySecond;
                greenAndAlpha += square[i] >> 8 & EverySecond;
            }
            to[n] = redAndBlue >> 2 * halvings & EverySecond | (greenAndAlpha >> 2 * halvings & EverySecond) << 8;
        }
    }
}
