using System.Globalization;
using System.Text.RegularExpressions;

namespace Kettlehelm.Journeys;

/// <summary>What a text or picture shows, to hold it against what it shows later.</summary>
/// <param name="What">The words, or the picture's name.</param>
/// <param name="Tint">Without what fades in and out. Null for what moves for ever, and may be caught at any moment.</param>
readonly partial record struct Look(string What, Color? Tint, bool IsGrey)
{
    /// <summary>A time goes on while a window opens or the game starts.</summary>
    const int OpeningSeconds = 20;

    /// <summary>More than comes in that time, and less than in the minutes for which a window may have stood still.</summary>
    const int MostGathered = 20;

    public static Look Of(Shown shown, bool moves) =>
        new(
            shown.Drawable is Image image ? image.Sprite?.Name ?? "a plain ground" : $"\"{shown.Words}\"",
            moves ? null : shown.Drawable.Color.WithAlpha(1),
            shown.Drawable is Graphic { Material: not null }
        );

    public bool IsAlike(Look later) =>
        Tint is null || later.Tint is null || this == later || this with { What = later.What } == later && IsSameTime(What, later.What);

    /// <summary>Its amounts have become a little larger.</summary>
    public bool HasGrownTo(Look later) =>
        Amount().Replace(What, "") == Amount().Replace(later.What, "")
        && Amounts(What).Zip(Amounts(later.What)).All(static pair => pair.Second - pair.First is >= 0 and <= MostGathered);

    public override string ToString() => $"{What} in {Tint}{(IsGrey ? ", grey" : "")}";

    static IEnumerable<int> Amounts(string words) =>
        Amount().Matches(words).Select(static amount => int.Parse(amount.Value, CultureInfo.InvariantCulture));

    static bool IsSameTime(string before, string now)
    {
        // Until it is a minute old, an event has happened just now.
        if (before == $"\"{TextOf("player_info_panel_desc_007")}\"")
            before = $"\"{TextOf("player_info_panel_desc_002", 0)}\"";
        var ((was, step), (isNow, nextStep)) = (Read(before), Read(now));
        return step > 0
            && Times().Replace(before, "") == Times().Replace(now, "")
            && Math.Abs(was - isNow) <= Math.Max(OpeningSeconds, Math.Max(step, nextStep));
    }

    /// <summary>The seconds of what reads like 1:02:03 or 1h 2m, and those of its smallest unit.</summary>
    static (long Seconds, int Step) Read(string words)
    {
        var (seconds, step) = (0L, 0);
        foreach (Match time in Times().Matches(words))
        {
            step = time.Groups["unit"].Value switch
            {
                "" or "s" => 1,
                "m" or "min" or "Min" => 60,
                "h" or "Std" => 3600,
                _ => 86400,
            };
            var parts = time.Groups["number"].Value.Split(':').Select(static part => long.Parse(part, CultureInfo.InvariantCulture));
            seconds += step * parts.Aggregate(static (sum, part) => sum * 60 + part);
        }
        return (seconds, step);
    }

    [GeneratedRegex(@"\d+")]
    private static partial Regex Amount();

    [GeneratedRegex(@"((?<number>\d+(:\d\d)+)|(?<number>\d+) ?(?<unit>[Mm]in|Std|[smhdTj]))\b(?!') *")]
    private static partial Regex Times();
}
