/// <summary>A package of gems in the shop.</summary>
public class ShopGemsItemScript : Component
{
    const int PackageChosen = 50101;

    // The template sets these.
    public Image icon = null!;
    public Image titleImg = null!;
    public GameButton payBtn = null!;
    public Text name = null!;
    public Text price = null!;
    public Text title = null!;
    public Text discountText = null!;

    /// <summary>
    /// Holds the package of the latest SetData. OnPayEvent reads it at the tap, so SetData has to
    /// run before the button can be used.
    /// </summary>
    ShopGemsItem shopGemsItem = null!;

    public void SetData(ShopGemsItem package)
    {
        shopGemsItem = package;
        name.SetI18N(package.name, package.coinNumber);
        price.Content = package.uiPrice;
        icon.SetSprite(IconType.Shop, package.rechargeImage);
        // A cell may be filled again with another package, so the label is switched on as well as
        // off. With an empty labelDesc the earlier text and sprite simply stay behind the
        // switched-off image.
        titleImg.SceneObject.SetActive(package.labelDesc != "");
        if (package.labelDesc != "")
        {
            title.SetI18N(package.labelDesc);
            titleImg.SetSprite(IconType.Shop, package.labelColor);
        }
        // A discount of 20 puts "+20" into the text; 0 or less hides it.
        discountText.SceneObject.SetActive(package.discount > 0);
        discountText.SetI18N("shop_recharge_gems_more_001", $"+{package.discount}");
    }

    protected override void OnCreate() => payBtn.onEnableClick.Add(OnPayEvent);

    void OnPayEvent()
    {
        ShopNetManager.Instance.RequestRechargeOrder(shopGemsItem.sn);
        DataCollectionManager.Instance.EnterPayDataCollection(PackageChosen, shopGemsItem.productId, "");
    }
}
