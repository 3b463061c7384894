/// <summary>The balloon on the home map that offers the daily videos, and the clock that shows while the next one isn't due.</summary>
public class HomeAdvert
{
    const string ClosingSwitch = "reward_video_func_close";
    const string Floating = "effect_UI_ballon_1";
    const string Resting = "effect_UI_ballon_1_idle";
    const int FramesPerLook = 30;

    readonly Transform mTransform;
    readonly Text cdText;
    readonly SceneObject videoObj;
    readonly SceneObject videoImg1;
    readonly ClipPlayer animator;

    /// <param name="place">Its element on the map, with the children "Text" and "Balloon".</param>
    public HomeAdvert(Transform place)
    {
        mTransform = place;
        cdText = place.Find("Text")!.GetComponent<Text>()!;
        var balloon = place.Find("Balloon")!;
        videoObj = balloon.SceneObject;
        videoImg1 = balloon.Find("GameObject/Icon1")!.SceneObject;
        animator = balloon.GetComponent<ClipPlayer>()!;
        UIEventListener.Get(place.SceneObject).onClick += static _ => Open();
        UIEventListener.Get(balloon.SceneObject).onClick += static _ => Open();
    }

    static ApplicationModel Features => ApplicationModel.Instance;

    public void OnOpen()
    {
        ShowOrHide();
        NotificationManager.Instance.Add(ApplicationCMD.SERVER_SWITCH_UPDATE, ShowOrHide);
        NotificationManager.Instance.Add(ApplicationCMD.START_GET_REWARD_VIDEO, Claim);
        RunTimer.Instance.OnUpdate += Tick;
        AdNetManager.Instance.GetAdReward();
    }

    public void OnClose()
    {
        NotificationManager.Instance.Remove(ApplicationCMD.SERVER_SWITCH_UPDATE, ShowOrHide);
        NotificationManager.Instance.Remove(ApplicationCMD.START_GET_REWARD_VIDEO, Claim);
        RunTimer.Instance.OnUpdate -= Tick;
    }

    static void Open()
    {
        if (Features.isAdAbTestSeeAd || Features.OpenZephAd)
            WindowManager.ShowWindow(WindowType.Window_RewardVideoShow);
    }

    void ShowOrHide() =>
        mTransform.SceneObject.SetActive(Features.GetSwitch(ClosingSwitch) == "0" && Features.isAdAbTestSeeAd && Features.OpenZephAd);

    static void Claim(object? closed)
    {
        if (AdNetManager.Instance.CurrentAdType == AdType.AdTower)
            AdNetManager.Instance.GetAdReward();
    }

    void Tick()
    {
        if (Clock.FrameCount % FramesPerLook == 0 && mTransform.SceneObject.ActiveInScene)
            Look();
    }

    void Look()
    {
        var isGuided = GuideManager.Instance.IsGuide;
        var seconds = CommonUtil.GetRewardVideoEndTime();
        cdText.SceneObject.SetActive(!isGuided && seconds >= 1);
        videoObj.SetActive(!isGuided && seconds < 1);
        if (isGuided)
            return;
        if (seconds >= 1)
        {
            cdText.Content = $"{LanguageManager.Instance.GetLanguageText("advert_next_time_txt")}\n{TimeHelper.ToTimeText4(seconds)}";
            return;
        }
        var isReady = AdManager.IsReadyFor(AdType.AdTower);
        videoImg1.SetActive(!isReady);
        var state = isReady ? Floating : Resting;
        if (animator.Current?.Name != state)
            animator.Play(state);
    }
}
