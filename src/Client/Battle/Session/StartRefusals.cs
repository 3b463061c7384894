/// <summary>Tells the player why the server won't start a duel or a hunt.</summary>
public static class StartRefusals
{
    /// <summary>
    /// Codes 1 and 2 offer another opponent; any other code gets the general refusal.
    /// </summary>
    public static void TellOfDuel(int errorCode)
    {
        // Sent for every code, before the dialog. Declining to fight an ally sends the same
        // notification.
        NotificationManager.Instance.Notify(ApplicationCMD.PvpMatchSameAlliance);
        // The opponent is being raided by somebody else, or has put up a shield.
        if (errorCode is 1 or 2)
            Dialogs.Tell("raid_pleyer_error_title_001", TextOf("raid_pleyer_error_desc_002"), FindAnother, FindAnother);
        else
            Dialogs.Refused();

        // Passed for both of the dialog's callbacks, so either one asks for a new opponent.
        static void FindAnother() => NotificationManager.Instance.Notify(ApplicationCMD.PVP_RE_ROLL);
    }

    /// <summary>The opponent belongs to the player's own alliance.</summary>
    public static void AskAboutAlly(Action fight) =>
        WindowManager.ShowWindow(
            WindowType.Window_RedTwiceNotarize,
            new Window_RedTwiceNotarizeScript.Param
            {
                TitleID = TextOf("outpost_unlock_title_002"),
                InfoID = TextOf("raid_same_alliance_txt"),
                YesID = TextOf("block_player_panel_btn_002"),
                NoID = TextOf("block_player_panel_btn_001"),
                YesAc = fight,
                NoAc = static () => NotificationManager.Instance.Notify(ApplicationCMD.PvpMatchSameAlliance),
            }
        );

    public static void TellOfWar(int errorCode, bool isOtherVersion)
    {
        // The toast needs the defender's name. Without a current target or its name, even a
        // version mismatch falls through to the general message, and only that path logs the code.
        if (isOtherVersion && AllianceModel.Instance.CurAtkWarMemberInfo?.Name is { } defender)
        {
            Dialogs.Toast("alliance_war_diff_version_tips", PlayerText.Plain(defender));
            return;
        }

        LogHub.Info($"SCLeagueWarBattle errorCode: {errorCode}");
        Dialogs.Toast("alliance_war_attack_error_004");
    }

    /// <summary>
    /// Code 3 and every code not listed share TitanError3, so an unknown 7 still shows the player
    /// an error.
    /// </summary>
    public static void TellOfTitan(int errorCode) =>
        AllianceNotificationModel.Instance.ShowErrorTip(
            errorCode switch
            {
                1 => AllianceError.TitanError1,
                2 => AllianceError.TitanError2,
                4 => AllianceError.TitanError4,
                _ => AllianceError.TitanError3,
            }
        );
}
