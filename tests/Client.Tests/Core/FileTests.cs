/*
 * Checks the path and file helpers against real folders below `Folders.Data`. The constructor
 * makes a `shipped` folder and sets up `CPathManager`, on which `CFileSytem` depends for the place
 * of downloaded files. Reads "with backup" try the downloaded copy first and then the shipped
 * folder. `FileHelper` and `AppPersistentDataPathFileHelper` work on the data folder itself.
 */
using System.IO.Compression;
using System.Text;
using Orvex.Engine;

public class FileTests : ClientTest
{
    readonly CPathManager paths;
    readonly string shipped;

    public FileTests()
    {
        paths = CPathManager.Instance;
        shipped = Path.Combine(Folders.Data, "shipped");
        Directory.CreateDirectory(shipped);
        // Setting up twice must work, and the outer paths checked below show no trace of either
        // argument.
        paths.InitPath("ignored");
        paths.InitPath(null);
    }

    [Fact]
    public void Paths_lie_below_the_data_folder()
    {
        Assert.Equal($"{Folders.Data}/android/assetbundles", paths.outerResourcesPath);
        Assert.Equal($"{Folders.Data}/android/local_filelist.xml", paths.localFileList);
        Assert.EndsWith("/gameassets/android/assetbundles", paths.innerResourcesPath);
    }

    [Fact]
    public void The_downloaded_copy_of_a_text_wins()
    {
        File.WriteAllText(Path.Combine(shipped, "a.txt"), "shipped");
        // With no downloaded copy and no backup folder the answer is an empty text, not null.
        Assert.Equal("", CFileSytem.ReadAStringFileWithBackup("a.txt", ""));
        Assert.Equal("shipped", CFileSytem.ReadAStringFileWithBackup("a.txt", shipped));

        Assert.True(CFileSytem.WriteAStringFile("sub/a.txt", "a longer text"));
        // The second text is shorter, so leftovers of the first would show if the file were not
        // truncated. The byte check proves that no byte order mark comes before the text.
        Assert.True(CFileSytem.WriteAStringFile("sub/a.txt", "short ü"));
        Assert.Equal("short ü", CFileSytem.ReadAStringFileWithBackup("sub/a.txt", shipped));
        Assert.Equal((byte)'s', File.ReadAllBytes($"{paths.outerRootDir}/sub/a.txt")[0]);
    }

    [Fact]
    public void A_damaged_binary_copy_gives_way_to_the_shipped_one()
    {
        var content = Encoding.UTF8.GetBytes(new string('x', 5000));
        File.WriteAllBytes(Path.Combine(shipped, "t.bytes"), Deflate(content));
        Directory.CreateDirectory(paths.outerRootDir);
        // These bytes do not unpack. The failure is logged once, and the code is still 0 because
        // the shipped copy could be read.
        File.WriteAllBytes($"{paths.outerRootDir}/t.bytes", [0x1f, 0x8b, 8, 0, 0, 0]);

        Assert.Equal(content, CFileSytem.ReadBinaryFileWithBackup("t.bytes", out var code, shipped));
        Assert.Equal(0, code);
        Assert.StartsWith("read binary file error1 t.bytes", Assert.Single(TakeErrors()));

        Assert.Null(CFileSytem.ReadBinaryFileWithBackup("missing", out code, shipped));
        Assert.Equal(404, code);
    }

