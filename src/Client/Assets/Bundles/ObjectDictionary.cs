using Orvex.Assets;

/// <summary>
/// The sprites of one icon set, by name. Sets stay loaded while a window is open that was in front when a sprite was taken.
/// </summary>
public class ObjectDictionary : Component
{
    static List<int> _currentWindow = [];
    static readonly Dictionary<string, ObjectDictionary> IconCache = [];

    public EngineObject[]? Objects;

    /// <summary>The template that carries this component.</summary>
    [NotStored]
    public EngineObject? AssetObj;

    /// <summary>The icon set's name.</summary>
    [NotStored]
    public string? m_name;

    readonly List<int> WindowRef = [];
    readonly Dictionary<string, EngineObject> spriteDictionary = [];
    bool isInit;

    /// <summary>A detained set forgets no window, and so stays loaded.</summary>
    public bool IsDetained { get; set; }

    /// <summary>The open windows, the front one last.</summary>
    public static List<int> CurrentWindow
    {
        get => _currentWindow;
        set => _currentWindow = value;
    }

    static bool InDevelopment => ResourcesManager.instance.m_mode == LoadAssetMode.Editor;

    public EngineObject? this[string key] => spriteDictionary.GetValueOrDefault(key);

    /// <summary>A window came to the front.</summary>
    public static void PushWindow(int w)
    {
        if (w == 0 || InDevelopment)
            return;
        _currentWindow.Remove(w);
        _currentWindow.Add(w);
    }

    public static int PopWindow(int w)
    {
        if (InDevelopment || _currentWindow.Count == 0)
            return -1;
        _currentWindow.Remove(w);
        return w;
    }

    /// <summary>Notes that the front window uses the set.</summary>
    public static void makeRef(ObjectDictionary? o)
    {
        if (o is null || _currentWindow.Count == 0 || o.WindowRef.Contains(_currentWindow[^1]))
            return;
        o.WindowRef.Add(_currentWindow[^1]);
    }

    /// <summary>Takes a reference on the bundle of a set's template, or gives it back.</summary>
    public static void doRef(bool isAdd, EngineObject? o)
    {
        if (
            o is null
            || ResourcesManager.instance.m_resLoader is not ABResourcesLoader loader
            || !loader.m_abLoader.AssetToInfo.TryGetValue(o, out var info)
        )
            return;
        if (isAdd)
            info.RefCount++;
        else
            ResourcesManager.instance.UnLoadResource(o);
    }

    public static void AddToIconCache(string icontype, ObjectDictionary o)
    {
        makeRef(o);
        if (IconCache.TryAdd(AssetBundleLoadUtility.ToLower(icontype), o))
            doRef(isAdd: true, o.AssetObj);
    }

    /// <summary>A sprite of a set that is loaded already. The set's name is in small letters.</summary>
    public static Sprite? GetFromCache(string icontp, string spriteName)
    {
        if (!IconCache.TryGetValue(icontp, out var icons))
            return null;
        makeRef(icons);
        return icons[spriteName] as Sprite;
    }

    public static void DetainIcon(string text) => Detain(text, true);

    public static void DetainIcon(IconType icon) => Detain(AssetBundleLoadUtility.ToLower(icon.ToString()), true);

    public static void ReleaseDetainIcon(string text) => Detain(text, false);

    public static void ReleaseDetainIcon(IconType icon) => Detain(AssetBundleLoadUtility.ToLower(icon.ToString()), false);

    /// <summary>A window has closed: sets that no other window uses go.</summary>
    public static void DestroyWindowIcons(int wd)
    {
        if (InDevelopment)
            return;
        PopWindow(wd);
        foreach (var icons in IconCache.Values.ToArray())
        {
            if (!icons.IsDetained)
                icons.WindowRef.Remove(wd);
            if (icons.WindowRef.Count == 0)
                icons.Destroy();
        }
    }

    /// <summary>Builds the table of sprites once.</summary>
    public void Init()
    {
        if (isInit && spriteDictionary.Count > 0)
            return;
        isInit = true;
        if (Objects is null)
            return;
        spriteDictionary.Clear();
        foreach (var obj in Objects)
            if (obj != null && obj.Name.Length > 0)
                spriteDictionary[obj.Name] = obj;
    }

    /// <summary>Makes a freshly loaded set known under its name.</summary>
    public ObjectDictionary Enter(string icontype, EngineObject template)
    {
        Init();
        m_name = icontype;
        AssetObj = template;
        AddToIconCache(icontype, this);
        return this;
    }

    public void Destroy()
    {
        if (m_name is not null)
            IconCache.Remove(AssetBundleLoadUtility.ToLower(m_name));
        WindowRef.Clear();
        doRef(isAdd: false, AssetObj);
        spriteDictionary.Clear();
    }

    static void Detain(string key, bool detained)
    {
        if (IconCache.TryGetValue(key, out var icons))
            icons.IsDetained = detained;
    }
}
