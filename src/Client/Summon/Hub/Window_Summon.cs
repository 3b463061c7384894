/// <summary>The hub: a title card, and a card for each pool that is open.</summary>
public class Window_Summon : BoundWindow
{
    /// <param name="CloseAc">Runs when the player closes it.</param>
    /// <param name="NoRequest">The pools are known well enough.</param>
    public readonly record struct Param(Action? CloseAc = null, bool IsHomeScreenEnter = false, bool NoRequest = false);

    const float RequestDelay = 0.5f;
    const float WheelStep = 120;

    /// <summary>In its full colour the outline would outshine the letters.</summary>
    const float OutlineLight = 0.3f;

    /// <summary>
    /// The order the rows were last drawn in, which may differ from the model's. OnGetItemByIndex
    /// reads it by row number, so it must be replaced before the list's count is set.
    /// </summary>
    DSummonInfo[] pools = [];
    ListView list = null!;
    AtlanTitleCard atlanCard = null!;
    YearCardObj yearCard = null!;
    TavernTitleCard tavernCard = null!;
    MonthCardObj monthCard = null!;
    /// <summary>
    /// Whether a guide was running at the last fill of the list.
    /// </summary>
    bool wasLed;

    /// <summary>While it is open, and on the way back from a gate or the shop. From home it begins with what costs nothing.</summary>
    bool keepsPlace;

    static SummonModel Model => SummonModel.Instance;

    Param param => DataAs<Param>();

    protected override bool IsFullScreen => true;

    protected override bool MakesWayForPopUps => true;

    public static void Open(Param param) => WindowManager.ShowWindow(WindowType.Window_Summon, param);

    public override void OnBack() => OnHandleClickClose();

    protected override void bindingData()
    {
        BindButton("Rect_Top/GameButton_Close", OnHandleClickClose);
        Bind<ResourcesItem>("Rect_Top/Rect_Gem").OnShopClose = () => Open(new(null, param.IsHomeScreenEnter, NoRequest: true));
        atlanCard = Bind<AtlanTitleCard>("TopTitle/AtlantisTitleCard");
        yearCard = Bind<YearCardObj>("TopTitle/YearTitleCard");
        tavernCard = Bind<TavernTitleCard>("TopTitle/TavernTitleCard");
        monthCard = Bind<MonthCardObj>("TopTitle/MonthTitleCard");
        list = Bind<ListView>("ScrollView");
        // The list starts with no rows, and initUI gives it the real count once the pools are
        // known.
        list.Begin(0, OnGetItemByIndex);
    }

    protected override void OnOpen()
    {
        // initUI reads this flag, so it must be right before the base opens the window. From then
        // on it is true, and later updates don't throw the player back to the top.
        keepsPlace = param.NoRequest;
        base.OnOpen();
        keepsPlace = true;
        WhileOpen.Music(Tune.Summoning);
        WhileOpen.Add(ApplicationCMD.UPDATE_SUMMON_DATA, initUI);
        WhileOpen.Add(ApplicationCMD.SERVER_SWITCH_UPDATE, ShowTopItem);
        // The request is skipped when the caller has said so or when the guide runs on local data.
        if (!param.NoRequest && !GuideDataManager.IsUseLocalData)
            WhileOpen.After(RequestDelay, SummonModel.RequestInfo);
    }

    protected override void initUI()
    {
        ShowTopItem();
        var guide = GuideManager.Instance;
        // What costs no gems mustn't be looked for. A guide knows the usual places.
        pools = guide.IsGuide ? [.. Model.Pools] : [.. Model.Pools.OrderBy(CostOf)];
        var count = pools.Length;
        // Where a guide has left the list isn't where the player was.
        list.SetCount(count, keepPlace: keepsPlace && (guide.IsGuide || !wasLed));
        wasLed = guide.IsGuide;
        // These guides point at rows counted from the end, which fits only the model's own order.
        // With 8 pools, ShowFrom gets row 7 here and row 5 for the other guide.
        if (guide.Id is GuideId.Guide_120003 or GuideId.Guide_1051003)
            list.ShowFrom(count - 1);
        else if (guide.Id == GuideId.Guide_160003)
            list.ShowFrom(count - 3);
        // During a guide neither dragging nor the wheel may move the list, or its target would
        // slide away.
        list.Vertical = !guide.IsGuide;
        list.WheelStep = guide.IsGuide ? 0 : WheelStep;
    }

    protected override void OnClose()
    {
        base.OnClose();
        // The rows added these targets in SummonListItem, and their transforms mustn't stay
        // registered after the window has closed.
        GuideManager.Instance.Remove(GuideId.Guide_120003);
        GuideManager.Instance.Remove(GuideId.Guide_1051003);
        GuideManager.Instance.Remove(GuideId.Guide_160003);
    }

    /// <summary>
    /// Ranks a pool 0 for a free pull, 1 for one that tokens pay and 2 for gems. OrderBy is stable,
    /// so pools of equal rank keep the model's order: ranks 2, 0, 1, 0 put the second pool first,
    /// then the fourth, the third and the first.
    /// </summary>
    static int CostOf(DSummonInfo pool) =>
        pool.leftFreeTimes > 0 ? 0
        : SummonModel.RowOf(pool).TokenPulls() > 0 ? 1
        : 2;

    void ShowTopItem()
    {
        var top = Model.TopSummonInfo is { } record ? SummonModel.RowOf(record) : null;
        // The order of the tests is the order of precedence: a leading Atlan_Northland pool beats
        // the running year hero, who beats a leading Tavern_S2 pool. The month card takes what is
        // left, including an empty list, where top is null.
        TitleCard shown =
            top?.Kind() == SummonTypeEnum.Atlan_Northland ? atlanCard
            : YearCardObj.Running != null ? yearCard
            : top?.Kind() == SummonTypeEnum.Tavern_S2 ? tavernCard
            : monthCard;
        // Exactly one card stays active, and only that one is filled.
        foreach (var card in new TitleCard[] { atlanCard, yearCard, tavernCard, monthCard })
            card.SceneObject.SetActive(card == shown);
        shown.Init(top);
        var relation = ConfHero.Get(Model.MonthHero?.heroId ?? 0)?.relation ?? 1;
        Bind<SummonCardEffect>("Rect_Top/BgEffectPos").Show(SummonFrameColor.GetSummonTextEffectPath(relation));
        Bind<Text>("Rect_Top/text_Title").OutlineColor = Color.Lerp(
            Color.Black,
            SummonFrameColor.GetGetColorByRelation(relation),
            OutlineLight
        );
    }

    ListItem? OnGetItemByIndex(ListView view, int index)
    {
        // The list may ask for a row past the last pool, and null tells it that there is none.
        if (index >= pools.Length)
            return null;
        var item = view.Take("Item");
        item.GetComponent<SummonListItem>()!.Init(pools[index]);
        return item;
    }

    void OnHandleClickClose()
    {
        // The red dot is refreshed before the caller's action runs, so the action finds it up to
        // date.
        Model.RefreshRedDot();
        CloseAndRun(param.CloseAc);
    }
}
