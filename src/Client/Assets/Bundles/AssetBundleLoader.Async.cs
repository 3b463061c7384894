/*
 * Loads assets out of bundles over several frames and leaves the outcome in the same tables that
 * the loads without waiting use. LoadAssetAsync queues one result per bundle in the updater, which
 * learns of doLoad, updateLoadRet, addToCache and onLoadFailed only through Init. A result passes
 * from LoadingAssetBundle to LoadingAsset, or starts at the latter when its bundle is open
 * already. At the end KeepLoaded registers what arrived and End releases the bundle's name.
 * Callers share a result by count, and it returns to the pool once the last has let go and the
 * updater no longer holds it.
 */
namespace Orvex.Assets;

/// <summary>The loads that go on while frames run: first the bundle is opened, then its assets are loaded.</summary>
public partial class AssetBundleLoader
{
    readonly AsyncLoaderUpdater _updater = new();
    /// <summary>
    /// Requests by bundle name, from BeginOpen until End. While a name is here and not yet
    /// registered, OpenBundle returns null for it, whereas OpenNeeded waits for the request.
    /// </summary>
    readonly Dictionary<string, BundleRequest> _lockedAssetBundleFile = [];
    readonly Dictionary<string, List<string>> _asyncDepsBundles = [];
    readonly StackObjPool _loadRetPool = new(100);
    /// <summary>
    /// Results already reset that reach the pool only after the updater's pass in OnUpdate, so one
    /// released during the pass cannot be allocated again before it is over.
    /// </summary>
    readonly HashSet<AsyncLoadAssetResult> _toRecycle = [];

    /// <summary>
    /// Begins to load an asset, or joins those who wait for the same bundle. Give the result back with <see cref="recycleLoadRet"/>.
    /// </summary>
    public AsyncLoadAssetResult? LoadAssetAsync(string bundle, string asset, Type type, LoadPriority priority)
    {
        bundle = FilterFont(bundle);
        if (bundle.Length == 0)
            return null;
        if (_updater.GetLoadingLoadInfo(bundle) is AsyncLoadAssetResult running)
        {
            // Joining works even after the other assets were requested, because updateLoadRet asks
            // again on each pass. The priority of the newcomer is not used.
            running.Want(asset, type);
            running.m_refCount++;
            return running;
        }
        var result = allocAssetBundleLoadRet();
        result.m_relativeFile = bundle;
        result.m_refCount = 1;
        result.m_loadPriority = priority;
        var item = result.Want(asset, type);
        if (_relataveFileToInfo.TryGetValue(bundle, out var info))
        {
            // A miss leaves m_asset null, which RequestAssets takes as still to be loaded. A hit
            // gives a finished result that never enters the updater, so recycleLoadRet can recycle
            // it directly.
            if (info.m_assets.TryGetValue(asset, out item.m_asset))
            {
                result.m_state = LoadState.e_loaded;
                _assetToInfo.TryAdd(item.m_asset, info);
                return result;
            }
            result.m_loadStage = LoadStage.LoadingAsset;
            result.m_ab = info.m_ab;
        }
        else
            result.m_loadStage = LoadStage.LoadingAssetBundle;
        _updater.insertWait(result);
        return result;
    }

    /// <summary>One of those who asked lets go of the result.</summary>
    public void recycleLoadRet(AsyncLoadAssetResult? result)
    {
        if (result is null || --result.m_refCount > 0)
            return;
        // With two holders the first call only lowers the count to 1; the second gets here. If the
        // updater still holds the result, End recycles it later, since the load itself is not
        // stopped.
        result.m_recycleFlag = true;
        if (_updater.GetLoadingLoadInfo(result.m_relativeFile!) != result)
            Recycle(result);
    }

    public void OnUpdate()
    {
        _updater.OnUpdate();
        foreach (var result in _toRecycle)
            _loadRetPool.recycle(result);
        _toRecycle.Clear();
    }

    AsyncLoadAssetResult allocAssetBundleLoadRet() => _loadRetPool.alloc() as AsyncLoadAssetResult ?? new();

    void Recycle(AsyncLoadAssetResult result)
    {
        result.reset();
        _toRecycle.Add(result);
    }

    bool doLoad(AsyncLoadResult waiting)
    {
        var result = (AsyncLoadAssetResult)waiting;
        return result.m_loadStage switch
        {
            LoadStage.LoadingAssetBundle => BeginOpen(result),
            LoadStage.LoadingAsset => RequestAssets(result),
            _ => false,
        };
    }

    bool BeginOpen(AsyncLoadAssetResult result)
    {
        var bundle = result.m_relativeFile!;
        var needed = NeededBundles(bundle);
        _asyncDepsBundles.TryAdd(bundle, needed);
        // What the bundle needs is opened within this call, waiting if necessary; only the bundle
        // itself opens over several frames.
        needed.ForEach(OpenNeeded);
        if (_lockedAssetBundleFile.TryGetValue(bundle, out result.m_abReq))
            return true;
        // Another load may have opened the bundle since this one was queued. No asset is requested
        // here, as updateLoadRet does so in the LoadingAsset stage.
        if (_relataveFileToInfo.TryGetValue(bundle, out var info))
        {
            result.m_ab = info.m_ab;
            result.m_loadStage = LoadStage.LoadingAsset;
            return true;
        }
        var downloaded = $"{_outerPath}/{bundle}";
        var shipped = $"{_innterPath}/{bundle}";
        result.m_realFile = File.Exists(downloaded) ? downloaded : shipped;
        result.m_abReq = AssetBundle.OpenAsync(result.m_realFile, shipped);
        _lockedAssetBundleFile.Add(bundle, result.m_abReq);
        return true;
    }

