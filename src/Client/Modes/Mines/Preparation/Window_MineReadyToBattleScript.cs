/*
 * Shows the opponent, the possible bonus and the player's team before a fight, in one of two modes
 * that Mines.mineBattleType holds: an attack on a mine or a revenge. Attack and Avenge set the
 * mode through Open. Coming from the list or the log, OnOpen shows the loading sign and asks for a
 * match, and MineMatchResult fills the other side. Coming back from an editor, it draws the
 * opponent and reward still held by the model. The selected team lives in scrollSet, whose
 * callback UpdatePlayerTeamPosInfo redraws the own side.
 */
using Orvex.Net;
using static OpenMineReadyToBattleType;

/// <summary>The last step before an attack on a mine or a revenge: the opponent, what a win may bring, and the team that goes.</summary>
public partial class Window_MineReadyToBattleScript : BoundWindow
{
    /// <param name="logId">The mine, or the entry of the log that is avenged.</param>
    public readonly record struct Param(OpenMineReadyToBattleType OpenMineReadyToBattleType, long logId, MineBattleType pvpBattleType);

    const float RevealSeconds = 0.3f;

    MineReadyScrollListSet scrollSet = null!;
    MineSidePanel own = null!;
    MineSidePanel other = null!;
    MineSign sign = null!;
    GameButton GameButton_MineEnergy = null!;
    GameButton GameButton_EditTeam = null!;
    SceneObject loading = null!;

    public int currentSelectTeamId => scrollSet.TeamId;

    public override bool IsAutoClose => false;

    protected override bool IsFullScreen => true;

    static MineBattleModel Mines => MineBattleModel.Instance;

    /// <summary>
    /// Read from the model and not from param, so the two agree only because Open sets the model
    /// first.
    /// </summary>
    static bool IsRevenge => Mines.mineBattleType == MineBattleType.MineLog;

    Param param => DataAs<Param>();

    bool IsBackFromEditor => param.OpenMineReadyToBattleType is FromEditTeam or FromEditMineBattleTeam;

    TeamData Team => EditTeamNewModel.Instance.GetTeamData(currentSelectTeamId);

    public static void Attack(DMineInfo mine) => Open(new(FromMineList, mine.mineId, MineBattleType.Mine));

    public static void Avenge(DMineBattleLog log)
    {
        // Kept in the model because SendAttack takes the target of a revenge from it, while param
        // carries only the entry's id.
        Mines.curClickMineBattleLog = log;
        Open(new(FromMineBattleLog, log.id, MineBattleType.MineLog));
    }

    public override void OnBack()
    {
        // Once an attack is sent, back does nothing until the blocker is hidden again.
        if (!IsAttacking)
            GoBack();
    }

    protected override void bindingData()
    {
        own = Bind<MineSidePanel>("Rect_Player");
        other = Bind<MineSidePanel>("Rect_Other/Other");
        loading = Bind<SceneObject>("Rect_Other/loading");
        sign = Bind<MineSign>("Sign");
        GameButton_MineEnergy = Bind<GameButton>("Rect_Top/Rect_RaidEnergy");
        GameButton_MineEnergy.Explains("UI_Windows_Minewar_energy_title", "UI_Windows_Minewar_energy_content", new(0.4f, -0.8f));
        GameButton_EditTeam = BindButton("Rect_Player/edit_team_btn", ShowEditTeam);
        BindButton("Rect_Top/gameButton_Close", GoBack);
        BindButton("Rect_Other/Other/info_btn", onPlayerInfoClick);
        // Sits on the same object as the own side panel: one component shows the player, the other
        // the list of teams.
        scrollSet = Bind<MineReadyScrollListSet>("Rect_Player");
        scrollSet.Init(UpdatePlayerTeamPosInfo, ShowEditTeam);
        BindAttack();
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        WhileOpen.Add(ApplicationCMD.MineMatch, MineMatchResult);
        WhileOpen.Add(ApplicationCMD.MineRefused, OnRefused);
        WhileOpen.Add(ApplicationCMD.MINE_UPDATE, UpdatePlayerTeamPosInfo);
        WhileOpen.Add(ApplicationCMD.MINE_ACTIVE_UPDATE, SetMineActive);
        WhileOpen.Add(ApplicationCMD.MINE_UPDATE_ALL_SHOWN_LIST, TellIfTaken);
        WhileOpen.CountDown(ShowHoldingTimes);
        WhileOpen.AskWhile(loading, SendMineMatch);
        FollowAttack();
        // Back from an editor there is nothing to wait for, so the opponent's side is shown at
        // once.
        SetLoadingState(!IsBackFromEditor);
        if (IsBackFromEditor)
        {
            InitOtherPlayerInfo();
            // The mine may have changed while the editor was open, so it is checked again here.
            TellIfTaken();
        }
        else
        {
            SendMineMatch();
        }
    }

    protected override void initUI()
    {
        Bind<Text>("Rect_Top/Title/Text").SetI18N(IsRevenge ? "raid_revenge" : "raid_attack");
        GameButton_MineEnergy.SceneObject.SetActive(!IsRevenge);
        own.ShowPlayer(PlayerLook.Own);
        SetMineActive();
        // Picks the team to begin with: the one last selected in the editor, the first normal team
        // for a revenge, or the one chosen in the mine war window. The id also decides which kind
        // of teams the list shows.
        scrollSet.OnOpen(
            IsBackFromEditor ? EditTeamNewModel.Instance.curMineWarSelectId
            : IsRevenge ? (int)TeamType.NormalTeam
            : Window_MineWarReadyScript.playerSelectTeamId
        );
    }

