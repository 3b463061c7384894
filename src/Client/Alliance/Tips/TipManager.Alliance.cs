// The tips and small menus of the alliance.
public partial class TipManager
{
    public static void ShowAllianceTip(string title, string desc, Vector2 position) =>
        Instance.ShowTip<AllianceTipsScript>(TipsType.AllianceTips, GameUINames.AllianceTips)?.InitTip(title, desc, position);

    public static void ShowAllianceChatSetTip(Vector2 position) =>
        Instance.ShowTip<AllianceChatSetTipScript>(TipsType.AllianceChatSetTips, GameUINames.AllianceChatSetTip)?.InitCommonTipUI(position);

    public static void HideAllianceChatSetTip() => Instance.Hide(TipsType.AllianceChatSetTips);

    /// <summary>The menu stays until one of its actions hides it or the player taps elsewhere.</summary>
    public static void ShowAllianceWarMenuTips(Vector2 position, Action? switchChat, Action? showRules, Action? editAttackTeam) =>
        Instance
            .ShowTip<AllianceWarMenuTipScript>(TipsType.AllianceWarMenuTips, GameUINames.AllianceWarMenuTips)
            ?.InitUI(position, switchChat, showRules, editAttackTeam);

    public static void HideAllianceWarTips() => Instance.Hide(TipsType.AllianceWarMenuTips);
}
