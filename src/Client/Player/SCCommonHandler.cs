using Orvex.Net;

/// <summary>Follows what the game server tells of itself: its clock, its session, its switches and its announcements.</summary>
public class SCCommonHandler : MessageHandler
{
    /// <summary>The server has sent everything that a login brings.</summary>
    public static bool IsSCInit { get; set; }

    /// <summary>The player comes in. After a lost line the servers may send all of that once more, but they have been greeted.</summary>
    public static bool IsSigningIn => !IsSCInit;

    /// <summary>Raised at the end of everything that a login brings.</summary>
    public static event Action? OnConnectSucceed;

    public override void Register()
    {
        Bind<SCInform>(OnSCInform);
        Bind<SCInformMsg>(OnSCInformMsg);
        Bind<SCBonusInfo>(OnSCBonusInfo);
        Bind<SCKick>(OnSCKick);
        Bind<SCSystemError>(OnSCSystemError);
        Bind<SCSessionId>(OnSCSessionId);
        Bind<SCReconnectResult>(OnSCReconnectResult);
        Bind<SCGameError>(OnSCGameError);
        Bind<SCPing>(OnSCPing);
        Bind<SCNeedPushBattleMsg>(OnSCNeedPushBattleMsg);
        Bind<SCInitFinish>(OnSCInitFinish);
        Bind<SCGameFunctionClosedMsg>(OnSCGameFunctionClosedMsg);
        Bind<SCGameSwitchList>(OnSCGameSwitchList);
        Bind<SCClearBossReward>(OnSCClearBossReward);
        Bind<SCHumanBuffInit>(OnSCHumanBuffInit);
        Bind<SCHumanBuffUpdate>(OnSCHumanBuffUpdate);
        Bind<SCHandshake>(OnSCHandshake);
        Bind<SCAbTestInit>(OnSCAbTestInit);
        Bind<SCMopubAdInit>(OnSCMopubAdInit);
        Bind<SCShowZephSdkButton>(OnSCShowZephSdkButton);
    }

    /// <summary>The server still waits for a battle's result. One that is being fought will be sent when it ends.</summary>
    public void OnSCNeedPushBattleMsg(object message)
    {
        var request = (SCNeedPushBattleMsg)message;
        if (ScreenManager.CurrentScreen != ScreenType.BATTLE_SCREEN)
            BattleServerModel.Instance.SendBattleDataLocal(request.battleTokenSpecified ? request.battleToken : BattleServerModel.AnyToken);
    }

    public void OnSCInform(object message)
    {
        var inform = (SCInform)message;
        LogHub.Info($"#Error# channel = {inform.channel},content = {inform.content}");
    }

    /// <summary>Something that the operators announce: in a dialog or in passing.</summary>
    public void OnSCInformMsg(object message)
    {
        var inform = (SCInformMsg)message;
        if (inform.channel == InformChannel.Dialog && !string.IsNullOrEmpty(inform.title) && !string.IsNullOrEmpty(inform.content))
            TipManager.SystemDialog(inform.title, inform.content, "UI_Window_HeroLevelUpResult_04", TipManager.HideSystemDialog, false);
        else if (inform.channel == InformChannel.Toast && !string.IsNullOrEmpty(inform.content))
            TipManager.ShowErrorTip(inform.content, 0, true);
    }

    public void OnSCSystemError(object message) => LogHub.Error($"SCSystemError, errorCode ={((SCSystemError)message).errorCode}");

    public void OnSCSessionId(object message) => NetConnectManager.Instance.OnSCSessionId(((SCSessionId)message).sessionId);

    public void OnSCPing(object message) => PlayerInfoModel.Instance.LoadServerTime(((SCPing)message).date);

    public void OnSCHandshake(object message) => Net.HandShakeSuccess!();

    public void OnSCInitFinish(object message)
    {
        IsSCInit = true;
        MessageQueueManager.Instance.Recall();
        EventHelper.Instance.Do(OnConnectSucceed);
        RankNetManager.Instance.RequestAllRankData();
        DataCollectionManager.Instance.LoadDataCollection(30, "");
    }

    /// <summary>A request went to a feature that the operators have closed. Whoever is in the mine war can't stay there.</summary>
    public void OnSCGameFunctionClosedMsg(object message)
    {
        // Whoever waits for a battle would do so for ever.
        NotificationManager.Instance.NotifyImmediate(ApplicationCMD.BATTLE_START_REFUSED);
        ShowRefusal(TextOf("Function_close_text_tips"), WindowManager.IsOpen(WindowType.Window_MineList) ? LeaveForHome : null);
    }

