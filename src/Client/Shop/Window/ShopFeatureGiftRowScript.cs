/// <summary>A row of the shop's gift packs.</summary>
public class ShopFeatureGiftRowScript : Component
{
    const int GiftShown = 50400;

    // The template sets these.
    public ShopFeatureGiftItemScript[] mItemList = [];

    public void SetData(DGiftInfo[] gifts) => ShopRow.Fill(mItemList, gifts, static (cell, gift) =>
        {
            cell.SetData(gift);
            DataCollectionManager.Instance.EnterPayDataCollection(GiftShown, "", "");
        });
}
