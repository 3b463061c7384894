/// <summary>What a team is asked before it fights.</summary>
public static class TeamCheck
{
    /// <summary>Goes on with a team that has a hero. One that leaves a place empty for no reason is spoken of once.</summary>
    /// <param name="choose">Lets the player fill the place.</param>
    public static void Before(TeamData team, Action fight, Action choose)
    {
        if (team.TeamHeroIsEmpty())
            Dialogs.Tell("team_empty_panel_title_001", TextOf("team_empty_panel_desc_001"));
        else if (EditTeamNewModel.Instance.AsksAboutRoom(team.teamId))
            Dialogs.Ask("team_room_title", TextOf("team_room_question"), "team_room_choose", choose, "hero_full_btn_001", fight);
        else
            fight();
    }
}
