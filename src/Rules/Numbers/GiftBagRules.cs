public static class GiftBagRules
{
    /// <summary>The kind of list from which things are drawn; any other is given whole.</summary>
    public const int ByChance = 2;

    /// <summary>The weight of what is in every bag.</summary>
    public const int Certain = 1000;
}
