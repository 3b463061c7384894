using Orvex.Assets;

/// <summary>
/// Where windows and battle get their assets: by name and type, or by path and extension, at once or with a callback.
/// Callbacks that wait for the same asset are called together.
/// </summary>
public class AssetManager
{
    public static readonly AssetManager Instance = new();

    readonly List<PendingLoad> pending = [];
    Shader? _defaultGrayShader;
    Material? grayMaterial;
    Material? _graySharedMat;

    /// <summary>One load on its way, and who waits for it.</summary>
    sealed class PendingLoad(string path, Type type)
    {
        public readonly string Path = path;
        public readonly Type Type = type;
        public readonly List<(string Name, AssetType AssetType, Action<LoadAssetItem> Callback)> Waiting = [];
        public int LoadId;
    }

    /// <summary>Draws pictures grey. Everyone who uses it shares it.</summary>
    public Material? GrayMaterial => grayMaterial = grayMaterial.IfAlive() ?? MakeGray();

    public Material? GraySharedMaterial => _graySharedMat = _graySharedMat.IfAlive() ?? MakeGray();

    /// <summary>A grey material of one's own. <see cref="GrayMaterial"/> gives this one from now on.</summary>
    public Material? GrayNewMaterial => grayMaterial = MakeGray();

    public Shader? GrayShader => _defaultGrayShader = _defaultGrayShader.IfAlive() ?? ShaderManager.FindShader(ShaderNames.ImageGray);

    /// <summary>A sprite of an icon set, or null.</summary>
    public Sprite? LoadSpriteItem(
        IconType iconType,
        string spriteName,
        AssetType assetType = AssetType.IconObjectDictionary,
        AssetLoadedEvents evt = AssetLoadedEvents.none
    ) => LoadSpriteItem(AtlasOf(iconType), spriteName, assetType, evt);

    public Sprite? LoadSpriteItem(
        string atlasName,
        string spriteName,
        AssetType assetType = AssetType.IconObjectDictionary,
        AssetLoadedEvents evt = AssetLoadedEvents.none
    )
    {
        if (ObjectDictionary.GetFromCache(atlasName, spriteName) is { } sprite)
            return sprite;
        var atlas = LoadAssetManager.Instance.LoadAssetItem<EngineObject>(assetType, atlasName, evt);
        if (atlas == null)
        {
            LogHub.Warning($"找不到图集:{atlasName}");
            return null;
        }
        return (atlas as SceneObject)?.GetComponent<ObjectDictionary>()?.Enter(atlasName, atlas)[spriteName] as Sprite;
    }

    public T? LoadOneAssetItem<T>(string assetName, AssetType assetType, AssetLoadedEvents evt = AssetLoadedEvents.none)
        where T : EngineObject => LoadAssetManager.Instance.LoadAssetItem<T>(assetType, assetName, evt);

    /// <summary>The asset with that path, such as one of <see cref="ResourcePath"/>, and extension; or null.</summary>
    public T? LoadOneAssetItemWithPathAndExt<T>(string path, string ext, AssetLoadedEvents evt = AssetLoadedEvents.none)
        where T : EngineObject
    {
        var asset = ResourcesManager.instance.LoadResource<T>(path, ext, evt);
        SyncAsset.MakeSyncAsset(asset, path);
        return asset;
    }

    /// <summary>
    /// Calls back with the asset: before it returns -999 if the asset is loaded, later otherwise. -2 tells that somebody else's load is
    /// joined.
    /// </summary>
    public int LoadOneAssetItemAsync<T>(
        string assetName,
        AssetType assetType,
        Action<LoadAssetItem> callback,
        AssetLoadedEvents evt = AssetLoadedEvents.none
    )
        where T : EngineObject => LoadAsync(assetName, assetType, typeof(T), callback, evt);

    public void LoadOneAssetItemAsyncWithPathAndExt<T>(string path, string ext, Action<LoadAssetItem> callback)
        where T : EngineObject =>
        Begin(path, ext, typeof(T), path, AssetType.GameUI, callback, AssetLoadedEvents.none, handler =>
            LoadAssetManager.Instance.LoadAssetItemsAsyncWithPathAndExt(path, ext, typeof(T), handler, AssetLoadedEvents.none)
        );

    /// <summary>A result to poll; give it back with <see cref="ResourcesManager.RecycleLoader"/>.</summary>
    public AsyncResourcesLoadResult LoadAsyncResourcesLoadResultWithPathAndExt<T>(
        string path,
        string ext,
        LoadPriority priority,
        AssetLoadedEvents evt = AssetLoadedEvents.none
    )
        where T : EngineObject => ResourcesManager.instance.AsyncLoadResource<T>(path, ext, priority, evt);

    /// <summary>
    /// Loads templates of several types. What is loaded already is left out and gets no callback; the answer lists the rest.
    /// </summary>
    public List<string> LoadAssetItemsAsync(List<string> names, List<AssetType> types, Action<LoadAssetItem> callback)
    {
        var wanted = filterSameNameAndHasAsset(names, types);
        foreach (var name in wanted)
            LoadOneAssetItemAsync<SceneObject>(name, types[names.IndexOf(name)], callback);
        return wanted;
    }

