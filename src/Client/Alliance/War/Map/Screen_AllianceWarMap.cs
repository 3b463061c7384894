/// <summary>The battlefield of the alliance's war: the own side below the river, the enemy beyond it.</summary>
public partial class Screen_AllianceWarMap : UIScreen
{
    const string ChatHiddenKey = "PlayerPrefsAllianceWatChat";
    const int LastSeconds = 60;

    WarField field = null!;
    WarCamera camera = null!;
    GameButton actionButton = null!;
    GameButton chat = null!;
    GameButton menuButton = null!;
    CountDownTime lastMinute = null!;
    bool wasRaging;
    bool isLastMinute;

    static AllianceModel Model => AllianceModel.Instance;

    static AllianceWarData War => Model.War;

    /// <summary>Leads back to the war's page, over the screen that the map was opened from.</summary>
    public override void OnBack()
    {
        if (!IsOpen || isSettingOut)
            return;
        var jumps = JumpManager.Instance;
        if (Model.WarBackScreenId is ScreenType.SELECT_GATE or ScreenType.SELECT_GATE_S2 or ScreenType.SELECT_GATE_S3)
            jumps.EnterMapScreen(false, 0, false);
        else if (Model.WarBackScreenId == ScreenType.SCREEN_QUEST)
            jumps.EnterQuestScreen(false, 0, 0, false);
        else
            jumps.EnterHomeScreen(false, true);
        TipManager.HideErrorTip();
        Window_AllianceScript.Open(Model.IsWarNoticeVersion ? Window_AllianceScript.MenuType.Members : Window_AllianceScript.MenuType.War);
    }

    protected override void OnInit()
    {
        base.OnInit();
        field = Bind<WarField>("Rect_MapRoot");
        field.Tapped = figure => Select(figure.Member!.Id, isAtOnce: false);
        field.Attack = BeganAttack;
        camera = new(field.Transform);
        blocker = Bind<SceneObject>("Rect_View/Rect_AttackBg");
        lastMinute = Bind<CountDownTime>("Rect_View/Rect_CountDownTime");
        actionButton = BindButton("Rect_View/GameButton_Find", OnFindClick);
        chat = BindButton("Rect_View/Chat_Content", OpenChat);
        menuButton = BindButton("Rect_View/GameButton_Setting", OpenMenu);
        BindButton("Rect_View/GameButton_Close", OnBack);
        BindButton("Rect_View/Rect_Log", static () => WindowManager.ShowWindow(WindowType.Window_AllianceWarAttackInfo));
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        var visit = (WarMapData)Data!;
        Model.WarBackScreenId = visit.ScreenId;
        WindowManager.HideAllWindow();
        UIFaceManager.Hide();
        camera.Control.OnOpen();
        GlobalConstants.ScreenMoveCtl = camera.Control;
        camera.Reset();
        selectedId = lastLookedAt = 0;
        isLastMinute = false;
        lastMinute.SceneObject.SetActive(false);
        SetSettingOut(false);
        ShowChat();
        Refresh();
        Listen();
        if (visit.IsBattle)
        {
            Select(Model.CurAtkWarMemberInfo?.Id ?? 0, isAtOnce: true);
            ShowOwnBlow();
        }
        else
        {
            shownBlowTime = LastOwnBlow?.createTime ?? 0;
            Greet();
        }
    }

    protected override void OnClose()
    {
        base.OnClose();
        camera.Stop();
        camera.Control.OnClose();
        field.EndFlights();
    }

    protected override void OnDispose()
    {
        base.OnDispose();
        camera?.Control.Dispose();
    }

