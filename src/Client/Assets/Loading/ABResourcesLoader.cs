/*
 * Turns a path into a bundle and a name inside it, then answers from the path cache or lets
 * m_abLoader load the asset. An on-demand asset whose bundles aren't all here becomes a
 * DownLoadRequest first. OnUpdate has to be called again and again: it turns finished downloads
 * into loads, copies the outcome of each load into the caller's result and fills the cache.
 * Results are pooled, so a caller hands them back through RecycleLoader and doesn't touch them
 * afterwards.
 */
using Orvex.Assets;

/// <summary>
/// Loads assets out of bundles, by path. What is still on the content server is downloaded first; whoever asked without waiting
/// hears of it through the event dispatcher.
/// </summary>
public class ABResourcesLoader : ResourcesLoaderBase
{
    public readonly AssetBundleLoader m_abLoader = new();

    /// <summary>
    /// Loads that m_abLoader has accepted and FollowLoads must still finish. While a result is in
    /// here it must not go back to the pool.
    /// </summary>
    readonly List<ASyncLoadFromABResult> m_loadingResult = [];
    readonly LinkedList<DownLoadRequest> m_downLoadReq = [];
    /// <summary>
    /// The results waiting for each download. A finished request without an entry has nobody
    /// waiting, so EndDownload loads its asset only to announce it.
    /// </summary>
    readonly Dictionary<DownLoadRequest, HashSet<ASyncLoadFromABResult>> m_downLoadReqToLoadRet = [];
    /// <summary>
    /// Loads that follow a download. An entry makes FollowLoads send the event and is removed with
    /// it.
    /// </summary>
    readonly Dictionary<ASyncLoadFromABResult, DownLoadRequest> m_loadRetToDownloadReq = [];
    readonly HashSetPool<ASyncLoadFromABResult> _setPool = new();

    /// <summary>Where an asset lies: its bundle, its name in there, and its key in the path cache.</summary>
    readonly record struct Place(string Bundle, string Name, string Key);

    /// <summary>
    /// The bundle loader takes the outer path first, the reverse of the order here.
    /// </summary>
    public override void Init(string innerPath, string outerPath, int maxLoadingCnt) =>
        m_abLoader.Init(outerPath, innerPath, maxLoadingCnt);

    public override void SetLoadingTaskCnt(int count) => m_abLoader.SetLoadingTaskCnt(count);

    /// <summary>
    /// Doesn't wait for a download: the answer is null for now, just as for an empty path or a
    /// failed load, and evt is announced once the asset has been downloaded and loaded.
    /// </summary>
    public override EngineObject? LoadResources(string? relativeFile, string ext, Type type, AssetLoadedEvents evt)
    {
        if (string.IsNullOrEmpty(relativeFile))
        {
            LogHub.Error("sync load res by null path");
            return null;
        }
        var path = AssetBundleLoadUtility.ToLower(relativeFile);
        var assetName = AssetBundleLoadUtility.RelativeFileToAssetName(path, ext);
        var remoteFile = m_remoteResMgr.AssetNameToRemoteFile(assetName);
        if (remoteFile is not null && !m_remoteResMgr.IsInLocal(remoteFile))
        {
            // A request already under way comes back unchanged, so the event and the type given by
            // the first caller stay in force.
            if (m_remoteResMgr.DownLoadFile(path, assetName, type, evt) is { } request)
                m_downLoadReq.AddLast(request);
            return null;
        }
        var place = PlaceOf(path, assetName, remoteFile);
        // The key says nothing of the type: an asset once cached answers later calls whatever type
        // they ask for.
        if (m_relativeFileToAsset.TryGetValue(place.Key, out var known))
            return known;
        var asset = m_abLoader.LoadAsset(place.Bundle, place.Name, type);
        if (asset == null)
            return null;
        SyncAsset.MakeSyncAsset(asset, place.Key);
        m_relativeFileToAsset.TryAdd(place.Key, asset);
        return asset;
    }