    /// <summary>
    /// Can be called repeatedly: it requests only what has neither a request nor an asset. False
    /// means that there is no bundle to load from.
    /// </summary>
    bool RequestAssets(AsyncLoadAssetResult result)
    {
        if (result.m_ab == null)
            return false;
        // What it needs may have been closed meanwhile, with the last one who used it.
        NeededBundles(result.m_relativeFile!).ForEach(OpenNeeded);
        // Filled once, as the bundle's own entry keeps the list from being empty later. A bundle
        // that needs two open ones gives three entries.
        if (result.m_pictures.Count == 0)
            foreach (
                var bundle in NeededBundles(result.m_relativeFile!).Select(GetFromCache).Select(static i => i?.m_ab).Append(result.m_ab)
            )
                if (bundle != null)
                    result.m_pictures.Add(bundle.PreparePictures());
        foreach (var item in result.m_assetsToLoad.Values)
            if (item.m_assetReq is null && item.m_asset == null)
                item.m_assetReq = result.m_ab.LoadAsync(item.m_assetName!, item.m_assetType!);
        return true;
    }

    /// <summary>
    /// True means that the load has ended, and m_state tells how. A loaded result may still hold
    /// null for single assets.
    /// </summary>
    bool updateLoadRet(AsyncLoadResult loading)
    {
        var result = (AsyncLoadAssetResult)loading;
        switch (result.m_loadStage)
        {
            case LoadStage.LoadingAssetBundle:
                if (!result.m_abReq!.IsDone)
                    return false;
                result.m_ab = result.m_abReq.Bundle;
                result.m_loadStage = LoadStage.LoadingAsset;
                if (RequestAssets(result))
                    return false;
                result.m_state = LoadState.e_invalid;
                return true;
            case LoadStage.LoadingAsset:
                // Assets joined since the last pass have no request yet and would otherwise end as
                // null. They also delay everyone: if B joins while A loads, both are delivered
                // when the slower is done.
                RequestAssets(result);
                if (
                    result.m_assetsToLoad.Values.Any(static i => i.m_assetReq is { IsDone: false })
                    || result.m_pictures.Exists(static p => !p.IsDone)
                )
                    return false;
                foreach (var item in result.m_assetsToLoad.Values)
                    if (item.m_assetReq is not null)
                        item.m_asset = Take(item.m_assetReq);
                result.m_state = LoadState.e_loaded;
                return true;
            default:
                return true;
        }
    }

    /// <summary>
    /// An asset that fails to load is logged and becomes null, so the others of the same result
    /// still arrive.
    /// </summary>
    static EngineObject? Take(AssetRequest request)
    {
        try
        {
            return request.Asset;
        }
        catch (Exception e)
        {
            LogHub.Exception(e);
            return null;
        }
    }

    void addToCache(AsyncLoadResult ended)
    {
        var result = (AsyncLoadAssetResult)ended;
        KeepLoaded(result, result.m_ab);
        // Must follow KeepLoaded, because End may reset the result and so empty its bundle and
        // assets.
        End(result);
    }

    void onLoadFailed(AsyncLoadResult ended)
    {
        var result = (AsyncLoadAssetResult)ended;
        // A bundle that did open is registered despite the failure, so later loads find it and
        // Close can close it. If it did not open, nothing is registered and a later load tries
        // again.
        if (result.m_abReq is { IsDone: true, Bundle: { } ab })
            KeepLoaded(result, ab);
        End(result);
    }

    /// <summary>Registers what has been opened and loaded just as a load without waiting does.</summary>
    void KeepLoaded(AsyncLoadAssetResult result, AssetBundle? ab)
    {
        var bundle = result.m_relativeFile!;
        // OpenNeeded may have registered the bundle while it was opening. That entry is kept,
        // since Register would replace it along with its references and assets.
        if (!_relataveFileToInfo.TryGetValue(bundle, out var info))
        {
            info = Register(bundle, ab);
            info.m_depsBundles = _asyncDepsBundles.GetValueOrDefault(bundle, []);
        }
        foreach (var (asset, item) in result.m_assetsToLoad)
            if (item.m_asset != null)
                RegisterAsset(info, asset, item.m_asset);
    }

    void End(AsyncLoadAssetResult result)
    {
        // Released only after registration, so OpenBundle finds the open bundle instead of opening
        // its file again. A load that skipped the opening has no entries, and removing them does
        // nothing.
        _lockedAssetBundleFile.Remove(result.m_relativeFile!);
        _asyncDepsBundles.Remove(result.m_relativeFile!);
        if (result.m_recycleFlag)
            Recycle(result);
    }
}
