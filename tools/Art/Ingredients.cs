using System.Collections.Concurrent;

namespace Kettlehelm.Art;

/// <summary>Notes what goes into a picture while it is painted, so that it is painted again only when one of these has changed.</summary>
public static class Ingredients
{
    internal const string DrawingPrefix = "drawing ";
    internal const string HeroLooks = "heroes";

    static readonly AsyncLocal<ConcurrentDictionary<string, bool>?> noted = new();

    /// <summary>Their names; <see cref="Studio.TextOf"/> tells what each stands for.</summary>
    public static string[] Of(Action paint)
    {
        var names = noted.Value = new();
        try
        {
            paint();
            return [.. names.Keys.Order(StringComparer.Ordinal)];
        }
        finally
        {
            noted.Value = null;
        }
    }

    internal static void Note(string name) => noted.Value?.TryAdd(name, true);

    /// <summary>Reads a file that lies in one of the folders of content/art.</summary>
    internal static string[] ReadLines(string file)
    {
        Note($"{Path.GetFileName(Path.GetDirectoryName(file))}/{Path.GetFileName(file)}");
        return File.ReadAllLines(file);
    }
}
