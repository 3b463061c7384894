/// <summary>Where the player goes from the battle's screen: to the window of his result, or back to where the battle began.</summary>
public static class BattleExits
{
    /// <summary>The level whose victory the marketing counts.</summary>
    const int CountedLevel = 10206;

    static JumpManager Jumps => JumpManager.Instance;

    static bool IsFled => BattleManager.Instance.isFledBattle;

    public static void GoHome() => Jumps.EnterHomeScreen(false, true);

    /// <summary>The player has fled, and doesn't wait for the server's answer; only the tower shows it to him.</summary>
    public static void FreeBattle(BattleStart start)
    {
        switch (start.Type)
        {
            case BattleType.STAGE_LEVEL when ConfLevelInfo.Get(start.LevelId) is { plotBattle: 1 } && !GuideManager.Instance.IsForceGuide:
                GoHome();
                break;
            case BattleType.STAGE_LEVEL:
                BackToChapter(start.LevelId);
                break;
            case BattleType.PVP:
                ScreenManager.HideScreen(ScreenType.BATTLE_SCREEN);
                WindowManager.ShowWindow(WindowType.Window_PvpBattleResult, new PvpResultData { isLoading = true });
                break;
            case BattleType.MINE_BATTLE:
                BackToMines();
                break;
            case BattleType.ALLIANCE_TITAN:
                BackFromTitan();
                break;
            case BattleType.ALLIANCE_BATTLE:
                BackToWar();
                break;
            case BattleType.QUEST_ACTIVITY_LEVEL or BattleType.NEWBIE_BATTLE:
                BackToEvent(EventOf(start.Type, start.ActivitySn), start.LevelId);
                break;
            case BattleType.QUEST_MONTH_RACE:
                BackToRace(start);
                break;
        }
    }

    /// <param name="isFirst">A level of the campaign has been won for the first time.</param>
    public static void ShowResult(SCBattleResult reply, bool isFirst)
    {
        switch (reply.battleType)
        {
            case BattleType.STAGE_LEVEL when IsFled:
                BackToChapter((int)reply.targetId);
                break;
            case BattleType.STAGE_LEVEL:
                ShowLevelResult(reply, isFirst);
                break;
            case BattleType.PVP:
                if (reply is { win: true, pvpBattleType: (int)PvpBattleType.PvpStage })
                    WorldMapModel.Instance.CheckStoryResDownload();

                ScreenManager.HideScreen(ScreenType.BATTLE_SCREEN);
                ShowDuelResult(reply);
                break;
            case BattleType.MINE_BATTLE:
                MineBattleModel.Instance.mineBattleType = (MineBattleType)reply.pvpBattleType;
                ScreenManager.HideScreen(ScreenType.BATTLE_SCREEN);
                WindowManager.ShowWindow(WindowType.Window_MineBattleResult, MineResultData.Of(reply));
                break;
            case BattleType.ALLIANCE_TITAN:
                ShowTitanResult(reply);
                break;
            case BattleType.ALLIANCE_BATTLE:
                BackToWar();
                break;
            case BattleType.QUEST_ACTIVITY_LEVEL or BattleType.NEWBIE_BATTLE:
                ShowEventResult(reply);
                break;
            case BattleType.QUEST_MONTH_RACE:
                ShowScore(reply, QuestMainType.MonthRace, WindowType.Window_MonthRaceResult);
                break;
            case BattleType.QUEST_BABYLONTOWER:
                ShowScore(reply, QuestMainType.BabylonTower, WindowType.Window_BabylonTowerResult);
                break;
        }
    }

    /// <summary>After a flight the window is open already and waits for it.</summary>
    public static void ShowDuelResult(SCBattleResult reply)
    {
        if (WindowManager.IsOpen(WindowType.Window_PvpBattleResult))
            NotificationManager.Instance.Notify(ApplicationCMD.UPDATE_PVP_RESULT, PvpResultData.Of(reply));
        else
            WindowManager.ShowWindow(WindowType.Window_PvpBattleResult, PvpResultData.Of(reply));
    }

    /// <summary>The screen stays open under a result window, as a revival shows it again.</summary>
    public static void ShowScreen(bool isShown) => ScreenManager.GetScreen(ScreenType.BATTLE_SCREEN)?.ViewRoot?.SetActive(isShown);

