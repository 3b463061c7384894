/*
 * Resolves a skill without a caster: Run applies the impacts on opponents, then those on friends,
 * and schedules Complete for when their show is over. Damage is dealt while Run executes, whereas
 * the Action returned for it only shows the result later. A subclass decides in skillEffectEnemy
 * and skillEffectFriend whether an impact takes hold, and can hand it to ApplyToEnemy or
 * ApplyToFriend to be carried out.
 */
using static ImpactType;

/// <summary>
/// A skill that no fighter casts. It can't miss, knows no element and only the simple impacts, and its damage is a fixed number.
/// </summary>
public abstract class CasterlessSkill : BattleSkill
{
    /// <summary>
    /// Passed from impact to impact: the first target of one on the enemy side is the starting
    /// point of the next, and the last of them also steers the choice of friends.
    /// </summary>
    BattleHuman? selected;

    protected CasterlessSkill(ConfSkill confSkill, int level, Action? completeCallBack)
    {
        this.confSkill = confSkill;
        this.level = level;
        this.completeCallBack = completeCallBack;
    }

    /// <summary>Milliseconds until its impacts have been shown.</summary>
    protected int Duration => maxDelayTime + confSkill.bulletTime;

    /// <summary>Applies an impact to a living opponent, unless he stops it.</summary>
    protected abstract Action? skillEffectEnemy(ImpactUse use);

    protected abstract Action? skillEffectFriend(ImpactUse use);

    protected abstract void Complete();

    /// <summary>The impacts on one side are about to be applied.</summary>
    protected virtual void Begin(bool onEnemies, BattleHuman? selectedTarget) { }

    protected void Run(BattleHuman? selectedTarget)
    {
        selected = selectedTarget;
        var set = ImpactSet.Of(confSkill, 1);
        if (set.EnemyKinds.Length > 0)
            RunOnEnemies(set);
        if (set.FriendKinds.Length > 0)
            RunOnFriends(set);
        CurrentBattle.Driver.CheckHunmanKill();
        CurrentBattle.Driver.CheckRealmSkill(effects_realm);
        // The scheduler takes seconds and the sum is in milliseconds: a Duration of 1500 without a
        // dead enemy gives 1.5. The death pause is added once, however many have fallen.
        CurrentBattle.Scheduler.After((Duration + (haveDeadEnemy ? DeathPause : 0)) / 1000f, Complete);
    }

    protected Action? ApplyToEnemy(ImpactUse use) =>
        use.Row.DealsDamage ? Damage(use)
        : use.Row is { buffGroup: 0, type: ADD_ATTACK_ROUND }
            ? ImpactAddAttackRound.Instance.Execute(Defences.None, use.Target, use.Row, level)
        // The board is mixed only when this is shown.
        : use.Row is { buffGroup: 0, type: RESET_MATCH } ? () => ShowOnBoard(use, CurrentBattle.Driver.ResetMatch3())()
        : ApplyToEither(use);

    /// <summary>
    /// HURT is dropped on friends. The board is mixed as soon as the impact is applied, and only
    /// the Action that comes back waits for the show.
    /// </summary>
    protected virtual Action? ApplyToFriend(ImpactUse use) =>
        use.Row switch
        {
            { type: HURT } => null,
            { type: RESET_MATCH, buffGroup: 0 } => ShowOnBoard(use, CurrentBattle.Driver.ResetMatch3()),
            _ => ApplyToEither(use),
        };

    protected virtual int DamageOf(ImpactUse use)
    {
        // Only the targets beside the main one of a near-half pick get the smaller factor. The
        // product is rounded down, so 12.9 deals 12.
        var isHalved = use is { Kind: SelectTargetType.SELECT_ENEMY_NEAR_HALF, IsMain: false };
        return (int)MathF.Floor((isHalved ? BattleConstants.SUB_HURT_FACT : BattleConstants.MAIN_HURT_FACT) * use.Row.Num(level));
    }

    protected virtual Action ShowOnBoard(ImpactUse use, Action? showBoard) => showBoard + ShowHit(use);

    protected static Action ShowHit(ImpactUse use) => () => SkillEffects.Hit(use.Row, use.Target);

    void RunOnEnemies(ImpactSet set)
    {
        Begin(onEnemies: true, selected);
        bulletImpact = BattleUtils.GetBulletImpact(set.EnemyImpacts);
        foreach (var (row, kind) in set.OnEnemies)
        {
            var chosen = BattleUtils.selectTargets(targets, selected, kind, row);
            // An impact that finds nobody leaves the former target in place for the next one.
            selected = chosen.FirstOrDefault() ?? selected;
            for (var i = 0; i < chosen.Count; i++)
            {
                var use = new ImpactUse(row, chosen[i], kind, i, chosen.Count);
                // Health is read at this target's turn, so one felled by an earlier impact is
                // still queued, but with no effect.
                QueueOnEnemy(use, use.Target.hp > 0 ? skillEffectEnemy(use) : null);
                haveDeadEnemy |= use.Target is BattleEnemy { hp: <= 0 };
            }
        }
    }

    void RunOnFriends(ImpactSet set)
    {
        Begin(onEnemies: false, selected);
        foreach (var (row, kind) in set.OnFriends)
        {
            // Health isn't tested here as it is for opponents, so the fallen can reach REVIVE,
            // which asks IsCanRevive.
            var chosen = SelectFriends(row, kind, selected);
            for (var i = 0; i < chosen.Count; i++)
            {
                var use = new ImpactUse(row, chosen[i], kind, i, chosen.Count);
                if (AfterDelay(use, skillEffectFriend(use)) is { } show)
                    effects.Add(show);
            }
        }
    }

    Action? ApplyToEither(ImpactUse use)
    {
        var row = use.Row;
        var t = use.Target;
        // The named types come before the buff test, so a RECOVER row heals whatever its
        // buffGroup. A revive with 2000 maximum health, rate 30 and number 50 asks for 2000 * 30 /
        // 100 + 50 = 650.
        return row.type switch
        {
            RECOVER => Heal(t, row),
            POWER => ImpactPower.Instance.Execute(Defences.None, t, row, level, byItem: Item != null),
            CLEAR_BUFF => ImpactClearBuff.Instance.Execute(Defences.None, t, row),
            CLEAR_DEBUFF => ImpactClearDebuff.Instance.Execute(Defences.None, t, row),
            REVIVE => BattleUtils.IsCanRevive(t) ? Revive(t, row, t.getMaxHp() * row.Rate(level) / 100f + row.Num(level)) : null,
            _ when BattleUtils.isBuffType(row.buffGroup) => ImpactAddBuff.Instance.Execute(Defences.None, t, row, level, null, 0),
            _ => null,
        };
    }

    Action Damage(ImpactUse use)
    {
        var t = use.Target;
        var damage = DamageOf(use);
        var extras = Item != null ? GhostWord(t) : null;
        // Sharing must come before hurt, because it changes the damage that this target takes.
        if (BattleUtils.hasShareBuff(t, 0))
            extras += Share(t, targets, ref damage);
        t.hurt(damage, out var realDamage, out var shownDamage);
        if (shownDamage > 0)
        {
            t.IsNormalAttcked = true;
            extras += Impact_102.Instance.Execute(t);
        }
        return ShowHit(use) + (() => t.Show.skillHurt(use.Row, shownDamage, realDamage, AwaitHit(t))) + extras;
    }
}
