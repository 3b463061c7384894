public enum DownloadState
{
    None = 0,
    Downloading = 1,

    /// <summary>An attempt has failed; the next one begins in the next frame.</summary>
    Retry = 2,
    Succeed = 3,
    Fail = 4,
}
