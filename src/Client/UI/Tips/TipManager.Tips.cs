// Tips that explain something the player has tapped. A tap anywhere closes them.
public partial class TipManager
{
    const float OwnPivot = 0.5f;

    // A tip is one object for all who show it, and each of them may ask for another pivot.
    readonly Dictionary<int, Vector2> templatePivots = [];

    /// <param name="Pivot">Which part of the tip's height lies at the position; 0.5 leaves it to the template.</param>
    public static void ShowCommonTip(string title, string info, Vector2 position, float Pivot = OwnPivot) =>
        Instance.ShowTip<CommonTipsScript>(TipsType.CommonTips, GameUINames.CommonTips, Pivot)?.InitCommonTipUI(title, info, position);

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
