/// <summary>Counts down to the titan's escape, or to the coming of the next one. Its style is "titan-clock".</summary>
public class TitanClock : Follower
{
    public Text time = null!;

    protected override void Follow(Subscriptions whileShown) => whileShown.CountDown(Refresh);

    void Refresh()
    {
        var hunt = AllianceModel.Instance.Hunt;
        time.SetI18N(hunt.IsHunting ? "titan_escaped_time_desc_002" : "titan_next_in", TimeHelper.ToTimeText4(hunt.SecondsLeft));
    }
}
