using static AllianceError;

/// <summary>Tells the player what happened with the alliance.</summary>
public class AllianceNotificationModel : Singleton<AllianceNotificationModel>
{
    const int Joined = 1;
    const int Removed = 2;
    const int LeaderRecalled = 3;
    const int NewNotice = 4;
    const int LeftWar = 5;

    /// <summary>A notice with one button.</summary>
    /// <param name="info">As it is shown.</param>
    public static void Tell(string info) =>
        CommonUtil.ShowAllianceTwiceNotarizeOneOK(TextOf("player_info_panel_desc_005"), info, "UI_Window_HeroLevelUpResult_04", null);

    /// <summary>A question that can be cancelled.</summary>
    /// <param name="info">As it is shown.</param>
    public static void Ask(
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

    /// <summary>What the player has to write anew is told in a dialog, all else in a toast.</summary>
    public static void ShowError(AllianceError error)
    {
        if (error is >= ForbiddenName and <= ForbiddenLetter)
            Tell(WordsOf(error));
        else if (error != None)
            TipManager.ShowErrorTip(WordsOf(error));
    }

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

    /// <summary>Shows the server's notice at once where the player looks at the alliance; else it waits for him at home.</summary>
    public void OnNotice(SCLeagueNotice notice)
    {
        if (notice.type == NewNotice)
        {
            AllianceNoticeMarks.Changed(isNew: true);
            return;
        }
        if (notice.type == Joined)
            Welcome(notice);
        else if (notice.type == Removed)
            NotificationManager.Instance.Notify(ApplicationCMD.ALLIANCE_LEAVE, notice);

        // Only the newest is still true.
        MessageQueueManager.Instance.RemoveMessage(MessageQueueType.AllianceJoin);
        if (WindowManager.CurrentWindow == (notice.type == Joined ? WindowType.Window_AllianceInfo : WindowType.Window_Alliance))
            ShowAllianceTwiceNotarize(notice);
        else
            MessageQueueManager.Instance.AddMessage(MessageQueueType.AllianceJoin, true, notice);
    }

    /// <summary>Shows the alliance's notice about the player; anything else is ignored.</summary>
    public void ShowAllianceTwiceNotarize(object? data)
    {
        if (data is not SCLeagueNotice notice)
            return;
        var isMember = AllianceModel.Instance.HasLeague;
        string Name(int index) => PlayerText.Plain(notice.@params.ElementAtOrDefault(index));
        switch (notice.type)
        {
            case Joined when isMember:
                TellOver(
                    WindowType.Window_Alliance,
                    new Window_AllianceScript.Param(Window_AllianceScript.MenuType.Members),
                    TextOf("alliance_join_completion_desc_001", Name(0))
                );
                break;
            case Removed:
                TellOver(WindowType.Window_AllianceCreated, notice, TextOf("alliance_kick_panel_desc_002", Name(0), Name(1)));
                break;
            case LeaderRecalled:
                Tell(TextOf("alliance_recall_panel_desc_002", Name(0)));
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
        DataCollectionManager.Instance.AllianceDataCollection();
        NotificationManager.Instance.Notify(ApplicationCMD.CheckMainUIFunctionBtnOpen);
        NotificationManager.Instance.Notify(ApplicationCMD.ALLIANCE_JOIN_COMPLETE, notice);
    }

    static string WordsOf(AllianceError error) =>
        TextOf(
            error switch
            {
                AlreadyMember => "alliance_join_error_tips_004",
                ForbiddenName => "alliance_name_erroe_desc_002",
                NameTaken => "alliance_name_erroe_desc_003",
                ForbiddenDescription => "alliance_description_erroe_desc_001",
                ForbiddenNotice => "alliance_setting_featured_error_001",
                Closed => "Function_close_text_tips",
                ForbiddenLetter => "alliance_join_message_erroe_desc_001",
                AllianceGone => "alliance_join_error_tips_003",
                AllianceFull => "alliance_join_error_tips_002",
                TooFewTrophies => "alliance_join_error_tips_001",
                AlreadyAsked => "alliance_request_join_tips_003",
                NoMoreLetters => "alliance_request_join_tips_004",
                NotMember => "alliance_operation_error_tips_001",
                NoRight => "without_permission_tips_001",
                Kicked => "alliance_kick_tips_001",
                Promoted => "alliance_promote_tips_001",
                Demoted => "alliance_demote_tips_001",
                Recalled => "alliance_recall_tips_001",
                MemberGone => "alliance_meaber_error_tips_001",
                EnoughCoLeaders => "alliance_promote_error_tips_001",
                LeadHandedOver => "alliance_transfer_tips_001",
                CannotAccept => "alliance_accept_error_tips_001",
                LetterGone => "alliance_application_error_001",
                JoinedTooRecently => "alliance_recall_panel_desc_003",
                RecalledAlready => "alliance_recall_error_tips_002",
                LeaderNotAway => "alliance_recall_error_tips_001",
                _ => throw new ArgumentOutOfRangeException(nameof(error)),
            }
        );
}
