using Orvex.UI;

namespace Orvex.Net;

/// <summary>
/// The way into the game and back into it: connects, logs in, takes up a lost session again, and starts anew when
/// nothing else helps.
/// </summary>
public sealed partial class NetConnectManager : PlainSingleton<NetConnectManager>
{
    const int MostConnectTimeOuts = 3;
    const string AccountSetting = "uid";

    enum LoginType
    {
        Account = 0,
        Sdk = 1,
    }

    /// <summary>Rows of the table LoadData.</summary>
    enum FunnelStep
    {
        Connecting = 11,
        Connected = 12,
        TimedOut = 22,
        Reconnected = 23,
        ReconnectFailed = 24,
    }

    LoginType loginType;
    ServerAddress server;
    ServerAddress backup;
    string password = "";
    string token = "";
    string sessionId = "";
    string pendingSessionId = "";
    int connectTimeOuts;
    bool startsAnew;
    bool isDialogUp;

    /// <summary>The player was kicked or could not log in: a lost connection needs no dialog of its own.</summary>
    public bool isKickPlayerTip { get; set; }

    /// <summary>The account of the last developer login.</summary>
    public string Acount => SettingsStore.GetText(AccountSetting, "");

    static ServerLine Game => NetManager.Instance.Line;

    static ServerLine Chat => NewChatNetManager.Instance.Line;

    /// <summary>Follows both connections. Called once, after their managers are ready.</summary>
    public void Init()
    {
        Game.OnDisconnect += TipManager.WifiTips;
        Game.OnReconnect += OnReconnect;
        Game.OnReconnectFailed += OnReconnectFailed;
        Chat.OnConnect += ChatNetManager.Instance.RequestChatLogin;
        Chat.OnReconnect += ChatNetManager.Instance.RequestChatLogin;
        Chat.OnConnectTimeOut += ConnectChatLater;
        Chat.OnReconnectFailed += ConnectChatLater;
        WaitManager.Instance.OnWaiting += ShowWaiting;
        WaitManager.Instance.OnTimeOut += OnRequestTimeOut;
        ChatWaitManager.Instance.OnTimeOut += OnChatRequestTimeOut;
    }

    /// <summary>A developer logs in. The password lives in memory only.</summary>
    public void SetAccountLoginData(string account, string password, string host, int port)
    {
        PlayerModel.Instance.SetUid(account);
        SettingsStore.SetText(AccountSetting, account);
        this.password = password;
        server = new(host, port);
        backup = new(host, port);
        loginType = LoginType.Account;
    }

    /// <summary>The lobby has told where the game server is.</summary>
    public void SetSdkLoginData(string host, int port, string backupHost, int backupPort)
    {
        server = new(host, port);
        backup = new(backupHost, backupPort);
        loginType = LoginType.Sdk;
    }

    /// <summary>Connects to the game server and logs in.</summary>
    public void ConnectServer()
    {
        Report(FunnelStep.Connecting);
        SCCommonHandler.IsSCInit = false;
        Game.OnConnect -= OnConnect;
        Game.OnConnect += OnConnect;
        Game.OnConnectTimeOut -= OnConnectTimeOut;
        Game.OnConnectTimeOut += OnConnectTimeOut;
        Game.Connect(server, backup);
    }

    /// <summary>Connects to the chat server that the lobby has named. The chat login follows by itself.</summary>
    public void ConnectNewChatServer()
    {
        NotificationManager.Instance.Notify(ApplicationCMD.CANCEL_CONNECT_CHAT_SERVER_INVOKE);
        Chat.Connect(
            new(GlobalConstants.ChatIp, GlobalConstants.ChatPort),
            new(GlobalConstants.backupChatIp, GlobalConstants.backupChatPort)
        );
    }

    /// <summary>Connects again if a new login from the beginning was asked for.</summary>
    public void ReLoginAllFlow()
    {
        if (!startsAnew)
            return;
        startsAnew = false;
        ConnectServer();
    }

    /// <summary>The login token is shown again when a lost connection is taken up.</summary>
    public void SetToken(string value) => token = value;

    /// <summary>Keeps the id until the server has accepted the login that it belongs to.</summary>
    public void OnSCSessionId(string id) => pendingSessionId = id;

    public void SetNewSessionId() => sessionId = pendingSessionId;

    public void LogInfo(string text) => LogHub.Info(text);

    static void Report(FunnelStep step) => DataCollectionManager.Instance.LoadDataCollection((int)step, "");

    void OnConnect()
    {
        Report(FunnelStep.Connected);
        Game.OnConnect -= OnConnect;
        Game.OnConnectTimeOut -= OnConnectTimeOut;
        connectTimeOuts = 0;
        if (loginType == LoginType.Account)
            DoLogin();
        else
            DoSdkLogin();
    }

    void OnConnectTimeOut()
    {
        Report(FunnelStep.TimedOut);
        if (++connectTimeOuts < MostConnectTimeOuts || !WindowManager.IsOpen(WindowType.WINDOW_LOGIN))
        {
            ConnectServer();
            return;
        }
        connectTimeOuts = 0;
        startsAnew = true;
        ShowStartWindow();
        SDKManager.Instance!.StartShowGameNotice();
    }

    void OnReconnectFailed()
    {
        Report(FunnelStep.ReconnectFailed);
        UnConnectTip();
    }

    void OnReconnect()
    {
        Report(FunnelStep.Reconnected);
        TipManager.HideWifiTips();
        if (sessionId.Length == 0)
        {
            UnConnectTip();
            return;
        }
        Net.Send(
            new CSAccountReconnect
            {
                oldSessionId = sessionId,
                token = token,
                num = Game.Client.ServerSequence,
            },
            false
        );
    }

    void ConnectChatLater()
    {
        if (!isDialogUp && !WindowManager.IsOpen(WindowType.WINDOW_LOGIN) && !WindowManager.IsOpen(WindowType.WINDOW_START))
            NotificationManager.Instance.Notify(ApplicationCMD.START_CONNECT_CHAT_SERVER);
    }

    static void ShowWaiting(bool waits)
    {
        if (waits)
            TipManager.WaitTips();
        else
            TipManager.HideWaitTips();
    }

    void OnRequestTimeOut(int id)
    {
        if (id is MsgDef.CSLogin or MsgDef.CSCharacterLogin)
            UnConnectTip();
        else if (id == MsgDef.CSWatchVideoAdverStart)
            Dialogs.Toast("video_lose_notice_desc_001");
        else if (id == MsgDef.CSResurrectBattle)
            NotificationManager.Instance.Notify(ApplicationCMD.REVIVAL_UNANSWERED);
        if (ScreenManager.IsOpen(ScreenType.BATTLE_SCREEN) || GuideDataManager.IsUseLocalData || !WaitManager.Instance.CountTimeOut())
            return;
        TipManager.WifiTips();
        UnConnectTip();
    }

    static void OnChatRequestTimeOut(int id)
    {
        if (id == MsgDef.CSZChatSendMessage && WindowManager.IsOpen(WindowType.Window_Chat))
            TipManager.WifiTips();
    }
}
