using Orvex.UI;

/// <summary>The plots and buildings of the open home screen. It follows the home base's events and moves the map's camera.</summary>
public class BuildingMgr
{
    const int FirstPlot = 1001;
    const int CollegePlot = 1037;
    const float GlideSpeed = 10;
    const float BandMargin = 500;

    readonly ScreenMoveCtl moveCtl;
    readonly Transform viewRootTf;
    readonly BuildingClickLogic clickLogic;
    readonly BuildingOperate buildingOperate = new();
    readonly Dictionary<int, HomeGrid> gridDic = [];
    readonly Dictionary<int, HomeBuilding> buildingDict = [];
    Transform? lockedLand;

    public BuildingMgr(ScreenMoveCtl moveCtl, Transform viewRootTf)
    {
        this.moveCtl = moveCtl;
        this.viewRootTf = viewRootTf;
        clickLogic = new(this);
        var bus = NotificationManager.Instance;
        bus.Add(ApplicationCMD.SET_BUILDING, RefreshBuilding);
        bus.Add(ApplicationCMD.HARVEST_RES, HarvestRes);
        bus.Add(ApplicationCMD.BUILDING_UP_LV, BuildingUpLv);
        bus.Add(ApplicationCMD.MOVE_TO_BUILDING, MoveToBuilding);
        bus.Add(ApplicationCMD.MOVE_TO_GRID, MoveToGrid);
        bus.Add(ApplicationCMD.CONVERT_SUCESS_DEL, ConvertBuildingSucessDel);
    }

    /// <summary>Finds the plots: "Pos1001", "Pos1002" and so on, up to the first that is missing.</summary>
    public void InitGrid(Transform nearGroup)
    {
        var places = SceneObjectUtil.FindChild(nearGroup, "ScenePos")!;
        for (var id = FirstPlot; places.Find($"Pos{id}") is { } place; id++)
        {
            if (id == CollegePlot)
                place.SceneObject.SetActive(ApplicationModel.Instance.GetSwitch("talent_system_close") == "0");
            var grid = place.GetComponent<HomeGrid>() ?? place.SceneObject.AddComponent<HomeGrid>();
            grid.SetData(id, clickLogic.ClickGrid);
            gridDic.Add(id, grid);
        }
        // What stands further back must not cover what stands before it.
        foreach (var grid in gridDic.Values.OrderByDescending(static grid => grid.Transform.LocalPosition.Y))
            grid.Transform.SetAsLastSibling();
        lockedLand = SceneObjectUtil.FindChild(nearGroup, "GridLockPos");
        ShowOpenLand();
    }

    public HomeGrid? GetGrid(int gridId) => gridDic.GetValueOrDefault(gridId);

    public void InitBuild() => HomeModel.Instance.GetBuildings().ForEach(SetBuilding);

    /// <summary>Shows a building on its plot. One whose plot the map lacks isn't shown.</summary>
    public void SetBuilding(HomeBuildingData data)
    {
        if (GetGrid(data.gridId) is not { } grid)
            return;
        if (!buildingDict.TryGetValue(data.buildingId, out var view))
        {
            if (HomeBuilding.Create() is not { } created)
                return;
            buildingDict[data.buildingId] = view = created;
        }
        view.SetData(grid, data, clickLogic.ClickBuilding, clickLogic.LongPressBuilding);
    }

    /// <summary>
    /// Brings a building into the middle, and up or down only as far as it must to be well in sight; then shows what can be done with it.
    /// </summary>
    public void LookBuild(HomeBuildingData data)
    {
        if (!buildingDict.TryGetValue(data.buildingId, out var view))
            return;
        var height = GlobalConstants.UICamera!.WorldToScreen(view.Transform.Position).Y;
        var correction = Math.Clamp(height, BandMargin, Screen.Height - BandMargin) - height;
        moveCtl.SkipMoveTo(
            new(TargetOf(view.Transform).X, moveCtl.TargetTf!.LocalPosition.Y + correction),
            () => buildingOperate.SetOperate(view),
            GlideSpeed
        );
    }

