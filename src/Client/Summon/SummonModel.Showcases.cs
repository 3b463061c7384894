using static SummonTypeEnum;

// What a pool's carousel shows, and in which order.
public partial class SummonModel
{
    const int NewTroopsGroup = 6002;

    readonly Dictionary<int, List<int>> showcases = [];

    /// <summary>The keys of what may come. A pool keeps its order for the whole visit.</summary>
    public IReadOnlyList<int> ShowcaseOf(ConfSummonGroups pool)
    {
        if (!showcases.TryGetValue(pool.sn, out var showcase))
            showcases[pool.sn] = showcase = [.. Arrange(pool).Where(sn => SummonPrize.In(pool, sn) != null)];
        return showcase;
    }

    public static ConfDropHeros? GetDropHeros(ConfSummonGroups pool, int heroSn) =>
        HeroRows(pool).FirstOrDefault(row => row.heroId == heroSn);

    public static ConfDropTroops? GetDropTroops(ConfSummonGroups pool, int troopSn) =>
        TroopRows(pool).FirstOrDefault(row => row.troopId == troopSn);

    bool HasContents(DSummonInfo pool) => ConfSummonGroups.Get(pool.summonSn) is { } row && ShowcaseOf(row).Count > 0;

    static IEnumerable<int> Arrange(ConfSummonGroups pool)
    {
        var heroes = HeroRows(pool).Select(static row => row.heroId);
        var troops = TroopRows(pool).Select(static row => row.troopId);
        return pool.Kind() switch
        {
            Common => Shuffled(heroes.Concat(troops)),
            Soldier when pool.troopGroupId == NewTroopsGroup => troops.OrderByDescending(sn => GetDropTroops(pool, sn)!.newTroop),
            Soldier => Shuffled(troops),
            Artifact => FeaturedLast(ArtifactsOf(pool)),
            Atlan_Northland or Tavern_S2 => FeaturedLast(heroes.Where(IsNoSecret)),
            ElementHero when pool.priority == SummonPools.MonthPriority => FeaturedLast(heroes.Where(IsNoSecret)),
            Hero when pool.IsFeatured() => FeaturedLast(heroes.Where(IsNoSecret)),
            Hero => Shuffled(heroes),
            Lemuria_S3 => pool.featureHeroId.Union(
                heroes.OrderByDescending(static sn => ConfHero.Get(sn)?.realm > 0).ThenByDescending(static sn => ConfHero.Get(sn)?.star)
            ),
            BabylonTower => pool.featureHeroId.Union(heroes.OrderByDescending(sn => GetDropHeros(pool, sn)!.newHero)),
            _ => Shuffled(pool.featureHeroId.Concat(heroes.Where(sn => IsNoSecret(sn) && !pool.featureHeroId.Contains(sn)))),
        };

        bool IsNoSecret(int sn) => !pool.hideHeroId.Contains(sn);

        IEnumerable<int> FeaturedLast(IEnumerable<int> all) =>
            Shuffled(all.Where(sn => !pool.otherFeatureHeroId.Contains(sn))).Concat(pool.otherFeatureHeroId);
    }

    static List<int> Shuffled(IEnumerable<int> keys) => MathUtil.randomize(keys.ToList(), false);

    static IEnumerable<ConfDropHeros> HeroRows(ConfSummonGroups pool) =>
        from type in ConfDropGroups.array
        where type.groupId == pool.groupId
        join row in ConfDropHeros.array on type.typeId equals row.typeId
        select row;

    static IEnumerable<ConfDropTroops> TroopRows(ConfSummonGroups pool) =>
        from type in ConfDropTroopGroups.array
        where type.groupId == pool.troopGroupId
        join row in ConfDropTroops.array on type.typeId equals row.typeId
        select row;

    static IEnumerable<int> ArtifactsOf(ConfSummonGroups pool) =>
        from type in ConfDropArtifactGroups.array
        where type.groupId == pool.artifactGroupId
        join row in ConfDropArtifacts.array on type.typeId equals row.typeId
        select row.artifactId;
}
