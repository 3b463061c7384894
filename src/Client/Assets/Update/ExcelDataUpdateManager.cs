/// <summary>Keeps the tables up to date.</summary>
public class ExcelDataUpdateManager : HotUpdateManagerBase<ExcelDataUpdateManager>
{
    /// <summary>
    /// Finished downloads are moved here together, and listed names that would lead out of this
    /// folder are skipped.
    /// </summary>
    protected override string ContentFolder => $"{CPathManager.Instance.outerRootDir}/{CPathManager.Instance.configSaveDir}";

    /// <summary>
    /// StartUpdate fills in the server address, so this is complete only once an update has begun.
    /// </summary>
    string Server =>
        $"{_downLoadServerAddr}{CPathManager.Instance.remoteConfigRootDir}/{GlobalConstants.ClientVersion}/{RunPlatformHelper.Platfrom()}/";

    protected override string DownloadUrl(string file) => $"{Server}{CPathManager.Instance.configSaveDir}/{file}";

    protected override string RemoteFileListUrl() => Server + CPathManager.Instance.configFileList;

    /// <summary>
    /// The staging folder's path is this one with ".files" added.
    /// </summary>
    protected override string UpdateToLocalFileListPath() => CPathManager.Instance.updateConfigFileList;
}
