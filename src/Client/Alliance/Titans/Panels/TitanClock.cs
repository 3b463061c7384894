/// <summary>Counts down to a titan's escape, or to the coming of the next; then it goes. Its style is "titan-clock".</summary>
public class TitanClock : Follower
{
    public SceneObject face = null!;
    public Text Text_Time = null!;

    AllianceTitanInfo slot = new();

    public void Show(AllianceTitanInfo shown)
    {
        slot = shown;
        SetEndTime();
    }

    protected override void Follow(Subscriptions whileShown) => whileShown.CountDown(SetEndTime);

    void SetEndTime()
    {
        face.SetActive(slot.SecondsLeft > 0);
        Text_Time.SetI18N(slot.Id > 0 ? "titan_escaped_time_desc_002" : "titan_next_in", TimeHelper.ToTimeText4(slot.SecondsLeft));
    }
}
