using System.Collections;

/// <summary>Takes the player to where a task can be done, and lets the guide point there.</summary>
public static class GotoUtil
{
    /// <summary>The screen needs this long to settle before something on it can be pointed at.</summary>
    const float ArrivalSeconds = 0.15f;

    const int PointMainButton = GuideId.Guide_2000001;
    const int PointQuests = GuideId.Guide_2000011;
    const int PointForge = GuideId.Guide_2000031;
    const int PointTrainingCamp = GuideId.Guide_2000041;
    const int PointHero = GuideId.Guide_2000051;
    const int PointTalents = GuideId.ChapterGuideStartId + 1;

    static bool IsOnWayHome => JumpManager.Instance.ChangeToScreen == ScreenType.HOME_SCREEN;

    static bool IsAtHome => ScreenManager.IsOpen(ScreenType.HOME_SCREEN) && BlackTransitionsManager.Instance.State == TransitionsState.None;

    /// <param name="hideWindow">The window the player comes from.</param>
    /// <param name="guideId">The guide to start there; 0 for none.</param>
    /// <param name="neednum">How many buildings of the type the task wants.</param>
    /// <param name="info">The level that the task wants of such a building.</param>
    public static void GotoWindow(int hideWindow, eTurnToType turnToType, int[] paramList, int guideId, int neednum, int[] info)
    {
        WindowManager.HideWindow(hideWindow);
        switch (turnToType)
        {
            case eTurnToType.GridType:
                GoToPlot((eBuildingGrid)paramList[0]);
                break;
            case eTurnToType.BuildingType when GetBuildingId(paramList, out var lowest):
                GotoBuilding(lowest, (eBuildingType)paramList[0]);
                break;
            case eTurnToType.BuildingType when ConfBuildingClass.Get(paramList[0]) is { } missing:
                GoToPlot((eBuildingGrid)missing.build);
                break;
            case eTurnToType.BuildingTypeOrGridType when !GetBuildingsIsEnough(paramList, neednum):
                GoToPlot((eBuildingGrid)paramList[1]);
                break;
            case eTurnToType.BuildingTypeOrGridType when GetBuildingId(paramList, out var best, info[0]):
                GotoBuilding(best, (eBuildingType)paramList[0]);
                break;
            case eTurnToType.OpenWindow:
                GotoNormalWindow(paramList[0]);
                break;
            case eTurnToType.OpenAlliance:
                AllianceNotificationModel.Instance.ShowAllianceWindow();
                break;
            case eTurnToType.GotoLevel:
                JumpManager.Instance.Jump(eJumpType.MapS1Chapter);
                break;
            case eTurnToType.PointMainUIBtn when paramList[0] == 1:
                PointOrGo(PointMainButton, static () => JumpManager.Instance.EnterMapScreen(false, 0, false));
                break;
            case eTurnToType.PointMainUIBtn when paramList[0] == 2:
                PointQuestBtn();
                break;
            case eTurnToType.UpgradeHero:
                GotoUpgradedHero();
                break;
            case eTurnToType.GoMap:
                JumpManager.Instance.EnterMapScreen(false, 0, false);
                break;
        }
        var isGuided = guideId != 0 && GuideManager.Instance.SetAccwiz(guideId);
        if (!isGuided && guideId == PointTalents && !HasTalentedHero())
            Dialogs.Toast("UI_Window_talentgrid_select_hero_reason_under2");
    }

    /// <summary>The building of a type with the lowest level; 0 when the player has none.</summary>
    public static int GetBuildingId(eBuildingType type) =>
        HomeModel.Instance.GetBuildings(type).MinBy(static building => building.level)?.buildingId ?? 0;

    /// <summary>The best building of a type that is still below a level; 0 when there is none.</summary>
    public static int GetBuildingId(eBuildingType type, int limitLevel) =>
        HomeModel
            .Instance.GetBuildings(type)
            .Where(building => building.level < limitLevel)
            .MaxBy(static building => building.level)
            ?.buildingId
        ?? 0;

    /// <summary>The same for the parameters of a task, which begin with the type; false when there is none.</summary>
    public static bool GetBuildingId(int[] paramList, out int buildingId) => (buildingId = GetBuildingId((eBuildingType)paramList[0])) != 0;

    public static bool GetBuildingId(int[] paramList, out int buildingId, int limitLevel) =>
        (buildingId = GetBuildingId((eBuildingType)paramList[0], limitLevel)) != 0;

