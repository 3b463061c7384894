/// <summary>The shop: a bar with what the player owns, and five pages of what they can buy.</summary>
public class Window_ShopScript : BoundWindow
{
    public struct Param
    {
        public OpenShopType OpenShopType;

        /// <summary>Run one after the other when the player closes the shop.</summary>
        public Action? CloseCallBack;
        public Action? CloseCallBack2;
    }

    const int ItemCountPerRow = 3;

    /// <param name="PayEntry">What analytics call a look at the page; so does the other, if it has one.</param>
    sealed record Page(OpenShopType Type, Toggle Tab, Canvas List, int PayEntry, string? TrackedAs);

    /// <summary>
    /// Filled once by bindingData. Tabs, lists and analytics are all driven from these entries, so
    /// a new page needs an entry here.
    /// </summary>
    Page[] pages = [];
    ShopTopBar topBar = null!;
    ShopFeaturedPage featured = null!;
    ShopGiftPage gifts = null!;
    ShopGemPage gems = null!;
    ShopGoodsPage resources = null!;
    ShopGoodsPage battleItems = null!;
    RedDot newBags = null!;
    Text giftTime = null!;

    Param _param => DataAs<Param>();

    protected override bool IsFullScreen => true;

    protected override bool MakesWayForPopUps => true;

    Toggle GiftTab => PageOf(OpenShopType.FirstPay).Tab;

    /// <param name="comeBack">Runs when the player closes the shop. A shop that is open already keeps its own if there is none.</param>
    public static void Open(OpenShopType page, Action? comeBack = null)
    {
        // Without a callback, the data of a shop that is already open is copied, so whoever opened
        // it first still gets both of their callbacks at the end.
        var param = new Param { CloseCallBack = comeBack };
        if (comeBack == null && WindowManager.GetWindowData(WindowType.Window_Shop) is { IsOpen: true, Data: Param shown })
            param = shown;
        // Set after the copy, or the page that is already shown would win over the one asked for.
        // Param is a struct, so this changes the copy only.
        param.OpenShopType = page;
        WindowManager.ShowWindow(WindowType.Window_Shop, param);
    }

    /// <summary>Answers the notice that gems are short.</summary>
    public void GoGem()
    {
        // The notice has to go, or it would cover the gems. Switching the tab on then leads
        // through OnTabChanged to RefreshView, which shows the page.
        WindowManager.HideWindow(WindowType.Window_TwiceNotarize);
        PageOf(OpenShopType.Gems).Tab.IsOn = true;
    }

    /// <summary>Where bought gems fly.</summary>
    public Vector3 GetDiamondPos() => topBar.Image_Gem.Position;

    /// <summary>Counts the gems that one of so many flying icons has brought.</summary>
    public void UpdateTokenText(int showCount, int totalNum) => topBar.AddGems(totalNum / showCount);

    /// <summary>Prices and their colours follow what the player owns.</summary>
    public void RefreshUi()
    {
        // The goods pages are refreshed along with the bar because their prices can depend on the
        // player's stock, as ShopOffer.Of works out for food and iron.
        topBar.Refresh();
        resources.Refresh();
        battleItems.Refresh();
    }

    /// <summary>
    /// Going back does the same as the close button, so the callbacks run either way.
    /// </summary>
    public override void OnBack() => OnCloseUI();

    protected override void bindingData()
    {
        pages =
        [
            new(
                OpenShopType.Featured,
                Bind<Toggle>("Toggle_Group_Top/Toggle_FEATURED"),
                Bind<Canvas>("scrollViewLoop_FeaturedList"),
                50400,
                "check_featured"
            ),
            new(OpenShopType.FirstPay, Bind<Toggle>("Toggle_Group_Top/Toggle_Gift"), Bind<Canvas>("scrollViewLoop_GiftList"), 50600, null),
            new(OpenShopType.Gems, Bind<Toggle>("Toggle_Group_Top/Toggle_GEM"), Bind<Canvas>("scrollViewLoop_GemList"), 50100, "check_oil"),
            new(
                OpenShopType.Resources,
                Bind<Toggle>("Toggle_Group_Top/Toggle_RES"),
                Bind<Canvas>("scrollViewLoop_ResList"),
                50200,
                "check_resources"
            ),
            new(
                OpenShopType.BattleItems,
                Bind<Toggle>("Toggle_Group_Top/Toggle_ITEM"),
                Bind<Canvas>("scrollViewLoop_BattleList"),
                50300,
                "check_items"
            ),
        ];
        // Each handler captures its own page, as foreach makes a new variable for each turn.
        foreach (var page in pages)
            page.Tab.OnValueChanged.Add(isOn => OnTabChanged(page, isOn));
        topBar = Bind<ShopTopBar>("Rect_Top/ResourceGroup");
        featured = new(Bind<ListView>("scrollViewLoop_FeaturedList"));
        gifts = new(Bind<ListView>("scrollViewLoop_GiftList"), ItemCountPerRow);
        gems = new(Bind<ListView>("scrollViewLoop_GemList"), ItemCountPerRow);
        // The two conditions are opposites, so a table row lands in one grid or the other:
        // whatever isn't a battle item counts as a resource. Both pages get GoGem for players who
        // are short of gems.
        resources = new(Bind<ScrollViewLoop>("scrollViewLoop_ResList"), static row => row.typeId != ShopGoodsType.BattleItem, GoGem);
        battleItems = new(Bind<ScrollViewLoop>("scrollViewLoop_BattleList"), static row => row.typeId == ShopGoodsType.BattleItem, GoGem);
        newBags = Bind<RedDot>("Toggle_Group_Top/Toggle_FEATURED/RedDotItem");
        giftTime = Bind<Text>("Toggle_Group_Top/Toggle_Gift/Time/Item/Text");
        BindButton("Rect_Top/gameButton_Close", OnCloseUI);
    }

