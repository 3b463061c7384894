using System.Collections;
using System.Globalization;
using System.Xml.Linq;

/// <summary>
/// Brings one kind of content to the state of the content server, file by file. New files are collected beside the old ones and take
/// their place together at the end: whenever the program is killed, the next start has the old content whole or the new.
/// </summary>
public abstract class HotUpdateManagerBase<T>
    where T : HotUpdateManagerBase<T>, new()
{
    const int MostPasses = 3;
    const int MostListErrors = 3;

    /// <summary>Seconds before the failed files of a pass are tried again.</summary>
    const float RetryPause = 2;

    static T? instance;

    readonly Dictionary<string, ServerFile> serverFiles = [];
    readonly Dictionary<string, string> _updateInnerABFileToMd5 = [];
    readonly List<string> downloadList = [];
    readonly List<string> downloadFailList = [];
    protected string _downLoadServerAddr = "";
    Action? updateCompleteCallback;
    int xmlConnectErrorTimes;
    int downloadSumCount;
    int downloadedCount;
    long downloadSumSize;
    long downloadedSize;

    public static T Instance => instance ??= new();

    /// <summary>Some files didn't come whole; they are asked for again.</summary>
    public Action? OnFilesFailed { get; set; }

    public int DownloadedCount => downloadedCount;

    public int DownloadSumCount => downloadSumCount;

    /// <summary>Bytes that have come, with those of the file in progress. Can exceed the sum.</summary>
    public long DownloadedSize => downloadedSize + DownloadManager.Instance.GetCurrentDownloadSize();

    public long DownloadSumSize => downloadSumSize;

    public float DownloadProgress => downloadSumCount < 1 ? 0 : (float)downloadedCount / downloadSumCount;

    public float DownloadSizeProgress => downloadSumSize <= 0 ? 0 : (float)DownloadedSize / downloadSumSize;

    /// <summary>The folder that holds the downloaded files.</summary>
    protected abstract string ContentFolder { get; }

    /// <summary>A file that the server has whether it lists it or not; empty when there is none.</summary>
    protected virtual string AlwaysWanted => "";

    protected abstract string DownloadUrl(string file);

    /// <summary>Path of the record of downloaded files.</summary>
    protected abstract string UpdateToLocalFileListPath();

    protected abstract string RemoteFileListUrl();

    StagedFiles Staged => new(UpdateToLocalFileListPath() + ".files", ContentFolder, UpdateToLocalFileListPath());

    /// <summary>
    /// Puts the files of an update in place that was complete when the program was killed. To be called before content is used.
    /// </summary>
    public void FinishInterrupted() => Staged.FinishCommit();

    /// <summary>Forgets an update that had begun.</summary>
    public void DropStaged() => Staged.Drop();

    /// <summary>Starts an update; the callback runs when all of it is in place.</summary>
    public void StartUpdate(Action? onComplete)
    {
        updateCompleteCallback = onComplete;
        _downLoadServerAddr = GlobalConstants.GetAssetUrl();
        ParseUpdateInnerFileList();
        UpdateServerFileList();
    }

    /// <summary>The record: the digest of every downloaded file.</summary>
    void ParseUpdateInnerFileList()
    {
        _updateInnerABFileToMd5.Clear();
        if (ContentXml.Parse(CFileSytem.ReadAStringFile(UpdateToLocalFileListPath())) is not { } record)
            LogHub.Info("ParseUpdateInnerFileList none");
        else
            foreach (var file in record.Elements())
                if (ContentNames.StaysIn(ContentFolder, file.Text("filename")))
                    _updateInnerABFileToMd5[file.Text("filename")] = file.Text("md5");
    }

    void UpdateServerFileList()
    {
        LogHub.Info(" [ResourcesUpdateManager] CheckUpdate===========begin=");
        new WebRequest(RemoteFileListUrl())
        {
            Limit = GlobalConstants.GetHttpTimeOut(),
            ConnectLimit = GlobalConstants.GetHttpConnectionTimeOut(),
            OnAnswer = UpdateCallBack,
        }.Send();
    }

    void UpdateCallBack(WebRequest request)
    {
        if (request.State == WebState.Finished)
            LogHub.Info($" [ResourcesUpdateManager] UpdateCallBack----------response.StatusCode----{request.StatusCode}");
        else
            LogHub.Info($"[ResourcesUpdateManager] UpdateCallBack========={request.State}");
        if (request.State != WebState.Finished || request.StatusCode != 200 || !ParseServerFileList(request.Text))
            XmlConnectTimePlus();
    }

    void XmlConnectTimePlus()
    {
        if (++xmlConnectErrorTimes < MostListErrors)
            UpdateServerFileList();
        else
            ShowXmlConnectError(UpdateServerFileList);
    }

    void ShowXmlConnectError(Action tryAgain)
    {
        xmlConnectErrorTimes = 0;
        UpdateDialogs.ShowConnectError(tryAgain);
    }

    /// <summary>False when the text is no list: nothing may be deleted on its word.</summary>
    bool ParseServerFileList(string text)
    {
        if (ContentXml.Parse(text) is not { } root)
        {
            LogHub.Info("ParseServerFileList error,fileList is null");
            return false;
        }
        serverFiles.Clear();
        foreach (var file in root.Elements().FirstOrDefault()?.Elements() ?? [])
            if (ContentNames.StaysIn(ContentFolder, file.Text("file")))
                serverFiles[file.Text("file")] = new(
                    file.Text("md5"),
                    long.TryParse(file.Text("size"), CultureInfo.InvariantCulture, out var size) ? Math.Max(size, 1) : 1
                );
        UpdateFile();
        return true;
    }

    void UpdateFile()
    {
        downloadList.Clear();
        if (AlwaysWanted.Length > 0 && !serverFiles.ContainsKey(AlwaysWanted))
            downloadList.Add(AlwaysWanted);
        downloadList.AddRange(serverFiles.Keys.Where(f => _updateInnerABFileToMd5.GetValueOrDefault(f) != serverFiles[f].Digest));
        downloadSumSize = downloadList.Sum(f => serverFiles.TryGetValue(f, out var file) ? file.Size : 0);
        downloadSumCount = downloadList.Count;
        downloadedCount = 0;
        downloadedSize = 0;
        PersistentRootScript.Instance!.StartRoutine(DownLoadWork());
    }

    IEnumerator DownLoadWork()
    {
        var staged = Staged;
        staged.KeepOnly(downloadList);
        for (var pass = 1; downloadList.Count > 0; pass++)
        {
            downloadFailList.Clear();
            foreach (var file in downloadList)
                yield return DownloadFile(file, staged.PathOf(file));
            downloadList.Clear();
            downloadList.AddRange(downloadFailList);
            if (downloadList.Count == 0)
                break;
            EventHelper.Instance.Do(OnFilesFailed);
            yield return Wait.RealSeconds(RetryPause);
            if (pass % MostPasses != 0)
                continue;
            var again = false;
            UpdateDialogs.ShowConnectError(() => again = true);
            yield return Wait.Until(() => again);
        }
        if (Complete(staged))
            EventHelper.Instance.Do(updateCompleteCallback);
        else
            UpdateDialogs.ShowConnectError(UpdateServerFileList);
    }

    IEnumerator DownloadFile(string file, string path)
    {
        var isListed = serverFiles.TryGetValue(file, out var expected);
        // A file that had come before the program was killed is there already.
        if (!isListed || !expected.IsAt(path))
        {
            var task = DownloadManager.Instance.Download(DownloadUrl(file), path);
            while (!task.IsDone)
                yield return null;
            if (!isListed)
                LogHub.Info($"#UpdateLog# not in _serverABFileList, fileName =={file},task.state == {task.state}");
            var isGood = task.state == DownloadState.Succeed && (!isListed || expected.IsAt(path));
            if (!isGood)
            {
                if (task.state == DownloadState.Succeed)
                    LogHub.Warning($"Download File MD5 not match,fileName =={file}");
                CFileSytem.DeleteFile(path);
                downloadFailList.Add(file);
                yield break;
            }
        }
        downloadedCount++;
        downloadedSize += expected.Size;
    }

    /// <summary>Puts the new files in place and removes those that the server no longer has.</summary>
    bool Complete(StagedFiles staged)
    {
        var gone = _updateInnerABFileToMd5.Keys.Where(f => !serverFiles.ContainsKey(f)).ToList();
        var record = new XElement(
            "FileList",
            serverFiles.Select(static f => new XElement(
                "file",
                new XAttribute("filename", f.Key),
                new XAttribute("md5", f.Value.Digest),
                new XAttribute("size", f.Value.Size)
            ))
        );
        return staged.Commit(record, gone);
    }
}
