/*
 * Gathers all timed offers into one sorted list and shows it as rows in a tray behind a single
 * button. Refresh runs every second and on gift updates: it finds the offers, sets the badge and
 * the button, and fills the rows only while the tray is open. The gift bag is no Offer but an
 * object of its own, which Show moves to its place among the rows.
 */
namespace Hot_Project;

/// <summary>
/// Leads to all that is on offer for a time: gift packs, the calendar, the packages that the player fills, and the newest gift
/// bag. Its tray shows first what is free, then what ends soonest.
/// </summary>
sealed class OffersButton : HudPart
{
    readonly SceneObject button;
    readonly RedDot badge;
    readonly SceneObject tray;
    readonly Transform list;
    readonly SceneObject template;
    readonly Transform bag;
    readonly List<OfferRow> rows = [];

    public OffersButton(UIView hud)
    {
        button = hud.BindButton("Rect_Right/Button_Offers", Unfold).SceneObject;
        badge = hud.Bind<RedDot>("Rect_Right/Button_Offers/Plate/RedDot");
        tray = hud.Bind<SceneObject>("Tray");
        list = hud.Bind<Transform>("Tray/List");
        template = hud.Bind<SceneObject>("Tray/List/Offer");
        bag = hud.Bind<Transform>("Tray/List/GiftBagButton");
        events.Add(ApplicationCMD.MAIN_UI_GIFT_UPDATE, Refresh);
        events.Add(ApplicationCMD.OnWindowOpen, Fold);
        // The player has been to the shop.
        events.Add(ApplicationCMD.SHOP_GIFTBAG_CLOSE, static () => ShopGiftModel.Instance.PushDiamondGiftBagInfo = null);
        // Nothing announces a new week's packages.
        events.Every(1, Refresh);
    }

    /// <summary>
    /// Null away from home, once the bag's time is up, or when it has no drop row.
    /// </summary>
    static DiamondGiftBagInfo? NewestBag =>
        Windows_MainUIScript.IsHome && ShopGiftModel.Instance.PushDiamondGiftBagInfo is { SecondsLeft: > 0, ConfGiftDrop: not null } bag
            ? bag
            : null;

    public override void Refresh()
    {
        var offers = Windows_MainUIScript.IsHome ? Find() : [];
        // The badge counts the free offers only; the gift bag never adds to it.
        badge.RefreshPoint(offers.Count(static offer => offer.IsFree));
        button.SetActive(offers.Count > 0 || NewestBag != null);
        // A tray left open would have no button to belong to.
        if (!button.ActiveSelf)
            Fold();
        if (tray.ActiveSelf)
            Show(offers);
    }

    static List<Offer> Find()
    {
        var gifts = GiftModel.Instance;
        // A kind has one window, and so one row.
        var offers = gifts
            .GetLeftGift()
            .Concat(gifts.GetRightGift())
            .Select(GiftOffer.Of)
            .OfType<GiftOffer>()
            .Where(IsOpen)
            .DistinctBy(static gift => gift.confSell.type)
            .Select(static gift => Offer.Of(gift, OpenGift))
            .ToList();
        // Null means that no calendar runs, and then it gets no row.
        if (Calendar.Today is { } today)
            offers.Add(Offer.Of(today, static _ => Calendar.Open()));
        var own = CustomGiftModel.Instance;
        if (own.IsOpen && !GuideManager.Instance.IsForceGuide)
            offers.Add(
                new(
                    TextOf("custom_gift_name"),
                    "Ui_main_face_btn_custom",
                    own.EndTime,
                    own.Gifts.Exists(static gift => gift is { CanBuy: true, shopGemsItem.showPrice: "0" }),
                    Window_CustomGift.Open
                )
            );
        // False sorts before true, so free offers need the descending order to come first. Within
        // each group the earliest end leads.
        return [.. offers.OrderByDescending(static offer => offer.IsFree).ThenBy(static offer => offer.End)];
    }

    static bool IsOpen(GiftOffer gift) =>
        gift.confSell.type != (int)GiftType.FirstPay
        || ApplicationModel.Instance.GetSwitch(SwitchConstants.FIRST_PAY_GIFT_SPECIAL_CONTROL) == "0";

    static void OpenGift(ConfSell row)
    {
        if (!MessageQueueManager.OpenGift(row))
            Window_ShopScript.Open(OpenShopType.FirstPay);
    }

    void Show(List<Offer> offers)
    {
        // Rows are only ever added. Those beyond the current offers are given null below and hide
        // themselves.
        while (rows.Count < offers.Count)
            rows.Add(new(CanvasHelper.AddChild(list.SceneObject, template).Transform));
        for (var i = 0; i < rows.Count; i++)
            rows[i].Show(offers.ElementAtOrDefault(i));
        bag.SceneObject.SetActive(NewestBag != null);
        if (NewestBag is not { } newest)
            return;
        // Behind the template.
        var place = 1 + offers.Count(offer => offer.IsFree || offer.End <= newest.EndTime * 1000L);
        // Offers that are free or end no later than the bag stand at the front of the sorted list,
        // so counting them gives its place. With one free offer, one ending sooner and one later,
        // that is 1 + 2 = 3, and the later one follows at 4. The bag's end is in seconds and is
        // multiplied to match the offers' milliseconds.
        if (bag.SiblingIndex != place)
            bag.SiblingIndex = place;
    }

    /// <summary>
    /// The tray must be active before Refresh, which fills no rows otherwise. If nothing is on
    /// offer by then, Refresh folds it again.
    /// </summary>
    void Unfold()
    {
        tray.SetActive(true);
        Refresh();
    }

    void Fold() => tray.SetActive(false);
}
