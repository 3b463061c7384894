namespace Orvex.Assets;

/// <summary>An open bundle, and how many live copies need it.</summary>
public class AssetBundleLoadInfo(string relativeFile, AssetBundle? ab)
{
    readonly Dictionary<string, AssetBundleLoadInfo> m_relativeFileToInfo = Loader.m_abLoader.RelativeFileToInfo;
    readonly Dictionary<string, EngineObject> m_relativeFileToAsset = Loader.m_relativeFileToAsset;
    int _refCount;

    public readonly string m_relativeFile = relativeFile;
    public readonly Dictionary<string, EngineObject> m_assets = [];

    /// <summary>The bundles that this one needs itself.</summary>
    public List<string> m_depsBundles = [];

    public AssetBundle? m_ab { get; private set; } = ab;

    public string m_lowRelativeFile => m_relativeFile.Replace(".bundle", "");

    /// <summary>The references. A change up or down moves each bundle it needs by one; callers change it by one.</summary>
    public int RefCount
    {
        get => _refCount;
        set
        {
            foreach (var name in m_depsBundles)
                if (m_relativeFileToInfo.TryGetValue(name, out var needed))
                    if (value > _refCount)
                        needed.RefCount++;
                    else if (value < _refCount && needed.RefCount > 0)
                        needed.RefCount--;
            _refCount = Math.Max(value, 0);
        }
    }

    public int RefCountWithoutDependenceCount
    {
        get => _refCount;
        set => _refCount = Math.Max(value, 0);
    }

    static ABResourcesLoader Loader => (ABResourcesLoader)ResourcesManager.instance.m_resLoader!;

    /// <summary>Closes the bundle with its assets, unless one of them is pinned: then it stays open for good.</summary>
    public void Destroy()
    {
        var paths = m_relativeFileToAsset.Where(p => m_assets.ContainsValue(p.Value)).Select(static p => p.Key).ToList();
        if (paths.Exists(static p => SyncAsset.GetIgnoreBundles().Exists(AssetBundleLoadUtility.ToLower(p).Contains)))
            return;
        foreach (var path in paths)
            m_relativeFileToAsset.Remove(path);
        m_assets.Clear();
        m_depsBundles.Clear();
        m_ab.IfAlive()?.Close(withAssets: true);
        m_ab = null;
    }
}
