using Orvex.Assets;

/// <summary>
/// The one entrance to loading by path. It holds the loader, ticks it once a frame and turns its results into callbacks.
/// </summary>
public class ResourcesManager
{
    /// <summary>The asset was there already: the item is filled and the caller calls its own callback.</summary>
    public const int AlreadyLoaded = -999;

    /// <summary>Somebody else is loading the asset; no callback was taken.</summary>
    public const int LoadingForOther = -2;

    static ResourcesManager? s_instance;

    readonly AsyncObjectQueue m_theQueue = new();
    readonly StackObjPool asyncLoadProcessorPool = new(50);
    readonly List<AyncLoadProcessor> _processorList = new(20);
    readonly Dictionary<int, AyncLoadProcessor> _idToProcessor = [];
    int _nextProcessorID = 1;

    /// <summary>While it runs, nothing is loaded.</summary>
    public IPending? m_unloadUnusedAssetsOP;
    public ResourcesLoaderBase? m_resLoader;
    public LoadAssetMode m_mode;

    public static ResourcesManager instance => s_instance ??= new();

    public AsyncObjectQueue theQueue => m_theQueue;

    ResourcesLoaderBase Loader =>
        m_resLoader ?? throw new InvalidOperationException("Nothing can be loaded before the resource manager's Init.");

    public void Init(LoadAssetMode mode, string innerPath, string outerPath, int maxLoadingCnt)
    {
        ResourcesUpdateManager.Instance.FinishInterrupted();
        ExcelDataUpdateManager.Instance.FinishInterrupted();
        m_mode = mode;
        m_resLoader = mode == LoadAssetMode.Editor ? new AssetDataBaseLoader() : new ABResourcesLoader();
        m_resLoader.Init(innerPath, outerPath, maxLoadingCnt);
        m_resLoader.m_remoteResMgr = RemoteResourcesManager.Instance;
    }

    /// <summary>Reads the bundles' dependencies anew, after bundles were replaced.</summary>
    public void ReloadManifest() => (m_resLoader as ABResourcesLoader)?.m_abLoader.ReloadManifest();

    /// <summary>Sets how many loads run at once.</summary>
    public void SetLoadingTaskCnt(int count) => m_resLoader?.SetLoadingTaskCnt(count);

    public T? LoadResource<T>(string? path, string ext, AssetLoadedEvents evt = AssetLoadedEvents.none)
        where T : EngineObject => Loader.LoadResources<T>(path, ext, evt);

    public EngineObject? LoadResource(string? path, string ext, Type type, AssetLoadedEvents evt = AssetLoadedEvents.none) =>
        Loader.LoadResources(path, ext, type, evt);

    /// <summary>A result to poll and to give back with <see cref="RecycleLoader"/>.</summary>
    public AsyncResourcesLoadResult AsyncLoadResource<T>(string? path, string ext, LoadPriority priority, AssetLoadedEvents evt)
        where T : EngineObject => Loader.AsyncLoadResources<T>(path, ext, priority, evt);

    public AsyncResourcesLoadResult AsyncLoadResource(string? path, string ext, Type type, LoadPriority priority, AssetLoadedEvents evt) =>
        Loader.AsyncLoadResources(path, ext, type, priority, evt);

    /// <summary>
    /// Calls back with the item when the load ends, well or not. The answer is the load's id, or one of the two codes above.
    /// </summary>
    public int AsyncLoadResource(
        string relativeFile,
        string ext,
        Type type,
        LoadAssetItem item,
        LoadPriority priority,
        Action<LoadAssetItem>? callback,
        AssetLoadedEvents evt
    )
    {
        var result = Loader.AsyncLoadResources(relativeFile, ext, type, priority, evt);
        if (result.asset != null && result.m_state == LoadState.e_loaded)
        {
            item.RelativeFileName = result.m_relativeFile;
            item.Obj = result.asset;
            Loader.RecycleLoader(result);
            return AlreadyLoaded;
        }
        if (result is AsyncLoadFromAssetDataBaseResult { m_refCount: > 1 } or ASyncLoadFromABResult { m_result.m_refCount: > 1 })
        {
            if (result is ASyncLoadFromABResult)
                Loader.RecycleLoader(result);
            return LoadingForOther;
        }
        var processor = Start(result);
        processor.loadedCB = callback;
        processor.item = item;
        return processor.id;
    }

    public int AsyncLoadResource<T>(
        string relativeFile,
        string ext,
        LoadAssetItem item,
        LoadPriority priority,
        Action<LoadAssetItem>? callback,
        AssetLoadedEvents evt
    )
        where T : EngineObject => AsyncLoadResource(relativeFile, ext, typeof(T), item, priority, callback, evt);

