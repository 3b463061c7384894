/*
 * Checks the steps of the player's guide, the scenes behind its dialogs, and the source lines that
 * name steps by number. Run hands each row of GuideClient to FaultsOf, which yields its faults one
 * by one, and then looks at GuideDialog itself. FaultIn isn't part of that path: its caller passes
 * one source line at a time and gets a message, or null if there is nothing to say. No state is
 * kept between calls.
 */
using System.Text.RegularExpressions;

namespace Kettlehelm.Content.Tables.Checks;

/// <summary>A guide that runs in a circle, or has nothing to show, holds the player for good. The list of links covers the rest.</summary>
public static partial class GuideCheck
{
    const int Dialog = 1;
    const int Text = 2;
    const int Move = 6;
    const int LastKind = 10;
    const int LastOfFirstLesson = 999_999;
    const string Former = "GuideId.Former.cs";

    /// <summary>
    /// The first name is written with zeros and isn't among the generated ones, which run from
    /// step_1 to step_18.
    /// </summary>
    static readonly string[] Scenes =
    [
        "UI_guide_scene_step_002",
        .. Enumerable.Range(1, 18).Select(number => $"UI_guide_scene_step_{number}"),
    ];

    public static void Run(Problems problems, TableSet tables)
    {
        foreach (var step in tables["GuideClient"].Rows)
        {
            foreach (var fault in FaultsOf(step, tables))
                problems.Add(step.Wrong(fault));
        }
        foreach (
            var dialog in tables["GuideDialog"].Rows.Where(row => row.Text("dialogBg") is not "" and var name && !Scenes.Contains(name))
        )
            problems.Add(dialog.Wrong("dialogBg is none of the told scenes"));
    }

    /// <summary>The game names steps in two files: those that a guide has, and those that none has today.</summary>
    /// <param name="file">One of the game's source files.</param>
    public static string? FaultIn(string line, string file, TableSet tables)
    {
        if (NamedStep().Match(line) is not { Success: true } step)
            return null;
        var id = int.Parse(step.Groups[1].Value);
        var isFormer = Path.GetFileName(file) == Former;
        // A line is in its right place if both are true or both are false: a former step without a
        // row, or a current step with one.
        if (isFormer == (tables["GuideClient"].Find(id) == null))
            return null;
        return isFormer
            ? $"GuideClient has a row {id}, so it belongs into GuideId.cs"
            : $"GuideClient has no row {id}, so it belongs into {Former}";
    }

    static IEnumerable<string> FaultsOf(Row step, TableSet tables)
    {
        var steps = tables["GuideClient"];
        var kind = step.Int("type");
        HashSet<int> seen = [];
        // The set ends the walk when a circle doesn't pass through the first step. With 5 to 6, 6
        // to 7 and 7 to 6, the walk from 5 stops at the second 6 without a fault, while 6 and 7
        // each report the circle themselves.
        for (var next = step; next != null && seen.Add(next.Key); next = steps.Find(next.Int("nextId")))
        {
            if (next.Int("nextId") == step.Key)
                yield return "nextId leads back to it";
        }
        if (kind is < Dialog or > LastKind)
            yield return "type is no kind of step";
        if (kind is Dialog or Text or Move && step.Int("dialogId") == 0)
            yield return "it has nothing to say";
        if (kind == Move && step.Ints("startPos").Length != 2)
            yield return "a move needs a column and a row";
        // A signId1 of 0 or less names no checkpoint, and the rest is skipped.
        if (
            step.Int("signId1") is > 0 and var checkpoint
            && (steps.Find(checkpoint) == null || tables["GuidePlayerData"].Find(checkpoint) == null)
        )
            yield return "signId1 must be a step that has a line in the plan of the first lesson";
        if (step.Key <= LastOfFirstLesson && step.Int("IsBattleGuide") == 1 && step.Int("returnId") == 0)
            yield return "its battle may end at any step, and needs a returnId";
    }

    /// <summary>
    /// The \1 asks for the same digits in name and value, so "const int Guide_12 = 12;" matches.
    /// </summary>
    [GeneratedRegex(@"\bconst int Guide_(\d+) = \1;")]
    private static partial Regex NamedStep();
}
