public class UTweenScale : UVectorTweener
{
    /// <summary>For windows that stagger a row of them: added to each one's delay.</summary>
    public float extraDelay;

    public virtual void SetScale(Vector3 scale) => m_transform!.LocalScale = scale;

    protected override void Set(Vector3 value) => SetScale(value);
}
