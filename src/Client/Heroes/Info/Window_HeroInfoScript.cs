/*
 * Shows one hero full screen, with his values, skills, kin and the buttons that the way of opening
 * allows. Open packs the hero, the type and the closing actions into a Param; bindingData finds
 * the parts of the view, and initUI fills them from that Param. HeroInfoMode, looked up from the
 * type, decides about lock, preview, talents and the OK button. While the window is open, changes
 * in HeroModel reach refreshUI, which swaps the hero and redraws the padlock. The closing buttons
 * go through Leave, which runs the caller's action first.
 */
using Orvex.Net;
using static OpenHeroInfoType;

/// <summary>All about one hero, the player's own or not. <see cref="HeroInfoMode"/> says what can be done with him here.</summary>
public class Window_HeroInfoScript : DialogWindow
{
    /// <param name="OK">Runs before the window closes.</param>
    /// <param name="OK_All">The same for a second button, which only the training camp has.</param>
    public readonly record struct Param(HeroData HeroData, OpenHeroInfoType OpenHeroInfoType, Action? OK = null, Action? OK_All = null);

    /// <summary>
    /// Key of the ConfYearHero row whose topDesc fills the text for the yearly summon.
    /// </summary>
    const int YearHero = 1;

    static readonly Vector2 tipAbove = new(0, 0.9f);

    ClipPlayer views = null!;
    HeroDisplayHandle heroDisplayHandle = null!;
    HangoverScript hangoverScript = null!;
    GameButton GameButton_Magnify = null!;
    GameButton GameButton_Retreat = null!;
    LockButtons padlock = null!;
    HeroKinPanel kin = null!;
    Text Text_FightNum = null!;
    Text Text_TeamCost = null!;
    /// <summary>
    /// The name stands on the card and in the magnified view. setNameAndTitle fills both at once,
    /// so switching between the views needs no refresh.
    /// </summary>
    Transform[] nameBoards = [];
    SceneObject Rect_ExpCard = null!;
    StarRow Images_Stars = null!;
    Text Text_Level = null!;
    SceneObject Text_Max = null!;
    ExpBar expBar = null!;
    RankMarks ranks = null!;
    GameButton GameButton_TalentLevel = null!;
    Text Text_TalentLevel = null!;
    StatsPanel stats = null!;
    SpecialSkillInfo specialSkillInfo = null!;
    SceneObject MaxLevelTipObj = null!;
    SceneObject SummonInfoObj = null!;
    SceneObject SummonMonthInfoObj = null!;
    Text SummonYearInfoObj = null!;
    GrowthButtons growth = null!;
    GameButton GameButton_OK = null!;
    GameButton GameButton_OK_All = null!;
    /// <summary>
    /// Starts as the hero of the Param and is replaced by refreshUI when a newer one arrives. After
    /// opening, read this field and not param.HeroData, which stays at the hero that was handed in.
    /// </summary>
    HeroData HeroData = null!;

    public override bool IsAutoClose => false;

    protected override bool IsFullScreen => true;

    Param param => DataAs<Param>();

    HeroInfoMode Mode => HeroInfoMode.Of(param.OpenHeroInfoType);

    /// <summary>
    /// Depends on HeroData, so it can be asked only after initUI has set that field.
    /// </summary>
    bool isShowTalentGroup => Mode.ShowsTalentsOf(HeroData);

    public static void Open(HeroData hero, OpenHeroInfoType type, Action? ok = null, Action? okAll = null) =>
        WindowManager.ShowWindow(WindowType.WINDOW_HEROINFO, new Param(hero, type, ok, okAll));

    /// <summary>Shows a hero over the list of heroes, as if the player had tapped him there.</summary>
    public static void OpenOverList(HeroData hero)
    {
        // The list opens first so that the hero's window comes after it and lies on top.
        Window_HeroListScript.Open();
        Open(hero, FromHeroList);
    }

    public override void OnBack()
    {
        // The retreat button's own active state tells whether the magnified view shows; no field
        // keeps it. Back then leaves that view first, and closes the window only from the normal
        // one.
        if (GameButton_Retreat.SceneObject.ActiveSelf)
            onHandleRetreat();
        else
            Leave(param.OK);
    }

    /// <summary>Marks a hero at the highest level of his rank, and tells when only his skill can still grow.</summary>
    public void ShowMaxLevel(HeroData hero, bool showsHint)
    {
        // The hint needs more than the mark: at level 60 of 60 a hero with a rank still to gain
        // gets the mark alone. The hint also asks for his last rank and a special skill below its
        // maximum.
        var isAtCap = hero.HeroLevel >= hero.LevelCap;
        Text_Max.SetActive(isAtCap);
        MaxLevelTipObj.SetActive(showsHint && isAtCap && hero.HasLastRank && hero.CanSkillGrow);
    }

