/// <summary>The tower's chain of five offers for money. The last offer of the kind stands below them and costs gems.</summary>
public class Window_BabylonTowerGift() : ChainGiftWindow(MaxCount: 5)
{
    /// <summary>
    /// The group for two or more things without gems, where the first thing stands in a list of its
    /// own.
    /// </summary>
    const int FirstApart = 4;

    GameButton GameButton_Confirm_Bottom = null!;

    /// <summary>
    /// Leaves out the bottom offer, which has no tab: six offers open five tabs. The base class
    /// uses this count to limit the chosen tab and to find the locked ones. Math.Max keeps it at 0
    /// for an empty list.
    /// </summary>
    public override int GiftCount => Math.Max(0, m_DGiftInfos.Count - 1);

    protected override GiftType giftType => GiftType.BabylonTowerGift;

    /// <summary>
    /// OnOpen then keeps the chosen tab even if its offer is sold out, and looks for another only
    /// when that tab has no offer.
    /// </summary>
    protected override bool ReopensOnSoldOutPage => true;

    /// <summary>
    /// Read from the list each time, because UpdateData replaces the list at every refresh. It
    /// needs at least one offer, which is certain in UpdateView and UpdateTxt: they run only when
    /// giftInfo was found in the same list.
    /// </summary>
    GiftOffer _DGiftInfoBottom => m_DGiftInfos[^1];

    protected override MessageQueueType? GetMessageQueueType() => MessageQueueType.BabylonTowerGift;

    protected override GiftPage MakePage(SceneObject tab, int number) => new BabylonTowerGiftPage(this, tab, number);

    protected override void bindingData()
    {
        base.bindingData();
        Text_Time = Bind<Text>("TextTimeMiddle/Item/Text");
        // The press reads giftInfo at that moment, so one button serves whichever tab is chosen.
        price = new(
            BindButton("GameButton_Confirm_Middle", () => BuyCollection(giftInfo)),
            Bind<Text>("GameButton_Confirm_Middle/Text"),
            Bind<Text>("TextStockMiddle")
        );
        GameButton_Confirm_Bottom = BindButton("GameButton_Confirm_Bottom", OnConfirmClickBottom);
    }

    protected override void UpdateView(GiftOffer offer)
    {
        base.UpdateView(offer);
        UpdateBottomInfo(_DGiftInfoBottom);
        ShowBottomReward(_DGiftInfoBottom.dropInfo);
    }

    protected override void UpdateTxt(string timeLeft)
    {
        base.UpdateTxt(timeLeft);
        // The bottom offer has its own end. Only the chosen tab's time closes the window, so this
        // one is held at zero once it has passed.
        Bind<Text>("TextTimeBottom/Item/Text").Content = Countdown.Text(Math.Max(0, Countdown.SecondsUntil(_DGiftInfoBottom.dispearTime)));
    }

    protected override void SetAwardItems(ConfSell row, DDropInfo drop)
    {
        var things = DropAwards.Things(drop, 1);
        // Gems alone take group 1, gems with things group 2, a single thing group 3. Three things
        // without gems take group 4: the first goes to "NoDiamond" and the other two to the
        // group's usual list.
        var group = (drop.diamond > 0, things.Count) switch
        {
            (true, 0) => 1,
            (true, _) => 2,
            (false, <= 1) => 3,
            _ => FirstApart,
        };
        ShowGroup(group, row, drop, group == FirstApart ? things.Skip(1) : things);
        // ShowGroup fills only "Items", so the thing set apart is added here.
        if (group == FirstApart)
            Bind<Transform>("Rect_Reward/Group4/NoDiamond")
                .SetAwardItems(Bind<AwardItemScript1>("Rect_Reward/Group4/Item1"), things.Take(1));
    }

    void UpdateBottomInfo(GiftOffer offer)
    {
        var stock = Bind<Text>("TextStockBottom");
        stock.ShowStock(offer);
        stock.SceneObject.SetActive(!offer.IsSoldOut);
        GameButton_Confirm_Bottom.SetButtonEnable(!offer.IsSoldOut);
        // Without a package the price is an empty text, which GemsOf turns into 0.
        Prices.Show(Bind<Text>("GameButton_Confirm_Bottom/Price/Text"), GemsOf(offer.Package?.showPrice ?? ""));
        Bind<SceneObject>("GameButton_Confirm_Bottom/Price").SetActive(!offer.IsSoldOut);
        Bind<SceneObject>("GameButton_Confirm_Bottom/Text_Sold_Out").SetActive(offer.IsSoldOut);
    }

    void ShowBottomReward(DDropInfo drop)
    {
        // The light is for a thing that stands alone.
        Bind<SceneObject>("Rect_Reward_Buttom/Rect_Effect").SetActive(drop.bonus.Count < 2);
        Bind<Transform>("Rect_Reward_Buttom/Items")
            .SetAwardItems(Bind<AwardItemScript1>("Rect_Reward_Buttom/Item"), DropAwards.Things(drop, 1));
    }

    void OnConfirmClickBottom()
    {
        // PayGems compares the player's gems with the price and sends the order only if they
        // suffice; otherwise it offers the way to the shop. Without a package the press does
        // nothing.
        if (_DGiftInfoBottom.Package is { } package)
            PayGems(package.showPrice, () => ShopNetManager.Instance.BuyNoRechargeGift(package.sn));
    }
}
