/// <summary>Tells what the waiting item does. A tap on it uses the item on any of the fighters that are marked.</summary>
public class BattleItemTip : Component, IPointerClick
{
    public Image Icon_Image = null!;
    public Text NameTxt = null!;
    public Text DescTxt = null!;
    public Text UseTxt = null!;

    /// <summary>
    /// With isHavdSelect the last line tells how the item will be used; without it, the reason why
    /// it can't be used now.
    /// </summary>
    public void OnUpdate(BattleItemSlot slot, bool isHavdSelect)
    {
        var item = ConfItem.Get(slot.sn)!;
        Icon_Image.SetSprite(IconType.Item, item.icon);
        NameTxt.SetI18N(item.name);
        DescTxt.Content = $"{TextOf(item.tips)}\n{S2SkillSlider.GetSkillTip(slot.Skill!)}".Trim();
        if (!isHavdSelect)
            UseTxt.SetI18N(WhyNot(slot));
        else
            UseTxt.SetI18N(slot.IsForBoard || IsForAll(slot.Skill!) ? "battle_tips_item_use" : "battle_tips_item_autoUse");
        Transform.Pop(0.85f);
    }

    public void OnPointerClick(PointerEvent e) => ClickUseText();

    /// <summary>
    /// Picks a text key by the impact that the item's choice of fighters depends on. A revival
    /// blames the lack of fallen heroes only when there are none; otherwise it drops through to the
    /// general refusal.
    /// </summary>
    static string WhyNot(BattleItemSlot slot) =>
        slot.IsForEnemies
            ? "battle_tips_item_notUse"
            : BattleModel.ChoosingImpact(slot) switch
            {
                ImpactType.REVIVE when CurrentBattle.Model.getDeadHeros().Count == 0 => "battle_tips_item_allStand",
                ImpactType.RECOVER => "battle_tips_item_allHealthy",
                ImpactType.POWER => "battle_tips_item_allCharged",
                _ => "battle_tips_item_notUse",
            };

    /// <summary>
    /// Targets among friends decide alone when there are any; the enemy targets are read only if
    /// that list is empty.
    /// </summary>
    static bool IsForAll(ConfSkill skill) =>
        skill.targetFriend.Length > 0
            ? skill.targetFriend.Contains(SelectTargetType.SELECT_MINE_ALL)
            : skill.targetEnemy.Contains(SelectTargetType.SELECT_ENEMY_ALL);

    static void ClickUseText()
    {
        // The tap names no fighter, so chance picks one of the marked. Without an open battle or a
        // marked fighter nothing happens.
        if (BattleManager.Instance.battleInfo?.ItemTargets is { Count: > 0 } marked)
            BattleManager.Instance.UseChosenItem(marked[MathUtil.Chance.Next(marked.Count)]);
    }
}
