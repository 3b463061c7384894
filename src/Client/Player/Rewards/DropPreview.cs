/// <summary>Shows what a closed box holds: the top of each range, and what is sure to be in it.</summary>
public class DropPreview : CommonItemScript
{
    /// <summary>Also shows the items that may be in it.</summary>
    public bool withChances;

    /// <param name="writeAmount">How the amounts of resources and items are written.</param>
    /// <returns>The number of cells.</returns>
    public int Show(int dropId, Func<int, string> writeAmount)
    {
        EngineUtil.ClearChildrenImmediate(Content);
        var rewards = ConfDrops.Get(dropId) is { } row ? Contents(row) : [];
        foreach (var reward in rewards)
        {
            var cell = Add(reward, isRevealed: false);
            cell?.TipPage = PageTipType.Common;
            if (cell is MatetialUIItem or TokenUIItem)
                cell.SetCount(writeAmount(reward.amount));
        }
        return rewards.Count;
    }

    List<DBonus> Contents(ConfDrops row) =>
        [
            .. ResourcesOf(DropHelper.GetDropInfo(row.sn)!),
            .. row.sureHero.Select(static hero => Reward(BonusType.Hero, hero, 1)),
            .. Items(row.sureItem, row.itemNum),
            .. row.sureTroop.Select(static troop => Reward(BonusType.Troop, troop, 1)),
            .. row.sureArtifact.Select(static artifact => Reward(BonusType.Artifact, artifact, 1)),
            .. withChances ? Items(row.otherItemId, row.otherItemNum) : [],
        ];

    static IEnumerable<DBonus> Items(int[] ids, int[] amounts) => ids.Zip(amounts, static (id, num) => Reward(BonusType.Item, id, num));
}
