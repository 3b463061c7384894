using System.Text.RegularExpressions;

namespace Kettlehelm.Content.Tables;

/// <summary>The text table's languages.</summary>
public static partial class Texts
{
    /// <summary>Reads a translation: a key and its text a line, in a folder with the language's name.</summary>
    public static void Translate(Table texts, string file, Problems problems)
    {
        var language = Path.GetFileName(Path.GetDirectoryName(file))!;
        if (!texts.HasColumn(language))
            throw new SourceException(file, 0, $"the text table has no language {language}");
        var lines = File.ReadAllLines(file);
        for (var i = 0; i < lines.Length; i++)
        {
            if (lines[i].Length == 0 || lines[i][0] == '#')
                continue;
            var cells = lines[i].Split('\t');
            if (cells.Length != 2 || texts.Find(cells[0]) is not { } row)
                problems.Add(file, i + 1, $"there is no text \"{cells[0]}\" to translate");
            else if (!Blanks(cells[1]).SetEquals(Blanks(row.Text("English"))))
                problems.Add(file, i + 1, "the numbers in braces differ from the English text's");
            else
                row[language] = cells[1];
        }
    }

    /// <summary>An empty cell would show as nothing, so a text that isn't translated yet stays English.</summary>
    public static void FillLanguages(Table texts)
    {
        foreach (var row in texts.Rows)
        {
            var english = row.Text("English");
            foreach (var language in texts.Header.Columns.Skip(1).Select(column => column.Name))
            {
                if (row.Text(language).Length == 0)
                    row[language] = english;
            }
        }
    }

    static HashSet<string> Blanks(string text) => [.. Blank().Matches(text).Select(match => match.Value)];

    [GeneratedRegex(@"\{\d+\}")]
    private static partial Regex Blank();
}
