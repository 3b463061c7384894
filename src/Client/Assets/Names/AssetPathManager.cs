using System.Reflection;
using Orvex.Assets;

/// <summary>Knows folder and extension of every asset type.</summary>
public class AssetPathManager
{
    public static readonly AssetPathManager Instance = new();

    readonly Dictionary<LoadAssetMode, string> rootPathDictionary = new()
    {
        [LoadAssetMode.Editor] = "Assets/",
        [LoadAssetMode.Resource] = "",
        [LoadAssetMode.LocalAssetBundle] = Folders.Data + "/",
    };

    readonly Dictionary<AssetType, Dictionary<LoadAssetMode, string>> assetPathDictionary = [];
    readonly Dictionary<AssetType, string> assetTypeToRelativeDir = [];
    readonly Dictionary<AssetType, string> assetExtensionNameDictionary = [];

    public AssetPathManager()
    {
        if (RunPlatformHelper.IsIPhone() || RunPlatformHelper.IsEditor())
            rootPathDictionary[LoadAssetMode.PackageAssetBundle] = Folders.Shipped + "/";
        else if (RunPlatformHelper.IsAndroid())
            rootPathDictionary[LoadAssetMode.PackageAssetBundle] = $"{AppContext.BaseDirectory}!assets/";
        foreach (var type in Enum.GetValues<AssetType>())
            Add(type);
    }

    /// <summary>The path of a type's assets with {0} for the name; null for an unknown type.</summary>
    public string? GetRelativeDir(AssetType assetType) => assetTypeToRelativeDir.GetValueOrDefault(assetType);

    public string? GetAssetExtensionName(AssetType assetType) => assetExtensionNameDictionary.GetValueOrDefault(assetType);

    /// <summary>The path without its extension; the name keeps its capitals.</summary>
    public string GetRelativeFileWithoutExt(AssetType assetType, string assetName) =>
        string.Format(assetTypeToRelativeDir[assetType], assetName);

    /// <summary>The path in small letters with its extension.</summary>
    public static string GetAssetRelativePath(AssetType assetType, string fileName) =>
        AssetBundleLoadUtility.ToLower(Instance.GetRelativeFileWithoutExt(assetType, fileName)) + Instance.GetAssetExtensionName(assetType);

    /// <summary>The full path in a load mode, with {0} for the name; null where there is none.</summary>
    public string? GetAssetPath(AssetType assetType, LoadAssetMode mode) =>
        assetPathDictionary.GetValueOrDefault(assetType)?.GetValueOrDefault(mode);

    void Add(AssetType type)
    {
        if (typeof(AssetType).GetField(type.ToString())!.GetCustomAttribute<AssetTypeInfoAttribute>() is not { } info)
        {
            EventHelper.DoException($"资源类型{type}找不到对应属性");
            return;
        }
        var folder = AssetBundleLoadUtility.ToLower(info.AssetPath);
        assetPathDictionary[type] = rootPathDictionary.ToDictionary(
            static r => r.Key,
            r =>
                r.Key switch
                {
                    LoadAssetMode.Editor => r.Value + info.AssetPath + info.Extension,
                    LoadAssetMode.Resource => info.AssetPath,
                    _ => r.Value + folder,
                }
        );
        assetTypeToRelativeDir[type] = "assets/" + folder;
        assetExtensionNameDictionary[type] = info.Extension;
    }
}
