/*
 * Saves teams through CSSaveTeam and checks whether the servers accept them, once for what suits a
 * hero and once for what a team may cost. Heroes, troops and artifacts are put into the player's
 * state first, since a slot refers to them by the ids they get there.
 */
namespace Kettlehelm.Wardens.Tests;

/// <summary>What a team may hold, by the game's own tables.</summary>
public sealed class LineUpTests : LonePlayerTest
{
    /// <summary>
    /// The first row is accepted; each other row changes just one of its three values, so a refusal
    /// points at that value.
    /// </summary>
    [Theory]
    [InlineData(21101, 53101, 601, true)]
    [InlineData(22101, 53101, 601, false)]
    [InlineData(21101, 53201, 601, false)]
    [InlineData(21101, 54101, 601, false)]
    [InlineData(21101, 53101, 2001, false)]
    public async Task A_red_hero_of_three_stars_takes_only_what_suits_him(int troop, int artifact, int item, bool isTaken)
    {
        var slot = new DTeamItem { positionId = 1 };
        Servers.Change(Ada, player =>
        {
            slot.heroId = player.Get<HeroState>().Add(3101)!.id;
            slot.troopId = player.Get<TroopState>().Add(troop)!.id;
            slot.equipmentId = player.Get<ArtifactState>().Add(artifact)!.id;
        });

        Assert.True(slot.troopId > 5, "The game takes lower ids for basic troops.");
        Assert.Equal(isTaken, await Save([slot], item));
    }

    [Fact]
    public async Task A_team_that_has_outgrown_its_cost_can_be_changed_but_gets_no_dearer()
    {
        List<DHero> heroes = [];
        Servers.Change(Ada, player => heroes.AddRange(Enumerable.Range(0, 3).Select(_ => player.Get<HeroState>().Add(5101)!)));
        var slots = heroes.Select((hero, index) => new DTeamItem { positionId = index + 1, heroId = hero.id }).ToList();
        Assert.False(await Save(slots));
        Assert.True(await Save(slots[..2]));

        // The higher rank makes the saved pair too dear after the fact. It may still be saved with
        // another item or made smaller, but once only one hero is left, the same pair is refused,
        // so the order of these saves matters.
        Servers.Change(Ada, player => heroes.ForEach(hero => player.Get<HeroState>().Find(hero.id)!.rank = 4));
        Assert.True(await Save(slots[..2], item: 603));
        Assert.False(await Save(slots));
        Assert.True(await Save(slots[1..]));
        Assert.True(await Save(slots[..1]));
        Assert.False(await Save(slots[..2]));
    }

    async Task<bool> Save(List<DTeamItem> slots, int item = 601)
    {
        var team = new DTeam
        {
            teamType = 2,
            items = slots,
            itemSns = [item],
        };
        return (await Ada.Ask<SCSaveTeam>(new CSSaveTeam { teams = [team] })).result;
    }
}
