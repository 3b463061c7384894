using System.Collections.Concurrent;

namespace Kettlehelm.Art;

/// <summary>All drawings and sprite lists of a folder.</summary>
public sealed class Studio(string folder)
{
    readonly Lazy<Recipes> recipes = new(() => new Recipes(folder));
    readonly ConcurrentDictionary<string, string?> texts = [];

    /// <summary>The sprites of one list, ready to be drawn.</summary>
    public IReadOnlyDictionary<string, Sprite> Sprites(string list) => recipes.Value.Read(list);

    public Atlas Draw(string list) => new(Sprites(list));

    /// <summary>The jointed figures.</summary>
    public FigureList Figures() =>
        new(Path.Combine(folder, "figures", "figures.txt"), recipes.Value, Motion.Load(Path.Combine(folder, "figures", "motions.txt")));

    /// <summary>What one of the <see cref="Ingredients"/> reads now; null when it is gone.</summary>
    public string? TextOf(string ingredient) => texts.GetOrAdd(ingredient, Read);

    /// <summary>The atlas that a sprite list makes.</summary>
    public static string NameOf(string list) => Path.GetFileNameWithoutExtension(list).ToLowerInvariant();

    string? Read(string ingredient)
    {
        if (ingredient.StartsWith(Ingredients.DrawingPrefix, StringComparison.Ordinal))
            return recipes.Value.Drawings.TextOf(ingredient[Ingredients.DrawingPrefix.Length..]);
        var path = Path.Combine(folder, ingredient);
        if (Directory.Exists(path))
            return string.Join('\n', Directory.GetFiles(path, "*.txt").Order(StringComparer.Ordinal).Select(File.ReadAllText));
        return File.Exists(path) ? File.ReadAllText(path) : null;
    }
}
