/*
 * Packs each table into one or more compressed files. Write splits the rows into parts, WritePart
 * writes a head with the part's name, column count and row count, and the cells follow row by row
 * in column order. Neither column names nor cell types are written, so a reader must know both,
 * and a changed column order or type changes the format.
 */
using System.Buffers.Binary;
using System.IO.Compression;
using System.Text;

namespace Kettlehelm.Content.Tables;

/// <summary>Writes tables in the form that the game reads: little-endian, unpadded, compressed as a whole.</summary>
public static class TableWriter
{
    const int RowsPerPart = 500;

    // The game looks for further parts of these tables only.
    static readonly HashSet<string> InParts = ["Impact", "Monster", "LevelInfo", "LevelData", "Key"];

    /// <summary>The files of a table by name, "Hero.bytes" or "Key.bytes", "Key1.bytes" and so on.</summary>
    public static IEnumerable<(string Name, byte[] Data)> Write(Table table)
    {
        // Rounds up: 1000 rows make 2 parts, 1001 make 3. A table without rows still gets one
        // file.
        var parts = InParts.Contains(table.Name) ? Math.Max(1, (table.Rows.Count + RowsPerPart - 1) / RowsPerPart) : 1;
        for (var part = 0; part < parts; part++)
        {
            // The first part has no number, and the name is also written inside the part.
            var name = part == 0 ? table.Name : table.Name + part;
            var rows = parts == 1 ? table.Rows : table.Rows.Skip(part * RowsPerPart).Take(RowsPerPart);
            yield return (name + ".bytes", WritePart(name, table.Header.Columns.Count, rows.ToList()));
        }
    }

    /// <summary>A part without rows: it hides a shipped part that a newer version of the table no longer has.</summary>
    public static byte[] WriteEmptyPart(string name, int columns) => WritePart(name, columns, []);

    static byte[] WritePart(string flag, int columns, IReadOnlyCollection<Row> rows)
    {
        var body = new MemoryStream();
        using (var packed = new DeflateStream(body, CompressionLevel.SmallestSize, leaveOpen: true))
        {
            // The writer closes before the deflate stream, which passes on what is buffered. Only
            // closing the deflate stream writes its last block, so body is read after both. The
            // buffer spares the compressor a call for each small cell.
            using var writer = new BinaryWriter(new BufferedStream(packed, 1 << 16), Encoding.UTF8);
            writer.Write(0);
            WriteText(writer, flag);
            writer.Write((short)columns);
            writer.Write(rows.Count);
            foreach (var row in rows)
                WriteRow(writer, row);
        }
        return body.ToArray();
    }

    static void WriteRow(BinaryWriter writer, Row row)
    {
        // WriteCount doesn't know whose cell it counts, so the row's file and line are added here.
        try
        {
            foreach (var cell in row.Cells)
                WriteCell(writer, cell);
        }
        catch (OverflowException e)
        {
            throw row.Wrong(e.Message);
        }
    }

    static void WriteCell(BinaryWriter writer, object cell)
    {
        switch (cell)
        {
            case int value:
                writer.Write(value);
                break;
            case long value:
                writer.Write(value);
                break;
            case float value:
                writer.Write(value);
                break;
            case bool value:
                writer.Write(value);
                break;
            case string value:
                WriteText(writer, value);
                break;
            case Array list:
                // The count takes two bytes and the entries follow as plain cells: a list of two
                // ints takes 2 + 4 + 4 = 10 bytes.
                WriteCount(writer, list.Length, "entries");
                foreach (var entry in list)
                    WriteCell(writer, entry);
                break;
            default:
                throw new ArgumentException("no cell type: " + cell.GetType());
        }
    }

    static void WriteText(BinaryWriter writer, string text)
    {
        // The length counts UTF-8 bytes, not characters, so "é" counts as 2. BinaryWriter's own
        // way of writing strings would put a length of variable size in front instead.
        var bytes = Encoding.UTF8.GetBytes(text);
        WriteCount(writer, bytes.Length, "bytes of text");
        writer.Write(bytes);
    }

    static void WriteCount(BinaryWriter writer, int count, string what)
    {
        // Without this the cast would wrap: 40000 would be written as -25536 and everything after
        // it misread.
        if (count > short.MaxValue)
            throw new OverflowException($"{count} {what}, at most {short.MaxValue} fit");
        writer.Write((short)count);
    }
}