    protected override void OnOpen()
    {
        WhileOpen.Music(Tune.Shop);
        WhileOpen.ShowRedDot(RedDotType.ShopGiftBag, newBags);
        WhileOpen.Add(ApplicationCMD.REFRESH_TOKEN, RefreshUi);
        WhileOpen.Add(ApplicationCMD.MAIN_UI_GIFT_UPDATE, OnUpdateGift);
        // Updates that arrive while the player is browsing keep the scroll position; initUI starts
        // from the top instead.
        WhileOpen.Add(ApplicationCMD.SHOP_GIFTBAG_UPDATE, _ => featured.Show(keepPlace: true));
        WhileOpen.Add(ApplicationCMD.SCAvatarGiftUpdate, _ => featured.Show(keepPlace: true));
        WhileOpen.Add(ApplicationCMD.SCActivityBattlepassUpdate, _ => gems.Refresh(keepPlace: true));
        WhileOpen.Every(Countdown.Step, ShowGiftTime);
        base.OnOpen();
    }

    protected override void initUI()
    {
        topBar.Refresh();
        featured.Show(keepPlace: false);
        // Gems1 has no page of its own. It stands for the gems page with isVipEnabled false and,
        // below, without a report to analytics.
        gems.Show(isVipEnabled: _param.OpenShopType != OpenShopType.Gems1);
        resources.Show();
        battleItems.Show();
        // Has to come before the first page is chosen, since it decides whether the gift tab is
        // active.
        UpdateFeatureGiftToggle(keepPlace: false);

        // Falls back to the gems when the page asked for has a hidden tab, such as gifts with no
        // time left, or when no page has that type, as with Gems1.
        var first = pages.FirstOrDefault(page => page.Type == _param.OpenShopType && page.Tab.SceneObject.ActiveSelf)
            ?? PageOf(OpenShopType.Gems);
        // The tab is set quietly and RefreshView is called by hand, so the page is set up even if
        // its tab was on already, and the report can be held back.
        first.Tab.SetQuietly(true);
        RefreshView(first, isReported: _param.OpenShopType != OpenShopType.Gems1);
    }

    protected override void OnClose()
    {
        base.OnClose();
        NotificationManager.Instance.Notify(ApplicationCMD.SHOP_GIFTBAG_CLOSE);
    }

    /// <summary>
    /// Throws if no page has the type, so it can't be asked for Gems1.
    /// </summary>
    Page PageOf(OpenShopType type) => pages.First(page => page.Type == type);

    /// <summary>
    /// A change of tabs also reports the tab that goes off; only the one that comes on has work to
    /// do.
    /// </summary>
    void OnTabChanged(Page page, bool isOn)
    {
        if (isOn)
            RefreshView(page, isReported: true);
    }

    /// <summary>
    /// Enables one list's canvas and disables the others, whose contents stay filled for the next
    /// switch. Everything after the isReported check is analytics only, so work that the page
    /// itself needs belongs above it.
    /// </summary>
    void RefreshView(Page shown, bool isReported)
    {
        foreach (var page in pages)
            page.List.Enabled = page == shown;
        // Looking at the featured page sets the count of new bags back to 0.
        if (shown.Type == OpenShopType.Featured)
            ShopGiftModel.Instance.CountNewBags(0);
        if (!isReported)
            return;
        DataCollectionManager.Instance.EnterPayDataCollection(shown.PayEntry, "", "");
        // The gift page has no key here, so it is reported by its PayEntry alone.
        if (shown.TrackedAs is { } key)
            SDKManager.Instance?.SendSDKTrackGameEvent("custom_recharge_check", key, "1");
    }

    void UpdateFeatureGiftToggle(bool keepPlace)
    {
        gifts.Show(keepPlace);
        // With no packs SecondsLeft is null, and null > 0 is false, so the tab is hidden then as
        // well as when the time is up.
        GiftTab.SceneObject.SetActive(!ShopFeatureGiftItemScript.IsClosed && gifts.SecondsLeft > 0);
        giftTime.Content = Countdown.Text(gifts.SecondsLeft ?? 0);
    }

    void OnUpdateGift()
    {
        // Read before the update, which may hide the tab. A player who was on the gift page is
        // then moved to the gems instead of being left on a page without a tab.
        var wasShown = GiftTab.IsOn;
        UpdateFeatureGiftToggle(keepPlace: true);
        if (wasShown && !GiftTab.SceneObject.ActiveSelf)
            PageOf(OpenShopType.Gems).Tab.IsOn = true;
    }

    /// <summary>
    /// Runs at each countdown step. Without packs the text stays as it is; below 0 the shop closes,
    /// but only for a player who is on the gift page.
    /// </summary>
    void ShowGiftTime()
    {
        if (gifts.SecondsLeft is not { } seconds)
            return;
        if (seconds >= 0)
            giftTime.Content = Countdown.Text(seconds);
        else if (GiftTab.IsOn)
            closeUI();
    }

    void OnCloseUI()
    {
        // The struct is copied first, so both callbacks come from the same data even if the first
        // one opens the shop again with other data. They run before the window is hidden.
        var param = _param;
        EventHelper.Instance.Do(param.CloseCallBack);
        EventHelper.Instance.Do(param.CloseCallBack2);
        WindowMemoryManager.HideWindow(Id);
    }
}
