/// <summary>The window of a kind of pack: it finds the one that is on offer by itself.</summary>
public abstract class PlainPackWindow(GiftType type) : PackWindow
{
    protected override void bindingData()
    {
        Text_Time = Bind<Text>("Time/Item/Text");
        mStock = Bind<Text>("StockText");
        mPrice = Bind<Text>("GameButton_Confirm/Text");
        BindButton("GameButton_Close", HideWindow);
        BindButton("GameButton_Confirm", BuyPack);
    }

    protected override GiftOffer? UpdateData() => GiftOffer.Of(GiftModel.Instance.GetGift(type));
}
