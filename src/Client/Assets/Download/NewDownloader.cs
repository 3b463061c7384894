/// <summary>
/// Downloads one file: streams it beside its target and puts it in place once it is complete, so that a broken transfer never hides
/// the file that was there.
/// </summary>
public class NewDownloader
{
    const int streamFragmentSize = 1024 * 1024;

    /// <summary>Seconds without a byte after which an attempt has failed.</summary>
    const float SilenceLimit = 20;

    /// <summary>
    /// The 10 is the connection time-out until the constants table supplies one.
    /// </summary>
    readonly DownloadSettings settings = new(10);
    DownloadTask? task;
    WebRequest? platformRequest;
    string partPath = "";
    int downLoadCallBackTimes;
    /// <summary>
    /// Whether this attempt has written to the part file yet; decides between creating and
    /// appending.
    /// </summary>
    bool hasBody;
    float progress;

    /// <summary>A task is in progress, also between two attempts.</summary>
    public bool IsLoad { get; private set; }

    public long DownloadedSize { get; private set; }

    /// <summary>
    /// Starts a new task and also repeats a failed one. All progress is reset, but the task's
    /// downloadFailCount stays, since it limits the retries.
    /// </summary>
    public void Load(DownloadTask next)
    {
        // Asked before each attempt, because the table may arrive after this object was made.
        settings.Read();
        task = next;
        task.state = DownloadState.Downloading;
        partPath = task.savePath + ".part";
        IsLoad = true;
        // Makes the first write overwrite what an earlier attempt left, as every attempt begins at
        // the first byte.
        hasBody = false;
        progress = 0;
        DownloadedSize = 0;
        downLoadCallBackTimes = 0;
        platformRequest = new WebRequest(task.url)
        {
            ConnectLimit = settings.Timeout,
            Limit = 0,
            SilenceLimit = SilenceLimit,
            FragmentSize = streamFragmentSize,
            Headers = { ["Connection"] = "Keep-Alive: timeout = 55" },
            OnProgress = OnProgress,
            OnAnswer = DownLoadCallBack,
        }.Send();
        LogHub.Info($"downloadRequest========begin=={FileName}");
    }

    public void OnUpdate()
    {
        // A retry starts here and not in LoadComplete, which runs inside the failed request's own
        // callback.
        if (task is { state: DownloadState.Retry })
            Load(task);
    }

    /// <summary>How far the running download is if its address holds the name.</summary>
    public float GetProgress(string fileName) => task is not null && task.url.Contains(fileName, StringComparison.Ordinal) ? progress : 0;

    /// <summary>
    /// Lets go of the request only; the task and IsLoad are left to LoadComplete.
    /// </summary>
    public void Close()
    {
        platformRequest?.Abort();
        platformRequest = null;
        downLoadCallBackTimes = 0;
    }

    string FileName => System.IO.Path.GetFileName(task?.savePath ?? "");

    void OnProgress(WebRequest request, long received, long announced)
    {
        DownloadedSize = received;
        // Stays 0 while the length is unknown; 256 of 1024 bytes give 0.25.
        progress = announced > 0 ? (float)received / announced : 0;
    }

    /// <summary>
    /// Can run several times for one request, as fragments come in; IsDone marks the last call.
    /// </summary>
    void DownLoadCallBack(WebRequest request)
    {
        if (request.State is WebState.Error or WebState.ConnectionTimedOut or WebState.TimedOut)
        {
            LogHub.Info($"DownLoadCallBack----------originalRequest.State----{request.State}");
            LoadComplete(DownloadState.Fail);
        }
        else if (request.StatusCode != 200)
        {
            // The body of an error page is taken and thrown away, and the attempt fails once the
            // answer is complete.
            if (!request.IsDone)
                request.TakeFragments();
            else
            {
                LogHub.Info($"DownLoadCallBack------!200----response.StatusCode----{request.StatusCode}");
                LoadComplete(DownloadState.Fail);
            }
        }
        else
        {
            downLoadCallBackTimes++;
            LogHub.Info($"downloadtime=========={downLoadCallBackTimes}======{FileName}");
            // Saving comes before the test for the end, so that the last fragments are in the file
            // before the task counts as Succeed. A failed write ends the attempt at once.
            if (!SaveToFile(request.TakeFragments(), request.IsDone))
                LoadComplete(DownloadState.Fail);
            else if (request.IsDone)
            {
                LogHub.Info($"download finished====={FileName}");
                LoadComplete(DownloadState.Succeed);
            }
        }
    }

    bool SaveToFile(List<byte[]> fragments, bool isLast)
    {
        try
        {
            if (fragments.Count > 0)
            {
                CFileSytem.CheckDirectory(partPath);
                // The stream closes at the end of this block, before Replace needs the part file.
                using var file = new FileStream(partPath, hasBody ? FileMode.Append : FileMode.Create);
                foreach (var fragment in fragments)
                    file.Write(fragment);
                if (isLast)
                    file.Flush(flushToDisk: true);
                hasBody = true;
            }
            // Without a body there is no part file to put in place.
            if (isLast && hasBody)
                SafeFile.Replace(task!.savePath, partPath);
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            LogHub.Error($"savetofile {task!.savePath} error {e.Message}");
            return false;
        }
    }

    void LoadComplete(DownloadState state)
    {
        Close();
        // With 2 retries, the failures find counts of 0, 1 and 2: the first two lead to Retry, the
        // third is final. IsLoad stays true on a retry, so DownloadManager calls OnUpdate instead
        // of taking the next task.
        if (state == DownloadState.Fail && task!.downloadFailCount < settings.Retries)
        {
            task.downloadFailCount++;
            task.state = DownloadState.Retry;
            return;
        }
        // Only the final failure deletes the part file; a retry writes over it.
        if (state == DownloadState.Fail)
            CFileSytem.DeleteFile(partPath);
        // The state is set while the task is still held; clearing IsLoad then lets DownloadManager
        // take the next one.
        task!.state = state;
        task = null;
        IsLoad = false;
    }
}
