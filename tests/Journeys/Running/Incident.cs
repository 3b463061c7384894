namespace Kettlehelm.Journeys;

/// <summary>One interruption of a journey, and where it comes.</summary>
/// <param name="Plain">The same journey without it.</param>
/// <param name="Gap">The moment between two steps, counted from 0.</param>
/// <param name="Seed">Chooses among the forms that it can take.</param>
/// <param name="EndsJourney">It rightly changes so much that the journey can't go on.</param>
/// <param name="OpensAnew">Ends with a comparison of the window in front with a new one, and the journey with it.</param>
sealed record Incident(Interruption What, Journey Plain, int Gap, int Seed, bool EndsJourney, bool OpensAnew)
{
    /// <summary>Consecutive seeds lie far from each other in the journey.</summary>
    const double GoldenSection = 0.6180339887;

    /// <summary>What is under way may lead the player on by itself.</summary>
    const int StepsAhead = 3;

    /// <summary>The same journey with the same news, whose player didn't leave; null while it is played.</summary>
    public Journey? Stayed { get; init; }

    static readonly TimeSpan justAfterMidnight = TimeSpan.FromHours(1);

    public static TimeSpan BeforeMidnight { get; } = TimeSpan.FromSeconds(2);

    /// <summary>How much later the journey begins, so that midnight comes at its place.</summary>
    public TimeSpan Delay
    {
        get
        {
            if (What != Interruption.Midnight || EndsJourney)
                return TimeSpan.Zero;
            var time = Plain.Gaps[Gap].Time.TimeOfDay;
            return (time < justAfterMidnight ? TimeSpan.Zero : TimeSpan.FromDays(1)) - time - BeforeMidnight;
        }
    }

    /// <summary>Null when the journey has no place for it.</summary>
    /// <param name="what">One of these comes.</param>
    /// <param name="name">Journeys with the same seed are interrupted each at another place.</param>
    public static Incident? Draw(Interruption what, int seed, Journey plain, string name, Interruption endedBy)
    {
        var number = seed + name.Sum(static letter => letter);
        Interruption[] kinds = [.. Enum.GetValues<Interruption>().Where(kind => int.IsPow2((int)kind) && what.HasFlag(kind))];
        what = kinds[number % kinds.Length];
        // A new sign-in takes as long.
        if (endedBy.HasFlag(Interruption.Sleep))
            endedBy |= Interruption.Login;
        int[] places = [.. Enumerable.Range(0, plain.Gaps.Count).Where(gap => what != Interruption.Tap || plain.Gaps[gap].IsBeforeTap)];
        var opensAnew =
            what is Interruption.Language or Interruption.Account || Interruption.Lasting.HasFlag(what) && int.PopCount(number) % 2 == 0;
        if (opensAnew)
            places =
            [
                // A new sign-in leads home.
                .. places.Where(gap =>
                    plain.Gaps[gap] is { OpensAlike: true } at && (what != Interruption.Login || at.Place == (ScreenType.HOME_SCREEN, -1))
                ),
            ];
        return places.Length == 0
            ? null
            : new(what, plain, places[(int)(number * GoldenSection % 1 * places.Length)], seed, endedBy.HasFlag(what), opensAnew);
    }

    /// <summary>The window is in front at about that step of the plain journey. Its last step may lead anywhere.</summary>
    /// <param name="number">Counts where there is no such step. Luck may bring one earlier or later than there.</param>
    public bool IsDue(int window, string step, int number) =>
        Plain
            .Gaps.Index()
            .Where(gap => gap.Item.Step == step)
            .Select(static gap => gap.Index)
            .DefaultIfEmpty(number)
            .Any(at =>
                at >= Plain.Gaps.Count - 1
                || Plain.Gaps.Skip(at - StepsAhead).Take(2 * StepsAhead + 1).Any(near => near.Place.Window == window)
            );

    /// <summary>The player was there, or would soon have come there anyway.</summary>
    public bool IsOnTheWay((int Screen, int Window) place) =>
        Gap + StepsAhead >= Plain.Gaps.Count || Plain.Gaps.Skip(Gap).Take(StepsAhead + 1).Any(gap => gap.Place == place);
}
