/*
 * Yields a Markdown table with a line for each row of the plan. Cell has Report measure every
 * trial, once with the team meant for the level and once with that of the level before.
 */
namespace Kettlehelm.Balance;

/// <summary>The table of events, race and tower in docs/balance.md.</summary>
static class EventReport
{
    public static IEnumerable<string> Of(EventPlan plan)
    {
        yield return "";
        yield return "## Events, race and tower";
        yield return "";
        yield return "| Levels | Steps | Enemies' power, as shown | % won (turns) | With the team of the level before |";
        yield return "|---|---|---|---|---|";
        foreach (var row in plan.Rows)
        {
            var first = row[0].Level;
            var name = ConfKey.Get(ConfActiveList.Get(first.activeType)!.name)!.English;
            var steps = string.Join(", ", row.Select(trial => trial.Step));
            // Pairs each level from the second on with the step before it: steps 3, 5, 8 let the
            // second level be tried at 3 and the third at 5. This column therefore has one entry
            // fewer.
            var tooEarly = row.Skip(1).Zip(row, (trial, before) => trial with { Step = before.Step });
            var power = string.Join(", ", row.Select(trial => trial.Level.enemyPower));
            yield return $"| {first.sn} {name} | {steps} | {power} | {Cell(row)} | {Cell(tooEarly)} |";
        }
    }

    static string Cell(IEnumerable<EventTrial> trials) =>
        string.Join(", ", trials.Select(trial => Report.Measure(trial.Level.sn, chance => trial.Play(chance))));
}
