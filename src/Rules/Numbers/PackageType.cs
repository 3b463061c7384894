/// <summary>What kind of package the shop sells.</summary>
public static class PackageType
{
    public const int Gems = 1;

    /// <summary>VIP cards and the battle pass.</summary>
    public const int Subscription = 2;
    public const int Gift = 3;
    public const int OtherGift = 4;
    public const int LastGift = 6;

    /// <summary>Its content is chosen by the player.</summary>
    public const int CustomGift = 8;
}
