/// <summary>
/// Moves m_transform between two points; m_reverse swaps the ends that the resets go to.
/// </summary>
public class UTweenPosition : UVectorTweener
{
    /// <summary>Moves within the parent instead of in the world.</summary>
    public bool m_local;

    public override void ResetToBeginning() => ResetPosition(!m_reverse);

    public override void ResetToEnd() => ResetPosition(m_reverse);

    public void ResetPosition(bool isFrom) => SetPosition(isFrom ? from : to);

    public virtual void SetPosition(Vector3 pos)
    {
        if (m_local)
            m_transform!.LocalPosition = pos;
        else
            m_transform!.Position = pos;
    }

    /// <summary>
    /// Cuts off a curve's overshoot per axis: from 0 to 100, a share of 1.2 gives 100.
    /// </summary>
    protected override void Set(Vector3 value) => SetPosition(Vector3.Clamp(value, Vector3.Min(from, to), Vector3.Max(from, to)));

    /// <summary>
    /// Also places it for Play(false), once the delay is over.
    /// </summary>
    protected override void OnPlayStart() => ResetToBeginning();
}
