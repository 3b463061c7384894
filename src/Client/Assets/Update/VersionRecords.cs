using System.Text.Json.Serialization;

/// <summary>The versions of the installed game and of the content on the device.</summary>
public class VersionData
{
    [JsonPropertyOrder(1)]
    public string? GameVersion { get; set; }

    [JsonPropertyOrder(2)]
    public int AssetVersion { get; set; }

    [JsonPropertyOrder(3)]
    public int ExcelDataVersion { get; set; }

    [JsonPropertyOrder(4)]
    public int FileListVersion { get; set; }

    /// <summary>The build that has downloaded the content. The package has none.</summary>
    [JsonPropertyOrder(5)]
    public string? Build { get; set; }
}

/// <summary>A program in the version document.</summary>
public class AppVo
{
    public string id = "";
    public string packageName = "";
    public List<VersionVo> versions = [];
}

/// <summary>A version of a program: which servers it uses, and which content it must have.</summary>
public class VersionVo
{
    public string vesionId = "";
    public string forceUpdate = "";
    public string updateUrl = "";
    public string server = "";
    public string assetServer = "";
    public string assetVersion = "";
    public string excelDataVersion = "";
    public string fileListVersion = "";
}

public class LobbyServer
{
    public string id = "";
    public string serverName = "";
    public string serverUrl = "";
    public string requestClientVersion = "";
    public string noticeUrl = "";
}

public class AssetServer
{
    public string id = "";
    public string serverName = "";
    public string url = "";
    public string requestClientVersion = "";
}