    /// <summary>
    /// Hands out a result in every case, to be watched through isDone. With an empty path, or when
    /// no download can be requested, it keeps the e_invalid of a fresh result and so counts as done
    /// at once.
    /// </summary>
    public override AsyncResourcesLoadResult AsyncLoadResources(
        string? relativeFile,
        string ext,
        Type type,
        LoadPriority priority,
        AssetLoadedEvents evt
    )
    {
        var result = NewResult();
        if (string.IsNullOrEmpty(relativeFile))
            return result;
        var path = AssetBundleLoadUtility.ToLower(relativeFile);
        var assetName = AssetBundleLoadUtility.RelativeFileToAssetName(path, ext);
        var remoteFile = m_remoteResMgr.AssetNameToRemoteFile(assetName);
        if (remoteFile is not null && !m_remoteResMgr.IsInLocal(remoteFile))
        {
            if (m_remoteResMgr.DownLoadFile(path, assetName, type, evt) is { } request)
                WaitForDownload(result, request, PlaceOf(path, assetName, remoteFile));
            return result;
        }
        var place = PlaceOf(path, assetName, remoteFile);
        // Set before Begin, because FollowLoads stores the finished asset under this key.
        result.m_relativeFile = place.Key;
        if (m_relativeFileToAsset.TryGetValue(place.Key, out var known))
        {
            SyncAsset.Spare(known);
            result.asset = known;
            result.m_state = LoadState.e_loaded;
            return result;
        }
        Begin(result, place.Bundle, place.Name, type, priority);
        return result;
    }

    public override void OnUpdate()
    {
        // The bundle loader moves first so that FollowLoads sees what ended in this very update.
        // Loads begun by FollowDownloads are looked at in the next one.
        m_abLoader.OnUpdate();
        FollowLoads();
        FollowDownloads();
        RecycleAll();
    }

    public override void UnloadResources(EngineObject? asset) => m_abLoader.UnloadAsset(asset, false);

    public override void UnloadBundleByName(string name) => m_abLoader.UnloadBundleByName(name);

    /// <summary>
    /// Takes only results of this loader. One still in m_loadingResult is merely flagged, and
    /// FollowLoads gives it back when its load ends; any other goes at once.
    /// </summary>
    public override void RecycleLoader(AsyncResourcesLoadResult result)
    {
        var own = (ASyncLoadFromABResult)result;
        own.m_recycleFlag = true;
        // A result doesn't know its request, so all sets are searched. If a set becomes empty its
        // entry stays, and the finished download then starts no load.
        if (own.m_state == LoadState.e_downLoading)
            foreach (var waiting in m_downLoadReqToLoadRet.Values)
                waiting.Remove(own);
        if (!m_loadingResult.Contains(own))
            addToRecycle(own);
    }

    public override void Release() { }

    /// <summary>
    /// A remote file "hd/ui/icon.png" gives the bundle "hd/ui/icon.bundle", the name
    /// "hd/ui/icon.png" and the key "hd/ui/icon". A package asset keeps its own path as key, so the
    /// two kinds are cached under different keys.
    /// </summary>
    Place PlaceOf(string path, string assetName, string? remoteFile) =>
        remoteFile is null
            ? new(AssetBundleLoadUtility.ResourcesRelativeFileToAssetBundleName(path), assetName, path)
            : new(m_remoteResMgr.AssetFileToRemoteFileAB(assetName)!, remoteFile, m_remoteResMgr.AssetFileToRemoteRelativeFile(assetName)!);

    ASyncLoadFromABResult NewResult()
    {
        var result = s_pool.alloc() as ASyncLoadFromABResult ?? new();
        result.m_abLoader = m_abLoader;
        return result;
    }

    void Begin(ASyncLoadFromABResult result, string bundle, string name, Type type, LoadPriority priority)
    {
        result.m_abRelativeFile = bundle;
        result.m_assetName = name;
        // Null means that the load couldn't start; the result then stays out of m_loadingResult,
        // where FollowLoads relies on m_result being set.
        result.m_result = m_abLoader.LoadAssetAsync(bundle, name, type, priority);
        if (result.m_result is null)
        {
            result.m_state = LoadState.e_invalid;
            return;
        }
        result.m_state = result.m_result.m_state == LoadState.e_loaded ? LoadState.e_loaded : LoadState.e_waiting;
        m_loadingResult.Add(result);
    }

