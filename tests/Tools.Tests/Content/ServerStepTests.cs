/*
 * Tests what ServerStep offers for download after a first release and after an update. Publish
 * runs three steps in order: Files writes package files of one byte each and shares what the
 * server step needs, then come VersionStep and ServerStep. An update is given the package folder
 * of the earlier build, a first release null. The tests then read the XML lists and the files back
 * from the build's server.
 */
using System.Xml.Linq;
using Kettlehelm.Content.Build;
using Kettlehelm.Content.Bundles;
using Kettlehelm.Content.Publish;
using Kettlehelm.Content.Tables;
using Kettlehelm.Generators;

namespace Kettlehelm.Tests;

public sealed class ServerStepTests : IDisposable
{
    /// <summary>
    /// The 1.0.0 in both paths is the GameVersion that WriteVersions writes, so they must change
    /// together.
    /// </summary>
    const string Tables = "zombie/exceldata/1.0.0/android/";
    const string Bundles = "zombie/1.0.0/android/assetbundles/";
    readonly ContentFolder folder = new();

    /// <summary>
    /// Tests start with version 1; one that publishes a proper update writes the higher numbers
    /// itself before its second Publish.
    /// </summary>
    public ServerStepTests()
    {
        folder.Write("GameConfig.json", "{}");
        WriteVersions(1);
    }

    public void Dispose() => folder.Dispose();

    [Fact]
    public void Nothing_is_offered_of_what_everybody_has()
    {
        var first = Publish(null, ("exceldata/Hero.bytes", 1), ("gameassets/android/assetbundles/heroes", 1));

        Assert.Empty(Listed(first, Tables + "filelist_config.xml"));
        Assert.Empty(Listed(first, Bundles + "assets/filelist_inner.xml"));
        // What comes on demand is there for all, and part of no update.
        Assert.Equal([7], first.Server.Read(Bundles + "far"));
    }

    [Fact]
    public void A_slip_in_the_versions_is_told_with_its_line()
    {
        // The semicolon makes the JSON unreadable. Single also demands that the two steps together
        // report this just once.
        var line = folder.Change("version.json", ":", ";");
        Assert.StartsWith($"version.json({line}): ", Assert.Single(folder.Problems(folder.Run(new VersionStep(), new ServerStep(null)))));
    }

    [Fact]
    public void An_update_lists_what_changed_and_hides_parts_that_are_gone()
    {
        var first = Publish(
            null,
            ("exceldata/Hero.bytes", 1),
            ("exceldata/Monster.bytes", 1),
            ("exceldata/Monster1.bytes", 1),
            ("gameassets/android/assetbundles/heroes", 1),
            ("gameassets/android/assetbundles/maps", 1)
        );
        // Without higher numbers the update would be refused, as the next test shows.
        WriteVersions(2);

        // Against the first release, Monster and heroes have new content, Monster1 is missing, and
        // Hero and maps are the same, so only the first three may be listed.
        var update = Publish(
            first.Package.FullPath,
            ("exceldata/Hero.bytes", 1),
            ("exceldata/Monster.bytes", 2),
            ("gameassets/android/assetbundles/heroes", 2),
            ("gameassets/android/assetbundles/maps", 1)
        );

        Assert.Empty(folder.Problems(update));
        Assert.Equal(["Monster.bytes", "Monster1.bytes"], Listed(update, Tables + "filelist_config.xml"));
        // Players still hold the old Monster1, so the server must offer an empty part in its
        // place.
        Assert.Equal(TableWriter.WriteEmptyPart("Monster1", 1), update.Server.Read(Tables + "exceldata/Monster1.bytes"));
        Assert.Equal(["heroes"], Listed(update, Bundles + "assets/filelist_inner.xml"));
        Assert.Equal([2], update.Server.Read(Bundles + "heroes"));
    }

    [Fact]
    public void An_update_needs_new_numbers()
    {
        const string OnDemand = "gameassets/android/assetbundles/assets/filelist_add.xml";
        // The versions stay at 1 for both releases while a table and the on-demand list change, so
        // each of the two needs a complaint about its own number.
        var first = Publish(null, ("exceldata/Hero.bytes", 1), (OnDemand, 1));

        var update = Publish(first.Package.FullPath, ("exceldata/Hero.bytes", 2), (OnDemand, 2));

        Assert.Equal(
            [
                "version.json(1): raise ExcelDataVersion: players with version 1 would not get what changed",
                "version.json(1): raise FileListVersion: players with version 1 would not get what changed",
            ],
            folder.Problems(update)
        );
    }

    /// <summary>
    /// The text is a single line, which is why problems are expected in version.json(1).
    /// FileListVersion stays 1 whatever number is passed.
    /// </summary>
    void WriteVersions(int number) =>
        folder.Write(
            "version.json",
            $$"""
            { "GameVersion": "1.0.0", "AssetVersion": {{number}}, "ExcelDataVersion": {{number}}, "FileListVersion": 1, "Package": "", "StoreUrl": "", "LobbyUrl": "", "NoticeUrl": "", "ContentUrl": "" }
            """
        );

    ContentBuild Publish(string? shipped, params (string Name, byte Content)[] files) =>
        folder.Run(new Files(files), new VersionStep(), new ServerStep(shipped));

    static string[] Listed(ContentBuild build, string list) =>
        [
            .. XElement
                .Parse(System.Text.Encoding.UTF8.GetString(build.Server.Read(list)))
                .Descendants("file")
                .Select(file => file.Attribute("file")!.Value),
        ];

    /// <summary>
    /// Stands in for the steps that fill the package; it must run first, since what it shares is
    /// used by the later ones.
    /// </summary>
    sealed class Files((string Name, byte Content)[] files) : IContentStep
    {
        public string Name => "files";

        public void Run(ContentBuild build)
        {
            foreach (var (name, content) in files)
                build.Package.Write(name, [content]);
            var onDemand = new OnDemandContent(build.Sources);
            onDemand.Add("far", [7]);
            build.Share(onDemand);
            build.Share(new TableSet([new Table(TableHeader.Parse("Monster", "sn:int", ""), "Monster.tsv")]));
        }
    }
}
