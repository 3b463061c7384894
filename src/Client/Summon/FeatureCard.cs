/// <summary>A featured hero or artifact, in whichever ways its template shows one. A tap tells more.</summary>
public class FeatureCard : Component
{
    public Image? Portrait;
    public LatePicture? Poster;
    public PrizeFigure? Figure;
    public Text? NameText;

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
        Portrait?.ShowSprite(prize.Hero != null ? IconType.HeroIcon : IconType.ArtifactIcon, prize.Hero?.icon ?? prize.Artifact?.smallIcon);
        Poster?.ShowPoster(prize.Hero?.atlantisSummonImage ?? "");
        Figure?.Show(prize);
        NameText?.SetI18N(prize.NameKey);
    }

    protected override void OnCreate() => GetComponent<GameButton>()!.onEnableClick.Add(() => prize?.OpenInfo(from));
}
