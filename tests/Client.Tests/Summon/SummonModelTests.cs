/*
 * Checks the summon model against the shipped tables. Offer plays the server's list of pools, and
 * the tests then read order, badges, chests and showcases from the model. SummonModel and
 * ItemModel are shared instances, so a test that depends on pools or items loads its own first.
 */
using msg;

public sealed class SummonModelTests : ShippedContentTest
{
    const int Hall = 50001;
    const int Tavern = 70001;

    static SummonModel Model => SummonModel.Instance;

    [Fact]
    public void Pools_are_sorted_by_priority_and_unknown_ones_left_out()
    {
        // 12345 has no place in the expected list: five pools are offered and four are kept.
        Offer(10001, 40002, 12345, Hall, 40001);

        Assert.Equal([Hall, 40002, 40001, 10001], Model.Pools.Select(pool => pool.summonSn));
        Assert.Equal(Hall, Model.TopSummonInfo!.summonSn);
    }

    [Fact]
    public void Only_offered_pools_count_as_new()
    {
        Offer(Hall, Tavern, 10001);
        Model.AddToClickCache(Tavern);
        Assert.Equal(1, Model.GetNewSummonCount());

        // The hall was the one new pool of the first offer. The click on the tavern is remembered
        // across offers, so without the hall the count drops to 0.
        Offer(Tavern, 10001);
        Assert.Equal(0, Model.GetNewSummonCount());
    }

    /// <summary>
    /// With no pulls left, a next time of 0 still counts as one pull, while 5000 counts as none.
    /// </summary>
    [Theory]
    [InlineData(2, 0, 2)]
    [InlineData(1, 0, 1)]
    [InlineData(0, 0, 1)]
    [InlineData(0, 5000, 0)]
    public void The_badge_counts_the_free_pulls_that_are_left(int left, long untilNext, int counted)
    {
        // The badge also counts pools that a token pays for, so the bag is emptied to leave only
        // the free pulls.
        ItemModel.Instance.Load([], []);
        Offer(PoolKey.Free, Hall);
        (Model.FreeDSummonInfo!.leftFreeTimes, Model.FreeDSummonInfo.nextFreeSummonTime) = (left, untilNext);

        Assert.Equal(counted, Model.GetFreeSummonNum());
    }

    [Fact]
    public void The_badge_counts_a_token_once_though_several_pools_take_it()
    {
        // Searches the table for a token that at least two pools take at a price of one, so the
        // test does not depend on fixed pool numbers.
        var pools = ConfSummonGroups.array.Where(static pool => pool.tokenCnt == 1).GroupBy(static pool => pool.tokenSn).First(IsShared);
        var token = new ItemData();
        token.InitDataBySn(pools.Key, 2);
        ItemModel.Instance.Load([pools.Key], [token]);
        Offer([.. pools.Select(static pool => pool.sn).Take(2)]);
        // Two tokens and two pools that take them must give 2; counting for each pool would give
        // 4.
        Assert.Equal(2, Model.GetFreeSummonNum());

        static bool IsShared(IEnumerable<ConfSummonGroups> pools) => pools.Skip(1).Any();
    }

    [Fact]
    public void Pools_that_share_a_chest_are_lowered_together()
    {
        Offer(30001, 40001, Hall);
        var gate = ConfSummonGroups.Get(30001)!;

        // Only the values of 30001 are passed, yet 40001 falls from 25 to 15 with it. The hall has
        // another chest and keeps its 25.
        Model.RefreshSummonBox(gate.dropId, gate.getGiftNum, gate.sign);

        Assert.Equal([25, 15, 15], Model.Pools.Select(pool => pool.signBoxTimes));
    }

    [Fact]
    public void Showcases_put_the_featured_in_their_place_and_keep_secrets()
    {
        var tavern = ConfSummonGroups.Get(Tavern)!;
        Assert.Equal(tavern.otherFeatureHeroId, Model.HeroesOf(Tavern).TakeLast(tavern.otherFeatureHeroId.Length));
        Assert.Empty(Model.HeroesOf(Tavern).Intersect(tavern.hideHeroId));

        var sunken = ConfSummonGroups.Get(80001)!;
        var heroes = Model.HeroesOf(sunken.sn).Select(sn => ConfHero.Get(sn)!).ToList();
        Assert.Equal(sunken.featureHeroId[0], heroes[0].sn);
        // The list is compared with its own sorted copy. The sort is stable, so heroes of equal
        // realm and star may stand in any order, while Distinct makes a repeated hero fail.
        Assert.Equal(heroes.Distinct().OrderByDescending(hero => hero.realm > 0).ThenByDescending(hero => hero.star), heroes);

        Assert.Equal([43101, 44101], Enumerable.Range(0, 9).Select(index => Model.GetGroupTroopIndex(index, 6002)).Distinct().Take(2));
    }

    [Fact]
    public void A_showcase_wraps_both_ways_and_the_free_one_mixes_heroes_with_troops()
    {
        var heroes = Model.HeroesOf(Tavern);
        // An index of -1 must give the same hero as 1, and one past a full round comes back to it.
        Assert.All([-1, 1, heroes.Count + 1], index => Assert.Equal(heroes[1], Model.GetGroupHeroIndex(index, Tavern)));

        var free = ConfSummonGroups.Get(PoolKey.Free)!;
        var row = Enumerable.Range(0, 500).Select(index => Model.GetGroupHeroAndTroopIndex(index, free.sn, free.troopGroupId)).ToHashSet();
        // The first argument is the part that must be contained: 500 steps have to show each hero
        // of the pool and its first troop.
        Assert.Superset(Model.HeroesOf(free.sn).Append(Model.GetGroupTroopIndex(0, free.troopGroupId)).ToHashSet(), row);
    }

    static void Offer(params int[] pools) =>
        Model.InitSummonInfo(new() { summons = [.. pools.Select(sn => new DSummonInfo { summonSn = sn, signBoxTimes = 25 })] });
}
