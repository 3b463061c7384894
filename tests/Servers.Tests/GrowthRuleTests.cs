/*
 * Checks the limits on exchanges, talents, breaking up heroes, summon chests and errands, and what
 * the client hears when it is refused. A test shapes the player with servers.Change, partly with
 * rows from RuleRows, and mostly sends what must fail before what must succeed, so that the
 * success also shows that the failures used nothing up. Where the order of messages counts, it is
 * read from Next or from what client.Received holds once an answer is there. The chest test works
 * on PullChest directly, without a request.
 */
using Kettlehelm.Servers.Game;
using Kettlehelm.Servers.Tests.Support;

namespace Kettlehelm.Servers.Tests;

/// <summary>What heroes, summons and errands refuse, and the order in which they answer.</summary>
public class GrowthRuleTests(TestServers servers) : IClassFixture<TestServers>
{
    [Fact]
    public async Task Gems_pay_for_all_that_is_missing_and_their_answer_comes_first()
    {
        using var client = await servers.Enter("exchange");
        servers.Change(client, player =>
        {
            (player.Human.food, player.Human.iron, player.Human.diamond) = (0, 0, 29);
            player.Get<ItemState>().Add(RuleRows.Material, 2);
        });
        // One request buys what is missing and teaches hero 1 the talent. The gap costs 10 + 20 =
        // 30 gems, so 29 are one too few, and 35 leave 5.
        var lesson = new CSExchangeFunc { funcType = 13, @params = { 1, RuleRows.OwnTalent } };
        Assert.False((await client.Ask<SCExchangeResourcesResult>(lesson)).success);
        // A refusal brings both answers too, that of the exchange and that of the lesson it was
        // meant for.
        Assert.False((await client.Next<SCLearnTalent>()).result);

        servers.Change(client, player => player.Human.diamond = 35);
        Assert.True((await client.Ask<SCExchangeResourcesResult>(lesson)).success);
        Assert.Equal(35 - 10 - 20, (await client.Next<SCHumanUpdate>()).human.diamond);
        Assert.True((await client.Next<SCLearnTalent>()).result);
    }

    [Fact]
    public async Task A_hero_learns_only_from_the_tree_of_his_class_and_forgets_for_a_blank_emblem_instead_of_gems()
    {
        using var client = await servers.Enter("talents");
        servers.Change(client, player =>
        {
            player.Get<ItemState>().Add(RuleRows.Material, 2);
            player.Get<ItemState>().Add(ConfConstants.Int("RESET_TALENT_GRID_ITEM"), 1);
        });
        // Both talents are tried with the same material in the bag, so the tree alone makes the
        // difference.
        Assert.False((await client.Ask<SCLearnTalent>(new CSLearnTalent { heroId = 1, talentSN = RuleRows.ForeignTalent })).result);
        Assert.True((await client.Ask<SCLearnTalent>(new CSLearnTalent { heroId = 1, talentSN = RuleRows.OwnTalent })).result);
        Assert.True((await client.Ask<SCResetHeroTalent>(new CSResetHeroTalent { heroId = 1, resetType = TalentReset.WithItem })).result);
        // A new player's 200 gems are untouched, so the emblem has paid.
        servers.Change(client, player => Assert.Equal(200, player.Human.diamond));
    }

