using System.Text.Json.Serialization;

namespace Orvex.Assets;

/// <summary>The record of a downloaded file, by its address.</summary>
public class CacheFileInfo
{
    [JsonPropertyOrder(1)]
    public string FileName { get; set; } = "";

    [JsonPropertyOrder(2)]
    public string ExtensionName { get; set; } = "";

    /// <summary>The file's name in the cache folder.</summary>
    [JsonPropertyOrder(3)]
    public string FilePath { get; set; } = "";

    [JsonPropertyOrder(4)]
    public string DownloadHttp { get; set; } = "";

    [JsonPropertyOrder(5)]
    public long Size { get; set; }

    /// <summary>It didn't come, or couldn't be written.</summary>
    [JsonPropertyOrder(6)]
    public bool IsDamage { get; set; }

    public static CacheFileInfo Of(string address, long size, bool isDamage)
    {
        var name = address.Split('?', '#')[0].Split('/')[^1];
        return new()
        {
            FileName = System.IO.Path.GetFileNameWithoutExtension(name),
            ExtensionName = System.IO.Path.GetExtension(name),
            FilePath = name,
            DownloadHttp = address,
            Size = size,
            IsDamage = isDamage,
        };
    }
}

/// <summary>What this run of the game knows of an address.</summary>
public class CacheFileItem(CacheFileInfo info)
{
    public CacheFileInfo FileInfo = info;
    public bool IsCheckedFile;

    /// <summary>Its object was prepared in this run, or can't be.</summary>
    public bool IsFillAsset;
    public EngineObject? TargetObj;
}

public enum CacheAssetType
{
    Texture = 0,
}
