public partial class TipManager
{
    /// <param name="itemData">Null for an item that the player doesn't own; then the key tells it.</param>
    public static void ShowItemTip(ItemData? itemData, Vector2 position, int itemsn, bool istask, PageTipType type) =>
        Instance.ShowTip<ItemTipsScript>(TipsType.ItemTips, GameUINames.ItemTips)?.InitItemTipUI(itemData, position, itemsn, istask, type);

    /// <param name="sn">A portrait, a background or a pin.</param>
    public static void HeadItemTips(int sn, Vector2 position) =>
        Instance.ShowTip<HeadItemTipsScript>(TipsType.HeadItemTips, GameUINames.HeadItemTips)?.InitTipUI(sn, position);

    public static void HideHeadItemTips() => Instance.Hide(TipsType.HeadItemTips);

    public static void HideItemTip() => Instance.Hide(TipsType.ItemTips);
}
