/// <summary>All that the player owns but heroes: troops on the first page, items on the others. The cells know what a tap does.</summary>
public class Window_BagScript : BoundWindow
{
    const string Pages = "Rect_Top/Toggle_Group_Top/Viewport/Content/";
    const int MostItemCells = 15;
    const int MostTroopCells = 14;

    public struct Param
    {
        public BagPage type;
    }

    /// <summary>
    /// Filled by BindPage; setPage ignores a page that is missing here.
    /// </summary>
    readonly Dictionary<BagPage, Toggle> pageTabs = [];
    readonly Dictionary<BagShelf, Toggle> shelfTabs = [];
    /// <summary>
    /// Filled by BindTab for pages and shelves alike, keyed by the red dot's type; OnOpen then
    /// connects them all in one loop.
    /// </summary>
    readonly Dictionary<int, RedDot> dots = [];
    LoopList<ItemForBagScript, ItemData> itemList = null!;
    LoopList<TroopsItemForBagScript, TroopData> troopList = null!;
    /// <summary>
    /// The sorted troops, built in initUI and afterwards changed in place by refreshTroop.
    /// </summary>
    List<TroopData> troopDatas = [];
    BagPage bagPage;
    /// <summary>
    /// The shelf last chosen on the Materials page; generalType does the same for General. Each
    /// page so returns to its own shelf when the player switches back.
    /// </summary>
    BagShelf materialsType = BagShelf.Ascension;
    BagShelf generalType = BagShelf.Utility;

    protected override bool IsFullScreen => true;

    /// <summary>None on the troops' page.</summary>
    BagShelf? Shelf =>
        bagPage switch
        {
            BagPage.BattleItems => BagShelf.BattleItems,
            BagPage.Materials => materialsType,
            BagPage.General => generalType,
            _ => null,
        };

    public static void Open(BagPage page) => WindowManager.ShowWindow(WindowType.WINDOW_BAG, new Param { type = page });

    protected override void bindingData()
    {
        BindPage(Bind<Toggle>(Pages + "Toggle_Advance"), BagPage.Advance, RedDotType.Advance);
        BindPage(Bind<Toggle>(Pages + "Toggle_BattleItems"), BagPage.BattleItems, RedDotType.BattleItem);
        BindPage(Bind<Toggle>(Pages + "Toggle_Materials"), BagPage.Materials, RedDotType.Materials);
        BindPage(Bind<Toggle>(Pages + "Toggle_General"), BagPage.General, RedDotType.General);
        // The battle items' shelf gets no tab of its own, as its page holds that single shelf.
        BindShelf(Bind<Toggle>("Body/Toggle_Group_Materials/Toggle_Ascension"), BagShelf.Ascension);
        BindShelf(Bind<Toggle>("Body/Toggle_Group_Materials/Toggle_Crafting"), BagShelf.Crafting);
        BindShelf(Bind<Toggle>("Body/Toggle_Group_General/Toggle_Utility"), BagShelf.Utility);
        BindShelf(Bind<Toggle>("Body/Toggle_Group_General/Toggle_Emblems"), BagShelf.Emblems);
        itemList = new(
            Bind<ScrollViewLoop>("Body/Rect_Item/Items"),
            MostItemCells,
            static parent => ItemForBagScript.GetItemForBag(parent.SceneObject),
            static (cell, item) => cell.InitUI(item)
        );
        troopList = new(
            Bind<ScrollViewLoop>("Body/Rect_Item/Troops"),
            MostTroopCells,
            static parent => TroopsItemForBagScript.GetTroopsItemForBag(parent),
            static (cell, troop) => cell.InitUI(troop)
        );
        BindButton("Rect_Top/GameButton_Close", closeUI);
        BindButton("Body/Rect_Bottom/GameButton_Equip", showEditteam);
        BindButton("Body/Rect_Bottom/GameButton_GetMore", onHandleClickGetMore);
        BindButton("Body/Rect_Bottom/GameButton_Craft", OnClickCraft);
    }

    /// <summary>
    /// The troops are sorted before setPage, which shows the list and decides on the text for an
    /// empty one. Stars come first, then level, then relation, and the lowest sn settles a tie: 5
    /// stars at level 1 stands before 4 stars at level 60.
    /// </summary>
    protected override void initUI()
    {
        Bind<Text>("Rect_Top/Sign/Text").Content = TextOf("UI_Windows_MainUIScript_11");
        troopDatas =
        [
            .. TroopModel
                .Instance.GetAllValues()
                .OrderByDescending(static troop => troop.Star)
                .ThenByDescending(static troop => troop.Level)
                .ThenByDescending(static troop => troop.ConfTroops.relation)
                .ThenBy(static troop => troop.ConfTroops.sn),
        ];
        setPage(DataAs<Param>().type);
        // Opening on another page puts Materials back to its first shelf. On Materials the shelf
        // is kept, so that the one chosen by BestPage is not lost.
        if (bagPage != BagPage.Materials)
            materialsType = BagShelf.Ascension;
    }

