using System.Globalization;
using Orvex.Net;
using Orvex.UI;

/// <summary>Follows the login and the player's account.</summary>
public partial class SCAccountHandler : MessageHandler
{
    public override void Register()
    {
        Bind<SCMsgFill>(OnSCMsgFill);
        Bind<SCLoginResult>(OnSCLoginResult);
        Bind<SCCharacterLoginResult>(OnSCCharacterLoginResult);
        Bind<SCAccountReconnectResult>(OnSCAccountReconnectResult);
        Bind<SCAccountLoginQueue>(OnSCAccountLoginQueue);
        Bind<SCKeyActivate>(OnSCKeyActivate);
        Bind<SCChangeHumanImage>(OnSCChangeHumanImage);
        Bind<SCChangeName>(OnSCChangeName);
        Bind<SCHumanUpdate>(OnSCHumanUpdate);
        Bind<SCChangeAvatar>(OnSCChangeAvatar);
        Bind<SCHumanRecordInit>(OnSCHumanRecordInit);
        Bind<SCHumanRecordUpdate>(OnSCHumanRecordUpdate);
        Bind<SCSaveClientSet>(OnSCSaveClientSet);
        Bind<SCPushTopics>(OnSCPushTopics);
        Bind<SCKickPlayer>(OnSCKickPlayer);
        Bind<SCHumanBaninfoUpdate>(OnSCHumanBaninfoUpdate);
        Bind<SCGetPlayerInfo>(OnSCGetPlayerInfo);
        RegisterOffers();
    }

    public void OnSCLoginResult(object message)
    {
        var result = (SCLoginResult)message;
        if (result.resultCode >= 1)
        {
            PlayerModel.Instance.SetLoginToken(result.token);
            Net.Send(new CSCharacterLogin { token = result.token }, true);
            NetConnectManager.Instance.SetToken(result.token);
            return;
        }
        if (result.resultCode == LoginRefusal.Banned)
        {
            WindowManager.ShowWindow(
                WindowType.Window_TwiceNotarizeBan,
                new Window_TwiceNotarizeBanScript.Param
                {
                    reason = result.resultReason,
                    lefttime = long.TryParse(result.param1, CultureInfo.InvariantCulture, out var end) ? end : -1,
                }
            );
            return;
        }
        LogHub.Error($"OnSCLoginResult Fail,resultCode ={result.resultCode} ");
        if (
            result.resultCode is LoginRefusal.Unknown or LoginRefusal.OpenedElsewhere or LoginRefusal.Idle
            || !GameConfigManager.Instance.HideSDKLogin
        )
            NetConnectManager.Instance.ReConnectServer();
    }

    public void OnSCCharacterLoginResult(object message)
    {
        var result = (SCCharacterLoginResult)message;
        if (result.resultCode < 1 || result.human == null)
        {
            NetConnectManager.Instance.UnConnectTipLoginError();
            return;
        }
        PlayerInfoModel.Instance.InitFromLoginData(result.human);
        SettingsReport.SendKept();
        var sdk = SDKManager.Instance!;
        if (result.human.isNewUser)
        {
            DataCollectionManager.Instance.LoadDataCollection(31, "");
            sdk.SubmitData(SDKConstants.EVENT_CREATE_ROLE, "", "", "", "");
        }
        NetConnectManager.Instance.ConnectNewChatServer();
        NetConnectManager.Instance.SetNewSessionId();
        sdk.SendSDKReportServer();
        sdk.SendSDKTrackGameEvent("custom_active", "login_server", "1");
        sdk.SendSDKTrackGameEvent("custom_loss", "login_end", "1");
    }

    public void OnSCAccountReconnectResult(object message)
    {
        var result = (SCAccountReconnectResult)message;
        WaitManager.Instance.ClearTimes();
        if (result.resultCode >= 1)
        {
            LogHub.Info("OnSCAccountReconnectResult Succeed");
            GuideMsgIntercept.CheckReleaseMsg();
            SettingsReport.SendKept();
            ClaimAdvertRewardAgain();
            NetConnectManager.Instance.SetNewSessionId();
            return;
        }
        LogHub.Info($"OnSCAccountReconnectResult Fail   ErrorCode={result.resultCode}");
        // A fight may be finished without the server. Its result and what follows may not.
        if (BattleManager.Instance is not { IsInBattle: true, IsBattleEnd: false })
            NetConnectManager.Instance.UnConnectTipLoginError();
    }

