using System.Diagnostics;
using System.Reflection;

namespace Kettlehelm.Journeys;

/// <summary>Plays journeys in this process.</summary>
static class Outing
{
    /// <summary>The journeys that have these letters in the name of their class or method.</summary>
    public static List<MethodInfo> Find(string letters)
    {
        var found = typeof(Outing)
            .Assembly.GetTypes()
            .SelectMany(static type => type.GetMethods())
            .Where(method => method.IsDefined(typeof(JourneyAttribute)))
            .Where(method => NameOf(method).Contains(letters, StringComparison.OrdinalIgnoreCase))
            .ToList();
        return found.Count > 0 ? found : throw new ArgumentException($"No journey is called '{letters}'.");
    }

    /// <summary>Plays them one after the other and prints how each ended. Answers the program's exit code.</summary>
    public static int Report(List<MethodInfo> journeys)
    {
        var code = 0;
        foreach (var journey in journeys)
        {
            var (failure, seconds) = Play(journey);
            Console.WriteLine($"{(failure is null ? "passed" : "FAILED")} {NameOf(journey)} ({seconds:0.0} s)");
            if (failure is null)
                continue;
            Console.WriteLine(failure);
            code = 1;
        }
        return code;
    }

    public static Outcome Play(MethodInfo method)
    {
        var watch = Stopwatch.StartNew();
        var journey = (Journey)Activator.CreateInstance(method.ReflectedType!)!;
        var failure = journey.Play(NameOf(method), method.CreateDelegate<Action>(journey));
        return new(failure, (decimal)watch.Elapsed.TotalSeconds);
    }

    static string NameOf(MethodInfo method) =>
        $"{method.ReflectedType!.Name}.{(method.ReflectedType == typeof(RandomPlayer) ? $"Seed_{Options.Seed}" : method.Name)}";
}
