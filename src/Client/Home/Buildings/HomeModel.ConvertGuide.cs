// Leads the player to make a furnace of their forge.
public partial class HomeModel
{
    const int ConvertibleForgeLevel = 5;

    /// <summary>The next ring of a forge shows the guide, also if the player has seen it.</summary>
    public bool forceConvertAccwiz { get; set; }

    /// <summary>The first forge that has nothing to do.</summary>
    public HomeBuildingData? HasConvrtBuilding() => GetBuildings(eBuildingType.Forge).Find(IsUnused);

    /// <summary>Starts the guide if it is due and nothing else goes on.</summary>
    public bool CheckConvertAccwiz()
    {
        var guide = GuideManager.Instance;
        var isDue =
            ApplicationModel.Instance.ConvertSwitch
            && ArtifactModel.Instance.IsOpen
            && !guide.IsGuide
            && ScreenManager.IsOpen(ScreenType.HOME_SCREEN)
            && WindowManager.CurrentWindow < 0
            && !guide.IsCompleteAccwiz(GuideId.Guide_1090005);
        if (!isDue || HasConvrtBuilding() is not { } forge || !guide.SetAccwiz(GuideId.Guide_1090005))
            return false;
        JumpManager.Instance.Jump(eJumpType.HomeBuilding, forge.buildingId);
        return true;
    }

    /// <summary>Goes to the forge that is best fit to be converted, or to what stands in the place of one.</summary>
    public void SkipToConvertFoge()
    {
        var forges = GetBuildings(eBuildingType.Forge);
        if ((forges.Find(static forge => forge.level >= ConvertibleForgeLevel && IsUnused(forge)) ?? forges.FirstOrDefault()) is { } best)
        {
            forceConvertAccwiz = true;
            JumpManager.Instance.Jump(eJumpType.HomeBuilding, best.buildingId);
        }
        else if (GetBuildingCount(eBuildingType.HunterLodge) > 0)
        {
            JumpManager.Instance.Jump(eJumpType.HomeBuilding, eBuildingType.HunterLodge);
            Dialogs.Toast("forge_is_lodge");
        }
        else
        {
            GoToPlot(eBuildingGrid.Other);
        }
    }

    static bool IsUnused(HomeBuildingData building) =>
        !building.IsBusy
        && !BuildingTipModel.Instance.IsBalloon(building.buildingId)
        && !BuildingTipModel.Instance.IsBusyFunction(building.buildingId);
}
