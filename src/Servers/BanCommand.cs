/*
 * Turns the words of a ban or unban command into a change in the servers' database and answers
 * with a sentence about it. Run picks the command by the shape of its arguments and hands Change a
 * delegate, which Change calls once it has the database, the player and a restored clock. The kind
 * and the days are parsed inside that delegate, so a missing database or unknown player is
 * reported before a wrong kind or number.
 */
using System.Globalization;
using Kettlehelm.Servers.Game;
using Kettlehelm.Servers.Storage;

namespace Kettlehelm.Servers;

/// <summary>
/// How whoever runs the servers bans a player and forgives him. Servers that run on the same data follow within a second.
/// </summary>
public static class BanCommand
{
    const string Usage = """
        ban PLAYER account|chat|purchases|rankings DAYS|forever REASON [--data FOLDER]
        unban PLAYER [--data FOLDER]
        PLAYER is the short id that the game's settings show.
        """;

    /// <summary>Answers what it has done.</summary>
    /// <exception cref="ArgumentException">It does not understand, or knows no such player.</exception>
    public static string Run(string[] arguments, TimeProvider clock) =>
        arguments switch
        {
            ["ban", var player, var kind, var days, var reason, .. var options] =>
                $"{Change(player, options, (world, id) => Bans.Set(world.Database, id, KindOf(kind), EndOf(days, world), reason), clock)} is banned.",
            ["unban", var player, .. var options] =>
                $"{Change(player, options, static (world, id) => Bans.Lift(world.Database, id), clock)} is free of bans.",
            _ => throw new ArgumentException(Usage),
        };

    /// <returns>The player's name.</returns>
    static string Change(string shortId, string[] options, Action<World, long> change, TimeProvider machine)
    {
        var file = ServerSettings.Parse(options).DatabaseFile;
        // A mistyped folder stops here, before a Database is opened on that path.
        if (!File.Exists(file))
            throw new ArgumentException($"There is no {file}.");
        using var database = new Database(file);
        var id = Profile.IdOf(shortId.ToUpperInvariant());
        var name = database.Find<string>("SELECT name FROM player WHERE id = $0", id)
            ?? throw new ArgumentException($"No player has the id {shortId}.");
        var clock = new GameClock(machine);
        var world = new World(database, clock);
        // Must come before the change, because the end of a ban is counted from the world's time.
        clock.Restore(world);
        change(world, id);
        return name;
    }

    /// <summary>
    /// TryParse also accepts bare numbers, so IsDefined turns away those that name no kind.
    /// </summary>
    static BanKind KindOf(string name) =>
        Enum.TryParse<BanKind>(name, ignoreCase: true, out var kind) && Enum.IsDefined(kind) ? kind : throw new ArgumentException(Usage);

    static long EndOf(string days, World world)
    {
        if (days == "forever")
            return Bans.Forever;
        // Parsing as ushort allows 1 to 65535 days once zero is excluded; negative numbers,
        // fractions and larger numbers get the usage text. With 7 the ban ends seven days from
        // now.
        return ushort.TryParse(days, CultureInfo.InvariantCulture, out var count) && count > 0
            ? world.Now + count * Time.Day
            : throw new ArgumentException(Usage);
    }
}
