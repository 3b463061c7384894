/// <summary>What the shop offers.</summary>
public class ShopModel : Singleton<ShopModel>
{
    /// <summary>The products that cost real money, as the server lists them.</summary>
    public List<ShopGemsItem> GemsItems { get; } = [];

    /// <summary>Takes over what the store asks for a product.</summary>
    public void SetStorePrice(string productId, string price, string priceMicros, string currencyCode)
    {
        foreach (var item in GemsItems)
            if (item.productId == productId)
                (item.uiPrice, item.showPrice, item.currenctCode) = (price, priceMicros, currencyCode);
    }

    public ShopGemsItem? GetShopGemsItem(int sn) => GemsItems.Find(item => item.sn == sn);
}
