/// <summary>The balloon on the home map that offers the daily videos, and the clock that shows while the next one isn't due.</summary>
public class HomeAdvert : IHomePart
{
    const string ClosingSwitch = SwitchConstants.REWARD_VIDEO_SWITCH;
    const string Floating = "effect_UI_ballon_1";
    const string Resting = "effect_UI_ballon_1_idle";

    readonly Transform mTransform;
    readonly Text cdText;
    readonly SceneObject videoObj;
    readonly SceneObject videoImg1;
    readonly ClipPlayer animator;

    /// <param name="place">Its element on the map, with the children "Text" and "Balloon".</param>
    public HomeAdvert(Transform place)
    {
        mTransform = place;
        cdText = place.Bind<Text>("Text");
        var balloon = place.Bind<Transform>("Balloon");
        videoObj = balloon.SceneObject;
        videoImg1 = balloon.Bind<SceneObject>("GameObject/Icon1");
        animator = balloon.GetComponent<ClipPlayer>()!;
        // The element and its balloon each get a handler, so a tap opens the window whether the
        // clock or the balloon is showing.
        UIEventListener.Get(place.SceneObject).onClick += static _ => Open();
        UIEventListener.Get(balloon.SceneObject).onClick += static _ => Open();
    }

    static ApplicationModel Features => ApplicationModel.Instance;

    public void OnOpen(Subscriptions whileOpen)
    {
        // Set once by hand, because the subscription below only reports later changes of the
        // switches.
        ShowOrHide();
        whileOpen.Add(ApplicationCMD.SERVER_SWITCH_UPDATE, ShowOrHide);
        whileOpen.Add(ApplicationCMD.START_GET_REWARD_VIDEO, Claim);
        whileOpen.Every(Countdown.Step, Tick);
        // Picks up a video that was watched earlier but whose claim was never answered. It sends
        // nothing unless the stored paid mark is 0.
        AdNetManager.Instance.GetAdReward();
    }

    public void OnClose() { }

    static void Open()
    {
        if (Features.isAdAbTestSeeAd || Features.OpenZephAd)
            WindowManager.ShowWindow(WindowType.Window_RewardVideoShow);
    }

    /// <summary>
    /// The switch must read exactly "0"; any other text hides the element, as does either flag
    /// being off.
    /// </summary>
    void ShowOrHide() =>
        mTransform.SceneObject.SetActive(Features.GetSwitch(ClosingSwitch) == "0" && Features.isAdAbTestSeeAd && Features.OpenZephAd);

    /// <summary>
    /// The event is raised for a closed video of any kind, so the kind that was begun last is
    /// checked before claiming.
    /// </summary>
    static void Claim(object? closed)
    {
        if (AdNetManager.Instance.CurrentAdType == AdType.AdTower)
            AdNetManager.Instance.GetAdReward();
    }

    void Tick()
    {
        // A hidden element is skipped, which also keeps it from fetching videos, since Look may
        // start a download.
        if (mTransform.SceneObject.ActiveInScene)
            Look();
    }

    void Look()
    {
        var isGuided = GuideManager.Instance.IsGuide;
        // With an interval of 600 and a last video at 1,000,000 ms, the end is 1600. At 1500 that
        // leaves 100 and the clock shows; at 1600 it leaves 0 and the balloon takes its place.
        var seconds = CommonUtil.GetRewardVideoEndTime();
        cdText.SceneObject.SetActive(!isGuided && seconds >= 1);
        videoObj.SetActive(!isGuided && seconds < 1);
        if (isGuided)
            return;
        if (seconds >= 1)
        {
            cdText.Content = $"{TextOf("advert_next_time_txt")}\n{TimeHelper.ToTimeText4(seconds)}";
            return;
        }
        // Asking has a side effect: when no video is ready, a download or a network test may
        // begin, so each tick tries again until one is there.
        var isReady = AdManager.IsReadyFor(AdType.AdTower);
        videoImg1.SetActive(!isReady);
        var state = isReady ? Floating : Resting;
        // Play is called only when the clip changes, not on every tick.
        if (animator.Current?.Name != state)
            animator.Play(state);
    }
}
