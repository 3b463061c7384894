/// <summary>One VIP card with what it brings, and the button that buys it.</summary>
public class ShopBuyVipItemScript : Component
{
    const int CardChosen = 50501;

    // The template sets these.
    public Text Text_Title = null!;
    public Text Text_Model = null!;
    public Text Text_BuyNum = null!;
    public Text Text_BuyTitle = null!;
    public Text Text_Price = null!;
    public Transform Rect_Rewards = null!;
    public FigureStand Rect_Model = null!;
    public Image Image_BuyIcon = null!;
    public GameButton GameButton_Get = null!;

    /// <summary>
    /// Set by SetData, which must run before the button can be used, because OnGetClick reads the
    /// card from here.
    /// </summary>
    ConfVIP m_ConfVIP = null!;

    /// <summary>As the store has told it, or else as the table does.</summary>
    public static string PriceOf(int card) =>
        ShopModel.Instance.GetShopGemsItem(card)?.uiPrice ?? $"${ConfRechargePackage.Get(card)?.showPrice}";

    public void SetData(ConfVIP card)
    {
        m_ConfVIP = card;
        Text_Title.Content = $"{card.days} {TextOf("vip_shop_title_txt")}";
        Image_BuyIcon.SetSprite(IconType.Shop, card.diamondIcon);
        Text_BuyNum.SetI18N(card.desc1, card.totalDiamond);
        Text_BuyTitle.SetI18N(card.desc2);
        // PriceOf turns to the table both when the shop model has no item for the card and when
        // that item has no uiPrice.
        Text_Price.Content = PriceOf(card.sn);
        Rect_Model.Show(card.petBody);
        Text_Model.SetI18N(card.petName);
        // Pictures and descriptions are paired by position, and an entry without a partner in the
        // other list gets no line.
        ShopRow.Fill<ShopVipAwardItemScript, (string Image, string Text)>(
            Rect_Rewards,
            [.. card.image.Zip(card.rewardDesc)],
            static (line, reward) => line.SetData(reward.Image, reward.Text)
        );
    }

    protected override void OnCreate() => GameButton_Get.onEnableClick.Add(OnGetClick);

    void OnGetClick()
    {
        var shop = ShopModel.Instance;
        // The days left and the card's days may together reach the limit but not pass it. With a
        // limit of 90 and a 30-day card, 60 days left make 90 and the order goes out, while 65
        // make 95 and only the dialog appears.
        if (shop.GetVipRemainDay() + m_ConfVIP.days > shop.VipMaxDays)
            Dialogs.Tell("vip_limit_reached_title_001", TextOf("vip_limit_reached_desc_001", shop.VipMaxDays));
        else
            ShopNetManager.Instance.RequestRechargeOrder(m_ConfVIP.sn);
        // Stands after the branch, so the tap is recorded even when the limit stopped the order.
        // The product name is empty if the shop model has no item for the card.
        DataCollectionManager.Instance.EnterPayDataCollection(
            CardChosen,
            $"{m_ConfVIP.sn}",
            shop.GetShopGemsItem(m_ConfVIP.sn)?.iapName ?? ""
        );
    }
}
