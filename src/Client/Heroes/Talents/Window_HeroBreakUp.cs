/*
 * Lets the player choose heroes to break up, and shows the emblems they give and the food and iron
 * they cost. The choice is a shared static list of ids, which this class empties on opening and
 * closing and prunes when the heroes change. No total is stored: costs and emblems are summed anew
 * from the ids, through Chosen and LootOf, whenever ShowOutlook runs. A click on the button goes
 * through the warnings to the payment, and the message to the server is sent from the payment's
 * callback.
 */
using Orvex.Net;

/// <summary>Spare heroes leave for good, and the emblems of their classes stay.</summary>
public class Window_HeroBreakUp : BoundWindow
{
    const int MostCells = 30;

    readonly Dictionary<ConfItem, HeroBreakUpItem> itemDict = [];
    Transform Group = null!;
    Text foodText = null!;
    Text ironText = null!;
    GameButton disenchantBtn = null!;
    SortMenu sortMenu = null!;
    LoopList<HeroItem_New, HeroData> list = null!;
    HeroListSortType heroListSortType;

    /// <summary>The ids of the chosen heroes.</summary>
    public static List<int> SelectHeroDatas { get; } = [];

    protected override bool IsFullScreen => true;

    /// <summary>
    /// Looks the ids up again at each enumeration, so the sums use the current records. An id
    /// without a hero is skipped.
    /// </summary>
    static IEnumerable<HeroData> Chosen => SelectHeroDatas.Select(HeroModel.Instance.GetDataByKey).OfType<HeroData>();

    /// <summary>
    /// A hero without a loot row adds nothing to the cost.
    /// </summary>
    static int costFood => Chosen.Sum(static hero => LootOf(hero)?.requireFoodCount ?? 0);

    static int costIron => Chosen.Sum(static hero => LootOf(hero)?.requireIronCount ?? 0);

    protected override void bindingData()
    {
        BindButton("Rect_Top/gameButton_Close", closeUI);
        Group = Bind<Transform>("Rect_Info/Group");
        // The cells in here hang under the Group of an earlier binding, so they must be made again
        // under the new one.
        itemDict.Clear();
        foodText = Bind<Text>("Rect_Bottom/Image_Food/Text");
        ironText = Bind<Text>("Rect_Bottom/Image_Iron/Text");
        disenchantBtn = BindButton("Rect_Bottom/GameButton", ClickDisenchant);
        disenchantBtn.onUnEnableClick.Add(static () => Dialogs.Toast("level_up_choose_first"));
        sortMenu = Bind<SortMenu>("Sort");
        sortMenu.Init<HeroListSortType>(order => initHeroList(order, keepPlace: true));
        list = new(
            Bind<ScrollViewLoop>("scrollViewLoop_HeroLoopList"),
            MostCells,
            static parent => HeroItem_New.GetHeroItem(parent),
            UpdateHeroItemInfo
        );
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        WhileOpen.AfterUpdates(HeroModel.Instance, refreshUI);
        WhileOpen.Add(ApplicationCMD.HeroBreakUpWindowRefresh, refreshUI);
        // New tokens change neither the heroes nor their order, so the list is left alone and only
        // the figures are drawn again.
        WhileOpen.Add(ApplicationCMD.REFRESH_TOKEN, ShowOutlook);
    }

    protected override void initUI()
    {
        // Emptied before anything is drawn, so that the costs start at nothing and the button
        // starts disabled.
        SelectHeroDatas.Clear();
        initHeroList(CommonUtil.GetHeroListSortType(), keepPlace: false);
        ShowOutlook();
    }

    /// <summary>Who is gone or was locked meanwhile is no longer chosen.</summary>
    void refreshUI()
    {
        // A missing hero is null and fails the pattern just as a locked one does. This has to come
        // before ShowOutlook, which counts the ids to enable the button.
        SelectHeroDatas.RemoveAll(static id => HeroModel.Instance[id] is not { IsLock: false });
        initHeroList(heroListSortType, keepPlace: true);
        ShowOutlook();
    }

