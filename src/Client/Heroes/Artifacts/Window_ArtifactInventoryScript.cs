/// <summary>All the player's artifacts. A tap on one leads to its growth.</summary>
public class Window_ArtifactInventoryScript : BoundWindow
{
    const string OrderKey = "saveArtifactListTypeName2";
    const int MostCells = 35;

    SortMenu sortMenu = null!;
    SceneObject Text_Empty = null!;
    LoopList<ArtifactItem1Script, ArtifactData> list = null!;

    protected override bool IsFullScreen => true;

    public static void Open() => WindowManager.ShowWindow(WindowType.Window_ArtifactInventory);

    protected override void bindingData()
    {
        BindButton("Rect_Top/gameButton_Close", closeUI);
        BindButton("Rect_Bottom/GameButton_Equip", Equip);
        BindButton("Rect_Bottom/GameButton_GetMore", GetMore);
        sortMenu = Bind<SortMenu>("Sort");
        // The callback sorts the entries already in the list again, without asking the model. It
        // reads list, which is assigned only further down, so it must not run before bindingData
        // has ended.
        sortMenu.Init<ArtifactSortType>(order => ShowList(list.Entries, order));
        Text_Empty = Bind<SceneObject>("Text_Empty");
        list = new(
            Bind<ScrollViewLoop>("ScrollViewLoop_List"),
            MostCells,
            static parent => ArtifactItem1Script.GetArtifactItem2(parent),
            static (card, artifact) => card.SetData(artifact, true, () => Window_ArtifactInfoScript.OpenForGrowth(artifact))
        );
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        // Each SCEquipmentUpdate runs initUI again, which takes the artifacts anew from the model
        // in the saved order.
        WhileOpen.Add(ApplicationCMD.SCEquipmentUpdate, initUI);
    }

    protected override void OnLaterOpen() => DriftScreenBottomHelper.Fit(ViewRoot!);

    protected override void initUI() => ShowList(ArtifactModel.Instance.GetArtifactDatas(), CommonUtil.GetArtifactSortType(OrderKey));

    /// <summary>
    /// Both ways in meet here: initUI brings the model's artifacts and the saved order, the menu
    /// brings the shown entries and a new order. The order is saved so that the next initUI, such
    /// as one after an update, keeps the player's choice.
    /// </summary>
    void ShowList(IEnumerable<ArtifactData> artifacts, ArtifactSortType order)
    {
        CommonUtil.SetArtifactSortType(OrderKey, order);
        sortMenu.Show(order);
        list.Show(ArtifactOrders.Sort(artifacts, order), keepPlace: true);
        // Counts what the list now holds, so it has to come after list.Show.
        Text_Empty.SetActive(list.Entries.Count == 0);
    }

    void Equip() =>
        WindowMemoryManager.ShowWindow(
            Id,
            Data,
            WindowType.Window_EditTeam,
            new Window_EditTeam.Param(OpenEditTeamType.FromBag, 0, EditTeamNewModel.Instance.LastPveAttackTeamId)
        );

    static void GetMore() => Window_Summon.Open(new(Open, ScreenManager.CurrentScreen == ScreenType.HOME_SCREEN));
}
