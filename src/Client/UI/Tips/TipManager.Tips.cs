// Tips that explain something the player has tapped. A tap anywhere closes them.
public partial class TipManager
{
    const float OwnPivot = 0.5f;

    /// <param name="Pivot">Which part of the tip's height lies at the position; 0.5 leaves it to the template.</param>
    public static void ShowCommonTip(string title, string info, Vector2 position, float Pivot = OwnPivot) =>
        Instance.ShowTip<CommonTipsScript>(TipsType.CommonTips, GameUINames.CommonTips, Pivot)?.InitCommonTipUI(title, info, position);

    /// <param name="itemData">Null for an item that the player doesn't own; then the key tells it.</param>
    public static void ShowItemTip(ItemData? itemData, Vector2 position, int itemsn, bool istask, PageTipType type) =>
        Instance.ShowTip<ItemTipsScript>(TipsType.ItemTips, GameUINames.ItemTips)?.InitItemTipUI(itemData, position, itemsn, istask, type);

    /// <param name="title">A text's key, as is the other.</param>
    public static void ShowBigCommonTip(string title, string info, Vector2 position) =>
        Instance.ShowTip<ItemTipsScript>(TipsType.ItemTips, GameUINames.ItemTips)?.InitCommonTipUI(title, info, position);

    /// <param name="title">A text's key, as is the other.</param>
    public static void ShowFamilyTip(string title, string info, Vector2 position) =>
        Instance.ShowTip<ItemTipsScript>(TipsType.FamilyTips, GameUINames.FamilyTips)?.InitCommonTipUI(title, info, position);

    /// <param name="title">A text's key, as is the other.</param>
    public static void ShowBottomAnchorTip(string title, string info, Vector2 position)
    {
        if (Instance.ShowTip<ItemTipsScript>(TipsType.BottomAnchorTips, GameUINames.BottomAnchorTips) is not { } tip)
            return;
        tip.InitCommonTipUI(title, info, position);
        tip.Transform.Position = new(position, 0);
    }

    public static void ShowDropProbabilityTip(string title, string info1, string info2, Vector2 position, float Pivot = OwnPivot) =>
        Instance.ShowTip<DropProbabilityTipsScript>(TipsType.DropProbabilityTips, GameUINames.DropProbabilityTips, Pivot)
            ?.InitTipUI(title, info1, info2, position);

    public static void HideItemTip() => Instance.Hide(TipsType.ItemTips);

    T? ShowTip<T>(int id, string pathName, float pivot = OwnPivot) where T : Component
    {
        if (Show<T>(id, pathName, LayerType.TipLayer) is not { } tip)
            return null;
        if (pivot != OwnPivot)
            tip.Transform.Pivot = new(0.5f, pivot);
        ShowTipsPostEvent();
        return tip;
    }
}
