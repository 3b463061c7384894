/// <summary>Keeps the bundles up to date.</summary>
public class ResourcesUpdateManager : HotUpdateManagerBase<ResourcesUpdateManager>
{
    protected override string ContentFolder => CPathManager.Instance.outerResourcesPath;

    /// <summary>Without the new manifest, new bundles would open without what they need.</summary>
    protected override string AlwaysWanted => CPathManager.Instance.assetbundlesManifest;

    string Server => $"{_downLoadServerAddr}{GlobalConstants.ClientVersion}/{CPathManager.Instance.assetRootDir}/";

    protected override string DownloadUrl(string file) => Server + file;

    protected override string RemoteFileListUrl() => $"{Server}assets/{CPathManager.Instance.innerFileList}";

    protected override string UpdateToLocalFileListPath() => CPathManager.Instance.updateInnerFileList;
}