    public List<string> LoadAssetItemsAsync(List<string> names, AssetType assetType, Action<LoadAssetItem> callback)
    {
        foreach (var name in names.ToArray())
            LoadAsync(name, assetType, ClassOf(assetType), callback, AssetLoadedEvents.none);
        return names;
    }

    /// <summary>Each name once, without those whose asset is loaded.</summary>
    public List<string> filterSameNameAndHasAsset(List<string> names, List<AssetType> types) =>
        [.. names.Distinct().Where(n => !HasAssetItem(n, types[types.Count == 1 ? 0 : names.IndexOf(n)]))];

    public bool HasAssetItem(string assetName, AssetType assetType) => LoadAssetManager.Instance.HasAssetItem(assetName, assetType);

    /// <summary>Loads an icon set; the callback takes sprites from it with <see cref="LoadAssetItem.GetOneSprite"/>.</summary>
    public int LoadOneSpriteAsync(
        string atlasName,
        AssetType assetType,
        Action<LoadAssetItem> callback,
        AssetLoadedEvents evt = AssetLoadedEvents.none
    ) => LoadAsync(atlasName, assetType, typeof(EngineObject), callback, evt);

    public void LoadOneSpriteAsync(
        IconType iconType,
        AssetType assetType,
        Action<LoadAssetItem> callback,
        AssetLoadedEvents evt = AssetLoadedEvents.none
    ) => LoadOneSpriteAsync(AtlasOf(iconType), assetType, callback, evt);

    /// <summary>Takes a callback back. The load stops when nobody waits for it any more.</summary>
    public void CancelAsyncLoad(string name, Action<LoadAssetItem> callback)
    {
        foreach (var load in pending)
        {
            var place = load.Waiting.FindIndex(w => w.Name == name && w.Callback == callback);
            if (place < 0)
                continue;
            load.Waiting.RemoveAt(place);
            if (load.Waiting.Count == 0)
            {
                ResourcesManager.instance.CancelAsyncLoadProcessor(load.LoadId);
                pending.Remove(load);
            }
            return;
        }
    }

    public void UnloadAsset(EngineObject? asset, bool force = false)
    {
        if (asset != null)
            ResourcesManager.instance.UnLoadResource(asset);
    }

    static string AtlasOf(IconType iconType) => AssetBundleLoadUtility.ToLower(iconType.ToString());

    static Type ClassOf(AssetType assetType) =>
        assetType switch
        {
            AssetType.HeroPic or AssetType.MonsterPic or AssetType.SummonAddPic or AssetType.ArtifactSkeleton or AssetType.BattleScreen =>
                typeof(Texture),
            AssetType.FirstLoad or AssetType.ExcelDataBytesFile or AssetType.Music or AssetType.Sound => typeof(EngineObject),
            _ => typeof(SceneObject),
        };

    int LoadAsync(string name, AssetType assetType, Type type, Action<LoadAssetItem> callback, AssetLoadedEvents evt) =>
        Begin(
            AssetPathManager.Instance.GetRelativeFileWithoutExt(assetType, name),
            AssetPathManager.Instance.GetAssetExtensionName(assetType)!,
            type,
            name,
            assetType,
            callback,
            evt,
            handler => LoadAssetManager.Instance.LoadAssetItemsAsync(assetType, type, name, handler, evt)
        );

    int Begin(
        string path,
        string ext,
        Type type,
        string name,
        AssetType assetType,
        Action<LoadAssetItem> callback,
        AssetLoadedEvents evt,
        Func<Action<LoadAssetItem>, int> begin
    )
    {
        path = AssetBundleLoadUtility.ToLower(path);
        if (pending.Find(l => l.Path == path && l.Type == type) is { } running)
        {
            running.Waiting.Add((name, assetType, callback));
            return ResourcesManager.LoadingForOther;
        }
        var load = new PendingLoad(path, type);
        load.Waiting.Add((name, assetType, callback));
        pending.Add(load);
        var id = load.LoadId = begin(item => Complete(load, item));
        // Somebody who polls began this load; its end is awaited on our own account.
        if (id == ResourcesManager.LoadingForOther)
            load.LoadId = ResourcesManager.instance.AsyncLoadResource(
                path,
                ext,
                type,
                LoadPriority.eNormal,
                name,
                (_, asset) =>
                    Complete(
                        load,
                        new()
                        {
                            FileName = name,
                            RelativeFileName = path,
                            AssetType = assetType,
                            Obj = asset,
                        }
                    ),
                evt
            );
        return id;
    }

    /// <summary>Calls all who waited, those who used the same name together.</summary>
    void Complete(PendingLoad load, LoadAssetItem item)
    {
        pending.Remove(load);
        foreach (var group in load.Waiting.GroupBy(static w => (w.Name, w.AssetType)))
        {
            var own =
                group.Key.Name == item.FileName
                    ? item
                    : new()
                    {
                        FileName = group.Key.Name,
                        RelativeFileName = item.RelativeFileName,
                        AssetType = group.Key.AssetType,
                        Obj = item.Obj,
                    };
            EventHelper.Instance.Do((Action<LoadAssetItem>)Delegate.Combine([.. group.Select(static w => w.Callback)])!, own);
        }
    }

    Material? MakeGray() => GrayShader is { } shader ? new Material(shader) : null;
}
