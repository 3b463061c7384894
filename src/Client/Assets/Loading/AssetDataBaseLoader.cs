/*
 * Finds an asset in the source folder under its best variant and keeps it in a cache by lower-case
 * path. LoadResources does so at once, while AsyncLoadResources queues a result in m_loadUpdatrer,
 * which calls back doLoad, updateLoadRet and addToCache during OnUpdate. Init must come before the
 * first asynchronous load, because the updater's own doLoad refuses everything.
 */
using Orvex.Assets;

/// <summary>
/// Loads assets straight from the sources, for work on the game. High-definition and additional variants go before the plain asset.
/// </summary>
public class AssetDataBaseLoader : ResourcesLoaderBase
{
    const string AssetRoot = "assets/gameassets/";

    readonly AsyncLoaderUpdater m_loadUpdatrer = new();
    /// <summary>
    /// The reverse of the path cache, with only the last path under which an asset was kept.
    /// </summary>
    readonly Dictionary<EngineObject, string> m_assetToRelativeFile = [];

    /// <summary>The sources. Without them every load fails: a player's game has none.</summary>
    public static SourceFolder? Sources { get; set; }

    public override void Init(string innerPath, string outerPath, int maxLoadingCnt)
    {
        m_loadUpdatrer.maxLoadingCnt = maxLoadingCnt;
        m_loadUpdatrer.doLoad = doLoad;
        m_loadUpdatrer.updateLoadRet = updateLoadRet;
        m_loadUpdatrer.addToCache = addToCache;
    }

    public override EngineObject? LoadResources(string? relativeFile, string ext, Type type, AssetLoadedEvents evt)
    {
        if (string.IsNullOrEmpty(relativeFile))
        {
            LogHub.Error("sync load res by null path");
            return null;
        }
        var path = AssetBundleLoadUtility.ToLower(relativeFile);
        if (m_relativeFileToAsset.TryGetValue(path, out var known))
            return known;
        // The running load will fill the cache for this path itself, so a synchronous call in
        // between gets an error and null.
        if (m_loadUpdatrer.GetLoadingLoadInfo(path) is not null)
        {
            LogHub.Error($"{path} is async loading");
            return null;
        }
        var asset = API_load(AssetNameOf(path, ext), type);
        if (asset != null)
            Keep(path, asset);
        return asset;
    }

    public override AsyncResourcesLoadResult AsyncLoadResources(
        string? relativeFile,
        string ext,
        Type type,
        LoadPriority priority,
        AssetLoadedEvents evt
    )
    {
        if (string.IsNullOrEmpty(relativeFile))
        {
            LogHub.Error("async load res by null path");
            return NewResult(relativeFile, type, priority);
        }
        var path = AssetBundleLoadUtility.ToLower(relativeFile);
        // Callers for the same path share one result, and the type and priority of the first one
        // count. Joining is required: insertWait throws when a path is queued twice.
        if (m_loadUpdatrer.GetLoadingLoadInfo(path) is AsyncLoadFromAssetDataBaseResult running)
        {
            running.m_refCount++;
            return running;
        }
        var result = NewResult(path, type, priority);
        if (m_relativeFileToAsset.TryGetValue(path, out var known))
        {
            result.asset = known;
            result.m_state = LoadState.e_loaded;
            return result;
        }
        result.m_assetName = AssetNameOf(path, ext);
        m_loadUpdatrer.insertWait(result);
        return result;
    }

    public override void OnUpdate()
    {
        // Recycling comes last because addToCache still reads the path and the asset of a result
        // that updateLoadRet has already passed to addToRecycle.
        m_loadUpdatrer.OnUpdate();
        RecycleAll();
    }

    public override void UnloadResources(EngineObject? asset)
    {
        if (asset is null)
            return;
        m_assetToRelativeFile.Remove(asset);
        // One asset may be cached under several paths, so the whole cache is searched by identity.
        // ToArray ends the search before entries are removed.
        foreach (var (path, _) in m_relativeFileToAsset.Where(p => ReferenceEquals(p.Value, asset)).ToArray())
            m_relativeFileToAsset.Remove(path);
    }

    public override void UnloadBundleByName(string name) { }

    public override void RecycleLoader(AsyncResourcesLoadResult result)
    {
        result.m_recycleFlag = true;
        // A result made for a null path has no key to look up. One that is still queued or running
        // is only flagged, and updateLoadRet passes it on when it ends.
        if (result.m_relativeFile is null || m_loadUpdatrer.GetLoadingLoadInfo(result.m_relativeFile) is null)
            addToRecycle(result);
    }

    public override void Release()
    {
        m_relativeFileToAsset.Clear();
        m_assetToRelativeFile.Clear();
    }

    static EngineObject? API_load(string assetName, Type type) => Sources?.Find(assetName, type);

    static bool API_Contains(string assetFile) => Sources?.Contains(assetFile) ?? false;

    /// <summary>The first variant that the sources hold, or the plain name.</summary>
    static string AssetNameOf(string path, string ext)
    {
        // With the path "assets/gameassets/ui/icon" the rest is "ui/icon", tried as
        // "assets/gameassets_add/hd/ui/icon", then under "add/0", "add/1" and so on. A path
        // without the root is appended whole.
        var start = path.IndexOf(AssetRoot, StringComparison.Ordinal);
        var rest = start < 0 ? path : path[(start + AssetRoot.Length)..];
        var names = new List<string> { $"assets/gameassets_add/hd/{rest}" };
        // Counting stops at the first missing folder: with 0, 1 and 3 present, 3 isn't searched.
        for (var i = 0; Directory.Exists($"assets/gameassets_add/add/{i}"); i++)
            names.Add($"assets/gameassets_add/add/{i}/{rest}");
        var variants = names.Select(n => AssetBundleLoadUtility.RelativeFileToAssetName(n, ext));
        // The plain name is returned unchecked, so an asset missing everywhere shows only when
        // API_load gives null.
        return variants.FirstOrDefault(API_Contains) ?? AssetBundleLoadUtility.RelativeFileToAssetName(path, ext);
    }

    AsyncLoadFromAssetDataBaseResult NewResult(string? path, Type type, LoadPriority priority)
    {
        var result = s_pool.alloc() as AsyncLoadFromAssetDataBaseResult ?? new();
        result.m_relativeFile = path;
        result.assetType = type;
        result.m_loadPriority = priority;
        result.m_refCount = 1;
        return result;
    }

    void Keep(string path, EngineObject asset)
    {
        m_relativeFileToAsset[path] = asset;
        m_assetToRelativeFile[asset] = path;
    }

    /// <summary>
    /// Loads on the spot. On false the updater marks the result e_invalid, drops it from the queue
    /// and logs the path.
    /// </summary>
    bool doLoad(AsyncLoadResult waiting)
    {
        var result = (AsyncLoadFromAssetDataBaseResult)waiting;
        result.asset = API_load(result.m_assetName!, result.assetType!);
        return result.asset != null;
    }

    /// <summary>
    /// The asset is already there after doLoad, so a load ends in the same update in which it
    /// started. The limit thus caps how many loads succeed in one update.
    /// </summary>
    bool updateLoadRet(AsyncLoadResult loading)
    {
        if (loading.m_state == LoadState.e_loading)
            loading.m_state = LoadState.e_loaded;
        if (loading.m_recycleFlag)
            addToRecycle((AsyncResourcesLoadResult)loading);
        return true;
    }

    void addToCache(AsyncLoadResult ended) => Keep(ended.m_relativeFile!, ((AsyncResourcesLoadResult)ended).asset!);
}
