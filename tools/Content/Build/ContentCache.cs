using System.Security.Cryptography;
using System.Text;

namespace Kettlehelm.Content.Build;

/// <summary>Results that took long to make, kept under a digest of everything they were made from.</summary>
public sealed class ContentCache(string folder)
{
    static readonly TimeSpan KeptUnused = TimeSpan.FromDays(14);

    /// <summary>The stored result of these sources (texts or bytes), or a new one, which is then stored.</summary>
    /// <param name="maker">
    /// A class of the assembly that does the work, when it isn't the builder's own. Once that assembly changes, it may make something else
    /// of the same sources.
    /// </param>
    public byte[] GetOrMake(string kind, IEnumerable<object> madeFrom, Func<byte[]> make, Type? maker = null) =>
        Find(kind, madeFrom, maker) ?? Store(kind, madeFrom, make(), maker);

    public byte[]? Find(string kind, IEnumerable<object> madeFrom, Type? maker = null)
    {
        var path = PathOf(kind, madeFrom, maker);
        if (!File.Exists(path))
            return null;
        File.SetLastAccessTimeUtc(path, DateTime.UtcNow);
        return File.ReadAllBytes(path);
    }

    public byte[] Store(string kind, IEnumerable<object> madeFrom, byte[] result, Type? maker = null)
    {
        var path = PathOf(kind, madeFrom, maker);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        var temporary = path + "." + Guid.NewGuid().ToString("N");
        File.WriteAllBytes(temporary, result);
        File.Move(temporary, path, overwrite: true);
        return result;
    }

    /// <summary>Drops what no build has asked for in two weeks.</summary>
    public void Prune()
    {
        if (!Directory.Exists(folder))
            return;
        var limit = DateTime.UtcNow - KeptUnused;
        foreach (var file in Directory.GetFiles(folder, "*", SearchOption.AllDirectories))
        {
            if (File.GetLastAccessTimeUtc(file) < limit)
                File.Delete(file);
        }
    }

    string PathOf(string kind, IEnumerable<object> madeFrom, Type? maker) =>
        Path.Combine(folder, kind, Digest((maker ?? typeof(ContentCache)).Module.ModuleVersionId, madeFrom));

    static string Digest(Guid maker, IEnumerable<object> parts)
    {
        using var digest = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        digest.AppendData(maker.ToByteArray());
        foreach (var part in parts)
        {
            var bytes =
                part as byte[] ?? Encoding.UTF8.GetBytes(Convert.ToString(part, System.Globalization.CultureInfo.InvariantCulture)!);
            digest.AppendData(BitConverter.GetBytes(bytes.Length));
            digest.AppendData(bytes);
        }
        return Convert.ToHexString(digest.GetHashAndReset());
    }
}
