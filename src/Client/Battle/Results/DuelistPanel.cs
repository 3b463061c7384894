/// <summary>One of the two players of a duel that is over.</summary>
public class DuelistPanel : Component
{
    public PlayerBadge Badge = null!;
    public Text PlayerName = null!;
    public Text Alliance = null!;

    /// <summary>The crown, the golden rim and the light.</summary>
    public SceneObject[] WinnerMarks = [];

    public void Show(PlayerLook player, bool hasWon)
    {
        Badge.Show(player);
        PlayerName.ShowName(player.Name ?? "");
        PlayerName.FontSize = player.Name?.Length switch
        {
            > 20 => 30,
            >= 16 => 40,
            _ => 55,
        };
        Alliance.ShowName(player.Alliance ?? "");
        foreach (var mark in WinnerMarks)
            mark.SetActive(hasWon);
    }
}
