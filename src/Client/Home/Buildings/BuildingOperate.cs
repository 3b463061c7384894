/*
 * Opens the ring of actions around a building and carries out the one that is picked. SetOperate
 * remembers the building's record and has ListOf choose the actions from its state, its production
 * and its type. The window calls OnClickAction with the choice, which works on the remembered
 * record: it sends a request, opens a window that needs parameters, or looks up a plain one in
 * WindowOf. HomeModel's operateBuildingData names the building while the ring is open and is
 * cleared when it closes.
 */
using Orvex.UI;

/// <summary>Offers what can be done with a building, in a ring around it, and does it.</summary>
public class BuildingOperate
{
    /// <summary>
    /// The record of the last SetOperate that got through; closing the ring does not reset it.
    /// </summary>
    HomeBuildingData? data;

    public void SetOperate(HomeBuilding building)
    {
        if (building == null || building.buildingData is not { } record)
            return;
        data = record;
        WindowManager.ShowWindow(
            WindowType.Window_BuildingOperate,
            new Window_BuildingOperate.Param
            {
                selectList = ListOf(record),
                clickAction = OnClickAction,
                closeAction = static _ => HomeModel.Instance.operateBuildingData = null,
                target = building.Transform,
                buildingData = record,
            }
        );
        // Set after ShowWindow, so a closeAction that ran during that call could not wipe the new
        // record.
        HomeModel.Instance.operateBuildingData = record;
    }

    static List<eBuildSelect> ListOf(HomeBuildingData data)
    {
        // A builder's job hides uses, upgrade and conversion. Only a watchtower being upgraded can
        // still be used; in another busy state it gets the short list too.
        if (data.IsBusy)
            return data is { State: eBuildingState.Upgrade, buildingType: eBuildingType.Watchtower }
                ? [eBuildSelect.Watchtower, eBuildSelect.Info, eBuildSelect.BuildingSpeedUp]
                : [eBuildSelect.Info, eBuildSelect.BuildingSpeedUp];

        var home = HomeModel.Instance;
        var tips = BuildingTipModel.Instance;
        var makes = tips.IsBusyFunction(data.buildingId);
        var isDone = tips.IsBalloon(data.buildingId);
        List<eBuildSelect> list = [eBuildSelect.Info, .. Uses(data)];
        // For these types, running production and finished goods both keep the upgrade away. A
        // forge at work lists Info, Forge, FunctionSpeedUp; with goods waiting and nothing
        // running, Info and Forge; with neither, Info, Forge and, if IsShowUpgrade agrees,
        // Upgrade.
        var isWorkshop =
            data.buildingType
            is eBuildingType.Forge
                or eBuildingType.HunterLodge
                or eBuildingType.TrainingCamp
                or eBuildingType.ArtifactFurnace;
        if (isWorkshop && makes)
            list.Add(eBuildSelect.FunctionSpeedUp);
        else if (!(isWorkshop && isDone) && home.IsShowUpgrade(data))
            list.Add(eBuildSelect.Upgrade);
        // Unlike the upgrade, conversion waits for production and finished goods in buildings of
        // every type. Rank 2 gives Convert2, any other rank Convert1; both open the same window.
        if (!makes && !isDone && home.IsShowConvert(data))
            list.Add(data.confBuildingClass!.buildingRank == 2 ? eBuildSelect.Convert2 : eBuildSelect.Convert1);
        return list;
    }

    /// <summary>
    /// The arms are tried in order, so Collect is reached only by types not named above it, and
    /// only while IsShowCollectBtn holds.
    /// </summary>
    static eBuildSelect[] Uses(HomeBuildingData data) =>
        data.buildingType switch
        {
            eBuildingType.Forge or eBuildingType.HunterLodge => [eBuildSelect.Forge],
            eBuildingType.TrainingCamp => [eBuildSelect.Train],
            eBuildingType.ArtifactFurnace => [eBuildSelect.ArtifactFurnace, eBuildSelect.ArtifactInventory],
            eBuildingType.Watchtower => [eBuildSelect.Watchtower],
            eBuildingType.Magic => [eBuildSelect.Troops],
            eBuildingType.College => ApplicationModel.Instance.Is_HeroDispatch_Open
                ? [eBuildSelect.TalentBreakUp, eBuildSelect.Talent, eBuildSelect.HeroDispatch]
                : [eBuildSelect.TalentBreakUp, eBuildSelect.Talent],
            _ when data is { IsResBuilding: true, IsShowCollectBtn: true } => [eBuildSelect.Collect],
            _ => [],
        };

    void OnClickAction(eBuildSelect action)
    {
        if (data == null)
            return;
        // Returns early, so the ring stays open behind the question about the price; the other
        // actions end by hiding it. Once timerEndTime has passed, no question is asked.
        if (action == eBuildSelect.BuildingSpeedUp)
        {
            BuildQueueModel.Instance.JumpCDTwiceNotariz(data.JumpCDGem, data.buildingId, data.timerEndTime);
            return;
        }
        if (action == eBuildSelect.Collect)
            HomeModel.Instance.CSCollectBuilding(data);
        else if (action == eBuildSelect.Info)
            WindowManager.ShowWindow(
                WindowType.Window_BuildingInfo,
                new Window_BuildingInfoScript.Param
                {
                    eBuildingType = data.buildingType,
                    ConfBuilding = data.config,
                    BuildingID = data.buildingId,
                }
            );
        else if (action == eBuildSelect.Upgrade)
            WindowManager.ShowWindow(
                WindowType.Window_BuildingUpGrade,
                new Window_BuildingUpGradeScript.Param
                {
                    eBuildingType = data.buildingType,
                    ConfBuilding = data.config,
                    BuildingID = data.buildingId,
                }
            );
        else if (WindowOf(action) is > 0 and var window)
            WindowManager.ShowWindow(window);
        WindowManager.HideWindow(WindowType.Window_BuildingOperate);
    }

    /// <summary>
    /// Gives 0 for an action without an entry here, and the caller then opens no window.
    /// </summary>
    static int WindowOf(eBuildSelect action) =>
        action switch
        {
            eBuildSelect.Convert1 or eBuildSelect.Convert2 => WindowType.Window_BuildingConvert,
            eBuildSelect.Train => WindowType.Window_BuildTrain,
            eBuildSelect.Forge => WindowType.Window_BuildCraft,
            eBuildSelect.Watchtower => WindowType.Window_WatchTower,
            eBuildSelect.Troops => WindowType.Window_TroopList,
            eBuildSelect.TalentBreakUp => WindowType.Window_HeroBreakUp,
            eBuildSelect.Talent => WindowType.WINDOW_HEROLIST,
            eBuildSelect.ArtifactFurnace => WindowType.Window_BuildFurnace,
            eBuildSelect.ArtifactInventory => WindowType.Window_ArtifactInventory,
            eBuildSelect.HeroDispatch => WindowType.Window_HeroDispatch,
            _ => 0,
        };
}
