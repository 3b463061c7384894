/// <summary>Fades its object and what is active below it.</summary>
public class UTweenAlpha : UNumberTweener
{
    public Drawable[]? m_graphics;

    /// <summary>Names of objects that keep their own alpha.</summary>
    public List<string>? filterNames;

    float m_alpha;

    public UTweenAlpha()
    {
        from = 1;
        to = 1;
    }

    /// <summary>
    /// The last alpha set here, not read from the graphics; 0 before the first one.
    /// </summary>
    public float GetAlpha() => m_alpha;

    public virtual void SetAlpha(float alpha)
    {
        m_alpha = alpha;
        foreach (var graphic in m_graphics ?? [])
            if (graphic != null && filterNames?.Contains(graphic.Name) != true)
                graphic.Color = graphic.Color.WithAlpha(alpha);
    }

    protected override void Set(float value) => SetAlpha(value);

    protected override void OnCreate()
    {
        // A list set in the template wins; otherwise it is gathered once, so graphics added later
        // do not fade.
        if (m_graphics is not { Length: > 0 })
            m_graphics = [.. SceneObject.GetComponentsBelow<Drawable>()];
        // Comes after the list is filled, since it may already play and set the alpha.
        base.OnCreate();
        onFinished += ResetToEnd;
    }
}