    public static bool GetBuildingsIsEnough(int[] paramList, int neednum) =>
        HomeModel.Instance.GetBuildings((eBuildingType)paramList[0]).Count >= neednum;

    /// <summary>A free plot of a kind; 0 when there is none.</summary>
    public static int GetGridId(eBuildingGrid grid) => HomeGridLockModel.Instance.GetCanBuildGrid(grid);

    /// <summary>To the best building of a type; without one, to where it can be built.</summary>
    public static void GoToBuildingOrPlot(eBuildingType type)
    {
        if (HomeModel.Instance.GetMaxLevelBuilding(type) != null)
            JumpManager.Instance.Jump(eJumpType.HomeBuilding, type);
        else
            GoToPlot((eBuildingGrid)ConfBuildingClass.Get((int)type)!.build);
    }

    /// <summary>To a free plot of a kind. Without one the player reads what brings more of them, and sees it.</summary>
    public static void GoToPlot(eBuildingGrid kind)
    {
        if (GetGridId(kind) is not 0 and var free)
        {
            GoToGrid(free);
        }
        else if (HomeGridLockModel.Instance.GetHeldGrid(kind) is not 0 and var held)
        {
            GoToGrid(held);
            TellAtHome("home_plot_held");
        }
        else
        {
            JumpManager.Instance.Jump(eJumpType.HomeBuilding, eBuildingType.Stronghold);
            TellAtHome("home_no_plot");
        }
    }

    /// <summary>A toast for a player who may still be on the way: it would fade before they have arrived.</summary>
    public static void TellAtHome([TextKey] string key, params object[] args)
    {
        RunTimer.Instance.StartRoutine(Tell());

        IEnumerator Tell()
        {
            yield return Wait.Until(static () => !IsOnWayHome || IsAtHome);
            if (IsAtHome)
                Dialogs.Toast(key, args);
        }
    }

    public static void GoToGrid(int gridId)
    {
        if (gridId == 0)
        {
            LogHub.Error("gridId==0!");
            return;
        }
        JumpManager.Instance.Jump(eJumpType.HomeGrid, gridId, false);
        Arrive(null);
    }

    public static void GotoBuilding(int buildingId, eBuildingType type)
    {
        if (buildingId == 0)
            return;
        JumpManager.Instance.Jump(eJumpType.HomeBuilding, buildingId);
        Arrive(
            type switch
            {
                eBuildingType.TrainingCamp => PointTrainingCamp,
                eBuildingType.Forge => PointForge,
                _ => null,
            }
        );
    }

    /// <summary>Opens a window; the raids only once the watchtower stands.</summary>
    public static void GotoNormalWindow(int windowId)
    {
        if (windowId != WindowType.WINDOW_RADIS || WatchtowerModel.WatchtowerValid)
            WindowManager.ShowWindow(windowId);
        else
            WatchtowerModel.TellMissing("outpost_unlock_title_002", "outpost_unlock_desc_002");
    }

    static void PointQuestBtn() => PointOrGo(PointQuests, WayToEvents.Enter);

    /// <summary>At home the player is shown the button that leads there. Elsewhere, and without guides, they are taken there.</summary>
    static void PointOrGo(int pointer, Action go)
    {
        if (!ScreenManager.IsOpen(ScreenType.HOME_SCREEN) || !GuideManager.Instance.SetAccwiz(pointer))
            go();
    }

    static void GotoUpgradedHero()
    {
        GuideManager.Instance.Remove(PointHero);
        WindowManager.ShowWindow(WindowType.WINDOW_HEROLIST);
        if (HasUpgradedHero())
            Arrive(PointHero);
    }

    static bool HasUpgradedHero() => HeroModel.Instance.GetAllValues().Any(static hero => hero.Dhero.rank > 0);

    static bool HasTalentedHero() => HeroModel.Instance.GetAllValues().Any(static hero => hero.HasTalents);

    /// <summary>Keeps touches away until the player has arrived, then lets the guide point at something.</summary>
    static void Arrive(int? pointer)
    {
        GuideManager.Instance.TransparentCover(true);
        EngineUtil.SetTimeOut(ArrivalSeconds, () =>
        {
            if (pointer is not { } step || !GuideManager.Instance.SetAccwiz(step))
                GuideManager.Instance.TransparentCover(false);
        });
    }
}
