/// <summary>The watchtower: what it has gathered, what the outposts add, and who has raided the player.</summary>
public class Window_WatchTowerScript : BoundWindow
{
    const int UsualAdverts = 10;

    ResourcesItem food = null!;
    ResourcesItem iron = null!;
    GameButton collectBtn = null!;
    Text countDownText = null!;
    ListView logList = null!;
    /// <summary>
    /// RowOf reads this by index, so it has to be replaced before the list is told its new count.
    /// </summary>
    List<DBattleLog> dBattleLogList = [];

    // What the player had when collecting.
    long foodCount;
    long ironCount;

    protected override bool IsFullScreen => true;

    static WatchtowerModel watchtowerModel => WatchtowerModel.Instance;

    /// <summary>
    /// Both flags must be on, the closing switch must read "0", and the day's adverts must not be
    /// used up. It is worked out at each click, so a limit reached while the window is open counts
    /// at once.
    /// </summary>
    static bool OffersAdvert =>
        ApplicationModel.Instance is { isAdAbTestSeeAd: true, OpenZephAd: true } features
        && features.GetSwitch(SwitchConstants.AD_WATCHTOWER_RES_FUNC_CLOSE) == "0"
        && !AdModel.Instance.IsUsedUp(AdType.WatchTower, ConfConstants.Int("AD_WATCHTOWER_RBDAILYLIMIT", UsualAdverts));

    protected override void bindingData()
    {
        food = Bind<ResourcesItem>("Rect_Top/ResourceGroup/Rect_Food");
        iron = Bind<ResourcesItem>("Rect_Top/ResourceGroup/Rect_Mineral");
        countDownText = Bind<Text>("Rect_Top/CollectInfo/CountDown");
        collectBtn = BindButton("Rect_Top/CollectInfo/GameButton_Collect", ClickCollect);
        logList = Bind<ListView>("scrollViewLoop_BattleLogList");
        // Begins with no rows, as the logs are only read in initUI, which then sets the real
        // count.
        logList.Begin(0, RowOf, CommonUtil.GetListViewInitParam());
        BindButton("Rect_Top/gameButton_Close", closeUI);
        BindButton("Rect_Top/ResourceGroup/Rect_Rank", onHandleRankTips);
        // Tells the harvest animation which icons stand for food and iron in this window; OnClose
        // clears the manager again.
        ResourceHarvestManager.Instance.SetWatchtowerTarget(
            food.Transform.Bind<SceneObject>("Icon"),
            iron.Transform.Bind<SceneObject>("Icon")
        );
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        // SetResourceInfo hangs on the countdown because the stores and the waiting time change
        // without any notification.
        WhileOpen.CountDown(SetResourceInfo);
        // A raid takes medals, and a new level brings more an hour.
        WhileOpen.Add(ApplicationCMD.REFRESH_TOKEN, initUI);
        WhileOpen.Add(ApplicationCMD.HARVEST_RES, HarvestRes);
        WhileOpen.Add(ApplicationCMD.HarvestResAnimCallback, HarvestResAnimCallback);
    }

    protected override void initUI()
    {
        var info = Bind<Transform>("Rect_Top/BuildingInfo");
        var outposts = watchtowerModel.CompleteOutpostsCount;
        info.Bind<Text>("Title").SetI18N("watchtower_panel_desc_001", watchtowerModel.WatchtowerBuildingData?.level ?? 0);
        info.Bind<Text>("Outposts/Count").Content = Times(outposts);
        // The bonus needs a row and at least one outpost, so a row configured for 0 outposts would
        // still show nothing.
        info.Bind<Text>("Outposts/Addition").Content =
            ConfOutpostsAdd.Get(outposts) is { } bonus && outposts >= 1
                ? TextOf("watchtower_panel_desc_004", TextOf("shop_recharge_gems_more_001", bonus.star1MaxLevel))
                : "";
        info.Bind<Text>("Production/foodNum").Content = Times(watchtowerModel.FoodPerHour);
        info.Bind<Text>("Production/ironNum").Content = Times(watchtowerModel.IronPerHour);
        Bind<Text>("Rect_Top/ResourceGroup/Rect_Rank/Text").Content = $"{PlayerModel.Instance.MedalNum}";

        dBattleLogList = [.. BattleLogModel.Instance.logs.Values];
        Bind<SceneObject>("RaidLogEmpty").SetActive(dBattleLogList.Count == 0);
        // Each REFRESH_TOKEN runs initUI again; keeping the place stops the list from jumping
        // while the player is reading it.
        logList.SetCount(dBattleLogList.Count, keepPlace: true);
    }

