using System.Globalization;

/// <summary>
/// The frame of every window that presents a gift pack: it follows the pack, counts its time down, sells it, closes when it is gone,
/// and lets the next pop-up come.
/// </summary>
public abstract class GiftWindow : DialogWindow
{
    protected const int PackChosen = 50101;

    /// <summary>What gives the window its name and its time, as it was last read; null when it is gone.</summary>
    protected GiftOffer? giftInfo;

    protected Text Text_Time = null!;

    /// <summary>The row of the last offer that was shown.</summary>
    ConfSell? confSell;

    protected enum CloseReport
    {
        /// <summary>Of those by the button and by the clock.</summary>
        OwnClosings,
        EveryClosing,
        None,
    }

    /// <summary>Which closings analytics hear of.</summary>
    protected virtual CloseReport Reports => CloseReport.OwnClosings;

    /// <summary>What analytics call a press on the price; null where they don't count it.</summary>
    protected virtual int? PayEntry => PackChosen;

    /// <summary>A pop-up that need not come any more once the window has been seen.</summary>
    protected virtual MessageQueueType? GetMessageQueueType() => null;

    protected override bool MakesWayForPopUps => true;

    protected virtual string RefreshEvent => ApplicationCMD.MAIN_UI_GIFT_UPDATE;

    /// <summary>Reads the offers anew, and answers the one that leads the window.</summary>
    protected abstract GiftOffer? UpdateData();

    protected abstract void UpdateView(GiftOffer offer);

    protected override void OnOpen()
    {
        WhileOpen.Add(RefreshEvent, initUI);
        WhileOpen.Every(Countdown.Step, SetEndTime);
        base.OnOpen();
    }

    protected sealed override void initUI()
    {
        giftInfo = UpdateData();
        if (giftInfo != null)
        {
            confSell = giftInfo.confSell;
            UpdateView(giftInfo);
        }
        SetEndTime();
    }

    protected virtual void SetEndTime()
    {
        if (giftInfo != null && Countdown.SecondsUntil(giftInfo.dispearTime) is >= 0 and var seconds)
            UpdateTxt(Countdown.Text(seconds));
        else
            HideWindow();
    }

    protected virtual void UpdateTxt(string timeLeft) => Text_Time.Content = timeLeft;

    /// <summary>Orders an offer for money, whatever its package says.</summary>
    /// <param name="reported">The row that analytics hear of, if not the offer's own.</param>
    protected void BuyCollection(GiftOffer? offer, ConfSell? reported = null)
    {
        if (offer?.Package is not { } package)
            return;
        ShopNetManager.Instance.RequestRechargeOrder(package.sn);
        ShopNetManager.ReportGiftBuy(package, PayEntry, (reported ?? offer.confSell).sn);
    }

    /// <summary>Buys an offer for money, for gems or for nothing.</summary>
    /// <param name="sellType">A <see cref="SellType"/>, if not that of the offer's package.</param>
    protected void PayEvent(GiftOffer? offer, int? sellType = null)
    {
        if (offer?.Package is not { } package)
            return;
        sellType ??= package.sellType;
        if (sellType == SellType.Money)
            BuyCollection(offer);
        else if (sellType == SellType.Gems)
            PayGems(package.priceId, Buy);
        else
            Buy();

        void Buy()
        {
            ShopNetManager.Instance.BuyNoRechargeGift(package.sn);
            ShopNetManager.ReportGiftBuy(package, PackChosen, package.sn);
        }
    }

    protected void PayGems(string price, Action pay)
    {
        // It would buy another pack before the player has seen this one.
        if (PointerInput.IsSecondHalf)
            return;
        if (Prices.CanPay(GemsOf(price)))
            pay();
        else
            GemNotEnoughTip();
    }

    /// <summary>Leads to the shop's gems, and from there back to this window.</summary>
    protected void GemNotEnoughTip()
    {
        var data = Data;
        Prices.TellTooFewGems(() => Window_ShopScript.Open(OpenShopType.Gems, () => WindowManager.ShowWindow(Id, data)));
    }

    /// <summary>A price that is no number is left to the server to refuse.</summary>
    protected static int GemsOf(string price) => int.TryParse(price, CultureInfo.InvariantCulture, out var gems) ? gems : 0;

    protected void HideWindow()
    {
        if (Reports == CloseReport.OwnClosings)
            ReportClose();
        WindowMemoryManager.HideWindow(Id);
    }

    protected override void OnClose()
    {
        base.OnClose();
        if (Reports == CloseReport.EveryClosing)
            ReportClose();
        if (GetMessageQueueType() is { } popUp)
            MessageQueueManager.Instance.RemoveMessage(popUp);
    }

    void ReportClose()
    {
        if (confSell != null)
            DataCollectionManager.Instance.SpecialSellShowCollection(confSell.sn, 0, 0, 1, 0, 0);
    }
}
