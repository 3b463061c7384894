using Orvex.Engine;

namespace Kettlehelm.Gallery;

/// <summary>The game's fonts and pictures, as the last build made them.</summary>
static class GameContent
{
    static readonly Dictionary<string, FontAsset> fonts = [];

    /// <summary>What the build made, or null outside the repository.</summary>
    static string? Folder
    {
        get
        {
            for (var at = new DirectoryInfo(AppContext.BaseDirectory); at is not null; at = at.Parent)
                if (File.Exists(Path.Combine(at.FullName, "Kettlehelm.slnx")))
                    return Path.Combine(at.FullName, "artifacts", "content");
            return null;
        }
    }

    public static void Open() => FontAsset.Default = Font("Inter-Bold");

    /// <summary>Null when the build made none of that name; texts then take a font of the machine.</summary>
    public static FontAsset? Font(string name)
    {
        if (fonts.TryGetValue(name, out var font))
            return font;
        var file = Path.Combine(Folder ?? "", "fonts", name + ".ttf");
        return File.Exists(file) ? fonts[name] = new FontAsset(File.ReadAllBytes(file), name) : null;
    }
}
