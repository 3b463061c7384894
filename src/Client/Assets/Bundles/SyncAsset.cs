using Orvex.Assets;

/// <summary>
/// Sits on every template that came out of a bundle, and so on each copy of it: as long as a copy lives, the bundle stays open.
/// A template whose last copy is gone waits ten seconds for the next one before it is released.
/// </summary>
public class SyncAsset : Component
{
    /// <summary>The seconds a template waits without a copy.</summary>
    public static float DeadTime = 10;

    /// <summary>Templates without copies, and the seconds they have waited.</summary>
    public static readonly Dictionary<EngineObject, float> ReadyToUnload = [];

    static List<string>? _ignoreBundles;

    /// <summary>The template's path, the key of the loader's cache.</summary>
    public string m_assetName = "";

    [NotStored]
    public EngineObject? m_asset;

    /// <summary>The bundle's references when this copy last counted.</summary>
    public int m_Ref;

    /// <summary>Counts without touching the bundles that the template's own one needs.</summary>
    public bool isDoneDependceRef;

    // Not copied: a copy of a living copy takes a reference of its own.
    bool isMaked;

    /// <summary>Begins to count the copies of a freshly loaded template. Anything else is left alone.</summary>
    public static void MakeSyncAsset(EngineObject? obj, string? n)
    {
        if (
            obj is not SceneObject template
            || template == null
            || string.IsNullOrEmpty(n)
            || ResourcesManager.instance.m_mode == LoadAssetMode.Editor
            || template.GetComponent<SyncAsset>() is not null
        )
            return;
        template.AddComponent<SyncAsset>().m_assetName = AssetBundleLoadUtility.ToLower(n);
    }

    /// <summary>Paths with one of these texts stay loaded for good.</summary>
    public static List<string> GetIgnoreBundles() => _ignoreBundles ??= ["static_worldmap"];

    public static void AddToDic(EngineObject o) => ReadyToUnload.TryAdd(o, 0);

    public static void RemoveFromDic(EngineObject o) => ReadyToUnload.Remove(o);

    /// <summary>A template that is asked for begins its wait anew: it must not be released before it has reached whoever asked.</summary>
    public static void Spare(EngineObject o)
    {
        if (ReadyToUnload.ContainsKey(o))
            ReadyToUnload[o] = 0;
    }

    public void doRef(bool isAdd)
    {
        if (FindInfo() is not { } info)
            return;
        if (isAdd)
        {
            // A template that waited has kept its last reference.
            if (!ReadyToUnload.Remove(m_asset!))
                info.RefCount++;
        }
        else if (info.RefCount <= 1)
            AddToDic(m_asset!);
        else
            info.RefCount--;
        m_Ref = info.RefCount;
    }

    public void doRefWithoutDependence(bool isAdd, bool addToDic)
    {
        if (FindInfo() is not { } info)
            return;
        if (isAdd)
        {
            info.RefCountWithoutDependenceCount++;
            if (info.RefCount >= 1)
                RemoveFromDic(m_asset!);
        }
        else if (info.RefCount <= 1 && addToDic)
            AddToDic(m_asset!);
        m_Ref = info.RefCount;
    }

    public void doRefWithoutDependenceForPreInit(bool isAdd, bool addToDic)
    {
        if (FindInfo() is not { } info)
            return;
        info.RefCountWithoutDependenceCount += isAdd ? 1 : -1;
        m_Ref = info.RefCount;
        if (m_Ref == 0 && addToDic)
            AddToDic(m_asset!);
        if (m_Ref >= 1)
            RemoveFromDic(m_asset!);
    }

    protected override void OnEnable()
    {
        if (isMaked)
            return;
        if (isDoneDependceRef)
        {
            doRefWithoutDependence(isAdd: true, addToDic: false);
            return;
        }
        doRef(isAdd: true);
        isMaked = true;
    }

    protected override void OnDestroy()
    {
        if (isMaked || isDoneDependceRef)
            doRef(isAdd: false);
    }

    /// <summary>The open bundle of the template; null when it is gone or in development.</summary>
    AssetBundleLoadInfo? FindInfo()
    {
        if (m_assetName.Length == 0 || ResourcesManager.instance.m_resLoader is not ABResourcesLoader loader)
            return null;
        if (!loader.m_relativeFileToAsset.TryGetValue(m_assetName, out m_asset) || m_asset == null)
            return null;
        return loader.m_abLoader.AssetToInfo.GetValueOrDefault(m_asset);
    }
}
