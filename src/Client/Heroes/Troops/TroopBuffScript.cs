/// <summary>One bonus of a troop that grows.</summary>
public class TroopBuffScript : GainRow
{
    public static TroopBuffScript GetBuffItem(Transform parent) => UITemplate.Add<TroopBuffScript>("Window_Troop/TroopBuff", parent);

    /// <param name="isAdd">The value doesn't count the gain yet.</param>
    public void InitBuff(string iconName, int buffNum, int addNum, bool isShowGray, bool isAdd) =>
        Show(iconName, TextOf("UI_Window_EditTeamScript_16", isAdd && addNum > 0 ? buffNum + addNum : buffNum), addNum, isShowGray);
}
