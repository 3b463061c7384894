/*
 * Builds the view of a battle, joins it to the battle's logic and takes both down again. Open
 * hands over the level and the type, OnData keeps them in static fields, and OnInit binds the
 * view's parts. OnOpen then checks that the battle can be shown, fills the pools, sets up the
 * controls, subscribes to the event bus and only then opens the battle with this screen as its
 * view; the board follows a moment later. From there BattleManager calls the methods of
 * IBattleView, while notices and taps reach the private handlers. OnClose must undo the static
 * state that OnInit and OnOpen set, because it outlives the view.
 */
using System.Collections;

/// <summary>
/// The screen of every battle. It opens the battle that the server has started, shows what the battle tells it, passes the player's
/// taps on, and decides nothing. Its view is thrown away when it closes.
/// </summary>
public partial class ScreenBattle : UIScreen, IBattleView
{
    /// <summary>
    /// The wait between setting up the board and raising its tiles, in seconds.
    /// </summary>
    const float BoardEntry = 0.25f;

    /// <summary>The height of the items' buttons.</summary>
    const float ItemRoom = 80;
    const int OpeningSound = 2;

    /// <summary>The levels before it don't speak of the elements yet.</summary>
    const int FirstElementLevel = 4;

    /// <summary>
    /// Static, so that GetLevelId and GetBattleType answer without an instance. Both keep their
    /// last values after the screen has closed.
    /// </summary>
    static int LevelId;
    static int battleType;

    BattleBackdrop bgMap = null!;
    EnemyStage enemyStage = null!;
    Transform heroHeadList = null!;
    Transform commonAttItemGroup = null!;
    /// <summary>
    /// Made around a bare point of the view. PointOf and ShowBullet fall back on it when a fighter
    /// or a bullet has no view to start from.
    /// </summary>
    BattleAllianceSkillItem enemySide = null!;
    List<BattleHero> heroList = [];
    CastReminder castReminder = null!;
    List<BattleItem> battleItemList = [];
    SceneObject ItemGroup = null!;
    SceneObject match3Group = null!;
    CanvasGroup battleMatch = null!;
    Image matchBgBlack = null!;
    ItemUsePost StageGroup = null!;
    ComboUI comboUI = null!;
    BattleRound battleRound = null!;
    SkillNameBanner heroSkillName = null!;
    SkillNameBanner allianceSkillName = null!;
    Transform signPoint = null!;
    BattleEndTextUI VictoryAnim = null!;
    BattleEndTextUI DefeatAnim = null!;
    BattleEndTextUI TitansVictoryAnim = null!;
    SceneObject JumpEndSkeleton = null!;
    GameButton freeBtn = null!;
    GameButton kezhiObj = null!;
    SceneObject elementTip = null!;
    AutoButton autoBtn = null!;
    Text Text_WaveAmount = null!;
    Text battleResultTxt = null!;
    AllianceSkillSlider allianceSkillSlider = null!;
    S2SkillSlider s2SkillSlider = null!;
    HeroTip heroTip = null!;
    MonsterTip monsterTip = null!;

    public static int GetLevelId => LevelId;

    public static int GetBattleType => battleType;

    public Transform hurtTextGroup { get; private set; } = null!;

    public LootCounters Loot { get; private set; } = null!;

    static BattleManager Battle => BattleManager.Instance;

    /// <summary>
    /// Looked up on each use from the static type. The result is taken as not null, which holds
    /// because OnOpen turns away an unknown type before it sets anything up.
    /// </summary>
    static BattleKind Kind => BattleKinds.Of(battleType)!;

    /// <summary>Shows the battle whose start the server has sent, once <see cref="BattlePreLoadRes"/> has loaded it.</summary>
    public static void Open(int levelId) =>
        ScreenManager.ShowScreen(
            ScreenType.BATTLE_SCREEN,
            new Hashtable { ["Data"] = levelId, ["battleType"] = BattleServerModel.Instance.Start?.Type ?? 0 }
        );

    /// <summary>What only some kinds of battle open.</summary>
    public T Panel<T>()
        where T : Component => ViewRoot!.GetComponentBelow<T>(includeInactive: true)!;

    protected override void OnInit()
    {
        base.OnInit();
        BindStage();
        BindHud();
        // The effects are static and need to know where to draw. Until EffectGroup is set, a
        // passing effect is not spawned at all; OnClose sets these three back to null.
        MatchEffectManager.screenBattle = this;
        MatchEffectManager.EffectGroup = Bind<Transform>("EffectGroup");
        MatchEffectManager.TuoweiGroup = Bind<Transform>("TuoweiGroup");
        // Off for as long as the screen lives; OnClose turns it on again.
        AppEngine.Instance?.ToCheckAsset = false;
    }

