public partial class TipManager
{
    /// <summary>
    /// If ShowTip gives null, the texts and the position are dropped and nothing is filled in. The
    /// pivot goes to ShowTip and the position to the tip itself; callers that name no pivot pass
    /// OwnPivot.
    /// </summary>
    public static void ShowDropProbabilityTip(string title, string info1, string info2, Vector2 position, float Pivot = OwnPivot) =>
        Instance
            .ShowTip<DropProbabilityTipsScript>(TipsType.DropProbabilityTips, GameUINames.DropProbabilityTips, Pivot)
            ?.InitTipUI(title, info1, info2, position);

    /// <summary>Up to three titles with their texts; empty ones take no room.</summary>
    public static void ShowSummonTip(
        string title,
        string info,
        string title2,
        string info2,
        string title3,
        string info3,
        Vector2 position,
        float Pivot = OwnPivot
    ) =>
        Instance
            .ShowTip<SummonTipsScript>(TipsType.SummonTips, GameUINames.SummonTips, Pivot)
            ?.InitCommonTipUI(title, info, title2, info2, title3, info3, position);
}
