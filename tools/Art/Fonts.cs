using System.Reflection.Metadata;
using System.Reflection.PortableExecutable;
using SkiaSharp;

namespace Kettlehelm.Art;

/// <summary>The typeface Inter. Its files lie in the resources of a package's assembly.</summary>
public static class Fonts
{
    static readonly Lazy<Dictionary<string, byte[]>> files = new(ReadPackage);
    static readonly Lazy<SKTypeface> bold = new(() => SKTypeface.FromData(SKData.CreateCopy(files.Value["Inter-Bold.ttf"])));

    /// <summary>For the few pictures that carry letters.</summary>
    public static SKFont Bold(float size) =>
        new(bold.Value, size)
        {
            Edging = SKFontEdging.Antialias,
            Subpixel = true,
            LinearMetrics = true,
        };

    /// <summary>Writes the ttf files into a folder, unless they are there.</summary>
    public static void Write(string folder)
    {
        Directory.CreateDirectory(folder);
        foreach (var (name, data) in files.Value)
        {
            var file = new FileInfo(Path.Combine(folder, name));
            if (!file.Exists || file.Length != data.Length)
                File.WriteAllBytes(file.FullName, data);
        }
    }

    static Dictionary<string, byte[]> ReadPackage()
    {
        using var stream = File.OpenRead(Path.Combine(AppContext.BaseDirectory, "Inter.fonts"));
        using var assembly = new PEReader(stream);
        var metadata = assembly.GetMetadataReader();
        var resource = metadata
            .ManifestResources.Select(metadata.GetManifestResource)
            .Single(one => metadata.GetString(one.Name) == "!AvaloniaResources");
        var section = assembly
            .GetSectionData(assembly.PEHeaders.CorHeader!.ResourcesDirectory.RelativeVirtualAddress)
            .GetContent((int)resource.Offset, sizeof(int));
        var length = BitConverter.ToInt32([.. section]);
        var bytes = assembly
            .GetSectionData(assembly.PEHeaders.CorHeader.ResourcesDirectory.RelativeVirtualAddress)
            .GetContent((int)resource.Offset + sizeof(int), length);

        // A resource opens with the length of its index: a version, a count, then name, offset and size of each file.
        using var reader = new BinaryReader(new MemoryStream([.. bytes]));
        var data = reader.ReadInt32() + sizeof(int);
        reader.ReadInt32();
        var found = new Dictionary<string, byte[]>();
        for (var left = reader.ReadInt32(); left > 0; left--)
        {
            var name = Path.GetFileName(reader.ReadString());
            var offset = reader.ReadInt32();
            var size = reader.ReadInt32();
            if (name.EndsWith(".ttf"))
                found.Add(name, [.. bytes.Slice(data + offset, size)]);
        }
        return found;
    }
}
