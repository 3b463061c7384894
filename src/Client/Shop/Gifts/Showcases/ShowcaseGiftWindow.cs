/// <summary>A pack beside a large picture or a hero. Its data, a <see cref="GiftParam"/>, says which.</summary>
public abstract class ShowcaseGiftWindow : PackWindow
{
    protected override CloseReport Reports => CloseReport.EveryClosing;

    protected override void bindingData()
    {
        Text_Time = Bind<Text>("time_bg/time_cd");
        mPrice = Bind<Text>("GameButton_Ok/price");
        BindButton("GameButton_Close", HideWindow);
        BindButton("GameButton_Ok", BuyPack);
    }

    protected void BindStock(string path)
    {
        mStock = Bind<Text>(path);
        mStock.Color = UIColor.red2;
    }

    protected override GiftOffer? UpdateData() => DataAs<GiftParam>()?.Offer();
}
