using Kettlehelm.Servers.Game;
using Kettlehelm.Servers.Tests.Support;

namespace Kettlehelm.Servers.Tests;

/// <summary>Limits of the home, and what goes on in it while the player is away.</summary>
public class HomeRuleTests(TestServers servers) : IClassFixture<TestServers>
{
    // the first buildings, and those that a test adds
    const int Farm = 2;
    const int Storage = 3;

    const int Added = 50;
    const int AlsoAdded = 51;

    [Fact]
    public async Task A_conversion_minds_the_limit_and_a_put_away_building_comes_back_once()
    {
        using var client = await servers.Enter("convert");
        servers.Change(client, player => player.Human.vipExpireTime = long.MaxValue);
        Assert.False(await Convert(Farm, RuleRows.FoodStorage));
        Assert.True(await Convert(Farm, RuleRows.House));
        Assert.False(await Convert(Storage, RuleRows.House));

        servers.Skip(TimeSpan.FromMinutes(10));
        var house = (await client.Next<SCBackupBuildingUpdate>()).add!.buildingId;
        Assert.True(await Convert(house, 16001, backup: Farm));
        Assert.False(await Convert(Storage, 16001, backup: Farm));

        async Task<bool> Convert(int building, int into, int backup = 0) =>
            (
                await client.Ask<SCConvertBuildingResult>(
                    new CSConvertBuilding
                    {
                        buildingId = building,
                        convertConfId = into,
                        targetBuildingId = backup,
                    }
                )
            ).ret == 0;
    }

    [Fact]
    public async Task A_farm_gathers_from_the_moment_it_was_finished()
    {
        var client = await servers.Enter("overnight");
        var farm = (await client.Ask<SCBuyBuildingResult>(new CSBuyBuilding { id = 1003, confId = 16000 })).buildingId;
        await Leave(client);
        servers.Skip(TimeSpan.FromHours(8));
        using var back = await servers.Enter("overnight");
        Assert.Equal(500, (await back.Ask<SCBuildingCurrencyChanged>(new CSCollectBuilding { buildingId = farm })).amount);
    }

    [Fact]
    public async Task The_watchtower_gives_nothing_before_its_pause_is_over_and_loses_nothing_by_the_try()
    {
        // It gathers one food in 36 seconds.
        using var client = await servers.Enter("eager");
        var tower = 0;
        servers.Change(client, player =>
        {
            Assert.True(Buildings.Grant(player, (int)eBuildingType.Watchtower, 1));
            tower = player.Get<HomeState>().Buildings[^1].buildingId;
        });
        await client.Next<SCBuildingWatchTower>();

        foreach (var food in new[] { 0, 100, 100, 200 })
        {
            servers.Skip(TimeSpan.FromMinutes(30));
            await client.Ask<SCBuildingWatchTower>(new CSCollectBuilding { buildingId = tower });
            await client.Ask<SCBuildingRelocate>(new CSBuildingRelocate());
            Assert.Equal(
                food,
                client.Received.OfType<SCBuildingCurrencyChanged>().Where(moved => moved.currencyId == 2).Sum(moved => moved.amount)
            );
        }
    }

    [Fact]
    public async Task A_formula_is_researched_once_and_a_batch_has_an_end_and_goes_on_overnight()
    {
        var client = await servers.Enter("forge");
        servers.Change(client, player =>
        {
            foreach (var id in new[] { Added, AlsoAdded })
                Add(player, eBuildingType.Forge, RuleRows.Forge, id);
        });
        Assert.Equal(
            RuleRows.Formula,
            (await client.Ask<SCBuildingCraft>(new CSCraftResearchItem { buildingId = Added, craftSn = RuleRows.Formula })).researchId
        );
        Assert.Equal(
            0,
            (await client.Ask<SCBuildingCraft>(new CSCraftResearchItem { buildingId = AlsoAdded, craftSn = RuleRows.Formula })).researchId
        );
        Assert.True((await client.Ask<SCCraftDrawResearchItem>(new CSCraftDrawResearchItem { buildingId = Added })).success);

        await client.Ask<SCBuildingCraft>(new CSCraftBuildItem { buildingId = Added, craftSn = RuleRows.Formula });
        Assert.Equal(999, await UnitsAfter(int.MaxValue));
        Assert.Equal(3, await UnitsAfter(3));
        await Leave(client);
        servers.Skip(TimeSpan.FromHours(8));
        using var back = await servers.Enter("forge");
        Assert.True(back.Received.OfType<SCBuildingCraft>().First() is { itemCnt: 3, leftTime: 0, buildId: RuleRows.Formula });

        async Task<double> UnitsAfter(int count) =>
            Math.Ceiling(
                (await client.Ask<SCBuildingCraft>(new CSCraftChangeCount { buildingId = Added, count = count })).leftTime / 600_000.0
            );
    }

    [Fact]
    public async Task No_workshop_makes_anything_while_a_builder_is_at_it()
    {
        using var client = await servers.Enter("rebuild");
        servers.Change(client, player =>
        {
            Add(player, eBuildingType.Forge, RuleRows.Forge);
            player.Get<WorkshopState>().Known.Add(new KnownFormula { Kind = eBuildingType.Forge, Key = RuleRows.Formula });
        });
        Assert.True((await client.Ask<SCUpgradeBuildingResult>(new CSUpgradeBuilding { buildingId = Added })).success);
        Assert.Equal(0, await Produce());

        servers.Skip(TimeSpan.FromMinutes(10));
        await client.Next<SCBuildingCraft>();
        Assert.Equal(RuleRows.Formula, await Produce());

        async Task<int> Produce() =>
            (await client.Ask<SCBuildingCraft>(new CSCraftBuildItem { buildingId = Added, craftSn = RuleRows.Formula })).buildId;
    }

    [Fact]
    public async Task A_trained_hero_waits_for_a_free_bed()
    {
        using var client = await servers.Enter("beds");
        servers.Change(client, player =>
        {
            Add(player, eBuildingType.TrainingCamp);
            player.Get<WorkshopState>().All.Add(new Workshop { Building = Added, Finished = { 1001 } });
            while (Heroes.HasFreeBed(player))
                player.Get<HeroState>().Add(1001);
        });
        Assert.False(await Draw());

        servers.Change(client, player => player.Get<HeroState>().Records.RemoveAt(9));
        Assert.True(await Draw());

        async Task<bool> Draw() => (await client.Ask<SCTrainDrawHero>(new CSTrainDrawHero { buildingId = Added })).success;
    }

    static void Add(Player player, eBuildingType kind, int row = 0, int id = Added) =>
        player
            .Get<HomeState>()
            .Buildings.Add(
                new DCommonBuilding
                {
                    buildingId = id,
                    typeId = (int)kind,
                    confId = row,
                }
            );

    /// <summary>Waits until the server has noticed, so that no tick does the work of the next login.</summary>
    async Task Leave(GameClient client)
    {
        client.Dispose();
        for (var isThere = true; isThere; await Task.Delay(5))
            servers.Change(client, player => isThere = player.World.Online(player.Id) != null);
    }
}
