/*
 * Loads the game on the window's first opening and leaves for home once loading and login are both
 * done. The first opening runs a chain of callbacks: initial assets, required tables, the guide
 * battle, then the network managers and a second set of views. Login and those views run side by
 * side, and both end in showSucceedUI, which acts when all its conditions hold. A later opening
 * skips the chain and reloads only what the flags in GlobalConstants name.
 */
using System.Collections;
using System.Net;
using System.Net.Sockets;
using Orvex;
using Orvex.Net;

/// <summary>
/// Follows the start window: loads the game, signs in to the game server and opens home once both the home screen's views and the whole
/// state of the player have arrived. Opened again later, it waits for the new login. In developer mode it asks for an account instead.
/// </summary>
public class LoginWindow : UIWindow
{
    const string LastServer = "LAST_SELECT_SEVER";
    const string Waiting = "login_common_desc_001";
    const int guideLevelId = 101;

    /// <summary>
    /// Static, so it outlives the window, and nothing sets it back: once the views are loaded, a
    /// later opening waits only for the player's state.
    /// </summary>
    static bool IsLoadSecondCom;

    Slider? Slider_Loading;
    Text? Text_State;
    Text? Text_State2;
    Text? Text_VersionInfo;
    SceneObject? Ring;
    SceneObject? InputAndLogin;
    InputField? InputField_IP;
    InputField? InputField_ID;
    InputField? InputField_PassWord;
    bool isFirstOpen = true;

    public override bool IsAutoClose => false;

    /// <summary>The part of the bar before the tutorial's battle; all of it on a device that is past the tutorial.</summary>
    static float BeforAssetWeight => SettingsStore.GetInt("BeforLoadGuideBattle") == 1 ? 1 : 0.5f;

    static ServerPreset[] Presets => GameConfigManager.Instance.ServerPresets;

    /// <summary>For a patch that brings another patch and its tables.</summary>
    public static void ReloadConfigAndCode()
    {
        ReadHotFix();
        ConfFact.ReloadConfig();
    }

    protected override void OnInit()
    {
        base.OnInit();
        Slider_Loading = FindChildComponent<Slider>("Slider_Loding");
        Text_State = Bind<Text>("GameObject_LoadingText/Text_State");
        Text_State2 = Bind<Text>("GameObject_LoadingText/Text_State2");
        Text_VersionInfo = FindChildComponent<Text>("Text_VersionNum");
        Ring = Bind<SceneObject>("Ring");
        InputAndLogin = FindChild("InputAndLogin");
        InputField_IP = Bind<InputField>("Frame_1136/InputAndLogin/InputField_IP");
        InputField_ID = Bind<InputField>("Frame_1136/InputAndLogin/InputField_UserAccount");
        InputField_PassWord = Bind<InputField>("Frame_1136/InputAndLogin/InputField_Password");
        Backgrounds.Cover(FindChildComponent<Image>("BG"));
        AddMouseClick(FindChild("Button_Login")!, LoginFun);
        AddMouseClick(FindChild("GameButton_Service")!, StartWindow.OnClickService);
        Bind<ServerPicker>("Frame_1136/InputAndLogin/ServerSelect").Fill(Presets.Select(static preset => preset.Name), ConsoleResult);
        InputField_IP.Text = SettingsStore.GetText(LastServer, "");
        if (InputField_IP.Text == "")
            ConsoleResult(0);
        InputAndLogin!.SetActive(false);
        Text_VersionInfo!.Content = "";
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        // Subscribed before ReLoginAllFlow, since the login which that call may start reports back
        // through this event. The call does nothing unless a restart has set startsAnew.
        SCCommonHandler.OnConnectSucceed += showSucceedUI;
        NetConnectManager.Instance.ReLoginAllFlow();
        if (isFirstOpen)
        {
            ShowLoading();
            loadInitGameAsset();
            if (GlobalConstants.isExcelReload)
                ReloadSpecailExcelData();
        }
        else
        {
            ReloadWhatTheUpdateBrought();
            ShowWaiting();
        }
        isFirstOpen = false;
        // Cleared only after the branches above have read them; left set, they would make the next
        // opening reload again.
        GlobalConstants.isCodeReload = false;
        GlobalConstants.isExcelReload = false;
        StartRoutine(ShowDots());
    }

