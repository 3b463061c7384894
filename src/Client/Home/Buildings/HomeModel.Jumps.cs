// Leading the player to where they can make more of a kind of building.
public partial class HomeModel
{
    /// <summary>Whether a building of the type can be improved, or a plot of that kind is free.</summary>
    public bool CheckJumpUpgradableBuildingOrGrid(eBuildingType type, eBuildingGrid gridType) =>
        GetUpgradableBuilding(type) != null || HomeGridLockModel.Instance.GetCanBuildGrid(gridType) >= 1;

    public void JumpUpgradableBuildingOrGrid(eBuildingType type, eBuildingGrid gridType) =>
        JumpUpgradableBuildingOrGrid2(GetUpgradableBuilding(type), gridType);

    /// <summary>Takes the camera to the building; without one, to a free plot of that kind.</summary>
    public void JumpUpgradableBuildingOrGrid2(HomeBuildingData? building, eBuildingGrid gridType)
    {
        if (building != null)
            JumpManager.Instance.Jump(eJumpType.HomeBuilding, building.buildingId);
        else
            GoToPlot(gridType);
    }

    /// <summary>Takes the camera to a free plot of that kind. Without one the player reads what brings more of them, and sees it.</summary>
    public void GoToPlot(eBuildingGrid gridType)
    {
        var land = HomeGridLockModel.Instance;
        var jumps = JumpManager.Instance;
        if (land.GetCanBuildGrid(gridType) is > 0 and var free)
        {
            jumps.Jump(eJumpType.HomeGrid, free, true);
        }
        else if (land.GetHeldGrid(gridType) is > 0 and var held)
        {
            jumps.Jump(eJumpType.HomeGrid, held, true);
            Dialogs.Toast("home_plot_held");
        }
        else
        {
            jumps.Jump(eJumpType.HomeBuilding, eBuildingType.Stronghold);
            Dialogs.Toast("home_no_plot");
        }
    }
}
