using Orvex.Assets;

/// <summary>Loads assets by their path. The resource manager has one: bundles in the game, the source folder in development.</summary>
public abstract class ResourcesLoaderBase
{
    /// <summary>The loaded assets by path in small letters.</summary>
    public readonly Dictionary<string, EngineObject> m_relativeFileToAsset = [];

    protected readonly HashSet<AsyncResourcesLoadResult> _toRecycle = [];
    protected readonly StackObjPool s_pool = new(100);
    protected readonly AssetsEventDispatcher m_assetsDipatcher = new();

    public RemoteResourcesManager m_remoteResMgr = null!;

    public AssetsEventDispatcher EventDispatcher => m_assetsDipatcher;

    public abstract void Init(string innerPath, string outerPath, int maxLoadingCnt);

    public T? LoadResources<T>(string? relativeFile, string ext, AssetLoadedEvents evt)
        where T : EngineObject => LoadResources(relativeFile, ext, typeof(T), evt) as T;

    public AsyncResourcesLoadResult AsyncLoadResources<T>(string? relativeFile, string ext, LoadPriority priority, AssetLoadedEvents evt)
        where T : EngineObject => AsyncLoadResources(relativeFile, ext, typeof(T), priority, evt);

    /// <summary>The asset, or null.</summary>
    public abstract EngineObject? LoadResources(string? relativeFile, string ext, Type type, AssetLoadedEvents evt);

    /// <summary>A result to poll and to give back with <see cref="RecycleLoader"/>.</summary>
    public abstract AsyncResourcesLoadResult AsyncLoadResources(
        string? relativeFile,
        string ext,
        Type type,
        LoadPriority priority,
        AssetLoadedEvents evt
    );

    /// <summary>The asset if it is loaded, else null.</summary>
    public EngineObject? GetResourceCache(string relativeFile) =>
        m_relativeFileToAsset.GetValueOrDefault(AssetBundleLoadUtility.ToLower(relativeFile));

    public bool CheckResourceCache(string relativeFile) => m_relativeFileToAsset.ContainsKey(AssetBundleLoadUtility.ToLower(relativeFile));

    public abstract void UnloadResources(EngineObject? asset);

    public abstract void UnloadBundleByName(string name);

    public abstract void OnUpdate();

    public abstract void RecycleLoader(AsyncResourcesLoadResult result);

    public abstract void Release();

    public virtual void SetLoadingTaskCnt(int count) { }

    public void addToRecycle(AsyncResourcesLoadResult result)
    {
        result.reset();
        _toRecycle.Add(result);
    }

    /// <summary>Puts what was given back in this frame into the pool.</summary>
    protected void RecycleAll()
    {
        foreach (var result in _toRecycle)
            s_pool.recycle(result);
        _toRecycle.Clear();
    }
}
