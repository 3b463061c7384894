/// <summary>A calendar that sells a second offer below the gift of some days.</summary>
public class Window_CalendarNewGift : Window_CalendarGift
{
    /// <summary>How far the calendar moves down when nothing stands below it.</summary>
    const float Sinking = 98f * Screen.LayoutHeight / 1080;
    const float GemsAndOneX = 7;
    const int LongestRow = 5;

    /// <summary>
    /// Null when today has no second offer. UpdateView reads it anew at each refresh, and the
    /// bottom button sells whatever it holds at the press.
    /// </summary>
    GiftOffer? bottomOffer;
    GameButton _buttonBuyBottom = null!;

    protected override Transform Top => Bind<Transform>("Top");

    protected override void bindingData()
    {
        base.bindingData();
        _buttonBuyBottom = BindButton("Bottom/GameButton_BottomBuy", PayEventBottom);
    }

    protected override void UpdateView(GiftOffer offer)
    {
        base.UpdateView(offer);
        // Only the first gift of today's list is taken. The result is null when there is no info
        // for today, when the list is empty, or when the gift has no row in ConfSell.
        bottomOffer = GiftOffer.Of(ActivityModel.Instance.todayCalendarGiftInfo?.giftList.FirstOrDefault());
        // Set in both cases, since a refresh can bring or remove the bottom offer while the window
        // is open, and Top must then move back.
        Top.AnchoredPosition = new(0, bottomOffer == null ? -Sinking : 0);
        Bind<SceneObject>("Bottom").SetActive(bottomOffer != null);
        if (bottomOffer != null)
            ShowBottom(bottomOffer);
    }

    protected override void SetAward(DDropInfo drop)
    {
        // The number of rewards picks the list: 1 gives list 2, 4 gives list 4, 6 to 12 give list
        // 6, and 13 or more give list 7. Lists above LongestRow get the smaller icons, 0.9 instead
        // of 1.2.
        var list = GetRewardParentIndex(DropAwards.GemsAndThings(drop, 1).Count);
        ShowList(
            ShowGemsAndOne(drop, OneThingScale, GemsAndOneX) ? null : list,
            DropAwards.GemsAndThings(drop, list > LongestRow ? 0.9f : 1.2f)
        );
    }

    protected override void PlaceEffect(Transform effect)
    {
        // Needs at least three decorations. The parent is changed first because a sibling index
        // counts within the current parent; one place after the third decoration draws the effect
        // over it.
        var third = decorateList[2];
        effect.SetParent(third.Parent, keepWorld: false);
        effect.SiblingIndex = third.SiblingIndex + 1;
    }

    /// <summary>The first list is for gems, so a thing that comes alone stands in the second.</summary>
    static int GetRewardParentIndex(int total) =>
        total switch
        {
            <= LongestRow => Math.Max(2, total),
            <= 12 => 6,
            _ => 7,
        };

    void ShowBottom(GiftOffer offer)
    {
        var stock = Bind<Text>("Bottom/Stock_text_Bottom");
        stock.ShowStock(offer);
        stock.Tint(offer.confSell.stockColor);
        Bind<Image>("Bottom/Bg_bottom").SetSprite(IconType.Gift, offer.confSell.bgImageFrame2);
        // A sold-out offer stays in view with its button off and the sold-out words in place of
        // the price.
        _buttonBuyBottom.SetButtonEnable(!offer.IsSoldOut);
        Bind<Text>("Bottom/GameButton_BottomBuy/price").Content = offer.IsSoldOut ? TextOf("hero_summon_sold_out_txt") : offer.uiPrice;
        Bind<Transform>("Bottom/RewardBg_Bottom/AwardList")
            .SetAwardItems(Bind<AwardItemScript1>("Bottom/RewardBg_Bottom/Item"), DropAwards.Things(offer.dropInfo, 1));
    }

    /// <summary>
    /// PayEvent does nothing for null, and otherwise pays with money, gems or nothing, as the
    /// package's sellType says.
    /// </summary>
    void PayEventBottom() => PayEvent(bottomOffer);
}
