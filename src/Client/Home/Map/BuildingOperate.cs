/// <summary>Offers what can be done with a building, in a ring around it, and does it.</summary>
public class BuildingOperate(BuildingMgr buildingMgr)
{
    /// <summary>
    /// A null building, or one without data, returns before anything is hidden, so a ring that is
    /// already open stays as it is.
    /// </summary>
    public void SetOperate(HomeBuilding building)
    {
        if (building == null || building.buildingData is not { } data)
            return;
        var home = HomeModel.Instance;
        // The ring of another building must end first, or that building would stay lit.
        WindowManager.HideWindow(WindowType.Window_BuildingOperate);
        // The list is built before the window opens because the guide check below needs to know
        // whether Convert1 is on offer.
        var list = ListOf(data);
        if (data.buildingType == eBuildingType.Forge && list.Contains(eBuildSelect.Convert1))
            OfferConvertGuide();
        Window_BuildingOperate.Open(
            new()
            {
                selectList = list,
                clickAction = action => OnClickAction(action, data),
                closeAction = EndOperate,
                target = building.Transform,
                buildingData = data,
            }
        );
        // EndOperate sets this to null, so it may be assigned only after the old ring has been
        // hidden; earlier, closing that ring would wipe the new value.
        home.operateBuildingData = data;
        // OfferConvertGuide reads this flag, so it is cleared after that call. It lasts for one
        // ring, whichever building that ring belongs to.
        home.forceConvertAccwiz = false;
        buildingMgr.SetBuildingBright(data.buildingId, true);
    }

    /// <summary>
    /// Does nothing while a guide is running. Otherwise forceConvertAccwiz picks between forcing
    /// the guide and merely setting it, so SetOperate must call this before it clears the flag.
    /// </summary>
    static void OfferConvertGuide()
    {
        var guide = GuideManager.Instance;
        if (guide.IsGuide)
            return;
        if (HomeModel.Instance.forceConvertAccwiz)
            guide.ForceAccwize(GuideId.Guide_1090005);
        else
            guide.SetAccwiz(GuideId.Guide_1090005);
    }

    /// <summary>
    /// Builds the ring's entries in order: Info, the uses of the building type, then a speed-up or
    /// upgrade, then a conversion. An idle Forge of rank 2 that may upgrade and convert gives Info,
    /// Forge, Upgrade, Convert2.
    /// </summary>
    static List<eBuildSelect> ListOf(HomeBuildingData data)
    {
        // A busy building offers no upgrade, conversion or use, only Info and the speed-up of its
        // job. The exception is a Watchtower being upgraded, whose own window stays within reach.
        if (data.IsBusy)
            return data is { State: eBuildingState.Upgrade, buildingType: eBuildingType.Watchtower }
                ? [eBuildSelect.Watchtower, eBuildSelect.Info, eBuildSelect.BuildingSpeedUp]
                : [eBuildSelect.Info, eBuildSelect.BuildingSpeedUp];

        var home = HomeModel.Instance;
        var tips = BuildingTipModel.Instance;
        var makes = tips.IsBusyFunction(data.buildingId);
        var isDone = tips.IsBalloon(data.buildingId);
        List<eBuildSelect> list = [eBuildSelect.Info, .. Uses(data)];
        var isWorkshop = WorkshopModel.Of(data.buildingType) != null;
        // A workshop that is making something gets a speed-up in place of Upgrade, and one whose
        // balloon is up gets neither. For other buildings these two states don't hold back
        // Upgrade.
        if (isWorkshop && makes)
            list.Add(eBuildSelect.FunctionSpeedUp);
        else if (!(isWorkshop && isDone) && home.IsShowUpgrade(data))
            list.Add(eBuildSelect.Upgrade);
        // Stricter than Upgrade: work in progress or a waiting balloon rules out conversion for
        // every type. Rank 2 leads to Convert2 and any other rank to Convert1. IsShowConvert may
        // be true only for data that has a confBuildingClass.
        if (!makes && !isDone && home.IsShowConvert(data))
            list.Add(data.confBuildingClass!.buildingRank == 2 ? eBuildSelect.Convert2 : eBuildSelect.Convert1);
        return list;
    }

