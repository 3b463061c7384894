/// <summary>A gift pack of up to ten fighters over a row of items. Its data, a <see cref="GiftParam"/>, says which.</summary>
public abstract class TrainGiftWindow : PackWindow
{
    /// <summary>
    /// Bound here but filled by the subclasses in UpdateUIWidget, since each styles the two titles
    /// its own way.
    /// </summary>
    protected Text mTitle = null!;
    protected Text mTitle2 = null!;

    protected override CloseReport Reports => CloseReport.EveryClosing;

    protected override void bindingData()
    {
        Text_Time = Bind<Text>("Time_bg/time_cd");
        mTitle = Bind<Text>("Text_Title");
        mTitle2 = Bind<Text>("Text_Title/Image/Text_Title2");
        mStock = Bind<Text>("RewardBg/Stock_text");
        mStock.Color = UIColor.red2;
        mPrice = Bind<Text>("GameButton_Ok/price");
        BindButton("GameButton_Close", HideWindow);
        BindButton("GameButton_Ok", BuyPack);
    }

    /// <summary>
    /// The subclasses' Param records derive from GiftParam, so this one cast serves them all. Data
    /// of another type gives no offer.
    /// </summary>
    protected override GiftOffer? UpdateData() => DataAs<GiftParam>()?.Offer();

    protected override void UpdateUIWidget(ConfSell row) => Bind<Image>("BgKuangImage").SetSprite(IconType.Summon, row.bgImageFrame);

    /// <summary>
    /// Items go to their own row here, and the subclass decides what stands above them. A
    /// ShowFighters that kept items would show them twice.
    /// </summary>
    protected override void SetAward(ConfSell row, DDropInfo drop)
    {
        TrainGiftPropItem.Fill(Bind<Transform>("RewardBg/LayoutItemList"), drop);
        ShowFighters(Bind<Transform>("RewardBg/LayoutHeroList"), drop);
    }

    protected abstract void ShowFighters(Transform heroList, DDropInfo drop);
}
