using System.Reflection;

namespace Kettlehelm.Journeys;

/// <summary>Which journeys lead to a window. One way to each stands in a file, so that a fresh clone knows it too.</summary>
static class Ways
{
    static readonly string file = Path.GetFullPath(Path.Combine(Album.Root, "../../tests/Journeys/ways.txt"));

    static readonly Dictionary<string, string> known = File.ReadLines(file)
        .Select(static line => line.Split(' '))
        .ToDictionary(static line => line[0], static line => line[1]);

    static readonly List<(MethodInfo Method, string Name, Dictionary<string, int> Opened)> journeys = Outing
        .Find("")
        .ConvertAll(static journey => (journey, Outing.NameOf(journey), Album.OpenedIn(Outing.NameOf(journey))));

    /// <summary>The known way first, then those that were played here, the shortest first.</summary>
    /// <param name="window">Its class.</param>
    public static IEnumerable<MethodInfo> To(string window) =>
        from journey in journeys
        let isKnown = known.GetValueOrDefault(window) == journey.Name
        let frames = journey.Opened.GetValueOrDefault(window)
        where isKnown || frames > 0
        orderby !isKnown, frames
        select journey.Method;

    /// <summary>After all journeys were played: where the known way has led elsewhere, the shortest takes its place.</summary>
    public static void Renew() =>
        File.WriteAllLines(
            file,
            from window in WindowList.All.Select(static entry => entry.Class.Name).Distinct().Order(StringComparer.Ordinal)
            let ways = To(window).Select(Outing.NameOf).ToList()
            let way = ways.Find(name => Album.OpenedIn(name).ContainsKey(window)) ?? ways.FirstOrDefault()
            where way != null
            select $"{window} {way}"
        );
}
