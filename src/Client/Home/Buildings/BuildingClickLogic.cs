/*
 * Turns clicks on plots and buildings into one of two things: opening a window or ring, or, while
 * a building is being moved, a request to swap two buildings. A long press or START_RELOCATE
 * enters the moving mode, which isRelocate and relocateBuildingId hold. Sending the swap does not
 * end it; CANCLE_RELOCATE or RELOCATE_SUCESS does. The constructor subscribes to these
 * notifications, so Dispose has to be called when the object is given up.
 */
using Orvex.UI;

/// <summary>
/// What a click on a plot or a building does. While a building is being moved, a click on another one changes their places.
/// </summary>
public class BuildingClickLogic
{
    readonly BuildingMgr buildingMgr;
    bool isRelocate;
    /// <summary>
    /// Keeps its old value after a move, so it means something only while isRelocate is true.
    /// </summary>
    int relocateBuildingId;

    public BuildingClickLogic(BuildingMgr buildingMgr)
    {
        this.buildingMgr = buildingMgr;
        var bus = NotificationManager.Instance;
        bus.Add(ApplicationCMD.START_RELOCATE, StartRelocate);
        bus.Add(ApplicationCMD.CANCLE_RELOCATE, CancelRelocate);
        bus.Add(ApplicationCMD.RELOCATE_SUCESS, RelocateSucess);
    }

    public void Dispose()
    {
        var bus = NotificationManager.Instance;
        bus.Remove(ApplicationCMD.START_RELOCATE, StartRelocate);
        bus.Remove(ApplicationCMD.CANCLE_RELOCATE, CancelRelocate);
        bus.Remove(ApplicationCMD.RELOCATE_SUCESS, RelocateSucess);
    }

    /// <summary>An empty plot offers what can be built there; one with a building stands for it.</summary>
    public void ClickGrid(HomeGrid grid)
    {
        if (!HomeGridLockModel.Instance.IsUnlockGrid(grid.gridId))
            return;
        if (HomeModel.Instance.GetBuildingByGId(grid.gridId) is { } building)
        {
            ClickBuilding(building);
            return;
        }
        // A swap needs a building on both sides, so an empty plot does nothing during a move.
        if (isRelocate)
            return;
        SoundManager.Instance.PlaySound(SoundType.MUSIC_Click);
        WindowManager.ShowWindow(
            WindowType.Window_ConstrustList,
            new Window_ConstrustListScript.Param { eBuildingGrid = grid.gridType, BuildingId = grid.gridId }
        );
    }

    public void ClickBuilding(HomeBuilding view) => ClickBuilding(view.buildingData!);

    public void ClickBuilding(HomeBuildingData building)
    {
        // Tested before the moving mode, so a building whose type is not open cannot be picked for
        // a swap either.
        if (!building.CheckBuildingTypeOpen)
        {
            Dialogs.Toast("function_delay_open");
            return;
        }
        if (isRelocate)
        {
            // Clicking the moved building itself, or one that may not be moved, sends nothing and
            // leaves the mode on.
            if (building.IsRelocate && building.buildingId != relocateBuildingId)
                HomeModel.Instance.CSBuildingRelocate(relocateBuildingId, building.buildingId);
            return;
        }
        SoundManager.Instance.PlaySound(SoundType.MUSIC_Click);
        buildingMgr.LookBuild(building);
    }

    public void LongPressBuilding(HomeBuilding view)
    {
        if (!isRelocate && view.buildingData!.IsRelocate)
            StartRelocate(view.buildingData);
    }

    void StartRelocate(object? value)
    {
        // The notification carries a plain object; anything but a building's data is ignored.
        if (value is not HomeBuildingData building)
            return;
        isRelocate = true;
        relocateBuildingId = building.buildingId;
        WindowManager.ShowWindow(WindowType.Window_BuildingRelocate);
        buildingMgr.StartRelocate(building.buildingId);
    }

    void CancelRelocate(object? _)
    {
        isRelocate = false;
        buildingMgr.EndRelocate();
    }

    void RelocateSucess(object? value)
    {
        // Leaves the mode first, then passes on each building that came with the message.
        CancelRelocate(null);
        if (value is object?[] buildings)
            foreach (var building in buildings.OfType<HomeBuildingData>())
                buildingMgr.SetBuilding(building);
    }
}
