/// <summary>
/// Grows or shrinks its object and fades it, each time it appears. Effects are put together from several of them,
/// one after the other on one object or side by side on many.
/// </summary>
public class Swell : Component
{
    /// <summary>Seconds after the object's appearance.</summary>
    public float Delay;
    public float Seconds = 0.3f;
    public Vector2 From = Vector2.One;
    public Vector2 To = Vector2.One;
    public float FromAlpha = 1;
    public float ToAlpha = 1;
    public Ease Ease = Ease.OutQuad;

    /// <summary>Goes back and forth for ever.</summary>
    public bool Pulses;

    protected override void OnEnable()
    {
        if (Delay <= 0)
            Show(0);
        var tween = new Tween(Seconds, Show, this).SetEase(Ease).SetDelay(Delay);
        if (Pulses)
            tween.SetLoops(-1, backAndForth: true);
    }

    protected override void OnDisable() => Tween.StopOf(this);

    void Show(float share)
    {
        var scale = Vector2.Lerp(From, To, share);
        Transform.LocalScale = new(scale.X, scale.Y, 1);
        if (GetComponent<Drawable>() is { } drawable)
            drawable.Color = drawable.Color.WithAlpha(FromAlpha + (ToAlpha - FromAlpha) * share);
    }
}
