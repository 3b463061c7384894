using Orvex.Net;

/// <summary>Covers a window that prepares a battle while that battle loads. Its style is "battle-blocker".</summary>
public class BattleBlocker : Component
{
    public WindowDownloadTip downloadTip = null!;

    /// <summary>Loads the battle whose start the server has sent, and opens it.</summary>
    public void Enter() => Enter(null);

    /// <param name="open">Opens the screen, for a caller who has more to do then.</param>
    public void Enter(Action? open)
    {
        SceneObject.SetActive(true);
        BattleEntrance.Enter(downloadProgress, LoadFailHandle, open);
    }

    public void Hide()
    {
        downloadTip.StopCheck();
        SceneObject.SetActive(false);
    }

    static void LoadFailHandle()
    {
        LogHub.Error("handleOnLoadAssetFinished, load fail");
        NetConnectManager.Instance.UnConnectTip();
    }

    void downloadProgress(int loadedCount, int sumCount)
    {
        if (sumCount <= 0)
            return;
        if (loadedCount == 0)
            downloadTip.StartDownload();
        downloadTip.SetProgress(loadedCount, sumCount);
    }
}
