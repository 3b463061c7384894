/// <summary>The three offers of a festival. It serves two windows; its data is the <see cref="GiftType"/>.</summary>
public class Window_SpringFestivalGift() : MultiOfferGiftWindow(0.7f, 0.65f, 0.6f)
{
    protected override GiftType Kind => Data as GiftType? ?? GiftType.None;

    protected override int? PayEntry => PackChosen;

    protected override void UpdateView(GiftOffer offer)
    {
        base.UpdateView(offer);
        Bind<Text>("Title/MegaSale").SetI18N(offer.confSell.ribbonDesc);
    }
}
