/// <summary>What an item is, and so where it lies in the bag. Others have no rules of their own.</summary>
public static class ItemType
{
    public const int Battle = 1;
    public const int Crafting = 2;
    public const int Ascension = 3;
    public const int Energy = 5;
    public const int Emblem = 8;

    /// <summary>Holds food or iron.</summary>
    public const int Sack = 9;

    /// <summary>Raises for some days what battles bring.</summary>
    public const int Buff = 10;

    /// <summary>Brings what farms or mines yield in some hours.</summary>
    public const int Boost = 12;
}
