/// <summary>Gems and three things, with the hero who has brought them.</summary>
public class Window_NorthernGift2() : NorthernGiftWindow(GiftType.NorthernGift2, cellScale: 0.9f)
{
    protected override void UpdateUIWidget(ConfSell row)
    {
        base.UpdateUIWidget(row);
        ShowHero(Bind<Transform>("HeroBodyMask/GPos/HeroBodyPos"), row);
    }
}
