using System.Text.Json;

namespace Kettlehelm.Content.Publish;

/// <summary>The file content/version.json: which version is built, and where its servers are.</summary>
/// <param name="GameVersion">The version of the program.</param>
/// <param name="AssetVersion">Raised whenever published bundles change.</param>
/// <param name="ExcelDataVersion">Raised whenever published tables change.</param>
/// <param name="FileListVersion">Raised whenever content to be fetched on demand changes.</param>
/// <param name="Package">The identifier by which the program names itself.</param>
public sealed record VersionInfo(
    string GameVersion,
    int AssetVersion,
    int ExcelDataVersion,
    int FileListVersion,
    string Package,
    string StoreUrl,
    string LobbyUrl,
    string NoticeUrl,
    string ContentUrl
)
{
    public const string FileName = "version.json";

    public static VersionInfo Read(string sources)
    {
        var file = Path.Combine(sources, FileName);
        try
        {
            return JsonSerializer.Deserialize<VersionInfo>(File.ReadAllBytes(file))!;
        }
        catch (JsonException e)
        {
            throw new SourceException(file, (int)(e.LineNumber ?? 0) + 1, e.Message);
        }
    }
}