    protected override void OnData()
    {
        base.OnData();
        // Other data leaves the values of the battle before. In a Hashtable both keys must hold an
        // int, or the unboxing throws.
        if (Data is not Hashtable data)
            return;
        LevelId = (int)data["Data"]!;
        battleType = (int)data["battleType"]!;
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        // The silence lasts until EnterBoard starts the battle's music.
        Soundtrack.Enter(Soundtrack.Silence);
        if (BattleKinds.Of(battleType) == null || BattleServerModel.Instance.Start is not { } start)
        {
            LogHub.Error($"There is no battle of type {battleType} to show.");
            // Leaves through a tween of zero seconds instead of changing screens in the middle of
            // opening this one. Nothing of the battle has been started at this point.
            Later(0, BattleExits.GoHome);
            return;
        }
        Device.KeepAwake = true;
        // The pools are filled before Battle.Open, since the battle may ask for cards and numbers
        // as soon as it runs.
        BattlePreLoadRes.PreLoadDamageUI();
        BattlePreLoadRes.preLoadAttackItem();
        BattlePreLoadRes.PreLoadDropBox();
        bgMap.Show(Kind.Battlefield(LevelId));
        SetUpHud(start);
        FollowBattle();
        // Comes after the controls are set up and the handlers subscribed, because from here on
        // the battle calls this screen. Match3Manager gets its board afterwards.
        Battle.Open(this);
        Match3Manager.Init(match3Group);
        Later(BoardEntry, EnterBoard);
    }

    /// <summary>The back key takes back the item that waits for its target, closes the elements, or offers to give up.</summary>
    public override void OnBack()
    {
        if (Battle.battleInfo is { itemChoose: not null } model)
            model.clearTap();
        else if (elementTip.ActiveSelf)
            elementTip.SetActive(false);
        else if (!WindowManager.IsActive(WindowType.Window_TwiceNotarizeNoModal))
            OnClickFreeBtn();
    }

    protected override void OnClose()
    {
        base.OnClose();
        // Without a view there is nothing to take down, and the lines below would fail on it.
        if (ViewRoot == null)
            return;
        Device.KeepAwake = false;
        CloseGiveUp();
        Match3Manager.OnDestroy();
        Battle.OnDestroy();
        RemoveGuideTargets();
        Soundtrack.Enter(Soundtrack.Silence);
        SoundManager.Instance.StopSound(SoundType.MUSIC_Timer_Tick);
        enemyStage.Clear();
        troops.Clear();
        endSign = null;
        // The effects go back to their pools while the view still exists and before the pools are
        // cleared. Disposing of the view first would destroy pooled objects along with it.
        MatchEffectManager.ReleaseAllBelow(ViewRoot.Transform);
        MatchEffectManager.EffectGroup = MatchEffectManager.TuoweiGroup = null;
        MatchEffectManager.screenBattle = null;
        BattlePreLoadRes.ClearResAll();
        AppEngine.Instance?.ToCheckAsset = true;
        Dispose();
    }

    void BindStage()
    {
        bgMap = Bind<BattleBackdrop>("bgMap");
        enemyStage = Bind<EnemyStage>("EnemyStage");
        enemySide = new(Bind<Transform>("EnemySkillPoint"));
        battleMatch = Bind<CanvasGroup>("battleMatch");
        match3Group = Bind<SceneObject>("battleMatch/Area/match3Group");
        matchBgBlack = Bind<Image>("battleMatch/matchBgBlack");
        heroHeadList = Bind<Transform>("heroHeadList");
        // The heroes' cards are made by code, one for each slot and in the order of the slots,
        // which ShowHeroes relies on.
        heroList =
        [
            .. Enumerable.Range(0, BattleStart.HeroSlots).Select(_ => BattlePreLoadRes.Make<BattleHero>("Battle/BattleHero", heroHeadList)),
        ];
        // Must follow the line above, which replaces the list: made earlier, the reminder would
        // hold the empty one.
        castReminder = new(heroList);
        ItemGroup = Bind<SceneObject>("itemGroup");
        // ButtonOf finds a button by its index here, so the buttons' order in the template has to
        // match the slots' positions.
        battleItemList = ItemGroup.GetComponentsBelow<BattleItem>();
        StageGroup = Bind<ItemUsePost>("StageGroup");
        commonAttItemGroup = Bind<Transform>("commonAttItemGroup");
        hurtTextGroup = Bind<Transform>("hurtTextGroup");
        UIEventListener.Get(Bind<SceneObject>("clickOther")).onClick = OnClickOther;
    }

