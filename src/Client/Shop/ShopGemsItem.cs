/// <summary>A package that the shop sells, as the server lists it. The store replaces its price fields.</summary>
public class ShopGemsItem
{
    public int sn;
    public int type;

    /// <summary>Key of its name, which is formatted with the gems it holds.</summary>
    public string name = "";
    public string desc = "";
    public string rechargeImage = "";
    public string bgImage = "";
    public string layout = "";

    /// <summary>Its place among the others; small numbers come first.</summary>
    public int priority;

    /// <summary>1 for real money, 2 for gems, 3 for nothing.</summary>
    public int sellType;

    /// <summary>Key of its price at the store, or its price in gems.</summary>
    public string priceId = "";
    public int coinNumber;
    public int discount;
    public int limitType;
    public int limitNum;
    public int dropId;
    public int allianceGift;
    public string labelDesc = "";
    public string labelColor = "";

    /// <summary>What the store calls its price, for analytics.</summary>
    public string iapName = "";
    public string iosProductId = "";
    public string googleProductId = "";

    /// <summary>Its name at the store.</summary>
    public string productId = "";
    public string currency = "US$";
    public string currenctCode = "USD";

    /// <summary>What the store asks, as it is shown.</summary>
    public string uiPrice = "";

    /// <summary>The amount as a number: in the currency, and in millionths of it once the store has told its prices.</summary>
    public string showPrice = "";

    public override string ToString() => $"sn={sn},type = {type},showprice = {showPrice}";
}
