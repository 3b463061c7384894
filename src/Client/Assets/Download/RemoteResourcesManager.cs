using System.Collections;
using System.Globalization;
using Orvex.Assets;

/// <summary>
/// Content that isn't in the package: fetches its bundles from the content server when somebody asks, and checks them.
/// </summary>
public class RemoteResourcesManager : Singleton<RemoteResourcesManager>
{
    const int maxRetryCnt = 3;

    /// <summary>Raised when the lists have been read and <see cref="DownLoadWork"/> may run.</summary>
    public static Action? OnClientStartDownLoad;

    readonly RemoteCatalogue catalogue = new();
    readonly Dictionary<string, DownLoadRequest> _downloadRequest = [];
    readonly Dictionary<string, List<DownLoadRequest>> _abFileToRequset = [];
    readonly LinkedList<string> _filesToDownLoad = [];
    readonly Queue<string> _filesNeedDownLoad = [];
    string _downLoadServerAddr = "";
    string _OnLineFileListVersion = "1";
    bool exit;
    bool isWorking;
    int workRound;

    /// <summary>Whether additional content is fetched while nothing else is wanted.</summary>
    public bool enableAutoDownLoad { get; set; }

    /// <summary>Fetches the list of that version from the server; without an answer the last one counts.</summary>
    public void InitFileList(string downloadServerAddr, string onLineVersion)
    {
        catalogue.ReadRecord();
        _downLoadServerAddr = downloadServerAddr;
        _OnLineFileListVersion = onLineVersion;
        new WebRequest($"{downloadServerAddr}assets/{CPathManager.Instance.addFileList}")
        {
            Limit = GlobalConstants.GetHttpTimeOut(),
            ConnectLimit = GlobalConstants.GetHttpConnectionTimeOut(),
            OnAnswer = FileListCallBack,
        }.Send();
    }

    /// <summary>Goes on with the list that is already here.</summary>
    public void ReadLocalFileList(string downloadServerAddr)
    {
        catalogue.ReadRecord();
        _downLoadServerAddr = downloadServerAddr;
        Use(LastList());
    }

    /// <summary>The asset's name in its on-demand bundle; null for an asset of the package.</summary>
    public string? AssetNameToRemoteFile(string assetName) => catalogue.RemoteFileOf(assetName);

    /// <summary>Whether all bundles of an on-demand asset are here.</summary>
    public bool IsInLocal(string remoteFile) => catalogue.BundlesOf(remoteFile)?.TrueForAll(catalogue.HasCome) == true;

    /// <summary>Whether an asset, by its path in small letters and its extension, must be downloaded before it can be shown.</summary>
    public bool NeedDownLoad(string relativeAssetName) =>
        AssetNameToRemoteFile(relativeAssetName) is { } remoteFile && !IsInLocal(remoteFile);

    public bool NeedDownLoad(string name, AssetType type) => NeedDownLoad(AssetPathManager.GetAssetRelativePath(type, name));

    /// <summary>Asks for an on-demand asset that isn't here yet; null for any other.</summary>
    public DownLoadRequest? DownLoadFile(string relativeFile, string assetName, Type assetType, AssetLoadedEvents msg)
    {
        if (AssetNameToRemoteFile(assetName) is not { } remoteFile || catalogue.BundlesOf(remoteFile) is not { } bundles)
            return null;
        if (_downloadRequest.TryGetValue(remoteFile, out var request))
            return request;
        request = new()
        {
            m_assetName = assetName,
            m_relativeFile = relativeFile,
            m_remoteFile = remoteFile,
        };
        request.m_assetType = assetType;
        request.m_msg = msg;
        foreach (var bundle in bundles.Where(bundle => !catalogue.HasCome(bundle)))
        {
            request.m_fileToDownLoad.Add(bundle);
            _filesToDownLoad.AddFirst(bundle);
            if (!_abFileToRequset.TryGetValue(bundle, out var waiting))
                _abFileToRequset[bundle] = waiting = [];
            waiting.Add(request);
        }
        return _downloadRequest[remoteFile] = request;
    }

    public DownLoadRequest? DownLoadFile(string relativeFile, string ext, Type assetType)
    {
        var assetName = AssetBundleLoadUtility.RelativeFileToAssetName(AssetBundleLoadUtility.ToLower(relativeFile), ext);
        return NeedDownLoad(assetName) ? DownLoadFile(relativeFile, assetName, assetType, AssetLoadedEvents.none) : null;
    }

    /// <summary>The bundle of an on-demand asset.</summary>
    public string? AssetFileToRemoteFileAB(string assetFile) =>
        AssetNameToRemoteFile(assetFile) is not { } remoteFile ? null
        : remoteFile.LastIndexOf('.') is >= 0 and var point ? $"{remoteFile[..point]}.bundle"
        : remoteFile;

    public string? AssetFileToRemoteRelativeFile(string assetFile) =>
        AssetNameToRemoteFile(assetFile) is not { } remoteFile ? null
        : remoteFile.LastIndexOf('.') is >= 0 and var point ? remoteFile[..point]
        : remoteFile;

    public bool IsHDResource(string relativeFile) =>
        AssetNameToRemoteFile(relativeFile) is { } remoteFile && catalogue.IsHighDefinition(remoteFile);

