/*
 * Asks the server for another player's profile and shows it. Opening puts up the loading panel,
 * listens for the two notices of OtherPlayerInfoModel and then sends a request that depends on
 * where the window was opened from. The answer goes into that shared model, and its notice makes
 * the window fill its panels from there and reveal them shortly after. If no record comes, a toast
 * says so and the window goes back. The static Open methods differ in what is sent and in which
 * window closing brings back.
 */
using Orvex.Net;
using static OpenRaidPlayerInfoType;

/// <summary>Another player's profile: who they are, their team and their alliance.</summary>
public class Window_RaidPlayerInfo : DialogWindow
{
    public struct Param
    {
        /// <summary>The player whose profile shows; in the mine war the battle's parameter.</summary>
        public long targetId;

        /// <summary>The team that they have raced with.</summary>
        public int teamId;
        public bool isRobot;
        public OpenRaidPlayerInfoType OpenRaidPlayerInfoType;

        /// <summary>The mine war's kind of battle.</summary>
        public int pvpBattleType;
    }

    const float RevealSeconds = 0.3f;

    /// <summary>So much higher is the window for an officer.</summary>
    const float OfficerRow = 120;

    static readonly Vector2 powerTip = new(-213, 167);
    static readonly Vector2 costTip = new(216, 167);

    /// <summary>
    /// Whether the sizes include OfficerRow at present. They are changed by adding, so this has to
    /// match what was last added.
    /// </summary>
    bool hasOfficerRow;

    protected override bool MakesWayForPopUps => true;

    Param param => DataAs<Param>();

    static OtherPlayerInfoModel Model => OtherPlayerInfoModel.Instance;

    /// <summary>
    /// Null before the first profile, and until the answer comes still the one fetched before,
    /// perhaps another player's. Read it only from GetOtherPlayerInfo on; the buttons that use it
    /// lie in the panel that is hidden until then.
    /// </summary>
    static DPlayerInfo Player => Model.Profile!;

    /// <summary>For an opener that stays open below it. Others go through <see cref="WindowMemoryManager"/>.</summary>
    public static void Open(Param param)
    {
        // Drops what is remembered for this window, so that GoBack doesn't bring back the opener
        // of an earlier profile over the one still open below.
        WindowMemoryManager.Forget(WindowType.WINDOW_PLAYERINFO);
        WindowManager.ShowWindow(WindowType.WINDOW_PLAYERINFO, param);
    }

    /// <param name="battleParam">The mine that the player holds, or the entry of the log that names them.</param>
    public static void OpenFromMine(MineBattleType kind, long battleParam) =>
        Open(
            new()
            {
                targetId = battleParam,
                OpenRaidPlayerInfoType = FromMine,
                pvpBattleType = (int)kind,
            }
        );

    /// <summary>With the buttons of an officer, where the player is one.</summary>
    /// <param name="from">The window that closing it brings back.</param>
    public static void OpenFromAlliance(long playerId, UIWindow? from = null) =>
        WindowMemoryManager.ShowWindow(
            from?.Id ?? 0,
            from?.Data,
            WindowType.WINDOW_PLAYERINFO,
            new Param { targetId = playerId, OpenRaidPlayerInfoType = FromAlliance }
        );

    public override void OnBack() => GoBack();

    protected override void bindingData()
    {
        BindButton("Panel/Rect_Top/gameButton_Close", GoBack);
        BindButton("Panel/Rect_Player/gameButton_Ok", GoBack);
        BindButton("Panel/Rect_Player/GameButton_TeamPower", onHandleTeamPower);
        BindButton("Panel/Rect_Player/GameButton_TeamCost", onHandleTeamCost);
        BindButton("Panel/Rect_Player/Alliance/Info/gameButton_View", onHandleClickView);
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        // Hides the player's panel first, as it may still show the profile from before.
        SetLoadingState(true);
        WhileOpen.Add(ApplicationCMD.GetOtherPlayerInfo, GetOtherPlayerInfo);
        WhileOpen.Add(ApplicationCMD.GetOtherPlayerInfoFailed, GiveUp);
        WhileOpen.AskWhile(Bind<SceneObject>("Panel/Rect_Loading"), Ask);
        // Comes after the notices are listened for, so that no answer can be missed.
        Ask();
    }

