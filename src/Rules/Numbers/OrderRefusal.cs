/// <summary>Why there is no order for a package.</summary>
public static class OrderRefusal
{
    public const int NotOnOffer = 1;
    public const int SoldOut = 2;
    public const int ShopClosed = 3;
}