    /// <summary>
    /// Calls back with the given text and the asset, or null, in a later frame; also when the asset is there already or somebody
    /// else is loading it.
    /// </summary>
    public int AsyncLoadResource(
        string relativeFile,
        string ext,
        Type type,
        LoadPriority priority,
        string fileName,
        Action<string?, EngineObject?> callback,
        AssetLoadedEvents evt
    )
    {
        var processor = Start(Loader.AsyncLoadResources(relativeFile, ext, type, priority, evt));
        processor.loadedCB2 = callback;
        processor.fileName = fileName;
        return processor.id;
    }

    public int AsyncLoadResource<T>(
        string relativeFile,
        string ext,
        LoadPriority priority,
        string fileName,
        Action<string?, EngineObject?> callback,
        AssetLoadedEvents evt
    )
        where T : EngineObject => AsyncLoadResource(relativeFile, ext, typeof(T), priority, fileName, callback, evt);

    public EngineObject? GetResourceCache(string relativeFile) => Loader.GetResourceCache(relativeFile);

    public bool CheckResourceCache(string relativeFile) => Loader.CheckResourceCache(relativeFile);

    /// <summary>Drops a load; its callback never runs.</summary>
    public void CancelAsyncLoadProcessor(int id)
    {
        if (_idToProcessor.TryGetValue(id, out var processor))
            processor.CancelAllWaitResources();
    }

    /// <summary>One frame of loading, with the callbacks of what has ended.</summary>
    public void OnUpdate()
    {
        if (m_unloadUnusedAssetsOP is { IsDone: false })
            return;
        m_unloadUnusedAssetsOP = null;
        Loader.OnUpdate();
        m_theQueue.UpdateWaitResources();
        for (var i = _processorList.Count - 1; i >= 0; i--)
            if (_processorList[i] is { isReady: true } processor)
            {
                _idToProcessor.Remove(processor.id);
                asyncLoadProcessorPool.recycle(processor);
                _processorList.RemoveAt(i);
            }
    }

    public void RecycleLoader(AsyncResourcesLoadResult result) => Loader.RecycleLoader(result);

    /// <summary>Gives back one reference of the asset's bundle.</summary>
    public void UnLoadResource(EngineObject? asset) => Loader.UnloadResources(asset);

    public void UnloadResourceByName(string name) => Loader.UnloadBundleByName(name);

    public void AddEventListener(AssetLoadedEvents evt, AssetLoadEvent listener) => Loader.EventDispatcher.addEventListener(evt, listener);

    public void RemoveEventListener(AssetLoadedEvents evt, AssetLoadEvent listener) =>
        Loader.EventDispatcher.removeEventListener(evt, listener);

    public void Release() => m_resLoader?.Release();

    AyncLoadProcessor Start(AsyncResourcesLoadResult result)
    {
        var processor = asyncLoadProcessorPool.alloc() as AyncLoadProcessor ?? new();
        processor.id = _nextProcessorID++;
        _processorList.Add(processor);
        processor.WaitforResource(result);
        _idToProcessor.Add(processor.id, processor);
        return processor;
    }

    /// <summary>Waits for one result on behalf of a callback.</summary>
    sealed class AyncLoadProcessor : IAsyncObject, INoKeyPoolObj
    {
        public Action<LoadAssetItem>? loadedCB;
        public LoadAssetItem? item;
        public int id;
        public Action<string?, EngineObject?>? loadedCB2;
        public string? fileName;
        AsyncResourcesLoadResult? awaited;

        public override void WaitforResource(AsyncLoadResult result, AsyncObjectQueue? queue = null)
        {
            awaited = (AsyncResourcesLoadResult)result;
            base.WaitforResource(result, queue);
        }

        public override void CancelAllWaitResources()
        {
            base.CancelAllWaitResources();
            if (awaited is not null)
                instance.RecycleLoader(awaited);
            awaited = null;
        }

        public void reset()
        {
            base.CancelAllWaitResources();
            id = 0;
            loadedCB = null;
            loadedCB2 = null;
            item = null;
            fileName = null;
            awaited = null;
        }

        protected override void updateForItem(AsyncLoadResult result)
        {
            var loaded = (AsyncResourcesLoadResult)result;
            if (loadedCB is not null)
                item!.RelativeFileName = loaded.m_relativeFile;
            End(loaded, loaded.asset);
        }

        protected override void updateForBadResource(AsyncLoadResult result)
        {
            LogHub.Error($"async load resources failed {result.m_relativeFile}");
            End((AsyncResourcesLoadResult)result, null);
        }

        void End(AsyncResourcesLoadResult result, EngineObject? asset)
        {
            awaited = null;
            if (loadedCB is not null)
            {
                item!.Obj = asset;
                loadedCB(item);
            }
            loadedCB2?.Invoke(fileName, asset);
            instance.RecycleLoader(result);
            m_isReady = true;
        }
    }
}
