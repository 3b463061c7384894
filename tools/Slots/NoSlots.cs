using System.Text.RegularExpressions;

namespace Kettlehelm.Slots;

/// <summary>The list of classes that carry no slots.</summary>
sealed class NoSlots
{
    readonly Regex names;

    public NoSlots(string path)
        : this(File.ReadLines(path)) { }

    public NoSlots(IEnumerable<string> lines)
    {
        var entries = lines.Select(line => line.Trim()).Where(line => line != "" && line[0] != '#');
        names = new Regex($"^(?:{string.Join('|', entries)})$", RegexOptions.CultureInvariant);
    }

    public bool Contains(string className) => names.IsMatch(className);
}
