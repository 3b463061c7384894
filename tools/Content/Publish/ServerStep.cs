/*
 * Writes to the content server those bundles and tables of the build whose bytes differ from the
 * shipped package, each group with an XML list of digests and sizes. It looks only at what the
 * package has recorded as written, so it runs after the steps that fill it, and after VersionStep,
 * which shares the version. Changed picks the files, HideOldParts adds empty table parts, and
 * Publish writes both files and list. With a shipped package, CheckNumbers then reports version
 * numbers that should have been raised.
 */
using System.Security.Cryptography;
using System.Text.Json;
using System.Xml.Linq;
using Kettlehelm.Content.Bundles;
using Kettlehelm.Content.Tables;

namespace Kettlehelm.Content.Publish;

/// <summary>
/// Offers on the content server what differs from the package that players have. Their games compare the lists with
/// their own record of downloads, so a full list would make every new player download everything.
/// </summary>
/// <param name="shipped">The folder of that package; the package of this build when there is none.</param>
public sealed class ServerStep(string? shipped) : IContentStep
{
    const string Bundles = "gameassets/android/assetbundles/";
    const string Manifest = "assetbundles";
    const string OnDemandList = "assets/filelist_add.xml";
    const string TableFolder = "exceldata/";

    public string Name => "content server";

    public void Run(ContentBuild build)
    {
        var version = build.Shared<VersionInfo>();
        var bundleRoot = $"zombie/{version.GameVersion}/android/assetbundles/";
        var tableRoot = $"zombie/exceldata/{version.GameVersion}/android/";

        // The on-demand list is taken out before Publish, so that it doesn't appear in
        // filelist_inner.xml. Whether it was there is kept, as it decides about FileListVersion.
        var bundles = Changed(build, Bundles);
        var newOnDemand = bundles.Remove(OnDemandList);
        Publish(build, bundleRoot, bundles, bundleRoot + "assets/filelist_inner.xml");
        // Copied whether it changed or not, and the on-demand bundles below are likewise written
        // without an entry in filelist_inner.xml.
        Copy(build, Bundles + OnDemandList, bundleRoot + OnDemandList);
        foreach (var (name, data) in build.Shared<OnDemandContent>().Bundles)
            build.Server.Write(bundleRoot + name, data);
        // A changed manifest was already written by Publish; an unchanged one is put on the server
        // too, but stays out of the list.
        if (!bundles.ContainsKey(Manifest))
            Copy(build, Bundles + Manifest, bundleRoot + Manifest);

        var tables = Changed(build, TableFolder);
        // Must come before Publish, which lists what this adds, and before the count below, so
        // that a table which only lost parts also calls for a new ExcelDataVersion.
        HideOldParts(build, tables);
        Publish(build, tableRoot + TableFolder, tables, tableRoot + "filelist_config.xml");

        if (shipped != null)
            CheckNumbers(build, version, bundles.Count > 0, tables.Count > 0, newOnDemand);
    }

    /// <summary>
    /// Keys are names below the folder: "exceldata/Item.bytes" becomes "Item.bytes". A file that
    /// the old package lacks counts as changed; one that only the old package has doesn't show up
    /// here.
    /// </summary>
    Dictionary<string, byte[]> Changed(ContentBuild build, string folder)
    {
        var changed = new Dictionary<string, byte[]>();
        foreach (var name in build.Package.Written.Where(name => name.StartsWith(folder, StringComparison.Ordinal)))
        {
            var data = build.Package.Read(name);
            // Without a shipped package the build is compared with its own folder, rather than
            // everything being taken as new.
            var old = Path.Combine(shipped ?? build.Package.FullPath, name);
            if (!File.Exists(old) || !File.ReadAllBytes(old).AsSpan().SequenceEqual(data))
                changed[name[folder.Length..]] = data;
        }
        return changed;
    }

    /// <summary>The game would go on from the last new part of a table into an old one of its package.</summary>
    void HideOldParts(ContentBuild build, Dictionary<string, byte[]> tables)
    {
        if (shipped == null)
            return;
        HashSet<string> written = [.. build.Package.Written];
        foreach (var path in Directory.GetFiles(Path.Combine(shipped, TableFolder), "*.bytes"))
        {
            var name = Path.GetFileName(path);
            var part = Path.GetFileNameWithoutExtension(name);
            // With a shipped "Item3.bytes" that this build no longer writes, part is "Item3" and
            // table is "Item", so an empty "Item3" with the columns of today's Item goes out. A
            // name without digits at its end is no later part and is left alone.
            var table = part.TrimEnd("0123456789".ToCharArray());
            if (!written.Contains(TableFolder + name) && table != part)
                tables[name] = TableWriter.WriteEmptyPart(part, build.Shared<TableSet>()[table].Header.Columns.Count);
        }
    }

    static void Publish(ContentBuild build, string folder, Dictionary<string, byte[]> files, string list)
    {
        foreach (var (name, data) in files)
            build.Server.Write(folder + name, data);
        // Sorted by ordinal comparison, so that the same files give the same list in whatever
        // order they were written. Digest and size are taken from the very bytes that went to the
        // server, and with no files an empty list is still written.
        var entries = files
            .OrderBy(file => file.Key, StringComparer.Ordinal)
            .Select(file => new XElement(
                "file",
                new XAttribute("file", file.Key),
                new XAttribute("md5", Convert.ToHexString(MD5.HashData(file.Value))),
                new XAttribute("size", file.Value.Length)
            ));
        build.Server.Write(list, new XElement("FileList", new XElement("files", entries)));
    }

    /// <summary>
    /// Does nothing when this build didn't write the file.
    /// </summary>
    static void Copy(ContentBuild build, string from, string to)
    {
        if (build.Package.Written.Contains(from))
            build.Server.Write(to, build.Package.Read(from));
    }

    void CheckNumbers(ContentBuild build, VersionInfo version, bool newBundles, bool newTables, bool newOnDemand)
    {
        using var old = JsonDocument.Parse(File.ReadAllText(Path.Combine(shipped!, "VersionData.txt")));
        Check("AssetVersion", version.AssetVersion, newBundles);
        Check("ExcelDataVersion", version.ExcelDataVersion, newTables);
        // Games that keep the old list would refuse the new bundles, whose digests it doesn't have.
        Check("FileListVersion", version.FileListVersion, newOnDemand);

        // A number is wrong only if its content changed while it stayed the same: 7 shipped and 7
        // now with a changed table is reported, 7 and 8 isn't, nor is 7 and 7 with nothing
        // changed.
        void Check(string number, int current, bool changed)
        {
            if (changed && old.RootElement.GetProperty(number).GetInt32() == current)
                build.Problems.Add(VersionInfo.FileName, 0, $"raise {number}: players with version {current} would not get what changed");
        }
    }
}
