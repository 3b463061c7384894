/*
 * Lets the player pick one candidate for each place of a gift package and hands the choices to the
 * model on confirmation. Opening copies nothing to the model: initUI takes the gift's choices into
 * posDataCache, gives the gift to PosGroup and clicks a place to begin with. OnPoolItemClick then
 * loads that place's candidates, and Choose records a pick in both PosGroup and posDataCache,
 * which have to agree. SelectPoolItemIndex ties them together, as it indexes the places and the
 * cache alike.
 */
using CustomGiftBag;

/// <summary>Fills the places of one package. Nothing counts before the player confirms.</summary>
public class Window_CustomGift_Select : BoundWindow
{
    /// <summary>
    /// Has to equal the number of cells in a RowItem: with more cells a candidate would show up in
    /// two rows, with fewer some would never be shown.
    /// </summary>
    const int PerRow = 5;

    Text txtItemName = null!;
    Text txtItemDescription = null!;
    ListView PoolListView = null!;
    PosItemGroup PosGroup = null!;
    List<ConfCustomPackage> dropPool = [];
    int[] posDataCache = [];
    int SelectPoolItemIndex;

    /// <param name="poolItemIndex">The place to begin with; -1 for the first that is empty.</param>
    public readonly record struct Param(CustomGift gift, int poolItemIndex);

    CustomGift gift => DataAs<Param>().gift;

    public static void Open(Param param) => WindowManager.ShowWindow(WindowType.WINDOW_CUSTOMGIFT_SELECT, param);

    protected override void bindingData()
    {
        BindButton("Shade", OnCloseClick);
        BindButton("Image_Bg/Rect_Top/GameButton_Close", OnCloseClick);
        BindButton("Image_Bg/GameButton_Confirm", OnConfirmClick);
        BindButton("Image_Bg/GameButton_Cancel", OnCancelClick);
        txtItemName = Bind<Text>("Image_Bg/Image/txtName");
        txtItemDescription = Bind<Text>("Image_Bg/Image/txtContent");
        PosGroup = new(Bind<SceneObject>("Image_Bg/PosGroup"));
        PoolListView = Bind<ListView>("Image_Bg/Rect_DropList/Rect_Resource/Scroll View");
        PoolListView.Begin(0, OnGetPoolItemByIndex);
    }

    protected override void initUI()
    {
        // Also catches a Param whose gift is null, since everything below reads the gift.
        if (Data is not Param { gift: not null })
        {
            LogHub.Error(Data == null ? "Custom Gift param is null" : "custom gift data convert failed");
            return;
        }
        SelectPoolItemIndex = DataAs<Param>().poolItemIndex;
        InitCache();
        PosGroup.SetData(gift);
        // The order matters: GetEmptyIndex reads the cache, and the callback has to be in place
        // before the click that opens the first pool.
        PosGroup.SetCallback(OnPoolItemClick);
        PosGroup[GetEmptyIndex()]?.OnEmptyClick();
    }

    void InitCache() => posDataCache = gift.Choices;

    /// <summary>
    /// A choice of 0 marks an empty place. With 3 places, choices 7, 0, 0 give index 1; with 7, 8,
    /// 9 the search gives -1, which Max turns into the first place. The choices must be at least as
    /// many as gift.Places, or IndexOf throws.
    /// </summary>
    int GetEmptyIndex() => SelectPoolItemIndex >= 0 ? SelectPoolItemIndex : Math.Max(0, Array.IndexOf(posDataCache, 0, 0, gift.Places));

    void OnPoolItemClick(int index)
    {
        SelectPoolItemIndex = index;
        dropPool = gift.GetDropList(index);
        UpdatePoolList();
    }

    void UpdatePoolList()
    {
        // The division rounds down and the 1 adds a row for the rest: 7 candidates give 7 / 5 + 1
        // = 2 rows.
        PoolListView.SetCount(dropPool.Count / PerRow + 1, keepPlace: true);
        // An empty place yields the default, whose id of 0 makes FillItemTip show the texts for an
        // empty place.
        var chosen = PosGroup[SelectPoolItemIndex] is { conf: not null } place ? place.Award.Shown : default;
        FillItemTip(chosen.Type, chosen.Id);
    }

    ListItem OnGetPoolItemByIndex(ListView view, int index)
    {
        var row = view.Take("RowItem");
        foreach (var (column, cell) in row.GetComponent<CustomGiftRowItem>()!.Items.Index())
        {
            // Past the end of the pool this is null and the cell is hidden: with 7 candidates, row
            // 1 column 2 asks for index 7.
            var candidate = dropPool.ElementAtOrDefault(index * PerRow + column);
            cell.SceneObject.SetActive(candidate != null);
            if (candidate == null)
                continue;
            cell.SetItemData(candidate, () => Choose(candidate));
            cell.CheckItem(posDataCache[SelectPoolItemIndex] == candidate.sn);
        }
        return row;
    }

    /// <summary>
    /// Both records are updated before the redraw, which reads the tip from PosGroup and the check
    /// marks from posDataCache.
    /// </summary>
    void Choose(ConfCustomPackage candidate)
    {
        PosGroup[SelectPoolItemIndex]?.SetData(candidate);
        posDataCache[SelectPoolItemIndex] = candidate.sn;
        UpdatePoolList();
    }

    /// <summary>Says what stands in the marked place.</summary>
    void FillItemTip(int type, int id)
    {
        txtItemName.Content = id == 0 ? TextOf("custom_gift_empty") : PosGroup[SelectPoolItemIndex]!.Award.ItemName;
        txtItemDescription.Content =
            id == 0 ? TextOf("custom_gift_empty_text")
            : type == BonusType.Item && ConfItem.Get(id) is { } item ? TextOf(item.des)
            : "";
    }

    void OnConfirmClick()
    {
        // One filled place is enough to confirm; with none the window stays open.
        if (posDataCache.All(static choice => choice == 0))
        {
            Dialogs.Toast("custom_gift_tips_plzSelectOne");
            return;
        }
        CustomGiftModel.Instance.ConfirmDIY(gift, posDataCache);
        closeUI();
    }

    void OnCancelClick()
    {
        InitCache();
        closeUI();
    }

    void OnCloseClick() => closeUI();
}
