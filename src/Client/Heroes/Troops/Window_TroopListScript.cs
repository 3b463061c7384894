/// <summary>All the player's troops. A tap on one leads to its level-up.</summary>
public class Window_TroopListScript : BoundWindow
{
    const int MostCells = 45;

    SortMenu sortMenu = null!;
    SceneObject Text_Empty = null!;
    LoopList<TroopsItem_New, TroopData> list = null!;
    /// <summary>
    /// The troops in the order in which they are shown. refreshUI relies on an index here being the
    /// place in the list.
    /// </summary>
    List<TroopData> troopDatas = [];

    protected override bool IsFullScreen => true;

    public static void Open() => WindowManager.ShowWindow(WindowType.Window_TroopList);

    /// <summary>Those that stand in a team come first.</summary>
    public static List<TroopData> Sort(IEnumerable<TroopData> troops, TroopListSortType order) =>
        [
            .. troops
                .OrderBy(TroopData.TeamSort)
                .ThenByDescending(troop => order == TroopListSortType.Element ? troop.ConfTroops.relation : 0)
                .ThenByDescending(static troop => troop.Star)
                .ThenByDescending(static troop => troop.Level)
                .ThenByDescending(static troop => troop.ConfTroops.relation)
                .ThenBy(static troop => troop.ConfTroops.sn),
        ];

    protected override void bindingData()
    {
        BindButton("Rect_Top/gameButton_Close", closeUI);
        sortMenu = Bind<SortMenu>("Sort");
        // The menu calls ShowList with the order that is picked, the same path that initUI takes
        // on opening.
        sortMenu.Init<TroopListSortType>(ShowList);
        Text_Empty = Bind<SceneObject>("Text_Empty");
        list = new(
            Bind<ScrollViewLoop>("scrollViewLoop_TroopLoopList"),
            MostCells,
            static parent => TroopsItem_New.GetTroopsItem(parent),
            UpdateTroopsItem
        );
    }

    /// <summary>
    /// FromTroopsList makes a tap open the level-up, or a toast when the troop is at its highest
    /// level.
    /// </summary>
    static void UpdateTroopsItem(TroopsItem_New card, TroopData troop) => card.InitUI(troop, OpenTroopItemType.FromTroopsList, true);

    protected override void OnOpen()
    {
        base.OnOpen();
        WhileOpen.OnUpdate(TroopModel.Instance, refreshUI);
    }

    /// <summary>
    /// Starts with the order that ShowList stored last.
    /// </summary>
    protected override void initUI() => ShowList(CommonUtil.GetTroopListSortType());

    /// <summary>
    /// Sorts everything afresh, so this is where a troop whose level has changed moves to its new
    /// place and a new troop comes in.
    /// </summary>
    void ShowList(TroopListSortType order)
    {
        CommonUtil.SetTroopListSortType(order);
        sortMenu.Show(order);
        troopDatas = Sort(TroopModel.Instance.GetAllValues(), order);
        Text_Empty.SetActive(troopDatas.Count == 0);
        list.Show(troopDatas);
    }

    /// <summary>The troop keeps its place.</summary>
    void refreshUI(TroopData changed)
    {
        // FindIndex gives -1 for a troop that isn't listed; it is not added here. A known one is
        // exchanged without sorting, so a card doesn't jump away after a level-up or a new lock.
        if (troopDatas.FindIndex(troop => troop.ID == changed.ID) is >= 0 and var place)
            troopDatas[place] = changed;
        // The list object is still the one given to Show, with an entry exchanged, so drawing it
        // again is enough.
        list.Refresh();
    }
}
