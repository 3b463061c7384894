/*
 * Levels troops by consuming others of the same relation, and locks them. LevelUp checks the cap,
 * the materials and the table row, pays food as the last condition, and then changes the
 * TroopState; the client gets an answer either way. Afterwards TeamState.Tidy runs, since troops
 * may have left the bag.
 */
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
        var hall = player.Get<HomeState>().RowsOf(eBuildingType.Magic).Max(row => (int?)row.level);
        // The cap depends on the kind and on the highest level among the Magic buildings, 0 when
        // there is none. An unknown troop or kind gets a cap of 0.
        var cap = kind == null ? 0 : TroopRules.LevelCap(kind, hall ?? 0);
        var eaten = Experience.Spare(player, bag, id, materials, static place => place.troopId);
        // For a missing troop the first comparison is false, and a kind without a row has a cap of
        // 0 that no level from 0 up is below. The uses of kind! and troop! further on rest on
        // that, so this test must stay first.
        var done =
            troop?.level < cap
            && eaten is { Count: <= LevelWalk.MostCards }
            && eaten.TrueForAll(other => ConfTroops.Get(other.confId)?.relation == kind!.relation)
            && TroopRules.LevelRow(kind!, troop!.level) is { } row
            && new Bill().Add(GameResourceID.FOOD, (long)row.cardFood * eaten.Count).Pay(player, gems);
        if (done)
        {
            var before = troop!.level;
            // The troop's own experience goes into the sum, because Experience.Add returns a new
            // level and a new remainder that replace both old values.
            var experience = troop.exp + eaten!.Sum(other => TroopRules.Worth(ConfTroops.Get(other.confId)!, other.level));
            (troop.level, troop.exp) = Experience.Add(troop.level, experience, cap, level => TroopRules.Needed(kind!, level));
            Progress.Count(player, Deed.TroopLevelled, amount: troop.level - before);
            bag.Records.RemoveAll(eaten!.Contains);
        }
        player.Send(new SCTroopUpgrade { result = done, upgradeTroop = done ? troop : null });
        TeamState.Tidy(player);
        return done;
    }

    static void Lock(Player player, CSTroopLock request)
    {
        var troop = player.Get<TroopState>().Find(request.targetId);
        if (troop != null)
            troop.locked = request.locked;
        player.Send(new SCTroopLock { result = troop != null });
    }
}
