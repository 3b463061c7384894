/// <summary>A pack in one of two layouts: its gems beside one thing, or a short row of cells.</summary>
public abstract class GroupedGiftWindow(GiftType type) : PlainPackWindow(type)
{
    protected const float RowScale = 1.2f;

    const float PairScale = 1.4f;

    protected override int? PayEntry => null;

    protected override void UpdateUIWidget(ConfSell row)
    {
        Bind<Text>("Title").ShowTitle(row);
        Bind<Text>("Hot/Text").ShowDiscount(row);
    }

    /// <summary>
    /// Gems have a fixed cell of their own here, which goes dark when the drop has none. Text and
    /// cells are filled even if isShown is false, because the flag only switches the root of the
    /// group.
    /// </summary>
    protected void ShowPair(DDropInfo drop, bool isShown)
    {
        Bind<SceneObject>("Rect_RewardGroup2").SetActive(isShown);
        Bind<SceneObject>("Rect_RewardGroup2/Items/Diamond").SetActive(drop.diamond > 0);
        Bind<Text>("Rect_RewardGroup2/Items/Diamond/Text").SetI18N("shop_recharge_gems_number_001", drop.diamond);
        Bind<Transform>("Rect_RewardGroup2/Items/Item1").FillCells(DropAwards.Things(drop, PairScale));
    }

    /// <summary>
    /// The row shows the list as given, so a caller that wants gems in it has to put them there.
    /// </summary>
    protected void ShowRow(List<AwardItemInfo> awards, bool isShown)
    {
        Bind<SceneObject>("Rect_RewardGroup3").SetActive(isShown);
        Bind<Transform>("Rect_RewardGroup3/Items").FillCells(awards);
    }
}
