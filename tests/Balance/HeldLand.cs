namespace Kettlehelm.Balance;

/// <summary>The fights for the areas of the home. A player's stronghold is taken to be a level ahead of the step along the road.</summary>
static class HeldLand
{
    public static IEnumerable<(int Area, Trial Trial)> All =>
        from area in ConfBuildingZombies.array
        let level = ConfLevelInfo.Get(area.levelId)
        where level?.chapter > 0
        select (area.sn, new Trial(level, ConfStrongholdLimit.array.First(limit => limit.openArea == area.sn).sn - 1));
}