    void Ask() => Net.Send(Request(), false);

    /// <summary>
    /// The meaning of targetId changes with the source: in the mine war it goes out as battleParam,
    /// otherwise as the player's id. Only the month race sends teamId. Sources without a case of
    /// their own, such as FromAlliance, take the last one, so a new source does too unless it gets
    /// a case.
    /// </summary>
    msg_base Request() =>
        param.OpenRaidPlayerInfoType switch
        {
            FromeBabylonTower => new CSGetBabelRankHumanInfo { humanId = param.targetId },
            FromMine => new CSMineDetailView { battleParam = param.targetId, pvpBattleType = param.pvpBattleType },
            FromeMonthRace => new CSGetPlayerInfo
            {
                humanId = param.targetId,
                isRobot = param.isRobot,
                teamId = param.teamId,
            },
            _ => new CSGetPlayerInfo { humanId = param.targetId, isRobot = param.isRobot },
        };

    void GetOtherPlayerInfo()
    {
        InitPlayerInfo();
        InitTeamHeroList();
        initAllianceInfo();
        // Has to follow initAllianceInfo, which decides the officer's buttons that are counted
        // here.
        MakeRoomForOfficer();
        // The panel is filled while hidden and shown 0.3 seconds later. On a further notice while
        // it is already visible, the new values appear at once.
        WhileOpen.After(RevealSeconds, () => SetLoadingState(false));
    }

    void GiveUp()
    {
        // The model keeps the profile from before when none comes. Staying open would leave the
        // loading panel up or tempt a reader to take the old data for this player's.
        Dialogs.Toast("player_info_missing");
        GoBack();
    }

    void SetLoadingState(bool isLoading)
    {
        Bind<SceneObject>("Panel/Rect_Loading").SetActive(isLoading);
        Bind<SceneObject>("Panel/Rect_Player").SetActive(!isLoading);
    }

    void InitPlayerInfo()
    {
        var plate = Bind<ProfilePlate>("Panel/Rect_Player/Plate");
        plate.Show(new(Player.name, Player.imageId, Player.avatarInfo, Player.medal, Player.level) { GlobalRank = Player.globalRank });
        // Must come after Show, which sets the same line from the alliance, left out here as it
        // has a panel of its own. A time of -1 means that the server doesn't tell: the line is
        // then empty and hidden. 0 has a fixed wording, and anything above is shown as time gone
        // by.
        plate.SetNote(
            Model.lastActiveTime switch
            {
                < 0 => "",
                0 => TextOf("player_info_panel_desc_001") + TextOf("player_info_panel_desc_007"),
                var time => TextOf("player_info_panel_desc_001") + Ago(time),
            }
        );
    }

    void InitTeamHeroList()
    {
        var isSpecial = param.OpenRaidPlayerInfoType is FromeMonthRace or FromeBabylonTower;
        Bind<Text>("Panel/Rect_Player/defense_team/Text").SetI18N(isSpecial ? "special_team_title_txt_001" : "UI_Window_EditTeamScript_04");
        Bind<Text>("Panel/Rect_Player/GameButton_TeamPower/num").Content = $"{Model.teamPower}";
        // If the table has no row for the player's level, nothing follows the slash, as in "12/".
        Bind<Text>("Panel/Rect_Player/GameButton_TeamCost/num").Content = $"{Model.teamCost}/{ConfHuman.Get(Player.level)?.teamCost}";

        var cards = Bind<SceneObject>("Panel/Rect_Player/Heroes").Transform;
        EditTeamNewModel.Instance.GetTeamFamiy(Model.teamHeros);
        // The old cards must be gone before the new ones are counted below, or an empty team would
        // not get its team_empty note.
        EngineUtil.ClearChildrenImmediate(cards);
        // Empty slots are null and are dropped here, so heroes at positions 1 and 4 give two cards
        // side by side.
        foreach (var hero in Model.teamHeros.OfType<HeroData>())
            RaidHeroTroopInfoScript.GetListItemBox(cards).InitUi(hero);
        Bind<SceneObject>("Panel/Rect_Player/team_empty").SetActive(cards.ChildCount == 0);
    }

