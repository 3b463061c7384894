/// <summary>Shows that an activity of the mine war changes the rules of this battle; a tap tells how.</summary>
public class MineBadge : Component
{
    public Image Image_MineActive = null!;
    public GaugeTip SkillTip = null!;

    public void Open()
    {
        if (!MineActivity.HoldsFor(MineBattleModel.Instance.mineBattleType) || MineActivity.Row is not { } row)
            return;
        SceneObject.SetActive(true);
        Image_MineActive.SetSprite(IconType.MineBattle, row.buffIcon);
        GetComponent<GameButton>()!.onEnableClick.Add(() => SkillTip.Show(TextOf(row.desc)));
    }
}
