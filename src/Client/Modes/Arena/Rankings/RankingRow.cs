/// <summary>A player in any ranking; the own row stands out. Its style is "ranking-row".</summary>
public class RankingRow : Component
{
    public Image mItemBg = null!;
    public RankSign rank = null!;
    public PlayerBadge badge = null!;
    public Text mPlayerNameText = null!;
    public Text mAllianceNameText = null!;
    public Text mScoreText = null!;

    Action? tapped;

    /// <summary>The ground of a row that is, or isn't, the player's own.</summary>
    public static void SetGround(Image ground, bool isOwn) =>
        ground.SetSprite(IconType.Public, isOwn ? "Ui_rank_frame_001" : "Ui_raids_frame_019");

    /// <param name="score">As it is shown.</param>
    /// <param name="profile">What a tap opens; its target is the player of this row.</param>
    public void Show(int place, PlayerLook player, string score, Window_RaidPlayerInfo.Param profile) =>
        Show(place, player, score, profile.targetId, () => Window_RaidPlayerInfo.Open(profile));

    public void Show(int place, PlayerLook player, string score, long playerId, Action onTap)
    {
        tapped = onTap;
        var isOwn = playerId == PlayerModel.Instance.ID;
        SetGround(mItemBg, isOwn);
        rank.Show(place);
        badge.Show(player);
        Write(mPlayerNameText, player.Name, 50, 40);
        Write(mAllianceNameText, player.Alliance, 40, 35);
        mScoreText.Content = score;
        mPlayerNameText.Color = mScoreText.Color = isOwn ? UIColor.yellow1 : UIColor.white1;
        mAllianceNameText.Color = isOwn ? UIColor.green1 : UIColor.blue1;
    }

    protected override void OnCreate() => GetComponent<GameButton>()!.onEnableClick.Add(() => tapped?.Invoke());

    static void Write(Text label, string? name, int whenShort, int whenLonger)
    {
        label.SceneObject.SetActive(!string.IsNullOrEmpty(name));
        label.ShowName(name);
        label.FontSize = name?.Length switch
        {
            < 15 => whenShort,
            <= 20 => whenLonger,
            _ => 30,
        };
    }
}
