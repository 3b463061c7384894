using System.Globalization;

/// <summary>
/// Rewarded videos. It sits on the scene object "SDKManager", where the advert network calls its operations by name. It grants nothing:
/// a watched video is noted, and claimed from the server once it has closed.
/// </summary>
public class AdManager : Component
{
    const string ClosingSwitch = SwitchConstants.REWARD_VIDEO_SWITCH;
    const int LoadTimeOut = 45;
    const int RetryDelay = 5;
    const float SecondsToReset = 3;

    bool isSdkInit;
    bool mopubSdkEnable;
    bool isResetDue;

    /// <summary>The network is out of order. Nothing mends that before the next start.</summary>
    bool mopubException;
    string errorMopubId = ApplicationModel.DefaultMopubId;
    IActivity? m_androidObj;

    public bool IsLoadingAd { get; private set; }

    /// <summary>A video is on the screen, or was until a moment ago.</summary>
    public bool IsShowingAd { get; private set; }

    IActivity? Android => m_androidObj ??= Activity.Current;

    bool IsAllowed => !GameConfigManager.Instance.HideSDKLogin && mopubSdkEnable && !ApplicationModel.Instance.AdSwitch;

    static bool IsClosed => ApplicationModel.Instance.GetSwitch(ClosingSwitch) == "1";

    // For those who offer videos

    /// <summary>Whether a video of the kind can be shown now. If not, one is fetched.</summary>
    public static bool IsReadyFor(AdType type) =>
        InScene() is { } adverts && adverts.IsReady(ApplicationModel.Instance.GetMopubId((int)type));

    /// <summary>Shows a video of the kind, or tells the player that there is none.</summary>
    public static void Play(AdType type)
    {
        if (InScene() is not { } adverts)
            return;
        var unit = ApplicationModel.Instance.GetMopubId((int)type);
        if (adverts.IsReady(unit))
            adverts.Show(unit, (int)type);
        else
            ShowNoVideo();
    }

    public static void ShowNoVideo() => Dialogs.Toast("video_lose_notice_desc_001");

    /// <summary>Whether a video can be shown now. If not, one is fetched.</summary>
    public bool IsReady(string unit)
    {
        if (!IsAllowed || !isSdkInit || IsShowingAd || mopubException)
            return false;
        if (IsValid(unit))
            return true;
        if (IsLoadingAd)
            return false;
        if (PingParams.Instance.GetPingSwitch())
            PingUtil.Inst?.StartTestPing();
        else
            LoadAd(unit);
        return false;
    }

    /// <param name="adType">An <see cref="AdType"/>.</param>
    public void Show(string unit, int adType)
    {
        if (!IsAllowed)
            return;
        IsShowingAd = true;
        ClientData.Instance.NewSetMusicMute(true);
        Android?.Call("ShowAd", unit, adType.ToString(CultureInfo.InvariantCulture));
        LogHub.Info("RewardedVideo ad Show.");
    }

    public void LoadAd(string unit)
    {
        if (!IsAllowed)
            return;
        IsLoadingAd = true;
        Android?.Call("loadAd", unit, ConfConstants.Int("AD_MOPUB_TIMEOUT", LoadTimeOut));
        LogHub.Info("RewardedVideo start to Load ad");
    }

    public bool IsValid(string unit) => !GameConfigManager.Instance.HideSDKLogin && Android?.Call("isAdValid", unit) == "true";

    public void SetLoadingState(bool isLoading) => IsLoadingAd = isLoading;

    /// <summary>Fetches a video again after a while. There is one retry at a time.</summary>
    public void InvokeLoadRewardVideo(float delay)
    {
        if (IsClosed || !SceneObject.ActiveInScene)
            return;
        CancelCalls(ReLoadRewardVideo);
        CallLater(ReLoadRewardVideo, delay);
    }

    public void ReLoadRewardVideo()
    {
        if (GameConfigManager.Instance.HideSDKLogin)
            return;
        if (IsClosed || ScreenManager.IsOpen(ScreenType.BATTLE_SCREEN) || WindowManager.IsOpen(WindowType.WINDOW_LOGIN))
        {
            IsLoadingAd = false;
            return;
        }
        var unit = errorMopubId;
        CancelCalls();
        if (isResetDue)
            ResetDefaultValue();
        LoadAd(unit);
    }

    public void ResetDefaultValue()
    {
        IsLoadingAd = IsShowingAd = isResetDue = false;
        ClientData.Instance.NewSetMusicMute(!PlayerModel.Instance.MusicSetting);
        errorMopubId = ApplicationModel.DefaultMopubId;
    }

    /// <summary>The network was tested before a video is fetched.</summary>
    /// <param name="average">Milliseconds.</param>
    public void OnPingResult(float average)
    {
        if (average >= PingParams.Instance.PingThreshold)
        {
            LogHub.Info($"网太差，延迟为{average}不下广告");
            return;
        }
        LogHub.Info($"网挺好，延迟为：{average}，开始下载广告");
        LoadAd(ApplicationModel.DefaultMopubId);
        if (IsLoadingAd)
            PingUtil.Inst?.Reset();
    }

    static AdManager? InScene() => SceneObject.Find("SDKManager")?.GetComponent<AdManager>();

    // What the advert network tells

    public void OnMopubInitSdkSuccess(string? state)
    {
        LogHub.Info("RewardedVideo OnMopubInitSdkSuccess======" + state);
        isSdkInit = mopubSdkEnable = true;
        PingParams.Instance.Initial(OnPingResult);
        if (string.IsNullOrEmpty(state))
            return;
        if (state is "1" or "2")
            LogHub.Info("RewardedVideo OnMopubInitSdkSuccess======" + (state == "1" ? "init success" : "already success"));
        IsReady(ApplicationModel.DefaultMopubId);
    }

    public void OnMopubInitSdkFailed(string? reason) => isSdkInit = mopubSdkEnable = false;

    public void OnMopubEnable(string? state)
    {
        LogHub.Info("RewardedVideo OnMopubEnable======" + state);
        if (state is "0" or "1")
            mopubSdkEnable = state == "1";
    }

    public void onAdLoaded(string? unit)
    {
        IsLoadingAd = false;
        mopubException |= !IsValid(unit ?? "");
        LogHub.Info("RewardedVideo ad onAdLoaded.");
    }

    public void onError(string? error)
    {
        if (IsShowingAd)
            return;
        LogHub.Info("RewardedVideo error==" + error);
        if (
            LoginMessage.ReadObject(error) is { } root
            && root.TryGetProperty("placementId", out var unit)
            && unit.ToString() is { Length: > 0 } id
        )
            errorMopubId = id;
        InvokeLoadRewardVideo(ConfConstants.Int("AD_MOPUB_RETRY_INTE", RetryDelay));
    }

    public void onMopubError(string? unit) => mopubException = true;

    public void onLoggingImpression(string? unit) => LogHub.Info("RewardedVideo ad logged impression.");

    public void onAdClicked(string? unit) => LogHub.Info("RewardedVideo ad clicked.");

    public void onRewardedVideoCompleted(string? unit)
    {
        LogHub.Info("Rewarded video ad complete");
        AdNetManager.Instance.ReadyGetReward();
    }

    public void onRewardedVideoClosed(string? unit)
    {
        isResetDue = true;
        CallLater(ResetDefaultValue, SecondsToReset);
        LogHub.Info("Rewarded video ad close");
        NotificationManager.Instance.Notify(ApplicationCMD.START_GET_REWARD_VIDEO, 1);
        ClientData.Instance.NewSetMusicMute(!PlayerModel.Instance.MusicSetting);
    }
}
