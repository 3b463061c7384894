/// <summary>An item in the bag, with a word on what it is for or a button that uses it.</summary>
public class ItemForBagScript : Follower
{
    const int MostNew = 99;

    public SceneObject Rect_New = null!;
    public SceneObject Rect_NewCount = null!;
    public Text Text_Count = null!;
    public GameButton GameButton_Bg = null!;
    public RarityFrame Frame = null!;
    public Image Image_ItemIcon = null!;
    public Text Text_Name = null!;
    public Text Text_Nums = null!;
    public SceneObject[] Rect_Stars = [];
    public Text Text_Info = null!;
    public GameButton GameButton_Use = null!;

    /// <summary>
    /// Null until InitUI has run, which refreshButtonState allows for.
    /// </summary>
    ItemData? itemData;

    public static ItemForBagScript GetItemForBag(SceneObject parent) =>
        UITemplate.Add<ItemForBagScript>("ItemForBag/ItemForBag", parent.Transform);

    /// <summary>
    /// Fills the cell and may be called again for another item. The item must have a table row, as
    /// those listed by BagShelf.Items do.
    /// </summary>
    public void InitUI(ItemData item)
    {
        itemData = item;
        var row = item.ConfItem!;
        Rect_New.SetActive(item.IsNew);
        // The two marks exclude each other: an item that is new as a whole shows no count, even if
        // NewAmount is set.
        Rect_NewCount.SetActive(!item.IsNew && item.NewAmount > 0);
        // Capped for display only: 120 new pieces read +99, while the item keeps its 120.
        Text_Count.Content = $"+{Math.Min(item.NewAmount, MostNew)}";
        Text_Name.Content = TextOf(row.name);
        Image_ItemIcon.SetSprite(IconType.Item, row.icon);
        Text_Nums.Content = NumHelper.ToNumberString(item.Num);
        Frame.Show(row.star);
        // Lights the first stars up to the row's number; a row with more stars than the cell has
        // lights them all.
        for (var i = 0; i < Rect_Stars.Length; i++)
            Rect_Stars[i].SetActive(i < row.star);
        Text_Info.SetI18N(row.tips);
        Text_Info.SceneObject.SetActive(!ItemUse.IsUsable(row));
        refreshButtonState();
    }

    protected override void OnCreate()
    {
        GameButton_Bg.onEnableClick.Add(onHandleClick);
        // The item is read at the click, not at binding, so a refilled cell offers what it shows
        // now.
        GameButton_Use.onEnableClick.Add(() => ItemUse.Offer(itemData!.ConfItem!));
        GameButton_Use.onUnEnableClick.Add(() => ItemUse.TellWhyNot(itemData!.ConfItem!));
    }

    protected override void Follow(Subscriptions whileShown)
    {
        var player = PlayerModel.Instance;
        // Token changes can alter whether the item may be used, so the button follows them while
        // the cell is shown. The handler is taken off the same player object at the end.
        player.OnTokenChange += refreshButtonState;
        whileShown.AtEnd(() => player.OnTokenChange -= refreshButtonState);
        // Catches up with changes that came while nothing was subscribed.
        refreshButtonState();
    }

    void refreshButtonState()
    {
        // Three answers: null hides the button, false shows it disabled so that a click tells why,
        // and true enables it. A cell without an item counts as null.
        var hasRoom = itemData == null ? null : ItemUse.HasRoomFor(itemData.ConfItem!);
        GameButton_Use.SceneObject.SetActive(hasRoom != null);
        GameButton_Use.SetButtonEnable(hasRoom == true);
    }

    void onHandleClick() => TipManager.ShowItemTip(itemData, this.Beside(Vector2.Zero), 0, false, PageTipType.Inventory);
}
