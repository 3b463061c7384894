/*
 * Runs the window of a single pool, and leaves prices, tips and the chest's text to subclasses
 * through virtual members. The pool is remembered by its key, from which both the table row and
 * the server's record are looked up afresh at each use. TakeData sets the key, initUI fills the
 * parts that stay the same, and Refresh rewrites buttons and chest on each event and timer beat.
 * The carousel reports its centred card, which drives the details and the badge. When the record
 * disappears, Refresh closes the window and opens the hub.
 */
using System.Globalization;
using static SummonTypeEnum;

/// <summary>
/// The window of one pool: its carousel, its prices and its chest. It is opened with the pool's place in the list, or without data for the
/// pool that it showed last.
/// </summary>
public abstract class PoolWindow : BoundWindow
{
    const float ChestRoom = 220;

    /// <summary>
    /// Each of these guide steps points at the button for one pull.
    /// </summary>
    static readonly int[] GuideSteps = [GuideId.Guide_120004, GuideId.Guide_160004, GuideId.Guide_1051004];

    SummonCarousel carousel = null!;
    SummonFeatureHeroGroup features = null!;
    PrizeDetails details = null!;
    PullChest chest = null!;
    GameButton badge = null!;
    /// <summary>
    /// The pool's key, not its place. It is 0 when the place given to TakeData had no pool, and it
    /// outlives a closing so that the window can be opened again without data.
    /// </summary>
    int poolSn;
    /// <summary>
    /// Whether the parts are now in their lowered places. LowerStage moves them by an offset, so it
    /// has to know where they stand.
    /// </summary>
    bool isStageLow;

    protected static SummonModel Model => SummonModel.Instance;

    /// <summary>
    /// Looked up at each read, and needs a key that the table knows. Check serverData first where
    /// the pool may be gone.
    /// </summary>
    protected ConfSummonGroups confSummonGroups => ConfSummonGroups.Get(poolSn)!;

    /// <summary>Null when the pool has closed.</summary>
    protected DSummonInfo? serverData => Model.Find(poolSn);

    /// <summary>
    /// Chests earned and not yet opened, by whole division: 25 pulls at 10 per chest give 2. It
    /// needs a live record and a getGiftNum other than 0.
    /// </summary>
    protected int boxNum => serverData!.signBoxTimes / confSummonGroups.getGiftNum;

    protected PullButton OneBtn { get; private set; } = null!;

    protected override bool IsFullScreen => true;

    protected virtual bool HasThirty => true;

    /// <summary>
    /// Read again on each Refresh, so an override must give a steady answer for the same pool.
    /// </summary>
    protected virtual bool HasChest => confSummonGroups.Kind() is not (Common or Soldier or Artifact);

    protected virtual bool CanShowSoldOut => false;

    /// <summary>Stars, hero of the month, secret hero.</summary>
    protected virtual int OddsSections => HasChest ? 2 : 1;

    protected virtual int FeatureCount => confSummonGroups.featureHeroNum;

    protected virtual (string Title, string Text)? DetailsTip => null;

    protected virtual (string Title, string Text) ChestTip =>
        (
            TextOf("summon_reward_title_001"),
            TextOf(
                "summon_item_chest_tips_desc_002",
                confSummonGroups.getGiftNum,
                ConfConstants.Get("EPIC_CHEST_BOX_NUMBER")?.value,
                boxNum
            )
        );

    public override void OnBack()
    {
        base.OnBack();
        OnCloseUI();
    }

    protected virtual string GetDropBoxDesc() => TextOf("summon_panel_desc_004", confSummonGroups.getGiftNum);

    protected virtual KinBadge? BadgeOf(ConfHero hero) => null;

    /// <summary>
    /// Tells the carousel which card to begin with. Kinds that come after Hero in the enum need
    /// only the matching id, while Hero and those before it must also be featured.
    /// </summary>
    protected virtual bool IsStart(int sn) =>
        (confSummonGroups.Kind() > Hero || confSummonGroups.IsFeatured()) && sn == confSummonGroups.featureHeroId.FirstOrDefault();

