/// <summary>A run of days with a gift each, and today's on sale: for money, for gems or for nothing.</summary>
public abstract class CalendarWindow : GiftWindow
{
    const float GemsAloneX = 240;

    /// <summary>Seconds that the servers may take for a new day.</summary>
    const int Patience = 10;

    protected Text mStock = null!;

    readonly Dictionary<int, DayCell> pos_itemDict = [];
    GameButton GameButton_Buy = null!;
    GameButton GameButton_DiamondBuy = null!;
    int theLastOneGiftSn;

    /// <summary>That of the calendar for which it was opened. Each kind has a window of its own.</summary>
    ActivityType kind;

    protected override CloseReport Reports => CloseReport.EveryClosing;

    protected override string RefreshEvent => ApplicationCMD.RefreshChristmasGift;

    /// <summary>What holds the days and today's gift.</summary>
    protected virtual Transform Top => ViewRoot!.Transform;

    protected Transform calendarGrid => Top.Bind<Transform>("CalendarPosList");

    protected AwardItemScript1 awardItemTemplate => Top.Bind<AwardItemScript1>("RewardBg/Item");

    /// <summary>What the countdown leads to: the next gift, or the calendar's end.</summary>
    protected string TimeLabel => TextOf(giftInfo?.confSell.sn == theLastOneGiftSn ? "advert_end_time_txt" : "advert_next_time_txt");

    protected abstract void ShowDays(List<CalendarDay> days);

    protected abstract void UpdateUIWidget(ConfSell row);

    protected abstract void SetAward(DDropInfo drop);

    protected override void bindingData()
    {
        Text_Time = Top.Bind<Text>("Time_bg/time_cd");
        mStock = Top.Bind<Text>("Stock_text");
        GameButton_Buy = Top.BindButton("GameButton_Buy", () => PayEvent(giftInfo));
        GameButton_DiamondBuy = Top.BindButton("GameButton_DiamondBuy", () => PayEvent(giftInfo));
        Top.BindButton("GameButton_Close", HideWindow);
        pos_itemDict.Clear();
    }

    protected override void OnOpen()
    {
        kind = ActivityModel.Instance.activityType;
        base.OnOpen();
    }

    protected override GiftOffer? UpdateData()
    {
        var calendar = ActivityModel.Instance;
        if (calendar.activityType != kind)
            return null;
        if (calendar.todayCalendarGiftInfo == null)
            LogHub.Error($"[{GetType().Name}] todayGiftInfo is null");
        theLastOneGiftSn = calendar.calendarGiftList.FindLast(static grid => ShopModel.Instance.GetShopGemsItem(grid.sn) != null)?.sn ?? 0;
        return GiftOffer.Of(calendar.todayCalendarGiftInfo);
    }

    protected override void UpdateView(GiftOffer offer)
    {
        ShowDays(CalendarDay.All());
        UpdateUIWidget(offer.confSell);
        mStock.ShowStock(offer);
        SetPriceText(offer);
        SetAward(offer.dropInfo);
    }

    /// <summary>At midnight the next day's gift is on its way.</summary>
    protected override void SetEndTime()
    {
        if (
            giftInfo == null
            || giftInfo.confSell.sn == theLastOneGiftSn
            || Countdown.SecondsUntil(giftInfo.dispearTime) is >= 0 or < -Patience
        )
            base.SetEndTime();
    }

    protected override void UpdateTxt(string timeLeft) => base.UpdateTxt($"<color=#828282>{TimeLabel}</color>   {timeLeft}");

    /// <summary>Gives every day a cell in the grid; those of a longer calendar before go.</summary>
    protected void FillGrid(List<CalendarDay> days, Func<Transform, DayCell> getItem)
    {
        foreach (var day in days)
        {
            if (!pos_itemDict.TryGetValue(day.Position, out var cell))
                pos_itemDict[day.Position] = cell = getItem(calendarGrid);
            cell.SetData(day);
        }
        for (var position = days.Count + 1; pos_itemDict.Remove(position, out var surplus); position++)
            surplus.Dispose();
        Layout.Rebuild(calendarGrid);
    }

    protected DayCell CellOf(CalendarDay day) => pos_itemDict[day.Position];

    /// <summary>Shows gems that come alone or with one thing, and answers true; for any other drop it hides that layout.</summary>
    /// <param name="x">Where the layout stands, if it isn't to move with the number of rewards.</param>
    protected bool ShowGemsAndOne(DDropInfo drop, float scale, float? x = null)
    {
        var awardList1 = Top.Bind<Transform>("RewardBg/AwardList1");
        var fits = drop is { diamond: > 0, bonus.Count: <= 1 };
        awardList1.SceneObject.SetActive(fits);
        if (!fits)
            return false;
        var hasThing = drop.bonus.Count > 0;
        awardList1.SetAnchorPositionX(x ?? (hasThing ? 0 : GemsAloneX));
        awardList1.Bind<Text>("Diamond/Text").SetI18N("shop_recharge_gems_number_001", drop.diamond);
        awardList1.Bind<SceneObject>("Image_Add").SetActive(hasThing);
        awardList1.Bind<SceneObject>("ItemPos").SetActive(hasThing);
        awardList1.Bind<Transform>("ItemPos").SetAwardItems(awardItemTemplate, DropAwards.Things(drop, scale));
        return true;
    }

    /// <summary>Of the lists from "AwardList2" on it shows the one of that number, if any.</summary>
    protected void ShowList(int? number, List<AwardItemInfo> awards)
    {
        for (var key = 2; Top.Find($"RewardBg/AwardList{key}") is { } list; key++)
        {
            list.SceneObject.SetActive(key == number);
            list.SetAwardItems(awardItemTemplate, key == number ? awards : []);
        }
    }

    void SetPriceText(GiftOffer offer)
    {
        var package = offer.Package;
        var costsGems = package?.sellType == SellType.Gems && !offer.IsSoldOut;
        var label = (package?.sellType, offer.IsSoldOut) switch
        {
            (SellType.Free, true) => TextOf("rewards_Claimed"),
            (SellType.Free, false) => TextOf("summon_free_txt_001"),
            (SellType.Money or SellType.Gems, true) => TextOf("hero_summon_sold_out_txt"),
            (SellType.Money, false) => offer.uiPrice,
            _ => null,
        };
        GameButton_Buy.SceneObject.SetActive(label != null);
        GameButton_Buy.SetButtonEnable(!offer.IsSoldOut);
        Top.Bind<Text>("GameButton_Buy/price").Content = label ?? "";
        GameButton_DiamondBuy.SceneObject.SetActive(costsGems);
        if (costsGems)
            Prices.Show(Top.Bind<Text>("GameButton_DiamondBuy/Price/Text"), GemsOf(package!.priceId));
    }
}
