/// <summary>Three offers for collectors, each larger than the one before.</summary>
public class Window_CollectionGiftScript() : MultiOfferGiftWindow(1.05f, 0.75f, 0.68f)
{
    protected override GiftType Kind => GiftType.CollectionGift;
}