    [Fact]
    public async Task Breaking_up_needs_a_college_and_each_rare_spare_hero_once_and_is_answered_after_bag_and_team_have_changed()
    {
        using var client = await servers.Enter("college");
        // Heroes 1 to 3 come with the player and Add numbers on from there, so these ids must
        // match the order of the Add calls below. The pattern del: [Rare] at the end needs a
        // constant.
        const int Rare = 4;
        const int Ascended = 5;
        const int Plain = 6;
        const int InTeam = 7;
        servers.Change(client, player =>
        {
            var bag = player.Get<HeroState>();
            bag.Add(RuleRows.RareHero);
            bag.Add(RuleRows.RareHero)!.rank = 2;
            bag.Add(1001);
            bag.Add(RuleRows.RareHero);
            var teams = player.Get<TeamState>().Teams;
            // A hero in a team of type 2 can't be broken up. One in a team of type 101 can, and is
            // taken out of it.
            teams.Add(new() { teamType = 2, items = { new DTeamItem { heroId = InTeam } } });
            teams.Add(new() { teamType = 101, items = { new DTeamItem { heroId = Rare } } });
        });
        // The hero himself would do, as the later success shows; only the college is missing.
        Assert.False((await client.Ask<SCResolveHero>(new CSResolveHero { heroId = { Rare } })).result);
        servers.Change(client, player => player
                .Get<HomeState>()
                .Buildings.Add(
                    new DCommonBuilding
                    {
                        buildingId = 50,
                        typeId = 11,
                        confId = RuleRows.College,
                    }
                ));
        // A bad entry must spoil the whole request: [Rare, -1] also names a valid hero, and he
        // must still be there for the request that succeeds.
        foreach (var heroes in new List<int>[] { [], [Rare, Rare], [Rare, -1], [Ascended], [Plain], [InTeam] })
            Assert.False((await client.Ask<SCResolveHero>(new CSResolveHero { heroId = heroes })).result);

        Assert.True((await client.Ask<SCResolveHero>(new CSResolveHero { heroId = { Rare } })).result);
        // Nothing is awaited here, so both updates must have arrived by the time the answer did.
        // The team itself stays, with no heroes in it.
        Assert.Contains(client.Received, message => message is SCTeamUpdate { teams: [{ teamType: 101, items: [] }] });
        Assert.Contains(client.Received, message => message is SCHeroUpdate { del: [Rare] });
    }

    [Fact]
    public async Task However_the_pulls_come_each_day_fills_as_many_chests_and_an_opened_one_takes_only_its_own()
    {
        using var client = await servers.Enter("puller");
        var full = 10 * ConfConstants.Int("EPIC_CHEST_BOX_NUMBER");
        foreach (var pulls in new[] { 1, 7, 10 })
        {
            // Each size of pull has a sign of its own, so the count of one size doesn't run into
            // the next.
            var pool = new ConfSummonGroups
            {
                sign = pulls,
                dropId = 1,
                getGiftNum = 10,
            };
            for (var day = 1; day <= 2; day++)
            {
                servers.Change(client, player =>
                {
                    var chest = new PullChest(player, pool);
                    // A hundred calls must reach the daily bound even with single pulls, so this
                    // needs full to be 100 at most. Larger pulls run far past it, and the count
                    // must still stop there.
                    for (var i = 0; i < 100; i++)
                        chest.Count(pulls);
                    // Day 1 ends at full, and the opened chest leaves full - 10. Day 2 adds full
                    // again, which makes 2 * full - 10, the same as 2 * (full - 10) + 10.
                    Assert.Equal(day * (full - 10) + 10, chest.Pulls);
                    Assert.True(chest.TakeOne());
                });
                servers.Skip(TimeSpan.FromDays(1));
            }
        }
    }

    [Fact]
    public async Task A_refusal_without_an_answer_of_its_own_brings_the_true_state()
    {
        using var client = await servers.Enter("refused");
        // Ask waits here for the summon state and not for SCSummonHero, which a refused pull
        // doesn't bring. The client can correct its display from that.
        await client.Ask<SCSummonInfo>(new CSSummonHero { summonSn = 10001, summonWay = 2 });
        await client.Ask<SCSummonInfo>(new CSSummonOpenSignBox { sign = 77 });
        await client.Ask<SCHeroDispatch>(new CSDispatchHeroForTask { taskId = 77 });
        await client.Ask<SCSyncChapterInfo>(new CSChapterTaskAward { taskSn = 1 });
        await client.Ask<SCSyncChapterInfo>(new CSChapterAward { chapterSn = 1 });
        // Asking for the chest of an unknown sign must not leave a count for it behind.
        servers.Change(client, player => Assert.DoesNotContain(player.Get<SummonState>().Pulls, count => count.Key == 77));
    }
}
