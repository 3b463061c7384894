// Leading the player to where they can make more of a kind of building.
public partial class HomeModel
{
    /// <summary>Whether a building of the type can be improved, or another one can be built on a free plot of that kind.</summary>
    public bool CheckJumpUpgradableBuildingOrGrid(eBuildingType type, eBuildingGrid gridType) =>
        GetUpgradableBuilding(type) != null
        || StrongholdLevelForNext(type) <= StrongholdLevel && HomeGridLockModel.Instance.GetCanBuildGrid(gridType) >= 1;

    public void JumpUpgradableBuildingOrGrid(eBuildingType type, eBuildingGrid gridType) =>
        JumpUpgradableBuildingOrGrid2(GetUpgradableBuilding(type), gridType);

    /// <summary>Takes the camera to the building; without one, to a free plot of that kind.</summary>
    public void JumpUpgradableBuildingOrGrid2(HomeBuildingData? building, eBuildingGrid gridType)
    {
        if (building != null)
            JumpManager.Instance.Jump(eJumpType.HomeBuilding, building.buildingId);
        else
            GotoUtil.GoToPlot(gridType);
    }
}
