/*
 * Searches the C# sources below a folder for constants, sounds and guide steps, and reports those
 * that the tables don't have. Files are handled through build.ForEach, and the readings of
 * constants gather in one concurrent bag. Only when all files are done are they compared with each
 * other by TellOfTwoReaders and with the values in the table by TellOfUnreadable. Each line is
 * matched by itself, so a call is seen only if its method and its key stand on the same line.
 */
using System.Collections.Concurrent;
using System.Globalization;
using System.Text.RegularExpressions;

namespace Kettlehelm.Content.Tables.Checks;

/// <summary>Reads the game's source files for the constants, sounds and steps of guides that they ask for by name.</summary>
public static partial class CodeCheck
{
    readonly record struct Reading(string Key, string Reader, string File, int Line);

    /// <param name="code">The folder "src".</param>
    public static void Run(ContentBuild build, TableSet tables, string code)
    {
        var readings = new ConcurrentBag<Reading>();
        build.ForEach(Directory.GetFiles(code, "*.cs", SearchOption.AllDirectories).Where(file => !IsGenerated(file)), file =>
        {
            var lines = File.ReadAllLines(file);
            for (var i = 0; i < lines.Length; i++)
            {
                // ConfConstants.Int("lives") gives the reader "Int" and the key "lives". The
                // reading is kept even if the row is missing, so that differing readers are still
                // noticed.
                foreach (Match constant in Constant().Matches(lines[i]))
                {
                    var key = constant.Groups["key"].Value;
                    Find("Constants", key, i + 1);
                    readings.Add(new(key, constant.Groups["reader"].Value, file, i + 1));
                }
                foreach (Match sound in Sound().Matches(lines[i]))
                    Find("Audio", int.Parse(sound.Groups[1].Value), i + 1);
                if (GuideCheck.FaultIn(lines[i], file, tables) is { } fault)
                    build.Problems.Add(file, i + 1, fault);
            }

            // The key is an object because Constants is searched by text and Audio by number.
            void Find(string table, object key, int line)
            {
                if (tables[table].Find(key) == null)
                    build.Problems.Add(file, line, $"there is no row {key} in the table {table}");
            }
        });
        TellOfTwoReaders(build.Problems, readings);
        TellOfUnreadable(build.Problems, readings, tables["Constants"]);
    }

    /// <summary>A decimal that one place reads as a whole number would count there for nothing.</summary>
    static void TellOfTwoReaders(Problems problems, IEnumerable<Reading> readings)
    {
        // The bag has no order of its own, so sorting decides which reading counts as the first,
        // the same in each run. With Int in A.cs, Float in B.cs and Int in C.cs, only B.cs is
        // reported, with A.cs as the place to compare.
        foreach (
            var constant in readings
                .OrderBy(static reading => reading.File, StringComparer.Ordinal)
                .ThenBy(static reading => reading.Line)
                .GroupBy(static reading => reading.Key)
        )
        {
            var first = constant.First();
            foreach (var other in constant.Where(reading => reading.Reader != first.Reader))
                problems.Add(
                    other.File,
                    other.Line,
                    $"{other.Key} is read by {other.Reader} here and by {first.Reader} in {Path.GetFileName(first.File)}: let them agree"
                );
        }
    }

    /// <summary>A value that its reader can't read would count as if the row weren't there.</summary>
    static void TellOfUnreadable(Problems problems, IEnumerable<Reading> readings, Table constants)
    {
        foreach (var (key, reader, _, _) in readings)
        {
            // A key without a row is passed over, as Run has already reported it.
            if (constants.Find(key) is { } row && WantedBy(reader, row.Text("value")) is { } wanted)
                problems.Add(row.Wrong($"value must be {wanted}"));
        }
    }

    /// <summary>
    /// Gives what the value should be, or null if the reader can read it or has no rule here.
    /// 3000000000 is too large for Int but fine for Long; "1,2" suits Ints, while "1, 2" doesn't,
    /// since no spaces are allowed.
    /// </summary>
    static string? WantedBy(string reader, string value) =>
        reader switch
        {
            "Int" when !IsWhole(value) => $"a whole number, at most {int.MaxValue}",
            "Long" when !long.TryParse(value, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out _) => "a whole number",
            "Float" when !float.TryParse(value, NumberStyles.AllowDecimalPoint, CultureInfo.InvariantCulture, out _) => "a number like 0.5",
            "Ints" when !value.Split(',').All(IsWhole) => "whole numbers, separated by commas",
            _ => null,
        };

    static bool IsWhole(string number) => int.TryParse(number, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out _);

    /// <summary>
    /// Compares whole folder names, so "bin" is left out but "cabinet" isn't.
    /// </summary>
    static bool IsGenerated(string file) => file.Split(Path.DirectorySeparatorChar).Any(folder => folder is "obj" or "bin");

    /// <summary>
    /// Takes the key from a quoted text or from nameof; a key held in a variable doesn't match.
    /// </summary>
    [GeneratedRegex(@"\bConfConstants\.(?<reader>\w+)\(\s*(?:""|nameof\()(?<key>\w+)")]
    private static partial Regex Constant();

    /// <summary>
    /// A comma or closing bracket must follow the number: PlaySound(12) matches, PlaySound(12 + i)
    /// doesn't.
    /// </summary>
    [GeneratedRegex(@"\bPlay(?:Sound|Music)\(\s*(\d+)\s*[,)]")]
    private static partial Regex Sound();
}
