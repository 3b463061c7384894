namespace Hot_Project;

/// <summary>The gift packs at the two edges of the home base, each with the time that is left of it.</summary>
sealed class GiftIcons : IHudPart
{
    readonly Subscriptions events = new();
    readonly List<GiftIcon> left;
    readonly List<GiftIcon> right;

    public GiftIcons(UIView hud)
    {
        left = IconsOf(hud.Bind<Transform>("Rect_Left/Gifts"));
        right = IconsOf(hud.Bind<Transform>("Rect_Right/Gifts"));
        events.Add(ApplicationCMD.MAIN_UI_GIFT_UPDATE, Refresh);
        events.Every(OfferClock.Step, CountDown);
    }

    public void Refresh()
    {
        Show(left, GiftModel.Instance.GetLeftGift());
        Show(right, GiftModel.Instance.GetRightGift());
    }

    public void Dispose() => events.Dispose();

    static List<GiftIcon> IconsOf(Transform column) => [.. column.Children.Select(place => new GiftIcon(place))];

    /// <summary>
    /// A kind's window shows one pack, so a kind has one icon. Packs beyond the template's places wait until one is free.
    /// </summary>
    static void Show(List<GiftIcon> icons, List<DGiftInfo> gifts)
    {
        List<DGiftInfo> shown = Windows_MainUIScript.IsHome ? [.. gifts.Where(IsOpen).DistinctBy(gift => ConfSell.Get(gift.sn)!.type)] : [];
        for (var i = 0; i < icons.Count; i++)
            icons[i].Show(shown.ElementAtOrDefault(i));
    }

    static bool IsOpen(DGiftInfo gift) =>
        ConfSell.Get(gift.sn)!.type != (int)GiftType.FirstPay
        || ApplicationModel.Instance.GetSwitch(SwitchConstants.FIRST_PAY_GIFT_SPECIAL_CONTROL) == "0";

    void CountDown()
    {
        left.ForEach(icon => icon.CountDown());
        right.ForEach(icon => icon.CountDown());
    }
}
