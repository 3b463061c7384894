/// <summary>A team of the mine war in the hub: its heroes and energy, and the mine that it works. Its style is "mine-team".</summary>
public class MineWarTeamItemScript : Follower
{
    public Image mBgImg = null!;

    /// <summary>The rim of the chosen one.</summary>
    public SceneObject maskImg = null!;

    /// <summary>Shows instead of the team while it isn't open.</summary>
    public SceneObject mEmptyImg = null!;
    public Text mEmptyText = null!;

    public SceneObject team = null!;
    public Text mTeamIdText = null!;
    public Text mPowerText = null!;
    public Text mTeamEnergyText = null!;
    public GameButton GameButton_EditTeam = null!;
    public Transform heroes = null!;
    public Text mTeamStateText = null!;

    // These show while it is in a mine.
    public SceneObject work = null!;
    public Image mMineImg = null!;
    public Text mPerEnergyText = null!;

    /// <summary>The ore that it has dug so far.</summary>
    public Text mBoxDesc = null!;
    public HoldingBar mCountDown = null!;
    public GameButton GameButton_Back = null!;

    /// <summary>
    /// The handlers are added once in OnCreate and read this field at the tap, so they follow the
    /// team when SetData gives the row another one.
    /// </summary>
    int currentTeamId;

    static EditTeamNewModel Teams => EditTeamNewModel.Instance;

    /// <summary>
    /// Looked up again at each read rather than stored, so a shift that begins or ends is noticed.
    /// Null while the team works no mine.
    /// </summary>
    DMineTeamInfo? mineTeamInfo => MineShift.Of(currentTeamId);

    /// <param name="initId">The team that is chosen.</param>
    public void SetData(int teamId, int initId)
    {
        // Comes first, because ShowChosen's later callers, ShowMine and the tap handlers all go by
        // this id.
        currentTeamId = teamId;
        var number = EditTeamNewModel.MineTeamNumber(teamId);
        // A team counts as open when the mine model has an entry for it; that is a different
        // question from whether it is in a mine, which mineTeamInfo answers.
        var isOpen = MineBattleModel.Instance.GetDMineTeamInfo(teamId) != null;
        team.SetActive(isOpen);
        mEmptyImg.SetActive(!isOpen);
        mEmptyText.SetI18N("UI_Windows_Minewar_team_unlock", number, Teams.GetUnlockMineWarTeamOfBuildLevel(teamId));
        // The background carries the button that chooses the team, so a closed team gets no taps.
        mBgImg.RaycastTarget = isOpen;
        ShowChosen(isOpen && teamId == initId);
        // What follows reads the team's heroes, power and energy, which are wanted just for an
        // open team.
        if (!isOpen)
            return;
        Teams.GetTeamData(teamId).GetTeamCostAndPower(out _, out var power);
        mTeamIdText.SetI18N("UI_Window_HeroListScript_02", number);
        mPowerText.SetI18N("ui_tips_title_Power_002", power);
        mTeamEnergyText.Content = MineTexts.EnergyOf(teamId);
        var from = OpenHeroInfoFrom.MineTeamInfo;
        RaidsHeroItemInfoScript.ShowTeam(heroes, Teams.GetTeamHeroList(teamId), OpenHeroInfoType.FromMineTeamInfo, from);
        ShowMine();
    }

    protected override void OnCreate()
    {
        // The tap doesn't mark the row itself. It sends the team's id to all listeners, and this
        // row hears it too in Follow, so the old choice loses its rim as the new one gains it.
        mBgImg
            .GetComponent<GameButton>()!
            .onEnableClick.Add(() => NotificationManager.Instance.Notify(ApplicationCMD.UPDATE_SELECT_MINE_WAR_TEAM, currentTeamId));
        GameButton_EditTeam.onEnableClick.Add(EditTeam);
        GameButton_Back.onEnableClick.Add(() => MineShift.AskCallBack(currentTeamId));
    }

    protected override void Follow(Subscriptions whileShown)
    {
        // The notice must carry a team id as an int, since the cast fails on null or another type.
        whileShown.Add(ApplicationCMD.UPDATE_SELECT_MINE_WAR_TEAM, teamId => UpdateWarTeamSelect((int)teamId!));
        whileShown.CountDown(SetOccupyMineInfo);
    }

    void UpdateWarTeamSelect(int teamId)
    {
        // Rows that are shown all write the same id here, so repeating it does no harm. The ready
        // window's choice thus follows the tap.
        Window_MineWarReadyScript.playerSelectTeamId = teamId;
        ShowChosen(teamId == currentTeamId);
    }

    void ShowChosen(bool isChosen)
    {
        maskImg.SetActive(isChosen);
        // The two backgrounds come from different icon sets, so the type must change together with
        // the name.
        if (isChosen)
            mBgImg.SetSprite(IconType.MineBattle, "Ui_mine_war_frame_032");
        else
            mBgImg.SetSprite(IconType.Public, "Ui_raids_frame_019");
    }

    void ShowMine()
    {
        // The mine's part and the button to call back are decided separately: being at work
        // doesn't by itself offer the way back, which MayCallBack grants.
        work.SetActive(mineTeamInfo != null);
        GameButton_Back.SceneObject.SetActive(MineShift.MayCallBack(currentTeamId));
        if (mineTeamInfo == null)
        {
            mTeamStateText.SetI18N("UI_Windows_Minewar_battle_status_idle");
        }
        else if (ConfMineTemplate.Get(mineTeamInfo.mineSn) is { } kind)
        {
            mTeamStateText.Content = MineTexts.PlaceOf(kind);
            mMineImg.SetSprite(IconType.MineBattle, kind.icon);
        }
        // Fills the figures at once, so that they don't wait for the countdown's next call.
        SetOccupyMineInfo();
    }

    void SetOccupyMineInfo()
    {
        // The countdown goes on calling while the row is shown, also for an idle team, which has
        // no figures to fill.
        if (mineTeamInfo is not { } shift)
            return;
        mPerEnergyText.Content = MineTexts.PerHour(shift.speed);
        // Worked out anew at each call, so the ore shown keeps up with the running shift.
        mBoxDesc.Content = $"{MineShift.Dug(shift)}";
        mCountDown.Show(shift.startTime, shift.endTime);
    }

    /// <summary>
    /// Passes two windows with their parameters: the ready window, told that it is entered from
    /// editing, and the team editor, which gets this row's team.
    /// </summary>
    void EditTeam() =>
        WindowMemoryManager.ShowWindow(
            WindowType.Window_MineWarReady,
            new Window_MineWarReadyScript.Param(OpenMineWarReadyType.FromEditMineBattleTeam),
            WindowType.Window_EditTeamMineWar,
            new Window_EditTeamMineWar.Param(currentTeamId)
        );
}
