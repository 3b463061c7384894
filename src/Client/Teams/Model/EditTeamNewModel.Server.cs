using Orvex.Net;

// Saving teams, and what the server answers.
public partial class EditTeamNewModel
{
    public void SCTeamUpdate(SCTeamUpdate? message)
    {
        if (message == null)
            return;
        message.teams.ForEach(TakeOver);
        SetHeroAndTroopTeamInfo();
        if (ApplicationModel.Instance.TeamAddSwitch)
            normalTeamList.AddRange(message.buyTeams.Except(normalTeamList).ToList());
        BuyTeamCount = normalTeamList.Count - INIT_TEAM_COUNT;
        if (message.mineTeams.Count > 0)
            mineWarTeamList = [.. message.mineTeams.Order()];
        TellChange();
    }

    /// <summary>Drops the bought teams when the server has closed the buying of teams.</summary>
    public void RefreshTeamAddData()
    {
        if (ApplicationModel.Instance.TeamAddSwitch || normalTeamList.Count <= INIT_TEAM_COUNT)
            return;
        normalTeamList = FirstTeams;
        foreach (var id in teamDict.Keys.Where(IsBuyTeam).ToList())
            teamDict.Remove(id);
    }

    /// <summary>Sends every working copy that differs from its team.</summary>
    /// <param name="defendTeamId">The team that is to defend the player, or 0.</param>
    public void CSSaveTeam(bool isDeleteEditTeamData, int defendTeamId)
    {
        if (defendTeamId < 1 && editTeamDict.Count == 0)
        {
            if (!isDeleteEditTeamData)
                NotificationManager.Instance.Notify(ApplicationCMD.EDITTEAM_CLOSE_UI);
            return;
        }
        var changed = editTeamDict
            .Values.Where(copy => copy.teamId != (int)TeamType.AllianceBattleAtkTeam && !copy.Equals(GetTeamData(copy.teamId)))
            .ToList();
        if (!ApplicationModel.Instance.TeamAddSwitch && changed.Exists(copy => IsBuyTeam(copy.teamId)))
        {
            ShowBuyingIsClosed();
            return;
        }
        var request = new CSSaveTeam();
        request.teams.AddRange(changed.ConvertAll(static copy => copy.SwitchProtoData()));
        if (defendTeamId > 0)
            request.defendTeam = defendTeamId;
        // The server doesn't know the first tutorial's heroes yet.
        if (GuideDataManager.IsUseLocalData)
            SCTeamUpdate(new() { teams = request.teams });
        else if (request.teams.Count > 0 || defendTeamId > 0)
            Net.Send(request, true);
        if (!isDeleteEditTeamData)
            return;
        // What was sent may be lost with the line: its copy stays until the server has it.
        foreach (var unchanged in editTeamDict.Keys.Except(changed.Select(static copy => copy.teamId)).ToList())
            editTeamDict.Remove(unchanged);
    }

    public void SCSaveTeam(SCSaveTeam message)
    {
        if (!message.result)
        {
            Dialogs.Toast("team_not_saved");
            return;
        }
        TempDefendTeamId = -1;
        AllianceModel.Instance.War.UpdateWarRedPoint();
        NotificationManager.Instance.Notify(ApplicationCMD.EDITTEAM_CLOSE_UI);
    }

    /// <summary>The player's changes of a team end when the team itself becomes another, and not when a new line only repeats it.</summary>
    void TakeOver(DTeam sent)
    {
        var before = new TeamData(GetTeamData(sent.teamType));
        var team = GetTeamData(sent.teamType);
        team.SetTeamInfo(sent);
        if (!team.Equals(before))
            editTeamDict.Remove(sent.teamType);
    }

    static void ShowBuyingIsClosed() => Dialogs.TellClosed(static () => WindowManager.HideWindow(WindowType.Window_EditTeam));
}
