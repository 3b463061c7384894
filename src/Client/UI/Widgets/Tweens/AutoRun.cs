/// <summary>When a component starts itself.</summary>
public enum PlayMoment
{
    None,
    OnCreated,
    OnEnabled,
    OnStart,
}

public enum Style
{
    Once,
    Loop,
    PingPong,
}

/// <summary>Starts itself at a chosen moment of its object's life.</summary>
public abstract class AutoPlay : Component
{
    public PlayMoment m_playMoment;

    public virtual void Play() { }

    protected override void OnCreate()
    {
        if (m_playMoment == PlayMoment.OnCreated)
            Play();
    }

    protected override void OnEnable()
    {
        if (m_playMoment == PlayMoment.OnEnabled)
            Play();
    }

    protected override void OnStart()
    {
        if (m_playMoment == PlayMoment.OnStart)
            Play();
    }
}

/// <summary>A clock that waits, runs for a while, and ends, starts over or turns round.</summary>
public abstract class AutoRun : AutoPlay
{
    const float NoDelay = 0.00001f;

    public Style m_style;
    public bool m_reverse;
    public bool m_ignoreTimeScale;
    public float m_delay;

    /// <summary>Seconds of a pass, the delay not counted.</summary>
    public float m_duration = 1;

    protected float m_time;
    protected bool m_bPlaying;
    protected bool m_bRunning;
    protected bool m_bBackward;

    /// <summary>The value runs from its end to its start.</summary>
    protected bool IsInverse => m_reverse != m_bBackward;

    /// <summary>Starts over from the beginning.</summary>
    public override void Play()
    {
        m_time = 0;
        m_bPlaying = false;
        m_bRunning = true;
        m_bBackward = false;
        // A component that starts on enabling is on already; switching it on would start it once more.
        Enabled = true;
        if (m_delay < NoDelay)
            PlayStart();
    }

    public virtual void Stop()
    {
        m_bPlaying = false;
        m_bRunning = false;
        if (m_playMoment != PlayMoment.OnEnabled)
            Enabled = false;
    }

    public virtual void Pause() => m_bRunning = false;

    public virtual void Resume() => m_bRunning = true;

    public void SetReverse(bool reverse) => m_reverse = reverse;

    /// <summary>Ends the run. Stopped first, so that the hook may start the next one.</summary>
    public virtual void PlayEnd()
    {
        Stop();
        OnPlayEnd();
    }

    protected virtual void OnPlayStart() { }

    protected virtual void OnPlayEnd() { }

    /// <summary>Every frame, the delay's too.</summary>
    protected virtual void OnTick() { }

    protected override void OnUpdate()
    {
        if (!m_bRunning)
            return;
        m_time += m_ignoreTimeScale ? Clock.UnscaledDelta : Clock.Delta;
        if (!m_bPlaying && m_time >= m_delay)
            PlayStart();
        OnTick();
        if (m_time < m_delay + m_duration)
            return;
        if (m_style is Style.Loop or Style.PingPong)
        {
            m_time = 0;
            m_bBackward ^= m_style == Style.PingPong;
        }
        else
            PlayEnd();
    }

    void PlayStart()
    {
        m_bPlaying = true;
        OnPlayStart();
    }
}

/// <summary>Runs one action after the delay and another at the end.</summary>
public class AutoExecute : AutoRun
{
    public Action? m_startAction;
    public Action? m_finishAction;

    public void Play(Action? onStart, Action? onFinish)
    {
        m_startAction = onStart;
        m_finishAction = onFinish;
        Play();
    }

    protected override void OnPlayStart() => m_startAction?.Invoke();

    protected override void OnPlayEnd() => m_finishAction?.Invoke();
}

/// <summary>Destroys its object when its time is over.</summary>
public class AutoDestroy : AutoRun
{
    protected override void OnPlayEnd() => Destroy(SceneObject);
}
