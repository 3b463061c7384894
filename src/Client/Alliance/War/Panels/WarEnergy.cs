/// <summary>How often the player can still attack in this war. Its style is "war-energy".</summary>
public class WarEnergy : Follower
{
    static readonly Vector2 tip = new(0.7f, -1.1f);

    public Text Text_Energy = null!;

    /// <summary>Until the second half of it comes.</summary>
    public Text Text_Time = null!;

    /// <summary>Also tells how much of it the war has given so far.</summary>
    public bool showsMost;

    protected override void OnCreate() =>
        GetComponent<GameButton>()!.Explains("alliance_war_energy_title", "alliance_war_energy_desc", tip);

    protected override void Follow(Subscriptions whileShown) => whileShown.CountDown(SetEnergyTime);

    void SetEnergyTime()
    {
        var war = AllianceModel.Instance.War;
        var left = war.IsRaging ? AllianceWarInfo.SecondsUntil(war.NextCoverTime) : 0;
        Text_Energy.Content = showsMost ? $"{war.CurEnergy}/{war.MaxEnergy}" : $"{war.CurEnergy}";
        Text_Time.Content = left > 0 ? TimeHelper.ToTimeText4(left) : "";
    }
}
