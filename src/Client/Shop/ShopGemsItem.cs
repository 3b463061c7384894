/// <summary>Something that the shop sells for real money.</summary>
public class ShopGemsItem
{
    public int sn;

    /// <summary>Its name at the publisher's.</summary>
    public string productId = "";

    /// <summary>What the store asks, as it is shown.</summary>
    public string uiPrice = "";

    /// <summary>The same in millionths of the currency.</summary>
    public string showPrice = "";
    public string currenctCode = "";
}
