/// <summary>A featured hero's poster. His portrait stands in until it has come.</summary>
public class AtlanFeatureCard : FeatureCard
{
    public LatePicture HeroImage = null!;
    public Image HeroDefualImage = null!;

    protected override void Show(SummonPrize prize)
    {
        HeroDefualImage.SceneObject.SetActive(true);
        HeroDefualImage.ShowSprite(IconType.HeroIcon, prize.Hero?.icon);
        HeroImage.ShowPoster(prize.Hero?.atlantisSummonImage ?? "", () => HeroDefualImage.SceneObject.SetActive(false));
    }
}