    static void ShowLevelResult(SCBattleResult reply, bool isFirst)
    {
        if (reply.win)
            WorldMapModel.Instance.CheckStoryResDownload();

        var guide = GuideManager.Instance;
        if (!guide.IsLocalGuideBattle)
        {
            WindowManager.ShowWindow(
                WindowType.Window_BattleResult,
                BattleResultData.Of(reply) with
                {
                    watchVideoReward = reply.watchVideoReward,
                    IsFirst = isFirst,
                }
            );
            if (reply is { win: true, targetId: CountedLevel })
                SDKManager.Instance?.SendSDKTrackGameEvent("custom_pve", "pass_map_1_5", "1");
        }

        ShowScreen(false);
        if (guide.IsGuide)
            guide.Next();
    }

    static void ShowEventResult(SCBattleResult reply)
    {
        var quest = EventOf(reply.battleType, reply.activitySn);
        if (quest == null || IsFled)
        {
            BackToEvent(quest, (int)reply.targetId);
            return;
        }

        WindowManager.ShowWindow(WindowType.Window_BattleResult, BattleResultData.Of(reply) with { Id = quest.Id });
        ShowScreen(false);
    }

    static void ShowScore(SCBattleResult reply, QuestMainType kind, int window)
    {
        if (QuestMapModel.Instance.GetQuestInfo(reply.activitySn) is not { } quest || quest.MainType != kind)
        {
            LeaveEndedEvent();
            return;
        }

        WindowManager.ShowWindow(window, ScoreResultData.Of(reply, quest));
        ShowScreen(false);
    }

    static void ShowTitanResult(SCBattleResult reply)
    {
        if (!IsFled && AllianceModel.Instance.HasLeague)
        {
            AllianceModel.Instance.Hunt.SetAllianceTitanBattleResult(reply);
            AllianceNotificationModel.Instance.ShowAllianceTitanHuntResult();
        }

        BackFromTitan();
    }

    /// <summary>Null when it is over, or is none with a list of levels.</summary>
    static QuestInfo? EventOf(int battleType, int activitySn)
    {
        var quests = QuestMapModel.Instance;
        var quest = quests.GetQuestInfo(battleType == BattleType.NEWBIE_BATTLE ? quests.NewbieQuestId : activitySn);
        return quest is { HasLevelList: true } ? quest : null;
    }

    static void BackToChapter(int levelId) => Jumps.JumpMapChapter(WorldMapModel.Instance.GetLevelInfo(levelId)?.ChapterId ?? 0);

    static void BackToEvent(QuestInfo? quest, int levelId)
    {
        if (quest == null)
            LeaveEndedEvent();
        else
            Jumps.Jump(eJumpType.QuestMap, quest.Id, levelId, false);
    }

    /// <summary>The server pays for a battle that began in time, but the event's windows are gone.</summary>
    static void LeaveEndedEvent()
    {
        GoHome();
        Dialogs.Tell("event_quest_error_title_1", TextOf("event_ended_in_battle"));
    }

    static void BackToRace(BattleStart start)
    {
        if (QuestMapModel.Instance.GetQuestInfo(start.ActivitySn) is not { MainType: QuestMainType.MonthRace } race)
        {
            LeaveEndedEvent();
            return;
        }

        Jumps.EnterQuestScreen(false, 0, 0, false);
        WindowManager.ShowWindow(WindowType.Window_MonthRaceInfo, race);
        MessageQueueManager.Instance.CheckMessageQueue(MessageQueueType.MonthRacePassReward);
    }

    static void BackToMines()
    {
        var mines = MineBattleModel.Instance;
        mines.RequestMineInfo(mines.mineListCurPage, needToFirst: false, isWait: true, battleRequestData: true);
        if (mines.IsMineWarSwitch)
            GoHome();
        else
            Jumps.EnterQuestMineBattleScreen(false, true, mines.mineBattleType == MineBattleType.MineLog ? 1 : 2, false);
    }

    static void BackFromTitan()
    {
        if (AllianceModel.Instance.TitanBackScreenId == ScreenType.SELECT_GATE)
            Jumps.EnterMapS1Screen(false, 0, false, false);
        else
            Jumps.EnterHomeScreen(false, false);
    }

    static void BackToWar()
    {
        if (AllianceModel.Instance.HasLeague)
            ScreenManager.ShowScreen(
                ScreenType.SCREEN_ALLIANCE_WAR,
                new Screen_AllianceWarMap.Param(AllianceModel.Instance.WarBackScreenId, IsBattle: true)
            );
        else
            GoHome();
    }
}
