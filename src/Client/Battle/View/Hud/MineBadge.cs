/// <summary>Shows that an activity of the mine war changes the rules of this battle; a tap tells how.</summary>
public class MineBadge : Component
{
    const int Running = 2;

    /// <summary>This one doesn't hold for a revenge.</summary>
    const int AttackersOnly = 201;

    public Image Image_MineActive = null!;
    public GaugeTip SkillTip = null!;

    public void Open()
    {
        var mines = MineBattleModel.Instance;
        if (mines.mineActivity is not { status: Running } activity || ConfMineActiveShow.Get(activity.activeId) is not { } row)
            return;

        SceneObject.SetActive(mines.mineBattleType == MineBattleType.Mine || activity.activeId != AttackersOnly);
        Image_MineActive.SetSprite(IconType.MineBattle, row.buffIcon);
        GetComponent<GameButton>()!.onEnableClick.Add(() => SkillTip.Show(TextOf(row.desc)));
    }
}
