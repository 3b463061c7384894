/// <summary>The battlefield of the alliance's war: the own side below the river, the enemy beyond it.</summary>
public partial class Screen_AllianceWarMap : UIScreen
{
    /// <param name="ScreenId">Where its way back leads.</param>
    /// <param name="IsBattle">The player comes from an attack.</param>
    public record struct Param(int ScreenId, bool IsBattle);

    const string Picture = "map_war";
    /// <summary>
    /// Anything but 0 under this key hides the chat button; SwitchChat writes it and ShowChat reads
    /// it.
    /// </summary>
    const string ChatHiddenKey = "PlayerPrefsAllianceWatChat";

    /// <summary>The last seconds of the battle are counted aloud.</summary>
    const int m_CountDownTime = 60;
    const float ToastHeight = 455;

    WarClock clock = null!;
    GameButton GameButton_Find = null!;
    GameButton Chat_Content = null!;
    GameButton GameButton_Setting = null!;
    CountDownTime Rect_CountDownTime = null!;
    /// <summary>
    /// Set when the last countdown begins and cleared only in OnOpen, so later ticks don't start it
    /// again.
    /// </summary>
    bool m_IsCountDownTime;
    /// <summary>
    /// War.IsEndTime as UpdateView last saw it; OnUpdateEndTime compares it with the present value
    /// to notice a change.
    /// </summary>
    bool wasEndTime;

    static AllianceModel Model => AllianceModel.Instance;

    /// <summary>
    /// Read through the model at each use, because a whole new war can replace the old one while
    /// the screen is open.
    /// </summary>
    static AllianceWarInfo War => Model.War;

    Param param => DataAs<Param>();

    public override void OnBack() => OnCloseClick();

    protected override void OnInit()
    {
        base.OnInit();
        InitCamera();
        InitSides();
        InitWarMemberAttackItemPoolList();
        clock = Bind<WarClock>("Rect_View/Rect_Time");
        Rect_CountDownTime = Bind<CountDownTime>("Rect_View/Rect_CountDownTime");
        GameButton_Find = BindButton("Rect_View/GameButton_Find", OnFindClick);
        // SetWarStage switches the button off for spectators and whenever the war is neither in
        // preparation nor raging, so these two texts cover each refused click.
        GameButton_Find.onUnEnableClick.Add(static () =>
            Dialogs.Toast(War.Spectator ? "alliance_war_spectator" : "alliance_war_finish_tips")
        );
        Chat_Content = BindButton("Rect_View/Chat_Content", OnChatClick);
        GameButton_Setting = BindButton("Rect_View/GameButton_Setting", OnSettingClick);
        BindButton("Rect_View/GameButton_Close", OnCloseClick);
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        Model.WarBackScreenId = param.ScreenId;
        // Must be set before UpdateView, where SetEnemyAllianceInfo jumps to this defender and
        // then puts back 0. It is 0 from the start if the player doesn't come from an attack or
        // the model holds no attacked member.
        m_WarMemberId = param.IsBattle ? Model.CurAtkWarMemberInfo?.Id ?? 0 : 0;
        m_IsCountDownTime = false;
        // It is large, so the screen holds it only while it is open.
        Bind<Image>("Rect_MapRoot/Image_Map").Sprite = AssetManager.Instance.LoadSpriteItem(Picture, Picture);
        // Puts the map back to zoom 1 and the centre; after UpdateView it would undo the jump to
        // the defender.
        OpenCamera();
        WindowManager.HideAllWindow();
        UIFaceManager.Hide();
        ShowChat();
        OpenTipView();
        UpdateView();
        AddListener();
        SoundManager.Instance.Soundtrack.Enter(Tune.Map);
        ShowOwnBlow(isNews: param.IsBattle);
    }

    protected override void OnClose()
    {
        base.OnClose();
        Bind<Image>("Rect_MapRoot/Image_Map").Sprite = null;
        CloseCamera();
        // Drops the chosen figure but keeps m_TargetMemberId, so on a later opening FindEnemy
        // still passes over the one looked at last, if others stand.
        Deselect();
        EndFlights();
    }

