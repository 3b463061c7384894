// Measures the servers with the game's tables, over sockets on this machine: a start, logins, and a crowd for some seconds.
using System.Collections.Concurrent;
using System.Diagnostics;
using Kettlehelm.Servers.Game;
using Kettlehelm.Servers.Tests.Support;
using msg;

const int Players = 1000;
// Both the players' loops and the clock's loop run this often. Less the 5 to warm up, each player
// leaves 20 measured waits, 20,000 in all.
const int Seconds = 25;

// The first request of each kind waits for the compiler.
const int SecondsToWarmUp = 5;

var servers = new TestServers { HasShippedTables = true };
await Measure("A fresh server, the first in its process", servers.InitializeAsync);
var ada = await MeasureLogin("The first login, which brings the wardens");
// Does the same work once more in a process that has already run it, so the gap to the first
// figures shows what the first run costs.
var second = new TestServers { HasShippedTables = true };
await Measure("Another fresh server and its first login", async () =>
{
    await second.InitializeAsync();
    (await second.Enter("ada")).Dispose();
});
// Gone before the crowd comes, so that it takes no time from the servers under load.
await second.DisposeAsync();

servers.Change(ada, player => player.Human.level = 20);
var convoy = (await ada.Ask<SCLeagueSearch>(new CSLeagueSearch { name = "Convoy" })).leagueInfo[0];
await ada.Ask<SCLeagueRequest>(new CSLeagueRequest { leagueId = convoy.leagueId });
// The inner At finds the round that runs now; its end falls into the next round, whose battle is
// the goal.
SkipTo(WarRound.At(WarRound.At(servers.Host.World.Now).End).Battle);
await servers.Restart();
SkipTo(WarRound.At(servers.Host.World.Now + 30 * Time.Day).HalfTime);
// The old client was connected before the restart, so ada must be replaced before she asks for the
// rankings.
ada = await MeasureLogin("A login after a month, with a war of 60 and a hunt to catch up with");
await Measure("All rankings", () => ada.Ask<SCGainRanking>(new CSGainRanking { rankingType = 4 }));

var crowd = new ConcurrentBag<GameClient>();
await Parallel.ForAsync(0, Players, async (number, _) => crowd.Add(await servers.Enter($"player {number}")));
// A plain list will do, as only KeepTime adds to it, one tick after the other; the waits come from
// many players at once and need a concurrent bag.
var ticks = new List<double>();
var waits = new ConcurrentBag<double>();
await Task.WhenAll(crowd.Select(Play).Append(Task.Run(KeepTime)));
// Of 20,000 sorted waits the median is at index 10,000 and the 99th percentile at 19,800.
var sorted = waits.Order().ToList();
Console.WriteLine(
    $"{Players} players at a request a second: median {sorted[sorted.Count / 2]:F1} ms, 99th percentile {sorted[sorted.Count * 99 / 100]:F1} ms"
);
Console.WriteLine($"What happens by itself, once a second for all of them: {ticks.Order().ElementAt(ticks.Count / 2):F0} ms");
await servers.DisposeAsync();

void SkipTo(long time) => servers.Skip(TimeSpan.FromMilliseconds(time - servers.Host.World.Now));

async Task Measure(string what, Func<Task> work)
{
    var start = Stopwatch.GetTimestamp();
    await work();
    Console.WriteLine($"{what}: {Stopwatch.GetElapsedTime(start).TotalMilliseconds:F0} ms");
}

async Task<GameClient> MeasureLogin(string what)
{
    GameClient? client = null;
    await Measure(what, async () => client = await servers.Enter("ada"));
    return client!;
}

async Task KeepTime()
{
    using var timer = new PeriodicTimer(TimeSpan.FromSeconds(1));
    for (var passed = 0; passed < Seconds && await timer.WaitForNextTickAsync(); passed++)
    {
        var start = Stopwatch.GetTimestamp();
        // The servers' clock moves on by this call, and what falls due is done within it, so its
        // length is the cost of one second.
        servers.Skip(TimeSpan.FromSeconds(1));
        ticks.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
    }
}

async Task Play(GameClient client)
{
    // Spreads the players over the first second; otherwise all their timers would tick together
    // and each second would begin with a burst.
    await Task.Delay(Random.Shared.Next(1000));
    using var timer = new PeriodicTimer(TimeSpan.FromSeconds(1));
    // A timer keeps at most one missed tick. A player whose answer takes longer than a second
    // therefore asks less often, and never has two requests under way.
    for (var request = 0; request < Seconds && await timer.WaitForNextTickAsync(); request++)
    {
        var start = Stopwatch.GetTimestamp();
        await Ask(client);
        if (request >= SecondsToWarmUp)
            waits.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
    }
}

// Mostly what changes the player's own state; now and then a look at the others.
static Task Ask(GameClient client) =>
    Random.Shared.Next(100) switch
    {
        < 1 => client.Ask<SCGainRanking>(new CSGainRanking { rankingType = 1 }),
        < 2 => client.Ask<SCMineInfos>(new CSMineInfos { level = 1, page = 1 }),
        < 7 => client.Ask<SCPvpMatchResult>(new CSPvpRematch { pvpBattleType = 1 }),
        < 12 => client.Ask<SCGetPlayerInfo>(new CSGetPlayerInfo { humanId = Random.Shared.Next(1, 300) }),
        _ => client.Ask<SCHeroLock>(new CSHeroLock { targetId = 1, locked = Random.Shared.Next(2) == 0 }),
    };
