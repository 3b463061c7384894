/// <summary>Offers the pass above the shop's gems.</summary>
public class BattlePassShopItem : Follower
{
    // The template sets these.
    public Text Text_Time = null!;
    public Text Text_Price = null!;
    public GameButton GameButton_Get = null!;

    /// <summary>
    /// If the gift or its package can't be found, the price text is left as it was.
    /// </summary>
    public void SetData()
    {
        if (GiftModel.Instance.GetGift(GiftType.BattlePassGift) is { } gift && ShopModel.Instance.GetShopGemsItem(gift.sn) is { } package)
            Text_Price.SetI18N("ui_battlepass_shop_banner_price", package.uiPrice);
    }

    protected override void OnCreate() =>
        GameButton_Get.onEnableClick.Add(static () => WindowManager.ShowWindow(WindowType.Window_BattlePassGift));

    protected override void Follow(Subscriptions whileShown) => whileShown.CountDown(SetEndTime);

    /// <summary>
    /// Runs on the countdown. Negative seconds are held at 0, so a season that is over shows zero
    /// time; without a season the text stays unchanged.
    /// </summary>
    void SetEndTime()
    {
        if (BattlePassModel.Instance.BattlePassData is { } pass)
            Text_Time.Content = TimeHelper.ToTimeText4((int)Math.Max(0, Countdown.SecondsUntil(pass.EndTime)));
    }
}
