/// <summary>
/// Numbers two keys for sorting troops; an unset value means Rarity.
/// </summary>
public enum TroopListSortType
{
    Rarity = 0,
    Element = 1,
}
