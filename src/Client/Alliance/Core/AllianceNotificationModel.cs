/// <summary>Tells the player what happened with the alliance.</summary>
public class AllianceNotificationModel : Singleton<AllianceNotificationModel>
{
    const int Joined = 1;
    const int Removed = 2;
    const int LeaderRecalled = 3;
    const int LeftWar = 5;

    /// <summary>Opens the player's alliance, or the choice of one. Beginners are told when it opens.</summary>
    /// <param name="data">What the window for the choice gets.</param>
    public void ShowAllianceWindow(object? data = null)
    {
        var need = ConfGameFunction.Get("alliance")?.needLevel ?? 1;
        if (PlayerModel.Instance.Level < need)
            Tell("alliance_unlock_panel_desc_001", need);
        else if (AllianceModel.Instance.HasLeague)
            WindowManager.ShowWindow(WindowType.Window_Alliance);
        else
            WindowManager.ShowWindow(WindowType.Window_AllianceCreated, data);
    }

    /// <summary>Shows the alliance's notice about the player; anything else is ignored.</summary>
    public void ShowAllianceTwiceNotarize(object? data)
    {
        if (data is not SCLeagueNotice notice)
            return;
        var names = notice.@params;
        var first = names is { Count: > 0 } ? names[0] : "";
        switch (notice.type)
        {
            case Joined:
                Tell("alliance_join_completion_desc_001", first);
                break;
            case Removed:
                Tell("alliance_kick_panel_desc_002", names is { Count: > 1 } ? [names[0], names[1]] : ["", ""]);
                break;
            case LeaderRecalled:
                Tell("alliance_recall_panel_desc_002", first);
                break;
            case LeftWar:
                WindowManager.ShowWindow(
                    WindowType.Window_RedTwiceNotarize,
                    new Window_RedTwiceNotarizeScript.Param
                    {
                        TitleID = TextOf("alliance_war_out_tips_title"),
                        InfoID = TextOf("alliance_war_out_tips_desc_002"),
                        YesID = TextOf("alliance_setting_panel_btn_001"),
                        NoID = TextOf("UI_Window_TwiceNotarize_04"),
                    }
                );
                break;
        }
    }

    static void Tell(string key, params object[] names) =>
        CommonUtil.ShowAllianceTwiceNotarizeOneOK(
            TextOf("player_info_panel_desc_005"),
            TextOf(key, names),
            "UI_Window_HeroLevelUpResult_04",
            null
        );
}
