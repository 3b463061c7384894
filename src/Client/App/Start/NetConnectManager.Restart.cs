using Orvex.UI;

namespace Orvex.Net;

public sealed partial class NetConnectManager
{
    /// <summary>Starts the whole way in again, from the start window.</summary>
    public void ReConnectServer()
    {
        startsAnew = true;
        LeaveGame();
        ShowStartWindow();
        HideNetworkTips();
        CloseLines();
        CheckForUpdate();
    }

    /// <summary>Another account was chosen: starts over and signs in with what the player model holds.</summary>
    public void SDkSwitchUserAndRestartGame()
    {
        startsAnew = true;
        LeaveGame();
        CloseLines();
        ShowStartWindow();
        // What the other player has typed or chosen there is theirs.
        WindowManager.Navigator?.Renew();
        ScreenManager.Navigator?.Renew();
        HideNetworkTips();
        // Nor must they answer for the line that the other one has lost.
        HideDialog();
        SDKManager.Instance!.ReConnectGameLobby();
    }

    /// <summary>The server has sent the player away.</summary>
    public void KickPlayer() => ReConnectServer();

    /// <summary>The game must not bring back a player who was sent away and still reads why.</summary>
    public void StayAway()
    {
        CloseLines();
        HideNetworkTips();
    }

    /// <summary>Gives the connection up; the player may connect again from the login window.</summary>
    public void UnConnectTip()
    {
        if (isKickPlayerTip || isDialogUp || WindowManager.IsOpen(WindowType.Window_Notice))
            return;
        LeaveGame();
        ShowLogin();
        HideNetworkTips();
        CloseLines();
        ShowLostConnection(ConnectServer);
    }

    /// <summary>The session could not be taken up, or the login was refused: the whole way in is gone again.</summary>
    public void UnConnectTipLoginError()
    {
        isKickPlayerTip = true;
        LeaveGame();
        ShowLogin();
        HideNetworkTips();
        CloseLines();
        ShowLostConnection(() =>
        {
            startsAnew = true;
            ShowStartWindow();
            CheckForUpdate();
        });
    }

    /// <summary>Back to the login window.</summary>
    public void ShowLogin()
    {
        NetManager.Instance.ClearDnsData();
        ScreenManager.Navigator?.Vacate();
        WindowManager.Navigator?.Vacate();
        WindowManager.ShowWindow(WindowType.WINDOW_LOGIN);
    }

    /// <summary>Back to the start window, at the beginning of its progress.</summary>
    public void ShowStartWindow()
    {
        ScreenManager.Navigator?.Vacate();
        WindowManager.Navigator?.Vacate();
        GlobalConstants.initializeState = InitializeState.None;
        WindowManager.ShowWindow(WindowType.WINDOW_START);
    }

    public void HideDialog()
    {
        isKickPlayerTip = false;
        isDialogUp = false;
        TipManager.HideAllTips();
        TipManager.HideDialog();
    }

    /// <summary>Forgets what belongs to the player who was logged in.</summary>
    public void ClearData()
    {
        sessionId = "";
        pendingSessionId = "";
        token = "";
        PlayerModel.Instance.serviceUnReadMsgCount = 0;
        ShopModel.Instance.gemQueue.Clear();
        GuideMsgIntercept.Clear();
        PlayerData.Clear();
        WaitManager.Instance.ClearTimes();
    }

    void LeaveGame()
    {
        Game.OnConnect -= OnConnect;
        Game.OnConnectTimeOut -= OnConnectTimeOut;
        MessageQueueManager.Instance.Clear();
        WindowMemoryManager.ForgetAll();
        ClearData();
    }

    static void CloseLines()
    {
        NotificationManager.Instance.Notify(ApplicationCMD.CANCEL_CONNECT_CHAT_SERVER_INVOKE);
        Game.Close();
        Chat.Close();
    }

    static void HideNetworkTips()
    {
        TipManager.HideWifiTips();
        TipManager.HideWaitTips();
    }

    static void CheckForUpdate()
    {
        RemoteResourcesManager.Instance.ClearData();
        GameUpdateManager.StartCheckForceUpdate(1);
    }

    void ShowLostConnection(Action goOn)
    {
        isDialogUp = true;
        TipManager.Dialog(
            TextOf("reconnect_title_network"),
            TextOf("reconnect_message_network"),
            TextOf("UI_Window_HeroLevelUpResult_04"),
            () =>
            {
                HideDialog();
                goOn();
            },
            false
        );
    }
}
