/// <summary>
/// Interpolates Euler angles per axis, so 350 to 10 turns back through 180.
/// </summary>
public class UTweenRotation : UVectorTweener
{
    public bool m_local;

    public virtual void SetRotation(Vector3 euler)
    {
        if (m_local)
            m_transform!.LocalAngles = euler;
        else
            m_transform!.WorldAngles = euler;
    }

    protected override void Set(Vector3 value) => SetRotation(value);

    protected override void OnPlayEnd()
    {
        base.OnPlayEnd();
        // Lands on `to` even when onFinished was reassigned.
        ResetToEnd();
    }
}
