/// <summary>One of the four slots of the item picker.</summary>
public class ItemForEditTeamTop_New : BattleItemFace
{
    public GameButton GameButton_Down = null!;
    public Text Text_Info = null!;
    public SceneObject Text_NoData = null!;
    public SceneObject Rect_Info = null!;

    /// <summary>
    /// Kept only to be handed back, so that the picker knows which slot to empty.
    /// </summary>
    int position;
    Action<int>? onClickDown;

    public static ItemForEditTeamTop_New GetItemForEdit(Transform parent) =>
        UITemplate.Add<ItemForEditTeamTop_New>("Window_EditTeam/ItemForEditTeamTop_New", parent);

    /// <param name="onClickDown">Takes the item out; gets the slot.</param>
    public void InitUI(ItemData? item, int position, Action<int> onClickDown)
    {
        this.position = position;
        this.onClickDown = onClickDown;
        // The hint and the item's part exclude each other, and the button that takes an item out
        // shows only when there is one.
        Text_NoData.SetActive(item == null);
        Rect_Info.SetActive(item != null);
        GameButton_Down.SceneObject.SetActive(item != null);
        // An empty slot ends here, with its item part already hidden; ShowKind needs a kind that
        // is not null.
        if (item?.ConfItem is not { } kind)
            return;
        ShowKind(kind);
        // CanFittingNum 3 and carryNum 5 go into the text in that order.
        Text_Nums.SetI18N("UI_Window_EditTeamScript_17", item.CanFittingNum, kind.carryNum);
        Text_Info.SetI18N(kind.tips);
    }

    protected override void OnCreate() => GameButton_Down.onEnableClick.Add(downItem);

    void downItem() => EventHelper.Instance.Do(onClickDown, position);
}
