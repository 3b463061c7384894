public partial class TipManager
{
    /// <summary>The two difficulties of a season. Hiding it is up to the callbacks.</summary>
    public static void ShowQuestMenuTips(Vector2 position, Action? first, Action? second) =>
        Instance.ShowTip<QuestMenuTipScript>(TipsType.QuestMenuTips, GameUINames.QuestMenuTips)?.InitUI(position, first, second);

    public static void HideQuestMenuTips() => Instance.HideWithBlocker(TipsType.QuestMenuTips);

    /// <param name="callBack">Runs once the player has agreed to pay.</param>
    public static void ShowMissionBoxTip(string title, Vector2 position, Action? callBack, float Pivot, int diamond) =>
        Instance
            .ShowTip<MissionBoxTipsScript>(TipsType.MissionBoxTips, GameUINames.MissionBoxTips, Pivot)
            ?.InitCommonTipUI(title, position, callBack, diamond);

    public static void HideMissonBosTip() => Instance.HideWithBlocker(TipsType.MissionBoxTips);
}