    void BindHud()
    {
        freeBtn = BindButton("TopUI/freeBtn", OnClickFreeBtn);
        elementTip = Bind<SceneObject>("TopUI/KezhiTip");
        kezhiObj = BindButton("TopUI/kezhiObj", () => elementTip.SetActive(true));
        autoBtn = Bind<AutoButton>("TopUI/autoBtn");
        Text_WaveAmount = Bind<Text>("TopUI/waveObj/Text_WaveAmount");
        Loot = Bind<LootCounters>("TopUI/Loot");
        allianceSkillSlider = Bind<AllianceSkillSlider>("TopUI/allianceBattle");
        s2SkillSlider = Bind<S2SkillSlider>("TopUI/S2_GameObj");
        comboUI = Bind<ComboUI>("TopUI/Combo/ComboUI");
        battleRound = Bind<BattleRound>("TopUI/BattleRound");
        heroSkillName = Bind<SkillNameBanner>("TopUI/BattleSkillNameBg");
        allianceSkillName = Bind<SkillNameBanner>("TopUI/BattleAllianceSkillNameBg");
        heroTip = Bind<HeroTip>("TopUI/HeroTip");
        monsterTip = Bind<MonsterTip>("TopUI/MonsterTip");
        battleResultTxt = Bind<Text>("TopUI/battleResultPanel/battleResultTxt");
        signPoint = Bind<Transform>("TopGroup/EndSign/Sign");
        VictoryAnim = Bind<BattleEndTextUI>("TopGroup/EndSign/Victory");
        DefeatAnim = Bind<BattleEndTextUI>("TopGroup/EndSign/Defeat");
        TitansVictoryAnim = Bind<BattleEndTextUI>("TopGroup/EndSign/TitansVictory");
        JumpEndSkeleton = Bind<SceneObject>("TopGroup/JumpEndFigure");
        UIEventListener.Get(JumpEndSkeleton).onClick = JumpEndSkeletonFun;
    }

    /// <summary>The template shows what all kinds of battle have; this adds what belongs to one.</summary>
    void SetUpHud(BattleStart start)
    {
        // In the tutorial the player can neither give up, nor play automatically, nor use items.
        var isFree = !GuideManager.Instance.IsGuide;
        freeBtn.SceneObject.SetActive(isFree);
        autoBtn.SceneObject.SetActive(isFree && !Kind.IsDuel);
        ItemGroup.SetActive(isFree && !Kind.IsDuel);
        if (Kind.IsDuel)
            CentreTeam();
        Loot.SceneObject.SetActive(Kind.HasLevel);
        // Level 3 hides the button and level 4 shows it. Zero and below also show it, as they are
        // not among the early levels. A titan hunt hides it whatever the number.
        kezhiObj.SceneObject.SetActive(!Kind.IsTitanHunt && LevelId is <= 0 or >= FirstElementLevel);
        Text_WaveAmount.Transform.Parent!.SceneObject.SetActive(Kind.CountsWaves);
        // The slider is reset before the four calls that fill it; afterwards it would wipe what
        // they set.
        s2SkillSlider.ResetUI();
        s2SkillSlider.InitStartSkillZhufu(start.Blessings);
        s2SkillSlider.InitStartSkill(start.LevelSkills.Start, start.LevelSkills.Start2, start.LevelSkills.Start3);
        s2SkillSlider.Init(start.LevelSkills.Round, start.LevelSkills.Turns);
        allianceSkillSlider.Init(start.WarSkillId);
        // Last, so that the kind can change what the common lines above have set.
        Kind.SetUp(this, start);
    }

    /// <summary>A duel has no items, so the team stands in the middle of the room below the board.</summary>
    void CentreTeam()
    {
        // Both rows move down by half of the items' height, 80 / 2 = 40. The shift is taken from
        // the present place, so a second call would move them again; it runs once for a view,
        // which is disposed of on closing.
        foreach (var row in new[] { heroHeadList, Bind<Transform>("Slots") })
            row.SetAnchorPositionY(row.AnchoredPosition.Y - ItemRoom / 2);
    }

    void EnterBoard()
    {
        Match3Manager.RaiseTiles();
        // By now the first wave may have set isBossHere, on which the choice of music depends.
        Soundtrack.Enter(Music);
        SoundManager.Instance.PlaySound(OpeningSound);
        WindowManager.HideAllWindow();
        UIFaceManager.Hide();
    }

    /// <summary>The wait ends with the screen.</summary>
    void Later(float seconds, Action action) => Tween.After(seconds, action, ViewRoot);
}
