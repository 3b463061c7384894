/// <summary>
/// Sets up, once, what outlives every scene: the persistent root, the configuration, the shaders, the sound player, the language.
/// </summary>
public class GameLoop
{
    public static readonly GameLoop Instance = new();

    /// <summary>The game came to the front (true) or left it.</summary>
    public event Action<bool>? OnFocus;
    public event Action? OnExit;

    public bool IsInit { get; private set; }

    public void Init()
    {
        if (IsInit)
            return;
        var root = new SceneObject("GameObject_DonotDestroyOnLoad").AddComponent<PersistentRootScript>();
        GameConfigManager.Read();
        ShaderManager.InitShaders();
        root.OnFocus += handleOnFocus;
        root.OnExit += handleOnGameExit;
        EventHelper.OnException = handleOnEventException;
        FontAsset.Default = AssetManager.Instance.LoadOneAssetItemWithPathAndExt<FontAsset>(
            "Assets/GameAssets/Fonts/Inter-SemiBold",
            ".ttf"
        );
        if (
            AssetManager.Instance.LoadOneAssetItemWithPathAndExt<SceneObject>(ResourcePath.GetUITemplatePath("SoundManager"), ".prefab") is
            { } sound
        )
            sound.Copy().KeepAcrossScenes = true;
        LanguageManager.Instance.Init();
        IsInit = true;
    }

    public void InitLoadAssetMode(Action? onLoadAssetModeFinished) => EventHelper.Instance.Do(onLoadAssetModeFinished);

    public void LoadInitAsset() => initFirstExcelTableData();

    /// <summary>A patch may load tables of its own here.</summary>
    void initFirstExcelTableData() { }

    void handleOnEventException(Exception exception) => LogHub.Exception(exception);

    void handleOnFocus(bool hasFocus) => EventHelper.Instance.Do(OnFocus, hasFocus);

    void handleOnGameExit() => EventHelper.Instance.Do(OnExit);
}
