/// <summary>The teams of the mine war in their editor.</summary>
public class EditTeamMineWarScrollList : TeamPager
{
    /// <summary>
    /// Page 0 shows this id and each later page the next one.
    /// </summary>
    public const int MineWarFirstTeamId = (int)TeamType.MineWarFirstTeam;

    public static int TeamCount => EditTeamNewModel.Instance.mineWarTeamList.Count;

    public static int CurSnapTeamId => EditTeamNewModel.Instance.curMineWarSelectId;

    protected override int FirstId => MineWarFirstTeamId;

    protected override int Count => TeamCount;

    /// <summary>
    /// TeamPager.Show reads this each time, so dragging needs two teams or more.
    /// </summary>
    protected override bool Scrolls => TeamCount > 1;
}