    /// <summary>
    /// `outside` lies beside the data folder, two levels above a file in `outerRootDir`; in the
    /// second way "sub/" cancels one of the three steps up. The persistent helper starts at the
    /// data folder itself, so a single "../" is enough there.
    /// </summary>
    [Theory]
    [InlineData("../../")]
    [InlineData("sub/../../../")]
    public void Names_from_a_server_do_not_lead_out_of_the_data_folder(string way)
    {
        var outside = Folders.Data + "-outside";
        var name = way + Path.GetFileName(outside);
        File.WriteAllText(outside, "precious");
        try
        {
            Assert.False(CFileSytem.WriteAStringFile(name, "new"));
            Assert.False(CFileSytem.CopyFile(outside, $"{paths.outerRootDir}/{name}"));
            CFileSytem.DeleteFile($"{paths.outerRootDir}/{name}");
            AppPersistentDataPathFileHelper.DeleteFile("../" + Path.GetFileName(outside));
            Assert.Throws<UnauthorizedAccessException>(() =>
                AppPersistentDataPathFileHelper.CreateLocalFile("../" + Path.GetFileName(outside), [])
            );

            Assert.Equal("precious", File.ReadAllText(outside));
            // Five attempts leave five errors, whether the call returns false, returns nothing or
            // throws.
            Assert.Equal(5, TakeErrors().Count);
        }
        finally
        {
            // The file is outside the data folder, so the test has to remove it itself, even after
            // a failed assertion.
            File.Delete(outside);
        }
    }

    [Fact]
    public void Files_are_copied_and_deleted_with_their_folders()
    {
        var source = Path.Combine(shipped, "a");
        File.WriteAllText(source, "new");
        var target = $"{paths.outerRootDir}/x/y/a";

        Assert.False(CFileSytem.CopyFile(source + "missing", target));
        Assert.True(CFileSytem.CopyFile(source, target));
        // Copying onto an existing file must succeed as well. The first copy had to create the
        // folders `x` and `y`.
        Assert.True(CFileSytem.CopyFile(source, target));
        Assert.Equal("new", CFileSytem.ReadAStringFile(target));
        // Sizes are summed through the subfolders: the only file holds the three bytes of "new".
        Assert.Equal(3UL, FileHelper.GetDirectorySize(paths.outerRootDir));
        CFileSytem.DeleteDirectory($"{paths.outerRootDir}/x");
        Assert.Null(CFileSytem.ReadBinaryFile(target));
    }

    [Fact]
    public void Whole_files_are_read_and_written()
    {
        var path = FileHelper.GetPersistentDataPath("notes/n.txt");
        // The folder `notes` does not exist yet. `WriteAllText` then leaves no file and throws
        // nothing, whereas `WriteBytes` succeeds with the same path.
        FileHelper.WriteAllText(path, "lost", FileMode.Create);
        Assert.False(FileHelper.Exists(path));
        Assert.Null(FileHelper.ReadLines(path, FileMode.Open));

        FileHelper.WriteBytes(path, "one\ntwo\n\0three"u8.ToArray(), FileMode.Create);
        // Reading stops at the zero byte, so "three" is not returned.
        Assert.Equal(["one", "two"], FileHelper.ReadLines(path, FileMode.Open)!);
        Assert.Equal("", FileHelper.GetPersistentDataPath(""));
        Assert.Equal("文件读取异常", Assert.Throws<IOException>(() => FileHelper.ReadAllTextFromSA(path + "x")).Message);

        // Null content makes an empty file, which reads back as an empty array; only a missing
        // file gives null.
        AppPersistentDataPathFileHelper.CreateLocalFile("backup/log", null);
        Assert.Empty(AppPersistentDataPathFileHelper.GetLocalFile("backup/log")!);
        Assert.Null(AppPersistentDataPathFileHelper.GetLocalFile("backup/none"));
    }

    [Fact]
    public void The_digest_of_a_missing_file_is_empty()
    {
        // An empty file has a digest of its own, so an empty text can only stand for a file that
        // was not read.
        Assert.Equal("", Md5Util.Md5SumFile(Path.Combine(shipped, "none")));
        File.WriteAllText(Path.Combine(shipped, "empty"), "");
        Assert.Equal("D41D8CD98F00B204E9800998ECF8427E", Md5Util.Md5SumFile(Path.Combine(shipped, "empty")));
    }

    static byte[] Deflate(byte[] content)
    {
        using var stored = new MemoryStream();
        // The inner `using` has to end before `ToArray`, because the last block is written on
        // disposal. `ToArray` still works on the closed memory stream.
        using (var deflate = new DeflateStream(stored, CompressionLevel.Fastest))
            deflate.Write(content);
        return stored.ToArray();
    }
}
