/// <summary>What the shop offers.</summary>
public class ShopModel : Singleton<ShopModel>
{
    /// <summary>The products that cost real money, as the server lists them.</summary>
    public List<ShopGemsItem> GemsItems { get; } = [];

    public ShopGemsItem? GetShopGemsItem(int sn) => GemsItems.Find(item => item.sn == sn);
}
