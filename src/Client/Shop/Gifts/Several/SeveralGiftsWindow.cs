/// <summary>All offers of one kind under one header. The first gives the window its name, its look and its time.</summary>
public abstract class SeveralGiftsWindow : GiftWindow
{
    protected List<GiftOffer> m_DGiftInfos = [];

    protected abstract GiftType Kind { get; }

    protected override int? PayEntry => null;

    protected override void bindingData()
    {
        Text_Time = Bind<Text>("Time/Item/Text");
        BindButton("GameButton_Close", HideWindow);
    }

    protected override GiftOffer? UpdateData()
    {
        m_DGiftInfos = GiftOffer.All(Kind);
        return m_DGiftInfos.FirstOrDefault();
    }

    protected override void UpdateView(GiftOffer offer) => GiftHeader.Show(ViewRoot!.Transform, offer.confSell);
}
