/*
 * Plays a whole update from disk to disk. The constructor builds a private package with version 1
 * and a content server that offers version 2; a test then starts the game, runs the update check
 * and starts the game again to see which version its content has. Each bundle holds only its
 * version number, so Content shows at a glance what is in use, such as "2 2 1 1". Starts share one
 * process but go through StartGame, which leaves the disk as it is, so a later start finds what an
 * earlier one has stored.
 */
using System.Text;
using Orvex;
using Orvex.Engine;
using Orvex.UI;

/// <summary>A player with version 1 of some assets and tables meets a content server with version 2.</summary>
public sealed class UpdateTests : ClientTest
{
    const string Bundles = "android/assetbundles/";
    const string Asset = "assets/gameassets/firstload/";
    /// <summary>
    /// Kept in sorted order, as one test compares it with a sorted folder listing.
    /// </summary>
    static readonly string[] names = ["a", "b", "c", "d"];

    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("update-test-");
    readonly TestServers servers;

    public UpdateTests()
    {
        var content = Path.Combine(folder.FullName, "content");
        // This creates the content folder as well, which has to exist before the link is put into
        // it.
        Directory.CreateDirectory(Server);
        Directory.CreateSymbolicLink(Path.Combine(content, "package"), Folders.Shipped);
        var config = File.ReadAllBytes($"{Folders.Shipped}/Resources/GameConfig.txt");
        // From here on the package is the private one. The link and the config above needed the
        // real folder, so they have to come first.
        Folders.Shipped = Path.Combine(folder.FullName, "shipped");
        Write($"{Folders.Shipped}/Resources/GameConfig.txt", config);
        foreach (var name in names)
            WriteBundle($"{Folders.Shipped}/gameassets/{Bundles}{Asset}{name}.bundle", name, 1);
        Write($"{Folders.Shipped}/gameassets/{Bundles}assetbundles", Manifest(1));
        Write(
            $"{Folders.Shipped}/VersionData.txt",
            """{"GameVersion":"1.0.0","AssetVersion":1,"ExcelDataVersion":1,"FileListVersion":1}"""u8.ToArray()
        );
        servers = new TestServers(content);
        // The offer contains the server's port, so the server has to exist before it is written.
        Offer(2);
    }

    string Server => Path.Combine(folder.FullName, "content", "server");

    public override void Dispose()
    {
        servers.Dispose();
        base.Dispose();
        // Deleting recursively removes the link to the real package, not what it points to.
        folder.Delete(recursive: true);
    }

    [Fact]
    public void New_content_is_found_fetched_and_used()
    {
        StartGame();
        Assert.Equal("1 1 1 1", Content());
        GameUpdateManager.StartCheckForceUpdate(1);
        RunUntil(static () => GlobalConstants.initializeState == InitializeState.UpdateComplete);
        Assert.Equal((2, 2), (GlobalConstants.AssetVersion, GlobalConstants.ExcelDataVersion));
        Assert.Equal("table 2", File.ReadAllText($"{Folders.Data}/android/exceldata/Hero.bytes"));
        // The counter includes one file besides the four bundles.
        Assert.Equal((4, 1f), (ResourcesUpdateManager.Instance.DownloadedCount - 1, ResourcesUpdateManager.Instance.DownloadSizeProgress));
        StartGame();
        Assert.Equal("2 2 2 2", Content());

        // What the server takes back falls back to the package.
        Offer(3, "a", "b");
        GameUpdateManager.StartCheckForceUpdate(1);
        RunUntil(static () => GlobalConstants.AssetVersion == 3 && GlobalConstants.ExcelDataVersion == 3);
        StartGame();
        Assert.Equal("3 3 1 1", Content());

        // A new build of the game has newer ones, also when nobody has raised its version.
        Write(PackagedPatch.FilePath, "signed anew"u8.ToArray());
        StartGame();
        Assert.Equal("1 1 1 1", Content());
    }

    [Fact]
    public void A_version_that_is_let_in_again_fetches_its_downloads_anew()
    {
        const string Dialog = "assets/gameassets/gameuiprefab/window_dialog/window_dialog";
        var template = new BundleFile();
        // The dialog needs a template with this button, since the test has to click it later. The
        // other tests have none.
        template.Add(Dialog + ".prefab", """<object><Window_Dialog/><object name="GameButton_Notarize"/></object>"""u8.ToArray());
        Write($"{Folders.Shipped}/gameassets/{Bundles}{Dialog}.bundle", template.ToBytes());
        StartGame();
        GameUpdateManager.StartCheckForceUpdate(1);
        RunUntil(static () => GlobalConstants.initializeState == InitializeState.UpdateComplete);

        StartGame();
        var versions = $"{Server}/ClientSetting.xml";
        var open = File.ReadAllText(versions);
        File.WriteAllText(versions, open.Replace("forceUpdate=\"false\"", "forceUpdate=\"true\""));
        GameUpdateManager.StartCheckForceUpdate(1);
        RunUntil(static () => TipManager.IsDialogBinding);
        // The settings are opened again before the click, because the click alone sets off the
        // next check; no other call starts it.
        File.WriteAllText(versions, open);
        var button = SceneObject.Find("GameButton_Notarize")!;
        UIEventListener.Get(button).onClick!(button);
        RunUntil(static () => GlobalConstants.initializeState == InitializeState.UpdateComplete);
        StartGame();
        Assert.Equal("2 2 2 2", Content());
    }

