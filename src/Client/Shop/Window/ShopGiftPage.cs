/// <summary>The shop's page of gift packs for money.</summary>
public class ShopGiftPage
{
    readonly ListView list;
    readonly int perRow;
    List<DGiftInfo[]> rows = [];

    public ShopGiftPage(ListView list, int perRow)
    {
        this.list = list;
        this.perRow = perRow;
        list.Begin(0, OnGetFeatureGiftByIndex);
    }

    /// <summary>How long the first pack is on offer; null when there is none.</summary>
    public long? SecondsLeft => rows is [[var first, ..], ..] ? Countdown.SecondsUntil(first.dispearTime) : null;

    public void Show(bool keepPlace)
    {
        rows =
        [
            .. GiftModel
                .Instance.GetGiftInfoList(GiftType.FeatureGift)
                .Where(static gift => ShopModel.Instance.GetShopGemsItem(gift.sn) != null)
                .Chunk(perRow),
        ];
        list.SetCount(rows.Count, keepPlace);
    }

    ListItem OnGetFeatureGiftByIndex(ListView view, int index)
    {
        var row = view.Take("RowPrefab");
        row.GetComponent<ShopFeatureGiftRowScript>()!.SetData(rows[index]);
        return row;
    }
}
