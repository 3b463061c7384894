using System;
using System.Collections.Generic;

namespace Kettlehelm.Generators;

/// <summary>The columns of a table as the first two lines of its text file give them.</summary>
/// <remarks>
/// The first line holds "name:type" cells, the first of them the key "sn". The second line may start with "#" and
/// then says in a few words what each column means.
/// </remarks>
public sealed class TableHeader
{
    static readonly HashSet<string> Types = new HashSet<string>
    {
        "int",
        "long",
        "float",
        "bool",
        "string",
        "int[]",
        "float[]",
        "string[]",
    };

    public TableHeader(string table, IReadOnlyList<TableColumn> columns)
    {
        Table = table;
        Columns = columns;
    }

    public string Table { get; }

    public IReadOnlyList<TableColumn> Columns { get; }

    /// <summary>Reads the header; throws a <see cref="FormatException"/> that names the wrong cell.</summary>
    public static TableHeader Parse(string table, string header, string notes)
    {
        var cells = header.Split('\t');
        var texts = notes.StartsWith("#", StringComparison.Ordinal) ? notes.Substring(1).Split('\t') : Array.Empty<string>();
        var columns = new List<TableColumn>(cells.Length);
        var seen = new HashSet<string>();
        for (var i = 0; i < cells.Length; i++)
        {
            var colon = cells[i].IndexOf(':');
            var name = colon < 0 ? cells[i] : cells[i].Substring(0, colon);
            var type = colon < 0 ? "" : cells[i].Substring(colon + 1);
            if (name.Length == 0 || !Types.Contains(type))
                throw new FormatException($"column {i + 1}: \"{cells[i]}\" is not a name and a type like \"hp:int\"");
            if (!seen.Add(name))
                throw new FormatException($"column {i + 1}: there is already a column \"{name}\"");
            columns.Add(new TableColumn(name, type, i < texts.Length ? texts[i].Trim() : ""));
        }
        if (columns[0].Name != "sn" || (columns[0].Type != "int" && columns[0].Type != "string"))
            throw new FormatException("the first column is the key: sn:int or sn:string");
        return new TableHeader(table, columns);
    }
}
