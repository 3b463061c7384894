using System.Text.RegularExpressions;

namespace Kettlehelm.Content.Tables.Checks;

/// <summary>Reads the game's source files for the constants, sounds and steps of guides that they ask for by name.</summary>
public static partial class CodeCheck
{
    /// <param name="code">The folder "src".</param>
    public static void Run(ContentBuild build, TableSet tables, string code)
    {
        build.ForEach(Directory.GetFiles(code, "*.cs", SearchOption.AllDirectories).Where(file => !IsGenerated(file)), file =>
        {
            var lines = File.ReadAllLines(file);
            for (var i = 0; i < lines.Length; i++)
            {
                foreach (Match constant in Constant().Matches(lines[i]))
                    Find("Constants", constant.Groups[1].Value, i + 1);
                foreach (Match sound in Sound().Matches(lines[i]))
                    Find("Audio", int.Parse(sound.Groups[1].Value), i + 1);
                if (GuideCheck.FaultIn(lines[i], file, tables) is { } fault)
                    build.Problems.Add(file, i + 1, fault);
            }

            void Find(string table, object key, int line)
            {
                if (tables[table].Find(key) == null)
                    build.Problems.Add(file, line, $"there is no row {key} in the table {table}");
            }
        });
    }

    static bool IsGenerated(string file) => file.Split(Path.DirectorySeparatorChar).Any(folder => folder is "obj" or "bin");

    [GeneratedRegex(@"\bConfConstants\.\w+\(\s*""([^""{]+)""")]
    private static partial Regex Constant();

    [GeneratedRegex(@"\bPlay(?:Sound|Music)\(\s*(\d+)\s*[,)]")]
    private static partial Regex Sound();
}
