/*
 * Turns an asset type and a name into a path and an extension through AssetPathManager, and hands
 * both to the ResourcesManager, which does the loading. ResourcesManager.Init must have run before
 * anything is loaded or looked up. Both asynchronous methods meet in Load, which builds the item
 * for the callback and covers the case of an asset that is already there.
 */
using Orvex.Assets;

/// <summary>Loads assets by type and name.</summary>
public class LoadAssetManager
{
    public static readonly LoadAssetManager Instance = new();

    readonly Type assetBundleType = typeof(AssetBundle);
    LoadAssetMode loadMode;

    /// <summary>The mode the build was made for. Loading itself follows the mode given to the resource manager.</summary>
    public LoadAssetMode LoadMode
    {
        get
        {
            // None stands for "not yet determined", so the configuration is asked until a mode has
            // been stored or set.
            if (loadMode != LoadAssetMode.None)
                return loadMode;
            loadMode = GameConfigManager.Instance.DefaultLoadMode;
            if (loadMode == LoadAssetMode.Editor && !RunPlatformHelper.IsEditor())
                EventHelper.DoException("非编辑器环境却使用Editor加载方式");
            // A configured None becomes Editor and is stored, so later reads return early.
            return loadMode == LoadAssetMode.None ? loadMode = LoadAssetMode.Editor : loadMode;
        }
        set => loadMode = value;
    }

    /// <summary>Whether the asset is loaded.</summary>
    public bool HasAssetItem(string assetName, AssetType assetType) =>
        ResourcesManager.instance.CheckResourceCache(PathOf(assetType, assetName));

    public T? LoadAssetItem<T>(AssetType assetType, string assetName, AssetLoadedEvents evt = AssetLoadedEvents.none)
        where T : EngineObject => ResourcesManager.instance.LoadResource<T>(PathOf(assetType, assetName), ExtensionOf(assetType), evt);

    /// <summary>
    /// Calls back with the asset, at once if it is loaded. For the answer see <see cref="ResourcesManager.AsyncLoadResource(string, string,
    /// Type, LoadAssetItem, LoadPriority, Action{LoadAssetItem}, AssetLoadedEvents)"/>.
    /// </summary>
    public int LoadAssetItemsAsync(
        AssetType assetType,
        Type loadClassType,
        string assetName,
        Action<LoadAssetItem>? onLoadAssetItemAsync,
        AssetLoadedEvents evt
    ) =>
        Load(
            AssetBundleLoadUtility.ToLower(PathOf(assetType, assetName)),
            ExtensionOf(assetType),
            loadClassType,
            assetName,
            assetType,
            onLoadAssetItemAsync,
            evt
        );

    /// <summary>
    /// The path goes on exactly as given and also serves as the item's FileName. GameUI is only a
    /// label in the item here; it picks neither folder nor extension.
    /// </summary>
    public int LoadAssetItemsAsyncWithPathAndExt(
        string fileName,
        string ext,
        Type loadClassType,
        Action<LoadAssetItem>? onLoadAssetItemAsync,
        AssetLoadedEvents evt
    ) => Load(fileName, ext, loadClassType, fileName, AssetType.GameUI, onLoadAssetItemAsync, evt);

    public string getFilePath(string loadAssetPath, string fileName) =>
        string.Format(loadAssetPath, AssetBundleLoadUtility.ToLower(fileName));

    /// <summary>
    /// Compares for the exact type; a derived class or null gives false.
    /// </summary>
    public bool isAssetBundle(Type loadClassType) => loadClassType == assetBundleType;

    public void noFindAsset(LoadAssetItem assetItem) => LogHub.Error($"加载资源失败:{assetItem.AssetType}:{assetItem.FileName}");

    static int Load(
        string path,
        string ext,
        Type type,
        string name,
        AssetType assetType,
        Action<LoadAssetItem>? callback,
        AssetLoadedEvents evt
    )
    {
        // RelativeFileName must be set before Obj, whose setter passes it on to SyncAsset. After a
        // failed load this path stays in the item.
        var item = new LoadAssetItem
        {
            FileName = name,
            RelativeFileName = path,
            AssetType = assetType,
        };
        var id = ResourcesManager.instance.AsyncLoadResource(path, ext, type, item, LoadPriority.eNormal, callback, evt);
        // For AlreadyLoaded (-999) the manager has filled the item but not kept the callback, so
        // it runs here, before the caller has the answer. For LoadingForOther (-2) it never runs.
        // Ids count up from 1 and can be cancelled.
        if (id == ResourcesManager.AlreadyLoaded)
            callback?.Invoke(item);
        return id;
    }

    static string PathOf(AssetType assetType, string assetName) =>
        AssetPathManager.Instance.GetRelativeFileWithoutExt(assetType, assetName);

    /// <summary>
    /// A type without AssetTypeInfo has no extension, but callers evaluate PathOf first, which
    /// throws for such a type.
    /// </summary>
    static string ExtensionOf(AssetType assetType) => AssetPathManager.Instance.GetAssetExtensionName(assetType)!;
}
