// Tips that explain something the player has tapped. A tap anywhere closes them.
public partial class TipManager
{
    const float OwnPivot = 0.5f;

    // A tip is one object for all who show it, and each of them may ask for another pivot.
    readonly Dictionary<int, Vector2> templatePivots = [];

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

    /// <param name="sn">A portrait, a background or a pin.</param>
    public static void HeadItemTips(int sn, Vector2 position) =>
        Instance.ShowTip<HeadItemTipsScript>(TipsType.HeadItemTips, GameUINames.HeadItemTips)?.InitTipUI(sn, position);

    public static void HideHeadItemTips() => Instance.Hide(TipsType.HeadItemTips);

    public static void HideItemTip() => Instance.Hide(TipsType.ItemTips);

    /// <summary>The two difficulties of a season. Hiding it is up to the callbacks.</summary>
    public static void ShowQuestMenuTips(Vector2 position, Action? first, Action? second) =>
        Instance.ShowTip<QuestMenuTipScript>(TipsType.QuestMenuTips, GameUINames.QuestMenuTips)?.InitUI(position, first, second);

    public static void HideQuestMenuTips() => Instance.HideWithBlocker(TipsType.QuestMenuTips);

    /// <summary>Up to three titles with their texts; empty ones take no room.</summary>
    public static void ShowSummonTip(string title, string info, string title2, string info2, string title3, string info3, Vector2 position, float Pivot = OwnPivot) =>
        Instance.ShowTip<SummonTipsScript>(TipsType.SummonTips, GameUINames.SummonTips, Pivot)?.InitCommonTipUI(title, info, title2, info2, title3, info3, position);

    /// <param name="callBack">Runs once the player has agreed to pay.</param>
    public static void ShowMissionBoxTip(string title, Vector2 position, Action? callBack, float Pivot, int diamond) =>
        Instance.ShowTip<MissionBoxTipsScript>(TipsType.MissionBoxTips, GameUINames.MissionBoxTips, Pivot)?.InitCommonTipUI(title, position, callBack, diamond);

    public static void HideMissonBosTip() => Instance.HideWithBlocker(TipsType.MissionBoxTips);

    public static void ShowBTBlessTip(string title, Vector2 position, float Pivot = OwnPivot) =>
        Instance.ShowTip<BTBlessTipsScript>(TipsType.BlessTips, GameUINames.BTBlessTips, Pivot)?.InitBTBlessTipUI(title, position);

    public static void HideBTBlessTip()
    {
        Instance.Existing<BTBlessTipsScript>(TipsType.BlessTips)?.ClearItem();
        Instance.Hide(TipsType.BlessTips);
    }

    T? ShowTip<T>(int id, string pathName, float pivot = OwnPivot) where T : Component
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
