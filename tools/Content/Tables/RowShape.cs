/*
 * Turns tab-separated lines into rows of a table, by a list of column names read once. TableReader
 * makes a shape from the header's columns or from an "@" line and calls Read for each line until
 * the next "@" line replaces it. Errors are thrown without a place, which TableReader adds.
 */
using Kettlehelm.Generators;

namespace Kettlehelm.Content.Tables;

/// <summary>Which columns a run of lines gives, and which values all of its rows share.</summary>
sealed class RowShape
{
    readonly Table table;
    readonly List<TableColumn> given = [];
    readonly List<(TableColumn Column, string Value)> shared = [];

    public RowShape(Table table, string names)
    {
        this.table = table;
        foreach (var cell in names.Split('\t', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
        {
            // "star=3" is split at the first "=", so the value itself may contain more of them.
            var equals = cell.IndexOf('=');
            var column = table.Header.Columns[table.ColumnIndex(equals < 0 ? cell : cell[..equals])];
            if (equals < 0)
                given.Add(column);
            else
                shared.Add((column, cell[(equals + 1)..]));
        }
        if (given.Count == 0 || given[0].Name != "sn")
            throw new FormatException("the first column of a row is its key sn");
    }

    public Row Read(string line, string file, int number)
    {
        var cells = line.Split('\t');
        // Surplus cells are allowed while they are empty, such as those from trailing tabs.
        // Missing cells keep their shared value, or 0 or empty.
        if (cells.Length > given.Count && cells.Skip(given.Count).Any(cell => cell.Length > 0))
            throw new FormatException($"{cells.Length} cells for {given.Count} columns");
        var row = new Row(table, file, number);
        // Shared values go first, so a column that is also given by the line ends up with the
        // line's cell, even an empty one.
        foreach (var (column, value) in shared)
            Set(row, column, value);
        for (var i = 0; i < Math.Min(cells.Length, given.Count); i++)
            Set(row, given[i], cells[i].Trim(' '));
        return row;
    }

    static void Set(Row row, TableColumn column, string text)
    {
        try
        {
            row.Give(column.Name, CellText.Parse(text, column.Type));
        }
        catch (Exception e) when (e is FormatException or OverflowException)
        {
            throw new FormatException($"{column.Name}: \"{text}\" is no {column.Type}");
        }
    }
}
