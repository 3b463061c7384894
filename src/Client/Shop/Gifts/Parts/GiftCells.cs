/// <summary>The reward cells of gift windows. None is left standing that the purchase wouldn't bring.</summary>
public static class GiftCells
{
    /// <summary>Replaces the list's children with a copy of the template for each reward.</summary>
    public static void SetAwardItems(this Transform list, AwardItemScript1 template, IEnumerable<AwardItemInfo> awards)
    {
        EngineUtil.ClearChildrenImmediate(list);
        foreach (var award in awards)
            CreateAwardItem(list, template).SetData(award);
    }

    public static AwardItemScript1 CreateAwardItem(Transform list, AwardItemScript1 template) =>
        CanvasHelper.AddChild<AwardItemScript1>(list.SceneObject, template.SceneObject)!;

    /// <summary>For the cells that the template has at or below this object. Rewards beyond them don't show.</summary>
    public static void FillCells(this Transform holder, IReadOnlyList<AwardItemInfo> awards) =>
        ShopRow.Fill<AwardItemScript1, AwardItemInfo>(holder, awards, AwardItemScript1.InitItem);
}
