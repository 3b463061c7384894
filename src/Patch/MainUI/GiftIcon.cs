namespace Hot_Project;

/// <summary>One place for a gift pack on the HUD. A tap opens the pack's window.</summary>
sealed class GiftIcon
{
    readonly SceneObject place;
    readonly SceneObject badge;
    readonly Image icon;
    readonly Text caption;
    DGiftInfo? gift;

    public GiftIcon(Transform place)
    {
        this.place = place.SceneObject;
        icon = place.Bind<Image>("Icon");
        badge = place.Bind<SceneObject>("Waiting");
        caption = place.Bind<Text>("Text_Time");
        place.GetComponent<GameButton>()!.onEnableClick.Add(Open);
    }

    ConfSell Row => ConfSell.Get(gift!.sn)!;

    /// <param name="shown">Null leaves the place empty.</param>
    public void Show(DGiftInfo? shown)
    {
        gift = shown;
        if (gift != null)
            icon.SetSprite(IconType.MainUI, Row.mainIcon);
        place.SetActive(gift != null);
        CountDown();
    }

    public void CountDown()
    {
        if (gift == null)
            return;
        var isEarned = Row.type == (int)GiftType.FirstPay && GiftModel.Instance.alreadyFirstPay;
        badge.SetActive(isEarned);
        caption.Content = isEarned ? TextOf("reward_box_btn_001") : OfferClock.Text(Math.Max(0, OfferClock.SecondsUntil(gift.dispearTime)));
    }

    void Open()
    {
        DataCollectionManager.Instance.SpecialSellShowCollection(Row.sn, 0, 1, 0, 0, 0);
        if (!MessageQueueManager.OpenGift(Row))
            Window_ShopScript.Open(OpenShopType.FirstPay);
    }
}
