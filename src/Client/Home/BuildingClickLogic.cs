using Orvex.UI;

/// <summary>What a click on a plot or a building does.</summary>
public class BuildingClickLogic(BuildingMgr buildingMgr)
{
    /// <summary>An empty plot offers what can be built there; one with a building stands for it.</summary>
    public void ClickGrid(HomeGrid grid)
    {
        if (!buildingMgr.IsOpen(grid.gridId))
            return;
        if (HomeModel.Instance.GetBuildingByGId(grid.gridId) is { } building)
        {
            ClickBuilding(building);
            return;
        }
        SoundManager.Instance.PlaySound(SoundType.MUSIC_Click);
        WindowManager.ShowWindow(WindowType.Window_ConstrustList, new Window_ConstrustListScript.Param { eBuildingGrid = grid.gridType, BuildingId = grid.gridId });
    }

    public void ClickBuilding(HomeBuilding view) => ClickBuilding(view.buildingData!);

    public void ClickBuilding(HomeBuildingData building)
    {
        if (!building.CheckBuildingTypeOpen)
        {
            TipManager.ShowErrorTip("function_delay_open", isKey: true);
            return;
        }
        SoundManager.Instance.PlaySound(SoundType.MUSIC_Click);
        buildingMgr.LookBuild(building);
    }
}
