/*
 * Shows at once what the client already knows of the tapped mine and fills in its defenders when
 * the server has answered. Opening writes the mine's lines from mCurClickMine, puts up the loading
 * sign and sends CSMineView; the MineViewInfo event then runs UpdateMineTeamInfo, which reads
 * mMineViewInfo and uncovers the team. Both records live in the shared MineBattleModel, so the
 * first must be set before the window opens and the second before the event is raised.
 */
using Orvex.Net;

/// <summary>What a mine yields, and the team that defends it.</summary>
public class Window_MineTeamInfo : DialogWindow
{
    public readonly record struct Param(long mineId);

    const float RevealSeconds = 0.3f;

    Text mLevelText = null!;
    Text mTypeText = null!;
    Text mPerText = null!;
    Text mStatusText = null!;
    Text mNameText = null!;
    Text mAllianceText = null!;
    Text mTeamPowerText = null!;
    Text mCdText = null!;
    SceneObject loading = null!;
    SceneObject teamContent = null!;
    GameButton GameButton_Ok = null!;

    static MineBattleModel Mines => MineBattleModel.Instance;

    /// <summary>
    /// Looked up anew at each use, so it follows when the model replaces the record. The model must
    /// hold a tapped mine as long as this window reads it.
    /// </summary>
    static DMineInfo Mine => Mines.mCurClickMine!;

    public static void Open(Param param) => WindowManager.ShowWindow(WindowType.Window_MineTeamInfo, param);

    protected override void bindingData()
    {
        mLevelText = Bind<Text>("Panel/level_info");
        mTypeText = Bind<Text>("Panel/type/Value");
        mPerText = Bind<Text>("Panel/per/Value");
        mStatusText = Bind<Text>("Panel/status/Value");
        loading = Bind<SceneObject>("Panel/loading");
        teamContent = Bind<SceneObject>("Panel/hero_bg");
        mNameText = Bind<Text>("Panel/hero_bg/Lines/Name");
        mAllianceText = Bind<Text>("Panel/hero_bg/Lines/Alliance");
        mTeamPowerText = Bind<Text>("Panel/hero_bg/team_power");
        mCdText = Bind<Text>("Panel/hero_bg/collect_value");
        GameButton_Ok = BindButton("Panel/gameButton_Ok", closeUI);
        BindButton("Panel/gameButton_Close", closeUI);
        BindButton("Panel/hero_bg/info_btn", onPlayerInfoClick);
    }

    protected override void TakeData(object? data) => IninMineInfo();

    protected override void OnOpen()
    {
        base.OnOpen();
        WhileOpen.Add(ApplicationCMD.MineViewInfo, UpdateMineTeamInfo);
        WhileOpen.CloseWhenMineIsTaken(Id);
        WhileOpen.CountDown(SetCdWidget);
        WhileOpen.AskWhile(loading, Ask);
        // Hides the team and the OK button before the request goes out, so that unfilled cards
        // don't show while the answer is on its way.
        SetLoadingState(true);
        Ask();
    }

    protected override void OnClose()
    {
        base.OnClose();
        Dispose();
    }

    /// <summary>
    /// The id comes from the window's parameter, the texts from the tapped mine; the opener must
    /// pass the id of that same mine.
    /// </summary>
    void Ask() => Net.Send(new CSMineView { mineId = DataAs<Param>().mineId }, true);

    void IninMineInfo()
    {
        mLevelText.SetI18N("UI_Windows_Minewar_mine_info_level", Mines.curMineLv);
        mTeamPowerText.SetI18N("raids_rank_panel_desc_005", Mine.power);
        mStatusText.ShowName(
            Mine.isNpc ? TextOf("UI_Windows_Minewar_defender_npc") : TextOf("UI_Windows_Minewar_defender_player", Mine.targetName)
        );
        // Without a template the kind, the yield and the picture stay untouched; level, power and
        // defender are written by then.
        if (ConfMineTemplate.Get(Mine.mineSn) is not { } kind)
            return;
        mTypeText.SetI18N(kind.name);
        // The template counts by the minute, the line by the hour: 2 a minute shows as 120.
        mPerText.Content = $"{kind.producePerMin * 60}";
        Bind<Image>("Panel/Image_Mine").SetSprite(IconType.MineBattle, kind.icon);
    }

    void SetLoadingState(bool isLoading)
    {
        loading.SetActive(isLoading);
        teamContent.SetActive(!isLoading);
        GameButton_Ok.SceneObject.SetActive(!isLoading);
    }

    void UpdateMineTeamInfo()
    {
        var defender = Mines.mMineViewInfo!;
        mNameText.ShowName(defender.name);
        mAllianceText.ShowName(defender.leagueName);
        // Reads back what ShowName has just written, so it must follow it; an empty alliance name
        // hides the whole line.
        mAllianceText.SceneObject.SetActive(mAllianceText.Content != "");
        var cards = Bind<Transform>("Panel/hero_bg/Heroes");
        var team = MatchTeam.Slots(defender.heros);
        RaidsHeroItemInfoScript.ShowTeam(cards, team, OpenHeroInfoType.FromMineTeamInfo, OpenHeroInfoFrom.MineTeamInfo);
        // The filled cards stay hidden for another 0.3 seconds, with the loading sign still up.
        SetTimeout(() => SetLoadingState(false), RevealSeconds);
    }

    void SetCdWidget() => mCdText.Content = HoldingBar.IsHeld(Mine) ? HoldingBar.Since(Mine.startTime, Mine.endTime) : "-";

    static void onPlayerInfoClick() => Window_RaidPlayerInfo.OpenFromMine(MineBattleType.Mine, Mine.mineId);
}
