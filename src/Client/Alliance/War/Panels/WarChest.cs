/// <summary>The chest that fills with every war. A tap opens a full one, and explains any other.</summary>
public class WarChest : Follower
{
    static readonly Vector2 tip = new(0, -1.8f);

    public Image fill = null!;
    public Text score = null!;
    public SceneObject glow = null!;

    static AllianceWarData War => AllianceModel.Instance.War;

    protected override void OnCreate() => GetComponent<GameButton>()!.onEnableClick.Add(OnTap);

    /// <summary>
    /// Refresh runs once by hand, as changes made while the chest was hidden have not reached it.
    /// </summary>
    protected override void Follow(Subscriptions whileShown)
    {
        whileShown.Add(ApplicationCMD.AllianceWarUpdate, Refresh);
        Refresh();
    }

    void Refresh()
    {
        var most = AllianceWarData.MaxChestScore;
        score.Content = $"{War.CurChestScore}/{most}";
        // Without the cast a half full chest, 50 of 100, would give 0 and not 0.5.
        fill.FillAmount = most > 0 ? (float)War.CurChestScore / most : 0;
        glow.SetActive(War.WarChestComplete);
    }

    /// <summary>
    /// The setting is cut at its commas and passed on as text, so its parts are not checked to be
    /// numbers. If it is missing or has fewer than three parts, nothing opens.
    /// </summary>
    void OnTap()
    {
        if (War.WarChestComplete)
            AllianceModel.Instance.CSObtainChestReward();
        else if (ConfConstants.Get("ALLIANCE_WAR_CHEST_ADD_NUMBER")?.value.Split(',') is [var victory, var draw, var defeat, ..])
            TipManager.ShowAllianceTip(TextOf("alliance_war_chest_title"), Explanation(victory, defeat, draw), this.Beside(tip));
    }

    /// <summary>
    /// The first test guards the division in the last line. The percentage is rounded down: 1 point
    /// of 3 gives 100 / 3 = 33.
    /// </summary>
    static string Explanation(string victory, string defeat, string draw) =>
        War.CurChestScore <= 0 ? TextOf("alliance_war_chest_desc_001", victory, defeat, draw)
        : War.JoinPoint <= 0 ? TextOf("alliance_war_chest_desc_002", victory, defeat, draw)
        : TextOf("alliance_war_chest_desc_003", victory, defeat, draw, 100 * War.JoinPoint / War.CurChestScore);
}
