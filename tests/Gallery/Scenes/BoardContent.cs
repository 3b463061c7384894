/*
 * Serves templates and atlases by name from the repository, reading each from disk on first use
 * and keeping it in a dictionary. The constructor finds the root and loads the styles, which Read
 * needs to expand a template before TemplateReader builds it. Templates come from the content
 * folder, atlases from the artifacts of a build. The source passes itself to the reader, which can
 * thus ask it for assets.
 */
using System.Text.Json;
using Orvex.Engine;

namespace Kettlehelm.Gallery;

/// <summary>Templates and sprites straight from the sources and the last build.</summary>
sealed class BoardContent : IAssetSource
{
    readonly string root;
    readonly TemplateStyles styles = new();
    readonly Dictionary<string, SpriteAtlas?> atlases = [];
    readonly Dictionary<string, SceneObject> templates = [];

    public BoardContent()
    {
        var at = new DirectoryInfo(AppContext.BaseDirectory);
        // Climbs until a folder holds the solution file, so the program must run from somewhere
        // below it.
        while (!File.Exists(Path.Combine(at.FullName, "Kettlehelm.slnx")))
            at = at.Parent!;
        root = at.FullName;
        ComponentTypes.Add(typeof(MatchItem).Assembly);
        foreach (var file in Directory.GetFiles(Path.Combine(root, "content/templates/styles"), "*.xml"))
            styles.Add(File.ReadAllText(file), file);
    }

    /// <summary>
    /// Callers asking for the same name share one object, so a change to it shows for all of them.
    /// </summary>
    public SceneObject Template(string name)
    {
        if (templates.TryGetValue(name, out var template))
            return template;
        var file = Path.Combine(root, "content/templates", name + ".xml");
        return templates[name] = Read(File.ReadAllText(file), name);
    }

    public SceneObject Read(string text, string name) =>
        TemplateReader.Read(styles.Expand(TemplateElement.Parse(text, name)), this, Path.GetFileName(name));

    /// <summary>
    /// Lookups by path find nothing here; sprites are reached through FindAtlas.
    /// </summary>
    public EngineObject? Find(string path, Type type) => null;

    public SpriteAtlas? FindAtlas(string set)
    {
        if (atlases.TryGetValue(set, out var atlas))
            return atlas;
        var file = Path.Combine(root, "artifacts/content/atlases", set);
        // The null is kept too, so a set that was not built is not looked for on disk again.
        if (!File.Exists(file + ".json"))
            return atlases[set] = null;
        var texture = Texture.Decode(File.ReadAllBytes(file + ".png"))!;
        var sprites = JsonDocument.Parse(File.ReadAllBytes(file + ".json")).RootElement.GetProperty("sprites").EnumerateArray().Select(sprite =>
        {
            var area = Numbers(sprite, "rect");
            var border = sprite.TryGetProperty("border", out _) ? Numbers(sprite, "border") : [0, 0, 0, 0];
            var overhang = sprite.TryGetProperty("overhang", out _) ? Numbers(sprite, "overhang") : [0, 0, 0, 0];
            // Border and overhang swap their second and fourth numbers on the way: a border of 1,
            // 2, 3, 4 is passed as 1, 4, 3, 2.
            return new Sprite(texture, new(area[0], area[1], area[2], area[3]), sprite.GetProperty("name").GetString()!, new(border[0], border[3], border[2], border[1]))
            {
                Overhang = new(overhang[0], overhang[3], overhang[2], overhang[1]),
            };
        });
        return atlases[set] = new SpriteAtlas(texture, [.. sprites], set);

        static float[] Numbers(JsonElement of, string name) => [.. of.GetProperty(name).EnumerateArray().Select(static n => n.GetSingle())];
    }
}
