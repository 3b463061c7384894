/// <summary>The gift pack of a grand opening: gems and three things, and a hero who cuts the ribbon.</summary>
public class Window_FantasticOpeningScript : DescribedGiftWindow
{
    public sealed record Param(int giftId) : GiftParam(giftId);

    protected override void ShowGuest(ConfSell row) => ShowHero(Bind<Transform>("HeroBodyMask/GPos/HeroBodyPos"), row);
}