    void WaitForDownload(ASyncLoadFromABResult result, DownLoadRequest request, Place place)
    {
        // Only the first result to wait lists the request and takes a set from the pool; later
        // ones join that set.
        if (!m_downLoadReqToLoadRet.TryGetValue(request, out var waiting))
        {
            m_downLoadReqToLoadRet[request] = waiting = _setPool.alloc();
            m_downLoadReq.AddLast(request);
        }
        waiting.Add(result);
        result.m_abRelativeFile = place.Bundle;
        result.m_assetName = place.Name;
        result.m_relativeFile = place.Key;
        result.m_state = LoadState.e_downLoading;
    }

    void FollowLoads()
    {
        // Backwards, so that RemoveAt shifts only entries already visited. A load appended by an
        // event handler lands behind i and waits for the next update.
        for (var i = m_loadingResult.Count - 1; i >= 0; i--)
        {
            var result = m_loadingResult[i];
            result.m_state = result.m_result!.m_state;
            if (!result.isDone)
                continue;
            if (result.m_state == LoadState.e_loaded)
            {
                if (result.m_result.GetAsset(result.m_assetName!) is { } asset && asset != null)
                {
                    m_relativeFileToAsset.TryAdd(result.m_relativeFile!, asset);
                    result.asset = asset;
                }
                // A bundle load that ended well but yielded no asset counts as failed.
                result.m_state = result.asset != null ? LoadState.e_loaded : LoadState.e_invalid;
            }
            // Announced before the result can be recycled, since a reset clears the key that is
            // sent along. A load that failed after its download is announced too, with false as
            // the last argument.
            if (m_loadRetToDownloadReq.Remove(result, out var request))
                m_assetsDipatcher.dispatchEvent(
                    request.m_msg,
                    request.m_relativeFile,
                    result.m_relativeFile,
                    result.asset,
                    result.asset != null
                );
            m_loadingResult.RemoveAt(i);
            if (result.m_recycleFlag)
                addToRecycle(result);
        }
    }

    void FollowDownloads()
    {
        for (var node = m_downLoadReq.First; node is not null; )
        {
            var request = node.Value;
            // Taken before the removal, which cuts the node's link to its successor.
            var next = node.Next;
            if (request.isDone)
            {
                m_downLoadReq.Remove(node);
                EndDownload(request);
            }
            node = next;
        }
    }

    /// <summary>
    /// A failed download sends no event: waiting results turn e_invalid, and without any nothing
    /// happens.
    /// </summary>
    void EndDownload(DownLoadRequest request)
    {
        var succeeded = request.m_state == DownloadState.Succeed;
        if (m_downLoadReqToLoadRet.Remove(request, out var waiting))
        {
            foreach (var result in waiting)
                if (succeeded)
                {
                    m_loadRetToDownloadReq[result] = request;
                    Begin(result, result.m_abRelativeFile!, result.m_assetName!, request.m_assetType, LoadPriority.eNormal);
                }
                else
                {
                    result.m_result = null;
                    result.m_state = LoadState.e_invalid;
                }
            _setPool.recycle(waiting);
        }
        else if (succeeded)
            LoadUnawaited(request);
    }

    /// <summary>Loads an asset that somebody asked for without waiting, to announce it.</summary>
    void LoadUnawaited(DownLoadRequest request)
    {
        var result = NewResult();
        result.m_relativeFile = m_remoteResMgr.AssetFileToRemoteRelativeFile(request.m_assetName);
        // Nobody holds this result, so it is flagged from the start and FollowLoads recycles it
        // after the event.
        result.m_recycleFlag = true;
        m_loadRetToDownloadReq[result] = request;
        // A sprite whose request names an atlas comes out of the atlas's bundle instead of its
        // own.
        var bundle =
            request.m_assetType == typeof(Sprite) && !string.IsNullOrEmpty(request.m_atlas)
                ? AssetBundleLoadUtility.GetRemoteAtlasAssetBundleName(request.m_atlas)
                : m_remoteResMgr.AssetFileToRemoteFileAB(request.m_assetName)!;
        Begin(result, bundle, m_remoteResMgr.AssetNameToRemoteFile(request.m_assetName)!, request.m_assetType, LoadPriority.eLow);
    }
}
