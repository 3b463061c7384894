/// <summary>The mines of one level, a page at a time: where the player looks for one to take.</summary>
public partial class Window_MineListScript : BoundWindow
{
    /// <param name="IsEffect">The mines wait until the map behind them has come to rest.</param>
    public readonly record struct Param(bool IsEffect);

    const float DelaySeconds = 0.43f;
    /// <summary>
    /// The level that the guide asks the player to choose; choosing it moves the guide on in
    /// RequestMineDataByLv.
    /// </summary>
    const int GuidedLevel = 2;

    static readonly Color openLevel = Color.Parse("#A1CAEC");
    static readonly Color lockedLevel = Color.Parse("#9b9b9b");

    MineTopBar topBar = null!;
    MineSign sign = null!;
    List<Toggle> levelToggles = [];
    Toggle powerToggle = null!;
    Toggle timeToggle = null!;

    protected override bool IsFullScreen => true;

    static MineBattleModel Mines => MineBattleModel.Instance;

    bool m_DelayShow => DataAs<Param>().IsEffect;

    public static void Open() => WindowManager.ShowWindow(WindowType.Window_MineList, new Param(IsEffect: false));

    public override void OnBack() => OnBackMapClick();

    protected override void bindingData()
    {
        topBar = Bind<MineTopBar>("Rect_Top");
        topBar.GameButton_Add.onEnableClick.Add(HideMineOperate);
        sign = Bind<MineSign>("Sign");
        sign.GameButton_Sign.onEnableClick.Add(ReportSignTapped);
        BindButton("GameButton_BlackBg", HideMineOperate);
        BindButton("Rect_Top/GameButton_BackMap", OnBackMapClick);
        BindButton("Rect_Bottom/GameButton_Rank", static () => OpenOver(WindowType.Window_MineRank));
        BindButton("Rect_Bottom/GameButton_Log", static () => OpenOver(WindowType.Window_MineBattleLog));
        BindButton("Rect_Bottom/GameButton_EditTeam", static () => OpenOver(WindowType.Window_EditTeamMineWar));
        BindButton("Rect_Bottom/GameButton_Cart", OnCrystalClick);
        powerToggle = BindToggle(Bind<Toggle>("Sort_Toggle_Group/Toggle_Power"), SortByPower);
        timeToggle = BindToggle(Bind<Toggle>("Sort_Toggle_Group/Toggle_Time"), SortByTime);
        // A tab's place decides its level: the first child is level 1. InitMineLvData relies on
        // the same order.
        levelToggles = [.. Bind<Transform>("Lv_Toggle_Group").Children.Select(static (tab, index) => BindLevel(tab, index + 1))];
        BindPages();
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        // A return through the top bar gets IsEffect false, so the mines show without the delay.
        topBar.Open(Id, new Param(IsEffect: false));
        // RefreshMineList may move to another page, to the first one or to the goal of a leap.
        // UpdateAllShownList redraws the pages in place while their number is unchanged.
        WhileOpen.Add(ApplicationCMD.RefreshMineList, RefreshMineList);
        WhileOpen.Add(ApplicationCMD.MINE_UPDATE_ALL_SHOWN_LIST, UpdateAllShownList);
        WhileOpen.Add(ApplicationCMD.HIDE_MINE_OPERATE, HideMineOperate);
        WhileOpen.Add(ApplicationCMD.MINE_ACTIVE_UPDATE, SetMineActive);
        WhileOpen.Add(ApplicationCMD.MINE_UPDATE, MineUpdate);
        WhileOpen.ShowRedDot(RedDotType.QuestsMineWar, Bind<RedDot>("Rect_Bottom/GameButton_Log/RedDot"));
        WhileOpen.GuideTarget(GuideId.Guide_1110006, Bind<Transform>("Rect_Bottom/GameButton_EditTeam"));
        // Level 2 is at index 1, so the layout needs at least two level tabs or opening the window
        // fails here.
        WhileOpen.GuideTarget(GuideId.Guide_1120004, levelToggles[GuidedLevel - 1]);
        WhileOpen.GuideTarget(GuideId.Guide_1150001, sign.Image_Sign);
        // That target is added by MineListItem when it draws page 1, not through WhileOpen, so it
        // has to be removed by hand.
        WhileOpen.AtEnd(static () => GuideManager.Instance.Remove(GuideId.Guide_1110005));
        // The step about the sign starts only if no other guide is under way and an activity runs.
        if (!GuideManager.Instance.IsGuide && MineActivity.IsRunning)
            GuideManager.Instance.SetAccwiz(GuideId.Guide_1150001);
    }