    [Fact]
    public void Killed_at_any_moment_the_game_has_all_of_the_old_content_or_all_of_the_new()
    {
        // The fixed seed makes the same rounds come in each run, so a failure can be repeated.
        var chance = new Random(7);
        var seen = new Dictionary<string, int>();
        for (var round = 0; round < 100; round++)
        {
            Directory.Delete(Folders.Data, recursive: true);
            Directory.CreateDirectory(Folders.Data);
            StartGame();
            GameUpdateManager.StartCheckForceUpdate(1);
            // So many files come, the last number stands for all, and then some frames pass.
            var files = chance.Next(0, names.Length + 3);
            var frames = chance.Next(0, 10);
            RunUntil(() =>
                ResourcesUpdateManager.Instance.DownloadedCount >= files && --frames < 0
                || GlobalConstants.initializeState == InitializeState.UpdateComplete
            );

            // Starting anew in the middle of the update stands for the kill: what was in memory is
            // gone, and only the disk counts.
            StartGame();
            var found = Content();
            seen[found] = seen.GetValueOrDefault(found) + 1;
            // Whatever state the kill has left behind, the next update has to get through from
            // there.
            GameUpdateManager.StartCheckForceUpdate(1);
            RunUntil(static () => GlobalConstants.initializeState == InitializeState.UpdateComplete);
            StartGame();
            Assert.Equal("2 2 2 2", Content());
        }
        // A mixture such as "2 1 1 1" would be a third key. Both pure results have to occur as
        // well, or the kills would have hit only one side of the commit.
        Assert.Equal(["1 1 1 1", "2 2 2 2"], seen.Keys.Order());
    }

    [Fact]
    public void A_commit_that_was_interrupted_anywhere_is_finished_at_the_next_start()
    {
        // From 0 files moved to all 4, where only the clearing up is left to do.
        for (var moved = 0; moved <= names.Length; moved++)
        {
            var waiting = $"{Folders.Data}/{moved}/new";
            var target = $"{Folders.Data}/{moved}/used";
            var record = $"{Folders.Data}/{moved}/record.xml";
            foreach (var name in names)
                Write($"{waiting}/{name}", "new"u8.ToArray());
            Write($"{target}/old", "old"u8.ToArray());
            // The ready file says that the download was complete. It holds the new record and the
            // files to remove, one of them in a folder that doesn't exist, which must not stop the
            // commit.
            Write(
                waiting + ".ready",
                """<ready><FileList><file filename="a"/></FileList><gone><file filename="old"/><file filename="lost/folder/old"/></gone></ready>"""u8.ToArray()
            );
            // Does by hand the part of the commit that was done before the interruption.
            foreach (var name in names.Take(moved))
                File.Move($"{waiting}/{name}", $"{target}/{name}");

            new StagedFiles(waiting, target, record).FinishCommit();
            // All new files are there whoever moved them, and the old one is gone.
            Assert.Equal(names, Directory.GetFiles(target).Select(Path.GetFileName).Order());
            Assert.Contains("filename=\"a\"", File.ReadAllText(record));
            Assert.False(File.Exists(waiting + ".ready") || Directory.Exists(waiting));
        }
    }

    [Fact]
    public void A_lying_server_changes_nothing()
    {
        StartGame();
        // A login page instead of the list, and not well-formed either, as its html element is
        // never closed.
        File.WriteAllText($"{Server}/zombie/1.0.0/{Bundles}assets/filelist_inner.xml", """<html><body>Please log in</body>""");
        GameUpdateManager.StartCheckForceUpdate(1);
        // The dialog has no template here, which is an error of its own.
        RunUntil(() => TakeErrors().Exists(static e => e.Contains("Window_Dialog")));
        StartGame();
        Assert.Equal("1 1 1 1", Content());

        // A path that leads out of the content folder is skipped, the rest is taken.
        Offer(2);
        var list = $"{Server}/zombie/1.0.0/{Bundles}assets/filelist_inner.xml";
        File.WriteAllText(list, File.ReadAllText(list).Replace("<files>", """<files><file file="../../../outside" md5="00" size="1"/>"""));
        GameUpdateManager.StartCheckForceUpdate(1);
        RunUntil(static () => GlobalConstants.initializeState == InitializeState.UpdateComplete);
        StartGame();
        Assert.Equal("2 2 2 2", Content());
    }

