/// <summary>One of the four battle items in a team editor, or the room for one.</summary>
public class ItemForEditTeam_New : BattleItemFace
{
    public GameButton Image_Bg = null!;
    public SceneObject Image_Add = null!;
    public SceneObject Rect_Info = null!;

    /// <summary>
    /// Stays -1 until InitUI gives the cell its place; from then on it counts from 0, unlike the
    /// positions of heroes.
    /// </summary>
    int _index = -1;
    Action? action;

    public static ItemForEditTeam_New GetItemForEdit(Transform parent) =>
        UITemplate.Add<ItemForEditTeam_New>("Window_EditTeam/ItemForEditTeam_New", parent);

    /// <summary>Shows a team's items in the row, which gets its cells the first time.</summary>
    public static void ShowItems(Transform row, TeamData team, Action onClick)
    {
        while (row.ChildCount < TeamData.ItemSlots)
            GetItemForEdit(row);
        Transform? free = null;
        foreach (var (index, cell) in row.Children.Index())
        {
            // The list may be shorter than the row: an index past its end yields the default key
            // and no exception.
            var item = ItemModel.Instance.GetDataByKey(team.itemList.ElementAtOrDefault(index));
            cell.GetComponent<ItemForEditTeam_New>()!.InitUI(index, item, onClick);
            // Keeps the first empty cell only. With items in cells 0 and 2, free is cell 1.
            if (item == null)
                free ??= cell;
        }
        // A full row registers no cell for the tutorial.
        if (free != null)
            GuideManager.Instance.Add(GuideId.Guide_1020001, free);
    }

    public void InitUI(int index, ItemData? item, Action action)
    {
        _index = index;
        this.action = action;
        Image_Add.SetActive(item == null);
        Rect_Info.SetActive(item != null);
        // Without an item only the add sign shows, and the icon, stars and count are left alone.
        if (item?.ConfItem is not { } kind)
            return;
        ShowKind(kind);
        Text_Nums.Content = $"x {item.CanFittingNum}";
    }

    public int GetIndex() => _index;

    protected override void OnCreate() => Image_Bg.onEnableClick.Add(onHandleClick);

    void onHandleClick()
    {
        // The callback comes first, so the tutorial moves on only after the tap has taken effect.
        EventHelper.Instance.Do(action);
        if (GuideManager.Instance.IsGuide)
            GuideManager.Instance.Next();
    }
}
