/// <summary>Loads templates, all at once. Can be filled and started again.</summary>
public class ProgressItem_LoadAssetsAsync2 : ProgressItemBase
{
    readonly record struct ItemToLoad(string m_fileName, AssetType m_assetType);

    readonly List<ItemToLoad> _needToLoad = [];
    readonly List<ItemToLoad> _assetLoaded = [];
    /// <summary>
    /// Names already added, by type. The same name under two types makes two tasks.
    /// </summary>
    readonly Dictionary<AssetType, HashSet<string>> _assetTypeToFilNames = [];
    readonly HashSetPool<string> _setPool = new();

    /// <summary>The names whose load is still on its way.</summary>
    readonly HashSet<string> loading = [];
    /// <summary>
    /// Names still to be downloaded; each is removed when its load reports, so it counts once.
    /// </summary>
    readonly HashSet<string> needDownloadFileNameList = [];
    /// <summary>
    /// One delegate for loading and cancelling, so that a cancel names the same callback that the
    /// load was given.
    /// </summary>
    readonly Action<LoadAssetItem> _actHandleOnLoadOneFinished;
    int sumCount;
    int loadCount;
    int downloadedCount;
    int downloadSumCount;

    public ProgressItem_LoadAssetsAsync2() => _actHandleOnLoadOneFinished = HandleLoaded;

    /// <summary>Gets the files downloaded and those to download in all.</summary>
    public Action<int, int>? OnDownloadProgress;

    /// <summary>Names whose load gave nothing.</summary>
    public List<string> failedFileNames { get; } = [];

    public void AddLoadTask(string fileName, AssetType assetType)
    {
        if (!_assetTypeToFilNames.TryGetValue(assetType, out var names))
            _assetTypeToFilNames[assetType] = names = _setPool.alloc();
        if (names.Add(fileName))
            _needToLoad.Add(new(fileName, assetType));
    }

    /// <summary>Empties the task for its next use. The counts go on unless it was disposed before.</summary>
    public void ReInit()
    {
        // Lets names from the last use be added again; AddLoadTask would otherwise skip them.
        ClearNames();
        if (loading.Count > 0)
            LogHub.Warning($"cancel loading {loading.Count}");
        CancelLoad();
        _needToLoad.Clear();
        Status = ProgressItemStatus.Init;
    }

    public void CancelLoad()
    {
        // Goes through a copy, so that a change to the set during a cancel can't break the loop.
        foreach (var name in loading.ToArray())
            AssetManager.Instance.CancelAsyncLoad(name, _actHandleOnLoadOneFinished);
        loading.Clear();
    }

    /// <summary>Forgets what was loaded. The assets stay until nothing shows them; the flag changes nothing.</summary>
    public void UnloadAssets(bool unloadUnusedAssets) => _assetLoaded.Clear();

    protected override void start()
    {
        failedFileNames.Clear();
        sumCount = _needToLoad.Count;
        foreach (var item in _needToLoad.ToArray())
        {
            if (AssetManager.Instance.HasAssetItem(item.m_fileName, item.m_assetType))
            {
                // Counts as loaded without a request, as no callback will come for it.
                loadCount++;
                continue;
            }
            // Entered before the request: if the callback came during the call, adding the name
            // afterwards would leave it there as still loading.
            loading.Add(item.m_fileName);
            AssetManager.Instance.LoadOneAssetItemAsync<SceneObject>(item.m_fileName, item.m_assetType, _actHandleOnLoadOneFinished);
        }
        LogHub.Info($"{loadCount} / {sumCount} to load");
        downloadedCount = 0;
        needDownloadFileNameList.Clear();
        foreach (var item in _needToLoad)
            if (RemoteResourcesManager.Instance.NeedDownLoad(item.m_fileName, item.m_assetType))
                needDownloadFileNameList.Add(item.m_fileName);
        downloadSumCount = needDownloadFileNameList.Count;
        EventHelper.Instance.Do(OnDownloadProgress, 0, downloadSumCount);
        // With no tasks no callback would ever finish the item, so it finishes here. With 4 tasks
        // of which 1 is already there, it starts at 0.25.
        setProgress(sumCount == 0 ? ProgressMaxValue : (float)loadCount / sumCount);
    }

    /// <summary>
    /// Nothing to do per frame; HandleLoaded moves the progress.
    /// </summary>
    protected override void work() { }

    protected internal override void stop() { }

    protected override void dispose()
    {
        // The counts are reset here and not in ReInit, so a reuse without disposal goes on from
        // the old loadCount.
        sumCount = 0;
        loadCount = 0;
        progress = 0;
        CancelLoad();
        ClearNames();
    }

    void ClearNames()
    {
        // The sets go back to the pool before the dictionary lets go of them.
        foreach (var names in _assetTypeToFilNames.Values)
            _setPool.recycle(names);
        _assetTypeToFilNames.Clear();
    }

    void HandleLoaded(LoadAssetItem? item)
    {
        if (item is null)
            LogHub.Warning("handleOnLoadOneFinished loadAssetItem == null");
        else
        {
            loading.Remove(item.FileName!);
            if (needDownloadFileNameList.Remove(item.FileName!))
            {
                downloadedCount = Math.Min(downloadedCount + 1, downloadSumCount);
                EventHelper.Instance.Do(OnDownloadProgress, downloadedCount, downloadSumCount);
            }
            if (item.Obj == null)
            {
                LogHub.Error($"handleOnLoadOneFinished obj == null {item.FileName}");
                failedFileNames.Add(item.FileName!);
            }
            else
                _assetLoaded.Add(new(item.FileName!, item.AssetType));
        }
        // Null results and failed loads count too, or one of them would keep the progress from
        // reaching its end. With 4 tasks and 1 there from the start, three callbacks give 0.5,
        // 0.75 and then the end value.
        loadCount++;
        if (loadCount < _needToLoad.Count)
        {
            setProgress((float)loadCount / sumCount);
            return;
        }
        LogHub.Info($"load finished~~~~ fail count {failedFileNames.Count}");
        // A null result names no file, so its name can still be in the set.
        loading.Clear();
        setProgress(ProgressMaxValue);
    }
}
