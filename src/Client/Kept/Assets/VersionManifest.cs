/// <summary>The files of a version with their sizes and checksums, for tools. Updates go by the server's file list.</summary>
public class VersionManifest
{
    public List<AssetVersionData> FilesData = [];
}

public class AssetVersionData
{
    public string FilePath = "";
    public long FileSize;
    public string FileMD5 = "";
}

/// <summary>The version that a <see cref="VersionManifest"/> describes.</summary>
public class GameVersionConfig
{
    public string ClientVersion = "1.0.9.1";
    public string AssetVersion = "1.0";
}
