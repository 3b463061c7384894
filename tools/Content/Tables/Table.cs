using Kettlehelm.Generators;

namespace Kettlehelm.Content.Tables;

/// <summary>A table's columns and rows, before they become a binary file.</summary>
public sealed class Table(TableHeader header, string file)
{
    readonly Dictionary<string, int> columns = header.Columns.Select((column, index) => (column.Name, index)).ToDictionary();
    readonly Dictionary<object, Row> rowsByKey = [];
    readonly List<Row> rows = [];

    public string Name => Header.Table;

    public TableHeader Header { get; } = header;

    /// <summary>The source file, for problems that no row has.</summary>
    public string File { get; } = file;

    /// <summary>The rows in file order.</summary>
    public IReadOnlyList<Row> Rows => rows;

    /// <summary>The row of the key (an int or a string), or null.</summary>
    public Row? Find(object key) => rowsByKey.GetValueOrDefault(key);

    /// <summary>The position of a column; throws when the table has no such column.</summary>
    public int ColumnIndex(string name) =>
        columns.TryGetValue(name, out var index) ? index : throw new ArgumentException($"{Name} has no column \"{name}\"");

    public bool HasColumn(string name) => columns.ContainsKey(name);

    /// <summary>Adds a row whose other cells are 0, empty texts and empty lists.</summary>
    public Row Add(object key, string file, int line)
    {
        var row = new Row(this, file, line);
        row["sn"] = key;
        Add(row);
        return row;
    }

    /// <summary>Adds a row that a formula made, which stands for the row it was made from, if any.</summary>
    public Row Add(object key, Row? madeFrom = null) => Add(key, madeFrom?.File ?? File, madeFrom?.Line ?? 0);

    /// <summary>Adds a row like another of this table.</summary>
    public Row AddCopy(object key, Row original)
    {
        var copy = Add(key, original);
        foreach (var column in Header.Columns.Skip(1))
            copy[column.Name] = original[column.Name];
        return copy;
    }

    public void Add(Row row)
    {
        if (!rowsByKey.TryAdd(row["sn"], row))
            throw new SourceException(row.File, row.Line, $"{Name} has two rows {row["sn"]}");
        rows.Add(row);
    }
}
