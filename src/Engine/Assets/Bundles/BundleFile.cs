using System.IO.Compression;
using System.Text;

namespace Orvex.Engine;

/// <summary>
/// The content of a bundle file: assets by name. The file is read whole, so it can be replaced while its bundle is open.
/// </summary>
public sealed class BundleFile : IAssetFiles
{
    const uint Mark = 0x3142484B; // "KHB1"

    sealed class Entry(byte[] stored, bool compressed)
    {
        public byte[] Stored { get; set; } = stored;

        public bool Compressed { get; } = compressed;
    }

    readonly Dictionary<string, Entry> entries = new(StringComparer.Ordinal);

    public IReadOnlyCollection<string> Names => entries.Keys;

    public bool Contains(string name) => entries.ContainsKey(name);

    /// <exception cref="IOException">The file is missing, unreadable or damaged.</exception>
    public static BundleFile Read(string path) => Read(File.OpenRead(path));

    /// <exception cref="IOException">The bytes are no bundle, or a damaged one.</exception>
    public static BundleFile Read(Stream bytes)
    {
        using var data = new BinaryReader(bytes, Encoding.UTF8);
        try
        {
            if (data.ReadUInt32() != Mark)
                throw new IOException("It is no bundle.");
            var file = new BundleFile();
            for (var left = data.ReadInt32(); left > 0; left--)
            {
                var name = data.ReadString();
                var compressed = data.ReadBoolean();
                var length = data.ReadInt32();
                var stored = data.ReadBytes(Math.Max(length, 0));
                if (stored.Length != length || !file.entries.TryAdd(name, new(stored, compressed)))
                    throw new IOException("It is damaged.");
            }
            return file;
        }
        catch (Exception e) when (e is EndOfStreamException or FormatException)
        {
            throw new IOException("It ends too early.", e);
        }
    }

    public byte[] Bytes(string name)
    {
        var entry = entries[name];
        if (!entry.Compressed)
            return entry.Stored;
        using var inflated = new MemoryStream();
        using (var source = new DeflateStream(new MemoryStream(entry.Stored), CompressionMode.Decompress))
            source.CopyTo(inflated);
        return inflated.ToArray();
    }

    public byte[] Take(string name)
    {
        var bytes = Bytes(name);
        entries[name].Stored = [];
        return bytes;
    }

    /// <summary>Adds an asset to a file that is being made. What shrinks is stored compressed.</summary>
    public void Add(string name, byte[] bytes)
    {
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
                data.Write(entry.Compressed);
                data.Write(entry.Stored.Length);
                data.Write(entry.Stored);
            }
        }
        return stream.ToArray();
    }
}
