/// <summary>A gift pack that is mostly gems.</summary>
public abstract class GemGiftWindow : ShowcaseGiftWindow
{
    protected override void bindingData()
    {
        base.bindingData();
        BindStock("stock_text");
    }

    /// <summary>
    /// The picture is looked up anew on each access. It is virtual because its path depends on the
    /// template: Window_Diamond2Gift keeps it one level deeper.
    /// </summary>
    protected virtual Image mDiamond => Bind<Image>("diamond");

    protected override void UpdateUIWidget(ConfSell row)
    {
        Bind<Text>("title").ShowTitle(row);
        Bind<Text>("hot_sale/Text").ShowDiscount(row);
        Bind<Image>("BgKuangImage").SetSprite(IconType.Summon, row.bgImageFrame);
        // The pattern needs at least one entry. A row without pictures keeps the one in the
        // template.
        if (row.itemImage is [var gems, ..])
            mDiamond.SetSprite(IconType.Shop, gems);
    }

    protected override void SetAward(ConfSell row, DDropInfo drop) => Bind<Text>("diamond/text").ShowGems(row, drop);
}
