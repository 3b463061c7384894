/*
 * Builds and keeps the rows of heroes, artifacts and troops that the pools' carousels run through.
 * The keys come from joins over the drop tables, Arrange orders them by the pool's kind, and the
 * result is cached so that a shuffled row stays the same until ForgetShowcases. HasContents
 * already fills these caches while InitSummonInfo drops the empty pools; the index getters then
 * wrap an index into the cached row.
 */
using static SummonTypeEnum;

// What a pool's carousel shows, and in which order.
public partial class SummonModel
{
    /// <summary>
    /// TroopsOf sorts this group by its newTroop value instead of shuffling it.
    /// </summary>
    const int NewTroopsGroup = 6002;

    /// <summary>The heroes or artifacts by pool, and the troops by their group. Each keeps its order for the whole visit.</summary>
    readonly Dictionary<int, List<int>> SummonResultDropTroopDic = [];
    /// <summary>
    /// Keyed by troop group, so pools that share a group also share one order.
    /// </summary>
    readonly Dictionary<int, List<int>> ResultDropTroopDic = [];

    /// <summary>The free pool's heroes and troops, mixed.</summary>
    readonly List<int> HeroAndTroop = [];

    /// <summary>The hero or artifact at a place of the pool's endless row.</summary>
    public int GetGroupHeroIndex(int index, int groupId) => At(HeroesOf(groupId), index);

    public int GetGroupTroopIndex(int index, int groupId) => At(TroopsOf(groupId), index);

    public int GetGroupHeroAndTroopIndex(int index, int groupIdHero, int groupTroop)
    {
        // Mixed on the first call only; later calls don't look at the two keys until
        // ForgetShowcases has emptied the list.
        if (HeroAndTroop.Count == 0)
            HeroAndTroop.AddRange(Shuffled(HeroesOf(groupIdHero).Concat(TroopsOf(groupTroop))));
        return At(HeroAndTroop, index);
    }

    public IReadOnlyList<int> HeroesOf(int poolSn)
    {
        var pool = ConfSummonGroups.Get(poolSn)!;
        // Keys without a config row are dropped here, so SummonPrize.In finds a prize for those
        // that stay.
        if (!SummonResultDropTroopDic.TryGetValue(poolSn, out var heroes))
            SummonResultDropTroopDic[poolSn] = heroes = [.. Arrange(pool).Where(sn => SummonPrize.In(pool, sn) != null)];
        return heroes;
    }

    public static ConfDropHeros? GetDropHeros(ConfSummonGroups pool, int heroSn) =>
        HeroRows(pool).FirstOrDefault(row => row.heroId == heroSn);

    public static ConfDropTroops? GetDropTroops(int group, int troopSn) => TroopRows(group).FirstOrDefault(row => row.troopId == troopSn);

    /// <summary>
    /// The remainder keeps the sign of the index, hence Abs: in a row of 5, both 7 and -7 give
    /// place 2. The row must not be empty, as a remainder by zero throws.
    /// </summary>
    static int At(IReadOnlyList<int> showcase, int index) => showcase[Math.Abs(index % showcase.Count)];

    List<int> TroopsOf(int group)
    {
        if (ResultDropTroopDic.TryGetValue(group, out var known))
            return known;
        var troops = TroopRows(group).Select(static row => row.troopId).Where(static sn => ConfTroops.Get(sn) != null);
        return ResultDropTroopDic[group] =
            group == NewTroopsGroup ? [.. troops.OrderByDescending(sn => GetDropTroops(group, sn)!.newTroop)] : Shuffled(troops);
    }

    /// <summary>
    /// A pool without a config row fails too, which is what lets RowOf count on one. The enum's
    /// order matters: Soldier needs troops, kinds below it need heroes or troops, and kinds above
    /// it need heroes.
    /// </summary>
    bool HasContents(DSummonInfo pool) =>
        ConfSummonGroups.Get(pool.summonSn) is { } row
        && (row.Kind() != Soldier && HeroesOf(row.sn).Count > 0 || row.Kind() <= Soldier && TroopsOf(row.troopGroupId).Count > 0);

    void ForgetShowcases()
    {
        SummonResultDropTroopDic.Clear();
        ResultDropTroopDic.Clear();
        HeroAndTroop.Clear();
    }

    static IEnumerable<int> Arrange(ConfSummonGroups pool)
    {
        var heroes = HeroRows(pool).Select(static row => row.heroId);
        // The first matching arm wins, so a featured Hero pool must come before the plain one, and
        // an ElementHero pool without MonthPriority falls to the last arm.
        return pool.Kind() switch
        {
            Artifact => FeaturedLast(ArtifactsOf(pool)),
            Atlan_Northland or Tavern_S2 => FeaturedLast(heroes.Where(IsNoSecret)),
            ElementHero when pool.priority == SummonPools.MonthPriority => FeaturedLast(heroes.Where(IsNoSecret)),
            Hero when pool.IsFeatured() => FeaturedLast(heroes.Where(IsNoSecret)),
            Common or Hero => Shuffled(heroes),
            Lemuria_S3 => pool.featureHeroId.Union(
                heroes.OrderByDescending(static sn => ConfHero.Get(sn)?.realm > 0).ThenByDescending(static sn => ConfHero.Get(sn)?.star)
            ),
            BabylonTower => pool.featureHeroId.Union(heroes.OrderByDescending(sn => GetDropHeros(pool, sn)!.newHero)),
            _ => Shuffled(pool.featureHeroId.Concat(heroes.Where(sn => IsNoSecret(sn) && !pool.featureHeroId.Contains(sn)))),
        };

        bool IsNoSecret(int sn) => !pool.hideHeroId.Contains(sn);

        // The featured keys keep their configured order and are added even if the drop rows lack
        // them. From 1, 2, 3, 4 with 3, 1 featured come 2 and 4 in random order, then 3, 1.
        IEnumerable<int> FeaturedLast(IEnumerable<int> all) =>
            Shuffled(all.Where(sn => !pool.otherFeatureHeroId.Contains(sn))).Concat(pool.otherFeatureHeroId);
    }

    static List<int> Shuffled(IEnumerable<int> keys) => MathUtil.randomize(keys.ToList(), false);

    /// <summary>
    /// A hero comes twice if two types of the group list it; Union removes such doubles, Shuffled
    /// doesn't.
    /// </summary>
    static IEnumerable<ConfDropHeros> HeroRows(ConfSummonGroups pool) =>
        from type in ConfDropGroups.array
        where type.groupId == pool.groupId
        join row in ConfDropHeros.array on type.typeId equals row.typeId
        select row;

    static IEnumerable<ConfDropTroops> TroopRows(int groupId) =>
        from type in ConfDropTroopGroups.array
        where type.groupId == groupId
        join row in ConfDropTroops.array on type.typeId equals row.typeId
        select row;

    static IEnumerable<int> ArtifactsOf(ConfSummonGroups pool) =>
        from type in ConfDropArtifactGroups.array
        where type.groupId == pool.artifactGroupId
        join row in ConfDropArtifacts.array on type.typeId equals row.typeId
        select row.artifactId;
}
