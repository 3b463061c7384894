/// <summary>A card of the carousel. On its way from the middle it shrinks and darkens, and its glow fades.</summary>
public abstract class CarouselCard : Component
{
    const float Smallest = 0.5f;
    const float Legible = 0.75f;
    const float Foremost = 0.9f;
    const float Reach = 1000;

    public Transform ContentRoot = null!;
    public SummonCardEffect EffectObj = null!;
    public SceneObject NewTip = null!;

    bool isNew;
    bool isInFront;

    protected SummonPrize Prize { get; private set; } = null!;

    protected virtual string Glow => $"hero_effect_bg_light_{Elements.ColourOf(Prize.Relation)}_card";

    public void Init(SummonPrize prize, ConfSummonGroups pool)
    {
        Prize = prize;
        isNew = IsNewIn(pool);
        ElementPart.Paint(SceneObject, prize.Relation);
        LoadEff();
        ToVisibleHero();
    }

    /// <param name="distance">From the middle of the carousel.</param>
    public virtual void Place(float distance)
    {
        var factor = Math.Clamp(1 - MathF.Abs(distance) / Reach, Smallest, 1);
        ContentRoot.LocalScale = new(factor, factor, 1);
        NewTip.SetActive(isNew && factor > Legible);
        UpdateColor(factor);
        UpdateCanvas(factor > Foremost);
    }

    protected abstract void ToVisibleHero();

    /// <param name="light">1 for its own colours.</param>
    protected abstract void Shade(float light);

    protected virtual bool IsNewIn(ConfSummonGroups pool) => false;

    protected static Color Dimmed(float light, float darkest = 0.44f) => Color.Lerp(new(darkest, darkest, darkest), Color.White, light);

    void LoadEff() => EffectObj.Show(Glow);

    void UpdateColor(float factor)
    {
        Shade(factor);
        EffectObj.SetAlpha((factor - Smallest) * 2);
    }

    /// <summary>Neighbours overlap, and the one in the middle is drawn last.</summary>
    void UpdateCanvas(bool isMiddle)
    {
        if (isMiddle && !isInFront)
            Transform.SetAsLastSibling();
        isInFront = isMiddle;
    }
}
