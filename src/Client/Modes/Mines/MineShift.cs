using Orvex.Net;

/// <summary>The work of a team in a mine.</summary>
public static class MineShift
{
    /// <summary>The team's record while it is out on a mine; else null.</summary>
    public static DMineTeamInfo? Of(int teamId) =>
        EditTeamNewModel.IsBusy(teamId) ? MineBattleModel.Instance.GetDMineTeamInfo(teamId) : null;

    /// <summary>The ore that it would bring home now.</summary>
    public static int Dug(DMineTeamInfo team)
    {
        var now = Math.Min(PlayerInfoModel.Instance.CurrentTimestampMiSecond, team.endTime);
        return team.storeNum + (int)MineRules.Dug(team.speed, now - team.storeNumTime);
    }

    public static bool MayCallBack(int teamId) => Of(teamId) != null && !MineBattleModel.Instance.IsMineWarCallBackSwitch;

    public static void AskCallBack(int teamId) =>
        Dialogs.Ask(
            "UI_Windows_Minewar_team_back_title",
            TextOf("UI_Windows_Minewar_team_back_desc"),
            "UI_Windows_Minewar_team_back_title",
            () => CallBack(teamId),
            "UI_Window_TwiceNotarize_08"
        );

    static void CallBack(int teamId)
    {
        // The shift may have ended while the question stood.
        if (Of(teamId) is not { } shift)
            return;
        Net.Send(new CSCallTeamBack { mineId = shift.mineId }, true);
        NotificationManager.Instance.Notify(ApplicationCMD.REFRESH_EDIT_TEAM);
    }
}
