/// <summary>
/// The frame of every window that presents a gift pack: it follows the pack, counts its time down, closes when the pack is gone,
/// and lets the next pop-up come.
/// </summary>
public abstract class GiftWindow : DialogWindow
{
    const int PackChosen = 50101;

    /// <summary>The pack as it was last read; null when it is gone.</summary>
    protected DGiftInfo? giftInfo;

    /// <summary>The row of the last pack that was shown.</summary>
    protected ConfSell? confSell;

    protected Text Text_Time = null!;

    /// <summary>Analytics hear of every closing, not only of those by the button and the clock.</summary>
    protected virtual bool ReportsEveryClose => false;

    protected abstract DGiftInfo? FindGift();

    protected abstract void UpdateView(ConfSell row, DGiftInfo gift);

    protected override void OnOpen()
    {
        WhileOpen.Add(ApplicationCMD.MAIN_UI_GIFT_UPDATE, initUI);
        WhileOpen.Every(OfferClock.Step, SetEndTime);
        base.OnOpen();
    }

    protected sealed override void initUI()
    {
        giftInfo = FindGift();
        if (giftInfo != null && ConfSell.Get(giftInfo.sn) is { } row)
            UpdateView(confSell = row, giftInfo);
        SetEndTime();
    }

    protected override void OnClose()
    {
        base.OnClose();
        if (ReportsEveryClose)
            ReportClose();
        MessageQueueManager.Instance.CheckMessageQueue(Id);
    }

    protected virtual void SetEndTime()
    {
        if (giftInfo != null && OfferClock.SecondsUntil(giftInfo.dispearTime) is >= 0 and var seconds)
            Text_Time.Content = OfferClock.Text(seconds);
        else
            HideWindow();
    }

    protected void HideWindow()
    {
        if (!ReportsEveryClose)
            ReportClose();
        WindowMemoryManager.HideWindow(Id);
    }

    /// <summary>Orders the pack for money.</summary>
    protected void BuyCollection()
    {
        if (confSell != null && ShopModel.Instance.GetShopGemsItem(confSell.sn) is { } package)
            ShopNetManager.Instance.BuyGift(package, PackChosen);
    }

    /// <summary>Fills in what every pack for money tells: its name, its discount, how many are left, and its price.</summary>
    protected static void ShowTerms(ConfSell row, DGiftInfo gift, Text title, Text discount, Text stock, Text price)
    {
        title.SetI18N(row.name);
        title.TopColor = CommonUtil.GetColorFromHtml(row.nameColor1);
        title.BottomColor = CommonUtil.GetColorFromHtml(row.nameColor2);
        title.OutlineColor = CommonUtil.GetColorFromHtml(row.nameColor3);
        discount.SetI18N(row.discountDesc, row.discount);
        stock.SetI18N("sell_panel_in_stock_txt_001", row.limitNum - gift.buyedAmount);
        price.Content = ShopModel.Instance.GetShopGemsItem(row.sn)?.uiPrice ?? "";
    }

    void ReportClose()
    {
        if (confSell != null)
            DataCollectionManager.Instance.SpecialSellShowCollection(confSell.sn, 0, 0, 1, 0, 0);
    }
}
