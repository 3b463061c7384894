// Leads the player to make a furnace of their forge.
public partial class HomeModel
{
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

    /// <summary>
    /// Goes to the forge that is best fit to be a furnace, and tells what keeps it from that; without a forge to what stands in its place.
    /// </summary>
    public void SkipToConvertFoge()
    {
        var neededLevel = GetConfConvertBuilding(eBuildingType.Forge, (int)eBuildingType.ArtifactFurnace)!.convertNeedLevel;
        var forges = GetBuildings(eBuildingType.Forge);
        if (forges.Find(IsBecomingFurnace) is { } future)
        {
            JumpManager.Instance.Jump(eJumpType.HomeBuilding, future.buildingId);
        }
        else if (forges.MaxBy(forge => (forge.level >= neededLevel && IsUnused(forge), forge.level)) is { } best)
        {
            forceConvertAccwiz = true;
            JumpManager.Instance.Jump(eJumpType.HomeBuilding, best.buildingId);
            if (best.level < neededLevel)
                GotoUtil.TellAtHome("forge_too_low", neededLevel);
            else if (!IsUnused(best))
                GotoUtil.TellAtHome("forge_at_work");
        }
        else if (GetBuildingCount(eBuildingType.HunterLodge) > 0)
        {
            JumpManager.Instance.Jump(eJumpType.HomeBuilding, eBuildingType.HunterLodge);
            GotoUtil.TellAtHome("forge_is_lodge");
        }
        else
        {
            GotoUtil.GoToPlot(eBuildingGrid.Other);
        }
    }

    bool IsBecomingFurnace(HomeBuildingData forge) => GetConversionOf(forge)?.convertList == (int)eBuildingType.ArtifactFurnace;

    static bool IsUnused(HomeBuildingData building) =>
        !building.IsBusy
        && !BuildingTipModel.Instance.IsBalloon(building.buildingId)
        && !BuildingTipModel.Instance.IsBusyFunction(building.buildingId);
}
