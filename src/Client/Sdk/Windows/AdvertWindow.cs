/// <summary>
/// What the windows that offer a rewarded video have in common: a spinner shows while no video is ready, and the watch button asks the
/// server for leave. Taps that come too soon after each other don't count.
/// </summary>
public abstract class AdvertWindow : DialogWindow
{
    SceneObject rotator = null!;

    protected abstract AdType Kind { get; }

    protected AdvertSteps Video { get; private set; } = null!;

    /// <summary>Whether nothing but the video is missing.</summary>
    protected virtual bool MayWatch() => true;

    protected GameButton BindWatchButton(string path)
    {
        rotator = Bind<Transform>(path + "/rotator").SceneObject;
        var button = BindButton(path, Watch);
        button.onUnEnableClick.Add(AdManager.ShowNoVideo);
        return button;
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        Video = new(Kind);
        Look();
        WhileOpen.Every(Countdown.Step, Look);
    }

    /// <summary>Follows what changes while the window waits: a countdown, and whether a video is ready.</summary>
    protected virtual void Look() => rotator.SetActive(!AdManager.IsReadyFor(Kind));

    protected virtual void Watch() => Video.Watch(MayWatch);
}
