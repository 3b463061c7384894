// What the player has chosen: the target of skills, and the item that waits for one.
public partial class BattleModel
{
    const int TargetSound = 7;
    const int TargetDroppedSound = 8;

    public BattleEnemy? selectedEnemy;

    /// <summary>The item that waits for its target.</summary>
    public BattleItemSlot? itemChoose;

    public BattleHuman? itemTarget;

    /// <summary>The fighters who are marked for <see cref="itemChoose"/>.</summary>
    public List<BattleHuman> ItemTargets { get; private set; } = [];

    public void chooseTarget(BattleEnemy? enemy)
    {
        View?.PlaySound(TargetSound);
        if (enemy == selectedEnemy || enemy?.IsGhostState() == true)
            return;
        getSelectedTarget()?.cancelSelect();
        selectedEnemy = enemy;
        enemy?.select();
    }

    /// <summary>The chosen enemy while he lives.</summary>
    public BattleEnemy? getSelectedTarget() => selectedEnemy != null && IsStanding(selectedEnemy) ? selectedEnemy : null;

    public void clearTarget()
    {
        if (getSelectedTarget() is { } target)
        {
            target.cancelSelect();
            View?.PlaySound(TargetDroppedSound);
        }
        selectedEnemy = null;
    }

    public void clearTarget_Ghost()
    {
        if (selectedEnemy?.IsGhostState() == true)
            clearTarget();
    }

    /// <summary>The fighter has begun to taunt: no other enemy stays the target.</summary>
    public void clearTarget_Taunt(BattleHuman target)
    {
        if (!target.IsEnemy || target == selectedEnemy)
            return;
        getSelectedTarget()?.cancelSelect();
        selectedEnemy = null;
    }

    /// <summary>The enemy's death is shown. Should he rise again, he isn't the target any more.</summary>
    public void DropTarget(BattleEnemy enemy)
    {
        if (selectedEnemy == enemy)
            selectedEnemy = null;
    }

    /// <summary>Lets the item wait for a target, and marks those whom it can help or hurt.</summary>
    public void ChooseItem(BattleItemSlot item)
    {
        itemChooseClear();
        itemChoose = item;
        ShowItemStage(item.IsForEnemies ? ["enemy", item.sn, itemChooseEnenmy(), item] : ["friend", item.sn, itemChooseHero(item), item]);
    }

    public List<BattleHuman> TargetsOf(BattleItemSlot item) => item.IsForEnemies ? getAliveEnemiesHuman() : GetItemChooseHeros(item);

    /// <summary>Ends the choice of an item's target.</summary>
    public void clearTap()
    {
        itemChooseClear();
        ShowItemStage(["close"]);
    }

    /// <summary>The impact that tells whom the item helps: the dead, the hurt, those not fully charged or, at 0, all the living.</summary>
    public static int ChoosingImpact(BattleItemSlot item)
    {
        var types = ConfImpact.All(item.Skill?.impactFriend ?? []).Select(static row => row.type).ToList();
        if (types.Contains(ImpactType.REVIVE))
            return ImpactType.REVIVE;
        return types.FindLast(ChoosesHeroes) switch
        {
            ImpactType.RECOVER or ImpactType.LAST_RECOVER => ImpactType.RECOVER,
            ImpactType.POWER or ImpactType.LAST_POWER => ImpactType.POWER,
            _ => 0,
        };

        static bool ChoosesHeroes(int type) =>
            type is ImpactType.RECOVER or ImpactType.LAST_RECOVER or ImpactType.POWER or ImpactType.LAST_POWER or ImpactType.CLEAR_DEBUFF;
    }

    List<BattleHuman> GetItemChooseHeros(BattleItemSlot item) =>
        HeroesWho<BattleHuman>(
            ChoosingImpact(item) switch
            {
                ImpactType.REVIVE => static hero => !IsStanding(hero) && BattleUtils.IsCanRevive(hero),
                ImpactType.RECOVER => static hero => IsStanding(hero) && hero.getHp() != hero.getMaxHp(),
                ImpactType.POWER => static hero => IsStanding(hero) && !hero.IsFullPowerMax(),
                _ => IsStanding,
            }
        );

    /// <summary>Marks the enemies for the item. The target's own mark makes way for it.</summary>
    bool itemChooseEnenmy()
    {
        var isAnyMarked = Mark(getAliveEnemiesHuman());
        getSelectedTarget()?.cancelSelect();
        return isAnyMarked;
    }

    bool itemChooseHero(BattleItemSlot item) => Mark(GetItemChooseHeros(item), areSeen: !item.IsForBoard);

    bool Mark(List<BattleHuman> targets, bool areSeen = true)
    {
        ItemTargets = targets;
        if (areSeen)
            targets.ForEach(static target => target.itemChoose());
        return targets.Count > 0;
    }

    static void ShowItemStage(List<object> state) => NotificationManager.Instance.Notify(ApplicationCMD.SHOW_BATTLE_STAGE_VISIBLE, state);

    void itemChooseClear()
    {
        foreach (var target in ItemTargets)
            target.clearItemChoose();
        if (itemChoose is { IsForEnemies: true })
            getSelectedTarget()?.select();
        ItemTargets = [];
        itemChoose = null;
        itemTarget = null;
    }
}
