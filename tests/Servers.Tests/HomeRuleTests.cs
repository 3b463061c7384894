/*
 * Plays the home's rules through real requests while the clock is moved by hand. A test enters as
 * a player of its own, sets up state directly with servers.Change, sends requests, and lets
 * building, research or gathering end with servers.Skip. Local functions wrap the repeated request
 * and return the one value that matters, so the asserts form a sequence in which a step builds on
 * the state left by the one before. Tests of absence leave first, then skip, then enter again, so
 * that the login has to catch up.
 */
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
        // The new house has an id of its own, given in add. The farm is put away under its old id,
        // which is why the next request can name it as the backup.
        var house = (await client.Next<SCBackupBuildingUpdate>()).add!.buildingId;
        Assert.True(await Convert(house, 16001, backup: Farm));
        // The farm has just come back into place, so naming it a second time is refused.
        Assert.False(await Convert(Storage, 16001, backup: Farm));
        // Only the two accepted conversions were paid, with 600 and 100 food, which leaves 1300.
        // The three refused ones took nothing.
        servers.Change(client, player => Assert.Equal(2000 - 600 - 100, player.Human.food));

        // Who pays with gems can't name it, and gets it too.
        servers.Skip(TimeSpan.FromMinutes(10));
        var exchange = new CSExchangeFunc { funcType = ExchangeType.Convert, @params = { Farm, RuleRows.House } };
        Assert.True((await client.Ask<SCExchangeResourcesResult>(exchange)).success);
        Assert.Equal(house, (await client.Next<SCBackupBuildingUpdate>()).modBackup?.buildingId);

        // A backup of 0 names no put away building, and a ret of 0 means that the conversion was
        // accepted.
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
    public async Task A_farm_gathers_from_the_moment_it_was_finished_and_keeps_what_finds_no_room()
    {
        // There is no using here because Leave disposes of the client.
        var client = await servers.Enter("overnight");
        var farm = (await client.Ask<SCBuyBuildingResult>(new CSBuyBuilding { id = 1003, confId = 16000 })).buildingId;
        await Leave(client);
        servers.Skip(TimeSpan.FromHours(8));
        using var back = await servers.Enter("overnight");
        // With room for only 200, the first harvest takes 200 and the farm keeps the rest. Once
        // the store is emptied, the other 300 of its 500 come out.
        servers.Change(back, player => player.Human.food = player.Get<HomeState>().Capacity(GameResourceID.FOOD) - 200);
        Assert.Equal(200, await Collect());
        servers.Change(back, player => player.Human.food = 0);
        Assert.Equal(300, await Collect());

        async Task<long> Collect() => (await back.Ask<SCBuildingCurrencyChanged>(new CSCollectBuilding { buildingId = farm })).amount;
    }

    [Fact]
    public async Task The_watchtower_gives_nothing_before_its_pause_is_over_and_loses_nothing_by_the_try()
    {
        // It gathers one food and one iron in 36 seconds.
        using var client = await servers.Enter("eager");
        var tower = 0;
        servers.Change(client, player =>
        {
            Assert.True(Buildings.Grant(player, (int)eBuildingType.Watchtower, 1));
            // Grant puts the new building at the end of the list, so the last entry is the tower.
            tower = player.Get<HomeState>().Buildings[^1].buildingId;
        });
        // The grant is announced with the same kind of message that answers the requests below, so
        // it is read before the first of them is sent.
        await client.Next<SCBuildingWatchTower>();

        // The amounts are totals since the login. Half an hour gathers 1800 / 36 = 50 of each
        // kind, yet the try after 30 minutes gives nothing, and the one after 60 gives both
        // halves, 100. The try after 90 minutes gives nothing again, and the one after 120 brings
        // the total to 200.
        foreach (var amount in new[] { 0, 100, 100, 200 })
        {
            servers.Skip(TimeSpan.FromMinutes(30));
            await client.Ask<SCBuildingWatchTower>(new CSCollectBuilding { buildingId = tower });
            // The answer to this second request comes after whatever the collecting has sent, so
            // the totals are taken only when Received holds it.
            await client.Ask<SCBuildingRelocate>(new CSBuildingRelocate());
            Assert.Equal((amount, amount), (Collected(eHarvestType.Food), Collected(eHarvestType.Iron)));
        }

        long Collected(eHarvestType kind) =>
            client.Received.OfType<SCBuildingCurrencyChanged>().Where(moved => moved.currencyId == (int)kind).Sum(moved => moved.amount);
    }

    [Fact]
    public async Task A_formula_is_researched_once_and_a_batch_has_an_end_and_goes_on_overnight()
    {
        var client = await servers.Enter("forge");
        servers.Change(client, player =>
        {
            foreach (var id in new[] { Added, AlsoAdded })
                Add(player, eBuildingType.Forge, RuleRows.Forge, id);
            player.Get<ItemState>().Add(RuleRows.Material, 999);
        });
        Assert.Equal(
            RuleRows.Formula,
            (await client.Ask<SCBuildingCraft>(new CSCraftResearchItem { buildingId = Added, craftSn = RuleRows.Formula })).researchId
        );
        // A researchId of 0 is the refusal: the first forge already has this formula, so the
        // second can't research it as well.
        Assert.Equal(
            0,
            (await client.Ask<SCBuildingCraft>(new CSCraftResearchItem { buildingId = AlsoAdded, craftSn = RuleRows.Formula })).researchId
        );
        // The draw succeeds with no Skip before it, so the research of this formula needs no
        // waiting.
        Assert.True((await client.Ask<SCCraftDrawResearchItem>(new CSCraftDrawResearchItem { buildingId = Added })).success);

        await client.Ask<SCBuildingCraft>(new CSCraftBuildItem { buildingId = Added, craftSn = RuleRows.Formula });
        // The largest int is cut down to 999, as many units as there is material for.
        Assert.Equal(999, await UnitsAfter(int.MaxValue));
        Assert.Equal(3, await UnitsAfter(3));
        // Going down from 999 units to 3 has given back the material of the other 996. What stays
        // paid is one material and one food for each unit, besides 10 food.
        servers.Change(client, player =>
            Assert.Equal((2000L - 10 - 3, 999 - 3), (player.Human.food, player.Get<ItemState>().CountOf(RuleRows.Material)))
        );
        servers.Skip(TimeSpan.FromMinutes(10));
        Assert.True((await client.Ask<SCCraftDrawItem>(new CSCraftDrawItem { buildingId = Added })).success);
        await Leave(client);
        servers.Skip(TimeSpan.FromHours(8));
        using var back = await servers.Enter("forge");
        // One unit was drawn after ten minutes, so the login must report the other two as made
        // during the eight hours, with no time left.
        Assert.True(back.Received.OfType<SCBuildingCraft>().First() is { itemCnt: 2, leftTime: 0, buildId: RuleRows.Formula });

        // A unit takes 600,000 ms, so the time left tells the size of the batch. A little of it
        // may have passed when the answer is made, hence the rounding up: 1,799,950 ms are about
        // 2.9999 units and count as 3.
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
            // The formula is entered as known without any research, and there is material for just
            // one unit. If the refused try used it up, the later one would fail too.
            player.Get<WorkshopState>().Known.Add(new KnownFormula { Kind = eBuildingType.Forge, Key = RuleRows.Formula });
            player.Get<ItemState>().Add(RuleRows.Material, 1);
        });
        Assert.True((await client.Ask<SCUpgradeBuildingResult>(new CSUpgradeBuilding { buildingId = Added })).success);
        Assert.Equal(0, await Produce());

        servers.Skip(TimeSpan.FromMinutes(10));
        // The end of the upgrade sends the same kind of message that answers Produce. It is read
        // here so that Produce doesn't take it for its own answer.
        await client.Next<SCBuildingCraft>();
        Assert.Equal(RuleRows.Formula, await Produce());

        async Task<int> Produce() =>
            (await client.Ask<SCBuildingCraft>(new CSCraftBuildItem { buildingId = Added, craftSn = RuleRows.Formula })).buildId;
    }

    [Fact]
    public async Task What_is_half_done_is_finished_for_half_the_gems()
    {
        using var client = await servers.Enter("hasty");
        servers.Change(client, player => Add(player, eBuildingType.Forge, RuleRows.Forge));
        await client.Ask<SCUpgradeBuildingResult>(new CSUpgradeBuilding { buildingId = Farm });
        // Upgrade, research and batch are each stopped halfway, after 30, 1800 and 300 seconds.
        // All three cost 5 gems, so the price goes by the share that is left and not by the
        // seconds.
        Assert.Equal(5, await PriceAfter(30, new CSCompleteBuildingWorker { buildingId = Farm }));
        await client.Ask<SCBuildingCraft>(new CSCraftResearchItem { buildingId = Added, craftSn = 1 });
        Assert.Equal(5, await PriceAfter(1800, new CSCompleteCraftResearch { buildingId = Added }));
        await client.Ask<SCCraftDrawResearchItem>(new CSCraftDrawResearchItem { buildingId = Added });
        await client.Ask<SCBuildingCraft>(new CSCraftBuildItem { buildingId = Added, craftSn = 1 });
        Assert.Equal(5, await PriceAfter(300, new CSCompleteCraftBuildItem { buildingId = Added }));

        // The price is the difference in gems around the request, so a refused request would give
        // 0. The ping is answered after the request has been handled, which makes it certain that
        // the second look at the gems comes after the payment.
        async Task<long> PriceAfter(int seconds, msg_base request)
        {
            servers.Skip(TimeSpan.FromSeconds(seconds));
            var before = Gems();
            client.Send(request);
            await client.Ask<SCPing>(new CSPing());
            return before - Gems();
        }

        long Gems()
        {
            var gems = 0L;
            servers.Change(client, player => gems = player.Human.diamond);
            return gems;
        }
    }

    [Fact]
    public async Task A_trained_hero_waits_for_a_free_bed()
    {
        using var client = await servers.Enter("beds");
        servers.Change(client, player =>
        {
            Add(player, eBuildingType.TrainingCamp);
            // The trained hero is put straight into Finished, so no training has to be paid or
            // waited for. Filling the beds afterwards leaves him as the only one without a place.
            player.Get<WorkshopState>().All.Add(new Workshop { Building = Added, Finished = { 1001 } });
            while (Heroes.HasFreeBed(player))
                player.Get<HeroState>().Add(1001);
        });
        Assert.False(await Draw());

        // Taking out the tenth hero frees one bed. The draw then works, which also shows that the
        // refused one before it has not lost the trained hero.
        servers.Change(client, player => player.Get<HeroState>().Records.RemoveAt(9));
        Assert.True(await Draw());

        async Task<bool> Draw() => (await client.Ask<SCTrainDrawHero>(new CSTrainDrawHero { buildingId = Added })).success;
    }

    /// <summary>
    /// Writes the building straight into the player's list, with no price, builder or waiting time.
    /// Nothing here checks the id, so a test that adds two buildings must give them different ones.
    /// </summary>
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
        // The loop looks first and pauses 5 ms between looks. Change still works with the disposed
        // client, which here only tells whose player is meant.
        for (var isThere = true; isThere; await Task.Delay(5))
            servers.Change(client, player => isThere = player.World.Online(player.Id) != null);
    }
}
