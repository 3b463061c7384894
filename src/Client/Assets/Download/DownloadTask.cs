/// <summary>A file to download. Whoever queued it looks at its state until it is Succeed or Fail.</summary>
public class DownloadTask
{
    public string url = "";
    public string savePath = "";
    public DownloadState state;

    /// <summary>The attempts that have failed.</summary>
    public int downloadFailCount;

    public bool IsDone => state is DownloadState.Succeed or DownloadState.Fail;
}
