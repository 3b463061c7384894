/// <summary>A gift pack on the shop's shelf.</summary>
public class ShopFeatureGiftItemScript : Component
{
    const int GiftChosen = 50601;

    // The template sets these.
    public Image icon = null!;
    public Image discountImg = null!;
    public GameButton payBtn = null!;
    public Text price = null!;
    public Text title = null!;
    public Text tip = null!;
    public Text discountText = null!;
    public Transform dropList = null!;

    /// <summary>
    /// Set by SetData and handed to BuyGift on a tap, so SetData must have run by then.
    /// </summary>
    ShopGemsItem shopGemsItem = null!;

    /// <summary>The server has switched these packs off.</summary>
    public static bool IsClosed => ApplicationModel.Instance.GetSwitch(SwitchConstants.NEW_PLAYER_GIFT_SPECIAL_CONTROL) == "1";

    /// <param name="gift">One that has its row and its package.</param>
    public void SetData(DGiftInfo gift)
    {
        // The gift's sn is the key to both the table row and the store package. Neither lookup is
        // checked, so the caller must pass only gifts that have both.
        var row = ConfSell.Get(gift.sn)!;
        shopGemsItem = ShopModel.Instance.GetShopGemsItem(gift.sn)!;
        title.SetI18N(row.name);
        icon.SetSprite(IconType.Shop, row.bgImage);
        discountImg.SceneObject.SetActive(row.discount > 0);
        discountText.SetI18N("sell_panel_discount_txt_002", row.discount);
        ShopFeatureGiftBonusItemScript.Fill(dropList, row);

        // With a limit of 3 and 1 bought, 2 are left and the price and stock are shown. With 3
        // bought, or more, the button is disabled, the sold-out text replaces the price and the
        // stock line is hidden.
        var left = row.limitNum - gift.buyedAmount;
        payBtn.SetButtonEnable(left > 0);
        price.Content = left > 0 ? shopGemsItem.uiPrice : TextOf("hero_summon_sold_out_txt");
        tip.SceneObject.SetActive(left > 0);
        tip.SetI18N("sell_panel_in_stock_txt_001", left);
    }

    protected override void OnCreate() => payBtn.onEnableClick.Add(OnPayEvent);

    void OnPayEvent()
    {
        // The switch is read at the tap, so packs closed after the page was filled are refused
        // too.
        if (IsClosed)
            Dialogs.TellClosed();
        else
            ShopNetManager.Instance.BuyGift(shopGemsItem, GiftChosen);
    }
}
