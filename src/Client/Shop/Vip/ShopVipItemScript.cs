/// <summary>The shop's row for the VIP card: its price, or how long the player's own still lasts.</summary>
public class ShopVipItemScript : Follower
{
    /// <summary>
    /// The card whose price and picture stand in the row while the player has none.
    /// </summary>
    const int MonthCard = 201;

    // The template sets these.
    public Transform Rect_BuyContent = null!;
    public Transform Rect_VipTime = null!;
    public Text Text_VipTime = null!;
    public Text Text_Price = null!;
    public GameButton GameButton_Get = null!;
    public GameButton GameButton_More = null!;
    public Image StaticImage = null!;

    /// <summary>
    /// Only decides whether the buttons react. Which of the two is visible depends on IsVip in
    /// UpdateView.
    /// </summary>
    public void SetData(bool isEnabled)
    {
        GameButton_Get.SetButtonEnable(isEnabled);
        GameButton_More.SetButtonEnable(isEnabled);
        UpdateView();
    }

    protected override void OnCreate()
    {
        GameButton_Get.onEnableClick.Add(Window_BuyVipScript.Open);
        GameButton_More.onEnableClick.Add(Window_BuyVipScript.Open);
    }

    /// <summary>
    /// IsVip is read again on each tick, so the row turns from time left to price by itself when
    /// the card runs out while shown.
    /// </summary>
    protected override void Follow(Subscriptions whileShown) => whileShown.Every(Countdown.Step, UpdateView);

    void UpdateView()
    {
        var player = PlayerModel.Instance;
        // The four switches form two opposite pairs, so either the price with its button or the
        // time with its button is visible, and they must change together.
        Rect_BuyContent.SceneObject.SetActive(!player.IsVip);
        GameButton_Get.SceneObject.SetActive(!player.IsVip);
        Rect_VipTime.SceneObject.SetActive(player.IsVip);
        GameButton_More.SceneObject.SetActive(player.IsVip);
        Text_Price.Content = ShopBuyVipItemScript.PriceOf(MonthCard);
        Text_VipTime.Content = Countdown.Text(ShopModel.Instance.GetVipRemainTime());
        // A VIP player sees the picture of the card in use, others that of card 201. Without a
        // table row the picture stays as it was.
        if (ConfVIP.Get(player.IsVip ? player.VipSn : MonthCard) is { } card)
            StaticImage.SetSprite(IconType.Shop, card.staticImage);
    }
}
