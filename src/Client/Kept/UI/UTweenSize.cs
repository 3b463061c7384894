/// <summary>The kinds that stretch a rectangle; they take their start only after the delay.</summary>
public abstract class USizeTweener : UNumberTweener
{
    public Transform? m_transform;

    protected override bool StartsFromBeginning => false;

    protected override void OnCreate()
    {
        // A rectangle that was set beforehand is kept; otherwise the tween stretches its own
        // object.
        if (m_transform == null)
            m_transform = Transform;
        base.OnCreate();
    }

    protected override void OnPlayStart() => ResetToBeginning();
}

public class UTweenWidth : USizeTweener
{
    /// <summary>
    /// Replaces X alone and reads Y afresh, so a tween of the height can run on the same rectangle.
    /// </summary>
    public virtual void SetWidth(float width) => m_transform!.SizeDelta = m_transform.SizeDelta with { X = width };

    protected override void Set(float value) => SetWidth(value);
}

public class UTweenHight : USizeTweener
{
    /// <summary>
    /// The counterpart for Y; the width stays as it is.
    /// </summary>
    public virtual void SetHight(float hight) => m_transform!.SizeDelta = m_transform.SizeDelta with { Y = hight };

    protected override void Set(float value) => SetHight(value);
}
