/*
 * Packs small tables into a temporary shipped folder and checks what `ConfConstants` and `ConfKey`
 * make of them. `ShipConstants` and `ShipTexts` describe rows, `Table` puts a header before them,
 * and `Ship` compresses the result to where `Init` looks for it. The constructor must set the
 * folder before a test ships a file or calls `Init`. Warnings logged on the way are gathered in
 * `warnings`, so a test can tell a silent result from a reported one.
 */
using System.IO.Compression;
using Orvex.Engine;

/// <summary>Loads small hand-made table files through the real file services.</summary>
public class TableFileTests : ClientTest
{
    readonly List<string> warnings = [];

    public TableFileTests()
    {
        Folders.Shipped = Directory.CreateTempSubdirectory("shipped-").FullName;
        CPathManager.Instance.InitPath("");
        LogHub.OnLineFromAnyThread += NoteWarning;
    }

    public override void Dispose()
    {
        // Deletes whatever folder `Folders.Shipped` names at this moment, with all its content, so
        // a test must not point it at a folder it wants to keep.
        Directory.Delete(Folders.Shipped, true);
        base.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>
    /// The bytes are written by hand so that the layout is pinned without the help of `Table`.
    /// Numbers are little-endian and texts carry a two-byte length: "0900" is 9, followed by the
    /// nine bytes of the flag, and "010041" is length 1, then "A". The last assertion shows that
    /// keys are case-sensitive.
    /// </summary>
    [Fact]
    public void Reads_the_bytes_that_the_builder_promises()
    {
        // Leading word, flag "Constants", 2 columns, 1 row: "A" is "1".
        Ship(
            "Constants.bytes",
            Convert.FromHexString("00000000" + "0900" + "436F6E7374616E7473" + "0200" + "01000000" + "010041" + "010031")
        );

        ConfConstants.Init();

        Assert.True(ConfConstants.resLoaded);
        Assert.Equal("1", ConfConstants.Get("A")!.value);
        Assert.Null(ConfConstants.Get("a"));
    }

    /// <summary>
    /// `Key` is followed by `Key1`, and the absent `Key2` ends the loading. The second "one" is
    /// dropped with a warning and the first keeps its text, so three of the four shipped rows
    /// remain.
    /// </summary>
    [Fact]
    public void Reads_part_after_part_until_one_is_missing()
    {
        ShipTexts("Key", ("one", "1"), ("two", "2"));
        ShipTexts("Key1", ("three", "3"), ("one", "again"));

        ConfKey.Init();

        Assert.True(ConfKey.resLoaded);
        Assert.Equal(0, ConfKey._loadedFileIndex);
        Assert.Equal(["one", "two", "three"], ConfKey.array.Select(row => row.sn));
        Assert.Equal("1", ConfKey.Get("one")!.English);
        Assert.Equal(["duplicate key: one"], warnings);
    }

    [Fact]
    public void A_missing_table_is_empty_and_loaded()
    {
        ConfConstants.Init();

        Assert.True(ConfConstants.resLoaded);
        Assert.Empty(ConfConstants.array);
        Assert.Empty(warnings);
    }

    /// <summary>
    /// Both files have no rows, so the header alone causes the refusal. In the second warning the 3
    /// is the count found and the 2 the count wanted. A refused table stays unloaded, which lets
    /// the next `Init` read the good file.
    /// </summary>
    [Theory]
    [InlineData("Constants1", 2, "invalid file flagConstants1")]
    [InlineData("Constants", 3, "col cnt invalid3 : 2")]
    public void Refuses_another_tables_file(string flag, short columns, string warning)
    {
        Ship("Constants.bytes", Table(flag, columns, _ => { }));
        ConfConstants.Init();
        Assert.False(ConfConstants.resLoaded);
        Assert.Equal([warning], warnings);

        ShipConstants(("A", "1"));
        ConfConstants.Init();
        Assert.True(ConfConstants.resLoaded);
        Assert.Single(ConfConstants.array);
    }

    [Fact]
    public void A_file_that_ends_too_early_is_read_anew_once_it_is_whole()
    {
        Ship(
            "Constants.bytes",
            Table(
                "Constants",
                2,
                file =>
                {
                    // The header claims two rows. The first is whole; the second announces a text
                    // of 100 bytes and then the file ends, so reading fails after "old" was
                    // stored. The next `Init` must drop that row first, or "A" would raise a
                    // duplicate warning.
                    file.Write("A", "old");
                    file.Write((short)100);
                },
                rows: 2
            )
        );
        Assert.ThrowsAny<IOException>(ConfConstants.Init);
        Assert.False(ConfConstants.resLoaded);
        Assert.Equal("old", ConfConstants.Get("A")!.value);

        ShipConstants(("A", "new"), ("B", "2"));
        ConfConstants.Init();
        Assert.Equal("new", ConfConstants.Get("A")!.value);
        Assert.Equal(2, ConfConstants.array.Count);
        Assert.Empty(warnings);
    }

    [Fact]
    public void Finds_a_row_by_any_column()
    {
        ShipConstants(("A", "7"), ("B", "7"), ("C", "8"));
        ConfConstants.Init();

        // The number 7 matches the text "7", and of the two matching rows the first in the file is
        // returned. After a miss `row` is still usable but has no `sn`; an unknown column is a
        // miss as well and does not throw.
        Assert.True(ConfConstants.GetConfig("value", 7, out var row));
        Assert.Equal("A", row.sn);
        Assert.False(ConfConstants.GetConfig("value", "9", out row));
        Assert.Null(row.sn);
        Assert.False(ConfConstants.GetConfig("colour", "7", out _));
    }

    void NoteWarning(LogLine line)
    {
        if (line.Kind == LogKind.Warning)
            warnings.Add(line.Text);
    }

    static void ShipConstants(params (string Key, string Value)[] rows) =>
        Ship(
            "Constants.bytes",
            Table(
                "Constants",
                2,
                file =>
                {
                    foreach (var (key, value) in rows)
                        file.Write(key, value);
                },
                rows.Length
            )
        );

    static void ShipTexts(string part, params (string Key, string Text)[] rows) =>
        Ship(
            part + ".bytes",
            Table(
                part,
                12,
                file =>
                {
                    // Fills the 11 columns after the key with the same text, so a test need not
                    // know which of them is `English`.
                    foreach (var (key, text) in rows)
                        file.Write([key, .. Enumerable.Repeat(text, 11)]);
                },
                rows.Length
            )
        );

    /// <summary>
    /// `rows` is only what the header claims; nothing compares it with what `write` adds, and the
    /// truncated file relies on that.
    /// </summary>
    static byte[] Table(string flag, short columns, Action<TableBytes> write, int rows = 0)
    {
        var file = new TableBytes();
        file.Write(0);
        file.Write(flag);
        file.Write(columns);
        file.Write(rows);
        write(file);
        return file.ToArray();
    }

    static void Ship(string name, byte[] inflated)
    {
        var path = Path.Combine(Folders.Shipped, "exceldata", name);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        // Disposing the deflate stream writes its last block and closes the file beneath it, so
        // the table is complete when `Ship` returns.
        using var packed = new DeflateStream(File.Create(path), CompressionLevel.Fastest);
        packed.Write(inflated);
    }
}
