/// <summary>The normal teams in the team editor.</summary>
public class EditTeamScrollListSet : TeamPager
{
    public static int TeamCount => EditTeamNewModel.NormalTeamList.Count;

    public static bool IsTeamShowPoint => TeamCount <= TeamPoints.MostDots;

    protected override int FirstId => (int)TeamType.NormalTeam;

    protected override int Count => TeamCount;

    /// <summary>
    /// Read at each Show: a list that is already on screen keeps its setting until it is shown
    /// again.
    /// </summary>
    protected override bool Scrolls => !GuideManager.Instance.IsGuide;
}
