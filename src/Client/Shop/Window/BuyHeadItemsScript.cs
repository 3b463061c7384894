/// <summary>A row of avatars on sale, with the time that is left of the first.</summary>
public class BuyHeadItemsScript : Follower
{
    public Text Text_Time = null!;

    long end;

    public void SetData(DAvatarGiftInfo[] offers)
    {
        ShopRow.Fill<BuyHeadItemScript, DAvatarGiftInfo>(this, offers, static (cell, offer) => cell.SetData(offer));
        end = offers[0].timeEnd;
        SetEndTime();
    }

    protected override void Follow(Subscriptions whileShown) => whileShown.Every(OfferClock.Step, SetEndTime);

    void SetEndTime() => Text_Time.Content = OfferClock.Text(Math.Max(0, OfferClock.SecondsUntil(end)));
}
