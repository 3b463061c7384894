/*
 * Builds Markdown tables as lazy sequences, so the battles behind a row are played only when that
 * row is read, by Keep or by a caller that prints it. Heroes get their figures from WinRate;
 * levels, bosses, outposts and areas go through the private overloads of Measure into the public
 * one. Both ways start a new Random from a table id for each cell, so no cell draws from another's
 * random numbers.
 */
namespace Kettlehelm.Balance;

/// <summary>The tables of docs/balance.md. The same content always gives the same numbers.</summary>
static class Report
{
    /// <summary>
    /// Also the mark where Keep cuts the old file, so the heroes' table has to come first among the
    /// lines it gets.
    /// </summary>
    const string FirstHeading = "## Heroes";
    const int BattlesOfLevel = 100;
    const int BattlesOfHero = 600;

    /// <summary>Prints the lines and puts them in the place of the file's old tables.</summary>
    public static void Keep(string file, IEnumerable<string> lines)
    {
        // Text above the first heading survives and all below it is dropped. Without that heading
        // the whole file stays and the tables are appended. The list is filled before the loop, so
        // the file is no longer being read when it is written.
        List<string> kept = [.. File.ReadLines(file).TakeWhile(line => line != FirstHeading)];
        foreach (var line in lines)
        {
            Console.WriteLine(line);
            kept.Add(line);
        }
        // Written only after the last battle: if one throws, the old file remains whole.
        File.WriteAllLines(file, kept);
    }

    public static IEnumerable<string> Heroes(Plan plan)
    {
        yield return FirstHeading;
        yield return "";
        yield return "| Hero | Stars | Won in a team | Won alone |";
        yield return "|---|---|---|---|";
        foreach (var stretch in Stretch.All)
        {
            // The end step is excluded, so a chapter on the border of two stretches counts for the
            // later one only: step 6 belongs to the stretch from 6 to 14, not to that from 2 to 6.
            Trial[] trials =
            [
                .. plan
                    .Chapters.Where(chapter => chapter.Step >= stretch.FirstStep && chapter.Step < stretch.EndStep)
                    .SelectMany(chapter => chapter.Hard),
            ];
            foreach (var hero in ConfHero.array.Where(hero => hero.star == stretch.Star && !hero.IsExpCard))
            {
                var name = ConfKey.Get(hero.name)!.English;
                yield return $"| {hero.sn} {name} | {hero.star} | {WinRate(hero, trials, alone: false)} | {WinRate(hero, trials, alone: true)} |";
            }
        }
        // Closes the table before the next heading. Levels ends without such a line, so the tables
        // that can follow it begin with one.
        yield return "";
    }

    public static IEnumerable<string> Levels(Plan plan)
    {
        yield return "## Levels";
        yield return "";
        yield return "| Chapter | Step | Normal: % won (turns) | Hard twins |";
        yield return "|---|---|---|---|";
        foreach (var chapter in plan.Chapters)
        {
            var name = ConfKey.Get(ConfChapterList.Get(chapter.Id)!.chapterName)!.English;
            yield return $"| {chapter.Id} {name} | {chapter.Step} | {Cell(chapter.Normal)} | {Cell(chapter.Hard)} |";
        }
    }

    public static IEnumerable<string> FirstBosses(Plan plan)
    {
        yield return "";
        yield return "## The first bosses";
        yield return "";
        yield return "| Boss | Automatic play: % won (turns) | The worst swaps and no skills |";
        yield return "|---|---|---|";
        // Both cells of a boss start from the same seed, that of the level, and differ in who
        // makes the moves.
        foreach (var trial in plan.Chapters[0].Normal.Where(static trial => trial.IsBoss))
        {
            var name = ConfKey.Get(trial.Level.name)!.English;
            yield return $"| {trial.Level.sn} {name} | {Measure(trial)} | {Measure(trial, CarelessPlayer.Play)} |";
        }
    }

    public static IEnumerable<string> OutpostsAndHome(Plan plan)
    {
        yield return "";
        yield return "## Outposts and the home's areas";
        yield return "";
        yield return "| Fight | Step | % won (turns) |";
        yield return "|---|---|---|";
        // The step is cut to a whole number for print only; the teams are drawn at the exact one.
        foreach (var outpost in Outpost.Of(plan))
            yield return $"| Outpost {outpost.Level.sn} | {(int)outpost.Step} | {Measure(outpost.Level, outpost.Step, outpost.Play)} |";
        foreach (var (area, trial) in HeldLand.All)
            yield return $"| Area {area} | {trial.Step} | {Measure(trial)} |";
    }

    static string Cell(IEnumerable<Trial> trials) => string.Join(", ", trials.Select(static trial => Measure(trial)));

    static string Measure(Trial trial, Func<Random, bool>? player = null) =>
        Measure(trial.Level, trial.Step, (team, chance) => trial.Play(team, chance, player: player));

    static string Measure(ConfLevelInfo level, float step, Func<msg.DBattleTeam, Random, Outcome> play) =>
        Measure(level.sn, chance => play(Stretch.TeamAt(step, chance), chance));

    /// <summary>
    /// All battles of a cell share one Random, so each depends on the draws of those before it.
    /// Turns are averaged over the wins alone, and DefaultIfEmpty makes that 0 when there are none:
    /// 73 wins of 21 turns on average give "73 (21)".
    /// </summary>
    public static string Measure(int levelId, Func<Random, Outcome> play)
    {
        var chance = new Random(levelId);
        List<Outcome> wins = [.. Enumerable.Range(0, BattlesOfLevel).Select(_ => play(chance)).Where(outcome => outcome.IsWon)];
        return $"{100 * wins.Count / BattlesOfLevel} ({wins.Select(win => win.Turns).DefaultIfEmpty().Average():0})";
    }

    static string WinRate(ConfHero hero, Trial[] trials, bool alone)
    {
        var chance = new Random(hero.sn);
        var wins = Enumerable
            .Range(0, BattlesOfHero)
            .Count(battle =>
            {
                // Goes round the trials in turn, so 40 trials would get 15 battles each. It needs
                // at least one.
                var trial = trials[battle % trials.Length];
                var team = Stretch.TeamAt(trial.Step, chance, with: hero);
                // The whole team is drawn first and then thinned out, so a hero alone keeps the
                // place and growth he had in the team.
                team.battleHero.RemoveAll(other => alone && other.sn != hero.sn);
                return trial.Play(team, chance).IsWon;
            });
        return $"{100.0 * wins / BattlesOfHero:0} %";
    }
}
