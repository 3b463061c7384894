/// <summary>The arena: the player's league and box, the team that defends their home, and the way to an opponent.</summary>
public class Window_RaidsScript : BoundWindow
{
    /// <summary>
    /// One card for each position of a team, made in bindingData and filled in InitHeroList.
    /// </summary>
    readonly List<HeroItem_New> defenders = [];
    LeaguePager leagues = null!;

    protected override bool IsFullScreen => true;

    static EditTeamNewModel Teams => EditTeamNewModel.Instance;

    protected override void bindingData()
    {
        BindButton("Rect_Top/gameButton_Close", closeUI);
        BindButton("Rect_Player/edit_team_btn", showEditTeam);
        BindButton("Rect_RaidArenaList/gameButton_LeaderBoard", onLeaderBoard);
        BindButton("Rect_Bottom/gameButton_Find", onFind);
        leagues = Bind<LeaguePager>("Rect_RaidArenaList/scrollViewLoop_RaidRankList");
        // Adds the league cards, so it must run once and before leagues.Show; a second call would
        // add them all again.
        leagues.Init(onLeaderBoard);
        for (var i = 0; i < TeamData.Positions; i++)
        {
            defenders.Add(HeroItem_New.GetHeroItem(Bind<SceneObject>("Rect_Player/Heroes").Transform));
            // A tap on an empty place leads to the team editor, like the edit button.
            defenders[i].ClickNoDataAction = showEditTeam;
        }
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        // A raid on the player may change medals and rank while they look.
        WhileOpen.Add(ApplicationCMD.REFRESH_TOKEN, ShowPlayer);
        WhileOpen.Add(ApplicationCMD.RANK_GLOBAL_LIST, ShowPlayer);
        // The tower's amounts are read again at each step, so the two numbers keep up while the
        // window is open.
        WhileOpen.Every(Countdown.Step, ShowTower);
    }

    protected override void initUI()
    {
        ShowPlayer();
        // Levels count from 1 and pages from 0; the pager takes one off, so level 3 opens page 2.
        leagues.Show(PlayerModel.Instance.MedalLevel);
        ShowTower();
        InitHeroList();
    }

    /// <summary>What the watchtower has gathered so far.</summary>
    void ShowTower()
    {
        Bind<Text>("Rect_Player/tower_bg/Rect_Food/num").Content = $"{WatchtowerModel.Instance.CurrentCollectFood}";
        Bind<Text>("Rect_Player/tower_bg/Rect_Iron/num").Content = $"{WatchtowerModel.Instance.CurrentCollectIron}";
    }

    void InitHeroList()
    {
        var team = Teams.GetTeamData(Teams.DefendTeamId);
        // Only the power is shown here, so the cost is dropped.
        team.GetTeamCostAndPower(out _, out var power);
        Bind<Text>("Rect_Player/team_num").ShowName(team.TeamName);
        Bind<Text>("Rect_Player/team_power").SetI18N("raids_rank_panel_desc_005", power);
        var heroes = Teams.GetTeamHeroList(team.teamId);
        // Comes before the cards are drawn, as in RaidsHeroItemInfoScript.ShowTeam, so that the
        // family state is settled for the whole team first.
        Teams.GetTeamFamiy(heroes);
        // Pairs cards and heroes by position; whatever is left over on the longer side is passed
        // over.
        foreach (var (card, hero) in defenders.Zip(heroes))
            card.IniUI(hero, OpenHeroInfoType.FromRaids, showteam: false);
    }

    void ShowPlayer() => Bind<ProfilePlate>("Rect_Player/Plate").Show(PlayerLook.Own);

    static void onFind() => Window_RaidReadyToBattleScript.Open(OpenRaidReadyToBattleType.FromRaids);

    /// <summary>
    /// Serves both the button and the tap on the player's own league card.
    /// </summary>
    void onLeaderBoard() => Window_RankScript.Open(RankType.GLOBALRANK, this);

    /// <summary>
    /// Gives this window's Id and Data along with the target, and names the defending team, the
    /// same one that InitHeroList shows.
    /// </summary>
    void showEditTeam() =>
        WindowMemoryManager.ShowWindow(
            Id,
            Data,
            WindowType.Window_EditTeam,
            new Window_EditTeam.Param(OpenEditTeamType.FromRaids, 0, Teams.DefendTeamId, isFillItem: false)
        );
}
