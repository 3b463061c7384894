/// <summary>Sells the second row of the pass's rewards, and shows what comes with it at once.</summary>
public class Window_BattlePassGift : DialogWindow
{
    const float RewardScale = 1.2f;

    /// <summary>
    /// Handed to RefreshItemList on each initUI, so the cells belong to the window and outlast a
    /// single showing.
    /// </summary>
    readonly List<AwardItemScript1> cells = [];
    /// <summary>
    /// Null when the gift is not on offer or has no sale row. The package below is looked up from
    /// it, so that is null as well.
    /// </summary>
    ConfSell? m_ConfSell;
    ShopGemsItem? m_ShopGemsItem;

    protected override bool MakesWayForPopUps => true;

    protected override void bindingData()
    {
        BindButton("GameButton_Close", OnCloseClick);
        BindButton("GameButton_Help", OnHelpClick);
        BindButton("GameButton_Confirm", BuyCollection);
    }

    protected override void initUI()
    {
        m_ConfSell = GiftModel.Instance.GetGift(GiftType.BattlePassGift) is { } gift ? ConfSell.Get(gift.sn) : null;
        m_ShopGemsItem = m_ConfSell == null ? null : ShopModel.Instance.GetShopGemsItem(m_ConfSell.sn);
        Bind<Text>("GameButton_Confirm/Text").Content = m_ShopGemsItem?.uiPrice ?? "";
        // Without a sale row the title colours and rewards keep their former state, but the price
        // above has already been cleared.
        if (m_ConfSell is not { } row)
            return;
        var title = Bind<Text>("Text_Title1");
        title.TopColor = CommonUtil.GetColorFromHtml(row.nameColor1);
        title.BottomColor = CommonUtil.GetColorFromHtml(row.nameColor2);
        title.OutlineColor = CommonUtil.GetColorFromHtml(row.nameColor3);
        CanvasHelper.RefreshItemList(
            DropAwards.Of(GiftModel.Instance.GetGiftDrop(row.sn), RewardScale),
            cells,
            Bind<AwardItemScript1>("Rect_Reward/Items/Scroll View/Item"),
            Bind<Transform>("Rect_Reward/Items/Scroll View/Viewport/Content"),
            AwardItemScript1.InitItem
        );
    }

    void OnCloseClick()
    {
        // Closing is reported with the 1 in the fourth argument, buying with the 1 in the fifth.
        // Without a sale row there is no sn to report, and the window just closes.
        if (m_ConfSell != null)
            DataCollectionManager.Instance.SpecialSellShowCollection(m_ConfSell.sn, 0, 0, 1, 0, 0);
        closeUI();
    }

    void OnHelpClick()
    {
        TipManager.ShowCommonTip(
            TextOf("ui_battlepass_buy_paidpass_tip_title"),
            TextOf("ui_battlepass_buy_paidpass_tip_desc"),
            Bind<Transform>("GameButton_Help").Beside(new(0, -1.5f)),
            0.5f
        );
    }

    /// <summary>
    /// Does nothing without a package. Otherwise the order is requested first and then reported
    /// twice, as a purchase and as the outcome of this showing. These reports mark the request, not
    /// a completed payment, and the window stays open.
    /// </summary>
    void BuyCollection()
    {
        if (m_ShopGemsItem is not { } package)
            return;
        ShopNetManager.Instance.RequestRechargeOrder(package.sn);
        DataCollectionManager.Instance.SpecialSellBuyCollection(package.sn);
        DataCollectionManager.Instance.SpecialSellShowCollection(package.sn, 0, 0, 0, 1, 0);
    }
}
