/// <summary>Tells a gift window which pack to show.</summary>
/// <param name="giftId">The offer's row in the table of sales.</param>
public abstract record GiftParam(int giftId)
{
    /// <summary>Null when it is no longer on offer.</summary>
    public GiftOffer? Offer() => GiftOffer.Of(GiftModel.Instance.GetGift(giftId));
}
