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

    protected override void Follow(Subscriptions whileShown) => whileShown.Every(Countdown.Step, SetEndTime);

    void SetEndTime() => Text_Time.Content = Countdown.Text(Math.Max(0, Countdown.SecondsUntil(end)));
}
