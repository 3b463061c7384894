/// <summary>
/// What a click on a plot or a building does. While a building is being moved, a click on another one changes their places.
/// </summary>
public class BuildingClickLogic
{
    /// <summary>
    /// At this guide step a click on an empty plot opens no list of buildings.
    /// </summary>
    const int PlotsAreShut = GuideId.Guide_SUMMONUI;

    readonly BuildingMgr buildingMgr;
    bool isRelocate;
    /// <summary>
    /// Has a meaning only while isRelocate is true; it isn't reset afterwards.
    /// </summary>
    int relocateBuildingId;

    /// <summary>
    /// The BuildingMgr calls this from its own constructor, so it is only stored here and not yet
    /// used. The subscriptions end when the caller disposes whileOpen.
    /// </summary>
    public BuildingClickLogic(BuildingMgr buildingMgr, Subscriptions whileOpen)
    {
        this.buildingMgr = buildingMgr;
        whileOpen.Add(ApplicationCMD.START_RELOCATE, StartRelocate);
        whileOpen.Add(ApplicationCMD.CANCLE_RELOCATE, CancelRelocate);
        whileOpen.Add(ApplicationCMD.RELOCATE_SUCESS, RelocateSucess);
    }

    /// <summary>An empty plot offers what can be built there; one with a building stands for it.</summary>
    public void ClickGrid(HomeGrid grid)
    {
        // Also true for a plot without configuration, so such a click gets the same toast.
        if (HomeGridMonsterModel.Instance.IsZombieGrid(grid.gridId))
        {
            LogHub.Info("格子上面有僵尸");
            Dialogs.Toast("home_plot_held");
            return;
        }
        if (!HomeGridLockModel.Instance.IsUnlockGrid(grid.gridId))
            return;
        if (HomeModel.Instance.GetBuildingByGId(grid.gridId) is { } building)
        {
            ClickBuilding(building);
            return;
        }
        // A building can only change places with another building, so empty plots stay quiet
        // during a move.
        if (isRelocate || GuideManager.Instance.Id == PlotsAreShut)
            return;
        SoundManager.Instance.PlaySound(SoundType.MUSIC_Click);
        Window_ConstrustListScript.Open(new() { eBuildingGrid = grid.gridType, BuildingId = grid.gridId });
    }

    public void ClickBuilding(HomeBuilding view) => ClickBuilding(view.buildingData!);

    public void ClickBuilding(HomeBuildingData building)
    {
        if (!building.CheckBuildingTypeOpen)
        {
            Dialogs.Toast("function_delay_open");
            return;
        }
        if (isRelocate)
        {
            // This only sends the request; the move ends when RELOCATE_SUCESS arrives. While
            // building 5 is moved, a click on 5 does nothing, and a click on a movable 8 asks to
            // swap 5 and 8.
            if (building.IsRelocate && building.buildingId != relocateBuildingId)
                HomeModel.Instance.CSBuildingRelocate(relocateBuildingId, building.buildingId);
            return;
        }
        SoundManager.Instance.PlaySound(SoundType.MUSIC_Click);
        // Either tip answering true stops the click here. The lock tip is asked only if the close
        // tip answered false.
        if (
            building.buildingType == eBuildingType.College
            && (TalentModel.Instance.TalentCloseTip() || TalentModel.Instance.TalentLockTip())
        )
            return;
        buildingMgr.LookBuild(building);
    }

    public void LongPressBuilding(HomeBuilding view)
    {
        // A long press during a move is ignored, so it can't replace the chosen building.
        if (!isRelocate && view.buildingData!.IsRelocate)
            StartRelocate(view.buildingData);
    }

    void StartRelocate(object? value)
    {
        // The event's value is untyped; anything but a building is ignored.
        if (value is not HomeBuildingData building)
            return;
        isRelocate = true;
        relocateBuildingId = building.buildingId;
        WindowManager.ShowWindow(WindowType.Window_BuildingRelocate);
        buildingMgr.StartRelocate(building.buildingId);
    }

    void CancelRelocate()
    {
        isRelocate = false;
        buildingMgr.EndRelocate();
    }

    void RelocateSucess(object? value)
    {
        // The move ends first, which dims the lit buildings. SetBuilding then puts each one on the
        // plot its data now names.
        CancelRelocate();
        if (value is object?[] buildings)
            foreach (var building in buildings.OfType<HomeBuildingData>())
                buildingMgr.SetBuilding(building);
    }
}
