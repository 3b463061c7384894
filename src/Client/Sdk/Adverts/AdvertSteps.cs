/// <summary>The steps of one kind of rewarded video: ask the server for leave, play it, claim the reward.</summary>
public class AdvertSteps(AdType kind)
{
    const double SecondsBetweenTaps = 10;
    const double SecondsOfDoubleClick = 1;

    double clickWatchTime;

    /// <summary>Taps that come too soon after each other don't count. Who has closed a video early reads so.</summary>
    /// <param name="mayWatch">Asked when nothing else stands in the way.</param>
    public void Watch(Func<bool>? mayWatch = null)
    {
        var sinceLast = Clock.RealTime - clickWatchTime;
        if (clickWatchTime > 0 && sinceLast < SecondsBetweenTaps)
        {
            LogHub.Info("防止连点");
            if (sinceLast > SecondsOfDoubleClick)
                AdManager.ShowNoVideo();
            return;
        }
        if (!AdManager.IsReadyFor(kind))
        {
            AdManager.ShowNoVideo();
            return;
        }
        if (mayWatch?.Invoke() != false)
            AdNetManager.Instance.WatchAdverRewardStart(kind);

        clickWatchTime = Clock.RealTime;
    }

    /// <summary>Plays the video when the server agrees, and claims its reward when it has been watched.</summary>
    public void Follow(Subscriptions whileShown, Action rewarded)
    {
        whileShown.Add(ApplicationCMD.START_PLAY_REWARD_VIDEO, Play);
        whileShown.Add(ApplicationCMD.START_GET_REWARD_VIDEO, Claim);
        whileShown.Add(ApplicationCMD.GET_AD_REWARD_SUCCESS, Reward);
        whileShown.AtEnd(() => clickWatchTime = 0);

        void Reward(object? type)
        {
            if (type as int? == (int)kind)
                rewarded();
        }
    }

    void Play()
    {
        // The home screen plays every video itself.
        if (AdNetManager.Instance.CurrentAdType == kind && !ScreenManager.IsOpen(ScreenType.HOME_SCREEN))
            AdManager.Play(kind);
    }

    void Claim()
    {
        if (SettingsStore.GetInt(AdNetManager.TypeSetting) == (int)kind)
            AdNetManager.Instance.GetAdReward();
    }
}