    protected override void initUI()
    {
        SetMineActive();
        InitMineLvData();
        ShowChoices();
        OpenPages();
        // The pages are filled while hidden and only then shown after the delay, so they appear
        // complete.
        pages.SceneObject.SetActive(!m_DelayShow);
        if (m_DelayShow)
            SetTimeout(() => pages.SceneObject.SetActive(true), DelaySeconds);
    }

    protected override void OnLaterOpen() => DriftScreenBottomHelper.Fit(ViewRoot!);

    static Toggle BindToggle(Toggle toggle, Action chosen)
    {
        // When the choice moves from one toggle to another, the one that goes off is ignored;
        // otherwise one tap would send two requests.
        toggle.OnValueChanged.Add(isOn =>
        {
            if (isOn)
                chosen();
        });
        return toggle;
    }

    static Toggle BindLevel(Transform tab, int level)
    {
        tab.Bind<Text>("Label").SetI18N("UI_Window_EditTeamScript_15", level);
        tab.Bind<Text>("Chosen/Label").SetI18N("UI_Window_EditTeamScript_15", level);
        tab.BindButton("Lock", () => MineTexts.TellLocked(level));
        return BindToggle(tab.GetComponent<Toggle>()!, () => RequestMineDataByLv(level));
    }

    /// <summary>A level may have opened.</summary>
    void MineUpdate() => InitMineLvData();

    void InitMineLvData()
    {
        foreach (var (index, toggle) in levelToggles.Index())
        {
            // The index is one less than the level. With activeMineLv 3 and maxMineLv 5, levels 1
            // to 3 are open, 4 and 5 show a lock, and tabs beyond 5 are hidden.
            var isOpen = index < Mines.activeMineLv;
            toggle.SceneObject.SetActive(index < Mines.maxMineLv);
            toggle.Interactable = isOpen;
            toggle.Transform.Bind<SceneObject>("Lock").SetActive(!isOpen);
            toggle.Transform.Bind<Text>("Label").Color = isOpen ? openLevel : lockedLevel;
        }
    }

    /// <summary>Quietly: the pages of this level and order are at hand already.</summary>
    void ShowChoices()
    {
        // With lastSelectLv at 0 the index is -1, which gives null, and no level tab is touched.
        levelToggles.ElementAtOrDefault(Mines.lastSelectLv - 1)?.SetQuietly(true);
        (Mines.curSortType == MineInfoSortType.Time ? timeToggle : powerToggle).SetQuietly(true);
    }

    void SetMineActive() => sign.SetMineActive(MineBattleType.Mine);

    static void ReportSignTapped()
    {
        if (GuideManager.Instance.IsGuide)
            GuideManager.Instance.Next();
    }

    static void RequestMineDataByLv(int level)
    {
        // Both are needed: the places and the ground colour are drawn by curMineLv, while
        // ShowChoices marks the tab by lastSelectLv.
        Mines.curMineLv = Mines.lastSelectLv = level;
        RequestFirstPage();
        if (level == GuidedLevel && GuideManager.Instance.IsAccwiz)
            GuideManager.Instance.Next();
    }

    static void SortByPower() => SortBy(MineInfoSortType.Power);

    static void SortByTime() => SortBy(MineInfoSortType.Time);

    static void SortBy(MineInfoSortType order)
    {
        // The order is stored before the request, and ShowChoices reads it again when the answer
        // refreshes the list.
        Mines.curSortType = order;
        RequestFirstPage();
    }

    /// <summary>
    /// Used after a change of level or order, when the old page number means nothing any more. If
    /// the model's isNeedToFirst is set when RefreshMineList runs, OpenPages starts at page 1 and
    /// clears it.
    /// </summary>
    static void RequestFirstPage() =>
        Mines.RequestMineInfo(Mines.mineListCurPage, needToFirst: true, isWait: true, battleRequestData: false);

    static void OnCrystalClick() => OpenOver(WindowType.Window_MineCar);

    /// <summary>The list stays below that window, so closing it has nothing to bring back.</summary>
    static void OpenOver(int windowId)
    {
        HideMineOperate();
        WindowMemoryManager.Forget(windowId);
        WindowManager.ShowWindow(windowId);
    }

    static void HideMineOperate() => WindowManager.HideWindow(WindowType.Window_MineOperate);

    /// <summary>
    /// Leads to the hub, not to the map, so CSLeaveMineSystem isn't sent here; the hub does that
    /// when it is left in turn.
    /// </summary>
    void OnBackMapClick()
    {
        HideMineOperate();
        closeUI();
        Window_MineWarReadyScript.Open();
    }
}
