/// <summary>Tells the player what happened with the alliance.</summary>
public class AllianceNotificationModel : Singleton<AllianceNotificationModel>
{
    /// <summary>In the order of <see cref="AllianceError"/>, from its 1 on.</summary>
    static readonly string[] errorKeys =
    [
        "alliance_join_error_tips_004",
        "alliance_name_erroe_desc_002",
        "alliance_name_erroe_desc_003",
        "alliance_description_erroe_desc_001",
        "alliance_setting_featured_error_001",
        "Function_close_text_tips",
        "alliance_join_message_erroe_desc_001",
        "titan_active_close_txt",
        "titan_active_open_txt",
        "request_refused",
        "alliance_kick_txt",
        "alliance_join_error_tips_003",
        "alliance_join_error_tips_002",
        "alliance_join_error_tips_001",
        "alliance_request_join_tips_003",
        "alliance_request_join_tips_004",
        "alliance_operation_error_tips_001",
        "without_permission_tips_001",
        "alliance_kick_tips_001",
        "alliance_promote_tips_001",
        "alliance_demote_tips_001",
        "alliance_recall_tips_001",
        "alliance_meaber_error_tips_001",
        "alliance_promote_error_tips_001",
        "alliance_transfer_tips_001",
        "alliance_accept_tips_001",
        "alliance_accept_error_tips_001",
        "alliance_reject_tips_001",
        "alliance_accept_error_tips_001",
        "alliance_application_error_001",
        "alliance_transfer_error_tips_001",
        "alliance_recall_panel_desc_003",
        "alliance_recall_error_tips_002",
        "alliance_recall_error_tips_001",
    ];

    /// <summary>A notice under the usual title.</summary>
    /// <param name="info">As it is shown.</param>
    public static void Tell(string info) =>
        CommonUtil.ShowAllianceTwiceNotarizeOneOK(TextOf("player_info_panel_desc_005"), info, "UI_Window_HeroLevelUpResult_04", null);

    /// <summary>A question under the usual title that can be cancelled.</summary>
    /// <param name="info">As it is shown.</param>
    public static void ShowAllianceTwiceNotarizeOneTwoButton(
        string info,
        [TextKey] string yesKey,
        Action yes,
        OpenAllianceTwiceNotarizeType buttons = OpenAllianceTwiceNotarizeType.TwoButton
    ) =>
        WindowManager.ShowWindow(
            WindowType.Window_AllianceTwiceNotarize,
            new Window_AllianceTwiceNotarizeScript.Param
            {
                OpenType = buttons,
                TitleID = TextOf("player_info_panel_desc_005"),
                InfoID = info,
                NotarizeID = yesKey,
                NotarizeAc = yes,
                BlueID = yesKey,
                BlueAc = yes,
                CancelID = "UI_Window_TwiceNotarize_04",
            }
        );

    /// <summary>Opens a window and tells over it. One that is still loading would close the notice when it appears.</summary>
    public static void TellOver(int window, object? data, string info)
    {
        if (!WindowManager.IsOpen(window))
            WindowManager.ShowWindow(window, data);
        var waiting = new Subscriptions();
        waiting.EachFrame(() =>
        {
            var isOpen = WindowManager.IsOpen(window);
            if (!isOpen && WindowManager.IsActive(window))
                return;
            waiting.Dispose();
            Tell(info);
        });
    }

    /// <summary>Tells what waits for home. A frame later: the notice that has opened a window is off the queue then.</summary>
    public static void TellWhatWaits() =>
        EngineUtil.SetFrameOut(1, static () => MessageQueueManager.Instance.CheckMessageQueue(MessageQueueType.AllianceJoin));

    public void ShowErrorTwiceNotarize(AllianceError error) => Tell(WordsOf(error));

    public void ShowErrorTip(AllianceError error) => TipManager.ShowErrorTip(WordsOf(error));

    /// <summary>What the player's attack has done.</summary>
    public void ShowAllianceTitanHuntResult() => WindowManager.ShowWindow(WindowType.Window_AllianceTitanHuntResult);

    /// <summary>How the hunt has ended; it waits at home.</summary>
    public void ShowAllianceTitanHuntResults() => MessageQueueManager.Instance.AddMessage(MessageQueueType.AllianceTitanHuntResults, true);

