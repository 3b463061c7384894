using System.Collections.Concurrent;
using System.Diagnostics;
using System.Text.Json;

namespace Kettlehelm.Journeys;

/// <summary>
/// A process that plays one journey after the other. The game is one per process, so journeys that run side by side need a seat each;
/// a seat is kept, because its first start takes much longer than all later ones. It ends with the test runner.
/// </summary>
static class Seat
{
    public const string Command = "seat";

    const string OutcomeMark = "outcome ";

    /// <summary>Only a game that hangs takes this long, however busy the machine is.</summary>
    static readonly TimeSpan longestJourney = TimeSpan.FromMinutes(10) * Options.Places;

    static readonly SemaphoreSlim vacancies = new(Options.Players);
    static readonly ConcurrentStack<Process> free = new();

    /// <summary>Waits for a free seat and has the journey played there.</summary>
    public static async Task<Outcome> Play(string type, string method)
    {
        await vacancies.WaitAsync();
        try
        {
            var seat = free.TryPop(out var kept) ? kept : Open(Command);
            await seat.StandardInput.WriteLineAsync($"{type} {method}");
            if (await ReadOutcome(seat) is { } outcome)
            {
                free.Push(seat);
                return outcome;
            }
            seat.Kill();
            return new($"The game hangs or has crashed. Play it alone: dotnet run --project tests/Journeys -- {method}", 0);
        }
        finally
        {
            vacancies.Release();
        }
    }

    /// <summary>The seat's own side: plays what it is told until nobody tells it any more.</summary>
    public static int Serve()
    {
        while (Console.ReadLine()?.Split(' ') is [var type, var method])
            Console.WriteLine("\n" + OutcomeMark + JsonSerializer.Serialize(Outing.Play(Type.GetType(type)!.GetMethod(method)!)));
        return 0;
    }

    /// <summary>Starts this program once more, to talk to it.</summary>
    public static Process Open(params string[] arguments) =>
        Process.Start(
            new ProcessStartInfo(
                Environment.GetEnvironmentVariable("DOTNET_HOST_PATH") ?? "dotnet",
                [typeof(Seat).Assembly.Location, .. arguments]
            )
            {
                RedirectStandardInput = true,
                RedirectStandardOutput = true,
            }
        )!;

    static async Task<Outcome?> ReadOutcome(Process seat)
    {
        using var patience = new CancellationTokenSource(longestJourney);
        try
        {
            while (await seat.StandardOutput.ReadLineAsync(patience.Token) is { } line)
            {
                if (line.StartsWith(OutcomeMark, StringComparison.Ordinal))
                    return JsonSerializer.Deserialize<Outcome>(line[OutcomeMark.Length..]);
            }
        }
        catch (OperationCanceledException) { }
        return null;
    }
}