    /// <summary>
    /// The closing notice has the same shape as that of a landing icon: the amount 0 adds nothing,
    /// and true marks it as the last one. It ends the wait of counters whose icons were cleared
    /// before they could land.
    /// </summary>
    protected override void OnClose()
    {
        base.OnClose();
        ResourceHarvestManager.Instance.Clear();
        // The counters of the home wait for the last icon of a harvest, too.
        NotificationManager.Instance.Notify(ApplicationCMD.HarvestResAnimCallback, eHarvestType.Food, 0, true);
        Dispose();
    }

    static string Times(int count) => $"<color=#BBD7EE>x</color> {count}";

    ListItem RowOf(ListView view, int index)
    {
        var row = view.Take("PvpBattleLogItem");
        row.GetComponent<PvpBattleLogItemScript>()!.InitUI(dBattleLogList[index], PvpLogTypeFrom.WatchTower);
        return row;
    }

    /// <summary>
    /// The stock is noted before either way of collecting, the advert included, because HarvestRes
    /// needs the numbers from before the harvest. With 1000 food and a harvest of 300, the counter
    /// starts at 1000 and the landing icons bring the rest.
    /// </summary>
    void ClickCollect()
    {
        foodCount = PlayerModel.Instance.Food;
        ironCount = PlayerModel.Instance.Mineral;
        if (OffersAdvert)
            WindowManager.ShowWindow(WindowType.Window_WatchTowerAd);
        else
            HomeModel.Instance.CSCollectBuilding(watchtowerModel.WatchtowerBuildingData);
    }

    static void ShowStore(Transform group, int stored, int capacity)
    {
        // The cast keeps the division from dropping the fraction: 250 of 1000 gives 0.25 instead
        // of 0. Without a building the capacity is 0, and the 1 avoids a division by zero, so the
        // bar is empty and the text still says 0/0.
        group.Bind<Image>("Slider/Fill").FillAmount = stored / (float)Math.Max(1, capacity);
        group.Bind<Text>("Num").Content = $"{stored}/{capacity}";
    }

    Transform StoreOf(eHarvestType type) =>
        type == eHarvestType.Food ? Bind<Transform>("Rect_Top/CollectInfo/FoodGroup") : Bind<Transform>("Rect_Top/CollectInfo/IronGroup");

    /// <summary>
    /// Whatever isn't food is taken for iron here and in StoreOf, so callers have to sort out other
    /// kinds themselves.
    /// </summary>
    ResourcesItem CounterOf(eHarvestType type) => type == eHarvestType.Food ? food : iron;

    void SetResourceInfo()
    {
        var row = watchtowerModel.WatchtowerBuildingData?.config;
        ShowStore(StoreOf(eHarvestType.Food), watchtowerModel.CurrentCollectFood, row?.maxStoredResource1 ?? 0);
        ShowStore(StoreOf(eHarvestType.Iron), watchtowerModel.CurrentCollectIron, row?.maxStoredResource2 ?? 0);
        // The second pattern fails only when both stores are 0, so 0 food and 5 iron can be
        // collected. IsHarvest also decides whether the countdown text is empty.
        collectBtn.SetButtonEnable(watchtowerModel is { IsHarvest: true } and not { CurrentCollectFood: 0, CurrentCollectIron: 0 });
        countDownText.Content = watchtowerModel.IsHarvest
            ? ""
            : TextOf("raid_land_report_desc_011", TimeHelper.ToTimeText4(watchtowerModel.SecondsToNextCollect));
    }

    /// <summary>
    /// Expects an array of exactly a harvest type and three ints: the amount, one that isn't used
    /// here, and the number of icons. Any other value is ignored.
    /// </summary>
    void HarvestRes(object? value)
    {
        if (value is not object[] harvest || harvest is not [eHarvestType type, int amount, int, int icons])
            return;
        var target = type == eHarvestType.Food ? eHarvestTarget.WatchtowerFood : eHarvestTarget.WatchtowerIron;
        // The counter goes back to the number noted at the click before the icons start, or it
        // could show the gain before anything has landed.
        CounterOf(type).ShowInstead(type == eHarvestType.Food ? foodCount : ironCount);
        ResourceHarvestManager.Instance.Play(target, amount, StoreOf(type).Bind<Transform>("Icon"), Vector3.Zero, icons, null);
        // Brings the stores and the button up to date now, without waiting for the next tick of
        // the countdown.
        SetResourceInfo();
    }

    void HarvestResAnimCallback(object? value)
    {
        // Lets only food and iron through, since CounterOf would add any other kind to the iron.
        if (value is object[] landed && landed is [eHarvestType type and (eHarvestType.Food or eHarvestType.Iron), int amount, bool isLast])
            CounterOf(type).Land(amount, isLast);
    }

    void onHandleRankTips()
    {
        TipManager.ShowCommonTip(
            TextOf("raid_trophies_tips_title_001"),
            TextOf("raid_trophies_tips_desc_001"),
            Bind<Transform>("Rect_Top/ResourceGroup/Rect_Rank").Beside(new(-0.9f, -0.8f))
        );
    }
}
