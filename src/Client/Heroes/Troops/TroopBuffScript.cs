/// <summary>One bonus of a troop that grows. A tap explains it.</summary>
public class TroopBuffScript : GainRow
{
    public Text Text_Name = null!;
    public GameButton Button = null!;

    public static TroopBuffScript GetBuffItem(Transform parent) => UITemplate.Add<TroopBuffScript>("Window_Troop/TroopBuff", parent);

    public void Show(TroopBonus bonus, int value, int gain, bool showsNoGain)
    {
        InitBuff(bonus.Icon, value, gain, showsNoGain, isAdd: false);
        Text_Name.SetI18N(bonus.Title);
        Button.Explains(bonus.Title, bonus.Text, new(0, 0.7f));
    }

    /// <param name="isAdd">The value doesn't count the gain yet.</param>
    public void InitBuff(string iconName, int buffNum, int addNum, bool isShowGray, bool isAdd) =>
        Show(iconName, TextOf("UI_Window_EditTeamScript_16", isAdd && addNum > 0 ? buffNum + addNum : buffNum), addNum, isShowGray);
}
