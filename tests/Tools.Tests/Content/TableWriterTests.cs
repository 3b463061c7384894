/*
 * Checks the binary files that TableWriter makes of a table: their layout, their division into
 * parts, and the error for a value that does not fit. Make parses a tab separated header into an
 * empty table, and the tests fill it through Add. Write gives pairs of file name and packed data,
 * which Unpack inflates before the bytes are compared.
 */
using System.IO.Compression;
using Kettlehelm.Content.Build;
using Kettlehelm.Content.Tables;
using Kettlehelm.Generators;

namespace Kettlehelm.Tests;

public sealed class TableWriterTests
{
    [Fact]
    public void A_file_holds_its_name_its_size_and_the_cells_in_order()
    {
        var table = Make("Thing", "sn:int\tname:string\topen:bool\tspeed:float\tgold:long\thits:int[]\tparts:string[]");
        var row = table.Add(7);
        row["name"] = "é";
        row["open"] = true;
        row["speed"] = 1f;
        row["gold"] = 2L;
        row["hits"] = new[] { 3, -1 };
        row["parts"] = new[] { "a", "" };

        var (name, data) = Assert.Single(TableWriter.Write(table));

        Assert.Equal("Thing.bytes", name);
        // Numbers are little-endian: the 7 columns read 0700 and 1f reads 0000803F. Texts and
        // arrays start with a two byte length, which for text counts UTF-8 bytes and not
        // characters, so é becomes 0200C3A9.
        Assert.Equal(
            "00000000"
                + "0500"
                + "5468696E67"
                + "0700"
                + "01000000"
                + "07000000"
                + "0200C3A9"
                + "01"
                + "0000803F"
                + "0200000000000000"
                + "0200"
                + "03000000"
                + "FFFFFFFF"
                + "0200"
                + "0100"
                + "61"
                + "0000",
            Convert.ToHexString(Unpack(data))
        );
    }

    /// <summary>
    /// With 1000 rows Monster has one numbered part, with 1001 two, and with none just the plain
    /// file. Hero stays whole at 1001 rows.
    /// </summary>
    [Theory]
    [InlineData("Monster", 1001, "Monster.bytes", "Monster1.bytes", "Monster2.bytes")]
    [InlineData("Monster", 1000, "Monster.bytes", "Monster1.bytes")]
    [InlineData("Monster", 0, "Monster.bytes")]
    [InlineData("Hero", 1001, "Hero.bytes")]
    public void Only_the_tables_whose_parts_the_game_looks_for_are_divided(string name, int rows, params string[] files)
    {
        var table = Make(name, "sn:int");
        for (var key = 1; key <= rows; key++)
            table.Add(key);

        Assert.Equal(files, TableWriter.Write(table).Select(file => file.Name));
    }

    [Fact]
    public void What_does_not_fit_is_told_with_its_row()
    {
        var table = Make("Thing", "sn:int\tname:string");
        table.Add(1, "Thing.tsv", 12)["name"] = new string('x', 40000);

        // ToList walks the result inside the lambda, so the exception is caught here even if Write
        // makes its files only on demand.
        var problem = Assert.Throws<SourceException>(() => TableWriter.Write(table).ToList());

        Assert.Equal(("Thing.tsv", 12, "Thing 1: 40000 bytes of text, at most 32767 fit"), (problem.File, problem.Line, problem.Message));
    }

    static Table Make(string name, string columns) => new(TableHeader.Parse(name, columns, ""), name + ".tsv");

    static byte[] Unpack(byte[] data)
    {
        var result = new MemoryStream();
        using var packed = new DeflateStream(new MemoryStream(data), CompressionMode.Decompress);
        packed.CopyTo(result);
        return result.ToArray();
    }
}
