/*
 * Offers a button for each season's map and jumps there when it is pressed. Shown is worked out
 * from the navigator's current screen on each call, so no copy of it has to be kept up to date.
 * Refresh uses it to show the bar and mark a button, Enter to ignore a press on the map already
 * there. A season counts as closed while the model has no current chapter for it.
 */
namespace Hot_Project;

/// <summary>The way from one season's map to another. A map that isn't open yet says what opens it.</summary>
sealed class SeasonSwitch : HudPart
{
    const float ClosedAlpha = 0.55f;

    readonly Transform bar;
    readonly SceneObject dusk;

    public SeasonSwitch(UIView hud)
    {
        bar = hud.Bind<Transform>("Rect_Seasons");
        dusk = hud.Bind<SceneObject>("Dusk");
        foreach (var season in Enum.GetValues<Season>())
            ButtonOf(season).onEnableClick.Add(() => Enter(season));
        events.Add(ApplicationCMD.S3_STAGE_CLOSE, Refresh);
        events.Add(ApplicationCMD.MainUiUpdate, Refresh);
        events.Add(ApplicationCMD.OPEN_HOME_SCHOOL, static () => JumpManager.Instance.EnterHomeScreen(isMask: true, isHideAllWindow: true));
    }

    /// <summary>The season whose map shows; null on any other screen.</summary>
    public static Season? Shown =>
        ScreenManager.Navigator?.CurrentWindow switch
        {
            ScreenType.SELECT_GATE => Season.S1,
            ScreenType.SELECT_GATE_S2 => Season.S2,
            ScreenType.SELECT_GATE_S3 => Season.S3,
            _ => null,
        };

    /// <summary>
    /// StepAside reads this too, to bring the HUD back.
    /// </summary>
    public static bool IsWholeMap => Shown != null && Model.CurWorldMapState == WorldMapState.WorldMap;

    static WorldMapModel Model => WorldMapModel.Instance;

    public override void Refresh()
    {
        bar.SceneObject.SetActive(IsWholeMap);
        dusk.SetActive(IsWholeMap);
        ButtonOf(Season.S3).SceneObject.SetActive(!ApplicationModel.Instance.S3_STAGE_CLOSE);
        foreach (var season in Enum.GetValues<Season>())
        {
            // Away from the maps Shown is null, which equals no season, so no button is marked.
            ButtonOf(season).Transform.Bind<SceneObject>("Chosen").SetActive(season == Shown);
            ButtonOf(season).GetComponent<CanvasGroup>()!.Alpha = Model.GetCurChapterInfo((int)season) == null ? ClosedAlpha : 1;
        }
    }

    static void Enter(Season season)
    {
        if (season == Shown)
            return;
        if (Model.GetCurChapterInfo((int)season) == null)
        {
            // The first chapter stands for the season, so the season needs at least one chapter,
            // and that one an opener to name.
            var first = Model.GetChapterInfo(Model.GetWorldMapData((int)season)!.ChapterIds[0])!;
            Dialogs.Toast("season_closed", first.Opener!.Name);
            return;
        }
        // The flag and the notice go out before the jump starts.
        Model.IsMapSwitch = true;
        NotificationManager.Instance.Notify(ApplicationCMD.ChangeSeasonTween);
        var jumps = JumpManager.Instance;
        _ = season switch
        {
            Season.S1 => jumps.EnterMapS1Screen(true, 0, false, true),
            Season.S2 => jumps.EnterMapS2Screen(true, 0, false),
            _ => jumps.EnterMapS3Screen(true, 0, false),
        };
    }

    /// <summary>
    /// The bar's children must stand in the order of the Season values, counted from 1: the value 3
    /// takes the child at index 2.
    /// </summary>
    GameButton ButtonOf(Season season) => bar.Children[(int)season - 1].GetComponent<GameButton>()!;
}
