// The ways on. Other windows take this one's place on the way, so each works from the kept result.
public partial class Window_BattleResultScript
{
    const int LeftEvent = 5;

    static JumpManager Jumps => JumpManager.Instance;

    static GuideManager Guide => GuideManager.Instance;

    /// <summary>
    /// During a guide the step runs at once, inside this call; otherwise it is handed to the
    /// level-up window to run.
    /// </summary>
    static void AfterLevelUp(Action step)
    {
        if (Guide.IsGuide)
            step();
        else
            Window_PlayerLevelUpScript.GoOnAfter(step);
    }

    /// <summary>
    /// Both answers lead home: the confirming one to the training camp, the cancelling one to a
    /// house or storage grid. The second is enabled only when the home model finds such a target.
    /// </summary>
    static void OfferMoreBeds()
    {
        var home = HomeModel.Instance;
        WindowManager.ShowWindow(
            WindowType.Window_TwiceNotarize2,
            new Window_TwiceNotarize2Script.Param
            {
                TitleID = "house_full_title_001",
                InfoID = "house_full_desc_001",
                NotarizeID = "house_full_btn_002",
                NotarizeAc = () => GoHome(static () => GotoUtil.GoToBuildingOrPlot(eBuildingType.TrainingCamp)),
                CancelID = "house_full_btn_001",
                CancelAc = () => GoHome(() => home.JumpUpgradableBuildingOrGrid(eBuildingType.House, eBuildingGrid.Storage)),
                IsCancelEnable = home.CheckJumpUpgradableBuildingOrGrid(eBuildingType.House, eBuildingGrid.Storage),
            }
        );

        static void GoHome(Action jump)
        {
            WindowManager.HideWindow(WindowType.Window_TwiceNotarize2);
            jump();
            NotificationManager.Instance.Notify(ApplicationCMD.Reset_MainUI);
        }
    }

    /// <summary>
    /// Four guide steps leave by ways of their own. A story level goes straight home only outside a
    /// guide; during one it takes the common way through doNext, like other levels.
    /// </summary>
    void onHandleNext()
    {
        if (Guide.Id is GuideId.Guide_300005 or GuideId.Guide_340003)
            LeaveForTutorial(static () => Jumps.EnterMapScreen(false, 0, false));
        else if (Guide.Id is GuideId.Guide_380005 or GuideId.Guide_250004)
            LeaveForTutorial(BattleExits.GoHome);
        else if (IsStoryLevel && !Guide.IsGuide)
            CloseAndRun(BattleExits.GoHome);
        else
        {
            // During a guide doNext has already run, and called closeUI, when the event is told,
            // so TellTutorial relies on param outliving the close.
            AfterLevelUp(doNext);
            TellTutorial(LeftEvent);
        }
    }

    void LeaveForTutorial(Action leave)
    {
        CloseAndRun(leave);
        Guide.Next();
        LevelExits.ResetMapHud();
    }

    void onHandleQuestNext() =>
        AfterLevelUp(() =>
        {
            // A missing level row or quest only skips the plot; the return to the event follows in
            // either case.
            if (ConfActiveInfo.Get(param.MissonID) is { } level)
                QuestMapModel.Instance.GetQuestInfo(param.Id)?.PlayEndPlot(level.difficult, null);
            BackToEvent();
        });

    void doNext()
    {
        closeUI();
        // Arrive is meant for the map: it runs at once when the map is there already, and
        // otherwise as the callback of BackToMap.
        if (LevelExits.IsOnMap)
            Arrive();
        else
            LevelExits.BackToMap(param.MissonID, Arrive);
    }

    void Arrive()
    {
        // confLevelInfo is null for an event, so only a won campaign level passes on its endDrama.
        if (param.IsWin && confLevelInfo is { } level)
            Guide.SetAccwiz(level.endDrama);
        // Asked after SetAccwiz, so a guide that is running by then holds the offer back.
        if (PlayerModel.Instance.IsPeopleMax && !Guide.IsGuide)
            OfferMoreBeds();
    }

    void onHandleReplay() => AfterLevelUp(doReplay);

    /// <summary>
    /// The remembered copy has IsShowEffect off: when the window is opened with it, initUI returns
    /// early and the rewards are not presented a second time. The current param stays as it is.
    /// </summary>
    void doReplay() =>
        WindowMemoryManager.ShowWindow(
            Id,
            param with
            {
                IsShowEffect = false,
            },
            WindowType.Window_EditTeam,
            new Window_EditTeam.Param(OpenEditTeamType.FromBattleResult, param.MissonID, EditTeamNewModel.Instance.LastPveAttackTeamId)
        );

    /// <summary>
    /// Only the campaign knows the energy offer. An event goes straight back to its quest map, and
    /// a campaign level without the offer is given up at once.
    /// </summary>
    void onHandleGiveUp()
    {
        if (!IsCampaign)
            BackToEvent();
        else if (LevelExits.OffersEnergyBack)
            WindowManager.ShowWindow(WindowType.Window_PveGiveUpAd, new Window_PveGiveUpAd.Param { Id = param.MissonID });
        else
            LevelExits.GiveUp(param.MissonID);
    }

    void BackToEvent() => CloseAndRun(() => Jumps.Jump(eJumpType.QuestMap, param.Id, param.MissonID, false));
}
