extern alias servers;

using System.Globalization;
using Kettlehelm.Balance;

// Balance                  plays every level and every hero, prints the tables and keeps them in docs/balance.md
// Balance heroes           prints only the heroes' table
// Balance titans           prints only the titans' table
// Balance bosses           prints only the table of the first bosses
// Balance outposts         prints only the table of the outposts and the home's areas
// Balance arena            prints only the tables of the arena and the mines
// Balance fit home         prints the monster levels for the home's areas, which are written by hand in LevelData
// Balance events           prints only the table of events, race and tower
// Balance fit events       finds their monsters' levels and the power to show, and writes both into the events' plan
// Balance fit [CHAPTER …]  finds the monster levels that give the win rates we aim at, and writes them into the chapters' plan
CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
Stage.LoadTables();
servers::ConfigUtil.LoadAll(new servers::Kettlehelm.Servers.ServerSettings().TableFolder);

var plan = new Plan(Repository.PathOf("content/plans/Chapters.tsv"));
var events = new EventPlan(Repository.PathOf("content/plans/Events.tsv"));
switch (args)
{
    case []:
        Report.Keep(
            Repository.PathOf("docs/balance.md"),
            Report
                .Heroes(plan)
                .Concat(Titans.Table())
                .Concat(Report.Levels(plan))
                .Concat(Report.FirstBosses(plan))
                .Concat(Report.OutpostsAndHome(plan))
                .Concat(EventReport.Of(events))
                .Concat(Arena.Table())
        );
        return 0;
    case ["heroes"]:
        Report.Heroes(plan).ToList().ForEach(Console.WriteLine);
        return 0;
    case ["titans"]:
        Titans.Table().ToList().ForEach(Console.WriteLine);
        return 0;
    case ["bosses"]:
        Report.FirstBosses(plan).ToList().ForEach(Console.WriteLine);
        return 0;
    case ["outposts"]:
        Report.OutpostsAndHome(plan).ToList().ForEach(Console.WriteLine);
        return 0;
    case ["arena"]:
        Arena.Table().ToList().ForEach(Console.WriteLine);
        return 0;
    case ["fit", "home"]:
        foreach (var (_, trial) in HeldLand.All)
            Console.WriteLine($"{trial.Level.sn}\t{Fitter.StrengthOf(trial)}");
        return 0;
    case ["events"]:
        EventReport.Of(events).ToList().ForEach(Console.WriteLine);
        return 0;
    case ["fit", "events"]:
        events.Fit();
        return 0;
    case ["fit", .. var named]:
        foreach (var chapter in plan.Chapters.Where(chapter => named.Length == 0 || named.Contains($"{chapter.Id}")))
            plan.Write(chapter, [.. chapter.Normal.Select(Fitter.StrengthOf)], [.. chapter.Hard.Select(Fitter.StrengthOf)]);
        return 0;
    default:
        Console.Error.WriteLine(
            "usage: Balance [heroes | titans | bosses | outposts | events | arena | fit home | fit events | fit [CHAPTER …]]"
        );
        return 2;
}
