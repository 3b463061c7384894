extern alias servers;
using DefaultName = servers::ConfDefaultName;

namespace Kettlehelm.Journeys;

/// <summary>The made-up players whom a journey meets.</summary>
static class Wardens
{
    const int LongestName = 14;

    static readonly Lock door = new();
    static bool haveUnusualNames;

    /// <summary>
    /// Every third has a name of the widest letters, and every third a single long word with an accent, as people do. Lists, plates
    /// and results must have room for them.
    /// </summary>
    public static void TakeUnusualNames()
    {
        lock (door)
        {
            if (!haveUnusualNames)
                DefaultName.array.ForEach(static row => row.name = Unusual(row));
            haveUnusualNames = DefaultName.array.Count > 0;
        }
    }

    static string Unusual(DefaultName row) =>
        (row.sn % 3) switch
        {
            0 => string.Concat(Enumerable.Range(0, LongestName).Select(place => (row.sn >> place & 1) == 0 ? 'W' : 'M')),
            1 => string.Concat($"Ü{row.name.Replace(" ", "").ToLowerInvariant()}".Take(LongestName)),
            _ => row.name,
        };
}
