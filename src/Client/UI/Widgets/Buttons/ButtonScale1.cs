/// <summary>Shrinks while it is pressed.</summary>
public class ButtonScale1 : Component, IPointerDown, IPointerUp, IPointerEnter
{
    /// <summary>The own object if not set.</summary>
    public Transform? target;
    /// <summary>
    /// A factor on the resting scale, not a scale of its own: a target resting at 2 goes to 1.8.
    /// </summary>
    public Vector3 pressed = new(0.9f);
    public float duration = 0.2f;
    public bool IsScale = true;

    Vector3 mScale;
    /// <summary>
    /// Until OnStart has run, mScale is zero and target may be null, so ScaleTo must do nothing
    /// when OnEnable comes earlier.
    /// </summary>
    bool mStarted;

    public void OnPointerDown(PointerEvent e) => ScaleTo(pressed);

    public void OnPointerUp(PointerEvent e) => ScaleTo(Vector3.One);

    public void OnPointerEnter(PointerEvent e) => ScaleTo(Vector3.One);

    protected override void OnStart()
    {
        if (target == null)
            target = Transform;
        // Read before any tween has run, so each later factor multiplies the untouched size.
        mScale = target.LocalScale;
        mStarted = true;
    }

    protected override void OnEnable() => ScaleTo(Vector3.One);

    protected override void OnDisable() => ScaleTo(Vector3.One);

    void ScaleTo(Vector3 factor)
    {
        if (mStarted && IsScale)
            PressTween.ScaleTo(this, target!, mScale * factor, duration);
    }
}
