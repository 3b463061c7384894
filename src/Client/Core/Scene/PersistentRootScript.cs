/// <summary>Marks the object that outlives every scene. Whatever must run all the time runs on it.</summary>
public class PersistentRootScript : Component
{
    static PersistentRootScript? instance;
    static bool init;

    /// <summary>The game came to the front (true) or left it.</summary>
    public event Action<bool>? OnFocus;

    /// <summary>The object is destroyed, which means that the game ends.</summary>
    public event Action? OnExit;

    /// <summary>Makes the object on first use. Once that one is destroyed there is none any more.</summary>
    public static PersistentRootScript? Instance
    {
        get
        {
            if (instance == null && !init)
            {
                init = true;
                instance = new SceneObject("GameObject_DontDestroyOnLoad").AddComponent<PersistentRootScript>();
            }
            return instance;
        }
    }

    protected override void OnCreate()
    {
        if (instance != null)
            return;
        instance = this;
        SceneObject.KeepAcrossScenes = true;
    }

    protected override void OnPause(bool paused) => EventHelper.Instance.Do(OnFocus, !paused);

    protected override void OnDestroy() => EventHelper.Instance.Do(OnExit);
}
