namespace Kettlehelm.Journeys;

/// <summary>The month, day by day, and what we ask of it.</summary>
sealed class Diary
{
    const string TableTitle = "## Day by day";

    static readonly string page = Path.Combine(Album.Root, "../../docs/month.md");

    /// <summary>The days on which a feature should be used first. Any day will do for the others.</summary>
    static readonly Dictionary<Feature, (int First, int Last)> aims = new()
    {
        [Feature.Arena] = (1, 2),
        [Feature.Events] = (1, 2),
        [Feature.Alliance] = (1, 7),
        [Feature.Furnace] = (13, 21),
        [Feature.Mines] = (13, 21),
    };

    public List<DiaryDay> Days { get; init; } = [];

    public int? DayOf(Feature feature) => Days.Find(day => day.Firsts.Contains(feature))?.Number;

    public IEnumerable<string> Shortfalls()
    {
        foreach (var feature in Enum.GetValues<Feature>())
        {
            var (first, last) = aims.GetValueOrDefault(feature, (1, MonthPlayer.Days));
            if (DayOf(feature) is not { } day)
                yield return $"He never gets to {feature}.";
            else if (day < first || day > last)
                yield return $"He gets to {feature} on day {day}, and should between days {first} and {last}.";
        }
        foreach (var (before, day) in Days.Zip(Days.Skip(1)))
        {
            if (day.Harvests + before.Harvests == 0)
                yield return $"On day {day.Number} and the day before, loot keeps his stores so full that he can harvest nothing.";
            if (day.Built == 0)
                yield return $"On day {day.Number} he can build nothing.";
            if (day.Passed == before.Passed && day.Power <= before.Power)
                yield return $"On day {day.Number} neither his team nor his road gets on.";
        }
    }

    /// <summary>Puts the table in place of the last one, at the page's end.</summary>
    public void Publish()
    {
        var account = File.ReadLines(page).TakeWhile(static line => line != TableTitle).ToList();
        File.WriteAllLines(page, [.. account, TableTitle, "", DiaryDay.Head, .. Days.Select(static day => day.Row())]);
    }
}
