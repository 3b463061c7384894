using Kettlehelm.Generators;

namespace Kettlehelm.Content.Tables;

/// <summary>
/// Reads table files. The first line is the header. Lines that start with "#" are notes. A line that starts with "@"
/// names the columns which the rows below it give; "name=value" there gives all of them the same value.
/// </summary>
public static class TableReader
{
    public static Table Read(string file, Problems problems)
    {
        var lines = File.ReadAllLines(file);
        var name = Path.GetFileNameWithoutExtension(file);
        TableHeader header;
        try
        {
            header = TableHeader.Parse(name, lines.Length > 0 ? lines[0] : "", lines.Length > 1 ? lines[1] : "");
        }
        catch (FormatException e)
        {
            throw new SourceException(file, 1, e.Message);
        }
        var table = new Table(header, file);
        ReadRows(table, file, lines, 1, problems);
        return table;
    }

    /// <summary>Adds the rows of a further file, which has no header and so starts with an "@" line.</summary>
    public static void ReadMore(Table table, string file, Problems problems) => ReadRows(table, file, File.ReadAllLines(file), 0, problems);

    static void ReadRows(Table table, string file, string[] lines, int first, Problems problems)
    {
        var shape = first == 0 ? null : new RowShape(table, string.Join('\t', table.Header.Columns.Select(column => column.Name)));
        for (var i = first; i < lines.Length; i++)
        {
            var line = lines[i];
            var number = i + 1;
            if (string.IsNullOrWhiteSpace(line) || line[0] == '#')
                continue;
            problems.Guard(() =>
            {
                try
                {
                    if (line[0] == '@')
                        shape = new RowShape(table, line[1..]);
                    else if (shape == null)
                        throw new FormatException("a line with \"@\" and the names of the columns must come first");
                    else
                        table.Add(shape.Read(line, file, number));
                }
                catch (Exception e) when (e is FormatException or OverflowException or ArgumentException)
                {
                    throw new SourceException(file, number, e.Message);
                }
            });
        }
    }
}
