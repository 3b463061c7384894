/// <summary>One side before a fight of the mine war: the player, their team's power, and the mine that it is in.</summary>
public class MineSidePanel : Component
{
    public PlayerBadge badge = null!;
    public Text playerNameText = null!;
    public Text playerAllianceText = null!;
    public Text teamPowerText = null!;

    /// <summary>Left out in a revenge.</summary>
    public SceneObject mineBg = null!;
    public SceneObject activateObj = null!;
    public SceneObject inactivateObj = null!;
    public Image Image_Mine = null!;
    public Text Text_MineLevelInfo = null!;
    public Text Text_MineNameInfo = null!;
    public HoldingBar countdown = null!;

    public void ShowPlayer(PlayerLook player)
    {
        badge.Show(player);
        playerNameText.ShowName(player.Name);
        playerAllianceText.ShowName(player.Alliance);
        playerAllianceText.SceneObject.SetActive(!string.IsNullOrEmpty(player.Alliance));
        mineBg.SetActive(MineBattleModel.Instance.mineBattleType == MineBattleType.Mine);
    }

    public void ShowPower(int power) => teamPowerText.SetI18N("raids_rank_panel_desc_005", power);

    /// <param name="mineSn">Null for a team that is at home.</param>
    public void ShowMine(int? mineSn)
    {
        activateObj.SetActive(mineSn != null);
        inactivateObj.SetActive(mineSn == null);
        if (ConfMineTemplate.Get(mineSn ?? 0) is not { } kind)
            return;
        Image_Mine.SetSprite(IconType.MineBattle, kind.icon);
        Text_MineLevelInfo.SetI18N("minewar_mining_area_name", kind.level);
        Text_MineNameInfo.SetI18N(kind.name);
    }
}
