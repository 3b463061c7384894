/// <summary>The wait for an enemy, in which the defence can be put together.</summary>
public class AllianceWarItemScript1 : WarPageRow
{
    public Text Text_MatchmakingIn = null!;
    public SceneObject Rect_MatchmakingProgress = null!;
    public SceneObject Rect_NextWar = null!;
    public GameButton GameButton_DefenseTeam = null!;

    public override void SetData(AllianceWarInfo war)
    {
        // A closed war feature overrides whatever stage the record holds, so neither matching view
        // shows and Rect_NextWar takes their place.
        var stage = Model.IsWarClose ? AllianceWarStage.Close : war.WarStage;
        Text_MatchmakingIn.SceneObject.SetActive(stage == AllianceWarStage.MatchBefore);
        Rect_MatchmakingProgress.SetActive(stage == AllianceWarStage.Matching);
        // Covers the stages that the two lines above leave out, so one of the three views is on at
        // a time.
        Rect_NextWar.SetActive(stage is not (AllianceWarStage.MatchBefore or AllianceWarStage.Matching));
        // The base sets the switch and then calls SetEndTime below.
        base.SetData(war);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        AllianceModel.OnWarTap(GameButton_DefenseTeam, static () =>
            WindowMemoryManager.ShowWindow(
                WindowType.Window_Alliance,
                new Window_AllianceScript.Param(Window_AllianceScript.MenuType.War),
                WindowType.Window_EditTeamAllianceWar,
                Window_EditTeamAllianceWar.Param.Defence
            )
        );
    }

    /// <summary>
    /// The countdown of WarPageRow calls this too, so the text is also written while it is hidden.
    /// Past the end it stays at zero seconds.
    /// </summary>
    protected override void SetEndTime(AllianceWarInfo war) =>
        Text_MatchmakingIn.SetI18N("alliance_war_matching_in", TimeHelper.ToTimeText4(AllianceWarInfo.SecondsUntil(war.EndTime)));
}
