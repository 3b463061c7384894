/*
 * Finds journeys by reflection, plays them and reports how each ended. Report first draws a sample
 * if one is asked for, then plays the journeys here one after the other or hands them to seats,
 * whose processes come back to the public Play. That plays a journey plain and, only if this
 * passes, again with interruptions drawn from the plain run.
 */
using System.Diagnostics;
using System.Reflection;
using System.Runtime.InteropServices;

namespace Kettlehelm.Journeys;

/// <summary>Plays journeys in this process.</summary>
static class Outing
{
    /// <summary>The journeys that have these letters in the name of their class or method.</summary>
    public static List<MethodInfo> Find(string letters)
    {
        // Inherited methods count for the class that was searched, so names and instances go by
        // ReflectedType. Empty letters match every journey.
        var found = typeof(Outing)
            .Assembly.GetTypes()
            .SelectMany(static type => type.GetMethods())
            .Where(method => method.IsDefined(typeof(JourneyAttribute)))
            .Where(method => NameOf(method).Contains(letters, StringComparison.OrdinalIgnoreCase))
            .ToList();
        return found.Count > 0 ? found : throw new ArgumentException($"No journey is called '{letters}'.");
    }

    /// <summary>Plays them and prints how each ended. Answers the program's exit code.</summary>
    public static int Report(List<MethodInfo> journeys)
    {
        var code = 0;
        journeys = Sample(journeys);
        // PlayHere runs only as the loop reaches a journey, so each result is printed before the
        // next journey begins.
        foreach (var (journey, (failure, seconds)) in Options.PlaysSideBySide ? PlaySideBySide(journeys) : journeys.Select(PlayHere))
        {
            Console.WriteLine($"{(failure is null ? "passed" : "FAILED")} {NameOf(journey)} ({seconds:0.0} s)");
            if (failure is null)
                continue;
            Console.WriteLine(failure);
            code = 1;
        }
        return code;
    }

    /// <summary>
    /// The same seed and list give the same sample. GetItems may draw a journey twice, so after
    /// Distinct a count of 5 can leave 4.
    /// </summary>
    static List<MethodInfo> Sample(List<MethodInfo> journeys) =>
        Options.Sample is { } count
            ? [.. new Random(Options.Seed).GetItems(CollectionsMarshal.AsSpan(journeys), count).Distinct()]
            : journeys;

    static (MethodInfo Journey, Outcome Outcome) PlayHere(MethodInfo journey) => (journey, Play(journey));

    /// <summary>In the order in which they end.</summary>
    static IEnumerable<(MethodInfo Journey, Outcome Outcome)> PlaySideBySide(List<MethodInfo> journeys) =>
        Task.WhenEach(journeys.ConvertAll(async journey => (journey, await Seat.Play(journey.ReflectedType!.FullName!, journey.Name))))
            .ToBlockingEnumerable()
            .Select(static played => played.Result);

    public static Outcome Play(MethodInfo method)
    {
        var watch = Stopwatch.StartNew();
        var failure = Play(method, null, out var journey);
        var endedBy = method.GetCustomAttribute<JourneyAttribute>()?.EndedBy ?? Interruption.Any;
        // A journey whose EndedBy is Any is played only plain. The time covers the interrupted
        // runs too.
        if (failure is null && Options.Interruption != Interruption.None && endedBy != Interruption.Any)
            failure = PlayInterrupted(method, journey, endedBy);
        return new(failure, (decimal)watch.Elapsed.TotalSeconds);
    }

    /// <summary>Plays it again with an interruption at each of so many places.</summary>
    /// <param name="plain">The same journey without.</param>
    static string? PlayInterrupted(MethodInfo method, Journey plain, Interruption endedBy)
    {
        var failures = new List<string>();
        // With seed 5 and 3 places the seeds are 5, 6 and 7.
        foreach (var seed in Enumerable.Range(Options.Seed, Options.Places))
        {
            // Where Draw answers null, the seed is passed over without a failure. PlayLeaving
            // needs the finished first run to compare with, so it comes only after that has
            // passed.
            if (
                Incident.Draw(Options.Interruption, seed, plain, method.Name, endedBy) is { } incident
                && (Play(method, incident, out var first) ?? PlayLeaving(method, incident, first)) is { } failure
            )
                failures.Add($"With --interrupt {incident.What} --seed {seed}:\n{failure}");
        }
        return failures.Count == 0 ? null : string.Join("\n\n", failures);
    }

    /// <summary>What a player is told who stays tells what one must be told who leaves.</summary>
    static string? PlayLeaving(MethodInfo method, Incident incident, Journey stayed) =>
        incident.What == Interruption.Quit ? Play(method, incident with { Stayed = stayed }, out _) : null;

    /// <summary>
    /// Each run gets a new instance, so no field carries over from the run before. An interrupted
    /// run is named below its journey, as in "Quit 5".
    /// </summary>
    static string? Play(MethodInfo method, Incident? incident, out Journey journey)
    {
        journey = (Journey)Activator.CreateInstance(method.ReflectedType!)!;
        var name = incident is null ? NameOf(method) : Path.Combine(NameOf(method), $"{incident.What} {incident.Seed}");
        return journey.Play(name, method.CreateDelegate<Action>(journey), incident);
    }

    /// <summary>
    /// With seed 7 the random player is called RandomPlayer.Seed_7, whatever its method's name;
    /// Find searches this name as well.
    /// </summary>
    public static string NameOf(MethodInfo method) =>
        $"{method.ReflectedType!.Name}.{(method.ReflectedType == typeof(RandomPlayer) ? $"Seed_{Options.Seed}" : method.Name)}";
}
