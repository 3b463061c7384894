using System.Buffers;
using System.Buffers.Binary;
using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using K4os.Compression.LZ4;
using SkiaSharp;

namespace Orvex.Engine;

/// <summary>
/// A picture in a fraction of its size, as the content builder writes it. Unlike a PNG file, it unpacks fast enough to do so in the middle
/// of a frame.
/// </summary>
public sealed unsafe class PackedPixels
{
    /// <summary>Begins each of them, and changes with the format.</summary>
    public const uint Mark = 0x3150484B; // "KHP1"

    /// <summary>
    /// Squares of this width are packed each by itself: all cores can unpack one picture, a square fits into their caches, and a piece
    /// of the picture costs little more than its size.
    /// </summary>
    internal const int Square = 256;

    /// <summary>A picture can be halved so often.</summary>
    internal const int MostHalvings = 3;

    /// <summary>Squares and the pieces that are unpacked begin at multiples of this, so no pixel of a halved one lies in two.</summary>
    internal const int Step = 1 << MostHalvings;

    /// <summary>Mark, width and height. The length of each square follows, and then the squares.</summary>
    const int HeaderNumbers = 3;

    readonly ReadOnlyMemory<byte> bytes;
    readonly SKImageInfo size;
    readonly Grid squares;

    /// <summary>Where each square begins, and the last one ends.</summary>
    readonly int[] starts;

    /// <param name="bytes">Made by <see cref="Pack"/>. They are read whenever something is unpacked.</param>
    /// <exception cref="IOException">They are damaged.</exception>
    internal PackedPixels(ReadOnlyMemory<byte> bytes)
    {
        this.bytes = bytes;
        var numbers = MemoryMarshal.Cast<byte, int>(bytes.Span);
        if (numbers.Length <= HeaderNumbers || numbers[1] <= 0 || numbers[2] <= 0)
            throw new IOException("The picture is damaged.");
        size = InfoOf(numbers[1], numbers[2]);
        squares = new(size.Width, size.Height);
        starts = new int[squares.Count + 1];
        starts[0] = (HeaderNumbers + squares.Count) * sizeof(int);
        for (var i = 0; i < squares.Count && HeaderNumbers + i < numbers.Length; i++)
            starts[i + 1] = starts[i] + numbers[HeaderNumbers + i];
        if (starts[^1] != bytes.Length)
            throw new IOException("The picture ends too early.");
    }

    internal SKSizeI Size => size.Size;

    public static bool IsPacked(ReadOnlySpan<byte> bytes) =>
        BinaryPrimitives.TryReadUInt32LittleEndian(bytes, out var mark) && mark == Mark;

    /// <param name="picture">Premultiplied, a byte for each part of a colour.</param>
    /// <param name="thoroughly">Takes six times as long, and a sixth off.</param>
    public static byte[] Pack(SKPixmap picture, bool thoroughly)
    {
        var squares = new Grid(picture.Width, picture.Height);
        var packed = new byte[squares.Count][];
        var pixels = (uint*)picture.GetPixels();
        Parallel.For(0, squares.Count, i =>
        {
            var area = squares[i];
            var whole = new uint[area.Width * area.Height];
            for (var y = 0; y < area.Height; y++)
                Row(pixels, picture.RowBytes / sizeof(uint), area.Left, area.Top + y, area.Width).CopyTo(whole.AsSpan(y * area.Width));
            var target = new byte[LZ4Codec.MaximumOutputSize(whole.Length * sizeof(uint))];
            var level = thoroughly ? LZ4Level.L06_HC : LZ4Level.L00_FAST;
            packed[i] = target[..LZ4Codec.Encode(MemoryMarshal.AsBytes(whole.AsSpan()), target, level)];
        });
        int[] header = [(int)Mark, picture.Width, picture.Height, .. packed.Select(static square => square.Length)];
        using var bytes = new MemoryStream();
        bytes.Write(MemoryMarshal.AsBytes(header.AsSpan()));
        foreach (var square in packed)
            bytes.Write(square);
        return bytes.ToArray();
    }

    /// <summary>Packs a PNG or JPEG file. What is damaged of the picture stays clear.</summary>
    internal static byte[] Pack(SKCodec file)
    {
        using var picture = new SKBitmap(InfoOf(file.Info.Width, file.Info.Height));
        picture.Erase(SKColors.Empty);
        file.GetPixels(picture.Info, picture.GetPixels());
        using var pixels = picture.PeekPixels()!;
        return Pack(pixels, thoroughly: false);
    }

    /// <summary>A piece of the picture, or one of half its width and height, of a quarter, and so on.</summary>
    /// <param name="area">Begins at multiples of <see cref="Step"/>, and ends at them or with the picture.</param>
    internal SKImage Unpack(SKRectI area, int halvings)
    {
        var edge = 1 << halvings;
        var (width, height) = ((area.Width + edge - 1) / edge, (area.Height + edge - 1) / edge);
        // Software drivers compile everything anew for a side that is a power of two.
        var info = size.WithSize(width + (BitOperations.IsPow2(width) ? 1 : 0), height + (BitOperations.IsPow2(height) ? 1 : 0));
        using var pixels = SKData.Create(info.BytesSize);
        var start = pixels.Data;
        var touched = Enumerable.Range(0, squares.Count).Where(i => squares[i].IntersectsWith(area)).ToArray();
        // A small one is done before another core has even begun.
        var cores = new ParallelOptions { MaxDegreeOfParallelism = 1 + touched.Length / 4 };
        Parallel.ForEach(touched, cores, i =>
        {
            var place = squares[i];
            var shared = SKRectI.Intersect(place, area);
            var whole = ArrayPool<uint>.Shared.Rent(place.Width * place.Height);
            var target = MemoryMarshal.AsBytes(whole.AsSpan(0, place.Width * place.Height));
            if (LZ4Codec.Decode(bytes.Span[starts[i]..starts[i + 1]], target) != target.Length)
                target.Clear();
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
        MappedFile.LetGo(bytes);
        // Else the file could be closed while it is read.
        GC.KeepAlive(this);
        // What was added looks like its neighbours, with which it is smoothed.
        for (var y = 0; y < height && width < info.Width; y++)
            Row((uint*)start, info.Width, width, y, 1)[0] = Row((uint*)start, info.Width, width - 1, y, 1)[0];
        if (height < info.Height)
            Row((uint*)start, info.Width, 0, height - 1, info.Width).CopyTo(Row((uint*)start, info.Width, 0, height, info.Width));
        return SKImage.FromPixels(info, pixels, info.RowBytes);
    }

    static SKImageInfo InfoOf(int width, int height) => new(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);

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

    /// <summary>How a picture is cut. The last square of each row and column takes what is left over.</summary>
    readonly record struct Grid(int Width, int Height)
    {
        int Columns => Math.Max(Width / Square, 1);

        int Rows => Math.Max(Height / Square, 1);

        public int Count => Columns * Rows;

        public SKRectI this[int square]
        {
            get
            {
                var (y, x) = Math.DivRem(square, Columns);
                return new(x * Square, y * Square, x < Columns - 1 ? (x + 1) * Square : Width, y < Rows - 1 ? (y + 1) * Square : Height);
            }
        }
    }
}