    void initAllianceInfo()
    {
        var info = Bind<SceneObject>("Panel/Rect_Player/Alliance/Info").Transform;
        info.SceneObject.SetActive(Player.leagueId != 0);
        Bind<SceneObject>("Panel/Rect_Player/Alliance/empty").SetActive(Player.leagueId == 0);
        // Leaves the rest of Info, the officer's buttons included, as the last profile set it; it
        // is hidden, and MakeRoomForOfficer checks the alliance itself.
        if (Player.leagueId == 0)
            return;
        CommonUtil.SetAllianceIconBg(info.Bind<Image>("Banner"), Player.bannerBack);
        CommonUtil.SetAllianceIcon(info.Bind<Image>("Banner/Sign"), Player.banner);
        info.Bind<Text>("Text_AllianceName").ShowName(Player.leagueName);
        info.Bind<Text>("Text_AllianceRank").SetI18N(ConfAllianceRank.Get(Player.rank)?.name);
        info.Bind<Text>("Text_Joined").SetI18N("player_info_alliance_join_desc_001", Ago(Player.joinTime));
        info.Bind<SceneObject>("gameButton_View").SetActive(AllianceModel.Instance.IsOpenAlliance);
        info.Bind<OfficerButtons>("Rect_Button").Show(Player, isAllowed: param.OpenRaidPlayerInfoType == FromAlliance);
    }

    /// <summary>An officer's buttons may come and go with the member's rank.</summary>
    void MakeRoomForOfficer()
    {
        var buttons = Bind<Transform>("Panel/Rect_Player/Alliance/Info/Rect_Button");
        // ActiveSelf is a button's own state and stays true under a hidden parent. Without the
        // check of leagueId, buttons left from an earlier profile would count for a player who has
        // no alliance.
        var isNeeded = Player.leagueId != 0 && buttons.Children.Any(static button => button.SceneObject.ActiveSelf);
        // The notice can come again while the window is open. Without this return, each one would
        // add another row's height.
        if (isNeeded == hasOfficerRow)
            return;
        hasOfficerRow = isNeeded;
        // Grows or shrinks by the same amount: the first officer's profile adds 120, a second
        // changes nothing, and one without buttons takes the 120 off again. Both sizes below need
        // the same gain to stay in step.
        var gain = new Vector2(0, isNeeded ? OfficerRow : -OfficerRow);
        Bind<Transform>("Panel").Size += gain;
        Bind<Transform>("Panel/Rect_Player/Alliance").Size += gain;
    }

    static string Ago(long time) => TimeHelper.GetDateText3(TimeHelper.JavaLongTimeToDateTime(time));

    static void onHandleTeamPower() => TipManager.ShowBigCommonTip("ui_tips_title_TeamPower", "ui_tips_content_TeamPower", powerTip);

    static void onHandleTeamCost() => TipManager.ShowBigCommonTip("ui_tips_title_TeamCost", "ui_tips_content_TeamCost", costTip);

    void onHandleClickView() => Window_AllianceInfoScript.Open(new() { AllianceId = Player.leagueId }, from: this);

    /// <summary>
    /// Goes through the manager, not closeUI, so that the window named in OpenFromAlliance comes
    /// back. Every way out of this window leads here.
    /// </summary>
    void GoBack() => WindowMemoryManager.HideWindow(Id);
}
