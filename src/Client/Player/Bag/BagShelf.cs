/// <summary>One list of items in the bag: a page, or a part of one.</summary>
/// <param name="Dot">The red dot that counts what is new on it.</param>
/// <param name="Types">The types of the items that lie on it.</param>
public sealed record BagShelf(int Dot, params int[] Types)
{
    /// <summary>They lie with the useful things, but light no dot.</summary>
    const int BoostType = 10;

    public static readonly BagShelf BattleItems = new(RedDotType.BattleItem, 1);
    public static readonly BagShelf Ascension = new(RedDotType.Ascension, 3);
    public static readonly BagShelf Crafting = new(RedDotType.Crafting, 2);
    public static readonly BagShelf Utility = new(RedDotType.Utility, 4, 5, 9, BoostType, 12);
    public static readonly BagShelf Emblems = new(RedDotType.Emblems, 8);

    /// <summary>In the order of the bag's pages.</summary>
    public static readonly BagShelf[] All = [BattleItems, Ascension, Crafting, Utility, Emblems];

    /// <summary>The best first. Using one changes no other's place.</summary>
    public List<ItemData> Items() =>
        [
            .. ItemModel
                .Instance.GetAllValues()
                .Where(item => item.ConfItem != null && Types.Contains(item.ConfItem.type))
                .OrderByDescending(static item => item.ConfItem!.star)
                .ThenByDescending(static item => item.ConfItem!.order)
                .ThenBy(static item => item.ConfItem!.sn),
        ];

    public int CountNew() => Items().Count(static item => item.CountsAsNew && item.ConfItem!.type != BoostType);
}