    protected override void bindingData()
    {
        carousel = Bind<SummonCarousel>("ScrollView");
        carousel.CentreChanged = OnSnapNearestChanged;
        features = new(Bind<SceneObject>("FeatureHeros"));
        details = Bind<PrizeDetails>("Rect_Down");
        chest = Bind<PullChest>("Rect_Down/Rect_Box");
        OneBtn = Bind<PullButton>("Rect_Down/Buttons/One/OneBtn");
        // The hero is read at the tap, not at binding. OnSnapNearestChanged shows the badge only
        // for a hero who has one, so there is a hero when it can be tapped.
        badge = BindButton("Rect_Down/img_family", () => BadgeOf(carousel.Centred.Hero!)?.Explain(new(254, -271)));
        Bind<ResourcesItem>("Rect_Top/Rect_Gem").OnShopClose = Reopen;
        BindButton("Rect_Top/GameButton_Close", OnCloseUI);
        BindButton("Rect_Top/DropTipBtn", OnDropTipBtn);
        // The tip may be null, but initUI hides this button then, so the value is read only when
        // there is one.
        BindButton("Rect_Top/GameButton_Details", () => Tell(DetailsTip!.Value, "Rect_Top/GameButton_Details", new(0.8f, -0.2f), 1));
        BindButton("Rect_Down/HeroInfoBtn", OnHeroInfoBtn);
        BindButton("Rect_Down/Rect_Box", OnRect_BoxBtn);
        BindButton("Rect_Down/Rect_Box/BoxIconImage", OnClickBox);
        BindButton("Rect_Down/Buttons/One/OneBtn", OnOneBtn);
        BindButton("Rect_Down/Buttons/TenBtn", () => PullForGems(SummonWay.Ten, confSummonGroups.diamond10Cost));
        BindButton("Rect_Down/Buttons/Ten3Btn", () => PullForGems(SummonWay.Thirty, confSummonGroups.diamond30Cost));
    }

    /// <summary>Pools come and go, so the place is good only now.</summary>
    protected override void TakeData(object? data)
    {
        // Without a number the key stays as it was, and the last pool is shown again.
        if (data is int index)
            poolSn = Model.Pools.ElementAtOrDefault(index)?.summonSn ?? 0;
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        WhileOpen.Music(Tune.Summoning);
        WhileOpen.Add(ApplicationCMD.UPDATE_SUMMON_DATA, Refresh);
        WhileOpen.Add(ApplicationCMD.REFRESH_SUMMON_BUTTON, Refresh);
        WhileOpen.Add(ApplicationCMD.REFRESH_TOKEN, Refresh);
        // The beat keeps the chest's countdown moving, and also notices a pool that has closed
        // without any event.
        WhileOpen.Every(Countdown.Step, Refresh);
        foreach (var step in GuideSteps)
            WhileOpen.GuideTarget(step, OneBtn);
    }

    protected override void OnLaterOpen() => DriftScreenBottomHelper.Fit(ViewRoot!);

    protected override void initUI()
    {
        // The next beat leads back to the hub.
        if (serverData == null)
            return;
        var pool = confSummonGroups;
        // Filled only when empty, so that repeated calls of initUI don't add the same heroes
        // twice, and done before the carousel is shown.
        if (pool.Kind() >= Tavern_S2 && Model.HideHeroList.Count == 0)
            Model.HideHeroList.AddRange(pool.hideHeroId);
        Bind<Text>("Rect_Top/text_Title").SetI18N(pool.name);
        Bind<Text>("Rect_Top/SummonDescText").Content = pool.TipText();
        Bind<LatePicture>("MonthCardImage").ShowBackground(pool.bgImage);
        Bind<SceneObject>("Rect_Top/GameButton_Details").SetActive(DetailsTip != null);
        Bind<SceneObject>("Rect_Down/Buttons/Ten3Btn").SetActive(HasThirty);
        chest.SceneObject.SetActive(HasChest);
        LowerStage(pool.Kind() is Common or Soldier);
        features.SetData(pool, FeatureCount);
        carousel.Show(pool, IsStart);
        // IsGuided is read after carousel.Show, so that it speaks of this pool's cards and not of
        // the previous ones.
        Bind<Text>("Rect_Down/ListDescTxt").SetI18N(carousel.IsGuided ? "summon_may_come_later" : pool.resultLanguage);
        Refresh();
    }

    /// <summary>The button for one pull takes a token whenever the player has one.</summary>
    protected virtual void RefreshBtn()
    {
        // OnOneBtn makes the same test, and the two must agree, or the button would show one price
        // and take another.
        if (confSummonGroups.TokenPulls() > 0)
            OneBtn.ShowTokens(confSummonGroups);
        else
        {
            OneBtn.ShowGems(1, confSummonGroups.diamondCost);
            OneBtn.ShowHeld(confSummonGroups);
        }
    }

    protected virtual void OnOneBtn()
    {
        if (confSummonGroups.TokenPulls() > 0)
            Model.Pull(poolSn, SummonWay.Token);
        else
            PullForGems(SummonWay.One, confSummonGroups.diamondCost);
    }

    protected void PullForGems(SummonWay way, int price)
    {
        // The key is copied because the answer comes later, when the window may already show
        // another pool. The pull then still goes to the pool whose price was asked.
        var sn = poolSn;
        Prices.AskGems(price, () => Model.Pull(sn, way), Reopen);
    }