    void Listen()
    {
        WhileOpen.Add(ApplicationCMD.AllianceWarUpdate, Refresh);
        WhileOpen.Add(ApplicationCMD.AllianceWarDeleteWarGrid, Refresh);
        WhileOpen.Add(ApplicationCMD.ALLIANCE_REFRESH, LeaveIfOver);
        WhileOpen.Add(ApplicationCMD.AllianceWarGridUpdate, changed => ShowMember((WarMemberInfo)changed!));
        WhileOpen.Add(ApplicationCMD.AllianceWarGridHeroRevive, id => field.FigureOf((long)id!)?.ShowEffectRevive());
        WhileOpen.Add(ApplicationCMD.AllianceWarAttackTargetMovie, report => ShowFlight((SCAttackTargetMovie)report!));
        WhileOpen.Add(ApplicationCMD.AllianceAddWarLog, report => ShowBlows(report as SCAddWarLog));
        WhileOpen.Add(ApplicationCMD.SCREEN_DOWN_EVENT, BackOff);
        WhileOpen.Add(ApplicationCMD.HOME_SCREEN_MOVE, camera.Stop);
        WhileOpen.CountDown(Tick);
    }

    static void Greet()
    {
        if (War.Spectator || War.WarStage == AllianceWarStage.BattleBefore)
            return;
        Dialogs.Toast(War.IsRaging ? "alliance_war_attack_opponents_tips" : "alliance_war_finish_tips");
    }

    void LeaveIfOver()
    {
        if (!Model.HasLeague || !War.IsDeclared)
            OnBack();
    }

    /// <summary>Leaves flights, effects and the choice as they are.</summary>
    void Refresh()
    {
        wasRaging = War.IsRaging;
        Bind<WarTug>("Rect_View/Tug").Show(War);
        field.LayOut();
        ShowSelection();
        ShowWarning();
        ShowLatestLogs();
    }

    void ShowMember(WarMemberInfo member)
    {
        field.FigureOf(member.Id)?.SetData(member);
        Bind<WarTug>("Rect_View/Tug").Show(War);
        ShowWarning();
    }

    void ShowWarning()
    {
        Bind<Text>("Rect_View/Warning/Text").Content = WarWarning.Words;
        Bind<SceneObject>("Rect_View/Warning").SetActive(WarWarning.Words != "");
    }

    void ShowLatestLogs()
    {
        var strip = Bind<Transform>("Rect_View/Rect_Log");
        var logs = War.AllianceWarAllLogs;
        strip.SceneObject.SetActive(logs.Count > 0);
        for (var i = 0; i < strip.ChildCount; i++)
        {
            strip.GetChild(i).SceneObject.SetActive(i < logs.Count);
            if (i < logs.Count)
                strip.GetChild(i).GetComponent<AllianceWarLogItemScript>()!.SetData(logs[i]);
        }
    }

    void Tick()
    {
        LeaveIfOver();
        if (wasRaging != War.IsRaging)
            Refresh();
        foreach (var figure in field.Standing.Where(static figure => figure.Member!.Status == WarStatus.Down))
            figure.ShowState();

        var left = AllianceWarData.SecondsUntil(War.EndTime);
        if (isLastMinute || !War.IsRaging || left > LastSeconds)
            return;
        isLastMinute = true;
        lastMinute.SetTime(left);
        lastMinute.SceneObject.SetActive(true);
    }

    void ShowChat() => chat.SceneObject.SetActive(SettingsStore.GetInt(ChatHiddenKey) == 0);

    static void OpenChat()
    {
        if (NewChatModel.Instance.roomInfo == null)
            return;
        NewChatModel.Instance.roomType = ChatType.ALLIANCECHAT;
        TipManager.HideErrorTip();
        WindowMemoryManager.Forget(WindowType.Window_Chat);
        WindowManager.ShowWindow(WindowType.Window_Chat);
    }

    void OpenMenu() =>
        TipManager.ShowAllianceWarMenuTips(
            menuButton.Beside(Vector2.Zero),
            SwitchChat,
            static () => OpenFromMenu(WindowType.Window_AllianceWarDescription, null),
            static () => OpenFromMenu(WindowType.Window_EditTeamAllianceWar, Window_EditTeamAllianceWar.Param.Attack)
        );

    void SwitchChat()
    {
        SettingsStore.SetInt(ChatHiddenKey, chat.SceneObject.ActiveSelf ? 1 : 0);
        ShowChat();
        TipManager.HideAllianceWarTips();
    }

    static void OpenFromMenu(int window, object? data)
    {
        TipManager.HideErrorTip();
        TipManager.HideAllianceWarTips();
        WindowManager.ShowWindow(window, data);
    }
}
