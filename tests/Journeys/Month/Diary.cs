namespace Kettlehelm.Journeys;

/// <summary>The month, day by day, and what we ask of it.</summary>
sealed class Diary
{
    const string TableTitle = "## Day by day";
    const int Week = 7;

    /// <summary>
    /// On a day, over two weeks: there the luck of single days evens out. Whoever finds the most loot comes to 11 and, where all loot is
    /// doubled, to less than 9.
    /// </summary>
    const int FewestHarvests = 10;

    /// <summary>By then the arena knows the player.</summary>
    const int LastDays = 10;

    /// <summary>Medals for a victory and for a defeat may differ by this factor.</summary>
    const int SameOrder = 3;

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

    /// <summary>The share of duels to be won at last, with a little room around six or seven of ten.</summary>
    static readonly (double Least, double Most) duelAim = (0.5, 0.8);

    public List<DiaryDay> Days { get; init; } = [];

    public int? DayOf(Feature feature) => Days.Find(day => day.Firsts.Contains(feature))?.Number;

    public IEnumerable<string> Shortfalls()
    {
        foreach (var feature in Enum.GetValues<Feature>())
        {
            var (first, last) = aims.GetValueOrDefault(feature, (1, MonthPlayer.Days));
            if (DayOf(feature) is not { } day)
                yield return $"The player never gets to {feature}.";
            else if (day < first || day > last)
                yield return $"The player gets to {feature} on day {day}, and should between days {first} and {last}.";
        }
        foreach (var (before, day) in Days.Zip(Days.Skip(1)))
        {
            if (day.Built == 0)
                yield return $"On day {day.Number} nothing can be built.";
            if (day.Passed == before.Passed && day.Power <= before.Power)
                yield return $"On day {day.Number} neither the team nor the road gets on.";
        }
        foreach (var days in Days.Chunk(2 * Week).Where(static days => days.Length == 2 * Week))
        {
            var harvests = days.Sum(static day => day.Harvests);
            if (harvests < FewestHarvests * days.Length)
                yield return $"From day {days[0].Number} to {days[^1].Number}, loot keeps the stores so full that only {harvests} harvests fit in.";
        }
        foreach (var shortfall in FightsThatDontMatter())
            yield return shortfall;
    }

    IEnumerable<string> FightsThatDontMatter()
    {
        var last = Days.TakeLast(LastDays).ToList();
        var (duels, won) = (last.Sum(static day => day.Duels), last.Sum(static day => day.DuelsWon));
        if (won < duelAim.Least * duels || won > duelAim.Most * duels)
            yield return $"In the last {LastDays} days the player wins {won} of {duels} duels, and should win six or seven of ten.";
        var (offered, atStake) = (last.Sum(static day => day.MedalsOffered), last.Sum(static day => day.MedalsAtStake));
        if (atStake > SameOrder * offered || offered > SameOrder * atStake)
            yield return $"In the last {LastDays} days the opponents offer {offered} medals for victory, and take {atStake} for defeat.";
        var (raids, kept) = (Days.Sum(static day => day.MineRaids), Days.Sum(static day => day.MinesKept));
        if (kept * 2 < raids)
            yield return $"The player keeps the mine in {kept} of {raids} raids, though stronger than most.";

        // On a single day the player may have been lucky, so the second best one counts.
        var weeks = Days.Chunk(Week)
            .Where(static days => days.Length == Week)
            .Select(static days => days.Select(static day => day.HardestEvent).OrderDescending().ElementAt(1))
            .ToList();
        foreach (var (number, (before, hardest)) in weeks.Zip(weeks.Skip(1)).Index())
        {
            if (hardest <= before)
                yield return $"In week {number + 2} the levels of the events that come within reach are no harder than in the week before.";
        }
    }

    /// <summary>Puts the table in place of the last one, at the page's end.</summary>
    public void Publish()
    {
        var account = File.ReadLines(page).TakeWhile(static line => line != TableTitle).ToList();
        File.WriteAllLines(page, [.. account, TableTitle, "", DiaryDay.Head, .. Days.Select(static day => day.Row())]);
    }
}