    /// <summary>Where no chest and no skills stand below the values, the stage gets their room.</summary>
    void LowerStage(bool isLow)
    {
        // The moves add up, so a second call with the same value would push the parts a further
        // 220 away.
        if (isStageLow == isLow)
            return;
        isStageLow = isLow;
        // Lowering moves the three large parts by -220. The buttons and the free-pull timer lie
        // inside Rect_Down and get +220 back, so they stay where they were on the screen.
        var way = new Vector2(0, isLow ? -ChestRoom : ChestRoom);
        foreach (var part in new[] { "Rect_Down", "ScrollView", "MonthCardImage" })
            Bind<Transform>(part).AnchoredPosition += way;
        foreach (var part in new[] { "Rect_Down/Buttons", "Rect_Down/NextFreeTimeObj" })
            Bind<Transform>(part).AnchoredPosition -= way;
    }

    void Refresh()
    {
        if (serverData is not { } record)
        {
            // What the player reads over it comes first.
            if (WindowManager.CurrentWindow != Id)
                return;
            OnCloseUI();
            Dialogs.Toast("sell_error_001");
            return;
        }
        var pool = confSummonGroups;
        RefreshBtn();
        Bind<PullButton>("Rect_Down/Buttons/TenBtn").ShowGems(10, pool.diamond10Cost);
        Bind<PullButton>("Rect_Down/Buttons/Ten3Btn").ShowGems(30, pool.diamond30Cost);
        // Sold out comes before the waiting time. Null means that nothing holds the chest up.
        var halt =
            CanShowSoldOut ? TextOf("hero_summon_sold_out_txt")
            : record.epicBoxCdTime > 0 ? Countdown.Text(record.epicBoxCdTime / 1000)
            : null;
        if (HasChest)
            chest.Show(record.signBoxTimes, pool.getGiftNum, GetDropBoxDesc(), halt);
    }

    /// <summary>
    /// Called by the carousel when another card reaches the middle. Troops and artifacts have no
    /// hero, so they get no badge.
    /// </summary>
    void OnSnapNearestChanged(SummonPrize prize)
    {
        details.Show(prize);
        var kin = prize.Hero == null ? null : BadgeOf(prize.Hero);
        badge.SceneObject.SetActive(kin != null);
        if (kin == null)
            return;
        badge.Transform.Bind<Image>("Icon").ShowSprite(IconType.Talent, kin.Icon);
        badge.Transform.Bind<Text>("Text").SetI18N(kin.NameKey);
    }

    void OnHeroInfoBtn()
    {
        // The carousel is stopped first, so that the card the player asked about stays in the
        // middle.
        carousel.IsStopAutoRun = true;
        var isMonthPool = confSummonGroups.priority == SummonPools.MonthPriority;
        carousel.Centred.OpenInfo(isMonthPool ? OpenHeroInfoType.FromSummonMonth : OpenHeroInfoType.FromSummonNormal);
    }

    void OnClickBox()
    {
        // With no chest earned, a tap on the box explains it instead of opening it.
        if (boxNum < 1)
            OnRect_BoxBtn();
        else
            Model.OpenChest(confSummonGroups);
        Refresh();
    }

    /// <summary>As numbers, so that the text writes them as the player's language does.</summary>
    static object?[] Chances(string[] percents) =>
        [.. percents.Select(static percent => (object)decimal.Parse(percent, CultureInfo.InvariantCulture))];

    void OnRect_BoxBtn() => Tell(ChestTip, "Rect_Down/Rect_Box", new(-0.4f, 0.2f), 0);

    void OnDropTipBtn()
    {
        var pool = confSummonGroups;
        TipManager.ShowSummonTip(
            TextOf(pool.rateTipsTitle),
            TextOf(pool.rateTipsDesc, Chances(pool.rateTipsValue)),
            OddsSections < 2 ? "" : TextOf(pool.monthRateTitle),
            OddsSections < 2 ? "" : TextOf(pool.monthRateDesc, Chances(pool.monthRateValue)),
            OddsSections < 3 ? "" : TextOf(pool.secretRateTitle),
            OddsSections < 3 ? "" : TextOf(pool.secretRateDesc, Chances(pool.secretRateValue)),
            Bind<GameButton>("Rect_Top/DropTipBtn").Beside(new(1.2f, -0.2f)),
            1
        );
    }

    void Tell((string Title, string Text) tip, string button, Vector2 offset, float pivot) =>
        TipManager.ShowCommonTip(tip.Title, tip.Text, Bind<GameButton>(button).Beside(offset), pivot);

    static void Reopen() => Model.ReopenCurrentSummonWindow();

    void OnCloseUI()
    {
        // This window is closed before the hub opens. The hub is told not to request the pools,
        // and so it also keeps its place in the list.
        closeUI();
        Window_Summon.Open(new(IsHomeScreenEnter: ScreenManager.CurrentScreen == ScreenType.HOME_SCREEN, NoRequest: true));
    }
}