    void initHeroList(HeroListSortType order, bool keepPlace)
    {
        // Kept so that refreshUI can lay the list out in the same order again; initUI asks
        // CommonUtil for it instead.
        heroListSortType = order;
        CommonUtil.SetHeroListSortType(order);
        sortMenu.Show(order);
        list.Show(HeroOrders.ForBreakUp(HeroModel.Instance.GetAllValues(), order), keepPlace);
    }

    void UpdateHeroItemInfo(HeroItem_New card, HeroData hero) =>
        card.IniUI(hero, OpenHeroInfoType.FromHeroBreakUp, true, action: _ => ShowOutlook());

    void ShowOutlook()
    {
        SetItemInfo();
        SetCostTok();
        SetDisenchantBtnState();
    }

    void SetItemInfo()
    {
        // Classes may share an emblem, and Distinct gives it one cell. Emblems that the choice
        // doesn't yield keep their cell too, with a 0.
        foreach (var emblem in ConfClass.array.Select(static row => ConfItem.Get(row.classItemId)).OfType<ConfItem>().Distinct())
        {
            // Cells are made once for each emblem and then only filled again, so repeated calls
            // don't pile up copies in the Group.
            if (!itemDict.TryGetValue(emblem, out var cell))
                itemDict[emblem] = cell = HeroBreakUpItem.GetItem(Group);
            cell.SetData(
                emblem,
                Chosen.Where(hero => hero.ConfClass?.classItemId == emblem.sn).Sum(static hero => LootOf(hero)?.disenchantCount ?? 0)
            );
        }
    }

    void SetCostTok()
    {
        Gains.ShowCost(foodText, costFood, ResourcesItem.ResourceType.Food);
        Gains.ShowCost(ironText, costIron, ResourcesItem.ResourceType.Iron);
    }

    void SetDisenchantBtnState() => disenchantBtn.SetButtonEnable(SelectHeroDatas.Count > 0);

    /// <summary>
    /// The row depends on the college's level as well as on the hero, so the same choice can have
    /// other costs and yields after the building changes.
    /// </summary>
    static ConfDisenchantLoot? LootOf(HeroData hero) => HeroRules.BreakUpRow(hero.ConfHero, TalentModel.Instance.GetCollegeBuildingLevel());

    /// <summary>
    /// Yields up to three texts in this order, and none when nothing speaks against the choice. One
    /// hero is enough to raise a warning, and it is given once however many heroes match.
    /// </summary>
    static IEnumerable<string> Warnings()
    {
        var teams = EditTeamNewModel.Instance;
        if (SelectHeroDatas.Exists(id => teams.IsInAllianceWarDefTeam(id, false)))
            yield return TextOf("alliance_war_chosen_war_hero_talent_txt");
        if (SelectHeroDatas.Exists(teams.IsHeroInMineWarTeam))
            yield return TextOf("UI_Windows_Minewar_hero_in_use");
        if (Chosen.Any(static hero => hero.HeroLevel > 1))
            yield return TextOf("UI_Window_disenchant_desc_002");
    }

    void ClickDisenchant()
    {
        // A true from TalentCloseTip ends the click here, before any warning is shown.
        if (!TalentModel.Instance.TalentCloseTip())
            Dialogs.WarnOfEach("UI_Window_disenchant_title", [.. Warnings()], SendResolveHeroMsg);
    }

    void SendResolveHeroMsg()
    {
        // A copy, because the callbacks below may run after OnClose has emptied the shared list.
        // The two costs are worked out at the call, from the same choice.
        List<int> ids = [.. SelectHeroDatas];
        Prices.PayFoodAndIron(
            costFood,
            costIron,
            () => Net.Send(new CSResolveHero { heroId = ids }, true),
            lacksBoth =>
                HomeModel.Instance.CSExchangeFunc(lacksBoth ? ExchangeType.BreakUpWithoutBoth : ExchangeType.BreakUpWithoutOne, [.. ids]),
            CloseShopCallback
        );
    }

    void CloseShopCallback() => WindowManager.ShowWindow(Id);

    protected override void OnClose()
    {
        base.OnClose();
        SelectHeroDatas.Clear();
    }
}