    /// <summary>The buildings that the chosen one can change places with flicker.</summary>
    public void StartRelocate(int chosen)
    {
        foreach (var (id, view) in buildingDict)
            view.SetFlicker(id != chosen && view.buildingData!.IsRelocate);
    }

    public void EndRelocate()
    {
        foreach (var view in buildingDict.Values)
            view.SetFlicker(false);
    }

    public void Dispose()
    {
        clickLogic.Dispose();
        var bus = NotificationManager.Instance;
        bus.Remove(ApplicationCMD.SET_BUILDING, RefreshBuilding);
        bus.Remove(ApplicationCMD.HARVEST_RES, HarvestRes);
        bus.Remove(ApplicationCMD.BUILDING_UP_LV, BuildingUpLv);
        bus.Remove(ApplicationCMD.MOVE_TO_BUILDING, MoveToBuilding);
        bus.Remove(ApplicationCMD.MOVE_TO_GRID, MoveToGrid);
        bus.Remove(ApplicationCMD.CONVERT_SUCESS_DEL, ConvertBuildingSucessDel);
        foreach (var view in buildingDict.Values)
            view.Dispose();
        buildingDict.Clear();
        gridDic.Clear();
    }

    /// <summary>The wild land goes from the areas that the stronghold has reached.</summary>
    void ShowOpenLand()
    {
        var reached = HomeGridLockModel.Instance.UnlockArea;
        for (var area = 2; lockedLand?.Find($"GridLock{area}") is { } land; area++)
            land.SceneObject.SetActive(area > reached);
    }

    /// <summary>Where the map must lie for the object to be in the middle.</summary>
    Vector2 TargetOf(Transform target)
    {
        var local = viewRootTf.ToLocal(moveCtl.TargetTf!.Position) - viewRootTf.ToLocal(target.Position);
        return new(local.X, local.Y);
    }

    void RefreshBuilding(object? value)
    {
        if (value is not HomeBuildingData data)
            return;
        SetBuilding(data);
        if (data.buildingType == eBuildingType.Stronghold)
            ShowOpenLand();
    }

    void HarvestRes(object? value)
    {
        if (
            value is not object[] { Length: 4 } harvest
            || harvest is not [eHarvestType type, int amount, int building, int icons]
            || !buildingDict.TryGetValue(building, out var view)
            || view.buildingData?.buildingType == eBuildingType.Watchtower
        )
            return;
        var target = type switch
        {
            eHarvestType.Iron => eHarvestTarget.MainIron,
            eHarvestType.People => eHarvestTarget.MainPeople,
            _ => eHarvestTarget.MainFood,
        };
        ResourceHarvestManager.Instance.Play(target, amount, view.Transform, new(0, 1, 0), icons, null);
        view.HarvestRes(amount);
    }

    void BuildingUpLv(object? value)
    {
        if (value is int id && buildingDict.ContainsKey(id) && WindowManager.CurrentWindow < 0)
            SoundManager.Instance.PlaySound(SoundType.MUSIC_Construction_End);
    }

    /// <param name="value">A building's id, or a type: then the highest building of it.</param>
    void MoveToBuilding(object? value)
    {
        var data = value switch
        {
            eBuildingType type => HomeModel.Instance.GetMaxLevelBuilding(type),
            int id => HomeModel.Instance.GetBuildingByBId(id),
            _ => null,
        };
        if (data != null)
            LookBuild(data);
        else
            LogHub.Error($"建筑建筑为空,value ={value}");
    }

    void MoveToGrid(object? value)
    {
        if (value is not object[] place || place is not [int id, bool isMove] || GetGrid(id) is not { } grid)
            return;
        var target = TargetOf(grid.Transform);
        if (isMove)
        {
            moveCtl.SkipMoveTo(target, null, GlideSpeed);
            return;
        }
        moveCtl.Point = target;
        moveCtl.UpdatePosition(false, false);
    }

    void ConvertBuildingSucessDel(object? value)
    {
        if (value is int id && buildingDict.Remove(id, out var view))
            view.Dispose();
    }
}
