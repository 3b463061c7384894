/// <summary>A player's badge with their name, alliance, medals and place in the ranking. Its style is "profile-plate".</summary>
public class ProfilePlate : Component
{
    public PlayerBadge badge = null!;
    public Text playerName = null!;
    public Text note = null!;
    public Text medals = null!;
    public Text globalRank = null!;

    public void Show(PlayerLook player)
    {
        badge.Show(player);
        playerName.ShowName(player.Name);
        medals.Content = $"{player.Medals}";
        globalRank.Content = CommonUtil.SetGlobalRankFormat(player.GlobalRank);
        SetNote(player.Alliance);
    }

    /// <summary>For a window that isn't told the place in the ranking.</summary>
    public void HideRank() => globalRank.Transform.Parent!.SceneObject.SetActive(false);

    /// <summary>The line under the name; without one the name moves to the middle.</summary>
    public void SetNote(string? text)
    {
        note.ShowName(text);
        note.SceneObject.SetActive(!string.IsNullOrEmpty(text));
    }
}
