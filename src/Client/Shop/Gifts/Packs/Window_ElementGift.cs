/// <summary>The gift pack of an element, for gems or for money. Given another <see cref="GiftType"/>, it shows that of an event.</summary>
public class Window_ElementGift : PackWindow
{
    const float SmallCell = 0.8f;
    const int StarsAbove = 9;

    /// <summary>
    /// Data that is no GiftType, null included, falls back to the element's own pack.
    /// </summary>
    GiftType _giftType => Data as GiftType? ?? GiftType.ElementGift;

    /// <summary>
    /// UpdateUIWidget sets this for the row on show. While it is null, SaleKind answers money.
    /// </summary>
    ConfRechargePackage? confRecharge;

    /// <summary>Here the table decides, and whatever costs no money costs gems.</summary>
    int SaleKind => confRecharge is { sellType: not SellType.Money } ? SellType.Gems : SellType.Money;

    protected override void bindingData()
    {
        Text_Time = Bind<Text>("Time/Item/Text");
        mStock = Bind<Text>("StockText");
        mPrice = Bind<Text>("GameButton_Confirm/LayoutGroup/Text_Buy");
        BindButton("GameButton_Close", HideWindow);
        // The lambda reads the offer and SaleKind at the press, not at binding, when confRecharge
        // may still be null or belong to another row.
        BindButton("GameButton_Confirm", () => PayEvent(giftInfo, SaleKind));
    }

    protected override GiftOffer? UpdateData() => GiftOffer.Of(GiftModel.Instance.GetGift(_giftType));

    protected override void UpdateUIWidget(ConfSell row)
    {
        var picture = Bind<Image>("Image1");
        picture.SetSprite(IconType.Gift, row.bgImage);
        picture.Tint(row.bgImageColor);
        Bind<Image>("Image5").Tint(row.rewardTitleColor);
        Bind<Image>("Image2").SetSprite(IconType.Summon, row.bgImageFrame);
        Bind<Image>("ElementIcon").ShowSprite(IconType.HeroTypeIcon, row.rewardTitleBg);
        // The effect goes with the element's icon: a row that names no icon gets no effect.
        Bind<SceneObject>("Rect_Effect").SetActive(row.rewardTitleBg != "");
        Bind<Text>("Title").ShowTitle(row);

        confRecharge = ConfRechargePackage.Get(row.sn);
        var costsGems = confRecharge?.sellType == SellType.Gems;
        Bind<SceneObject>("GameButton_Confirm/LayoutGroup/Image_Tok").SetActive(costsGems);
        // For gems the price is written here from the package, and is empty without one. For other
        // kinds the text is left as it stands.
        if (costsGems)
            mPrice.Content = giftInfo?.Package?.showPrice ?? "";
    }

    protected override void SetAward(ConfSell row, DDropInfo drop) =>
        Bind<Transform>("Rect_Reward/Scroll View/Viewport/Content")
            .SetAwardItems(Bind<AwardItemScript1>("Rect_Reward/Scroll View/Item"), DropAwards.Of(drop, 1).Select(Fit));

    /// <summary>
    /// The order of the cases matters. Resources other than gems keep the scale of 1 they came
    /// with. Things in the element's own pack only shrink to 0.8. What is left, gems in either pack
    /// and things in an event's pack, shrinks and takes the other ShowType too.
    /// </summary>
    AwardItemInfo Fit(AwardItemInfo award) =>
        award switch
        {
            { Type: BonusType.Resource, Id: not GameResourceID.GEM } => award,
            { Type: not BonusType.Resource } when _giftType == GiftType.ElementGift => award with { Scale = SmallCell },
            _ => award with { Scale = SmallCell, ShowType = StarsAbove },
        };
}
