/// <summary>A gift pack of any number of heroes to learn from, the humblest first, and a few items.</summary>
public class Window_HeroUltimateTrainGift : PackWindow
{
    public sealed record Param(int sn) : GiftParam(sn);

    /// <summary>
    /// Twelve heroes make rows of five, five and two.
    /// </summary>
    const int n_countPerRow = 5;
    const int CountOverStars = 7;
    const float ContentScale = 0.75f;

    /// <summary>
    /// Each entry is one row of the grid, not one hero, so the grid's count is the number of rows.
    /// </summary>
    List<AwardItemInfo[]> heroes = [];
    ListView grid = null!;

    protected override CloseReport Reports => CloseReport.None;

    /// <summary>
    /// Null as long as there is no giftInfo.
    /// </summary>
    protected override int? PayEntry => giftInfo?.confSell.sn;

    protected override void bindingData()
    {
        Text_Time = Bind<Text>("Image3/Time/Item/Text");
        mStock = Bind<Text>("Image3/StockText");
        mPrice = Bind<Text>("Image3/GameButton/Text");
        grid = Bind<ListView>("body/ScrollView");
        grid.Begin(0, TakeRow);
        BindButton("Image3/GameButton_Close", HideWindow);
        BindButton("Image3/GameButton", BuyPack);
    }

    protected override void OnOpen()
    {
        // This only leaves a trace in the log when the sale has no row; the window goes on opening
        // either way.
        if (DataAs<Param>() is { } offer && !ConfSell.GetConfig(offer.sn, out _))
            LogHub.Error($"hero ultimate gift config is null , config sn = {offer.sn}");
        base.OnOpen();
    }

    protected override GiftOffer? UpdateData() => DataAs<Param>()?.Offer();

    protected override void UpdateUIWidget(ConfSell row)
    {
        Bind<Text>("Title/txt_title").SetI18N("hero_exp_gift_name_001");
        Bind<Text>("body/discount/txt_des").ShowDiscount(row);
    }

    protected override void SetAward(ConfSell row, DDropInfo drop)
    {
        // Sorts by stars, then by relation, both ascending; heroes equal in both keep the order of
        // the drop. A hero without a row in ConfHero has a null key and comes first. The sort must
        // precede Chunk, which cuts the finished order into rows.
        heroes =
        [
            .. DropAwards
                .Things(drop, 1, CountOverStars)
                .Where(static award => award.Type == BonusType.Hero)
                .OrderBy(static award => ConfHero.Get(award.Id)?.star)
                .ThenBy(static award => ConfHero.Get(award.Id)?.relation)
                .Chunk(n_countPerRow),
        ];
        // Set after heroes has been replaced, because TakeRow indexes into it. A drop without
        // heroes gives no rows.
        grid.SetCount(heroes.Count);
        // Takes the whole drop and picks out the items itself, so what the filter above left out
        // still shows here.
        TrainGiftPropItem.Fill(Bind<Transform>("body/bottom_list"), drop);
    }

    ListItem? TakeRow(ListView list, int index)
    {
        var row = list.Take("ItemRow");
        ShopRow.Fill<AwardItemScript1, AwardItemInfo>(row, heroes[index], static (cell, hero) =>
        {
            cell.SetData(hero);
            // The awards were built with a scale of 1, so the shrinking to three quarters is done
            // on the cell's content.
            cell.Rect_Content.LocalScale = new(ContentScale);
        });
        return row;
    }
}
