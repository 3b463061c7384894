using System.Text;

namespace Orvex.Engine;

/// <summary>
/// Makes assets out of files, by their extension. Reading comes in two steps: the first may run on any thread, the second,
/// which it returns, runs on the main thread.
/// </summary>
public static class AssetFormats
{
    public delegate Func<EngineObject?> Preparation(IAssetFiles files, string path, IAssetSource others);

    static readonly Dictionary<string, Preparation> byExtension = new()
    {
        [""] = static (files, path, _) => Ready(BundleManifest.Read(files.Bytes(path))),
        [".png"] = Picture,
        [".jpg"] = Picture,
        [".ogg"] = static (files, path, _) => Ready(new AudioClip(OggOpus.Open(files.Bytes(path)), NameOf(path))),
        [".atlas"] = static (files, path, _) => Ready(AtlasIndex.Read(files, path)),
        [".prefab"] = Template,
        [".figure"] = Figure,
        [".txt"] = Text,
        [".json"] = Text,
        [".xml"] = Text,
        [".bytes"] = static (files, path, _) => Ready(new BinaryAsset(files.Bytes(path), NameOf(path))),
        [".asset"] = static (files, path, _) => Ready(new FontAsset(files.Bytes(path), NameOf(path))),
        [".ttf"] = static (files, path, _) => Ready(new FontAsset(files.Bytes(path), NameOf(path))),
        [".mat"] = static (files, path, _) => Ready(new Material(Shader.Named(Encoding.UTF8.GetString(files.Bytes(path)).Trim()))),
    };

    /// <summary>Teaches the engine another kind of file.</summary>
    public static void Add(string extension, Preparation preparation) => byExtension[extension] = preparation;

    internal static Func<EngineObject?> Prepare(IAssetFiles files, string path, IAssetSource others) =>
        byExtension.TryGetValue(Path.GetExtension(path), out var preparation) ? preparation(files, path, others) : static () => null;

    static string NameOf(string path) => Path.GetFileNameWithoutExtension(path);

    static Func<EngineObject?> Ready(EngineObject? asset) => () => asset;

    static Func<EngineObject?> Picture(IAssetFiles files, string path, IAssetSource others) =>
        Ready(Texture.Decode(files.View(path), NameOf(path)));

    static Func<EngineObject?> Text(IAssetFiles files, string path, IAssetSource others) =>
        Ready(new TextAsset(Encoding.UTF8.GetString(files.Bytes(path)), NameOf(path)));

    /// <summary>The atlas lies beside the figure.</summary>
    static Func<EngineObject?> Figure(IAssetFiles files, string path, IAssetSource others)
    {
        var description = FigureData.Read(files.Bytes(path));
        return () =>
        {
            var atlas = (SpriteAtlas?)
                others.Find($"{path[..(path.LastIndexOf('/') + 1)]}{description.Atlas.ToLowerInvariant()}.atlas", typeof(SpriteAtlas));
            return new FigureData(description, name => atlas?.Find(name), NameOf(path));
        };
    }

    static Func<EngineObject?> Template(IAssetFiles files, string path, IAssetSource others)
    {
        var template = TemplateElement.Parse(Encoding.UTF8.GetString(files.Bytes(path)), path);
        return () => TemplateReader.Read(template, others, NameOf(path));
    }
}

/// <summary>The files that one load can read. Callable from any thread.</summary>
public interface IAssetFiles
{
    bool Contains(string path);

    byte[] Bytes(string path);

    /// <summary>The bytes without a copy of them, where that is possible.</summary>
    ReadOnlyMemory<byte> View(string path) => Bytes(path);
}