    protected override void bindingData()
    {
        views = ViewRoot!.GetComponent<ClipPlayer>()!;
        heroDisplayHandle = Bind<HeroDisplayHandle>("Stage/Image_Body");
        hangoverScript = Bind<HangoverScript>("Rect_Magnify/Image");
        GameButton_Retreat = BindButton("GameButton_Retreat", onHandleRetreat);
        nameBoards = [Bind<Transform>("Card/Rect_Text"), Bind<Transform>("Rect_Magnify/Rect_Text")];
        BindSides();
        BindValues();
        specialSkillInfo = Bind<SpecialSkillInfo>("Card/special_skill_pageview");
        MaxLevelTipObj = Bind<SceneObject>("Sides/MaxLevelTipObj");
        growth = Bind<GrowthButtons>("Card/Rect_GameButtons");
        // The action is read from the Param at the tap and not while binding, so it belongs to the
        // hero shown at that time.
        GameButton_OK = BindButton("Card/Rect_GameButtons/GameButton_OK", () => Leave(param.OK));
        GameButton_OK_All = BindButton("Card/Rect_GameButtons/GameButton_OK_All", closeUIAll);
    }

    void BindSides()
    {
        padlock = Bind<LockButtons>("Sides/Padlock");
        // A tap only sends the request. The padlock is redrawn when the server's changed hero
        // comes back through refreshUI, so a refused request leaves it as it was.
        padlock.Asked = locked => Net.Send(new CSHeroLock { targetId = HeroData.ID, locked = locked }, true);
        GameButton_Magnify = BindButton("Sides/GameButton_Magnify", onHandleMagnify);
        BindButton("Sides/GameButton_Close", () => Leave(param.OK));
        kin = Bind<HeroKinPanel>("Sides");
        BindButton("Sides/Rect_Power", onHandlePowerTip);
        BindButton("Sides/Image_TeamCost", onHandleTeamCostTip);
        Text_FightNum = Bind<Text>("Sides/Rect_Power/Text");
        Text_TeamCost = Bind<Text>("Sides/Image_TeamCost/Text");
        SummonInfoObj = Bind<SceneObject>("Sides/SummonInfoObj");
        SummonMonthInfoObj = Bind<SceneObject>("Sides/SummonMonthInfoObj");
        SummonYearInfoObj = Bind<Text>("Sides/SummonYearInfoObj");
    }

    void BindValues()
    {
        Rect_ExpCard = Bind<SceneObject>("Card/Rect_ExpCard");
        Images_Stars = Bind<StarRow>("Card/GameButton_Stars/Rect_Stars");
        BindButton("Card/GameButton_Stars", onHandleStars);
        Bind<GameButton>("Card/Image_Level").Explains("ui_tips_title_Level", "ui_tips_content_Level", tipAbove);
        Text_Level = Bind<Text>("Card/Image_Level/Text_Level");
        Text_Max = Bind<SceneObject>("Card/Image_Level/Text_Max");
        expBar = Bind<ExpBar>("Card/Image_Level/Exp");
        Bind<GameButton>("Card/Rect_Rank").Explains("ui_tips_title_Ascension", "ui_tips_content_Ascension", tipAbove);
        ranks = Bind<RankMarks>("Card/Rect_Rank/Image_RankBg");
        GameButton_TalentLevel = Bind<GameButton>("Card/Image_TalentLevel");
        GameButton_TalentLevel.Explains("ui_tips_title_class_level", "ui_tips_content_class_level", tipAbove);
        Text_TalentLevel = Bind<Text>("Card/Image_TalentLevel/Text");
        stats = Bind<StatsPanel>("Card/Stats");
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        // Subscribed through WhileOpen, which ties the updates to the time that the window is
        // open.
        WhileOpen.OnUpdate(HeroModel.Instance, refreshUI);
        WhileOpen.GuideTarget(GuideId.Guide_270010, GameButton_OK);
        growth.OfferToGuide(WhileOpen);
    }

    protected override void initUI()
    {
        // Must come first: the Show methods below and isShowTalentGroup all read this field.
        HeroData = param.HeroData;
        var type = param.OpenHeroInfoType;

        views.Play("normal");
        ElementPart.Paint(ViewRoot!, HeroData.ConfHero.relation);
        heroDisplayHandle.SetData(HeroData.ConfHero);
        hangoverScript.InitData(HeroData.ConfHero.relation);
        ShowSides(type);
        ShowValues();
        ShowSpecialSkillInfo(type);
        SetButtonActive(type);
    }

