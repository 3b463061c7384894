/*
 * Checks what a client is told without asking: servers.Skip moves the clock, and client.Received,
 * which keeps the messages that came in, shows how often a kind of message was sent. Both tests
 * share one set of servers, so each enters under a name of its own.
 */
using Kettlehelm.Servers.Tests.Support;

namespace Kettlehelm.Servers.Tests;

/// <summary>What the servers tell of a home unasked.</summary>
public class HomeNewsTests(TestServers servers) : IClassFixture<TestServers>
{
    [Fact]
    public async Task The_end_of_a_research_is_told_once()
    {
        using var client = await servers.Enter("research");
        var forge = (await client.Ask<SCBuyBuildingResult>(new CSBuyBuilding { id = 1003, confId = 15000 })).buildingId;
        await client.Ask<SCCompleteBuildingWorker>(new CSCompleteBuildingWorker { buildingId = forge, workerId = -1 });
        await client.Ask<SCBuildingTimer>(new CSCraftResearchItem { buildingId = forge, craftSn = 1 });
        servers.Skip(TimeSpan.FromHours(2));
        var done = await client.Next<SCCraftResearchComplete>();
        Assert.Equal((forge, 1), (done.buildingId, done.craftSn));

        // a new day shows that the servers have looked again
        servers.Skip(TimeSpan.FromDays(1));
        await client.Next<SCActivityTarotInit>();
        Assert.True((await client.Ask<SCCraftDrawResearchItem>(new CSCraftDrawResearchItem { buildingId = forge })).success);
        Assert.Single(client.Received.OfType<SCCraftResearchComplete>());
    }

    [Fact]
    public async Task A_harvest_counts_once_however_large_it_is_and_however_often_it_is_clicked()
    {
        using var client = await servers.Enter("harvest");
        // Each pair holds the seconds to skip and the updates expected so far. The pause runs from
        // the last harvest that counted, not from the last click: 5 + 5 seconds are too few, 5 + 5
        // + 15 = 25 are enough, the next 15 are too few again, and 30 are enough.
        foreach (var (seconds, counted) in new[] { (300, 1), (5, 1), (5, 1), (15, 2), (15, 2), (15, 3) })
        {
            servers.Skip(TimeSpan.FromSeconds(seconds));
            Assert.True((await client.Ask<SCBuildingCurrencyChanged>(new CSCollectBuilding { buildingId = 2 })).amount > 0);
            Assert.Equal(counted, client.Received.OfType<SCActivityBattlepassQuestUpdate>().Count());
        }
    }
}
