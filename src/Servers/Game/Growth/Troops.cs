namespace Kettlehelm.Servers.Game;

/// <summary>How troops grow.</summary>
sealed class Troops : Domain
{
    public Troops()
    {
        On<CSTroopUpgrade>((player, request) => LevelUp(player, request.targetId, request.useIds, gems: false));
        On<CSTroopLock>(Lock);
    }

    public override void Enter(Player player) => player.Send(new SCTroopInit { troops = player.Get<TroopBag>().Records });

    public static bool LevelUp(Player player, int id, List<int> materials, bool gems)
    {
        var bag = player.Get<TroopBag>();
        var troop = bag.Find(id);
        var eaten = materials.Distinct().Select(bag.Find).ToList();
        var isAllowed =
            troop != null
            && eaten.Count > 0
            && eaten.Count == materials.Count
            && eaten.TrueForAll(other => other != null && other != troop && !other.locked);
        var done =
            isAllowed
            && RowOf(troop!, troop!.level) is { } row
            && new Bill().Add(Resource.Food, (long)row.cardFood * eaten.Count).Pay(player, gems);
        if (done)
        {
            var before = troop!.level;
            var experience = troop.exp + eaten.Sum(other => RowOf(other!, other!.level)?.supplyExp ?? 0);
            (troop.level, troop.exp) = Experience.Add(troop.level, experience, ConfTroops.Get(troop.confId)!.maxLevel, level =>
                RowOf(troop, level)?.upgradeExp ?? 0
            );
            Progress.Count(player, Deed.TroopLevelled, amount: troop.level - before);
            bag.Records.RemoveAll(eaten.Contains);
        }
        player.Send(new SCTroopUpgrade { result = done, upgradeTroop = done ? troop : null });
        TeamBook.Tidy(player);
        return done;
    }

    static ConfTroopsUpLevel? RowOf(DTroop troop, int level)
    {
        var star = ConfTroops.Get(troop.confId)?.star;
        return ConfTroopsUpLevel.array.Find(row => row.star == star && row.level == level);
    }

    static void Lock(Player player, CSTroopLock request)
    {
        var troop = player.Get<TroopBag>().Find(request.targetId);
        if (troop != null)
            troop.locked = request.locked;
        player.Send(new SCTroopLock { result = troop != null });
    }
}