    /// <summary>Tells the player why the server has said no.</summary>
    /// <param name="goOn">Runs after its button.</param>
    public static void ShowRefusal(string reason, Action? goOn = null) => Dialogs.Tell("Function_close_title", reason, goOn);

    static void LeaveForHome() => JumpManager.Instance.EnterHomeScreen(isMask: false, isHideAllWindow: true);

    public void OnSCGameSwitchList(object message)
    {
        var switches = ApplicationModel.Instance;
        switches.SetSwitch(((SCGameSwitchList)message).switchs);
        HeroModel.Instance.RefreshHeroData();
        EditTeamNewModel.Instance.RefreshTeamAddData();
        var versions = switches.GetSwitch(SwitchConstants.HTTP_REQUEST_METHOD_LIB_NEW_VERSION).Split(';');
        var method = versions.Contains(GlobalConstants.ClientVersion) ? 1 : 0;
        SettingsStore.SetInt(GlobalConstants.HttpMethod, method);
        LogHub.Info($"GlobalConstants.HttpMethod======{method}");
        var bus = NotificationManager.Instance;
        if (switches.GetSwitch(SwitchConstants.FIRST_PAY_GIFT_SPECIAL_CONTROL) == "1")
            bus.Notify(ApplicationCMD.MAIN_UI_GIFT_UPDATE);
        bus.Notify(ApplicationCMD.SERVER_SWITCH_UPDATE);
        bus.Notify(ApplicationCMD.S3_STAGE_CLOSE);
    }

    public void OnSCClearBossReward(object message) => LogHub.Info("OnSCClearBossReward=======");

    public void OnSCHumanBuffInit(object message)
    {
        var buffs = ItemModel.Instance.HumanBuffDic;
        buffs.Clear();
        LogHub.Info("OnSCHumanBuffInit=======");
        foreach (var buff in ((SCHumanBuffInit)message).buffs)
            buffs[buff.id] = buff;
        NotificationManager.Instance.Notify(ApplicationCMD.ADD_RES_UPDATE);
    }

    public void OnSCHumanBuffUpdate(object message)
    {
        LogHub.Info("OnSCHumanBuffUpdate=======");
        var update = (SCHumanBuffUpdate)message;
        var buffs = ItemModel.Instance.HumanBuffDic;
        foreach (var id in update.del)
            buffs.Remove(id);
        foreach (var buff in update.add)
            buffs[buff.id] = buff;
        foreach (var buff in update.mod)
        {
            if (buffs.ContainsKey(buff.id))
                buffs[buff.id] = buff;
        }
        if (!update.add.Exists(static buff => buff.type == BoostType.Resources))
            return;
        Dialogs.Toast("use_relic_success");
        NotificationManager.Instance.Notify(ApplicationCMD.ADD_RES_UPDATE);
    }

    public void OnSCAbTestInit(object message) => ApplicationModel.Instance.SetAbTest(((SCAbTestInit)message).tests);

    /// <summary>An advert unit that this version is too old for stays empty.</summary>
    public void OnSCMopubAdInit(object message)
    {
        ApplicationModel.Instance.ClearMopubIds();
        foreach (var advert in ((SCMopubAdInit)message).ads)
        {
            var supported =
                string.IsNullOrEmpty(advert.version)
                || CommonUtil.GetClientVersion(GlobalConstants.ClientVersion) >= CommonUtil.GetClientVersion(advert.version);
            ApplicationModel.Instance.SetMopubId(advert.sn, supported ? advert.id : "");
        }
    }

    /// <summary>A patch may show it.</summary>
    public void OnSCBonusInfo(object message) { }

    /// <summary>A patch may follow it.</summary>
    public void OnSCKick(object message) { }

    /// <summary>A patch may follow it.</summary>
    public void OnSCReconnectResult(object message) { }

    /// <summary>A patch may show it.</summary>
    public void OnSCGameError(object message) { }

    /// <summary>A patch may show it.</summary>
    public void OnSCShowZephSdkButton(object message) { }

    /// <summary>A patch may follow it.</summary>
    public void OnCSGmCmd(object message) { }
}
