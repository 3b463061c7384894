/*
 * Checks how tab separated text becomes typed rows and how its mistakes are told. Each test writes
 * tables/Thing.tsv into the shared ContentFolder, starts a build with Run, and gives the file and
 * the build's problem list to TableReader.Read. The Read helper also demands that no problem was
 * noted, so the test of mistakes calls the reader itself.
 */
using Kettlehelm.Content.Tables;

namespace Kettlehelm.Tests;

public sealed class TableReaderTests : IDisposable
{
    readonly ContentFolder folder = new();

    public void Dispose() => folder.Dispose();

    [Fact]
    public void Cells_take_the_types_of_the_header()
    {
        var table = Read(
            """
            sn:int|name:string|speed:float|open:bool|gold:long|hits:int[]|parts:string[]
            # key|shown|per second
            1|Gulper|1.5|1|5000000000|3, 4,5|a,b

            # A gap and a note between the rows.
            2
            """
        );

        Assert.Equal([1, "Gulper", 1.5f, true, 5000000000L, new[] { 3, 4, 5 }, new[] { "a", "b" }], table.Rows[0].Cells);
        Assert.Equal([2, "", 0f, false, 0L, Array.Empty<int>(), Array.Empty<string>()], table.Rows[1].Cells);
        Assert.Equal(6, table.Rows[1].Line);
    }

    [Fact]
    public void Rows_may_name_the_columns_they_give_and_share_values()
    {
        var table = Read(
            """
            sn:int|name:string|kind:int|hits:int[]
            @sn|hits|kind=7
            1|210+12x3
            2|100x2
            @sn|name
            3|Last
            """
        );

        // 210+12x3 is start, step and count, hence 210, 222, 234; 100x2 has no step and repeats
        // 100. kind=7 holds only until the next @ line, so row 3 falls back to 0.
        Assert.Equal([1, "", 7, new[] { 210, 222, 234 }], table.Rows[0].Cells);
        Assert.Equal([2, "", 7, new[] { 100, 100 }], table.Rows[1].Cells);
        Assert.Equal([3, "Last", 0, Array.Empty<int>()], table.Rows[2].Cells);
    }

    [Theory]
    [InlineData("1\tx\n1\ty", 3, "Thing has two rows 1")]
    [InlineData("x", 2, "sn: \"x\" is no int")]
    [InlineData("1\tx\t1,5", 2, "speed: \"1,5\" is no float")]
    [InlineData("1\tx\t1.5\t4", 2, "4 cells for 3 columns")]
    [InlineData("@sn\tcolour", 2, "Thing has no column \"colour\"")]
    [InlineData("@name", 2, "the first column of a row is its key sn")]
    public void Mistakes_are_told_with_their_line(string rows, int line, string message)
    {
        folder.Write("tables/Thing.tsv", "sn:int\tname:string\tspeed:float\n" + rows);
        var build = folder.Run();
        TableReader.Read(build.Files("tables", "*.tsv")[0], build.Problems);

        Assert.Equal([$"tables/Thing.tsv({line}): {message}"], folder.Problems(build));
    }

    Table Read(string text)
    {
        // Bars become tabs here, so no cell in these texts can hold a bar itself.
        folder.Write("tables/Thing.tsv", text.Replace('|', '\t'));
        var build = folder.Run();
        var table = TableReader.Read(build.Files("tables", "*.tsv")[0], build.Problems);
        Assert.Empty(folder.Problems(build));
        return table;
    }
}
