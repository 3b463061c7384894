using System.Text;

namespace Orvex.Engine;

/// <summary>
/// The sources of a game as if they were its bundles: the templates as they are written, and what the build has drawn and composed.
/// The builder packs them; the gallery shows them at once.
/// </summary>
/// <param name="sources">The folder with "templates".</param>
/// <param name="built">The folder with "atlases", "figures", "fonts", "pictures" and "sounds".</param>
/// <param name="root">The folder of all assets, as in "assets/game/".</param>
public sealed class SourceFolder(string sources, string built, string root) : IAssetSource, IAssetFiles
{
    const string Styles = "styles/";
    const string Template = ".prefab";

    /// <summary>The files of packed pictures. Their assets are named like any other picture.</summary>
    public const string Pixels = ".pixels";

    /// <param name="Values">What the braces in a template for many assets stand for.</param>
    sealed record Source(string File, Dictionary<string, string>? Values = null);

    readonly Dictionary<string, Source> files = [];
    readonly Dictionary<string, EngineObject?> loaded = [];
    readonly Lazy<Texture> undrawn = new(static () => new Texture(SkiaSharp.SKImage.Create(new(1, 1))));
    TemplateStyles styles = new();
    DateTime newest;

    /// <summary>Leaves pictures undrawn, for who only wants to know whether everything is there.</summary>
    public bool NamesOnly { get; init; }

    /// <summary>All assets by path, in small letters.</summary>
    public IReadOnlyCollection<string> Paths => files.Keys;

    /// <summary>Looks what is there. False when nothing has changed since the last time.</summary>
    /// <exception cref="TemplateException">A style file has a mistake.</exception>
    public bool Refresh()
    {
        var templates = Path.Combine(sources, "templates");
        var written = Directory.Exists(templates) ? Directory.GetFiles(templates, "*.xml", SearchOption.AllDirectories) : [];
        var changed = written.Select(File.GetLastWriteTimeUtc).Append(DateTime.UnixEpoch).Max();
        if (changed == newest && files.Count > 0)
            return false;
        newest = changed;
        files.Clear();
        loaded.Clear();
        AddBuilt("atlases", "atlas/");
        AddBuilt("figures", "skeleton/");
        AddBuilt("fonts", "fonts/");
        AddBuilt("pictures", "");
        AddBuilt("sounds", "");
        AddAliases();
        styles = new();
        foreach (var file in written.Order(StringComparer.Ordinal))
        {
            var name = Relative(templates, file);
            if (name.StartsWith(Styles, StringComparison.Ordinal))
                styles.Add(File.ReadAllText(file), file);
            else
                AddTemplate(name[..^4], file);
        }
        return true;
    }

    /// <summary>The file an asset was written in.</summary>
    public string FileOf(string path) => files[path].File;

    public bool Contains(string path) => files.ContainsKey(path);

    /// <summary>What a bundle holds of the asset: templates without styles, all else as it is.</summary>
    public byte[] Bytes(string path) =>
        path.EndsWith(Template, StringComparison.Ordinal)
            ? Encoding.UTF8.GetBytes(ReadTemplate(path).ToText())
            : File.ReadAllBytes(files[path].File);

    /// <summary>A template with its styles put in.</summary>
    public TemplateElement ReadTemplate(string path)
    {
        var source = files[path];
        var template = TemplateElement.Parse(File.ReadAllText(source.File), source.File);
        return styles.Expand(source.Values is null ? template : template.Fill(source.Values));
    }

    /// <summary>Builds a template that lies in none of the files, with their styles.</summary>
    public SceneObject Read(string text, string name) => TemplateReader.Read(styles.Expand(TemplateElement.Parse(text, name)), this, name);

    public EngineObject? Find(string path, Type type) =>
        Contains(path) && Load(path) is { } asset && type.IsInstanceOfType(asset) ? asset : null;

    public SpriteAtlas? FindAtlas(string set) => (SpriteAtlas?)Find(PathOfAtlas(set), typeof(SpriteAtlas));

    public string PathOfAtlas(string set) => $"{root}atlas/{set}.atlas";

    EngineObject? Load(string path)
    {
        if (loaded.TryGetValue(path, out var known))
            return known;
        return loaded[path] = Path.GetExtension(path) switch
        {
            Template => TemplateReader.Read(ReadTemplate(path), this, Path.GetFileNameWithoutExtension(path)),
            ".atlas" when NamesOnly => AtlasIndex.Read(this, path, undrawn.Value),
            ".png" when NamesOnly => undrawn.Value,
            _ => AssetFormats.Prepare(this, path, this)(),
        };
    }

    void AddBuilt(string folder, string target)
    {
        var path = Path.Combine(built, folder);
        if (!Directory.Exists(path))
            return;
        foreach (var file in Directory.GetFiles(path, "*", SearchOption.AllDirectories))
        {
            var name = Relative(path, file);
            var extension = Path.GetExtension(name);
            var asset = extension switch
            {
                ".json" => ".atlas",
                Pixels => ".png",
                _ => extension,
            };
            files[root + target + Path.ChangeExtension(name, asset)] = new(file);
        }
    }

    /// <summary>Assets that are another one under a second name; the file "aliases.tsv" lists them.</summary>
    void AddAliases()
    {
        var list = Path.Combine(sources, "aliases.tsv");
        if (!File.Exists(list))
            return;
        foreach (var line in File.ReadLines(list).Skip(1))
            if (line.ToLowerInvariant().Split('\t') is [var alias, var asset])
                files[root + alias] = files.TryGetValue(root + asset, out var source)
                    ? source
                    : throw new FileNotFoundException($"'{asset}' in {list} is no asset.");
    }

    /// <summary>A name in braces stands for one template for each atlas or figure; a template of its own goes before.</summary>
    void AddTemplate(string name, string file)
    {
        var (folder, kind) =
            name.EndsWith("{atlas}", StringComparison.Ordinal) ? ("atlas/", ".atlas")
            : name.EndsWith("{figure}", StringComparison.Ordinal) ? ("skeleton/", ".figure")
            : ("", "");
        if (kind.Length == 0)
        {
            files[root + name + Template] = new(file);
            return;
        }
        foreach (
            var path in files
                .Keys.Where(p => p.StartsWith(root + folder, StringComparison.Ordinal) && p.EndsWith(kind, StringComparison.Ordinal))
                .ToArray()
        )
        {
            var one = Path.GetFileNameWithoutExtension(path);
            files.TryAdd(root + name[..name.IndexOf('{')] + one + Template, new(file, new() { [kind[1..]] = one }));
        }
    }

    static string Relative(string folder, string file) => Path.GetRelativePath(folder, file).Replace('\\', '/').ToLowerInvariant();
}
