namespace Orvex.Assets;

/// <summary>
/// Opens bundles, each with those it needs, and loads assets out of them. A downloaded bundle hides the shipped one of the same name.
/// A bundle stays open while live copies refer to it.
/// </summary>
public partial class AssetBundleLoader
{
    readonly Dictionary<string, AssetBundleLoadInfo> _relataveFileToInfo = [];
    readonly Dictionary<EngineObject, AssetBundleLoadInfo> _assetToInfo = [];
    string _outerPath = "";
    string _innterPath = "";
    BundleManifest? _manifest;

    public Dictionary<string, AssetBundleLoadInfo> RelativeFileToInfo => _relataveFileToInfo;

    public Dictionary<EngineObject, AssetBundleLoadInfo> AssetToInfo => _assetToInfo;

    public void Init(string outerPath, string innerPath, int maxLoadingCnt)
    {
        _outerPath = outerPath;
        _innterPath = innerPath;
        _updater.doLoad = doLoad;
        _updater.updateLoadRet = updateLoadRet;
        _updater.addToCache = addToCache;
        _updater.onLoadFailed = onLoadFailed;
        _updater.maxLoadingCnt = maxLoadingCnt;
        LoadManifest();
    }

    public void ReloadManifest()
    {
        UnloadAsset(_manifest, false);
        LoadManifest();
    }

    public void SetLoadingTaskCnt(int count) => _updater.maxLoadingCnt = count;

    /// <summary>The asset, or null. It adds no reference: the copies do that.</summary>
    public EngineObject? LoadAsset(string bundle, string asset, Type type) =>
        OpenBundle(bundle) is { } info ? LoadFrom(info, asset, type) : null;

    public AssetBundleLoadInfo? GetFromCache(string bundle) => _relataveFileToInfo.GetValueOrDefault(bundle);

    public string[]? getDependsBundlesName(string bundle) => _manifest.IfAlive()?.DirectDependencies(bundle);

    /// <summary>Gives back one reference of the asset's bundle and closes what nobody needs any more. The flag changes nothing.</summary>
    public void UnloadAsset(EngineObject? asset, bool unloadUnused)
    {
        if (asset is null || !_assetToInfo.TryGetValue(asset, out var info))
            return;
        var pool = PoolManager.Existing is { } pools ? pools.FindPoolOf(asset) : null;
        if (pool is { RefCount: > 0 })
            return;
        info.RefCount--;
        if (pool is not null)
        {
            LogHub.Warning($"from 粒子中卸载：{pool.m_poolName}");
            PoolManager.SingleTon.ClearOnePool(pool.m_poolName);
        }
        Close(info);
    }

    public void UnloadBundleByName(string bundle)
    {
        if (!_relataveFileToInfo.TryGetValue(bundle, out var info))
            return;
        info.RefCount--;
        Close(info);
    }

    void LoadManifest() =>
        _manifest =
            LoadAsset(AssetBundleLoadUtility.manifestAssetBundle, AssetBundleLoadUtility.manifestAssetName, typeof(BundleManifest))
            as BundleManifest;

    AssetBundleLoadInfo? OpenBundle(string bundle)
    {
        bundle = FilterFont(bundle);
        if (_relataveFileToInfo.TryGetValue(bundle, out var known))
            return known;
        if (bundle.Length == 0 || _lockedAssetBundleFile.ContainsKey(bundle))
            return null;
        if (OpenFile(bundle) is not { } ab)
            return null;
        var info = Register(bundle, ab);
        if (_manifest != null)
            info.m_depsBundles = NeededBundles(bundle);
        info.m_depsBundles.ForEach(OpenNeeded);
        return info;
    }

    /// <summary>
    /// Opens a bundle for the sake of another. One that is being opened already is waited for: without it pictures would be missing.
    /// </summary>
    void OpenNeeded(string bundle)
    {
        if (_relataveFileToInfo.ContainsKey(bundle))
            return;
        if (!_lockedAssetBundleFile.TryGetValue(bundle, out var opening))
            OpenBundle(bundle);
        else if (opening.WaitForBundle() is { } ab)
            Register(bundle, ab).m_depsBundles = NeededBundles(bundle);
    }

    AssetBundleLoadInfo Register(string bundle, AssetBundle? ab) => _relataveFileToInfo[bundle] = new(bundle, ab);

    /// <summary>The names of the bundles that this one needs itself.</summary>
    List<string> NeededBundles(string bundle) =>
        _manifest == null ? [] : [.. _manifest.DirectDependencies(bundle).Select(FilterFont).Where(static b => b.Length > 0)];

    /// <summary>The downloaded file, or the shipped one when there is none or it is damaged.</summary>
    AssetBundle? OpenFile(string bundle) => TryOpen($"{_outerPath}/{bundle}") ?? TryOpen($"{_innterPath}/{bundle}");

    static AssetBundle? TryOpen(string path)
    {
        try
        {
            return File.Exists(path) ? AssetBundle.Open(path) : null;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    EngineObject? LoadFrom(AssetBundleLoadInfo info, string asset, Type type)
    {
        if (info.m_assets.TryGetValue(asset, out var known))
            return known;
        info.m_depsBundles.ForEach(OpenNeeded);
        EngineObject? loaded;
        try
        {
            loaded = info.m_ab.IfAlive()?.Load(asset, type);
        }
        catch (Exception e)
        {
            LogHub.Exception(e);
            return null;
        }
        if (loaded != null)
            RegisterAsset(info, asset, loaded);
        return loaded;
    }

    void RegisterAsset(AssetBundleLoadInfo info, string asset, EngineObject loaded)
    {
        if (!_assetToInfo.TryAdd(loaded, info))
            info = _assetToInfo[loaded];
        info.m_assets.TryAdd(asset, loaded);
    }

    /// <summary>
    /// Closes the bundle if it has no references and nothing is on its way out of it, and after it those that only it needed.
    /// </summary>
    void Close(AssetBundleLoadInfo info)
    {
        if (info.RefCount > 0 || _updater.GetLoadingLoadInfo(info.m_relativeFile) is not null)
            return;
        var needed = info.m_depsBundles.ToList();
        info.Destroy();
        foreach (var (asset, owner) in _assetToInfo)
            if (ReferenceEquals(owner, info))
                _assetToInfo.Remove(asset);
        _relataveFileToInfo.Remove(info.m_relativeFile);
        foreach (var name in needed)
            if (
                _relataveFileToInfo.TryGetValue(name, out var other) && !_relataveFileToInfo.Values.Any(i => i.m_depsBundles.Contains(name))
            )
                Close(other);
    }

    static string FilterFont(string bundle) => DoFont.Instance.FilterFont(bundle);
}
