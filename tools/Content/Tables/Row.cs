using Kettlehelm.Generators;

namespace Kettlehelm.Content.Tables;

/// <summary>One row of a table with the place where it was written.</summary>
public sealed class Row
{
    readonly Table table;
    readonly object[] cells;
    readonly HashSet<string> given = [];

    public Row(Table table, string file, int line)
    {
        this.table = table;
        File = file;
        Line = line;
        cells = table.Header.Columns.Select(column => CellText.Parse("", column.Type)).ToArray();
    }

    public string File { get; }

    public int Line { get; }

    public int Key => Int("sn");

    /// <summary>The cells in column order: int, long, float, bool, string or arrays of int, float and string.</summary>
    public IReadOnlyList<object> Cells => cells;

    /// <summary>A cell by its column. A value of another type is refused, and so is one in place of the source's.</summary>
    public object this[string column]
    {
        get => cells[table.ColumnIndex(column)];
        set
        {
            if (given.Contains(column))
                throw Wrong($"{column} follows from other cells, so leave it empty");
            Refine(column, value);
        }
    }

    /// <summary>Sets a cell of the source, which nothing but <see cref="Refine"/> changes from then on.</summary>
    public void Give(string column, object value)
    {
        Refine(column, value);
        if (!IsEmpty(column))
            given.Add(column);
    }

    /// <summary>Sets a cell also where the source has filled it: what stood there was what the value is made from.</summary>
    public void Refine(string column, object value)
    {
        var index = table.ColumnIndex(column);
        if (value.GetType() != cells[index].GetType())
            throw new ArgumentException($"{table.Name}.{column} is {table.Header.Columns[index].Type}, not {value.GetType().Name}");
        cells[index] = value;
    }

    public int Int(string column) => (int)this[column];

    public float Float(string column) => (float)this[column];

    public string Text(string column) => (string)this[column];

    public int[] Ints(string column) => (int[])this[column];

    public string[] Texts(string column) => (string[])this[column];

    /// <summary>Whether a cell is 0 or empty.</summary>
    public bool IsEmpty(string column) => this[column] is 0 or 0L or 0f or false or "" or Array { Length: 0 };

    /// <summary>Sets a cell that the source left at 0 or empty.</summary>
    public void SetIfEmpty(string column, object value)
    {
        if (IsEmpty(column))
            this[column] = value;
    }

    public SourceException Wrong(string message) => new(File, Line, $"{table.Name} {this["sn"]}: {message}");
}
