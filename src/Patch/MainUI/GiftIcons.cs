/*
 * Spreads the open gift offers over fixed places at the left and right edge, and puts the surplus
 * of both into a tray. ShowGifts does the sorting on every gift update, while a repeating
 * CountDown only renews the times. Refresh folds the tray first; so does any window that opens.
 */
namespace Hot_Project;

/// <summary>The gift packs at the two edges of the home base. Those that find no place there wait in a tray that folds out.</summary>
sealed class GiftIcons : HudPart
{
    readonly List<GiftIcon> left;
    readonly List<GiftIcon> right;
    /// <summary>
    /// Grows to the largest surplus seen so far. Icons that are no longer needed are hidden and
    /// used again.
    /// </summary>
    readonly List<GiftIcon> folded = [];
    readonly Transform more;
    readonly Transform tray;

    public GiftIcons(UIView hud)
    {
        left = IconsOf(hud.Bind<Transform>("Rect_Left/Gifts"));
        right = IconsOf(hud.Bind<Transform>("Rect_Right/Gifts"));
        tray = hud.Bind<Transform>("Rect_Right/Tray");
        more = hud.BindButton("Rect_Right/Button_MoreGifts", () => tray.SceneObject.SetActive(!tray.SceneObject.ActiveSelf)).Transform;
        events.Add(ApplicationCMD.MAIN_UI_GIFT_UPDATE, ShowGifts);
        events.Add(ApplicationCMD.OnWindowOpen, Fold);
        events.Every(Countdown.Step, CountDown);
    }

    public override void Refresh()
    {
        Fold();
        ShowGifts();
    }

    static List<GiftIcon> IconsOf(Transform column) => [.. column.Children.Select(place => new GiftIcon(place, Open))];

    /// <summary>A kind has one window, and so one icon.</summary>
    static List<GiftOffer> Kinds(List<DGiftInfo> gifts) =>
        Windows_MainUIScript.IsHome
            ? [.. gifts.Select(GiftOffer.Of).OfType<GiftOffer>().Where(IsOpen).DistinctBy(offer => offer.confSell.type)]
            : [];

    /// <summary>
    /// The first payment gift is let through only while its switch reads "0"; all other kinds pass.
    /// </summary>
    static bool IsOpen(GiftOffer offer) =>
        offer.confSell.type != (int)GiftType.FirstPay
        || ApplicationModel.Instance.GetSwitch(SwitchConstants.FIRST_PAY_GIFT_SPECIAL_CONTROL) == "0";

    /// <summary>
    /// Places beyond the end of the offers get null, which empties them.
    /// </summary>
    static void Show(List<GiftIcon> icons, List<GiftOffer> offers)
    {
        for (var i = 0; i < icons.Count; i++)
            icons[i].Show(offers.ElementAtOrDefault(i));
    }

    /// <summary>
    /// Falls back to the shop when the queue manager has no window for the row.
    /// </summary>
    static void Open(ConfSell row)
    {
        if (!MessageQueueManager.OpenGift(row))
            Window_ShopScript.Open(OpenShopType.FirstPay);
    }

    void ShowGifts()
    {
        var onLeft = Kinds(GiftModel.Instance.GetLeftGift());
        var onRight = Kinds(GiftModel.Instance.GetRightGift());
        // With 4 places on the left and 6 kinds for them, the last 2 go to the tray, ahead of the
        // right side's surplus.
        List<GiftOffer> rest = [.. onLeft.Skip(left.Count), .. onRight.Skip(right.Count)];
        while (folded.Count < rest.Count)
            folded.Add(new(CanvasHelper.AddChild(tray.SceneObject, tray.Bind<SceneObject>("Place")).Transform, Open));
        Show(left, onLeft);
        Show(right, onRight);
        Show(folded, rest);
        more.SceneObject.SetActive(rest.Count > 0);
        more.Bind<Text>("Text").Content = $"+{rest.Count}";
        if (rest.Count == 0)
            Fold();
    }

    void Fold() => tray.SceneObject.SetActive(false);

    /// <summary>
    /// Icons in the folded tray are counted down too, so their times are right when it opens.
    /// </summary>
    void CountDown()
    {
        foreach (var icon in left.Concat(right).Concat(folded))
            icon.CountDown();
    }
}