    void ShowSpecialSkillInfo(OpenHeroInfoType type)
    {
        // Two pages are the special skill at index 0 and the talents' skill at index 1, as
        // SpecialInfoItem.SkillType numbers them. One page leaves out the talents.
        specialSkillInfo.InitSpecialSkillInfo(isShowTalentGroup ? 2 : 1, HeroData, type);
        var startsOnTalents = isShowTalentGroup && TalentModel.Instance.IsOpenTalentTab(HeroData.ID, type);
        // A preview has nothing to grow, so it never gets the hint; neither does a hero for whom
        // TalentModel reports the talent tab as open.
        ShowMaxLevel(HeroData, showsHint: !Mode.IsPreview && !startsOnTalents);
    }

    void SetButtonActive(OpenHeroInfoType type)
    {
        // The growth buttons are meant for the player's own list, so both flags are false for
        // every other way in.
        growth.Show(HeroData, type == FromHeroList, type == FromHeroList && isShowTalentGroup);
        GameButton_OK.SceneObject.SetActive(Mode.HasOk);
        // Needs the training camp and an action as well; without OK_All the button stays hidden
        // even there.
        GameButton_OK_All.SceneObject.SetActive(type == FromBuildTrain && param.OK_All != null);
    }

    void ShowSides(OpenHeroInfoType type)
    {
        // Three cases: null where the mode has no lock, otherwise true or false. The state comes
        // from the store, so a stale hero in the Param doesn't matter, and a hero missing there
        // counts as unlocked.
        padlock.Show(Mode.HasLock ? HeroModel.Instance[HeroData.ID]?.IsLock == true : null);
        GameButton_Magnify.SceneObject.SetActive(Mode.HasLock);
        kin.Show(HeroData);
        Text_FightNum.Content = $"{HeroData.FightNum}";
        Text_TeamCost.Content = $"{HeroData.TeamCost}";
        SummonInfoObj.SetActive(Mode.IsPreview);
        SummonMonthInfoObj.SetActive(type == FromSummonMonth);
        SummonYearInfoObj.SceneObject.SetActive(type == FromSummonYear);
        SummonYearInfoObj.SetI18N(ConfYearHero.Get(YearHero)?.topDesc);
    }

    void setNameAndTitle(ConfHero kind)
    {
        foreach (var board in nameBoards)
        {
            board.Bind<Text>("Words/Text_Name").Content = HeroData.Name;
            var title = board.Bind<Text>("Words/Text_Title");
            title.SceneObject.SetActive(kind.heroTitle != "");
            title.SetI18N(kind.heroTitle);
        }
    }

    void ShowValues()
    {
        var kind = HeroData.ConfHero;
        var record = HeroData.Dhero;
        setNameAndTitle(kind);
        Rect_ExpCard.SetActive(HeroData.IsExpCard);
        Images_Stars.Show(kind.star);
        Text_Level.Content = $"{HeroData.HeroLevel}";
        // ExpToNextLevel is 0 at the highest level of the rank, so the bar must cope with a goal
        // of 0.
        expBar.Show(record.exp, HeroData.ExpToNextLevel);
        ranks.Show(record.rank, kind.maxTitle);
        // Hidden while the server has talents switched off, even if the hero has learned some. The
        // number shown is the count of learned talents.
        GameButton_TalentLevel.SceneObject.SetActive(record.talents.Count > 0 && TalentModel.Instance.TalentSwitch);
        Text_TalentLevel.Content = $"{record.talents.Count}";
        stats.Show(HeroData.Stats);
    }

    // Ids are counted for each player: where the hero may be somebody else's, an equal id means nothing.
    void refreshUI(HeroData changed)
    {
        // HasLock stands for the player's own heroes here, so it has to be checked along with the
        // id.
        if (!Mode.HasLock || changed.ID != HeroData.ID)
            return;
        // Only the hero and the padlock change here; level, stats and skills stay as initUI drew
        // them until it runs again.
        HeroData = changed;
        padlock.Show(changed.IsLock);
    }

    static void onHandlePowerTip() => TipManager.ShowBigCommonTip("ui_tips_title_Power", "ui_tips_content_Power", new(204, 570));

    static void onHandleTeamCostTip() => TipManager.ShowBigCommonTip("ui_tips_title_TeamCost", "ui_tips_content_TeamCost", new(-204, 524));

    static void onHandleStars() => TipManager.ShowBigCommonTip("ui_tips_title_Rarity", "ui_tips_content_Rarity", new(0, 60));

    void onHandleMagnify() => views.Play("magnify");

    void onHandleRetreat() => views.Play("retreat");

    void closeUIAll() => Leave(param.OK_All);

    void Leave(Action? before)
    {
        // The action runs while the window is still open, so anything it opens or reads comes
        // before the closing.
        EventHelper.Instance.Do(before);
        closeUI();
    }

    protected override void OnClose()
    {
        base.OnClose();
        // Sent at every close, whatever type the window was opened with, so listeners must expect
        // it outside a summon too.
        NotificationManager.Instance.Notify(ApplicationCMD.CLOSE_SUMMON_CHECK);
    }
}
