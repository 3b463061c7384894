namespace Kettlehelm.Journeys;

// The home base: its plots and buildings, and the counters of the main display.
public abstract partial class Journey
{
    protected int Gems => ReadNumber("Windows_MainUI/Gem");

    protected int Food => ReadNumber("Windows_MainUI/Food");

    protected int Iron => ReadNumber("Windows_MainUI/Iron");

    protected static Target Building(eBuildingType type) =>
        Target.Of<HomeBuilding>(building => building.buildingData?.buildingType == type);

    protected static Target BalloonOf(eBuildingType type) =>
        Target.Of<BuildingBalloon>(balloon => balloon.buildingData?.buildingType == type);

    /// <summary>Taps the first open plot with room for such a building.</summary>
    protected void TapPlotFor(eBuildingType type)
    {
        var kind = (eBuildingGrid)ConfBuildingClass.Get((int)type)!.build;
        TapOnMap(Target.Of<HomeGrid>(plot => plot.gridType == kind && plot.wastelandObj is { ActiveInScene: true } && IsOpen(plot)));

        static bool IsOpen(HomeGrid plot) => ConfBuildingDefaultSpace.Get(plot.gridId)!.areaId <= 1;
    }

    /// <summary>Moves the map until it can be reached, and taps it.</summary>
    protected void TapOnMap(Target target)
    {
        ScrollTo(target);
        Tap(target);
    }
}
