/*
 * Sends upgrade requests for heroes, troops and artifacts and checks which cards the server agrees
 * to use up. Each test enters as a player of its own, plants cards through servers.Change, tries
 * the refusals and then sends requests that have to succeed. The order matters: where a refused
 * card is asked for again and taken, that also proves that the refusal left it in the bag.
 */
using Kettlehelm.Servers.Game;
using Kettlehelm.Servers.Tests.Support;

namespace Kettlehelm.Servers.Tests;

/// <summary>Which heroes, troops and artifacts may be used up, whatever a client asks for.</summary>
public class ConsumingTests(TestServers servers) : IClassFixture<TestServers>
{
    const int FirstHero = 1;
    const int SecondHero = 2;

    [Fact]
    public async Task A_hero_of_a_normal_team_stays_and_a_hero_who_can_gain_nothing_takes_nobody()
    {
        using var client = await servers.Enter("spared");
        var spare = 0;
        servers.Change(client, player =>
        {
            spare = player.Get<HeroState>().Add(1002)!.id;
            var grown = player.Get<HeroState>().Find(SecondHero)!;
            grown.level = 5;
            grown.skillLevel = 8;
        });

        // The second hero stands in a normal team, so he can't be used up. At level 5 and skill
        // level 8 he has nothing to gain either, and the spare he was refused must still exist for
        // the third request.
        Assert.False(await LevelsUp(FirstHero, SecondHero));
        Assert.False(await LevelsUp(SecondHero, spare));
        Assert.True(await LevelsUp(FirstHero, spare));

        // Ten of his own kind teach him for sure.
        List<int> doubles = [];
        servers.Change(client, player => doubles.AddRange(Enumerable.Range(0, 10).Select(_ => player.Get<HeroState>().Add(1001)!.id)));
        var taught = await client.Ask<SCHeroUpgrade>(new CSHeroUpgrade { targetId = FirstHero, useIds = doubles });
        Assert.Equal(2, taught.upgradeHero!.skillLevel);

        async Task<bool> LevelsUp(int hero, int card) =>
            (await client.Ask<SCHeroUpgrade>(new CSHeroUpgrade { targetId = hero, useIds = { card } })).result;
    }

    [Fact]
    public async Task A_troop_takes_only_free_ones_of_its_colour_and_grows_no_further_than_its_hall_allows()
    {
        using var client = await servers.Enter("muster");
        List<int> reds = [];
        var green = 0;
        servers.Change(client, player =>
        {
            var bag = player.Get<TroopState>();
            reds.AddRange(Enumerable.Range(0, 14).Select(_ => bag.Add(RuleRows.RedTroop)!.id));
            green = bag.Add(RuleRows.GreenTroop)!.id;
            // Index 1 is locked and index 2 stands in team 1, which leaves 3 to 13, eleven cards,
            // free.
            bag.Find(reds[1])!.locked = true;
            player.Get<TeamState>().Find(1)!.items[0].troopId = reds[2];
        });
        Assert.True(reds[0] > 5, "The first five ids are those of the basic troops.");
        // Without the hall even a free card is refused; the same card is taken once the hall
        // stands.
        Assert.Null(await LevelAfter([reds[3]]));

        servers.Change(client, player => player
                .Get<HomeState>()
                .Buildings.Add(
                    new()
                    {
                        buildingId = 50,
                        typeId = 10,
                        confId = RuleRows.MusterHall,
                    }
                ));
        // Refused in turn: no card, the target itself, a locked one, one in a team, another
        // colour, the same card twice, and all eleven free ones at once.
        foreach (var cards in new List<int>[] { [], [reds[0]], [reds[1]], [reds[2]], [green], [reds[3], reds[3]], reds[3..] })
            Assert.Null(await LevelAfter(cards));

        // Six cards lead to level 2, where two are enough for reds[9] below.
        Assert.Equal(2, await LevelAfter(reds[3..9]));
        // Level 2 is the limit here, and the refused card survives to become the next target.
        Assert.Null(await LevelAfter([reds[9]]));

        // Two make a level, also one after the other.
        Assert.Equal(1, await LevelAfter([reds[10]], reds[9]));
        Assert.Equal(2, await LevelAfter([reds[11]], reds[9]));

        // Gives null for a refusal, as the answer then has no troop.
        async Task<int?> LevelAfter(List<int> cards, int? troop = null) =>
            (await client.Ask<SCTroopUpgrade>(new CSTroopUpgrade { targetId = troop ?? reds[0], useIds = cards })).upgradeTroop?.level;
    }

    [Fact]
    public async Task An_artifact_takes_only_free_ones_for_ore_and_none_at_its_highest_level()
    {
        using var client = await servers.Enter("smith");
        List<int> ids = [];
        servers.Change(client, player =>
        {
            var bag = player.Get<ArtifactState>();
            ids.AddRange(Enumerable.Range(0, 14).Select(_ => bag.Add(RuleRows.Artifact)!.id));
            bag.Find(ids[1])!.locked = true;
            player.Get<TeamState>().Find(1)!.items[0].equipmentId = ids[2];
            // Unlike team 1, team 101 doesn't protect its artifact: ids[3] is used up later and
            // its slot falls back to 0.
            player.Get<TeamState>().Teams.Add(new() { teamType = 101, items = [new() { heroId = FirstHero, equipmentId = ids[3] }] });
        });
        Assert.False(await LevelsUp([ids[3]]), "There is no ore yet.");

        servers.Change(client, player => player.Human.ore = 100);
        foreach (var cards in new List<int>[] { [], [ids[0]], [ids[1]], [ids[2]], [ids[3], ids[3]], ids[3..] })
            Assert.False(await LevelsUp(cards));
        // Two make its last level, also one after the other.
        Assert.True(await LevelsUp([ids[3]]));
        Assert.True(await LevelsUp([ids[4]]));
        Assert.False(await LevelsUp([ids[5]]));
        servers.Change(client, player => Assert.Equal(0, player.Get<TeamState>().Find(101)!.items.Single().equipmentId));

        async Task<bool> LevelsUp(List<int> cards) =>
            (await client.Ask<SCEquipmentLevelUp>(new CSEquipmentLevelUp { targetId = ids[0], useIds = cards })).result;
    }
}
