namespace Kettlehelm.Servers.Game;

/// <summary>Chance outside of battles.</summary>
static class Dice
{
    /// <summary>All of the servers' chance comes from here, so that a test can seed it.</summary>
    public static Random Source { get; set; } = Random.Shared;

    /// <summary>A number between two, both included.</summary>
    public static int Between(int least, int most) => most <= least ? least : (int)Source.NextInt64(least, most + 1L);

    /// <summary>A number out of a list that holds it, or its least and greatest value.</summary>
    public static int OutOf(int[] range) => range.Length == 0 ? 0 : Between(range[0], range[^1]);

    /// <summary>One of the things, each as likely as its weight says; the default when nothing has a weight.</summary>
    public static T? Pick<T>(IReadOnlyList<T> things, Func<T, int> weight)
    {
        var total = things.Sum(thing => (long)Math.Max(0, weight(thing)));
        var left = total > 0 ? Source.NextInt64(total) : -1;
        if (left < 0)
            return default;
        foreach (var thing in things)
        {
            left -= Math.Max(0, weight(thing));
            if (left < 0)
                return thing;
        }
        return default;
    }

    /// <summary>One of the keys; the rate at the same place says how likely it is, and a key without one is as likely as any.</summary>
    public static int Pick(int[] keys, int[] rates) =>
        keys.Length == 0 ? 0 : keys[Pick(Enumerable.Range(0, keys.Length).ToList(), i => i < rates.Length ? rates[i] : 1)];

    public static IEnumerable<T> Shuffled<T>(this IEnumerable<T> things) => things.OrderBy(_ => Source.Next());

    public static bool Percent(double chance) => Source.NextDouble() * 100 < chance;
}
