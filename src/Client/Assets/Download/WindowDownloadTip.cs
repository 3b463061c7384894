using Orvex.UI;

/// <summary>
/// Tells before a battle how many files are still to be downloaded. It shows itself only when that takes a while.
/// </summary>
public class WindowDownloadTip : Follower
{
    const float SecondsPerDot = 0.5f;
    const int MostDots = 3;

    internal float checkTimeoutDuration = ConfConstants.Float("Silent_Download_time");
    Text? progressText;
    Text? descText;
    int index;

    public void StartDownload()
    {
        SceneObject.SetActive(false);
        TimerManager.Add(ClockType.LoadBattleResCheckTimeout, checkTimeoutDuration, -1, 1, 1000).OnComplete += timerCallback;
    }

    public void SetProgress(int current, int max)
    {
        if (progressText == null)
            progressText = Find("Text2");
        if (progressText != null)
            progressText.Content = $"({current}/{max})";
    }

    /// <summary>Hides the tip; a delayed one no longer comes.</summary>
    public void StopCheck()
    {
        SceneObject.SetActive(false);
        TimerManager.Remove(ClockType.LoadBattleResCheckTimeout);
    }

    protected override void OnCreate()
    {
        progressText = Find("Text2");
        descText = Find("Text1");
    }

    protected override void Follow(Subscriptions whileShown) => whileShown.Every(SecondsPerDot, AddDot);

    void AddDot()
    {
        index = index % MostDots + 1;
        if (descText != null)
            descText.Content = TextOf("battle_download_progress_tips") + string.Concat(Enumerable.Repeat(" .", index));
    }

    void timerCallback() => SceneObject.SetActive(true);

    Text? Find(string child) => Transform.Find(child)?.GetComponent<Text>();
}
