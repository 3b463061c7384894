using System.Collections.Concurrent;
using System.Text;

namespace Kettlehelm.Content.Build;

/// <summary>
/// Which names the content offers and which ones sources and code ask for. What is asked for and not offered would
/// show as nothing at run time, so it stops the build.
/// </summary>
public sealed class NameBook(Problems problems)
{
    readonly ConcurrentDictionary<(NameKind Kind, string Name), byte> offered = new();
    readonly ConcurrentDictionary<(NameKind Kind, string Name), (string File, int Line)> asked = new();
    readonly ConcurrentDictionary<NameKind, byte> complete = new();

    public void Offer(NameKind kind, string name) => offered[(kind, name)] = 0;

    /// <summary>Notes that a source needs the name; an empty name asks for nothing.</summary>
    public void Ask(NameKind kind, string name, string file, int line)
    {
        if (name.Length > 0)
            asked.TryAdd((kind, name), (file, line));
    }

    /// <summary>All names of the kind have been offered: from now on a missing one is a problem.</summary>
    public void Complete(NameKind kind) => complete[kind] = 0;

    public bool IsOffered(NameKind kind, string name) => offered.ContainsKey((kind, name));

    public void Check()
    {
        foreach (var ((kind, name), (file, line)) in asked)
        {
            if (complete.ContainsKey(kind) && !IsOffered(kind, name))
                problems.Add(file, line, $"there is no {kind.ToString().ToLowerInvariant()} \"{name}\"");
        }
    }

    /// <summary>Every name that is asked for, with the first place that asks: the list to draw and write from.</summary>
    public byte[] Wanted(string sources)
    {
        var text = new StringBuilder("kind\tname\tthere\tasked by\n");
        foreach (
            var ((kind, name), (file, line)) in asked.OrderBy(pair => pair.Key.Kind).ThenBy(pair => pair.Key.Name, StringComparer.Ordinal)
        )
            text.Append(
                $"{kind}\t{name}\t{(IsOffered(kind, name) ? "yes" : "no")}\t{Path.GetRelativePath(sources, Path.Combine(sources, file))}:{line}\n"
            );
        return Encoding.UTF8.GetBytes(text.ToString());
    }
}
