/// <summary>One use of a battle item.</summary>
public class ItemBattleSkill(ConfSkill confSkill, BattleItemSlot mine, Action? completeCallBack)
    : CasterlessSkill(confSkill, 1, completeCallBack)
{
    /// <summary>Whom the record names: 1 for an enemy, 0 for a hero or nobody.</summary>
    int targetSide;

    /// <summary>
    /// Stays 0, like the side, unless the selected target stands on the side for which Begin is
    /// called.
    /// </summary>
    int targetPosition;

    protected override BattleItemSlot Item => mine;

    /// <summary>Resolves the item. Null if no enemy lives: then nothing has happened, and the item is kept.</summary>
    public ItemBattleSkill? doEffect(BattleHuman? selectedTarget)
    {
        GatherFriends(areEnemies: false);
        targets.AddRange(Sides.Living(enemies: true));
        // Checked before Run, so that an item without a living enemy writes no log entry and
        // schedules nothing.
        if (targets.Count == 0)
            return null;
        Run(selectedTarget);
        CurrentBattle.Scheduler.After(Duration / 1000f, ShowRealmSkills);
        return this;
    }

    protected override void Begin(bool onEnemies, BattleHuman? selectedTarget)
    {
        // Without a selected target the comparison is false for either side, and the record gets
        // side 0 and position 0.
        if (selectedTarget?.IsEnemy == onEnemies)
        {
            targetSide = onEnemies ? 1 : 0;
            targetPosition = selectedTarget.position;
        }
        SetBattleLog(targetSide, targetPosition);
    }

    void SetBattleLog(int side, int position)
    {
        BattleServerModel.Instance.SetBattleResultLog(BattleLogType.UseItem, mine.sn, side, position);
        BattleServerModel.Instance.SetBattleResultEvent(BattleEventType.UseItem, mine.sn, side, position);
    }

    protected override Action? skillEffectEnemy(ImpactUse use)
    {
        // Drawn before anything else is asked, so the draw is made whether or not Impact_71 then
        // stops the impact.
        var success = Succeeds(use, BattleRandomType.IS_SUCCESS_SKILL_EFFECT_ENEMY_ITEM);
        var stop = Impact_71.Instance.Execute(Defences.None, use.Target, use.Row);
        // Each further check runs only while nothing has stopped the impact. After a failed draw
        // only Impact_71 has been asked.
        if (success)
            stop ??= Impact_71_Epm.Instance.Execute(Defences.None, use.Target, use.Row) ?? Resistance(use);
        // A failed or stopped impact still shows its hit, followed by what stopped it. If the draw
        // failed and nothing stopped it, stop is null and adds nothing.
        return success && stop == null ? ApplyToEnemy(use) : ShowHit(use) + stop;
    }

    protected override Action? skillEffectFriend(ImpactUse use)
    {
        // Unlike on enemies, a failed draw asks for no resistance at all, and Impact_71 has no say
        // here.
        var success = Succeeds(use, BattleRandomType.IS_SUCCESS_SKILL_EFFECT_FRIEND_ITEM);
        var stop = success ? Resistance(use) : null;
        return success && stop == null ? ApplyToFriend(use) : ShowHit(use) + stop;
    }

    /// <summary>
    /// Only a row without a buff group recolours the board, by the target's relation; the same type
    /// with a buff group takes the base path.
    /// </summary>
    protected override Action? ApplyToFriend(ImpactUse use) =>
        use.Row is { type: ImpactType.RANDOM_MATCHITEM_COLOR, buffGroup: 0 }
            ? ShowOnBoard(use, CurrentBattle.Driver.RandomMatchItemColor(use.Target.relation))
            : base.ApplyToFriend(use);

    protected override void Complete()
    {
        ShowGhosts();
        ShowTaunts();
        skillComplete();
    }

    static Action? Resistance(ImpactUse use) => Impact_87.Instance.Execute(Defences.None, use.Target, use.Row);

    bool Succeeds(ImpactUse use, BattleRandomClass reason) =>
        BattleUtils.isSucces(use.Row.successRate, reason, mine.sn, mine.position, confSkill.sn, use.Row.sn, use.Kind, use.Position);
}
