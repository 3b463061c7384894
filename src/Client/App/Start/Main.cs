/*
 * Sets up paths, resources, navigators, controllers and early tables in a fixed order, spread over
 * frames by two coroutines, then shows the start window. OnCreate prepares the paths that Open
 * hands to ResourcesManager, and Open hooks up the static events before it starts StartApp. After
 * that the code reacts to events: handlers for update, login and notice move the start on, and
 * others delay or cancel the connection to the chat server. OnDestroy takes the subscriptions
 * back.
 */
using System.Collections;
using System.Globalization;
using Orvex.Net;

/// <summary>
/// The first scene's start object. Takes the client from a cold start to the start window; from there the publisher's services, the
/// update, the notice and the lobby each push the start stage on.
/// </summary>
public class Main : AppEngine
{
    const int LoadsAtOnce = 30;

    readonly Subscriptions events = new();
    public string outerResourcesPath = "";
    public LoadAssetMode loadMode;

    /// <summary>Content on demand may come by itself while the network is a local one.</summary>
    public bool enableAutoDownload;
    public CanvasScaler? canvasScalerTemp;

    protected override void OnCreate()
    {
        CPathManager.Instance.InitPath(outerResourcesPath);
        // Overwrites whatever value the public field was given, before Open reads it.
        loadMode = LoadAssetMode.LocalAssetBundle;
        FitCanvas();
        Screen.Resized += FitCanvas;
    }

    protected override void OnStart() => StartRoutine(Open());

    protected override void OnDestroy()
    {
        // These events are static and outlive this object, so each += in OnCreate and Open needs
        // its -= here; the notifications held in events go with Dispose.
        Screen.Resized -= FitCanvas;
        GameUpdateManager.OnClientConfigComplete -= OnGetClientConfigComplete;
        RemoteResourcesManager.OnClientStartDownLoad -= OnClientStartDownLoad;
        events.Dispose();
        base.OnDestroy();
    }

    void FitCanvas() => LayerManager.Instance.InitCanvasScale(canvasScalerTemp!);

    IEnumerator Open()
    {
        ResourcesManager.instance.Init(
            loadMode,
            CPathManager.Instance.innerResourcesPath,
            CPathManager.Instance.outerResourcesPath,
            LoadsAtOnce
        );
        // Only the access to the property counts; its value is not used.
        _ = PoolManager.SingleTon;
        GameUpdateManager.ReadGameVersionConfig();
        yield return Wait.EndOfFrame;

        GameUpdateManager.OnClientConfigComplete += OnGetClientConfigComplete;
        RemoteResourcesManager.OnClientStartDownLoad += OnClientStartDownLoad;
        ThreadRun.Initialize();
        GameLoop.Instance.Init();
        Log.ReadSwitch();
        Log.ShowLog = GameConfigManager.Instance.TestPattern;
        CustomQualitySetting.Instance.AutoSet();
        StartRoutine(StartApp());
    }

    IEnumerator StartApp()
    {
        events.Add(ApplicationCMD.LOGIN_SUCESS, LoginSucceed);
        events.Add(ApplicationCMD.LOGIN_Faild, SdkLoginFiled);
        events.Add(ApplicationCMD.NO_GAME_NOTICE, NoGameNotice);
        events.Add(ApplicationCMD.START_CONNECT_CHAT_SERVER, StartConnectChatInvoke);
        events.Add(ApplicationCMD.CANCEL_CONNECT_CHAT_SERVER_INVOKE, CancelConnectChatInvoke);
        Initialize();
        WindowNavigator.AutoDiposeOnHide = false;
        WindowManager.Navigator = new GameWindowNavigator();
        ScreenManager.Navigator = new GameScreenNavigator();
        AppController.Initialize<ScreenController>();
        AppController.Initialize<WindowController>();
        AppController.Initialize<SoundController>();
        ConfKey.Init();
        yield return Wait.EndOfFrame;

        EarlyTables.Load();
        yield return Wait.EndOfFrame;

        WindowManager.ShowWindow(WindowType.WINDOW_START);
        GlobalConstants.initializeState = InitializeState.None;
        yield return Wait.EndOfFrame;

        // Three ways on: the publisher's SDK, whose events drive the rest; a developer's update
        // check; or neither, where the config handler is called directly and the stage jumps
        // straight to LobbyLoginSucceed.
        if (!GameConfigManager.Instance.HideSDKLogin)
        {
            SDKManager.Instance!.InitSdk();
            SDKManager.Instance.SendSDKTrackGameEvent("custom_loss", "launchgame_new_firsttime", "1");
        }
        else if (GameConfigManager.Instance.IsCheckUpdate)
            GameUpdateManager.StartCheckForceUpdate(1);
        else
        {
            // Passing the client's own version makes the comparison in the handler equal, so the
            // local file list is read.
            OnGetClientConfigComplete(Text(GlobalConstants.FileListVersion));
            GlobalConstants.initializeState = InitializeState.LobbyLoginSucceed;
        }
    }

    void OnGetClientConfigComplete(string fileListVersion)
    {
        var address = $"{GlobalConstants.GetAssetUrl()}{GlobalConstants.ClientVersion}/{CPathManager.Instance.assetRootDir}/";
        // Compared as text: with a local version of 12, "12" reads the local list, while "13" or
        // any other text starts InitFileList with that version.
        if (fileListVersion == Text(GlobalConstants.FileListVersion))
            RemoteResourcesManager.Instance.ReadLocalFileList(address);
        else
            RemoteResourcesManager.Instance.InitFileList(address, fileListVersion);
        RemoteResourcesManager.Instance.enableAutoDownLoad = RunPlatformHelper.isWIFI() && enableAutoDownload;
    }

    void OnClientStartDownLoad() => StartRoutine(RemoteResourcesManager.Instance.DownLoadWork());

    void LoginSucceed()
    {
        TipManager.HideWifiTips();
        GlobalConstants.initializeState = InitializeState.LobbyLoginSucceed;
    }

    void SdkLoginFiled()
    {
        TipManager.HideWifiTips();
        CommonUtil.ReSdkLogin();
    }

    void NoGameNotice()
    {
        // In developer mode there may be no SDK object, hence the null check, and no login answer
        // is awaited. Otherwise the stage becomes GetNoticeComplete, and LoginSucceed later moves
        // it on.
        SDKManager.Instance?.Login();
        GlobalConstants.initializeState = GameConfigManager.Instance.HideSDKLogin
            ? InitializeState.LobbyLoginSucceed
            : InitializeState.GetNoticeComplete;
    }

    void StartConnectChatInvoke()
    {
        // Drops a call still waiting, so repeated requests leave one connection attempt, timed
        // from the latest request.
        CancelConnectChatInvoke();
        var setting = ConfClientSetting.Get("RECONNECT_CHAT_SERVER");
        // A missing row gives a delay of 10; a value that is not a number makes float.Parse throw.
        CallLater(OnConnectChatServer, setting == null ? 10 : float.Parse(setting.value, GlobalConstants.styleF, GlobalConstants.cultureF));
    }

    void CancelConnectChatInvoke() => CancelCalls(OnConnectChatServer);

    void OnConnectChatServer() => NetConnectManager.Instance.ConnectNewChatServer();

    static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);
}
