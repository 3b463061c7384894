/// <summary>Two offers side by side.</summary>
public class Window_DuplexGift() : MultiOfferGiftWindow(0.9f, 0.78f)
{
    protected override GiftType Kind => GiftType.DuplexGift;

    protected override void UpdateView(GiftOffer offer)
    {
        // The base call fills both slots; the tint after it comes from the first offer alone.
        base.UpdateView(offer);
        Bind<Image>("Image1").Tint(offer.confSell.bgImageColor);
    }
}
