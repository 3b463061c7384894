public partial class TipManager
{
    public static void ShowBTBlessTip(string title, Vector2 position, float Pivot = OwnPivot) =>
        Instance.ShowTip<BTBlessTipsScript>(TipsType.BlessTips, GameUINames.BTBlessTips, Pivot)?.InitBTBlessTipUI(title, position);

    public static void HideBTBlessTip()
    {
        Instance.Existing<BTBlessTipsScript>(TipsType.BlessTips)?.ClearItem();
        Instance.Hide(TipsType.BlessTips);
    }
}