    protected override void OnDispose()
    {
        base.OnDispose();
        // The field is null until InitCamera has run, so disposal before OnInit must not touch it.
        m_ScreenMoveCtl?.Dispose();
    }

    /// <summary>
    /// The casts fix what each command has to carry. CampType and the id are unboxed, so null or
    /// another number type, such as an int for the long, would throw.
    /// </summary>
    void AddListener()
    {
        WhileOpen.Add(ApplicationCMD.AllianceWarUpdate, UpdateView);
        WhileOpen.Add(ApplicationCMD.AllianceWarGridUpdate, member => OnWarGridUpdate((WarMemberInfo)member!));
        WhileOpen.Add(ApplicationCMD.AllianceWarDeleteWarGrid, camp => OnWarDeleteWarGrid((CampType)camp!));
        WhileOpen.Add(ApplicationCMD.AllianceWarGridHeroRevive, id => FigureOf((long)id!)?.ShowEffectRevive());
        WhileOpen.Add(ApplicationCMD.AllianceWarAttackTargetMovie, report => OnWarAttackTargetMovie((SCAttackTargetMovie)report!));
        WhileOpen.Add(ApplicationCMD.AllianceAddWarLog, OnAddWarLog);
        WhileOpen.Add(ApplicationCMD.SCREEN_DOWN_EVENT, OnScreenDown);
        WhileOpen.Add(ApplicationCMD.HOME_SCREEN_MOVE, OnScreenMove);
        WhileOpen.CountDown(OnUpdateEndTime);
    }

    void OpenTipView()
    {
        // Banners tell a spectator, and who lacks a defence.
        if (War.Spectator || War.LacksDefence)
            return;
        // The end of the battle is told to all who get this far, but a battle still in its stage
        // only to those who don't come from an attack. With BattleBegan and IsRaging false, the
        // finish text is used.
        if (War.WarStage == AllianceWarStage.BattleEnd || War.WarStage == AllianceWarStage.BattleBegan && !param.IsBattle)
            Say(War.IsRaging ? "alliance_war_attack_opponents_tips" : "alliance_war_finish_tips");
    }

    /// <summary>Below the scores and the last attacks.</summary>
    static void Say([TextKey] string key, params object?[] args) => TipManager.ShowErrorTip(TextOf(key, args), ToastHeight);

    /// <summary>Leaves flights, effects and the chosen fighter as they are.</summary>
    void UpdateView()
    {
        wasEndTime = War.IsEndTime;
        Rect_CountDownTime.SceneObject.SetActive(false);
        Bind<WarTug>("Rect_View/Rect_Contest").Show(War.OwnParty, War.EnemyWarButtleInfo.Party);
        Bind<SceneObject>("Rect_View/Rect_Spectator").SetActive(War.Spectator);
        // Both calls look the chosen member up again after their layout, so the choice moves with
        // the member or is dropped. SetWarStage follows, because the button's text depends on that
        // choice.
        SetMyAllianceInfo();
        SetEnemyAllianceInfo();
        SetWarStage();
        UpdateLogData();
    }

    void SetWarStage()
    {
        var finished = TextOf("alliance_war_finish_title").ToUpperInvariant();
        if (War.WarStage == AllianceWarStage.BattleBefore)
            clock.Show(TextOf("alliance_war_preparation_title"), War);
        else
            clock.Show(War.IsRaging ? TextOf("alliance_war_time_of_war_title") : finished, War);
        GameButton_Find.SetButtonEnable(!War.Spectator && (War.WarStage == AllianceWarStage.BattleBefore || War.IsRaging));
        SetGameButtonState();
    }

    /// <summary>
    /// The cases mirror the branches of OnFindClick and have to change together with them. A dead
    /// enemy or an own fighter leaves ChosenEnemy null, so the button then offers to find an
    /// opponent.
    /// </summary>
    void SetGameButtonState() =>
        GameButton_Find.Transform.Bind<Text>("Text").Content =
            War.Spectator ? TextOf("alliance_war_btn_find_opponent")
            : War.WarStage == AllianceWarStage.BattleBefore ? TextOf("alliance_war_btn_edit_def_team")
            : War.IsRaging && ChosenEnemy != null ? TextOf("raids_ready_fight_panel_btn_002")
            : TextOf("alliance_war_btn_find_opponent");

