/// <summary>The editor of the two war teams. The defence is saved; the attack team is put together anew for each attack.</summary>
public class Window_EditTeamAllianceWar : TeamEditor
{
    /// <param name="playerId">The defender to attack; 0 for none.</param>
    /// <param name="OnBeforeBattle">The battle has been granted and loaded.</param>
    /// <param name="OnCloseWindow">The player has left without one.</param>
    public sealed record Param(
        long playerId,
        TeamType teamId,
        bool clearTeam = false,
        Action<TeamData>? OnSendFight = null,
        Action? OnBeforeBattle = null,
        Action? OnCloseWindow = null
    )
    {
        public static readonly Param Defence = new(0, TeamType.AllianceBattleDefTeam);
        /// <summary>
        /// Shared by all who open the window with it. That is harmless to clearTeam, because initUI
        /// changes a copy and this one keeps true.
        /// </summary>
        public static readonly Param Attack = new(0, TeamType.AllianceBattleAtkTeam, clearTeam: true);
    }

    /// <summary>
    /// The energy that an attack takes. ShowPrice and TryFight both compare with it, so the red
    /// price and the refusal agree.
    /// </summary>
    const int NeedToken = 1;

    Param param = Param.Defence;
    FightButton fight = null!;
    EditTeamAllianceWarEnemy enemyInfo = null!;

    /// <summary>It closes for a picker or for the battle, so its target stays locked.</summary>
    bool isGoingOn;

    protected override bool IsFullScreen => true;

    protected override int currentTeamId => (int)param.teamId;

    /// <summary>
    /// Hands back the param with clearTeam already used up, so the heroes chosen so far survive a
    /// visit to a picker.
    /// </summary>
    protected override object ComeBackData => param;

    /// <summary>
    /// The attack team never counts as changed, since it isn't kept; only the defence can have
    /// something to save.
    /// </summary>
    protected override bool HasChanges => IsDefence && base.HasChanges;

    static AllianceWarInfo War => AllianceModel.Instance.War;

    bool IsDefence => param.teamId == TeamType.AllianceBattleDefTeam;

    /// <summary>
    /// Looked up anew on each use, so it follows the war's updates. It is sought only on the
    /// enemy's side, and null means that the team is being edited without a target.
    /// </summary>
    WarMemberInfo? Target => War.EnemyWarButtleInfo.GetWarMemberInfo(param.playerId);

    /// <summary>Over the war's map: closing it brings no window back.</summary>
    public static void Open(Param param) => WindowMemoryManager.ShowWindow(0, null, WindowType.Window_EditTeamAllianceWar, param);

    public override void OnBack()
    {
        // No way back while the server's answer is awaited, or a battle could be granted to a
        // window that has gone.
        if (!fight.IsWaiting)
            base.OnBack();
    }

    protected override void bindingData()
    {
        base.bindingData();
        fight = Bind<FightButton>("GameButton_Fight");
        enemyInfo = Bind<EditTeamAllianceWarEnemy>("Rect_EnemyInfo/EnemyInfo");
        // Greyed without a hero, it still tells why.
        BindButton("GameButton_Fight", TryFight).onUnEnableClick.Add(TryFight);
        BindButton("Ground/Target/GameButton_EnemyInfo", enemyInfo.enemyTweenPosition.PlayForward);
        BindButton("GameButton_AutoFill", AutoFill);
        BindButton("GameButton_Back", OnBack);
        BindButton("GameButton_Apply", () =>
        {
            // Checked before the handler runs. Save checks again, because it can also be reached
            // without this button.
            if (CheckFull())
                onHandleClickApply();
        });
    }

    protected override void TakeData(object? data) => param = (Param)data!;

    protected override void OnOpen()
    {
        // The two possible answers to a fight that was handed over: a granted one is loaded, a
        // refused one ends the button's waiting.
        WhileOpen.Add(ApplicationCMD.BATTLE_READY, LoadBattle);
        WhileOpen.Add(ApplicationCMD.BATTLE_START_REFUSED, fight.stopUtRotation);
        // The energy can change while the window is open, and the colour of the price depends on
        // it.
        WhileOpen.Add(ApplicationCMD.AllianceWarUpdate, ShowPrice);
        WhileOpen.Add(ApplicationCMD.ALLIANCE_LEAVE, CloseWindow);
        base.OnOpen();
    }

    protected override void initUI()
    {
        // Reset at each filling. Left true after a picker, it would make OnClose take a real
        // departure for a passing one and skip OnCloseWindow.
        isGoingOn = false;
        Tidy([currentTeamId]);
        if (param.clearTeam)
            currentTeamData.Clear();
        // Clears the flag so that the team is emptied once per attack, not again on the return
        // from a picker. "with" makes a copy, which leaves the shared Attack untouched.
        param = param with { clearTeam = false };

        Bind<Text>("Rect_Top/Title/Text").Content = Teams.GetAllianceWarTeamName(param.teamId);
        Bind<SceneObject>("Rect_Top/Rect_Tok").SetActive(!IsDefence);
        Bind<SceneObject>("GameButton_Apply").SetActive(IsDefence);
        // The attack team without a target can only be looked at and left. With a target the fight
        // button appears instead, and the defence has its apply button.
        Bind<SceneObject>("GameButton_Back").SetActive(!IsDefence && Target == null);
        fight.SceneObject.SetActive(Target != null);
        fight.Ready(isFree: false);
        ShowPrice();
        ShowTeam();
        ShowTarget();
    }

