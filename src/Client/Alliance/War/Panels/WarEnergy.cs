/// <summary>How often the player can still attack in this war. Its style is "war-energy".</summary>
public class WarEnergy : Follower
{
    static readonly Vector2 tip = new(-0.7f, -1.1f);

    public Text amount = null!;

    /// <summary>Until the second half of it comes.</summary>
    public Text time = null!;

    protected override void OnCreate() =>
        GetComponent<GameButton>()!.Explains("alliance_war_energy_title", "alliance_war_energy_desc", tip);

    protected override void Follow(Subscriptions whileShown) => whileShown.CountDown(Refresh);

    void Refresh()
    {
        var war = AllianceModel.Instance.War;
        var left = war.IsRaging ? AllianceWarData.SecondsUntil(war.NextCoverTime) : 0;
        amount.Content = $"{war.CurEnergy}/{war.MaxEnergy}";
        time.Content = left > 0 ? TimeHelper.ToTimeText4(left) : "";
    }
}
