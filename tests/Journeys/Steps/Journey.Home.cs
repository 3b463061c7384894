namespace Kettlehelm.Journeys;

// The home base: its plots and buildings, and the counters of the main display.
public abstract partial class Journey
{
    protected int Gems => ReadNumber("Windows_MainUI/Gem");

    protected int Food => ReadNumber("Windows_MainUI/Food");

    protected int Iron => ReadNumber("Windows_MainUI/Iron");

    protected static Target Building(eBuildingType type) =>
        Target.Of<Image>(picture => picture.Transform.Parent?.GetComponent<HomeBuilding>()?.buildingData?.buildingType == type);

    protected static Target BalloonOf(eBuildingType type) =>
        Target.Of<BuildingBalloon>(balloon => balloon.Target?.GetComponent<HomeBuilding>()?.buildingData?.buildingType == type);

    /// <summary>The plot that an arrow shows to whoever is led there, if such a building may stand on it.</summary>
    protected static Target PlotFor(eBuildingType type) =>
        Target.Of<HomeGrid>(plot => (int)plot.gridType == ConfBuildingClass.Get((int)type)!.build && plot.arrow.ActiveInScene);

    /// <summary>A building whose ring of buttons is open.</summary>
    protected static Target RingOf(eBuildingType type) =>
        Target.Of<HomeBuilding>(building =>
            building.buildingData?.buildingType == type
            && building.buildingData == HomeModel.Instance.operateBuildingData
            && WindowManager.IsOpen(WindowType.Window_BuildingOperate)
        );

    protected static string GmBuilding(eBuildingType type, int level) => Gm.Building((int)type, level);

    protected static int LevelOf(eBuildingType type) => HomeModel.Instance.GetMaxLevelBuilding(type)?.level ?? 0;

    /// <summary>Taps the first open plot with room for such a building.</summary>
    protected void TapPlotFor(eBuildingType type)
    {
        var kind = (eBuildingGrid)ConfBuildingClass.Get((int)type)!.build;
        TapOnMap(Target.Of<HomeGrid>(plot => plot.gridType == kind && plot.wasteland.SceneObject.ActiveInScene && IsOpen(plot)));

        static bool IsOpen(HomeGrid plot) => ConfBuildingDefaultSpace.Get(plot.gridId)!.areaId <= 1;
    }

    /// <summary>Taps a building, and then a button of its ring.</summary>
    protected void Operate(eBuildingType type, eBuildSelect action)
    {
        TapOnMap(Building(type));
        Tap($"Btn_{action}");
    }

    /// <summary>Orders a building's next level.</summary>
    protected void Upgrade(eBuildingType type)
    {
        Operate(type, eBuildSelect.Upgrade);
        Tap("GameButton_UpGrade");
    }

    /// <summary>Moves the map until it can be reached, and taps it.</summary>
    protected void TapOnMap(Target target)
    {
        ScrollTo(target);
        Tap(target);
    }
}