    /// <summary>
    /// The arms are tried from the top, so Collect is reached only by types not named above it, and
    /// only while their collect button is due.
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

    /// <summary>
    /// Cases that end in break go on to advance the guide and close the ring; a return skips both.
    /// </summary>
    static void OnClickAction(eBuildSelect action, HomeBuildingData data)
    {
        switch (action)
        {
            case eBuildSelect.BuildingSpeedUp:
                // When CheckReleaseMsg returns true the click is dropped. The ring stays open
                // either way.
                if (!GuideMsgIntercept.CheckReleaseMsg())
                    BuildQueueModel.Instance.JumpCDTwiceNotariz(data.JumpCDGem, data.buildingId, data.timerEndTime);
                return;
            case eBuildSelect.Collect:
                HomeModel.Instance.CSCollectBuilding(data);
                break;
            case eBuildSelect.Train or eBuildSelect.Forge or eBuildSelect.ArtifactFurnace:
                WorkshopModel.Of(data.buildingType)?.OpenWindow(data.buildingId);
                break;
            // The two guarded cases must stand before the plain FunctionSpeedUp, which takes every
            // remaining building type as a craft.
            case eBuildSelect.FunctionSpeedUp when data.buildingType == eBuildingType.TrainingCamp:
                TrainModel.Instance.CSCompleteTrain(data.buildingId);
                break;
            case eBuildSelect.FunctionSpeedUp when data.buildingType == eBuildingType.ArtifactFurnace:
                FurnaceModel.Instance.CSCompleteFurnace(data.buildingId);
                break;
            case eBuildSelect.FunctionSpeedUp:
                CraftModel.Instance.CSCompleteCraft(data.buildingId);
                break;
            case eBuildSelect.Info:
                Window_BuildingInfoScript.Open(data);
                break;
            case eBuildSelect.Upgrade:
                Window_BuildingUpGradeScript.Open(data);
                break;
            case eBuildSelect.Convert1 or eBuildSelect.Convert2:
                Window_BuildingConvertScript.Open(data);
                break;
            case eBuildSelect.Talent:
                Window_HeroListScript.Open(OnClickHeroType.ShowTalent);
                break;
            // Catches actions that do nothing but open a window. An action unknown to WindowOf
            // yields 0, matches no case and just closes the ring.
            case var _ when WindowOf(action) is > 0 and var window:
                WindowManager.ShowWindow(window);
                break;
        }
        // Only these actions count as a step of a running guide; Info or Collect, for instance,
        // leave it where it is.
        var isGuideStep =
            action is eBuildSelect.Convert1 or eBuildSelect.Convert2 or eBuildSelect.Upgrade or eBuildSelect.Train or eBuildSelect.Forge;
        if (isGuideStep && GuideManager.Instance.IsGuide)
            GuideManager.Instance.Next();
        WindowManager.HideWindow(WindowType.Window_BuildingOperate);
    }

    /// <summary>
    /// 0 means that the action has no plain window, so an id returned here must be above 0 to be
    /// opened.
    /// </summary>
    static int WindowOf(eBuildSelect action) =>
        action switch
        {
            eBuildSelect.Watchtower => WindowType.Window_WatchTower,
            eBuildSelect.Troops => WindowType.Window_TroopList,
            eBuildSelect.TalentBreakUp => WindowType.Window_HeroBreakUp,
            eBuildSelect.ArtifactInventory => WindowType.Window_ArtifactInventory,
            eBuildSelect.HeroDispatch => WindowType.Window_HeroDispatch,
            _ => 0,
        };

    /// <summary>
    /// Undoes what SetOperate set. The building to darken comes from the argument, so it doesn't
    /// depend on operateBuildingData still being set.
    /// </summary>
    void EndOperate(HomeBuildingData data)
    {
        HomeModel.Instance.operateBuildingData = null;
        buildingMgr.SetBuildingBright(data.buildingId, false);
    }
}
