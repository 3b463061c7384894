/// <summary>File addresses of the game's folders.</summary>
public static class UtilityPath
{
    public static bool IsDebug;
    public static string AssetDirRootName = "GameAssets";
    public static string LanguageImageDirName = "_LanguageImage";

    // A Windows path begins with its drive, any other with a slash.
    static string Scheme => RunPlatformHelper.IsWindows() ? "file:///" : "file://";

    /// <summary>1 on an iPhone, 2 on Android, else 0.</summary>
    public static int Platform() =>
        RunPlatformHelper.IsIPhone() ? 1
        : RunPlatformHelper.IsAndroid() ? 2
        : 0;

    /// <summary>Where the files lie that came with the program.</summary>
    public static string GetInterPath() => $"{Scheme}{Folders.Shipped}/";

    /// <summary>Where the files lie that survive the program.</summary>
    public static string GetExterPath() => $"{Scheme}{Folders.Data}/";

    /// <summary>The path in a file address.</summary>
    public static string GetDir(string url) => url[Scheme.Length..];

    /// <summary>The folder of the pictures that differ by language, for a folder of pictures below GameAssets.</summary>
    public static string ConvertLanguageImageDir(string path)
    {
        var end = path.IndexOf(AssetDirRootName, StringComparison.Ordinal) + AssetDirRootName.Length;
        return path.Insert(end, "/" + LanguageImageDirName);
    }
}
