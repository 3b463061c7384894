/// <summary>Why a bag of goods isn't sold.</summary>
public static class GiftBagRefusal
{
    public const int TooFewGems = 2;
    public const int Over = 3;
    public const int SoldOut = 4;
}
