/// <summary>Tells its subscribers of every frame, as long as the program runs.</summary>
public class RunTimer : FrameHook
{
    static RunTimer? instance;
    static bool isInit;

    /// <summary>Left to whoever subscribes.</summary>
    public bool IsUpdate;

    public new event Action? OnUpdate;

    /// <summary>Raised once all updates of the frame are done.</summary>
    public new event Action? OnLateUpdate;

    /// <summary>Raised in every fixed step: never, once or several times a frame.</summary>
    public new event Action? OnFixedUpdate;

    /// <summary>Made on first use. One that was destroyed isn't replaced.</summary>
    public static RunTimer Instance
    {
        get
        {
            if (instance == null && !isInit)
            {
                isInit = true;
                instance = PersistentRootScript.Instance!.SceneObject.AddComponent<RunTimer>();
                instance.NowTime = (float)Clock.Time;
                instance.UnscaledTime = (float)Clock.UnscaledTime;
            }
            return instance!;
        }
    }

    /// <summary>Game seconds at the beginning of this frame's updates.</summary>
    public float NowTime { get; private set; }

    /// <summary>Unscaled seconds at the last fixed step.</summary>
    public float UnscaledTime { get; private set; }

    public static float DeltaTime => Clock.Delta;

    public static float UnscaledDeltaTime => Clock.UnscaledDelta;

    public static float FixedRunTime => (float)Clock.FixedTime;

    public static float FixedDeltaTime => Clock.FixedDelta;

    protected override void RaiseUpdate()
    {
        NowTime = (float)Clock.Time;
        EventHelper.Instance.Do(OnUpdate);
    }

    protected override void RaiseLateUpdate() => EventHelper.Instance.Do(OnLateUpdate);

    protected override void RaiseFixedUpdate()
    {
        UnscaledTime = (float)Clock.UnscaledTime;
        EventHelper.Instance.Do(OnFixedUpdate);
    }
}
