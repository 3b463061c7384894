/*
 * Builds a tiny folder of shipped files and checks that ShippedFiles.FindFault notices when one of
 * them is cut short or missing. Folders.Shipped is shared by the whole process, so the constructor
 * points it to a temporary folder and Dispose puts the old one back.
 */
using Kettlehelm;
using Orvex.Engine;

public sealed class ShippedFilesTests : IDisposable
{
    const string Patch = "gameassets/android/assetbundles/assets/gameassets/materials/heromaterial.bundle";

    /// <summary>
    /// Read before the constructor replaces the folder, and needed there to copy the real bundle.
    /// </summary>
    readonly string whole = Folders.Shipped;

    public ShippedFilesTests()
    {
        Folders.Shipped = Directory.CreateTempSubdirectory("shipped-").FullName;
        // Each line holds a size, a tab and a path. The 4 has to match the four bytes written
        // next.
        Write("files.txt", "4\texceldata/Key.bytes\n"u8.ToArray());
        Write("exceldata/Key.bytes", new byte[4]);
        Write(Patch, File.ReadAllBytes(Path.Combine(whole, Patch)));
    }

    public void Dispose()
    {
        // Deleting comes first, while Folders.Shipped still names the temporary folder.
        Directory.Delete(Folders.Shipped, true);
        Folders.Shipped = whole;
    }

    [Theory]
    [InlineData("files.txt")]
    [InlineData("exceldata/Key.bytes")]
    [InlineData(Patch)]
    public void A_game_finds_out_what_is_missing_or_damaged(string file)
    {
        Assert.Null(ShippedFiles.FindFault());
        var path = Path.Combine(Folders.Shipped, file);
        var bytes = File.ReadAllBytes(path);

        // Key.bytes shrinks from 4 to 2 bytes and no longer fits its line in files.txt. For a
        // damaged file any fault will do, while for a missing one the text must name it.
        File.WriteAllBytes(path, bytes[..^2]);
        Assert.NotNull(ShippedFiles.FindFault());
        File.Delete(path);
        Assert.Contains(Path.GetFileName(file), ShippedFiles.FindFault());
    }

    static void Write(string name, byte[] bytes)
    {
        var path = Path.Combine(Folders.Shipped, name);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllBytes(path, bytes);
    }
}
