/// <summary>Moves one value of its object between two ends, shaped by a curve. The settings stand in the template.</summary>
public abstract class UTweener : AutoRun
{
    public Curve? curve;

    /// <summary>
    /// Called at the end of a run. Most kinds have it put their value exactly on its end; assigning another action replaces that.
    /// </summary>
    public Action? onFinished;

    public float GetTime() => m_time;

    public void SetTime(float time) => m_time = time;

    public bool GetBackward() => m_bBackward;

    public void SetBackward(bool back) => m_bBackward = back;

    public override void Play()
    {
        if (StartsFromBeginning)
            ResetToBeginning();
        Play(false);
    }

    public virtual void Play(bool reset)
    {
        if (reset)
            ResetToBeginning();
        base.Play();
    }

    public virtual void PlayForward()
    {
        SetReverse(false);
        Play();
    }

    public virtual void PlayBackward()
    {
        SetReverse(true);
        Play();
    }

    public virtual void ResetToBeginning() { }

    public virtual void ResetToEnd() { }

    /// <summary>The one that ends last; null for none.</summary>
    public static UTweener? MaxTweener(UTweener[] tweeners) => tweeners.MaxBy(static t => t.m_delay + t.m_duration);

    public static void PlayTweener(UTweener[] tweeners, bool resetToBeginning)
    {
        foreach (var tweener in tweeners)
            tweener.Play(resetToBeginning);
    }

    public static void StopTweener(UTweener[] tweeners, bool resetToEnd)
    {
        foreach (var tweener in tweeners)
        {
            tweener.Stop();
            if (resetToEnd)
                tweener.ResetToEnd();
        }
    }

    /// <summary>Sets the value before the first frame of a run.</summary>
    protected virtual bool StartsFromBeginning => true;

    /// <summary>Sets the value for a share of the way; a curve may lead beyond 0 and 1.</summary>
    protected virtual void OnUpdate(float percent) { }

    protected override void OnTick()
    {
        if (m_time < m_delay)
            return;
        var share = m_duration > 0 ? (m_time - m_delay) / m_duration : 1;
        OnUpdate(curve is { Keys.Length: > 0 } ? curve.At(share) : share);
    }

    protected override void OnPlayEnd() => onFinished?.Invoke();
}

/// <summary>The kinds that move a single number.</summary>
public abstract class UNumberTweener : UTweener
{
    public float from;
    public float to;

    public override void ResetToBeginning() => Set(from);

    public override void ResetToEnd() => Set(to);

    protected abstract void Set(float value);

    protected override void OnUpdate(float percent)
    {
        var share = Math.Clamp(percent, 0, 1);
        Set(IsInverse ? to + (from - to) * share : from + (to - from) * share);
    }
}

/// <summary>The kinds that move three numbers at once.</summary>
public abstract class UVectorTweener : UTweener
{
    public Vector3 from;
    public Vector3 to;
    public Transform? m_transform;

    public override void ResetToBeginning() => Set(from);

    public override void ResetToEnd() => Set(to);

    protected abstract void Set(Vector3 value);

    protected override void OnCreate()
    {
        if (m_transform == null)
            m_transform = Transform;
        base.OnCreate();
        onFinished += ResetToEnd;
    }

    protected override void OnUpdate(float percent) => Set(IsInverse ? Lerp(to, from, percent) : Lerp(from, to, percent));

    /// <summary>A share of the way that may lie beyond the ends.</summary>
    public static Vector3 Lerp(Vector3 from, Vector3 to, float t) => from + (to - from) * t;
}