    void OnUpdateEndTime()
    {
        // Without a league or a declared war there is nothing left to show, so the screen leaves
        // before the steps below read the war.
        if (!Model.HasLeague || !War.IsDeclared)
        {
            OnCloseClick();
            return;
        }
        // The full redraw runs only when IsEndTime flips; on other ticks just the clock, the
        // button and the last countdown are brought up to date.
        if (wasEndTime != War.IsEndTime)
            UpdateView();
        SetWarStage();
        SetEndTime();
    }

    /// <summary>Begins the last countdown, once in an opening.</summary>
    void SetEndTime()
    {
        // With 61 seconds left it still waits, with 60 it begins, and a screen opened 25 seconds
        // before the end counts from 25.
        var left = AllianceWarInfo.SecondsUntil(War.EndTime);
        if (m_IsCountDownTime || !War.IsRaging || left > m_CountDownTime)
            return;
        m_IsCountDownTime = true;
        Rect_CountDownTime.SetTime(left);
        Rect_CountDownTime.Enabled = true;
        Rect_CountDownTime.SceneObject.SetActive(true);
    }

    void UpdateLogData()
    {
        var strip = Bind<Transform>("Rect_View/Rect_Log");
        var logs = War.AllianceWarLatestLogs;
        strip.SceneObject.SetActive(logs.Count > 0);
        foreach (var (index, line) in strip.Children.Index())
        {
            // The strip has a fixed set of lines, filled from the first log on. With two logs the
            // third line and those after it are switched off; logs beyond the last line aren't
            // shown.
            line.SceneObject.SetActive(index < logs.Count);
            if (index < logs.Count)
                line.GetComponent<AllianceWarLogItemScript>()!
                    .SetData(logs[index], static () => WindowManager.ShowWindow(WindowType.Window_AllianceWarAttackInfo));
        }
    }

    void ShowChat() => Chat_Content.SceneObject.SetActive(SettingsStore.GetInt(ChatHiddenKey) == 0);

    void OnFindClick()
    {
        if (Model.WarCloseTip())
            return;
        // Preparation is tested first, so a chosen figure makes no difference then. Later a living
        // chosen enemy is attacked at once, and otherwise FindEnemy picks one, which a second
        // click can attack.
        if (War.WarStage == AllianceWarStage.BattleBefore)
            Window_EditTeamAllianceWar.Open(Window_EditTeamAllianceWar.Param.Defence);
        else if (ChosenEnemy is { } enemy)
            BeganAttack(enemy);
        else
            FindEnemy();
    }

    static void OnChatClick()
    {
        if (NewChatModel.Instance.roomInfo == null)
            return;
        NewChatModel.Instance.roomType = ChatType.ALLIANCECHAT;
        TipManager.HideErrorTip();
        WindowMemoryManager.Forget(WindowType.Window_Chat);
        WindowManager.ShowWindow(WindowType.Window_Chat);
    }

    void OnSettingClick() =>
        TipManager.ShowAllianceWarMenuTips(
            GameButton_Setting.Beside(Vector2.Zero),
            SwitchChat,
            static () => OpenFromMenu(WindowType.Window_AllianceWarDescription, null),
            static () => OpenFromMenu(WindowType.Window_EditTeamAllianceWar, Window_EditTeamAllianceWar.Param.Attack)
        );

    void SwitchChat()
    {
        // Stores the opposite of what is seen: a visible button writes 1, and ShowChat then reads
        // that 1 and hides it.
        SettingsStore.SetInt(ChatHiddenKey, Chat_Content.SceneObject.ActiveSelf ? 1 : 0);
        ShowChat();
        TipManager.HideAllianceWarTips();
    }

    static void OpenFromMenu(int window, object? data)
    {
        TipManager.HideErrorTip();
        TipManager.HideAllianceWarTips();
        if (!Model.WarCloseTip())
            WindowManager.ShowWindow(window, data);
    }

    void OnCloseClick()
    {
        // The close button, the way back and the tick of OnUpdateEndTime all end here, so the test
        // keeps LeaveWar from being called again once the screen is closed or isSettingOut holds.
        if (IsOpen && !isSettingOut)
            Model.LeaveWar();
    }
}
