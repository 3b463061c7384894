namespace Kettlehelm.Servers.Game;

/// <summary>How troops grow.</summary>
sealed class Troops : Domain
{
    public Troops()
    {
        On<CSTroopUpgrade>((player, request) => LevelUp(player, request.targetId, request.useIds, gems: false));
        On<CSTroopLock>(Lock);
    }

    public override void Enter(Player player) => player.Send(new SCTroopInit { troops = player.Get<TroopState>().Records });

    public static bool LevelUp(Player player, int id, List<int> materials, bool gems)
    {
        var bag = player.Get<TroopState>();
        var troop = bag.Find(id);
        var kind = troop == null ? null : ConfTroops.Get(troop.confId);
        var cap = kind == null ? 0 : CapOf(player, kind);
        var eaten = Experience.Spare(player, bag, id, materials, static place => place.troopId);
        var done =
            troop?.level < cap
            && eaten is { Count: <= Experience.MostConsumed }
            && eaten.TrueForAll(other => ConfTroops.Get(other.confId)?.relation == kind!.relation)
            && RowOf(troop!, troop!.level) is { } row
            && new Bill().Add(Resource.Food, (long)row.cardFood * eaten.Count).Pay(player, gems);
        if (done)
        {
            var before = troop!.level;
            var experience = troop.exp + eaten!.Sum(other => RowOf(other, other.level)?.supplyExp ?? 0);
            (troop.level, troop.exp) = Experience.Add(troop.level, experience, cap, level => RowOf(troop, level)?.upgradeExp ?? 0);
            Progress.Count(player, Deed.TroopLevelled, amount: troop.level - before);
            bag.Records.RemoveAll(eaten!.Contains);
        }
        player.Send(new SCTroopUpgrade { result = done, upgradeTroop = done ? troop : null });
        TeamState.Tidy(player);
        return done;
    }

    /// <summary>As far as the player's muster hall can train that kind; 0 without one.</summary>
    static int CapOf(Player player, ConfTroops kind)
    {
        var hall = player.Get<HomeState>().Rows(BuildingKind.MusterHall).Max(row => (int?)row.level);
        if (ConfToopsFormula.Get(hall ?? 0) is not { } caps)
            return 0;
        int[] byStars = [caps.star1MaxLevel, caps.star2MaxLevel, caps.star3MaxLevel, caps.star4MaxLevel];
        return Math.Min(kind.maxLevel, byStars[Math.Clamp(kind.star, 1, byStars.Length) - 1]);
    }

    static ConfTroopsUpLevel? RowOf(DTroop troop, int level)
    {
        var star = ConfTroops.Get(troop.confId)?.star;
        return ConfTroopsUpLevel.array.Find(row => row.star == star && row.level == level);
    }

    static void Lock(Player player, CSTroopLock request)
    {
        var troop = player.Get<TroopState>().Find(request.targetId);
        if (troop != null)
            troop.locked = request.locked;
        player.Send(new SCTroopLock { result = troop != null });
    }
}
