/*
 * Indexes a list of figures by name when it is built and paints a figure only when Draw asks for
 * it. A repeated name therefore stops the constructor, while an unknown motion set shows up in
 * Draw; both end as an ArtException with the file and the line.
 */
using System.Globalization;

namespace Kettlehelm.Art;

/// <summary>
/// The jointed figures that the game loads by name. A line reads "NAME MOTIONS DENSITY" and then what it shows:
/// "hero brannoc" or "drawing hound 4".
/// </summary>
public sealed class FigureList
{
    const float Contour = 3.4f;

    /// <summary>
    /// Line counts from 1, so that a fault found long after loading still points at its place in
    /// the file.
    /// </summary>
    readonly record struct Entry(int Line, string[] Words);

    readonly string file;
    readonly Recipes recipes;
    readonly Dictionary<string, List<Motion>> motions;
    readonly Dictionary<string, Entry> entries = [];

    internal FigureList(string file, Recipes recipes, Dictionary<string, List<Motion>> motions)
    {
        this.file = file;
        this.recipes = recipes;
        this.motions = motions;
        var lines = File.ReadAllLines(file);
        for (var i = 0; i < lines.Length; i++)
        {
            var words = lines[i].Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (words.Length == 0 || words[0].StartsWith('#'))
                continue;
            if (!entries.TryAdd(words[0], new Entry(i + 1, words)))
                throw new ArtException(file, i + 1, $"A second figure is called {words[0]}");
        }
    }

    public IEnumerable<string> Names => entries.Keys;

    /// <summary>The figure's line in the list.</summary>
    public string RecipeOf(string name) => string.Join(' ', entries[name].Words);

    public Puppet Draw(string name)
    {
        // Looked up outside the try: a name that is not in the list has no line to report and
        // leaves as a plain KeyNotFoundException.
        var (line, words) = entries[name];
        try
        {
            return new Puppet(recipes.Figure(words[2..]), float.Parse(words[2], CultureInfo.InvariantCulture), Contour, motions[words[1]]);
        }
        catch (Exception fault) when (fault is FormatException or IndexOutOfRangeException or KeyNotFoundException)
        {
            throw new ArtException(file, line, fault.Message);
        }
    }
}