    public static void OnChangeNameSuccess()
    {
        var player = PlayerModel.Instance;
        if (Window_ChangeNameScript.Name is { } name)
        {
            player.SetUserName(name);
            // The update that counts this change follows the answer.
            if (player.FreeCnTimes < 1)
                SDKManager.Instance?.CurrencyChange(-Window_ChangeNameScript.Price, "rename");
        }
        Window_ChangeNameScript.Name = null;
        NotificationManager.Instance.Notify(ApplicationCMD.CHANGE_PLAYER_INFO);
        WindowManager.HideWindow(WindowType.Window_ChangeName);
        if (GuideManager.Instance.IsGuide)
            GuideManager.Instance.Next();
    }

    public void OnSCChangeName(object message)
    {
        if (((SCChangeName)message).result)
        {
            OnChangeNameSuccess();
            return;
        }
        Window_ChangeNameScript.Name = null;
        Dialogs.Toast("UI_Window_SetNameScript_01");
    }

    public void OnSCChangeAvatar(object message)
    {
        if (((SCChangeAvatar)message).result)
            NotificationManager.Instance.Notify(ApplicationCMD.CHANGE_PLAYER_INFO);
        else
            Dialogs.Refused();
    }

    public void OnSCSaveClientSet(object message)
    {
        if (((SCSaveClientSet)message).result)
            LogHub.Info("SCSaveClientSet Succeed");
    }

    public void OnSCPushTopics(object message)
    {
        var topics = (SCPushTopics)message;
        PlayerInfoModel.Instance.NewTopics(topics.newTopics);
        PlayerInfoModel.Instance.CancelTopics(topics.cancelTopics);
        foreach (var topic in Split(topics.newTopics))
            SDKManager.Instance!.SubScriptToTopic(topic);
        foreach (var topic in Split(topics.cancelTopics))
            SDKManager.Instance!.UnSubScriptToTopic(topic);
    }

    public void OnSCKickPlayer(object message)
    {
        if (message is not SCKickPlayer kick)
            return;
        LogHub.Info($"OnSCKickPlayer==========={kick.resultCode}");
        var connection = NetConnectManager.Instance;
        switch (kick.resultCode)
        {
            case LoginRefusal.OpenedElsewhere or LoginRefusal.Banned:
                ShowKicked(
                    "reconnect_title_server_admin_modification",
                    "reconnect_message_server_admin_modification",
                    connection.KickPlayer
                );
                break;
            case LoginRefusal.Idle:
                ShowKicked("reconnect_title_server_idle", "reconnect_message_server_idle", connection.ReConnectServer);
                break;
            default:
                connection.UnConnectTipLoginError();
                break;
        }
    }

    public void OnSCHumanBaninfoUpdate(object message)
    {
        if (message is SCHumanBaninfoUpdate update)
            BanModel.Instance.SCHumanBaninfoUpdate(update);
    }

    public void OnSCGetPlayerInfo(object message) => OtherPlayerInfoModel.Instance.OnSCGetPlayerInfo((SCGetPlayerInfo)message);

    /// <summary>A patch may show it.</summary>
    public void OnSCMsgFill(object message) { }

    /// <summary>A patch may show it.</summary>
    public void OnSCAccountLoginQueue(object message) { }

    /// <summary>A patch may show it.</summary>
    public void OnSCKeyActivate(object message) { }

    /// <summary>A patch may show it.</summary>
    public void OnSCChangeHumanImage(object message) { }

    /// <summary>The answer to a watched advert may have been lost with the connection.</summary>
    static void ClaimAdvertRewardAgain()
    {
        if (ScreenManager.IsOpen(ScreenType.HOME_SCREEN))
            AdNetManager.Instance.GetAdReward();
    }

    static void ShowKicked(string title, string reason, Action goOn)
    {
        NetConnectManager.Instance.StayAway();
        TipManager.Dialog(
            TextOf(title),
            TextOf(reason),
            TextOf("UI_Window_HeroLevelUpResult_04"),
            () =>
            {
                TipManager.HideDialog();
                goOn();
            },
            false
        );
    }

    static string[] Split(string topics) => topics.Length == 0 ? [] : topics.Split(',');
}
