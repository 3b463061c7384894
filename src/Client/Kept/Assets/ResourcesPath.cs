/// <summary>The folders that the game reads and writes.</summary>
public static class ResourcesPath
{
    public const string PlatformKey = "Android";

    public static readonly string dataPath = AppContext.BaseDirectory;
    /// <summary>
    /// The slash at the end lets callers append a name directly.
    /// </summary>
    public static readonly string streamingAssetsPath = Folders.Shipped + "/";
    public static readonly string WritePath = Folders.Data + "/";
    public static readonly string LocalBasePath = Folders.Data + "/";
    /// <summary>
    /// Static fields are initialized from top to bottom, so LocalBasePath must stay above this
    /// line.
    /// </summary>
    public static readonly string LocalDataPath = LocalBasePath + "Data/";
    public static readonly string LocalTempPath = Folders.Cache + "/";

    static ResourcesPath()
    {
        // Runs after the field initializers, so the paths are set. Reading the constant
        // PlatformKey doesn't trigger it.
        LogHub.Info($"streamingAssetsPath:{streamingAssetsPath}");
        LogHub.Info($"LocalBasePath:{LocalBasePath}");
        LogHub.Info($"LocalDataPath:{LocalDataPath}");
        LogHub.Info($"LocalTempPath:{LocalTempPath}");
    }
}
