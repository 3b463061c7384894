/// <summary>A gift pack of gems for money.</summary>
public class Window_Diamond2Gift : GiftWindow
{
    /// <param name="giftId">The offer's row in the table of sales.</param>
    public sealed record Param(int giftId);

    /// <summary>
    /// Stays 0 until TakeData receives a Param.
    /// </summary>
    int giftId;

    protected override bool ReportsEveryClose => true;

    protected override void bindingData()
    {
        Text_Time = Bind<Text>("time_bg/time_cd");
        BindButton("GameButton_Close", HideWindow);
        BindButton("GameButton_Ok", BuyCollection);
    }

    /// <summary>
    /// Data that is missing or of another type leaves the last id in place, so the window keeps
    /// showing the same offer.
    /// </summary>
    protected override void TakeData(object? data) => giftId = (data as Param)?.giftId ?? giftId;

    /// <summary>
    /// Depends on the id that TakeData stored, so that has to run first.
    /// </summary>
    protected override DGiftInfo? FindGift() => GiftModel.Instance.GetGift(giftId);

    protected override void UpdateView(ConfSell row, DGiftInfo gift)
    {
        Bind<Image>("bg2").SetSprite(IconType.Gift, row.bgImage);
        Bind<Image>("BgKuangImage").SetSprite(IconType.Summon, row.bgImageFrame);
        // The row needs at least one entry in itemImage, and in itemDesc for the line below, since
        // both are read by index.
        Bind<Image>("diamond/image").SetSprite(IconType.Shop, row.itemImage[0]);
        // The description is a text with a place for the number of gems. Without a drop for this
        // sale the number is 0.
        Bind<Text>("diamond/text").SetI18N(row.itemDesc[0], GiftModel.Instance.GetGiftDrop(row.sn)?.diamond ?? 0);
        ShowTerms(row, gift, Bind<Text>("title"), Bind<Text>("hot_sale/Text"), Bind<Text>("stock_text"), Bind<Text>("GameButton_Ok/price"));
    }
}