    protected override void OnOpen()
    {
        // Kept as its data, so that whoever comes back from the teams finds the same page.
        Data ??= new Param { type = BestPage() };
        // Data is filled by now, which matters because initUI reads the page to show from it.
        base.OnOpen();
        foreach (var (type, dot) in dots)
            WhileOpen.ShowRedDot(type, dot);
        BagNews.setRedPoint();
        // The list is built anew from the shelf but keeps its scroll position, so using an item
        // doesn't throw the player back to the top.
        WhileOpen.Add(ApplicationCMD.SCItemChange, () => initItemList(keepPlace: true));
        WhileOpen.Add(ApplicationCMD.SCItemChange, BagNews.CountItems);
        WhileOpen.Add(ApplicationCMD.SCUseItemResChange, OnUseItemResChange);
        // Paired with the removal in AtEnd. Without that, TroopModel would go on calling a closed
        // window, and each opening would add another call.
        TroopModel.Instance.OnUpdate += refreshTroop;
        WhileOpen.AtEnd(() => TroopModel.Instance.OnUpdate -= refreshTroop);
    }

    protected override void OnLaterOpen()
    {
        if (SDKManager.IsDriftScreen)
            EngineUtil.TouchComponent<DriftScreenBottomHelper>(ViewRoot!).UpdateDrift();
    }

    protected override void OnClose()
    {
        base.OnClose();
        // The counterpart of setRedPoint in OnOpen; keep the two together.
        BagNews.clearRedPoint();
    }

    /// <summary>The first with something new, or else the first that isn't empty.</summary>
    BagPage BestPage()
    {
        var troops = TroopModel.Instance.GetAllValues();
        if (troops.Any(static troop => troop.IsNew))
            return BagPage.Advance;
        // The order of BagShelf.All decides which shelf wins when several hold something new.
        var shelf = Array.Find(BagShelf.All, static shelf => shelf.CountNew() > 0);
        // With troops at hand the first page isn't empty and is good enough. Filled shelves are
        // looked for just when there are no troops and nothing is new.
        if (shelf == null && !troops.Any())
            shelf = Array.Find(BagShelf.All, static shelf => shelf.Items().Count > 0);
        if (shelf == null)
            return BagPage.Advance;
        if (shelf == BagShelf.BattleItems)
            return BagPage.BattleItems;
        if (shelf == BagShelf.Ascension || shelf == BagShelf.Crafting)
        {
            // Setting the shelf here as well as the page makes setPage open on the very shelf that
            // was found, Crafting for example.
            materialsType = shelf;
            return BagPage.Materials;
        }
        // The shelves with a page of their own are dealt with above, so what is left belongs to
        // General.
        generalType = shelf;
        return BagPage.General;
    }

    void BindPage(Toggle tab, BagPage page, int dot)
    {
        pageTabs[page] = tab;
        BindTab(tab, dot, () => setPage(page));
    }

    /// <summary>
    /// The tap is stored by the page on show, not by the shelf itself. That works because setPage
    /// shows each group of shelf tabs on its own page alone.
    /// </summary>
    void BindShelf(Toggle tab, BagShelf shelf)
    {
        shelfTabs[shelf] = tab;
        BindTab(tab, shelf.Dot, () =>
        {
            if (bagPage == BagPage.Materials)
                materialsType = shelf;
            else
                generalType = shelf;
            initItemList(keepPlace: false);
        });
    }

    void BindTab(Toggle tab, int dot, Action chosen)
    {
        dots[dot] = tab.Transform.Bind<RedDot>("RedDotItem");
        // The event also comes for the tab that is switched off, with false. Acting on that would
        // run the old tab's action too.
        tab.OnValueChanged.Add(isOn =>
        {
            if (!isOn)
                return;
            SoundManager.Instance.PlaySound(SoundType.MUSIC_Click);
            chosen();
        });
    }