    /// <summary>What a new process does before anything shows.</summary>
    void StartGame()
    {
        // Only what is in memory starts anew. Files in the data folder stay, which is how a test
        // sees the effect of an earlier update.
        StartAnew();
        new SceneObject("SDKManager").AddComponent<SDKManager>();
        GlobalConstants.GameUpdateUrl = $"http://127.0.0.1:{servers.ContentPort}/ClientSetting.xml";
        Stage.OpenBundles();
        GameUpdateManager.ReadGameVersionConfig();
    }

    static string Content() =>
        string.Join(
            ' ',
            names.Select(static n => AssetManager.Instance.LoadOneAssetItemWithPathAndExt<TextAsset>(Asset + n, ".txt")?.Text)
        );

    static void RunUntil(Func<bool> done) =>
        Patience.Until(
            done,
            static () =>
            {
                EngineLoop.Step(0.05f);
                DownloadManager.Instance.Update();
            },
            pause: 0
        );

    /// <summary>Puts a version on the server; only some bundles if they are named.</summary>
    void Offer(int version, params string[] only)
    {
        var bundleRoot = $"{Server}/zombie/1.0.0/{Bundles}";
        // ToArray makes the bundles be written here and once; the lazy query would write them only
        // when the list is built. Bundles that are not named stay on the server as they were.
        var files = (only.Length > 0 ? only : names).Select(n => WriteBundle($"{bundleRoot}{Asset}{n}.bundle", n, version)).ToArray();
        Write($"{bundleRoot}assetbundles", Manifest(version));
        Write($"{bundleRoot}assets/filelist_inner.xml", FileList(files.Select(static f => (f.Name, f.Bytes))));
        var table = Encoding.UTF8.GetBytes($"table {version}");
        Write($"{Server}/zombie/exceldata/1.0.0/android/exceldata/Hero.bytes", table);
        // Tables have a list and a folder of their own, and their names are relative to that
        // folder.
        Write($"{Server}/zombie/exceldata/1.0.0/android/filelist_config.xml", FileList([("Hero.bytes", table)]));
        var address = $"http://127.0.0.1:{servers.ContentPort}/zombie/";
        Write(
            $"{Server}/ClientSetting.xml",
            Encoding.UTF8.GetBytes(
                $"""
                <?xml version="1.0"?>
                <setting>
                  <appMap><app id="1" packageName="net.kettlehelm.game"><version vesionId="1.0.0" forceUpdate="false" updateUrl="" server="1" assetServer="1"
                    assetVersion="{version}" excelDataVersion="{version}" fileListVersion="1"/></app></appMap>
                  <assets><asset id="1" serverName="" url="{address}" requestClientVersion=""/></assets>
                </setting>
                """
            )
        );
    }

    /// <summary>
    /// Sum and size are taken from the very bytes that are served, so they fit. Names go in
    /// unescaped and must not contain characters that mean something in XML.
    /// </summary>
    static byte[] FileList(IEnumerable<(string Name, byte[] Bytes)> files) =>
        Encoding.UTF8.GetBytes(
            $"<FileList><files>{string.Concat(files.Select(static f => $"""<file file="{f.Name}" md5="{Convert.ToHexString(System.Security.Cryptography.MD5.HashData(f.Bytes))}" size="{f.Bytes.Length}"/>"""))}</files></FileList>"
        );

    /// <summary>
    /// The version is part of the only bundle name, so the manifests of two versions differ in
    /// their bytes. No dependencies are listed.
    /// </summary>
    static byte[] Manifest(int version)
    {
        var file = new BundleFile();
        file.Add("AssetBundleManifest", new BundleManifest(new Dictionary<string, string[]> { [$"version {version}"] = [] }).ToBytes());
        return file.ToBytes();
    }

    /// <summary>
    /// Returns the name relative to the bundle folder, as the file list needs it, and the same
    /// content that was written.
    /// </summary>
    static (string Name, byte[] Bytes) WriteBundle(string path, string name, int version)
    {
        var file = new BundleFile();
        file.Add($"{Asset}{name}.txt", Encoding.UTF8.GetBytes($"{version}"));
        Write(path, file.ToBytes());
        return ($"{Asset}{name}.bundle", file.ToBytes());
    }

    static void Write(string path, byte[] bytes)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllBytes(path, bytes);
    }
}
