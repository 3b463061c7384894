/// <summary>A gift pack of gems and three things that a hero has found.</summary>
public class Window_Diamond3Gift : DescribedGiftWindow
{
    public sealed record Param(int giftId) : GiftParam(giftId);

    protected override void ShowGuest(ConfSell row) => ShowHero(Bind<Transform>("HeroBodyMask/GPos/HeroBodyPos"), row);
}
