/// <summary>A battle item of the bag, in the item picker's list.</summary>
public class ItemForEditTeamListItem_New : BattleItemFace
{
    /// <summary>The item that the tutorial has the player pack.</summary>
    public const int GuideItem = GuideId.Guide_BattleItemId;

    public GameButton Image_Bg = null!;
    public GameButton GameButton_Introduce = null!;
    public SceneObject Rect_Packed = null!;

    ItemData itemData = null!;
    Action<ItemData>? clickCallback;

    public int ID { get; private set; }

    public static ItemForEditTeamListItem_New GetItemForBag(Transform parent) =>
        UITemplate.Add<ItemForEditTeamListItem_New>("Window_EditTeam/ItemForEditTeamListItem_New", parent);

    /// <param name="isInTeam">The count then tells what stays in the bag.</param>
    public void InitUI(ItemData item, bool isInTeam, Action<ItemData> onClick)
    {
        itemData = item;
        clickCallback = onClick;
        ID = item.ID;
        ShowKind(item.ConfItem!);
        Text_Nums.Content = $"{(isInTeam ? Math.Max(item.Num - item.CanFittingNum, 0) : item.Num)}";
        Rect_Packed.SetActive(isInTeam);
        if (ID == GuideItem)
            GuideManager.Instance.Add(GuideId.Guide_1020002, Transform);
    }

    protected override void OnCreate()
    {
        Image_Bg.onEnableClick.Add(OnClick);
        GameButton_Introduce.onEnableClick.Add(OnClickTip);
    }

    void OnClick() => EventHelper.Instance.Do(clickCallback, itemData);

    void OnClickTip()
    {
        if (!GuideManager.Instance.IsGuide)
            TipManager.ShowItemTip(itemData, this.Beside(Vector2.Zero), 0, false, PageTipType.EditTeam);
    }
}
