/*
 * Adds a mission to beat the boss of each chapter that has none yet. Each is a copy of the last
 * task in the first map's group, so columns not set here keep that task's values; without such a
 * task nothing is added.
 */
namespace Kettlehelm.Content.Tables.Formulas;

/// <summary>The main missions go on where the written ones end: one for each chapter, in a group for each map.</summary>
public sealed class MainMissions : IFormula
{
    /// <summary>By the number of the map.</summary>
    static readonly int[] Groups = [0, 1, 14, 15];

    public void Fill(TableSet tables)
    {
        var tasks = tables["Task"];
        if (tasks.Rows.LastOrDefault(task => task.Int("taskGroup") == Groups[1]) is not { } model)
            return;
        foreach (var chapter in tables["ChapterList"].Rows)
        {
            var map = chapter.Int("isFormal");
            var boss = chapter.Int("chapterBoxUnlock");
            // A chapter without a boss, or whose boss already has a mission in the map's group, is
            // left alone.
            if (boss == 0 || tasks.Rows.Any(task => task.Int("taskGroup") == Groups[map] && task.Int("taskPara1") == boss))
                continue;
            // Counted anew for each chapter, so missions just added move the number on. With five
            // tasks in group 14 the next is 20000 + 1400 + 6 = 21406.
            var place = tasks.Rows.Count(task => task.Int("taskGroup") == Groups[map]) + 1;
            var mission = tasks.AddCopy(20000 + Groups[map] * 100 + place, model);
            mission["taskGroup"] = Groups[map];
            mission["taskGroupSort"] = place;
            mission["unlock"] = chapter["unlock"];
            mission["taskPara1"] = boss;
            mission["taskPara3"] = new[] { map };
            mission["taskName"] = map == 1 ? model["taskName"] : $"season{map}_txt";
            mission["taskDesc"] = new MadeTexts(tables["Key"]).Add(
                $"mission_chapter_{chapter.Key}",
                of => string.Format(of("mission_chapter"), of(chapter.Text("chapterName"))),
                chapter
            );
        }
    }
}
