/*
 * Shows the opponent, the stakes and the player's team before a fight, and lets the player swap
 * the team or leave. bindingData looks up the controls, initUI sets the title and picks the team,
 * and OnOpen starts the energy countdown, FollowMatch and FollowAttack. The opponent is read from
 * RaidsModel, and the player's team from EditTeamNewModel by the id that scrollSet holds.
 * SetLoadingState switches between the loading sign and the opponent's panel. A trip to the team
 * editor goes through HoldMatch, which leaves the team id in RaidsModel for initUI to read on
 * return.
 */
using static OpenRaidReadyToBattleType;

/// <summary>The last step before a raid, an outpost or a revenge: the opponent, what is at stake, and the team that goes.</summary>
public partial class Window_RaidReadyToBattleScript : BoundWindow
{
    public struct Param
    {
        public OpenRaidReadyToBattleType OpenRaidReadyToBattleType;

        /// <summary>The raid that is avenged.</summary>
        public int logId;
    }

    RaidReadyScrollListSet scrollSet = null!;
    GameButton editTeam = null!;
    GameButton reroll = null!;
    GameButton attack = null!;
    BattleBlocker blocker = null!;

    protected override bool IsFullScreen => true;

    static RaidsModel Raids => RaidsModel.Instance;

    /// <summary>
    /// Looked up by the medal level at each read, so it follows a change of level; a level without
    /// a row counts as 0.
    /// </summary>
    static int RerollCost => ConfRaidRerollCost.Get(PlayerModel.Instance.MedalLevel)?.rerollCost ?? 0;

    Param param => DataAs<Param>();

    /// <summary>Until an answer has come, the model still holds the kind of the fight before.</summary>
    PvpBattleType Kind =>
        param.OpenRaidReadyToBattleType switch
        {
            FromRaids => PvpBattleType.Raids,
            FromRaidEnemy or FromWatchTower => PvpBattleType.BattleLog,
            _ => Raids.pvpBattleType,
        };

    /// <summary>
    /// Read anew from scrollSet.TeamId each time, so it follows the team that is picked there; a
    /// stored copy would go stale.
    /// </summary>
    TeamData Team => EditTeamNewModel.Instance.GetTeamData(scrollSet.TeamId);

    public static void Open(OpenRaidReadyToBattleType from, int logId = 0) =>
        WindowManager.ShowWindow(WindowType.WINDOW_RAIDSREADYTOBATTLE, new Param { OpenRaidReadyToBattleType = from, logId = logId });

    public override bool IsAutoClose => false;

    public override void OnBack()
    {
        // A battle that is loading opens whatever happens here.
        if (!blocker.SceneObject.ActiveSelf)
            GoBack();
    }

    protected override void bindingData()
    {
        BindButton("Rect_Top/gameButton_Close", GoBack);
        BindButton("Rect_Other/Other/info_btn", onPlayerInfoClick);
        editTeam = BindButton("Rect_Player/edit_team_btn", ShowEditTeam);
        reroll = BindButton("Rect_Bottom/gameButton_Reroll", onReRoll);
        attack = BindButton("Rect_Bottom/gameButton_Attack", onAttack);
        blocker = Bind<BattleBlocker>("GameButton_BeforBattleBG");
        scrollSet = Bind<RaidReadyScrollListSet>("Rect_Player");
        // Has to follow the Bind above: both callbacks read scrollSet.TeamId.
        scrollSet.Init(UpdatePlayerTeamPosInfo, ShowEditTeam);
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        WhileOpen.CountDown(OnUpdatePvpEnergy);
        FollowMatch();
        FollowAttack();
    }

    protected override void initUI()
    {
        Bind<ProfilePlate>("Rect_Player/Plate").Show(PlayerLook.Own);
        Bind<Text>("Rect_Top/Title/Text").Content = Kind switch
        {
            PvpBattleType.PvpStage => TextOf("raid_title_outpost"),
            PvpBattleType.BattleLog => TextOf("raid_revenge"),
            _ => TextOf("raid_title_raid"),
        };
        // FromEditTeam takes the id that HoldMatch stored before the editor opened; other ways in
        // start with the team of the last arena attack.
        scrollSet.Show(param.OpenRaidReadyToBattleType == FromEditTeam ? Raids.readyTeamId : EditTeamNewModel.Instance.LastPvpAttackTeamId);
    }

    void UpdatePlayerTeamPosInfo()
    {
        Team.GetTeamCostAndPower(out _, out var power);
        Bind<Text>("Rect_Player/team_num").ShowName(Team.TeamName);
        Bind<Text>("Rect_Player/team_power").SetI18N("raids_rank_panel_desc_005", power);
    }

