/// <summary>The ways from a finished level of the campaign back to its map.</summary>
public static class LevelExits
{
    /// <summary>Whether a video may give the energy of a lost level back.</summary>
    public static bool OffersEnergyBack =>
        ApplicationModel.Instance is { isAdAbTestSeeAd: true, OpenZephAd: true } switches
        && switches.GetSwitch(SwitchConstants.AD_PVE_FAILURE_ENERGY_FUNC_CLOSE) == "0"
        && !AdModel.Instance.IsUsedUp(AdType.Pve, ConfConstants.Int("AD_RETURN_ENERGY_DAILYLIMIT", absent: 10));

    /// <summary>To the level's chapter, or to the whole map when the chapter is done.</summary>
    public static void BackToMap(int levelId)
    {
        var map = WorldMapModel.Instance;
        var level = map.GetLevelInfo(levelId);
        if (level != null && map.GetChapterInfo(level.ChapterId)?.IsLastLevel(level.Index) != true)
        {
            JumpManager.Instance.JumpMapChapter(level.ChapterId);
            return;
        }

        ResetMapHud();
        map.RefreshWorldMapPoint();
        JumpManager.Instance.EnterMapScreen(false, 0, false);
    }

    /// <summary>Back to the chapter, with a word on how to get stronger.</summary>
    public static void GiveUp(int levelId)
    {
        WindowManager.HideWindow(WindowType.Window_BattleResult);
        JumpManager.Instance.JumpMapChapter(ConfLevelInfo.Get(levelId)?.chapter ?? 1);
        Dialogs.Ask(
            "defeated_panel_title_001",
            TextOf("defeated_panel_desc_001"),
            "UI_Window_HeroListScript_07",
            static () => WindowManager.ShowWindow(WindowType.WINDOW_HEROLIST, windowLevel: 2),
            "defeated_panel_btn_001",
            static () => WindowManager.ShowWindow(WindowType.Window_Summon)
        );
    }

    /// <summary>The bars that a chapter's list had pushed aside come back.</summary>
    public static void ResetMapHud()
    {
        NotificationManager.Instance.Notify(ApplicationCMD.ShowChapterLevelInfo_MainUITween, false, true);
        NotificationManager.Instance.Notify(ApplicationCMD.MainUiUpdate, false);
    }
}
