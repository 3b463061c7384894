/*
 * Decides whether an impact that has hit takes hold on an opponent. Strike calls skillEffectEnemy
 * with the dodge already decided; it draws for success, fixes the pass type and defences on the
 * ImpactUse, and asks the defences in turn. If nothing stops the impact, it goes to Damage or to
 * ApplyToEnemy, and the Action that comes back is queued by Strike. The two jump helpers at the
 * end share SkillExtroAddTime, so that a later impact can wait for the last jump of an earlier
 * one.
 */
using static ImpactType;

// An impact that has hit an opponent: what may still stop it, and what it does if nothing has. The checks draw, so their order counts.
public partial class HeroBattleSkill
{
    Action? skillEffectEnemy(ImpactUse use, bool isDodge)
    {
        var row = use.Row;
        var t = use.Target;
        var success = BattleUtils.isSucces(row.successRate, BattleRandomType.IS_SUCCESS_SKILL_EFFECT_ENEMY, Details(use));
        // Must come before Defences.Of, which takes the pass type set here.
        use.ShowPierce = Impact_76.Pierce(mine, t, row, out use.PassType);
        use.Defences = Defences.Of(t, mine.relation, use.PassType, commonAttack);

        // These are asked even if the impact has failed already.
        var stop = Impact_95.Instance.Execute(use.Defences, use.PassType, t, row);
        if (stop == null && success)
            stop = Impact_99.Instance.Execute(use.Defences, use.PassType, t, row);
        // Asked after the checks above but shown before them. Any Action in stop, from whichever
        // check, means that the impact is stopped.
        stop = DefendingTalents(use) + stop;

        if (isDodge)
            stop += Dodge(t);
        else if (success && stop == null)
            stop = LastDefences(use);
        // The dodge is tested by itself because Dodge returns null from the second impact on,
        // which would leave stop empty.
        if (isDodge || !success || stop != null)
            return (() => SkillEffects.OnOwnerOrTarget(row, t, mine)) + stop;
        return row.DealsDamage ? Damage(use) : ApplyToEnemy(use);
    }

    /// <summary>
    /// Joined with + and not ??, so one talent that answers doesn't keep the others from being
    /// asked.
    /// </summary>
    Action? DefendingTalents(ImpactUse use) =>
        (commonAttack ? null : Impact_71.Instance.Execute(use.Defences, use.Target, use.Row))
        + Impact_74.Instance.Execute(use.Defences, use.Target, use.Row)
        + (CanBeEvaded(use) ? Impact_77.Instance.Execute(use.Defences, use.Target) : null);

    /// <summary>The first that stops the impact is the last to be asked.</summary>
    Action? LastDefences(ImpactUse use)
    {
        var row = use.Row;
        var t = use.Target;
        if (CanBeEvaded(use) && BattleUtils.IsDodged_New_New(t, mine, confSkill.sn))
            return t.Show.Dodged;
        // Here ?? ends the chain at the first answer, and the later checks are neither asked nor
        // do they draw.
        return (mine.IsMinion ? Impact_109.Instance.Execute(use.Defences, t, row) : null)
            ?? Impact_87.Instance.Execute(use.Defences, t, row)
            ?? Impact_101.Instance.Execute(use.Defences, use.PassType, t, row)
            ?? (commonAttack ? null : Impact_71_Epm.Instance.Execute(use.Defences, t, row))
            ?? Impact_74_Epm.Instance.Execute(use.Defences, t, row)
            ?? (CanBeEvaded(use) ? Impact_77_Epm.Instance.Execute(use.Defences, t) : null)
            ?? (t.GetIsGhost_Skill_logic() ? () => t.Show.Word(BattleConstants.BATTLE_TEXT_PROTECT) : null);
    }

    /// <summary>
    /// Limits only Impact_77, its Epm form and IsDodged_New_New. The dodge that Strike decides can
    /// also spare a target a normal attack.
    /// </summary>
    bool CanBeEvaded(ImpactUse use) => !commonAttack && use.Row.DealsDamage;

    /// <summary>Shown once a cast. A dodge buff may leave a minion in its holder's place.</summary>
    Action? Dodge(BattleHuman t)
    {
        // The set is emptied only by ForgetTargets, so of three impacts on one dodging target the
        // first alone gets an Action.
        if (!DodgeActionList.Add(t))
            return null;
        Action word = t.Show.Dodged;
        return BattleUtils.GetDodgeBuff(t) is { } buff ? t.DodgeDamage + word + Impact_49.Instance.Execute(t, buff.conf, t) : word;
    }