    /// <summary>
    /// Puts the whole window on one page: its tab, the shelf tabs, the buttons below and the
    /// matching list. Taps and initUI both come through here. A page without a tab leaves
    /// everything as it was.
    /// </summary>
    void setPage(BagPage page)
    {
        if (!pageTabs.TryGetValue(page, out var tab))
            return;
        // Has to be set before Shelf is read further down, since Shelf derives from it.
        bagPage = page;
        // The page may come from initUI rather than from a tap, so the tab is marked here too.
        tab.SetQuietly(true);
        var isTroops = page == BagPage.Advance;
        Bind<SceneObject>("Body/Toggle_Group_Materials").SetActive(page == BagPage.Materials);
        Bind<SceneObject>("Body/Toggle_Group_General").SetActive(page == BagPage.General);
        // Materials and General have no buttons below. On the other two pages Equip and Craft take
        // turns, while GetMore stays for both.
        Bind<SceneObject>("Body/Rect_Bottom").SetActive(page is BagPage.Advance or BagPage.BattleItems);
        Bind<SceneObject>("Body/Rect_Bottom/GameButton_Equip").SetActive(isTroops);
        Bind<SceneObject>("Body/Rect_Bottom/GameButton_Craft").SetActive(!isTroops);
        Bind<SceneObject>("Body/Rect_Item/Troops").SetActive(isTroops);
        Bind<SceneObject>("Body/Rect_Item/Items").SetActive(!isTroops);
        Bind<SceneObject>("Body/Rect_Item/Text_NullTroop").SetActive(isTroops && troopDatas.Count == 0);
        // A null Shelf means the troops' page, whose list is filled here. BattleItems has a shelf
        // but no tab for it, hence the lookup that tolerates a missing one.
        if (Shelf is { } shelf)
            shelfTabs.GetValueOrDefault(shelf)?.SetQuietly(true);
        else
            troopList.Show(troopDatas);
        initItemList(keepPlace: false);
    }

    /// <summary>
    /// On the troops' page the items are null, which doesn't match the empty list pattern, so the
    /// text for an empty shelf is hidden and the item list is left alone. An empty shelf shows the
    /// text and still passes its empty list on, which clears the old cells.
    /// </summary>
    void initItemList(bool keepPlace)
    {
        var items = Shelf?.Items();
        Bind<SceneObject>("Body/Rect_Item/Text_Null").SetActive(items is []);
        if (items != null)
            itemList.Show(items, keepPlace);
    }

    /// <summary>A troop that has changed keeps its place until the next opening.</summary>
    void refreshTroop(TroopData troop)
    {
        // Found by ID, as the update may bring another object for the same troop. One that isn't
        // in the list, such as a troop gained while the window is open, is passed over until
        // initUI builds the list again.
        var index = troopDatas.FindIndex(shown => shown.ID == troop.ID);
        if (index < 0)
            return;
        troopDatas[index] = troop;
        // On other pages the changed entry just waits in troopDatas; setPage shows it when the
        // player comes back.
        if (bagPage == BagPage.Advance)
            troopList.Refresh();
    }

    /// <summary>
    /// Shows what a used item brought, with a plus sign before the amount. Food and iron have an
    /// icon; other resources pass an empty name.
    /// </summary>
    static void OnUseItemResChange(object? message)
    {
        if (message is not SCUseItemResChange gain)
            return;
        var icon = gain.resType switch
        {
            GameResourceID.FOOD => "icon_resource_food",
            GameResourceID.IRON => "icon_resource_iron",
            _ => "",
        };
        TipManager.ShowUseItemTip(icon, $"+{NumHelper.ToNumberString(gain.resNum)}", 0);
    }

    static void OnClickCraft()
    {
        // Without a forge there is no building to jump to, so the player is told instead.
        if (HomeModel.Instance.GetMaxLevelBuilding(eBuildingType.Forge) == null)
            Dialogs.Toast("bag_no_forge");
        else
            JumpManager.Instance.Jump(eJumpType.HomeBuilding, eBuildingType.Forge);
    }

    /// <summary>
    /// The bag's own Id and Data go along, Data holding the page to come back to.
    /// </summary>
    void showEditteam() =>
        WindowMemoryManager.ShowWindow(
            Id,
            Data,
            WindowType.Window_EditTeam,
            new Window_EditTeam.Param(OpenEditTeamType.FromBag, 0, EditTeamNewModel.Instance.LastPveAttackTeamId)
        );

    /// <summary>
    /// The button is on show for battle items and troops alone, so whatever isn't BattleItems is
    /// the troops' page and leads to summoning. Each target gets a callback that opens the bag
    /// again on the page the player left.
    /// </summary>
    void onHandleClickGetMore()
    {
        if (bagPage == BagPage.BattleItems)
        {
            Window_ShopScript.Open(OpenShopType.BattleItems, static () => Open(BagPage.BattleItems));
            return;
        }
        Window_Summon.Open(new(static () => Open(BagPage.Advance), ScreenManager.IsOpen(ScreenType.HOME_SCREEN)));
    }
}
