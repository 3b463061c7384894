using System.Buffers.Binary;
using System.IO.Compression;
using System.Text;

namespace Orvex.Engine;

/// <summary>The content of a bundle file: assets by name.</summary>
public sealed unsafe class BundleFile : IAssetFiles
{
    const uint Mark = 0x3142484B; // "KHB1"

    sealed record Entry(ReadOnlyMemory<byte> Stored, bool IsCompressed);

    readonly Dictionary<string, Entry> entries = new(StringComparer.Ordinal);

    public IReadOnlyCollection<string> Names => entries.Keys;

    public bool Contains(string name) => entries.ContainsKey(name);

    /// <summary>
    /// Opens what came with the game where it lies. Any other file is read whole, so that it can be replaced while its bundle is open.
    /// </summary>
    /// <exception cref="IOException">The file is missing, unreadable or damaged.</exception>
    public static BundleFile Read(string path) =>
        Read(path.StartsWith(Folders.Shipped, StringComparison.Ordinal) ? MappedFile.Open(path) : File.ReadAllBytes(path));

    /// <exception cref="IOException">The bytes are no bundle, or a damaged one.</exception>
    public static BundleFile Read(ReadOnlyMemory<byte> bytes)
    {
        var left = bytes;
        try
        {
            if (Number() != Mark)
                throw new IOException("It is no bundle.");
            var file = new BundleFile();
            for (var count = Number(); count > 0; count--)
            {
                var name = Encoding.UTF8.GetString(Next(NameLength()).Span);
                var isCompressed = Next(1).Span[0] != 0;
                if (!file.entries.TryAdd(name, new(Next((int)Number()), isCompressed)))
                    throw new IOException("It is damaged.");
            }
            MappedFile.LetGo(bytes);
            return file;
        }
        catch (ArgumentOutOfRangeException e)
        {
            throw new IOException("It ends too early.", e);
        }

        ReadOnlyMemory<byte> Next(int length)
        {
            var next = left[..length];
            left = left[length..];
            return next;
        }

        uint Number() => BinaryPrimitives.ReadUInt32LittleEndian(Next(sizeof(uint)).Span);

        // Seven bits a byte, the lowest first.
        int NameLength()
        {
            var length = 0;
            for (var shift = 0; ; shift += 7)
            {
                var part = Next(1).Span[0];
                length |= (part & 0x7F) << shift;
                if (part < 0x80)
                    return length;
            }
        }
    }

    public byte[] Bytes(string name)
    {
        var entry = entries[name];
        if (!entry.IsCompressed)
            return entry.Stored.ToArray();
        using var stored = entry.Stored.Pin();
        using var inflated = new MemoryStream();
        using (
            var source = new DeflateStream(
                new UnmanagedMemoryStream((byte*)stored.Pointer, entry.Stored.Length),
                CompressionMode.Decompress
            )
        )
            source.CopyTo(inflated);
        MappedFile.LetGo(entry.Stored);
        return inflated.ToArray();
    }

    public ReadOnlyMemory<byte> View(string name) => entries[name] is { IsCompressed: false } entry ? entry.Stored : Bytes(name);

    /// <summary>Adds an asset to a file that is being made. What shrinks is stored compressed, except pictures, which are packed.</summary>
    public void Add(string name, byte[] bytes)
    {
        if (PackedPixels.IsPacked(bytes))
        {
            entries.Add(name, new(bytes, false));
            return;
        }
        using var packed = new MemoryStream();
        using (var target = new DeflateStream(packed, CompressionLevel.Optimal, leaveOpen: true))
            target.Write(bytes);
        entries.Add(name, packed.Length < bytes.Length * 9 / 10 ? new(packed.ToArray(), true) : new(bytes, false));
    }

    public byte[] ToBytes()
    {
        using var stream = new MemoryStream();
        using (var data = new BinaryWriter(stream, Encoding.UTF8, leaveOpen: true))
        {
            data.Write(Mark);
            data.Write(entries.Count);
            foreach (var (name, entry) in entries)
            {
                data.Write(name);
                data.Write(entry.IsCompressed);
                data.Write(entry.Stored.Length);
                data.Write(entry.Stored.Span);
            }
        }
        return stream.ToArray();
    }
}