    protected override void OnClose()
    {
        base.OnClose();
        // Tells the opener only of a real departure, which includes the closing when the alliance
        // is left. Before a battle or a picker the opener hears nothing here.
        if (!isGoingOn)
            EventHelper.Instance.Do(param.OnCloseWindow);
    }

    protected override void OpenPicker(int pickerId, int position)
    {
        // Set before the base method, which closes this window and so leads to OnClose, where the
        // flag is read.
        isGoingOn = true;
        base.OpenPicker(pickerId, position);
    }

    protected override void Save()
    {
        // A defence with a free position isn't saved; the player gets the message from CheckFull
        // instead.
        if (CheckFull())
            base.Save();
    }

    /// <summary>Tells the player if it isn't.</summary>
    bool CheckFull()
    {
        if (!currentTeamData.TeamHeroIsFull())
            Dialogs.Tell("alliance_war_team_not_allowed_title", TextOf("alliance_war_team_not_allowed_desc_001"));
        return currentTeamData.TeamHeroIsFull();
    }

    void AutoFill()
    {
        Teams.AutoFillHeroAndTroop(currentTeamId);
        ShowTeam();
    }

    protected override void ShowTeam()
    {
        ShowNumbersAndStage();
        ShowPositions(Bind<Transform>("Rect_HeroTroop/HeroTroopGroup"), currentTeamId);
        // One hero is enough to attack, whereas the defence must be full to be saved.
        var isEmpty = currentTeamData.TeamHeroIsEmpty();
        fight.GameButton_Fight.SetButtonEnable(!isEmpty);
        // Null gives the image its default material back once a hero has been chosen.
        fight.Image_FightTok.Material = isEmpty ? AssetManager.Instance.GrayMaterial : null;
    }

    void ShowPrice()
    {
        fight.Image_FightTok.SetSprite(IconType.Token, "Ui_alliance war_frame_018");
        fight.Text_NeedFightTok.Content = $"{NeedToken}";
        // Red when the energy doesn't cover the price. The button itself stays as it is, and
        // TryFight tells the reason.
        fight.Text_NeedFightTok.Color = War.CurEnergy < NeedToken ? Prices.Red : Prices.Cream;
        fight.FillTok.SetActive(false);
    }

    void ShowTarget()
    {
        Bind<SceneObject>("Ground/Target").SetActive(Target != null);
        enemyInfo.SceneObject.SetActive(Target != null);
        // With a target the hint is emptied, since the target's plate is shown; otherwise it
        // depends on which of the two teams is edited.
        Bind<Text>("Ground/Text_Prepare").Content =
            Target != null ? ""
            : IsDefence ? TextOf("alliance_war_defence_hint")
            : TextOf("alliance_war_attack_hint");
        if (Target is not { } target)
            return;
        var plate = Bind<ProfilePlate>("Ground/Target/Plate");
        plate.Show(target.Look);
        plate.HideRank();
        enemyInfo.Open(target);
    }

    void TryFight()
    {
        if (AllianceModel.Instance.WarCloseTip())
            return;
        // Only the first obstacle is told, in this order: a war that isn't raging, too little
        // energy, an empty team, a fallen target, a taken one. A target locked by the player
        // themselves passes. These checks use what the client knows, so the server may still
        // refuse.
        if (!War.IsRaging)
            Dialogs.Toast("alliance_war_finish_tips");
        else if (War.CurEnergy < NeedToken)
            Dialogs.Toast("alliance_war_attack_error_002");
        else if (currentTeamData.TeamHeroIsEmpty())
            Dialogs.Tell("team_empty_panel_title_001", TextOf("team_empty_panel_desc_001"));
        else if (Target is { IsDeath: true } or { Status: WarStatus.Down })
            Dialogs.Toast("alliance_war_attack_error_005");
        else if (IsTaken(Target))
            Dialogs.Toast("alliance_war_attack_error_001");
        else
            HandOver();
    }

    /// <summary>A battle runs there, or a friend of the player chooses a team against them.</summary>
    static bool IsTaken(WarMemberInfo? target) =>
        target?.Status == WarStatus.InBattle
        || target?.Status == WarStatus.Locked && War.MyWarButtleInfo.GetWarMemberInfo(target.TargetId) is { IsMySelf: false };

    void HandOver()
    {
        ScreenManager.HideScreen(ScreenType.BATTLE_SCREEN);
        // The button begins to wait before the callback sends anything, so that an answer finds it
        // waiting and OnBack is barred from then on.
        fight.AwaitAnswer();
        // The window sends no request of its own: whoever opened it does so here with the team.
        // The flow goes on in LoadBattle or with the refusal.
        param.OnSendFight?.Invoke(currentTeamData);
    }

    void LoadBattle() =>
        fight.Load(() =>
        {
            // Must come before CloseWindow, or OnClose would report that the player has left
            // without a battle. OnBeforeBattle runs once the window has been told to close.
            isGoingOn = true;
            CloseWindow();
            EventHelper.Instance.Do(param.OnBeforeBattle);
        });
}
