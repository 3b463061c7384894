/// <summary>What the arena costs, in the top bar of its windows: food and raid energy.</summary>
public class PlayerEnergyScript : Follower
{
    public GameButton GameButton_Food = null!;
    public GameButton GameButton_RaidEnergy = null!;
    public Slider foodCollectSlider = null!;
    public Text foodText = null!;
    public Text energyText = null!;

    static PlayerModel Player => PlayerModel.Instance;

    /// <summary>
    /// Takes everything from the model and keeps nothing, so it can be called at any time and as
    /// often as needed.
    /// </summary>
    public void UpdateEnergy()
    {
        foodText.Content = NumHelper.ToNumberString(Player.Food);
        // The limit counts as at least 1, which avoids a division by zero. The cast keeps the
        // fraction: 50 of 200 gives 0.25.
        foodCollectSlider.Value = (float)Player.Food / Math.Max(Player.Max_Food, 1);
        energyText.SetI18N("raids_rank_panel_desc_002", Player.RaidEnergy, ConfConstants.Int("INIT_TOKEN_PVP_PRE"));
    }

    /// <summary>
    /// The taps are added once here, while the subscriptions in Follow belong to the time the bar
    /// is shown.
    /// </summary>
    protected override void OnCreate()
    {
        GameButton_Food.onEnableClick.Add(onHandleFoodTips);
        GameButton_RaidEnergy.onEnableClick.Add(onHandleRaidEnergyTips);
    }

    protected override void Follow(Subscriptions whileShown)
    {
        whileShown.Add(ApplicationCMD.REFRESH_TOKEN, UpdateEnergy);
        // Energy comes back without that event.
        whileShown.CountDown(UpdateEnergy);
    }

    /// <summary>
    /// The limit is read at the tap, so the tip names the current one.
    /// </summary>
    void onHandleFoodTips() =>
        Explain(GameButton_Food, TextOf("ui_tips_title_Food"), TextOf("ui_tips_content_Food", Player.Max_Food), -0.35f);

    void onHandleRaidEnergyTips() =>
        Explain(GameButton_RaidEnergy, TextOf("ui_tips_title_RaidEnergy"), TextOf("ui_tips_content_RaidEnergy"), 0.4f);

    /// <summary>
    /// The callers choose the sideways shift, -0.35 for food and 0.4 for energy; the height is the
    /// same.
    /// </summary>
    static void Explain(Component counter, string title, string info, float aside) =>
        TipManager.ShowCommonTip(title, info, counter.Beside(new(aside, -0.8f)));
}
