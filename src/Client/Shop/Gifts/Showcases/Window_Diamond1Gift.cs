/// <summary>A gift pack of gems and three things, which a hero holds out.</summary>
public class Window_Diamond1Gift : GemsAndThingsWindow
{
    public sealed record Param(int giftId) : GiftParam(giftId);

    protected override void UpdateUIWidget(ConfSell row)
    {
        base.UpdateUIWidget(row);
        Bind<Image>("bg2").Tint(row.bgImageColor);
        ShowHero(Bind<Transform>("HeroBodyMask/GPos/HeroBodyPos"), row);
    }
}
