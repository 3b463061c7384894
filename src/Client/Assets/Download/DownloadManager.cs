/// <summary>Downloads files one at a time, in the order in which they were queued.</summary>
public class DownloadManager : Singleton<DownloadManager>
{
    readonly Queue<DownloadTask> waitTaskQueue = [];
    readonly NewDownloader downLoader = new();

    /// <summary>Queues a download. It begins in a later frame at the earliest.</summary>
    public DownloadTask Download(string url, string savePath)
    {
        var task = new DownloadTask { url = url, savePath = savePath };
        waitTaskQueue.Enqueue(task);
        return task;
    }

    /// <summary>Runs once a frame.</summary>
    public void Update()
    {
        if (downLoader.IsLoad)
            downLoader.OnUpdate();
        else if (waitTaskQueue.TryDequeue(out var task))
            downLoader.Load(task);
    }

    /// <summary>How far the running download is, from 0 to 1, if it is one of these files.</summary>
    public float GetDownloadProgress(HashSet<string> fileList) =>
        downLoader.IsLoad ? fileList.Select(downLoader.GetProgress).FirstOrDefault(static p => p > 0) : 0;

    /// <summary>The bytes that have come of the running download.</summary>
    public long GetCurrentDownloadSize() => downLoader.IsLoad ? downLoader.DownloadedSize : 0;
}
