using System.Collections.Concurrent;
using System.Text;
using System.Xml.Linq;

namespace Kettlehelm.Content.Build;

/// <summary>A folder that holds exactly what this build wrote; files that didn't change keep their time.</summary>
public sealed class OutputFolder(string path)
{
    readonly ConcurrentDictionary<string, byte> written = new();

    public string FullPath { get; } = path;

    /// <summary>The files written so far, relative to the folder with "/" between names.</summary>
    public IEnumerable<string> Written => written.Keys.Order(StringComparer.Ordinal);

    /// <summary>Writes a file; two steps must not write the same one.</summary>
    public void Write(string name, byte[] data)
    {
        if (!written.TryAdd(name, 0))
            throw new InvalidOperationException("written twice: " + name);
        var path = PathOf(name);
        if (IsSame(path, data))
            return;
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllBytes(path + ".new", data);
        File.Move(path + ".new", path, overwrite: true);
    }

    /// <summary>Writes the same bytes on every system.</summary>
    public void Write(string name, XElement document) => Write(name, Encoding.UTF8.GetBytes(document.ToString().ReplaceLineEndings("\n")));

    public byte[] Read(string name) => File.ReadAllBytes(PathOf(name));

    public long LengthOf(string name) => new FileInfo(PathOf(name)).Length;

    /// <summary>Deletes what earlier builds left and this one no longer makes.</summary>
    public void RemoveOthers()
    {
        if (!Directory.Exists(FullPath))
            return;
        foreach (var file in Directory.GetFiles(FullPath, "*", SearchOption.AllDirectories))
        {
            if (!written.ContainsKey(Path.GetRelativePath(FullPath, file).Replace('\\', '/')))
                File.Delete(file);
        }
    }

    string PathOf(string name) => Path.Combine(FullPath, name);

    static bool IsSame(string path, byte[] data)
    {
        var file = new FileInfo(path);
        return file.Exists && file.Length == data.Length && File.ReadAllBytes(path).AsSpan().SequenceEqual(data);
    }
}