    protected override void OnClose()
    {
        base.OnClose();
        // The event is static and would keep calling a closed window. StopAllRoutine is needed as
        // well, because ShowDots has no end of its own.
        SCCommonHandler.OnConnectSucceed -= showSucceedUI;
        StopAllRoutine();
        Dispose();
    }

    static void ReloadSpecailExcelData()
    {
        LogHub.Info("ReloadSpecailExcelData================");
        EarlyTables.Reload();
    }

    static void ReadHotFix()
    {
        hotMgr.ReleaseAll();
        hotMgr.Init();
    }

    static void ReloadWhatTheUpdateBrought()
    {
        if (GlobalConstants.isCodeReload)
        {
            ReadHotFix();
            hotMgr.RefType?.TryInvokeMethod("InitMessageManager");
        }
        if (GlobalConstants.isExcelReload)
            ConfFact.ReloadConfig();
    }

    void ShowLoading()
    {
        Text_State!.SetI18N("common_text_loading");
        Slider_Loading!.Value = 0;
        SetLoadingActive(true);
    }

    void ShowWaiting()
    {
        Text_State!.SetI18N(Waiting);
        SetLoadingActive(false);
    }

    /// <summary>The bar, or else the ring and the dots: something always shows that the game is alive.</summary>
    void SetLoadingActive(bool isLoading)
    {
        Slider_Loading!.SceneObject.SetActive(isLoading);
        Ring!.SetActive(!isLoading);
        Text_State2!.SceneObject.SetActive(!isLoading);
    }

    IEnumerator ShowDots()
    {
        // Counts 0, 1, 2, 3 and back to 0, since (3 + 1) % 4 is 0, so the text goes from empty to
        // three dots, one step a second.
        for (var dots = 0; ; dots = (dots + 1) % 4)
        {
            Text_State2!.Content = new('.', dots);
            yield return EngineUtil.GetOneWaitForSeconds(1);
        }
    }

    void loadInitGameAsset()
    {
        DataCollectionManager.Instance.LoadDataCollection(6, "");
        // With a weight of 0.5, a progress of 0.6 puts the bar at 0.3, and the second half is left
        // to the battle. With a weight of 1 this load fills the whole bar.
        BeforInGameLoadManager.Instance.Load(
            progress => Slider_Loading!.Value = progress * BeforAssetWeight,
            () => RequiredTables.Ensure(PreloadGuideBattle)
        );
    }

    /// <summary>A new player's first battle begins at once, so it is loaded now. The login goes on whether or not that works.</summary>
    void PreloadGuideBattle()
    {
        if (BeforAssetWeight == 1)
        {
            handleOnLoadAssetFinished();
            return;
        }
        GlobalConstants.isBeforLoadGuideBattle = true;
        BattlePreLoadRes.preLoadRes(0, guideLevelId, ShowProgress, null, _ => handleOnLoadAssetFinished(), checkAsset: true);

        // Fills the rest of the bar: from a weight of 0.5, a progress of 0.4 gives 0.7. The number
        // of failures is not shown.
        void ShowProgress(float progress, int failures) => Slider_Loading!.Value = float.Lerp(BeforAssetWeight, 1, progress);
    }

    /// <summary>Everything is in memory: connect.</summary>
    void handleOnLoadAssetFinished()
    {
        GlobalConstants.isBeforLoadGuideBattle = false;
        GlobalConstants.isGameFinish = true;
        BattlePingManager.Instance.InitBattleKeepAlive();
        // NetConnectManager.Init hooks its handlers to the lines of the game and chat managers, so
        // those two come first. It does not remove old handlers, so a second run would make them
        // fire twice; isFirstOpen keeps this chain to one run per window.
        NetManager.Init();
        NewChatNetManager.Init();
        NetConnectManager.Instance.Init();
        MessageManger.Init();
        if (GameConfigManager.Instance.HideSDKLogin)
        {
            Slider_Loading!.SceneObject.SetActive(false);
            InputAndLogin!.SetActive(true);
            InputField_ID!.Text = NetConnectManager.Instance.Acount;
        }
        else
        {
            // Has to come before ConnectServer, which uses the stored addresses; the login type
            // stored with them makes OnConnect choose DoSdkLogin.
            NetConnectManager.Instance.SetSdkLoginData(
                GlobalConstants.Ip,
                GlobalConstants.Port,
                GlobalConstants.backupIp,
                GlobalConstants.backupPort
            );
            NetConnectManager.Instance.ConnectServer();
            ShowWaiting();
            ShowVersion();
        }
        DataCollectionManager.Instance.LoadDataCollection(7, "");
        LoadSecondRes();
    }

