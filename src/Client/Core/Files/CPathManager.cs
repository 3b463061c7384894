/// <summary>Where the game's files lie. The paths are there once <see cref="InitPath"/> has run.</summary>
public class CPathManager : Singleton<CPathManager>
{
    /// <summary>The bundles that came with the program.</summary>
    public string innerResourcesPath = null!;

    /// <summary>The downloaded bundles.</summary>
    public string outerResourcesPath = null!;

    /// <summary>What survives the program.</summary>
    public string persistentDataPath = null!;

    /// <summary>The downloaded content, below <see cref="persistentDataPath"/>.</summary>
    public string outerRootDir = null!;

    /// <summary>The content that came with the program.</summary>
    public string innerRootDir = null!;

    /// <summary>The bundles' folder on the content server.</summary>
    public string assetRootDir = null!;

    /// <summary>The list of files that are loaded when they are needed.</summary>
    public string addFileList = "filelist_add.xml";

    /// <summary>The record of downloaded bundles: a name, then its full path.</summary>
    public string localFileList = "local_filelist.xml";

    public string assetbundlesManifest = "assetbundles";

    /// <summary>The server's list of bundles.</summary>
    public string innerFileList = "filelist_inner.xml";

    /// <summary>The server's list of tables.</summary>
    public string configFileList = "filelist_config.xml";

    /// <summary>The record of updated bundles: a name, then its full path.</summary>
    public string updateInnerFileList = "filelist_update_inner.xml";

    /// <summary>The record of updated tables: a name, then its full path.</summary>
    public string updateConfigFileList = "filelist_update_config.xml";

    /// <summary>The tables' folder on the content server.</summary>
    public string remoteConfigRootDir = "exceldata";

    /// <summary>The tables' folder below both roots.</summary>
    public string configSaveDir = "exceldata";

    /// <summary>Sets the paths. The argument changes nothing: downloads always lie below the game's own data folder.</summary>
    public void InitPath(string? outterRootDir)
    {
        var platform = RunPlatformHelper.Platfrom();
        persistentDataPath = Folders.Data;
        outerRootDir = $"{persistentDataPath}/{platform}";
        localFileList = InOuterRoot(localFileList);
        updateInnerFileList = InOuterRoot(updateInnerFileList);
        updateConfigFileList = InOuterRoot(updateConfigFileList);
        innerRootDir = Folders.Shipped;
        innerResourcesPath = $"{innerRootDir}/gameassets/{platform}/assetbundles";
        outerResourcesPath = $"{outerRootDir}/assetbundles";
        assetRootDir = $"{platform}/assetbundles";
        LogHub.Info($"OuterPath {outerResourcesPath}, innerPath {innerResourcesPath}");
    }

    // By name alone, so that a second call gives the same path.
    string InOuterRoot(string file) => $"{outerRootDir}/{System.IO.Path.GetFileName(file)}";
}
