/// <summary>What a gift window sells: its row, how often the player has bought it, until when they can, and what it holds.</summary>
/// <param name="dispearTime">In milliseconds on the server's clock.</param>
public sealed record GiftOffer(ConfSell confSell, int buyedAmount, long dispearTime, DDropInfo dropInfo)
{
    /// <summary>How often it can still be bought.</summary>
    public int instock => confSell.limitNum - buyedAmount;

    public bool IsSoldOut => instock < 1;

    /// <summary>How it is paid for; null when the server doesn't sell it.</summary>
    public ShopGemsItem? Package => ShopModel.Instance.GetShopGemsItem(confSell.sn);

    /// <summary>What the store asks for it.</summary>
    public string uiPrice => Package?.uiPrice ?? "";

    public static GiftOffer? Of(DGiftInfo? gift) =>
        gift == null ? null : Of(gift.sn, gift.buyedAmount, gift.dispearTime, GiftModel.Instance.GetGiftDrop(gift.sn));

    public static GiftOffer? Of(DDailyGrid? day) => day == null ? null : Of(day.sn, day.buyedAmount, day.dispearTime, day.dropInfo);

    public static GiftOffer? Of(DDailyGiftInfo? extra) =>
        extra == null ? null : Of(extra.sn, extra.buyedAmount, extra.dispearTime, extra.dropInfo);

    /// <summary>In the order of their priority.</summary>
    public static List<GiftOffer> All(GiftType type) => [.. GiftModel.Instance.GetGiftInfoList(type).Select(Of).OfType<GiftOffer>()];

    static GiftOffer? Of(int sn, int bought, long end, DDropInfo? drop) =>
        ConfSell.Get(sn) is { } row ? new(row, bought, end, drop ?? new()) : null;
}