    static void Open(Param param)
    {
        // Has to come before ShowWindow, because IsRevenge and the side panels read the mode from
        // the model as the window fills.
        Mines.mineBattleType = param.pvpBattleType;
        WindowManager.ShowWindow(WindowType.Window_MineReadyToBattle, param);
    }

    void SetMineActive() => sign.SetMineActive(Mines.mineBattleType);

    void SendMineMatch() => Net.Send(new CSMineMatch { pvpBattleType = (int)param.pvpBattleType, targetId = param.logId }, true);

    void MineMatchResult()
    {
        InitOtherPlayerInfo();
        // The panel is filled first and uncovered 0.3 seconds later.
        SetTimeout(() => SetLoadingState(false), RevealSeconds);
    }

    /// <summary>
    /// The loading sign and the opponent's side take turns. While loading, both attack buttons are
    /// hidden and editing is off; afterwards one button shows, GameButton_AttackLog for a revenge
    /// and GameButton_Attack otherwise.
    /// </summary>
    void SetLoadingState(bool isLoading)
    {
        loading.SetActive(isLoading);
        other.SceneObject.SetActive(!isLoading);
        GameButton_EditTeam.SetButtonEnable(!isLoading);
        GameButton_Attack.SceneObject.SetActive(!isLoading && !IsRevenge);
        GameButton_AttackLog.SceneObject.SetActive(!isLoading && IsRevenge);
    }

    void InitOtherPlayerInfo()
    {
        // Must not be null here. SCMineHandler sends MineMatch only with an opponent, and
        // ShowEditTeam opens no editor while the loading sign is up.
        var rival = Mines.mMineMatchInfo!;
        other.ShowPlayer(PlayerLook.Of(rival));
        other.ShowPower(MatchTeam.Power(rival.heros));
        other.ShowMine(Mines.mCurClickMine?.mineSn);
        var cards = Bind<Transform>("Rect_Other/Other/Heroes");
        RaidsHeroItemInfoScript.ShowTeam(cards, MatchTeam.Slots(rival.heros), OpenHeroInfoType.FromMineTeamInfo, OpenHeroInfoFrom.Other);
        ShowBonusPanel();
    }

    void ShowBonusPanel()
    {
        Bind<SceneObject>("Rect_Other/Other/tower_bg").SetActive(Mines.matchReward != "");
        var entries = Mines.matchReward.Split(';');
        // Each cell takes the entry at its own place, and cells past the last entry get null and
        // hide. With three cells, "1,5,2,4;1,6,3,3" gives one cell with 2-4, one with 3 and a
        // hidden one. Entries beyond the number of cells are not shown.
        foreach (var (index, cell) in Bind<Transform>("Rect_Other/Other/tower_bg/Drop_List").Children.Index())
            cell.GetComponent<MineBattleReadyBonusItemScript>()!.SetData(entries.ElementAtOrDefault(index));
    }

    void UpdatePlayerTeamPosInfo()
    {
        Team.GetTeamCostAndPower(out _, out var power);
        Bind<Text>("Rect_Player/team_num").ShowName(Team.TeamName);
        own.ShowPower(power);
        // A team without a shift gives null, which the panel shows as a team at home.
        own.ShowMine(MineShift.Of(currentSelectTeamId)?.mineSn);
        OnUpdateMineEnergy();
        ShowHoldingTimes();
    }

    /// <summary>
    /// Called by the countdown and after a change of team. A side without a clicked mine or a shift
    /// is passed over, so its bar is left as it was.
    /// </summary>
    void ShowHoldingTimes()
    {
        if (Mines.mCurClickMine is { } mine)
            other.countdown.Show(mine);
        if (MineShift.Of(currentSelectTeamId) is { } shift)
            own.countdown.Show(shift.startTime, shift.endTime);
    }

    /// <summary>Once the attack is on its way, the server's answer tells it.</summary>
    void TellIfTaken()
    {
        // The checks before UpdateClickedMine keep it from being called at all in a revenge or
        // during an attack.
        if (!IsRevenge && !IsAttacking && Mines.UpdateClickedMine())
            CommonUtil.ShowMineErrorTip((int)MineError.DefenderChanged);
    }

    void onPlayerInfoClick() => Window_RaidPlayerInfo.OpenFromMine(param.pvpBattleType, param.logId);

    void ShowEditTeam()
    {
        // The way back from the editor shows the opponent again, so there has to be one.
        if (loading.ActiveSelf)
            return;
        // Keeps the id and the mode but changes the origin, so that the window comes back with the
        // same opponent and asks for no new match.
        var back = param with { OpenMineReadyToBattleType = FromEditMineBattleTeam };
        if (IsRevenge)
        {
            var editor = new Window_EditTeam.Param(OpenEditTeamType.FromRaidsReadyToBattle, 0, currentSelectTeamId, isFillItem: false);
            WindowMemoryManager.ShowWindow(Id, back, WindowType.Window_EditTeam, editor);
        }
        else
        {
            WindowMemoryManager.ShowWindow(
                Id,
                back,
                WindowType.Window_EditTeamMineWar,
                new Window_EditTeamMineWar.Param(currentSelectTeamId)
            );
        }
    }

    protected override void OnClose()
    {
        base.OnClose();
        // Remembered so that the next attack begins with this team. A revenge is left out, because
        // its team is a normal one and not one of the mines.
        if (!IsRevenge)
            Window_MineWarReadyScript.playerSelectTeamId = currentSelectTeamId;
    }

    void GoBack()
    {
        closeUI();
        // Only a revenge reopens the mine war window; leaving an attack just closes this one.
        if (IsRevenge)
            Window_MineWarReadyScript.Open();
    }
}