    /// <summary>Opens the player's alliance, or the choice of one. Beginners are told when it opens.</summary>
    /// <param name="data">What the window for the choice gets.</param>
    public void ShowAllianceWindow(object? data = null)
    {
        var model = AllianceModel.Instance;
        if (!model.IsOpenAlliance)
            Tell(TextOf("alliance_unlock_panel_desc_001", model.GetOpenAllianceNeedLevel()));
        else if (model.HasLeague)
            Window_AllianceScript.Open(Window_AllianceScript.MenuType.Members);
        else
            WindowManager.ShowWindow(WindowType.Window_AllianceCreated, data);
    }

    /// <summary>Shows the server's notice at once where the player looks at the alliance; else it waits at home.</summary>
    public void OnNotice(SCLeagueNotice notice)
    {
        if (notice.type == (int)AllianceNotice.NewNotice)
        {
            AllianceNoticeMarks.Changed(isNew: true);
            return;
        }
        if (notice.type == (int)AllianceNotice.Joined)
            Welcome(notice);
        else if (notice.type == (int)AllianceNotice.SentAway)
            NotificationManager.Instance.Notify(ApplicationCMD.ALLIANCE_LEAVE, notice);

        // Only the newest is still true.
        MessageQueueManager.Instance.RemoveMessage(MessageQueueType.AllianceJoin);
        if (
            WindowManager.CurrentWindow
            == (notice.type == (int)AllianceNotice.Joined ? WindowType.Window_AllianceInfo : WindowType.Window_Alliance)
        )
            ShowAllianceTwiceNotarize(notice);
        else
            MessageQueueManager.Instance.AddMessage(MessageQueueType.AllianceJoin, true, notice);
    }

    /// <summary>Shows the alliance's notice about the player, if it is still so; anything else is ignored.</summary>
    public void ShowAllianceTwiceNotarize(object? data)
    {
        if (data is not SCLeagueNotice notice)
            return;
        var isMember = AllianceModel.Instance.HasLeague;
        string Name(int index) => PlayerText.Plain(notice.@params.ElementAtOrDefault(index));
        switch ((AllianceNotice)notice.type)
        {
            case AllianceNotice.Joined when isMember:
                TellOver(
                    WindowType.Window_Alliance,
                    new Window_AllianceScript.Param(Window_AllianceScript.MenuType.Members),
                    TextOf("alliance_join_completion_desc_001", Name(0))
                );
                break;
            case AllianceNotice.SentAway when !isMember:
                TellOver(WindowType.Window_AllianceCreated, notice, TextOf("alliance_kick_panel_desc_002", Name(0), Name(1)));
                break;
            case AllianceNotice.LeaderRecalled when isMember:
                Tell(TextOf("alliance_recall_panel_desc_002", Name(0)));
                break;
            case AllianceNotice.LeftOutOfWar when isMember:
                WindowManager.ShowWindow(
                    WindowType.Window_RedTwiceNotarize,
                    new Window_RedTwiceNotarizeScript.Param
                    {
                        TitleID = TextOf("alliance_war_out_tips_title"),
                        InfoID = TextOf("alliance_war_out_tips_desc_002"),
                        YesID = TextOf("alliance_setting_panel_btn_001"),
                        NoID = TextOf("UI_Window_TwiceNotarize_04"),
                        YesAc = static () => Window_AllianceScript.Open(Window_AllianceScript.MenuType.War),
                    }
                );
                break;
        }
    }

    static void Welcome(SCLeagueNotice notice)
    {
        // The way back from another alliance's page must not lead a member to the choice of one.
        WindowMemoryManager.Forget(WindowType.Window_AllianceInfo);
        if (ScreenManager.IsActive(ScreenType.HOME_SCREEN) || ScreenManager.IsActive(ScreenType.SELECT_GATE))
            DataCollectionManager.Instance.AllianceDataCollection();
        NotificationManager.Instance.Notify(ApplicationCMD.CheckMainUIFunctionBtnOpen);
        NotificationManager.Instance.Notify(ApplicationCMD.ALLIANCE_JOIN_COMPLETE, notice);
    }

    /// <summary>A refusal without words of its own gets the general ones.</summary>
    static string WordsOf(AllianceError error) => TextOf(errorKeys.ElementAtOrDefault((int)error - 1) ?? "request_refused");
}
