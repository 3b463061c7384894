namespace Kettlehelm.Journeys;

public sealed class BuildingJourneys : Journey
{
    [Journey]
    public void Bought_gems_a_new_mine_and_its_iron_are_there_after_a_restart()
    {
        Start(Gm.Gems(0), Gm.Iron(0));
        BuyGems("$0.99");
        TapPlotFor(eBuildingType.Mine);
        Tap("Scrap Mine");
        LetPass(hours: 1);
        TapOnMap(BalloonOf(eBuildingType.Mine));
        WaitUntil(() => Iron > 0, "the iron has come");
        var iron = Booked(player => player.Human.iron);

        Restart();
        See(Building(eBuildingType.Mine));
        Assert.Equal((100, iron), (Gems, Iron));
    }
}
