using System.Collections;

/// <summary>The ways from a finished level of the campaign back to its map.</summary>
public static class LevelExits
{
    /// <summary>Whether a video may give the energy of a lost level back.</summary>
    public static bool OffersEnergyBack =>
        ApplicationModel.Instance is { isAdAbTestSeeAd: true, OpenZephAd: true } switches
        && switches.GetSwitch(SwitchConstants.AD_PVE_FAILURE_ENERGY_FUNC_CLOSE) == "0"
        && !AdModel.Instance.IsUsedUp(AdType.Pve, ConfConstants.Int("AD_RETURN_ENERGY_DAILYLIMIT", absent: 10));

    /// <summary>One of the campaign's maps shows already, as after a sweep.</summary>
    public static bool IsOnMap =>
        ScreenManager.IsOpen(ScreenType.SELECT_GATE)
        || ScreenManager.IsOpen(ScreenType.SELECT_GATE_S2)
        || ScreenManager.IsOpen(ScreenType.SELECT_GATE_S3);

    /// <summary>To the level's chapter, or to the whole map when the chapter is done.</summary>
    /// <param name="arrived">Opens what the player is to be told there.</param>
    public static void BackToMap(int levelId, Action? arrived = null)
    {
        var map = WorldMapModel.Instance;
        var level = map.GetLevelInfo(levelId);
        if (level != null && map.GetChapterInfo(level.ChapterId)?.IsLastLevel(level.Index) != true)
        {
            BackToChapter(level.ChapterId, arrived);
            return;
        }
        ResetMapHud();
        map.RefreshWorldMapPoint();
        JumpManager.Instance.EnterMapScreen(false, 0, false);
        arrived?.Invoke();
    }

    /// <summary>Back to the chapter, or home from a fight for its land, with a word on how to get stronger.</summary>
    public static void GiveUp(int levelId)
    {
        WindowManager.HideWindow(WindowType.Window_BattleResult);
        var level = ConfLevelInfo.Get(levelId);
        if (level?.plotBattle != 1)
        {
            BackToChapter(level?.chapter ?? 1, Advise);
            return;
        }
        BattleExits.GoHome();
        RunTimer.Instance.StartRoutine(AwaitMap(ScreenType.HOME_SCREEN, Advise));
    }

    /// <summary>The bars that a chapter's list had pushed aside come back.</summary>
    public static void ResetMapHud()
    {
        NotificationManager.Instance.Notify(ApplicationCMD.ShowChapterLevelInfo_MainUITween, false, true);
        NotificationManager.Instance.Notify(ApplicationCMD.MainUiUpdate, false);
    }

    static void Advise() =>
        Dialogs.Ask(
            "defeated_panel_title_001",
            TextOf("defeated_panel_desc_001"),
            "UI_Window_HeroListScript_07",
            static () => WindowManager.ShowWindow(WindowType.WINDOW_HEROLIST, windowLevel: 2),
            "defeated_panel_btn_001",
            static () => WindowManager.ShowWindow(WindowType.Window_Summon)
        );

    static void BackToChapter(int chapterId, Action? arrived)
    {
        JumpManager.Instance.JumpMapChapter(chapterId);
        if (arrived != null)
            RunTimer.Instance.StartRoutine(AwaitMap(ScreenManager.CurrentScreen, arrived));
    }

    // A map opens its chapter's window when it has loaded, and that closes every window that is open by then.
    static IEnumerator AwaitMap(int map, Action arrived)
    {
        yield return Wait.Until(() => HasLeft() || (ScreenManager.IsOpen(map) && !IsChapterOnItsWay()));
        if (!HasLeft())
            arrived();

        bool HasLeft() => ScreenManager.CurrentScreen != map;

        static bool IsChapterOnItsWay() =>
            WindowManager.IsActive(WindowType.Window_ChapterInfo) && !WindowManager.IsOpen(WindowType.Window_ChapterInfo);
    }
}
