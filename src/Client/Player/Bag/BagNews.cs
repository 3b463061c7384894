/// <summary>The marks and red dots of what is new in the bag. They show while it is open, and are gone after that.</summary>
public static class BagNews
{
    /// <summary>
    /// What clearRedPoint sets to zero. A dot that is counted below but missing here would keep its
    /// number.
    /// </summary>
    static readonly int[] Dots =
    [
        RedDotType.Bag,
        RedDotType.Advance,
        RedDotType.Troops,
        RedDotType.BattleItem,
        RedDotType.Materials,
        RedDotType.Ascension,
        RedDotType.Crafting,
        RedDotType.General,
        RedDotType.Utility,
        RedDotType.Emblems,
    ];

    public static void setRedPoint()
    {
        // The inner Set hands back the count it has shown, so three new troops put 3 on both dots.
        Set(RedDotType.Advance, Set(RedDotType.Troops, TroopModel.Instance.GetAllValues().Count(static troop => troop.IsNew)));
        CountItems();
        CommonUtil.ClearRedPoint(SeenThings.Troops);
    }

    public static void CountItems()
    {
        Set(BagShelf.BattleItems);
        // A page with two shelves shows their sum: 2 new on Ascension and 1 on Crafting make 3.
        Set(RedDotType.Materials, Set(BagShelf.Ascension) + Set(BagShelf.Crafting));
        Set(RedDotType.General, Set(BagShelf.Utility) + Set(BagShelf.Emblems));
    }

    public static void clearRedPoint()
    {
        CommonUtil.ClearRedPoint(SeenThings.Items);
        TroopModel.Instance.ClearNewState();
        ItemModel.Instance.ClearNewState();
        CommonUtil.ClearRedPoint(SeenThings.Artifacts);
        ArtifactModel.Instance.ClearNewState();
        // The dots are not recounted when the marks go, so each is set to zero by hand.
        foreach (var dot in Dots)
            Set(dot, 0);
    }

    /// <summary>
    /// Counts kinds, not pieces: five new pieces of one item add 1.
    /// </summary>
    static int Set(BagShelf shelf) => Set(shelf.Dot, shelf.CountNew());

    static int Set(int dot, int count)
    {
        RedDotManager.Instance.SetPoint(dot, count);
        return count;
    }
}
