/// <summary>Fills reward cells from a row of the drop table.</summary>
public static class AwardItemHelper
{
    const int ListLayout = 1;
    const int SingleLayout = 7;

    /// <summary>Gives the parent a cell for each reward, in place of what it held.</summary>
    public static void UpdateAwardList(int dropId, Transform parent, SceneObject template)
    {
        EngineUtil.ClearChildrenImmediate(parent);
        if (DropHelper.GetDropInfo(dropId) is not { } info)
            return;
        foreach (var (id, amount) in DropHelper.Resources(info))
            Add(BonusType.Resource, id, amount, ScaleOf(id));
        foreach (var bonus in SortBonuses(info))
        {
            // Each hero gets a card of its own.
            var isHero = bonus.type == BonusType.Hero;
            for (var i = 0; i < (isHero ? bonus.amount : 1); i++)
                Add(bonus.type, bonus.amountType, isHero ? 1 : bonus.amount, 1);
        }

        void Add(int type, int id, int amount, float scale) =>
            CanvasHelper
                .AddChild<AwardItemScript1>(parent.SceneObject, template)
                ?.SetItemData(type, id, amount, scale, ListLayout, false, 60);
    }

    /// <summary>Shows the drop's main reward: its first resource, else its last bonus.</summary>
    public static void SingleDropToSingleItem(int dropId, AwardItemScript1? awardItem)
    {
        if (awardItem == null || DropHelper.GetDropInfo(dropId) is not { } info)
            return;
        var (id, amount) = DropHelper.Resources(info).FirstOrDefault();
        if (amount > 0)
            awardItem.SetItemData(BonusType.Resource, id, amount, ScaleOf(id), ListLayout, false, -1);
        else if (SortBonuses(info).LastOrDefault() is { } bonus)
            awardItem.SetItemData(bonus.type, bonus.amountType, bonus.amount, 1, SingleLayout, false, -1);
    }

    static float ScaleOf(int resource) => resource == GameResourceID.GEM ? 1.2f : 1;

    static List<DBonus> SortBonuses(DDropInfo info) =>
        info.bonus = info.bonus.OrderBy(bonus => bonus.type).ThenByDescending(bonus => bonus.amountType).ToList();
}
