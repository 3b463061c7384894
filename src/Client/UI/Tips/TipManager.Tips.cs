// Tips that explain something the player has tapped. A tap anywhere closes them.
public partial class TipManager
{
    const float OwnPivot = 0.5f;
    const float ButtonGap = 12;

    // A tip is one object for all who show it, and each of them may ask for another pivot.
    readonly Dictionary<int, Vector2> templatePivots = [];

    /// <param name="Pivot">Which part of the tip's height lies at the position; 0.5 leaves it to the template.</param>
    public static void ShowCommonTip(string title, string info, Vector2 position, float Pivot = OwnPivot) =>
        Instance.ShowTip<CommonTipsScript>(TipsType.CommonTips, GameUINames.CommonTips, Pivot)?.InitCommonTipUI(title, info, position);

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

    T? ShowTip<T>(int id, string pathName, float pivot = OwnPivot)
        where T : Component
    {
        if (Show<T>(id, pathName, LayerType.TipLayer) is not { } tip)
            return null;
        templatePivots.TryAdd(id, tip.Transform.Pivot);
        tip.Transform.Pivot = pivot == OwnPivot ? templatePivots[id] : new(0.5f, pivot);
        ShowTipsPostEvent();
        return tip;
    }

    void HideWithBlocker(int id)
    {
        if (Existing<TipView>(id) is not { } tip)
            return;
        tip.SceneObject.SetActive(false);
        if (TipBack != null)
            TipBack.SetActive(false);
    }
}
