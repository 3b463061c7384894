/// <summary>Tries a download when its object appears, and logs how it ended.</summary>
public class TestDownload : Follower
{
    /// <summary>The address to fetch.</summary>
    public string url = "";
    DownloadTask? task;
    DownloadTask? task1;

    protected override void OnStart()
    {
        if (url.Length > 0)
            task = DownloadManager.Instance.Download(url, System.IO.Path.Combine(Folders.Data, "test-download"));
    }

    protected override void Follow(Subscriptions whileShown) => whileShown.Every(0.5f, () =>
        {
            Check(ref task);
            Check(ref task1);
        });

    static void Check(ref DownloadTask? checkedTask)
    {
        if (checkedTask is not { IsDone: true })
            return;
        LogHub.Error(checkedTask.state == DownloadState.Succeed ? "下载成功" : "下载失败");
        checkedTask = null;
    }
}
