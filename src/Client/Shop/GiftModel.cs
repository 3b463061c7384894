/// <summary>The special offers that the server makes to this player.</summary>
public class GiftModel : Singleton<GiftModel>
{
    readonly Dictionary<int, DGiftInfo> giftDict = [];

    /// <summary>The player has paid once.</summary>
    public bool alreadyFirstPay;

    public void SetGifts(IEnumerable<DGiftInfo> gifts)
    {
        giftDict.Clear();
        foreach (var gift in gifts)
            giftDict[gift.sn] = gift;
    }

    /// <summary>The first offer of a kind; null when there is none.</summary>
    public DGiftInfo? GetGift(GiftType type) => giftDict.Values.FirstOrDefault(gift => ConfSell.Get(gift.sn)?.type == (int)type);
}
