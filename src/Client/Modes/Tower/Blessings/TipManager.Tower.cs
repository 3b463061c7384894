public partial class TipManager
{
    public static void ShowBTBlessTip(string title, Vector2 position, float Pivot = OwnPivot) =>
        Instance.ShowTip<BTBlessTipsScript>(TipsType.BlessTips, GameUINames.BTBlessTips, Pivot)?.InitBTBlessTipUI(title, position);

    /// <summary>Lists the player's blessings at the height of the button, or says below it that there are none.</summary>
    public static void ShowBlessings(Component button)
    {
        if (BabylonTowerModel.Instance.curBuffList.Count > 0)
            ShowBTBlessTip(TextOf("choose_blessing_tips_titel"), new(0, button.Transform.Position.Y));
        else
            ShowCommonTip(TextOf("your_blessings_tips_title"), TextOf("your_blessings_tips_desc"), button.Beside(new(0, -0.7f)));
    }

    public static void HideBTBlessTip()
    {
        Instance.Existing<BTBlessTipsScript>(TipsType.BlessTips)?.ClearItem();
        Instance.Hide(TipsType.BlessTips);
    }
}
