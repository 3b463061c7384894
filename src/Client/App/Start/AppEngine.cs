using Orvex.Net;

namespace Orvex.UI;

/// <summary>Drives the client: ticks its services in a fixed order and answers the back key, pauses and the end of the program.</summary>
public class AppEngine : Component
{
    const float QuitSeconds = 2;

    static AppEngine? instance;

    readonly List<EngineObject> _keys = [];
    float _checkTime;
    float CountDown;
    bool flag;
    bool IsTiming;
    bool IsDestroy;

    public AppEngine()
    {
        if (Instance == null)
            instance = this;
        else
            Log.Error("AppEngine is Single Instance!");
    }

    public static AppEngine? Instance => instance.IfAlive();

    /// <summary>Whether idle assets are released. Off during a battle.</summary>
    public bool ToCheckAsset { get; set; } = true;

    public void Initialize()
    {
        AppManager.Initialize(60);
        LayerManager.Initialize();
        if (GameConfigManager.Instance.TestPattern)
            SceneObject.AddComponent<Window_GuideTest>();
        flag = true;
    }

    protected override void OnUpdate()
    {
        if (ToCheckAsset)
            ReleaseIdleAssets();
        if (!flag)
            return;
        NotificationManager.Instance.Update();
        TimerManager.Update();
        WaitManager.Instance.Update();
        ChatWaitManager.Instance.Update();
        DownloadManager.Instance.Update();
        GuideManager.Instance.Update();
        NetManager.GetInstance()?.Update();
        NewChatNetManager.GetInstance()?.Update();
        ResourcesManager.instance.OnUpdate();
        HandleBackKey();
        // A window that has just closed leaves its place to the map in the same picture.
        NotificationManager.Instance.DeliverEarly(ApplicationCMD.SET_SCREEN_ACTIVE);
    }

    protected override void OnPause(bool paused)
    {
        LogHub.Info("OnApplicationPause=========" + paused);
        if (paused)
            Pause();
        else
            Resume();
    }

    protected override void OnQuit()
    {
        Device.KeepAwake = false;
        ShutDown();
    }

    protected override void OnDestroy() => ShutDown();

    /// <summary>Once a second everything that nobody uses gets a second older; what is too old is released.</summary>
    void ReleaseIdleAssets()
    {
        _checkTime += Clock.Delta;
        if (_checkTime < 1)
            return;
        _checkTime = 0;
        _keys.Clear();
        _keys.AddRange(SyncAsset.ReadyToUnload.Keys);
        foreach (var asset in _keys)
        {
            if (!SyncAsset.ReadyToUnload.TryGetValue(asset, out var age))
                continue;
            if (age + 1 < SyncAsset.DeadTime)
            {
                SyncAsset.ReadyToUnload[asset] = age + 1;
                continue;
            }
            ResourcesManager.instance.UnLoadResource(asset);
            SyncAsset.ReadyToUnload.Remove(asset);
        }
    }

    void HandleBackKey()
    {
        if (KeyInput.WentDown(Key.Escape))
            Back();
        if (IsTiming && Clock.Time > CountDown + QuitSeconds)
        {
            IsTiming = false;
            CountDown = 0;
        }
    }

    void Back()
    {
        if (TipManager.IsDialogBinding)
            return;
        if (TipManager.IsAnnouncing)
        {
            TipManager.HideSystemDialog();
            return;
        }
        if (TapToClose.CloseNewest())
            return;
        // A guide keeps its windows open, but not what the player is told or asked on the way.
        if (GuideManager.Instance.IsGuide && WindowManager.CurrentWindow != WindowType.Window_TwiceNotarize)
        {
            GuideManager.Instance.Insist();
            return;
        }
        var wasTipOpen = TipManager.IsTipOpen;
        if (wasTipOpen || !WindowManager.IsOpen(WindowType.WINDOW_LOGIN))
            TipManager.HideAllTips();
        // Who closes a tip wants to stay where it was.
        if (wasTipOpen || WindowManager.HidePopWindow())
            return;
        // The press that leads home isn't yet the wish to leave.
        var wasHome = ScreenManager.CurrentScreen == ScreenType.HOME_SCREEN;
        ScreenManager.HidePopScreen();
        if (wasHome)
            CountDownToQuit();
    }

    void CountDownToQuit()
    {
        if (IsTiming)
        {
            SDKManager.Instance?.ExitGame();
            return;
        }
        CountDown = (float)Clock.Time;
        IsTiming = true;
        SDKManager.Instance?.ShowToast(TextOf("quit_game_content"));
    }

    static void Pause()
    {
        ClientData.Instance.NewSetMusicMute(true);
        ClientData.Instance.NewSetSoundMute(true);
        AppManager.Pause();
        Device.KeepAwake = false;
        if (!GlobalConstants.isGameFinish)
            return;
        LocalNotifactionManager.Instance.Clear();
        LocalNotifactionManager.Instance.SetLocalNotifation();
    }

    static void Resume()
    {
        // The operators may have ended or changed it meanwhile.
        if (WindowManager.IsOpen(WindowType.Window_Notice))
            SDKManager.Instance!.StartShowGameNotice();
        var adverts = SceneObject.Find("SDKManager")?.GetComponent<AdManager>();
        ClientData.Instance.NewSetMusicMute(adverts is { IsShowingAd: true } || !PlayerModel.Instance.MusicSetting);
        ClientData.Instance.NewSetSoundMute(!PlayerModel.Instance.SoundSetting);
        AppManager.Resume();
        if (ScreenManager.Navigator?.CurrentWindow == ScreenType.BATTLE_SCREEN)
            Device.KeepAwake = true;
        if (!GlobalConstants.isGameFinish)
            return;
        LocalNotifactionManager.Instance.Clear();
        NetManager.Instance.CheckConnect();
        NewChatNetManager.Instance.CheckConnect();
    }

    /// <summary>Runs once. Each step stands alone: a failing one must not cost the player's settings.</summary>
    void ShutDown()
    {
        if (IsDestroy)
            return;
        IsDestroy = true;
        Action[] steps =
        [
            BattleBackup.Flush,
            AppManager.Quit,
            MessageManger.Dispose,
            NetManager.Instance.Dispose,
            NewChatNetManager.Instance.Dispose,
            ResourcesManager.instance.Release,
        ];
        foreach (var step in steps)
        {
            try
            {
                step();
            }
            catch (Exception e)
            {
                LogHub.Error("退出游戏报错" + e);
            }
        }
    }
}
