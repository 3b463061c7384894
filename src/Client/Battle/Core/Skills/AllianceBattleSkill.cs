/// <summary>
/// The skill of a war, a level, a family or a blessing. Nothing is drawn for its success. Unless it is played in the tick of its cast,
/// the fighters simply show what it has done.
/// </summary>
/// <param name="isEnemy">It acts for the enemies, so that the heroes are its opponents.</param>
public class AllianceBattleSkill(ConfSkill confSkill, Action? completeCallBack, bool isEnemy, int level)
    : CasterlessSkill(confSkill, level, completeCallBack)
{
    bool wasPlayed;

    /// <summary>A mixed board stands still until this has run.</summary>
    Action? releaseBoard;

    /// <param name="selectedTarget">Who stands for the caster: the member of a family.</param>
    public AllianceBattleSkill doEffect(BattleHuman? selectedTarget)
    {
        GatherFriends(isEnemy);
        targets.AddRange(Sides.Living(!isEnemy));
        BattleServerModel.Instance.SetBattleResultLog(BattleLogType.NewSkillLog, -1, -1, isEnemy ? 1 : 2, confSkill.sn, level);
        if (CurrentBattle.View != null)
            NotificationManager.Instance.Notify(ApplicationCMD.SHOW_BATTLE_ALLIANCE_SKILL_NAME, confSkill.name);
        CurrentBattle.Scheduler.AfterTicks(1, CatchUp);
        Run(selectedTarget);
        return this;
    }

    public override void playEffect()
    {
        wasPlayed = true;
        base.playEffect();
    }

    protected override Action? skillEffectEnemy(ImpactUse use)
    {
        var t = use.Target;
        var stop = Impact_71.Instance.Execute(Defences.None, t, use.Row) ?? Impact_71_Epm.Instance.Execute(Defences.None, t, use.Row);
        if (t.GetIsGhost_Skill_logic())
            stop += () => t.Show.Word(BattleConstants.BATTLE_TEXT_PROTECT);
        return stop == null ? ApplyToEnemy(use) : ShowHit(use) + stop;
    }

    protected override Action? skillEffectFriend(ImpactUse use) => ApplyToFriend(use);

    protected override int DamageOf(ImpactUse use) =>
        use.Row.type == ImpactType.DAMAGE_PERCENT
            ? Math.Max(BattleUtils.RateSkillHurt(use.Target.hp, use.Row.Rate(level)), use.Row.data1)
            : base.DamageOf(use);

    protected override Action ShowOnBoard(ImpactUse use, Action? showBoard)
    {
        releaseBoard += showBoard;
        return base.ShowOnBoard(use, showBoard);
    }

    protected override void Complete()
    {
        if (!wasPlayed)
            releaseBoard?.Invoke();
        ShowGhosts();
        ShowRealmSkills();
        skillComplete();
    }

    void CatchUp()
    {
        if (wasPlayed)
            return;
        foreach (var fighter in friends.Concat(targets))
            fighter.CatchUp();
    }
}
