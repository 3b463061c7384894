/// <summary>A bird of a flock. A click brings it down.</summary>
public class HomeBird : HomeScreenElement
{
    const float G = 100;
    const float dropEnd = -1000;
    const int Squawk = 2026;

    public Image icon = null!;
    public ClipPlayer animator = null!;

    bool isDrop;
    float dropSpeed;

    protected override void OnCreate()
    {
        operateObj = icon.SceneObject;
        SetClickEvent(ClickBird);
        base.OnCreate();
    }

    /// <summary>
    /// A bird in flight gets a random offset between 10 and 80 percent of the clip's length, so
    /// that a flock needn't flap in step.
    /// </summary>
    protected override void OnEnable()
    {
        // It was falling when the map was hidden.
        if (isDrop)
            SceneObject.SetActive(false);
        else
            animator.Play("item_swan_1", (0.1f + MathUtil.Chance.NextSingle() * 0.7f) * animator.Clips[0].Length);
    }

    protected override void OnUpdate()
    {
        if (!isDrop)
            return;
        // The speed grows by 100 each second: after one second the bird falls at 100 a second and
        // is about 50 lower.
        dropSpeed += Clock.Delta * G;
        Transform.LocalPosition -= new Vector3(0, Clock.Delta * dropSpeed, 0);
        var height = Transform.LocalPosition.Y;
        // The bird fades as it falls: opaque at height 0 or above, half at -500 and gone at -1000.
        icon.Color = icon.Color.WithAlpha(Math.Clamp((dropEnd - height) / dropEnd, 0, 1));
        if (height <= dropEnd)
            SceneObject.SetActive(false);
    }

    void ClickBird(SceneObject _)
    {
        if (isDrop)
            return;
        // Nothing sets this back, so a bird falls once and further clicks do nothing.
        isDrop = true;
        SoundManager.Instance.PlaySound(Squawk);
        animator.Play("item_swan_die_1");
    }
}
