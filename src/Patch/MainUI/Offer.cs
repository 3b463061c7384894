namespace Hot_Project;

/// <summary>Something on offer for a time, as the tray shows it.</summary>
/// <param name="End">In milliseconds on the server's clock.</param>
/// <param name="IsFree">It waits to be taken and costs nothing.</param>
/// <param name="Note">Stands in the place of the time.</param>
sealed record Offer(string Name, string Picture, long End, bool IsFree, Action Open, string? Note = null)
{
    /// <summary>A gift pack or a calendar; each has a window of its own.</summary>
    public static Offer Of(GiftOffer gift, Action<ConfSell> open)
    {
        var row = gift.confSell;
        var isEarned = row.type == (int)GiftType.FirstPay && GiftModel.Instance.alreadyFirstPay;
        return new(
            TextOf(row.name),
            row.mainIcon,
            gift.dispearTime,
            isEarned || gift is { IsSoldOut: false, Package.sellType: SellType.Free },
            () =>
            {
                DataCollectionManager.Instance.SpecialSellShowCollection(row.sn, 0, 1, 0, 0, 0);
                open(row);
            },
            isEarned ? TextOf("reward_box_btn_001") : null
        );
    }
}
