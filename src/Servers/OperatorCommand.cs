/*
 * Turns a command line into one change to the game's database and returns a sentence about it. Run
 * picks the command by the shape of the arguments and takes whatever follows them as server
 * options; an unknown shape or feature name ends in the usage text. Do opens the database for that
 * single command and hands the change a World of its own. Ban and unban go through Judge, which
 * finds the player first. The checks on words, kinds and days run inside the change, so they come
 * after the database is open but before the command's own write.
 */
using System.Globalization;
using Kettlehelm.Servers.Game;
using Kettlehelm.Servers.Storage;

namespace Kettlehelm.Servers;

/// <summary>
/// What whoever runs the servers can do to the game from outside. Servers that run on the same data follow within a second.
/// </summary>
public static class OperatorCommand
{
    /// <summary>What a dialog and a toast have room for.</summary>
    const int LongestTitle = 30;
    /// <summary>
    /// Words counts surrounding spaces too and refuses rather than cuts: 400 characters pass, 401
    /// throw.
    /// </summary>
    const int LongestText = 400;
    const int LongestToast = 100;

    /// <summary>
    /// Built at run time because the feature names come from Feature.All.
    /// </summary>
    static readonly string Usage = $"""
        ban PLAYER account|chat|purchases|rankings DAYS|forever REASON
        unban PLAYER
        announce TITLE TEXT   shows everybody a dialog, also those who come within a week
        toast TEXT            tells those who are playing, in passing
        close FEATURE         closes a part of the game
        open FEATURE
        follow TOPIC          lets the players' devices follow a topic of notifications
        unfollow TOPIC
        PLAYER is the short id that the game's settings show.
        FEATURE is one of {string.Join(", ", Feature.All.Select(feature => feature.Name))}.
        Each takes --data FOLDER if the servers do.
        """;

    /// <summary>Answers what it has done.</summary>
    /// <exception cref="ArgumentException">It does not understand, or knows no such player.</exception>
    public static string Run(string[] arguments, TimeProvider clock) =>
        arguments switch
        {
            ["ban", var player, var kind, var days, var reason, .. var options] =>
                $"{Judge(player, options, (world, id) => Bans.Set(world.Database, id, KindOf(kind), EndOf(days, world), reason), clock)} is banned.",
            ["unban", var player, .. var options] =>
                $"{Judge(player, options, static (world, id) => Bans.Lift(world.Database, id), clock)} is free of bans.",
            ["announce", var title, var text, .. var options] => Do(
                options,
                world => Announcements.Add(world, Words(title, LongestTitle), Words(text, LongestText)),
                clock
            ),
            ["toast", var text, .. var options] => Do(options, world => Announcements.AddToast(world, Words(text, LongestToast)), clock),
            ["close", var name, .. var options] when Feature.Find(name) is { } feature => Do(options, feature.Close, clock),
            ["open", var name, .. var options] when Feature.Find(name) is { } feature => Do(options, feature.Open, clock),
            ["follow", var topic, .. var options] => Do(options, world => Topics.Follow(world, Words(topic)), clock),
            ["unfollow", var topic, .. var options] => Do(options, world => Topics.Unfollow(world, Words(topic)), clock),
            _ => throw new ArgumentException(Usage),
        };

    /// <returns>The player's name.</returns>
    static string Judge(string shortId, string[] options, Action<World, long> judge, TimeProvider machine)
    {
        // Set from inside the change, since Do returns only its own "Done.", which is dropped
        // here.
        var name = "";
        Do(
            options,
            world =>
            {
                // Upper case first, so the id may be typed in either case.
                var id = Profile.IdOf(shortId.ToUpperInvariant());
                // Throws before judge runs, so an unknown player leaves no ban behind.
                name = world.Database.Find<string>("SELECT name FROM player WHERE id = $0", id)
                    ?? throw new ArgumentException($"No player has the id {shortId}.");
                judge(world, id);
            },
            machine
        );
        return name;
    }

    static string Do(string[] options, Action<World> change, TimeProvider machine)
    {
        var file = ServerSettings.Parse(options).DatabaseFile;
        // A mistyped folder ends here, before a Database is made for it.
        if (!File.Exists(file))
            throw new ArgumentException($"There is no {file}.");
        using var database = new Database(file);
        var clock = new GameClock(machine);
        var world = new World(database, clock);
        // Must come before the change: a ban's end is reckoned from world.Now, which reads this
        // clock.
        clock.Restore(world);
        // Runs outside World.Do, so nothing here commits touched entities or delivers the outbox;
        // a change has to write to the database itself.
        change(world);
        return "Done.";
    }

    /// <summary>The game shows no empty ones, and no others whole.</summary>
    static string Words(string words, int most = int.MaxValue) =>
        words.Trim().Length == 0 ? throw new ArgumentException(Usage)
        : words.Length > most ? throw new ArgumentException($"\"{words}\" has {words.Length} letters; there is room for {most}.")
        : words;

    /// <summary>
    /// TryParse also accepts bare numbers that no BanKind has; IsDefined turns those away.
    /// </summary>
    static BanKind KindOf(string name) =>
        Enum.TryParse<BanKind>(name, ignoreCase: true, out var kind) && Enum.IsDefined(kind) ? kind : throw new ArgumentException(Usage);

    /// <summary>
    /// Takes whole days from 1 to 65535, so "7" ends seven days from now, while "0", "-1", "1.5"
    /// and "70000" give the usage text. Only lower-case "forever" is understood.
    /// </summary>
    static long EndOf(string days, World world)
    {
        if (days == "forever")
            return BanRules.Forever;
        return ushort.TryParse(days, CultureInfo.InvariantCulture, out var count) && count > 0
            ? world.Now + count * Time.Day
            : throw new ArgumentException(Usage);
    }
}
