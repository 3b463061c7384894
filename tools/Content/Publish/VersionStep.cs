/*
 * Reads version.json and writes what depends on it: VersionData.txt for the package and
 * ClientSetting.xml for the content server, with GameConfig.json copied alongside. Both version
 * files are filled from the same record, so their numbers agree within a build. The record is also
 * shared, and ServerStep takes its paths and numbers from there. As this adds files to the
 * package, it has to run before PackageListStep lists them.
 */
using System.Text.Json;
using System.Xml.Linq;

namespace Kettlehelm.Content.Publish;

/// <summary>Writes the package's version file and configuration, and the version document of the content server.</summary>
public sealed class VersionStep : IContentStep
{
    public string Name => "versions";

    public void Run(ContentBuild build)
    {
        // Malformed JSON ends the step here with a SourceException that carries the line, before
        // anything is written.
        var version = VersionInfo.Read(build.Sources);
        build.Share(version);
        // The member names become the JSON names, and ServerStep looks up three of them in the
        // copy of a shipped package. Renaming one would break the comparison with packages that
        // are already out.
        build.Package.Write(
            "VersionData.txt",
            JsonSerializer.SerializeToUtf8Bytes(
                new
                {
                    version.GameVersion,
                    version.AssetVersion,
                    version.ExcelDataVersion,
                    version.FileListVersion,
                }
            )
        );

        // Copied byte for byte without being parsed, so a mistake in its JSON doesn't show in this
        // step.
        build.Package.Write("Resources/GameConfig.txt", File.ReadAllBytes(Path.Combine(build.Sources, "GameConfig.json")));

        // The app's server and assetServer are both 1, the id of the single server and the single
        // asset entry below, so these numbers have to change together.
        var document = new XElement(
            "setting",
            new XElement(
                "appMap",
                new XElement(
                    "app",
                    new XAttribute("id", 1),
                    new XAttribute("packageName", version.Package),
                    new XElement(
                        "version",
                        new XAttribute("vesionId", version.GameVersion),
                        new XAttribute("forceUpdate", false),
                        new XAttribute("updateUrl", version.StoreUrl),
                        new XAttribute("server", 1),
                        new XAttribute("assetServer", 1),
                        new XAttribute("assetVersion", version.AssetVersion),
                        new XAttribute("excelDataVersion", version.ExcelDataVersion),
                        new XAttribute("fileListVersion", version.FileListVersion)
                    )
                )
            ),
            new XElement(
                "servers",
                new XElement(
                    "server",
                    new XAttribute("id", 1),
                    new XAttribute("serverName", "local"),
                    new XAttribute("serverUrl", version.LobbyUrl),
                    new XAttribute("requestClientVersion", ""),
                    new XAttribute("noticeUrl", version.NoticeUrl)
                )
            ),
            new XElement(
                "assets",
                new XElement(
                    "asset",
                    new XAttribute("id", 1),
                    new XAttribute("serverName", "local"),
                    new XAttribute("url", version.ContentUrl),
                    new XAttribute("requestClientVersion", "")
                )
            )
        );
        build.Server.Write("ClientSetting.xml", document);
    }
}
