/// <summary>A player's portrait in its frame, with their pin, their level and their league's medal. Its style is "player-badge".</summary>
public class PlayerBadge : Component
{
    public Image ground = null!;
    public Image face = null!;
    public Image pin = null!;
    public Image medal = null!;
    public Text level = null!;

    public void Show(PlayerLook player)
    {
        face.Sprite = CommonUtil.GetPlayerIcon(player.ImageId);
        CommonUtil.SetPlayerBg(ground, player.AvatarInfo);
        CommonUtil.SetPlayerPin(pin, player.AvatarInfo);
        CommonUtil.SetPlayerMedalImg(medal, CommonUtil.CalculateMedalLv(player.Medals));
        level.Content = $"{player.Level}";
        level.Transform.Parent!.SceneObject.SetActive(player.Level > 0);
    }
}
