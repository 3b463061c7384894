/// <summary>A featured hero's small portrait.</summary>
public class LemuriaFeatureCard : FeatureCard
{
    public Image img_heroHead = null!;

    protected override void Show(SummonPrize prize) => img_heroHead.ShowSprite(IconType.HeroIcon, prize.Hero?.icon);
}
