/// <summary>The download of an on-demand asset. Everyone who asks for it while it runs gets the same one.</summary>
public class DownLoadRequest
{
    public string m_assetName = "";
    public string m_relativeFile = "";
    public string m_remoteFile = "";
    public string m_atlas = "";

    /// <summary>The bundles that are still missing.</summary>
    public readonly HashSet<string> m_fileToDownLoad = [];
    public Type m_assetType = typeof(EngineObject);
    public DownloadState m_state;
    public AssetLoadedEvents m_msg;

    public bool isDone => m_state is DownloadState.Succeed or DownloadState.Fail;
}
