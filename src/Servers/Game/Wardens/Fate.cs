namespace Kettlehelm.Servers.Game;

/// <summary>Chance that gives the same answer to the same question, so that what it decides needs no saving.</summary>
static class Fate
{
    /// <summary>From 0 up to, but without, 1.</summary>
    /// <param name="topic">Keeps questions about the same numbers apart.</param>
    public static double Of(string topic, long first, long second = 0)
    {
        var state = 0UL;
        foreach (var letter in topic)
            state = state * 31 + letter;
        state = Stir(Stir(Stir(state) + (ulong)first) + (ulong)second);
        return (state >> 11) / (double)(1L << 53);
    }

    /// <summary>One of the things; the default when there are none.</summary>
    public static T? Pick<T>(IReadOnlyList<T> things, string topic, long first, long second = 0) =>
        things.Count == 0 ? default : things[(int)(Of(topic, first, second) * things.Count)];

    static ulong Stir(ulong value)
    {
        value += 0x9E3779B97F4A7C15;
        value = (value ^ (value >> 30)) * 0xBF58476D1CE4E5B9;
        value = (value ^ (value >> 27)) * 0x94D049BB133111EB;
        return value ^ (value >> 31);
    }
}
