/// <summary>A war that is declared, and the way to its battlefield.</summary>
public class AllianceWarItemScript2 : WarPageRow
{
    public WarTug tug = null!;
    public WarClock Rect_Time = null!;

    /// <summary>The player only watches.</summary>
    public SceneObject Rect_Participate = null!;

    /// <summary>The defence has free places.</summary>
    public SceneObject Rect_Empty = null!;
    public GameButton GameButton_Battlefield = null!;

    public override void SetData(AllianceWarInfo war)
    {
        // OwnParty carries the alliance's present name and banner, while the enemy's come from the
        // war's own record.
        tug.Show(war.OwnParty, war.EnemyWarButtleInfo.Party);
        Rect_Participate.SetActive(war.Spectator);
        Rect_Empty.SetActive(war.LacksDefence);
        base.SetData(war);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        AllianceModel.OnWarTap(GameButton_Battlefield, static () =>
            ScreenManager.ShowScreen(
                ScreenType.SCREEN_ALLIANCE_WAR,
                new Screen_AllianceWarMap.Param(ScreenManager.CurrentScreen, IsBattle: false)
            )
        );
    }

    /// <summary>
    /// BattleBefore counts to the start and a raging war to its end. Anything else gets the finish
    /// title, also a BattleBegan whose EndTime has passed while the next stage is still to come;
    /// WarClock then writes its processing text instead of a time.
    /// </summary>
    protected override void SetEndTime(AllianceWarInfo war) =>
        Rect_Time.Show(
            war.WarStage == AllianceWarStage.BattleBefore ? TextOf("alliance_war_start_in")
                : war.IsRaging ? TextOf("alliance_war_end_in")
                : TextOf("alliance_war_finish"),
            war
        );
}
