using Kettlehelm.Servers.Storage;

namespace Kettlehelm.Servers.Game;

/// <summary>
/// What players may not do. Bans are set from outside, also while the servers run (<see cref="OperatorCommand"/>), so they are
/// no part of a player's state and are read whenever they matter.
/// </summary>
static class Bans
{
    /// <summary>The condition on the table of players that they may stand in rankings at the time $0.</summary>
    public static readonly string IsRanked = $"id NOT IN (SELECT player FROM ban WHERE kind = {(int)BanKind.Rankings} AND {InForce})";

    const string InForce = "(until = -1 OR until > $0)";

    /// <summary>The player's bans that have not ended.</summary>
    public static List<DBaninfo> Of(World world, long player) =>
        world.Database.Read(
            $"SELECT kind, until, reason FROM ban WHERE {InForce} AND player = $1",
            row => new DBaninfo
            {
                banType = row.GetInt32(0),
                banTime = row.GetInt64(1),
                banReason = row.GetString(2),
            },
            world.Now,
            player
        );

    /// <summary>Tells what another program has set or lifted. A client forgets no ban, so a lifted one is told as long over.</summary>
    public static void TellChanges(Player player)
    {
        if (player.Session is not { IsEntered: true } session)
            return;
        var told = session.Bans;
        var now = session.Bans = Of(player.World, player.Id);
        List<DBaninfo> changes =
        [
            .. now.Where(ban => !told.Exists(old => old.banType == ban.banType && old.banTime == ban.banTime)),
            .. told.Where(old => !now.Exists(ban => ban.banType == old.banType))
                .Select(old => new DBaninfo
                {
                    banType = old.banType,
                    banTime = 0,
                    banReason = old.banReason,
                }),
        ];
        if (changes.Count > 0)
            player.Send(new SCHumanBaninfoUpdate { baninfos = changes });
    }

    public static DBaninfo? Find(Player player, BanKind kind) => Find(player.World, player.Id, kind);

    public static DBaninfo? Find(World world, long player, BanKind kind) => Of(world, player).Find(ban => ban.banType == (int)kind);

    public static bool MayChat(World world, long player) =>
        !Of(world, player).Exists(ban => (BanKind)ban.banType is BanKind.Account or BanKind.Chat);

    /// <summary>Everybody who may not be in the game.</summary>
    public static List<long> LockedOut(World world) => Under(world, BanKind.Account);

    /// <summary>The entries of a ranking without those of the players who may not stand in one.</summary>
    public static IEnumerable<T> Ranked<T>(World world, IEnumerable<T> entries, Func<T, long> player) =>
        Under(world, BanKind.Rankings) is var banned and [_, ..] ? entries.Where(entry => !banned.Contains(player(entry))) : entries;

    /// <summary>Takes the place of an earlier ban of its kind.</summary>
    public static void Set(Database database, long player, BanKind kind, long until, string reason) =>
        database.Execute(
            "INSERT OR REPLACE INTO ban (player, kind, until, reason) VALUES ($0, $1, $2, $3)",
            player,
            (int)kind,
            until,
            reason
        );

    public static void Lift(Database database, long player) => database.Execute("DELETE FROM ban WHERE player = $0", player);

    static List<long> Under(World world, BanKind kind) =>
        world.Database.Read($"SELECT player FROM ban WHERE {InForce} AND kind = $1", row => row.GetInt64(0), world.Now, (int)kind);
}

/// <summary>The words of the operator's orders.</summary>
enum BanKind
{
    Account = BanType.ACCOUNT,
    Chat = BanType.CHAT,
    Purchases = BanType.CHARGE,
    Rankings = BanType.RANK,
}
