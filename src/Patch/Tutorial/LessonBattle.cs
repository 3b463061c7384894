namespace Hot_Project;

/// <summary>The end of a battle of the first tutorial: it may come at any of the battle's steps, and it may be a defeat.</summary>
static class LessonBattle
{
    /// <summary>The first step of the battle that is being fought; null outside one.</summary>
    static ConfGuideClient? entry;

    /// <summary>A battle that is over stays on the screen until the next one has loaded.</summary>
    static BattleModel? ended;

    public static bool IsRunning => BattleManager.Instance.IsInBattle && BattleManager.Instance.battleInfo != ended;

    /// <summary>Only the battle itself still calls the tutorial then.</summary>
    public static bool IsOver => entry != null && IsRunning && BattleManager.Instance.IsBattleEnd;

    public static bool IsPlayersTurn => IsRunning && BattleManager.Instance.canOperate();

    public static void Follow(ConfGuideClient step) => entry = step.IsBattleGuide == 1 ? entry ?? step : null;

    public static void Forget()
    {
        entry = null;
        ended = null;
    }

    public static void GoOn()
    {
        ended = BattleManager.Instance.battleInfo;
        if (!BattleServerModel.Instance.IsWin())
        {
            Repeat();
            return;
        }
        // The next step may be in a battle again.
        entry = null;
        Guide.GoTo(GuideManager.Instance.nowData!.returnId);
    }

    /// <summary>Marks the level as passed and shows what it has brought.</summary>
    public static void ShowResult(int levelId)
    {
        if (GuideOfflineManager.Instance.GetSCBattleResult(levelId) is { } result)
            SCBattleHandler.SetBattleResultData(result);
        else
            WorldMapModel.Instance.SetPassLevel(levelId);
        GuideDataManager.LevelEnd(levelId, ConfLevelInfo.Get(levelId)!.dropID);
        BattleExits.ShowScreen(false);
    }

    static void Repeat()
    {
        var level = GuideManager.Instance._toBattleLevelId = BattleServerModel.Instance.Start!.LevelId;
        Dialogs.Toast("guide_once_more");
        Guide.Begin(entry!.sn, hasArrived: true);
        ScreenManager.HideScreen(ScreenType.BATTLE_SCREEN);
        BattleServerModel.Instance.TakeTutorialLevel(level);
        BattleEntrance.Enter(null, failed: Show, open: Show);

        void Show() => GuideBattleCheck.ShowBattle(level);
    }
}