    Action? ApplyToEnemy(ImpactUse use)
    {
        var row = use.Row;
        var t = use.Target;
        var defences = use.Defences;
        // The buff test stands in the middle on purpose of order: the five types above it ignore
        // their buffGroup, while those below are reached only if the group is no buff type. An
        // unlisted type does nothing.
        return row.type switch
        {
            RECOVER => Heal(t, row),
            POWER => ImpactPower.Instance.Execute(defences, t, row, level),
            CLEAR_BUFF => ImpactClearBuff.Instance.Execute(defences, t, row),
            CLEAR_DEBUFF => ImpactClearDebuff.Instance.Execute(defences, t, row),
            REVIVE => Revive(t, row),
            _ when BattleUtils.isBuffType(row.buffGroup) => AddBuff(use),
            ADD_ATTACK_ROUND => ImpactAddAttackRound.Instance.Execute(defences, t, row, level),
            CLEAR_BUFF_DEBUFF => ClearAndCount(use),
            GET_TARGET_BUFFS => Impact_97.Instance.Execute(defences, t, row, use.IsLast),
            RANDOM_ENEMY_POS => Impact_98.Instance.Execute(defences, t, row),
            HIT_RANDOM_HAVE_MINION => ClearMinions(use),
            CLEAR_ALL_DEBUFF => ImpactClearDebuffAll.Instance.Execute(defences, t, row),
            CLEAR_BUFF_WITH_GROUP => ImpactClearBuffGroup.Instance.Execute(defences, t, row),
            CLEAR_RANDOM_BUFF => ImpactClearRandomBuff_151.Instance.Execute(defences, t, row),
            CLEAR_MINION_SN => Impact_153.Instance.Execute(defences, t, row),
            STEAL_RANDOM_BUFF => Impact_158.Instance.Execute(defences, t, row, mine),
            CLEAR_RANDOM_MINION => Impact_159.Instance.Execute(defences, t, row),
            CHANGE_MAX_HP => Impact_160.Instance.Execute(defences, t, row, level),
            GIVE_ENEMY_DEBUFF => Impact_167.Instance.Execute(defences, t, row, use.IsLast),
            _ => null,
        };
    }

    /// <summary>
    /// With 2000 maximum health, rate 30 and number 50 he is to return with 50 + 600 = 650.
    /// </summary>
    Action Revive(BattleHuman t, ConfImpact row) => Revive(t, row, row.Num(level) + t.getMaxHp() * row.Rate(level) / 100);

    Action? AddBuff(ImpactUse use)
    {
        if (use.Kind == SelectTargetType.RANDOM_HIT_ADDBUFF)
            ShowAfterJumps(use);
        return ImpactAddBuff.Instance.Execute(use.Defences, use.Target, use.Row, level, mine, confSkill.sn);
    }

    Action ClearAndCount(ImpactUse use)
    {
        // Counted before the clearing below, which would leave nothing to count. It adds to the
        // friends' count from TakeStock and raises the percentage of a later CLEAR_BUFF_HURT.
        if (IsHaveImpact88 && !use.Defences.Block)
            ClearBuffNum += use.Target.GetBuffAndDebuffCount();
        return ImpactClearBuffDebuff.Instance.Execute(use.Defences, use.Target, use.Row);
    }

    Action ClearMinions(ImpactUse use)
    {
        if (use.Kind == SelectTargetType.RANDOM_HIT_HAVE_MINION)
            ShowAsJump(use, use.Row.data1);
        return Impact_100.Instance.Execute(use.Defences, use.Target, use.Row);
    }

    /// <summary>The impact jumps from target to target, and the cast waits for the last.</summary>
    void ShowAsJump(ImpactUse use, int gap)
    {
        // With a gap of 200 and four targets the delays are 0, 200, 400 and 600. The last sets
        // SkillExtroAddTime to 600 + AfterJumps, from which ShowAfterJumps gets back 600.
        use.Delay = gap * use.Position;
        if (use.IsLast)
            SkillExtroAddTime = use.Delay + AfterJumps;
    }

    /// <summary>The impact is shown when an earlier one has made its last jump.</summary>
    void ShowAfterJumps(ImpactUse use) => use.Delay = SkillExtroAddTime - AfterJumps;

    /// <summary>What explains a draw for one impact on one target.</summary>
    object[] Details(ImpactUse use) => [mine.confSn, mine.position, confSkill.sn, use.Row.sn, use.Kind, use.Position, false];
}
