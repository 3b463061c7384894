extern alias Client;

using System.Text.RegularExpressions;
using BonusType = Client::BonusType;
using GameResourceID = Client::GameResourceID;

namespace Kettlehelm.Content.Tables.Checks;

/// <summary>
/// Follows what columns and constants name. The file content/links.tsv says it: "text" (with the beginning of its key, if the cell has
/// only the end), "figure", "sound", "effect", "sprite" with its icon set, "walker" for somebody on the home map, another table whose
/// row must exist, "resource" for one that players can get and pay, or "thing" with the column that says what kind of thing it is.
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
        if (cells.Length != 2 || Column(tables, cells[0]) is not var (column, rows))
            throw new SourceException(file, number, "needs a column like Hero.name and what it asks for");
        var target = cells[1];
        foreach (var (row, values) in rows)
        {
            if (target.Split(' ') is ["thing", var kinds])
            {
                foreach (var (key, kind) in Ints(row[column]).Zip(Ints(row[kinds])))
                    FindThing(build, tables, row, column, kind, key);
                continue;
            }
            foreach (var value in values)
            {
                if (target == "resource")
                    FindThing(build, tables, row, column, BonusType.Resource, (int)value);
                else if (tables.Has(target))
                    FindRow(build, tables[target], row, column, value);
                else
                    foreach (var name in $"{value}".Split(','))
                        Ask(build, target, name, row, (file, number));
            }
        }
    }

    /// <summary>A column with what its rows name. A constant is a column of one row, in which 0 doesn't stand for nothing.</summary>
    static (string Name, IEnumerable<(Row, IEnumerable<object>)> Rows)? Column(TableSet tables, string name) =>
        name.Split('.') switch
        {
            ["Constants", var key] when tables["Constants"].Find(key) is { } row => ("value", [(row, tables.Constant(key).Cast<object>())]),
            [var table, var column] when tables.Has(table) && tables[table].HasColumn(column) => (
                column,
                tables[table].Rows.Select(row => (row, Values(row[column])))
            ),
            _ => null,
        };

    static void FindThing(ContentBuild build, TableSet tables, Row row, string column, int kind, int key)
    {
        var table = kind switch
        {
            BonusType.Item => "Item",
            BonusType.Hero => "Hero",
            BonusType.Troop => "Troops",
            BonusType.Avatar => "HeadPhoto",
            BonusType.Artifact => "Artifacts",
            _ => null,
        };
        if (table != null)
            FindRow(build, tables[table], row, column, key);
        else if (kind == BonusType.Resource && !GameResourceID.Owned.Contains(key))
            build.Problems.Add(row.Wrong($"{column} names resource {key}, which nobody can get or pay"));
        else if (kind != BonusType.Resource && key > 0)
            build.Problems.Add(row.Wrong($"{column} names {key}, but there are no things of kind {kind}"));
    }

    static int[] Ints(object cell) => cell as int[] ?? [(int)cell];

    static void FindRow(ContentBuild build, Table target, Row row, string column, object key)
    {
        if (target.Find(key) == null)
            build.Problems.Add(row.Wrong($"{column} names {target.Name} {key}, which doesn't exist"));
    }

    static void Ask(ContentBuild build, string target, string name, Row row, (string File, int Line) link)
    {
        var (kind, prefix) = target.Split(' ') switch
        {
            ["text"] => (NameKind.Text, ""),
            ["text", var beginning] => (NameKind.Text, beginning),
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
