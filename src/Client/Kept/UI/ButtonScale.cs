/// <summary>Grows while the pointer is over its object or presses it. Takes the object's press and hover callbacks for itself.</summary>
public class ButtonScale : Component
{
    public Vector3 hover = new(1.1f);
    public Vector3 pressed = new(1.05f);
    public float duration = 0.2f;
    public bool IsScale = true;

    Vector3 mScale;
    bool mStarted;

    protected override void OnStart()
    {
        mScale = Transform.LocalScale;
        mStarted = true;
        var events = UIEventListener.Get(SceneObject);
        events.onDown = _ => Follow(pressed);
        events.onEnter = _ => Follow(hover);
        events.onUp = events.onExit = _ => Follow(Vector3.One);
    }

    protected override void OnEnable() => ScaleTo(Vector3.One);

    protected override void OnDisable() => ScaleTo(Vector3.One);

    void Follow(Vector3 factor)
    {
        if (IsLive)
            ScaleTo(factor);
    }

    void ScaleTo(Vector3 factor)
    {
        if (mStarted && IsScale)
            PressTween.ScaleTo(this, Transform, mScale * factor, duration);
    }
}
