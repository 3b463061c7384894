/// <summary>Something that the shop sells for real money.</summary>
public class ShopGemsItem
{
    public int sn;

    /// <summary>Its name at the publisher's.</summary>
    public string productId = "";
}
