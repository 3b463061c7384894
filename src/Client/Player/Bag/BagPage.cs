/// <summary>
/// Numbers the bag's pages from 0 in this order, so inserting one shifts those after it.
/// </summary>
public enum BagPage
{
    /// <summary>The troops.</summary>
    Advance,
    BattleItems,
    Materials,
    General,
}
