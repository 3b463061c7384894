using Orvex;
using Orvex.Engine;

namespace Kettlehelm.Gallery;

/// <summary>The game's fonts and pictures, as the last build made them.</summary>
static class GameContent
{
    public const string AssetRoot = "assets/gameassets/";

    static readonly Dictionary<string, FontAsset> fonts = [];

    /// <summary>The templates as they are written, with the pictures of the last build; null outside the repository.</summary>
    public static SourceFolder? Sources => Repository is { } root ? new(Path.Combine(root, "content"), Folder!, AssetRoot) : null;

    /// <summary>The patch that was built last, or null outside the repository.</summary>
    public static string? Patch =>
        Repository is { } root
            ? Directory
                .GetFiles(Path.Combine(root, "artifacts", "patch"), hotMgr.ResName, SearchOption.AllDirectories)
                .MaxBy(File.GetLastWriteTimeUtc)
            : null;

    public static string? Repository
    {
        get
        {
            for (var at = new DirectoryInfo(AppContext.BaseDirectory); at is not null; at = at.Parent)
                if (File.Exists(Path.Combine(at.FullName, "Kettlehelm.slnx")))
                    return at.FullName;
            return null;
        }
    }

    /// <summary>What the build made, or null outside the repository.</summary>
    static string? Folder => Repository is { } root ? Path.Combine(root, "artifacts", "content") : null;

    public static void Open()
    {
        ComponentTypes.Add(typeof(SyncAsset).Assembly);
        FontAsset.Default = Font("Inter-Bold");
        if (Folder is { } folder)
            Folders.Shipped = Path.Combine(folder, "package");
    }

    /// <summary>Lets the game's texts show instead of their keys.</summary>
    public static void LoadTexts()
    {
        Folders.Shipped = Path.Combine(Folder!, "package");
        CPathManager.Instance.InitPath(null);
        foreach (var table in new[] { "Key", "GameLanguage", "LanguageMapping" })
            TableClasses.Init(table);
    }

    /// <summary>Null when the build made none of that name; texts then take a font of the machine.</summary>
    public static FontAsset? Font(string name)
    {
        if (fonts.TryGetValue(name, out var font))
            return font;
        var file = Path.Combine(Folder ?? "", "fonts", name + ".ttf");
        return File.Exists(file) ? fonts[name] = new FontAsset(File.ReadAllBytes(file), name) : null;
    }
}
