namespace Hot_Project;

/// <summary>One place for an offer on the HUD: its picture, the time that is left of it, and a dot while something waits in it.</summary>
sealed class GiftIcon
{
    readonly SceneObject place;
    readonly SceneObject badge;
    readonly Image icon;
    readonly Text caption;
    ConfSell? row;
    long end;
    bool isFree;

    /// <param name="open">Shows the offer's window.</param>
    public GiftIcon(Transform place, Action<ConfSell> open)
    {
        this.place = place.SceneObject;
        icon = place.Bind<Image>("Icon");
        badge = place.Bind<SceneObject>("Waiting");
        caption = place.Bind<Text>("Text_Time");
        place
            .GetComponent<GameButton>()!
            .onEnableClick.Add(() =>
            {
                DataCollectionManager.Instance.SpecialSellShowCollection(row!.sn, 0, 1, 0, 0, 0);
                open(row);
            });
    }

    bool IsEarned => row?.type == (int)GiftType.FirstPay && GiftModel.Instance.alreadyFirstPay;

    /// <param name="offer">Null leaves the place empty.</param>
    public void Show(GiftOffer? offer)
    {
        row = offer?.confSell;
        place.SetActive(offer != null);
        if (offer == null)
            return;
        end = offer.dispearTime;
        isFree = offer is { IsSoldOut: false, Package.sellType: SellType.Free };
        icon.SetSprite(IconType.MainUI, offer.confSell.mainIcon);
        CountDown();
    }

    public void CountDown()
    {
        if (row == null)
            return;
        badge.SetActive(IsEarned || isFree);
        caption.Content = IsEarned ? TextOf("reward_box_btn_001") : Countdown.Text(Math.Max(0, Countdown.SecondsUntil(end)));
    }
}
