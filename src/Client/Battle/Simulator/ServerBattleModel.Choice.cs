using Orvex.Engine;

// What a player would choose: targets and items. The automatic player chooses neither; a patch may.
public partial class ServerBattleModel
{
    const int TargetSound = 7;
    const int TargetDroppedSound = 8;

    /// <summary>The item that waits for its target.</summary>
    public BattleItemSlot? itemChoose;

    public BattleHuman? itemTarget;

    /// <summary>The casts and items that have not completed.</summary>
    public int skillAmount;

    ServerBattleEnemy? selectedEnemy;

    public void addSkillAmount() => skillAmount++;

    public void reduceSkillAmount() => skillAmount--;

    public bool isSkillClear() => skillAmount < 1;

    /// <summary>The chosen enemy while he lives.</summary>
    public ServerBattleEnemy? getSelectedTarget() => selectedEnemy is { IsStanding: true } ? selectedEnemy : null;

    public void chooseTarget(ServerBattleEnemy enemy)
    {
        if (enemy == selectedEnemy)
            return;
        getSelectedTarget()?.cancelSelect();
        selectedEnemy = enemy;
        SoundManager.Instance.PlaySound(TargetSound);
    }

    public void clearTarget()
    {
        if (getSelectedTarget() is { } target)
        {
            target.cancelSelect();
            SoundManager.Instance.PlaySound(TargetDroppedSound);
        }
        selectedEnemy = null;
    }

    /// <summary>Uses the item on <see cref="itemTarget"/>; null when it has found nobody.</summary>
    public ItemBattleSkill? itemSkillAttack(BattleItemSlot item, Action callBack) =>
        item.Skill == null ? null : new ItemBattleSkill(item.Skill, item, callBack).doEffect(itemTarget);

    /// <summary>Marks the living enemies for an item; false when there is none.</summary>
    public bool itemChooseEnenmy() => Mark(getAliveEnemies());

    /// <summary>Marks the fallen heroes, or those whom an item can help: 1 heals, 2 gives power, any other helps everybody.</summary>
    public bool itemChooseHero(bool onlyDead, int useItemType) =>
        Mark(
            heros.FindAll(hero =>
                hero.IsStanding != onlyDead
                && (
                    onlyDead
                    || useItemType switch
                    {
                        1 => hero.hp != hero.maxHp,
                        2 => hero.power != hero.maxPower,
                        _ => true,
                    }
                )
            )
        );

    /// <summary>Ends the choice of an item's target.</summary>
    public void clearTap()
    {
        itemChooseClear();
        itemChoose = null;
        itemTarget = null;
        NotificationManager.Instance.Notify(ApplicationCMD.SHOW_BATTLE_STAGE_VISIBLE, new List<object> { "close" });
    }

    // For a patch. Without one a simulated battle has no items, marks nobody, reports no wave and shows no cards.

    public void initItem() { }

    public void itemChooseClear() { }

    public void KillWaveCollection(int wave) { }

    public SceneObject? getHeroGroup() => null;

    static bool Mark<T>(List<T> fighters)
        where T : BattleHuman
    {
        fighters.ForEach(static fighter => fighter.itemChoose());
        return fighters.Count > 0;
    }
}
