/// <summary>A featured hero or artifact. A tap tells more.</summary>
public abstract class FeatureCard : Component
{
    SummonPrize? prize;
    OpenHeroInfoType from;

    /// <param name="shown">Without one the card is hidden.</param>
    public void Init(SummonPrize? shown, OpenHeroInfoType infoType = OpenHeroInfoType.FromSummonNormal)
    {
        prize = shown;
        from = infoType;
        SceneObject.SetActive(prize != null);
        if (prize == null)
            return;
        ElementPart.Paint(SceneObject, prize.Relation);
        Show(prize);
    }

    protected abstract void Show(SummonPrize prize);

    protected override void OnCreate() => GetComponent<GameButton>()!.onEnableClick.Add(ShowHero);

    void ShowHero() => prize?.OpenInfo(from);
}
