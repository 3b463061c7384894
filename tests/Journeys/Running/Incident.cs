namespace Kettlehelm.Journeys;

/// <summary>One interruption of a journey, and where it comes.</summary>
/// <param name="Plain">The same journey without it.</param>
/// <param name="Gap">The moment between two steps, counted from 0.</param>
/// <param name="Seed">Chooses among the forms that it can take.</param>
/// <param name="EndsJourney">It rightly changes so much that the journey can't go on.</param>
sealed record Incident(Interruption What, Journey Plain, int Gap, int Seed, bool EndsJourney)
{
    /// <summary>Consecutive seeds lie far from each other in the journey.</summary>
    const double GoldenSection = 0.6180339887;

    /// <summary>What is under way may lead him on by itself.</summary>
    const int StepsAhead = 3;

    static readonly TimeSpan beforeMidnight = TimeSpan.FromSeconds(2);

    static readonly Interruption[] kinds = [.. Enum.GetValues<Interruption>().Where(static what => int.IsPow2((int)what))];

    /// <summary>How much later the journey begins, so that midnight comes at its place.</summary>
    public TimeSpan Delay =>
        What == Interruption.Midnight ? TimeSpan.FromDays(1) - Plain.Gaps[Gap].Time.TimeOfDay - beforeMidnight : TimeSpan.Zero;

    /// <summary>Null when the journey has no place for it.</summary>
    public static Incident? Draw(Interruption what, int seed, Journey plain, Interruption endedBy)
    {
        if (what == Interruption.Any)
            what = kinds[seed % kinds.Length];
        int[] places =
        [
            .. plain.Gaps.Index().Where(gap => what != Interruption.Tap || gap.Item.IsBeforeTap).Select(static gap => gap.Index),
        ];
        return places.Length == 0
            ? null
            : new(what, plain, places[(int)(seed * GoldenSection % 1 * places.Length)], seed, endedBy.HasFlag(what));
    }

    /// <summary>He was there, or would soon have come there anyway.</summary>
    public bool IsOnHisWay((int Screen, int Window) place) =>
        Gap + StepsAhead >= Plain.Gaps.Count || Plain.Gaps.Skip(Gap).Take(StepsAhead + 1).Any(gap => gap.Place == place);
}
