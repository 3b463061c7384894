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
    readonly BuildingOperate buildingOperate;
    readonly Dictionary<int, HomeGrid> gridDic = [];
    readonly Dictionary<int, HomeBuilding> buildingDict = [];
    readonly Subscriptions events = new();

    public BuildingMgr(ScreenMoveCtl moveCtl, Transform viewRootTf)
    {
        this.moveCtl = moveCtl;
        this.viewRootTf = viewRootTf;
        clickLogic = new(this, events);
        buildingOperate = new(this);
        events.Add(ApplicationCMD.SET_BUILDING, RefreshBuilding);
        events.Add(ApplicationCMD.SET_GRID_LOCK, ShowPlots);
        events.Add(ApplicationCMD.HARVEST_RES, HarvestRes);
        events.Add(ApplicationCMD.SHOW_BUILD_OPERATE, ShowBuildOperate);
        events.Add(ApplicationCMD.BUILDING_UP_LV, BuildingUpLv);
        events.Add(ApplicationCMD.MOVE_TO_BUILDING, MoveToBuilding);
        events.Add(ApplicationCMD.MOVE_TO_GRID, MoveToGrid);
        events.Add(ApplicationCMD.MOVE_TO_POS, MoveToPos);
        events.Add(ApplicationCMD.CONVERT_SUCESS_ADD, ConvertBuildingSucessAdd);
        events.Add(ApplicationCMD.CONVERT_SUCESS_DEL, ConvertBuildingSucessDel);
    }

    static GuideManager Guide => GuideManager.Instance;

    /// <summary>Finds the plots: "Pos1001", "Pos1002" and so on, up to the first that is missing.</summary>
    public void InitGrid(Transform nearGroup)
    {
        var places = nearGroup.Bind<Transform>("ScenePos");
        for (var id = FirstPlot; places.Find($"Pos{id}")?.GetComponent<HomeGrid>() is { } grid; id++)
        {
            if (id == CollegePlot)
                grid.SceneObject.SetActive(TalentModel.Instance.TalentSwitch);
            grid.SetData(id, clickLogic.ClickGrid);
            gridDic.Add(id, grid);
        }
        // What stands further back must not cover what stands before it.
        foreach (var place in places.Children.OrderByDescending(static place => place.LocalPosition.Y).ToList())
            place.SetAsLastSibling();
    }

    public HomeGrid? GetGrid(int gridId) => gridDic.GetValueOrDefault(gridId);

    public void InitBuild() => HomeModel.Instance.GetBuildings().ForEach(SetBuilding);

    /// <summary>Shows a building on its plot. One whose plot the map lacks isn't shown.</summary>
    public void SetBuilding(HomeBuildingData data)
    {
        if (GetGrid(data.gridId) is not { } grid)
            return;
        if (!buildingDict.TryGetValue(data.buildingId, out var view))
            buildingDict[data.buildingId] = view = HomeBuilding.Create(grid);
        view.SetData(grid, data, clickLogic.ClickBuilding, clickLogic.LongPressBuilding);
    }

    /// <summary>
    /// Brings a building into the middle, and up or down only as far as it must to be well in sight; then shows what can be done with it.
    /// </summary>
    /// <param name="fromGuide">Brings it into the very middle.</param>
    public void LookBuild(HomeBuildingData data, bool fromGuide = false)
    {
        if (!buildingDict.TryGetValue(data.buildingId, out var view))
            return;
        var target = TargetOf(view.Transform);
        if (Guide.Id == GuideId.Guide_220002)
        {
            Move(target, glides: false, Guide.Next);
            return;
        }
        if (!fromGuide && Guide.Id != GuideId.Guide_1060001)
        {
            var height = GlobalConstants.UICamera!.WorldToScreen(view.Transform.Position).Y;
            target.Y = moveCtl.TargetTf!.LocalPosition.Y + Math.Clamp(height, BandMargin, Screen.Height - BandMargin) - height;
        }
        Move(target, glides: true, () => LookBuildCallback(view));
    }

    /// <summary>The chosen building and those that it can change places with light up and pulse.</summary>
    public void StartRelocate(int chosen)
    {
        SetBuildingBright(chosen, true);
        BuildingFlicker(chosen);
    }

    public void SetBuildingBright(int buildingId, bool isBright) => ViewOf(buildingId)?.SetBright(isBright);

    public void EndRelocate()
    {
        foreach (var view in buildingDict.Values.Where(static view => view.buildingData!.IsRelocate))
            view.SetBright(false);
    }

    public void HideScreen()
    {
        foreach (var view in buildingDict.Values)
            view.HideScreen();
    }

    public void Dispose()
    {
        events.Dispose();
        foreach (var grid in gridDic.Values)
            grid.Dispose();
        foreach (var view in buildingDict.Values)
            view.Dispose();
        gridDic.Clear();
        buildingDict.Clear();
    }

    static void StepGuide()
    {
        if (Guide.IsGuide)
            Guide.Next();
    }

    HomeBuilding? ViewOf(object? buildingId) => buildingId is int id ? buildingDict.GetValueOrDefault(id) : null;

    void BuildingFlicker(int chosen)
    {
        foreach (var (id, view) in buildingDict)
            if (id != chosen && view.buildingData!.IsRelocate)
                view.SetFlicker();
    }

    /// <summary>Where the map must lie for the object to be in the middle.</summary>
    Vector2 TargetOf(Transform target)
    {
        var local = viewRootTf.ToLocal(moveCtl.TargetTf!.Position) - viewRootTf.ToLocal(target.Position);
        return new(local.X, local.Y);
    }

    /// <summary>Only as far as the land reaches.</summary>
    void Move(Vector2 target, bool glides, Action? arrived)
    {
        target.X = Math.Clamp(target.X, moveCtl.XInertiaRange.X, moveCtl.XInertiaRange.Y);
        target.Y = Math.Clamp(target.Y, moveCtl.YRange.X, moveCtl.YRange.Y);
        if (glides)
        {
            moveCtl.SkipMoveTo(target, arrived, GlideSpeed);
            return;
        }
        moveCtl.Point = target;
        moveCtl.UpdatePosition(false, false);
        arrived?.Invoke();
    }

    void LookBuildCallback(HomeBuilding view)
    {
        // The player may have opened a window while the map still moved.
        if (Guide.Id != GuideId.Guide_1060001 && WindowManager.CurrentWindow < 0)
            buildingOperate.SetOperate(view);
        if (Guide.Id is GuideId.Guide_1060001 or GuideId.Guide_270005 or GuideId.Guide_400005)
            Guide.Next();
    }

    void ShowPlots()
    {
        foreach (var grid in gridDic.Values)
            grid.ShowState();
    }

    void RefreshBuilding(object? value)
    {
        // A conversion may have taken it away since the event was raised.
        if (value is not HomeBuildingData data || HomeModel.Instance.GetBuildingByBId(data.buildingId) != data)
            return;
        var isNew = !buildingDict.ContainsKey(data.buildingId);
        SetBuilding(data);
        if (isNew)
            ShowPlots();
    }

    void HarvestRes(object? value)
    {
        if (
            value is not object[] harvest
            || harvest is not [eHarvestType type, int amount, int building, int icons]
            || ViewOf(building) is not { buildingData.buildingType: not eBuildingType.Watchtower } view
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
        StepGuide();
    }

    void ShowBuildOperate(object? buildingId)
    {
        if (ViewOf(buildingId) is { } view)
            buildingOperate.SetOperate(view);
    }

    void BuildingUpLv(object? buildingId)
    {
        if (ViewOf(buildingId) is not { } view)
            return;
        view.ShowReady();
        if (WindowManager.CurrentWindow < 0)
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
        HideArrows();
        if (data != null)
            LookBuild(data);
        else
            LogHub.Error($"建筑建筑为空,value ={value}");
    }

    void MoveToGrid(object? value)
    {
        if (value is not object[] place || place is not [int id, bool glides] || GetGrid(id) is not { } grid)
            return;
        HideArrows();
        if (!Guide.IsGuide)
            grid.Beckon();
        Move(TargetOf(grid.Transform), glides, StepGuide);
    }

    /// <summary>Whoever is led on is done with the last plot.</summary>
    void HideArrows()
    {
        foreach (var grid in gridDic.Values)
            grid.arrow.SetActive(false);
    }

    void MoveToPos(object? value)
    {
        if (value is object[] place && place is [int x, int y, int, bool glides])
            Move(new(moveCtl.TargetTf!.Position.X - x, moveCtl.TargetTf.Position.Y - y), glides, null);
    }

    void ConvertBuildingSucessAdd(object? buildingId) => ViewOf(buildingId)?.ShowReady();

    void ConvertBuildingSucessDel(object? buildingId)
    {
        if (buildingId is int id && buildingDict.Remove(id, out var view))
            view.Dispose();
    }
}