    public bool IsAddResource(string relativeFile) =>
        AssetNameToRemoteFile(relativeFile) is { } remoteFile && !catalogue.IsHighDefinition(remoteFile);

    public bool SingleRemoteAbFileIsInLocal(string remoteFile) => catalogue.HasCome(remoteFile);

    /// <summary>Ends the download routine after the file it is at.</summary>
    public void Release() => exit = true;

    /// <summary>Forgets the lists; the next start of the version check reads them again.</summary>
    public void ClearData() => catalogue.Clear();

    /// <summary>
    /// Downloads what is wanted, one bundle at a time. A second routine waits for the first one's file and takes its place.
    /// </summary>
    public IEnumerator DownLoadWork()
    {
        var round = ++workRound;
        while (isWorking)
            yield return null;
        isWorking = true;
        try
        {
            while (!exit && round == workRound)
            {
                // While a new start has forgotten the list its bundles are dropped; the next list queues them again.
                if (
                    enableAutoDownLoad
                    && _filesToDownLoad.Count == 0
                    && _filesNeedDownLoad.TryDequeue(out var background)
                    && catalogue.DigestOf(background) != null
                )
                    _filesToDownLoad.AddLast(background);
                while (round == workRound && TakeNext() is { } bundle)
                    yield return DownloadBundle(bundle);
                yield return Wait.EndOfFrame;
            }
        }
        finally
        {
            isWorking = false;
        }
    }

    string? TakeNext()
    {
        while (_filesToDownLoad.First is { } first)
        {
            _filesToDownLoad.RemoveFirst();
            if (!catalogue.HasCome(first.Value))
                return first.Value;
        }
        return null;
    }

    IEnumerator DownloadBundle(string bundle)
    {
        var path = RemoteCatalogue.PathOf(bundle);
        var succeeded = false;
        var digest = catalogue.DigestOf(bundle);
        if (digest is null)
            LogHub.Error($"The list of additional content has no digest for {bundle}.");
        for (var retries = 0; digest is not null && !succeeded; retries++)
        {
            var task = DownloadManager.Instance.Download(_downLoadServerAddr + bundle, path);
            while (!task.IsDone)
                yield return null;
            if (task.state == DownloadState.Fail)
                break;
            succeeded = Md5Util.IsWhole(path, digest);
            if (succeeded)
                break;
            LogHub.Warning($"{path} MD5 is not match filelist， do download again");
            catalogue.Delete(bundle);
            if (retries < maxRetryCnt)
                continue;
            LogHub.Error($"{path} MD5 is not match filelist, over max retry times");
            break;
        }
        if (succeeded)
            catalogue.Record(bundle, digest!);
        Report(bundle, succeeded);
    }

    void Report(string bundle, bool succeeded)
    {
        if (!_abFileToRequset.Remove(bundle, out var waiting))
            return;
        for (var i = waiting.Count - 1; i >= 0; i--)
        {
            var request = waiting[i];
            if (request.isDone)
                continue;
            if (succeeded)
                request.m_fileToDownLoad.Remove(bundle);
            if (succeeded && request.m_fileToDownLoad.Count > 0)
                continue;
            request.m_state = succeeded ? DownloadState.Succeed : DownloadState.Fail;
            _downloadRequest.Remove(request.m_remoteFile);
        }
    }

    void FileListCallBack(WebRequest request)
    {
        if (request.State != WebState.Finished)
        {
            LogHub.Info("FileListCallBack--------------timeout");
            LogHub.Info($"Read FileList from local because net {request.State}");
            Use(LastList());
        }
        else if (request.StatusCode != 200)
        {
            LogHub.Info($"Read FileList from local because net {request.StatusCode}");
            Use(LastList());
        }
        else if (AdditionalFileList.Parse(request.Text) is { } list)
        {
            LogHub.Info("Read FileList from cdn");
            // Stored only now that it is known to be whole: it is read again at every start of this version.
            if (
                int.TryParse(_OnLineFileListVersion, CultureInfo.InvariantCulture, out var version)
                && CFileSytem.WriteAStringFile(CPathManager.Instance.addFileList, request.Text)
            )
            {
                GlobalConstants.FileListVersion = version;
                GameUpdateManager.SaveGameVersionConfig();
            }
            Use(list);
        }
        else
        {
            LogHub.Warning("The content server's list of additional content can't be read; the last one counts.");
            Use(LastList());
        }
    }

    /// <summary>The stored list, else the one of the package.</summary>
    static AdditionalFileList? LastList()
    {
        var paths = CPathManager.Instance;
        var stored = AdditionalFileList.Parse(CFileSytem.ReadAStringFileWithBackup(paths.addFileList, null));
        return stored ?? AdditionalFileList.Parse(CFileSytem.ReadAStringFile($"{paths.innerResourcesPath}/assets/{paths.addFileList}"));
    }

    void Use(AdditionalFileList? list)
    {
        if (list is not null)
            ReadFileListAdd(list);
        exit = false;
        EventHelper.Instance.Do(OnClientStartDownLoad);
    }

    void ReadFileListAdd(AdditionalFileList list)
    {
        catalogue.Add(list);
        foreach (var bundle in list.Blocks.SelectMany(static block => block._filelist))
            if (!catalogue.HasCome(bundle) && ContentNames.StaysIn(CPathManager.Instance.outerResourcesPath, bundle))
                _filesNeedDownLoad.Enqueue(bundle);
    }
}