    void InitOtherPlayerInfo()
    {
        // Needs a found opponent: dMatchInfo is null until a search has succeeded.
        var other = Raids.dMatchInfo!;
        Bind<ProfilePlate>("Rect_Other/Other/Plate").Show(PlayerLook.Of(other) with { GlobalRank = other.globalRank });
        // Taken from the model, which reckoned it from the heroes as the server sent them; the
        // heroes in dMatchInfo are reduced copies without artifacts.
        Bind<Text>("Rect_Other/Other/team_power").SetI18N("raids_rank_panel_desc_005", Raids.teamPower);
        Bind<Text>("Rect_Other/Other/tower_bg/Rect_Food/num").Content = $"{other.foodReward}";
        Bind<Text>("Rect_Other/Other/tower_bg/Rect_Iron/num").Content = $"{other.ironReward}";
        // Nobody loses more medals than they have.
        var loss = Math.Min(other.lossMedal, PlayerModel.Instance.MedalNum);
        // With lossMedal 30 and 12 medals owned, loss is 12 and the text receives -12.
        Bind<Text>("Rect_Other/Other/tower_bg/Rect_Cup/num").SetI18N("raids_rank_panel_desc_008", other.winMedal, -loss);
        InitOtherPlayerHeroList(other.heros);
    }

    void InitOtherPlayerHeroList(List<DMatchHero> heroes)
    {
        var cards = Bind<SceneObject>("Rect_Other/Other/Heroes").Transform;
        RaidsHeroItemInfoScript.ShowTeam(cards, MatchTeam.Slots(heroes), OpenHeroInfoType.FromRaids, OpenHeroInfoFrom.Other);
    }

    void SetLoadingState(bool isLoading)
    {
        Bind<SceneObject>("Rect_Other/loading").SetActive(isLoading);
        Bind<SceneObject>("Rect_Other/Other").SetActive(!isLoading);
        // ShowEditTeam reads this flag again as its test for whether an opponent is there, so it
        // must change together with the panels.
        editTeam.SetButtonEnable(!isLoading);
        // A revenge is bound to the raid in logId, so its reroll button stays hidden even after
        // loading.
        reroll.SceneObject.SetActive(!isLoading && Kind != PvpBattleType.BattleLog);
        attack.SceneObject.SetActive(!isLoading);
        OnUpdatePvpEnergy();
    }

    void OnUpdatePvpEnergy()
    {
        var hasEnergy = PlayerModel.Instance.RaidEnergy > 0;
        Bind<Text>("Rect_Bottom/gameButton_Attack/Price/Text").Color = hasEnergy ? Prices.Cream : Prices.Red;
        Bind<SceneObject>("Rect_Bottom/gameButton_Attack/warn").SetActive(!hasEnergy);
        var cost = Bind<Text>("Rect_Bottom/gameButton_Reroll/Price/Text");
        cost.Content = $"{RerollCost}";
        // Having exactly the price is enough: 200 food against a cost of 200 stays cream, 199
        // turns red.
        cost.Color = PlayerModel.Instance.Food >= RerollCost ? Prices.Cream : Prices.Red;
    }

    /// <summary>What brings this window back from the editor or the shop, with the same opponent and the same team.</summary>
    Param HoldMatch()
    {
        // Param has no field for the team, so its id travels through the model.
        Raids.readyTeamId = scrollSet.TeamId;
        return param with { OpenRaidReadyToBattleType = FromEditTeam };
    }

    void ShowEditTeam()
    {
        // The way back from the editor shows the opponent again, so there has to be one.
        if (!editTeam.IsButtonEnable)
            return;
        // The first two arguments are this window's id and the data it comes back with. HoldMatch
        // runs while they are evaluated, so readyTeamId is written before the editor opens.
        WindowMemoryManager.ShowWindow(
            Id,
            HoldMatch(),
            WindowType.Window_EditTeam,
            new Window_EditTeam.Param(OpenEditTeamType.FromRaidsReadyToBattle, 0, scrollSet.TeamId, isFillItem: false)
        );
    }

    /// <summary>
    /// The button lies under Rect_Other/Other, which SetLoadingState hides during a search; the
    /// handler itself relies on dMatchInfo being set.
    /// </summary>
    static void onPlayerInfoClick() =>
        Window_RaidPlayerInfo.Open(new() { targetId = Raids.dMatchInfo!.id, isRobot = Raids.dMatchInfo.isRobort });

    void GoBack()
    {
        // After a visit to the editor Kind comes from the model, so the way back still leads to
        // the outposts, the watch tower or the raids as before.
        switch (Kind)
        {
            case PvpBattleType.PvpStage:
                WindowManager.ShowWindow(
                    WindowType.WINDOW_STAGEPVP,
                    new Window_StagePvpScript.Param { StagePvpFrom = StagePvpFrom.RaidReadyToBattle }
                );
                break;
            case PvpBattleType.BattleLog:
                WindowManager.ShowWindow(WindowType.Window_WatchTower);
                break;
            default:
                WindowManager.ShowWindow(WindowType.WINDOW_RADIS);
                break;
        }
        closeUI();
    }
}
