public partial class TipManager
{
    const float ButtonGap = 12;

    /// <param name="itemData">Null for an item that the player doesn't own; then the key tells it.</param>
    public static void ShowItemTip(ItemData? itemData, Vector2 position, int itemsn, bool istask, PageTipType type) =>
        Instance.ShowTip<ItemTipsScript>(TipsType.ItemTips, GameUINames.ItemTips)?.InitItemTipUI(itemData, position, itemsn, istask, type);

    /// <param name="sn">A portrait, a background or a pin.</param>
    public static void HeadItemTips(int sn, Vector2 position) =>
        Instance.ShowTip<HeadItemTipsScript>(TipsType.HeadItemTips, GameUINames.HeadItemTips)?.InitTipUI(sn, position);

    public static void HideHeadItemTips() => Instance.Hide(TipsType.HeadItemTips);

    public static void HideItemTip() => Instance.Hide(TipsType.ItemTips);

    /// <param name="title">A text's key, as is the other.</param>
    public static void ShowBigCommonTip(string title, string info, Vector2 position) =>
        Instance.ShowTip<ItemTipsScript>(TipsType.ItemTips, GameUINames.ItemTips)?.InitCommonTipUI(title, info, position);

    /// <summary>The same tip, right above or below a button, on the side of the screen's middle.</summary>
    public static void ShowTipBeside(string title, string info, Transform button)
    {
        var middle = LayerManager.GetLayerContainer(LayerType.TipLayer)!.ToLocal(button.ToWorld(new(button.Rect.Center, 0)));
        var isBelow = middle.Y > 0;
        var edge = new Vector2(middle.X, middle.Y + (button.Size.Y / 2 + ButtonGap) * (isBelow ? -1 : 1));
        Instance.ShowTip<ItemTipsScript>(TipsType.ItemTips, GameUINames.ItemTips, isBelow ? 1 : 0)?.InitCommonTipUI(title, info, edge);
    }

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
}
