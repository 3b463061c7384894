using System.Text.RegularExpressions;

namespace Kettlehelm.Content.Tables.Checks;

/// <summary>
/// Follows what columns name. The file content/links.tsv says it: "text", "figure", "sound", "effect", "sprite" with
/// its icon set, "walker" for somebody on the home map, or another table whose row must exist.
/// </summary>
public static class LinkCheck
{
    public const string FileName = "links.tsv";

    public static void Run(ContentBuild build, TableSet tables)
    {
        var file = Path.Combine(build.Sources, FileName);
        var lines = File.ReadAllLines(file);
        for (var i = 1; i < lines.Length; i++)
        {
            var number = i + 1;
            if (lines[i].Length > 0 && lines[i][0] != '#')
                build.Problems.Guard(() => Follow(build, tables, lines[number - 1], file, number));
        }
        SummonCheck.Run(build, tables);
    }

    static void Follow(ContentBuild build, TableSet tables, string line, string file, int number)
    {
        var cells = line.Split('\t');
        var column = cells[0].Split('.');
        if (cells.Length != 2 || column.Length != 2 || !tables.Has(column[0]) || !tables[column[0]].HasColumn(column[1]))
            throw new SourceException(file, number, "needs a column like Hero.name and what it asks for");
        var target = cells[1];
        foreach (var row in tables[column[0]].Rows)
        {
            foreach (var value in Values(row[column[1]]))
            {
                if (tables.Has(target))
                    FindRow(build, tables[target], row, column[1], value);
                else
                    foreach (var name in ((string)value).Split(','))
                        Ask(build, target, name, row, (file, number));
            }
        }
    }

    static void FindRow(ContentBuild build, Table target, Row row, string column, object key)
    {
        if (target.Find(key) == null)
            build.Problems.Add(row.Wrong($"{column} names {target.Name} {key}, which doesn't exist"));
    }

    static void Ask(ContentBuild build, string target, string name, Row row, (string File, int Line) link)
    {
        (var kind, var prefix) = target.Split(' ') switch
        {
            ["text"] => (NameKind.Text, ""),
            ["figure"] => (NameKind.Figure, ""),
            ["walker"] => (NameKind.Template, "gameuiprefab/home/"),
            ["sound"] => (NameKind.Sound, ""),
            ["effect"] => (NameKind.Effect, ""),
            ["sprite", string icons] => (NameKind.Sprite, Regex.Replace(icons, @"\{(\w+)\}", cell => $"{row[cell.Groups[1].Value]}") + "/"),
            _ => throw new SourceException(link.File, link.Line, $"\"{target}\" is neither a table nor a kind of name"),
        };
        build.Names.Ask(kind, prefix + (kind == NameKind.Template ? name.ToLowerInvariant() : name), row.File, row.Line);
    }

    /// <summary>The cell's values without those that stand for nothing.</summary>
    static IEnumerable<object> Values(object cell) =>
        (cell as Array ?? new[] { cell }).Cast<object>().Where(value => value is int key ? key > 0 : value is string { Length: > 0 });
}
