/*
 * Yields the lines of two Markdown tables. The first sets the ratio of the two teams' power
 * against duels won, by WinRateAt, and mines kept, by ChanceToKeep. The second follows several
 * simulated players through Live, which carries medals and recent rivals from duel to duel and
 * takes its daily power from Powers. Duels are fought by Duel.Play, while rivals and stakes come
 * from the servers' own rules.
 */
extern alias servers;

using System.Globalization;
using msg;
using Rules = servers::Kettlehelm.Servers.Game;

namespace Kettlehelm.Balance;

/// <summary>The arena over two months, for the player of docs/month.md: real fights, with opponents as the servers find them.</summary>
static class Arena
{
    const int Players = 5;
    const int Days = 60;
    const int DaysOfRow = 10;
    const int DuelsOfDay = 6;
    const int Faces = 12;

    /// <summary>What the team gains a day after the first month.</summary>
    const int LaterGrowth = 400;

    /// <summary>
    /// Fought at each of the eight steps, so a ratio's rate rests on 480 duels.
    /// </summary>
    const int DuelsOfRatio = 60;
    static readonly double[] ratios = [0.7, 0.8, 0.9, 1, 1.1, 1.2, 1.3, 1.5];
    static readonly float[] steps = [2, 3, 5, 8, 12, 16, 20, 24];

    public static IEnumerable<string> Table()
    {
        yield return "";
        yield return "## Arena and mines";
        yield return "";
        yield return $"| Power of the other team | {string.Join(" | ", ratios.Select(static ratio => $"{100 * ratio:0} %"))} |";
        // One cell more than there are ratios, for the column of row names.
        yield return string.Concat(Enumerable.Repeat("|---", ratios.Length + 1)) + "|";
        yield return $"| Duels won | {string.Join(" | ", ratios.Select(static ratio => $"{WinRateAt(ratio):0} %"))} |";
        yield return $"| Mines kept | {string.Join(" | ", ratios.Select(ChanceToKeep))} |";
        yield return "";
        yield return "| Days | Medals at last | Duels won | Medals offered for a victory | for a defeat |";
        yield return "|---|---|---|---|---|";
        // Days count from 0 and the division drops the rest: days 0 to 9 share key 0, which is
        // printed as 1 to 10.
        var months = Enumerable.Range(1, Players).SelectMany(Live).ToLookup(static duel => duel.Day / DaysOfRow);
        foreach (var duels in months.OrderBy(static row => row.Key))
        {
            // The mean over all duels of the row's last day, with five players and six duels 30
            // standings, not only the final one of each player.
            var medals = duels.Where(duel => duel.Day == duels.Max(static other => other.Day)).Average(static duel => duel.Medals);
            yield return $"| {(duels.Key * DaysOfRow) + 1} to {(duels.Key + 1) * DaysOfRow} | {medals:0} "
                + $"| {100 * duels.Average(static duel => duel.IsWon ? 1 : 0):0} % "
                + $"| {duels.Average(static duel => duel.Gain):0} | {duels.Average(static duel => duel.Loss):0} |";
        }
    }

    /// <summary>
    /// Only the ratio is given, so 1000 serves as the base: 1.2 sets 1000 against 1200. A returned
    /// chance of 0.25 shows as 75 %.
    /// </summary>
    static string ChanceToKeep(double ratio) => $"{100 - (100 * Rules.WardenMiners.ChanceAgainst(1000, (int)(1000 * ratio))):0} %";

    static double WinRateAt(double ratio) =>
        steps.Average(step =>
        {
            // The seed depends on the step alone, so every ratio starts from the same random
            // numbers.
            var chance = new Random((int)step);
            return Enumerable
                .Range(0, DuelsOfRatio)
                .Average(_ =>
                {
                    var team = Stretch.TeamAt(step, chance);
                    var power = ratio * TeamPower.WithGear(team);
                    // One of the twelve wardens nearest to the wanted power is drawn. For a team
                    // of 1000 and a ratio of 1.2 they are those closest to 1200.
                    var peers = Rules.Population.All.OrderBy(warden => Math.Abs(warden.PowerWithGear - power)).Take(Faces).ToList();
                    return Duel.Play(level: 0, team, peers[chance.Next(peers.Count)], chance).IsWon ? 100 : 0;
                });
        });

    /// <summary>
    /// Plays one player's duels in order. Each result holds the medals after the duel, but the
    /// stakes that were offered before it.
    /// </summary>
    static IEnumerable<(int Day, int Medals, bool IsWon, int Gain, int Loss)> Live(int seed)
    {
        var chance = new Random(seed);
        var medals = 0;
        var met = new Queue<long>();
        foreach (var (day, power) in Powers().Index())
        {
            // The last step whose power the day's power reaches; step 1 always passes, so a weak
            // start still finds a team.
            var step = Enumerable.Range(1, Stretch.All[^1].EndStep).Last(step => step == 1 || TeamPower.At(step) <= power);
            var wardens = Rules.Population.All.Select(warden => warden.After(day)).ToList();
            for (var duels = 0; duels < DuelsOfDay; duels++)
            {
                var team = Stretch.TeamAt(step, chance);
                // The filter runs only when the next line takes the rivals, so it must be used up
                // before the new rival joins the queue.
                var rivals = Rules.Opponents.Rivals(wardens, TeamPower.OfHeroes(team), medals).Where(rival => !met.Contains(rival.Id));
                var rival = chance.GetItems([.. rivals.Take(Faces)], 1)[0];
                met.Enqueue(rival.Id);
                // Twelve rivals are remembered, so at six duels a day nobody comes back within the
                // next twelve duels, or two days.
                if (met.Count > Faces)
                    met.Dequeue();
                var (gain, loss) = Rules.Opponents.Stakes(medals, (int)rival.Medals);
                var isWon = Duel.Play(level: 0, team, rival, chance).IsWon;
                // Loss is a positive number, and medals stop at zero: 10 medals less 15 leave 0.
                medals = Math.Max(0, medals + (isWon ? gain : -loss));
                yield return (day, medals, isWon, gain, loss);
            }
        }
    }

    /// <summary>The team's power, day by day.</summary>
    static List<int> Powers()
    {
        string[][] table =
        [
            .. File.ReadLines(Repository.PathOf("docs/month.md")).Select(static line => line.Split('|', StringSplitOptions.TrimEntries)),
        ];
        // IndexOf gives -1 for rows without the heading, so the maximum is the heading's column.
        var column = table.Max(static row => Array.IndexOf(row, "Team's power"));
        // Skips the heading and the line of dashes, then reads to the end of the file, so nothing
        // may follow the table. Thousands separators are allowed: "12,500" is 12500.
        List<int> powers =
        [
            .. table
                .SkipWhile(static row => !row.Contains("Team's power"))
                .Skip(2)
                .Select(row => int.Parse(row[column], NumberStyles.Number, CultureInfo.InvariantCulture)),
        ];
        // Carries on from the last row, which must exist: after 10000 come 10400 and 10800.
        while (powers.Count < Days)
            powers.Add(powers[^1] + LaterGrowth);
        return powers;
    }
}
