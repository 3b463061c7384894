/// <summary>How often the player can still attack a titan. Its style is "titan-energy".</summary>
public class TitanEnergy : Follower
{
    static readonly Vector2 tip = new(-0.7f, -0.7f);

    public Text amount = null!;

    protected override void OnCreate() =>
        GetComponent<GameButton>()!.Explains("ui_tips_title_TitanEnergy", "ui_tips_content_TitanEnergy", tip);

    protected override void Follow(Subscriptions whileShown)
    {
        whileShown.Add(ApplicationCMD.REFRESH_TOKEN, Refresh);
        Refresh();
    }

    void Refresh() => amount.Content = $"{PlayerModel.Instance.BossEnergy}/{PlayerModel.Instance.Max_BossEnergy}";
}
