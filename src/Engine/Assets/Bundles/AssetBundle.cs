namespace Orvex.Engine;

/// <summary>
/// An open bundle. Its assets find what they refer to in the other open bundles, so open those first that the manifest names.
/// </summary>
public sealed class AssetBundle : EngineObject
{
    static readonly OpenBundles openBundles = new();

    readonly BundleFile file;
    readonly Dictionary<string, EngineObject> loaded = new(StringComparer.Ordinal);
    readonly Dictionary<string, BackgroundWork<Func<EngineObject?>>> preparing = new(StringComparer.Ordinal);
    readonly Dictionary<Texture, Sprite> wholeSprites = [];

    AssetBundle(BundleFile file, string path)
    {
        this.file = file;
        Name = Path.GetFileName(path);
        openBundles.Add(this);
    }

    public IReadOnlyCollection<string> AssetNames => file.Names;

    /// <summary>Opens a bundle file. A missing or damaged one raises an <see cref="IOException"/>.</summary>
    public static AssetBundle Open(string path) => new(BundleFile.Read(path), path);

    /// <summary>Opens a bundle file beside the frames, or the second one if the first is missing or damaged.</summary>
    public static BundleRequest OpenAsync(string path, string? otherwise = null) =>
        new(Background.Run(() => Read(path, otherwise)), read => new(read, path));

    /// <summary>Closes every bundle with its assets, as the end of the program would. For tests.</summary>
    public static void CloseAll()
    {
        foreach (var bundle in openBundles.All)
            bundle.Close(withAssets: true);
    }

    public bool Contains(string asset) => file.Contains(asset);

    /// <summary>
    /// The asset with that name (its path in small letters and its extension), the same object each time; null if there is none of that
    /// type.
    /// </summary>
    public EngineObject? Load(string asset, Type type)
    {
        if (!file.Contains(asset))
            return null;
        if (!loaded.ContainsKey(asset))
            Finish(asset, preparing.TryGetValue(asset, out var work) ? work.Result : Prepare(asset));
        return Loaded(asset, type);
    }

    public T? Load<T>(string asset)
        where T : EngineObject => (T?)Load(asset, typeof(T));

    /// <summary>Loads an asset while frames go on.</summary>
    public AssetRequest LoadAsync(string asset, Type type)
    {
        if (!file.Contains(asset) || loaded.ContainsKey(asset))
            return new(Background.Run<Func<EngineObject?>>(static () => static () => null), _ => Loaded(asset, type));
        return new(PrepareAsync(asset), step =>
        {
            if (!IsDestroyed && !loaded.ContainsKey(asset))
                Finish(asset, step);
            return Loaded(asset, type);
        });
    }

    /// <summary>Begins to read the lists of sprites, so that the template that shows them first doesn't stop the frame.</summary>
    public IPending PreparePictures() =>
        new AllDone([
            .. file.Names.Where(a => a.EndsWith(".atlas", StringComparison.Ordinal) && !loaded.ContainsKey(a)).Select(PrepareAsync),
        ]);

    /// <summary>
    /// Lets go of the file. With its assets, templates and sounds are gone too; a picture stays for those who still show it.
    /// </summary>
    public void Close(bool withAssets)
    {
        if (IsDestroyed)
            return;
        openBundles.Remove(this);
        if (withAssets)
            foreach (var asset in loaded.Values)
                DestroyNow(asset);
        loaded.Clear();
        wholeSprites.Clear();
        IsDestroyed = true;
    }

    internal override void DestroySelf() => Close(withAssets: true);

    static BundleFile Read(string path, string? otherwise)
    {
        try
        {
            return BundleFile.Read(path);
        }
        catch (Exception e) when (otherwise is not null && (e is IOException or UnauthorizedAccessException))
        {
            return BundleFile.Read(otherwise);
        }
    }

    BackgroundWork<Func<EngineObject?>> PrepareAsync(string asset) =>
        preparing.TryGetValue(asset, out var work) ? work : preparing[asset] = Background.Run(() => Prepare(asset));

    Func<EngineObject?> Prepare(string asset) => AssetFormats.Prepare(file, asset, openBundles);

    void Finish(string asset, Func<EngineObject?> step)
    {
        preparing.Remove(asset);
        if (step() is { } made)
            loaded[asset] = made;
    }

    EngineObject? Loaded(string asset, Type type)
    {
        if (!loaded.TryGetValue(asset, out var found))
            return null;
        if (type == typeof(Sprite) && found is Texture texture)
            return wholeSprites.TryGetValue(texture, out var sprite) ? sprite : wholeSprites[texture] = Sprite.Of(texture);
        return type.IsInstanceOfType(found) ? found : null;
    }

    sealed class AllDone(IPending[] parts) : IPending
    {
        public bool IsDone => Array.TrueForAll(parts, static p => p.IsDone);
    }

    /// <summary>Finds assets by name in all open bundles; the one opened last counts.</summary>
    sealed class OpenBundles : IAssetSource
    {
        const string Atlas = ".atlas";
        const string AtlasFolder = "/atlas/";

        readonly Dictionary<string, List<AssetBundle>> byAsset = new(StringComparer.Ordinal);
        readonly Dictionary<string, List<string>> atlases = new(StringComparer.Ordinal);

        public List<AssetBundle> All => [.. byAsset.Values.SelectMany(static bundles => bundles).Distinct()];

        public void Add(AssetBundle bundle)
        {
            foreach (var name in bundle.AssetNames)
            {
                Entry(byAsset, name).Add(bundle);
                if (IsIconSet(name))
                    Entry(atlases, Path.GetFileNameWithoutExtension(name)).Add(name);
            }
        }

        public void Remove(AssetBundle bundle)
        {
            foreach (var name in bundle.AssetNames)
            {
                byAsset[name].Remove(bundle);
                if (IsIconSet(name))
                    atlases[Path.GetFileNameWithoutExtension(name)].Remove(name);
            }
        }

        public EngineObject? Find(string path, Type type) =>
            byAsset.TryGetValue(path, out var bundles) && bundles.Count > 0 ? bundles[^1].Load(path, type) : null;

        public SpriteAtlas? FindAtlas(string set) =>
            atlases.TryGetValue(set, out var names) && names.Count > 0 ? (SpriteAtlas?)Find(names[^1], typeof(SpriteAtlas)) : null;

        /// <summary>A figure has an atlas of its own, elsewhere.</summary>
        static bool IsIconSet(string name) =>
            name.EndsWith(Atlas, StringComparison.Ordinal) && name.Contains(AtlasFolder, StringComparison.Ordinal);

        static List<T> Entry<T>(Dictionary<string, List<T>> map, string key) => map.TryGetValue(key, out var list) ? list : map[key] = [];
    }
}
