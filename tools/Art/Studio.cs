namespace Kettlehelm.Art;

/// <summary>All drawings and sprite lists of a folder.</summary>
public sealed class Studio(string folder)
{
    readonly Lazy<Recipes> recipes = new(() => new Recipes(folder));

    /// <summary>The sprites of one list, ready to be drawn.</summary>
    public IReadOnlyDictionary<string, Sprite> Sprites(string list) => recipes.Value.Read(list);

    public Atlas Draw(string list) => new(Sprites(list));

    /// <summary>The jointed figures.</summary>
    public FigureList Figures() =>
        new(Path.Combine(folder, "figures", "figures.txt"), recipes.Value, Motion.Load(Path.Combine(folder, "figures", "motions.txt")));

    /// <summary>The atlas that a sprite list makes.</summary>
    public static string NameOf(string list) => Path.GetFileNameWithoutExtension(list).ToLowerInvariant();
}
