/*
 * Takes in what the buildings have gathered, as long as there is room for it. Harvest goes from
 * building to building by the balloons over them, and EmptyWatchtower does the same for the
 * watchtower's own window.
 */
using static eBuildingType;

namespace Kettlehelm.Journeys;

// What the home base has gathered.
public sealed partial class MonthPlayer
{
    /// <summary>
    /// Balloons are told apart by the building they hang over, not by name.
    /// </summary>
    static Target BalloonOver(HomeBuildingData building) =>
        Target.Of<BuildingBalloon>(balloon =>
            balloon.Target?.GetComponent<HomeBuilding>()?.buildingData?.buildingId == building.buildingId
        );

    void Harvest()
    {
        foreach (var building in Home.GetBuildings().Where(static building => building is { IsResBuilding: true, IsHarvest: true }))
        {
            // Room is judged by what the building yields. Whatever is neither farm nor mine counts
            // as yielding people.
            var isStoreFull = building.buildingType switch
            {
                Farm or AdvancedFarm => Me.IsFoodMax,
                Mine or AdvancedMine => Me.IsMineralMax,
                _ => Me.IsPeopleMax,
            };
            if (isStoreFull)
                continue;
            ScrollTo(BalloonOver(building));
            // A drag that begins on a balloon takes it along.
            if (building.IsHarvest)
                Tap(BalloonOver(building));
            // Counted either way, whether the tap or the drag took the balloon.
            Today.Harvests++;
        }
    }

    void EmptyWatchtower()
    {
        // One store with room is enough to go. Only when both are full is the visit skipped.
        if (!WatchtowerModel.WatchtowerValid || !WatchtowerModel.Instance.IsHarvest || Me.IsFoodMax && Me.IsMineralMax)
            return;
        TapOnMap(BalloonOf(Watchtower));
        Tap("GameButton_Collect");
        // A second window with a collect button of its own may follow.
        if (WindowManager.IsOpen(WindowType.Window_WatchTowerAd))
            Tap("Window_WatchTowerAd/GameButton_Collect");
    }
}
