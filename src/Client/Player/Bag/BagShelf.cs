/// <summary>One list of items in the bag: a page, or a part of one.</summary>
/// <param name="Dot">The red dot that counts what is new on it.</param>
/// <param name="Types">The types of the items that lie on it.</param>
public sealed record BagShelf(int Dot, params int[] Types)
{
    public static readonly BagShelf BattleItems = new(RedDotType.BattleItem, ItemType.Battle);
    public static readonly BagShelf Ascension = new(RedDotType.Ascension, ItemType.Ascension);
    public static readonly BagShelf Crafting = new(RedDotType.Crafting, ItemType.Crafting);
    public static readonly BagShelf Utility = new(RedDotType.Utility, 4, ItemType.Energy, ItemType.Sack, ItemType.Buff, ItemType.Boost);
    public static readonly BagShelf Emblems = new(RedDotType.Emblems, ItemType.Emblem);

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

    public int CountNew() => Items().Count(static item => item.CountsAsNew && item.ConfItem!.type != ItemType.Buff);
}