    void ShowVersion()
    {
        var id = PlayerModel.Instance.PlayerShrotId;
        var version = TextOf("game_about_version_001", GlobalConstants.ClientVersion);
        // Before the first login there is no account to tell of.
        Text_VersionInfo!.Content = id.Length == 0 ? version : $"{TextOf("game_about_account_001", id)}\n{version}";
    }

    void LoadSecondRes()
    {
        var views = new ProgressItem_LoadAssetsAsync(
            [new() { AssetType = AssetType.GameUI, FileNames = ["Home/Screen_Home", "Home/HomeBuilding", "WorldMap/Screen_WorldMap"] }],
            null
        );
        var queue = new ProgressItem_ProgressItemQueueRun();
        queue.SetProgressData([new(2, views)]);
        // Attached before Start, so that the finish cannot be missed; other status changes are
        // passed over.
        queue.OnStatusChange += item =>
        {
            if (item.Status == ProgressItemStatus.Finished)
                LoadSecondComplete();
        };
        DataCollectionManager.Instance.LoadDataCollection(26, "");
        queue.Start(autoDispose: true);
    }

    void LoadSecondComplete()
    {
        DataCollectionManager.Instance.LoadDataCollection(27, "");
        IsLoadSecondCom = true;
        showSucceedUI();
    }

    /// <summary>Runs when the views are there and when the player's state is there; the later one opens home.</summary>
    void showSucceedUI()
    {
        // ConnectServer sets IsSCInit to false, so the state of an earlier login cannot open home
        // for a new one. IsOpen covers views that finish loading after the window has closed.
        if (!IsLoadSecondCom || !SCCommonHandler.IsSCInit || !IsOpen)
            return;
        // Removed at once so that another success does not enter home twice; OnClose removes it
        // again, which does no harm.
        SCCommonHandler.OnConnectSucceed -= showSucceedUI;
        WindowManager.HideWindow(WindowType.WINDOW_LOGIN);
        JumpManager.Instance.EnterHomeScreen(false, true);
        GuideManager.Instance.Init();
    }

    /// <summary>A developer has picked the servers.</summary>
    void ConsoleResult(int entry)
    {
        if (!GameConfigManager.Instance.HideSDKLogin)
            return;
        // An entry outside the list, such as 0 when there are no presets, gives null: the settings
        // stay and the field just shows the current address.
        if (Presets.ElementAtOrDefault(entry) is { } preset)
        {
            GlobalConstants.Ip = preset.Ip;
            GlobalConstants.ChatIp = preset.ChatIp ?? GlobalConstants.ChatIp;
            if (preset.ContentAddress is { } content)
                RemoteResourcesManager.Instance.ReadLocalFileList(
                    $"{content}{GlobalConstants.ClientVersion}/{CPathManager.Instance.assetRootDir}/"
                );
        }
        InputField_IP!.Text = GlobalConstants.Ip;
    }

    /// <summary>The developers' own login.</summary>
    void LoginFun()
    {
        if (InputField_ID!.Text.Length == 0)
        {
            LogHub.Error("ID不能为空！！！");
            return;
        }
        var address = InputField_IP!.Text;
        // TryParse alone also takes short forms such as a single number, hence the count of four
        // parts. The family test turns away IPv6 text that ends in dotted IPv4 form, since that
        // also splits into four.
        if (address.Split('.').Length != 4 || !IPAddress.TryParse(address, out var ip) || ip.AddressFamily != AddressFamily.InterNetwork)
        {
            LogHub.Error("请输入正确的IP");
            return;
        }
        GlobalConstants.Ip = address;
        SettingsStore.SetText(LastServer, address);
        // Also saves the account name, which the form shows again through Acount, and stores the
        // login type that sends OnConnect to DoLogin. The same host serves as backup.
        NetConnectManager.Instance.SetAccountLoginData(
            InputField_ID.Text,
            InputField_PassWord!.Text,
            GlobalConstants.Ip,
            GlobalConstants.Port
        );
        NetConnectManager.Instance.ConnectServer();
        ShowWaiting();
    }
}
