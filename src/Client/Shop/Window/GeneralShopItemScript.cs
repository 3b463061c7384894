/// <summary>One of the goods that the shop sells for gems. A tap opens the window that buys it.</summary>
public class GeneralShopItemScript : Component
{
    /// <summary>
    /// This number and the next go with the record of a tap and tell battle items from the other
    /// goods.
    /// </summary>
    const int GoodsChosen = 50201;
    const int BattleItemChosen = 50301;
    const int PlusSign = 1;

    // The template sets these.
    public Text Text_Name = null!;
    public Text Text_Buy = null!;
    public Image Image_Icon = null!;
    public GameButton GameButton_Buy = null!;
    public GameButton GameButton_Info = null!;
    public Transform Image_Add = null!;
    public Transform Rect_Stop = null!;

    ConfShop confShop = null!;
    /// <summary>
    /// Not called here but handed on to whichever buying window opens.
    /// </summary>
    Action shopac = null!;

    /// <summary>
    /// Loads the template and hangs a copy under the parent. InitUI must follow before a tap, since
    /// the row is null until then.
    /// </summary>
    public static GeneralShopItemScript GetGeneralShopItem(SceneObject parent) =>
        CanvasHelper.AddChild<GeneralShopItemScript>(
            parent,
            AssetManager.Instance.LoadOneAssetItemWithPathAndExt<SceneObject>(
                ResourcePath.GetUITemplatePath(GameUINames.GeneralShopItem),
                ".prefab"
            )
        )!;

    /// <param name="goGem">Leads a player who is short of gems to them.</param>
    public void InitUI(ConfShop row, Action goGem)
    {
        confShop = row;
        shopac = goGem;
        var offer = ShopOffer.Of(row);
        // An empty shopName marks goods that borrow name and icon from the item table through
        // value. If item is null, the row's own name and picture are used with the offer's icon
        // type.
        var item = row.shopName == "" ? ConfItem.Get(row.value) : null;
        Text_Name.Content = TextOf(item?.name ?? row.shopName);
        Image_Icon.SetSprite(item == null ? offer.IconType : IconType.Item, item?.icon ?? row.shopImage);
        Prices.Show(Text_Buy, offer.Price);
        // The plus sign is for goods that are not shown as an item and have signType 1, and
        // signImage below is its scale, not a picture.
        Image_Add.SceneObject.SetActive(item == null && row.signType == PlusSign);
        Image_Add.LocalScale = new(row.signImage);
        // Worked out only here, so the mark shows whether the stock was full when InitUI last ran.
        Rect_Stop.SceneObject.SetActive(offer.IsFull);
    }

    protected override void OnCreate()
    {
        // Both buttons lead to the same handler, so a tap on the info opens the buying window too.
        GameButton_Buy.onEnableClick.Add(onHandleClickBuy);
        GameButton_Info.onEnableClick.Add(onHandleClickBuy);
    }

    void onHandleClickBuy()
    {
        var row = confShop;
        // Checked at the tap, and before the record is sent, so a tap on closed team goods shows
        // the dialog and is not counted.
        if (row.typeId == ShopGoodsType.Team && !ApplicationModel.Instance.TeamShopSwitch)
        {
            Dialogs.TellClosed();
            return;
        }
        DataCollectionManager.Instance.EnterPayDataCollection(
            row.typeId == ShopGoodsType.BattleItem ? BattleItemChosen : GoodsChosen,
            $"{row.sn}",
            ""
        );
        // Items go to a window that takes the item's number and the row's price. Other goods go to
        // one that also needs the present amount and what is added.
        if (ShopGoodsType.IsItem(row))
        {
            WindowManager.ShowWindow(
                WindowType.Window_BuyBattleItem,
                new Window_BuyBattleItemScript.Param(row.sn, row.value, row.price, shopac)
            );
            return;
        }
        // The offer is asked for again at the tap instead of being kept from InitUI, which may
        // have run long before.
        var offer = ShopOffer.Of(row);
        WindowManager.ShowWindow(
            WindowType.Window_BuyResItem,
            new Window_BuyResItemScript.Param(
                offer.IconType,
                row.shopImage,
                row.shopName,
                TextOf(row.shopDesc),
                offer.Now,
                offer.Add,
                row.sn,
                offer.Price,
                shopac
            )
        );
    }
}
