/*
 * Applies the impacts on the caster's own side, which RunImpacts starts only when those on
 * opponents are done. That order lets ReceiveDamage heal from the damage list and take the
 * rebounds that the enemy side has gathered. skillEffectFriend draws for success, asks what may
 * stop the impact and queues the show itself instead of returning it.
 */
using static ImpactType;

// An impact on the caster's own side. It can't miss, and no element wards it off.
public partial class HeroBattleSkill
{
    /// <summary>Seconds after which a life steal's heals have been shown.</summary>
    const float AfterLifeSteal = 0.6f;

    void skillEffectFriend(ImpactUse use)
    {
        var row = use.Row;
        var t = use.Target;
        var success = BattleUtils.isSucces(row.successRate, BattleRandomType.IS_SUCCESS_SKILL_EFFECT_FRIEND, Details(use));
        var stop = Impact_95.Instance.Execute(Defences.None, 0, t, row);
        if (success)
        {
            // Asked only after a successful draw, and each only if the ones before it gave no
            // answer.
            stop ??= Impact_99.Instance.Execute(Defences.None, 0, t, row)
                ?? Impact_87.Instance.Execute(Defences.None, t, row)
                ?? Impact_101.Instance.Execute(Defences.None, 0, t, row);
        }
        // A failed or stopped impact still shows its hit effect, followed by whatever stopped it.
        Queue(use, AfterDelay(use, success && stop == null ? ApplyToFriend(use) : (() => SkillEffects.Hit(row, t)) + stop));
    }

    Action? ApplyToFriend(ImpactUse use)
    {
        var row = use.Row;
        var t = use.Target;
        var none = Defences.None;
        // Damage is tested first, so it wins over the type. The buff test likewise hides the types
        // below it for rows whose group is a buff type.
        return row.type switch
        {
            _ when row.DealsDamage => HurtFriend(use),
            RECOVER => Heal(t, row),
            POWER => ImpactPower.Instance.Execute(none, t, row, level),
            CLEAR_BUFF => ImpactClearBuff.Instance.Execute(none, t, row),
            CLEAR_DEBUFF or TALENTS_Resist_74 => ImpactClearDebuff.Instance.Execute(none, t, row),
            REVIVE => BattleUtils.IsCanRevive(t) ? Revive(t, row) : null,
            RESET_MATCH => CurrentBattle.Driver.ResetMatch3() + (() => SkillEffects.Hit(row, t)),
            DAMAGE_RECEIVE => ReceiveDamage(t, row, takesRebounds: true),
            DAMAGE_RECEIVE_NEW => ReceiveDamage(t, row, takesRebounds: t == mine),
            SUMMON_MINION or TALENTS_Companion_72 => Impact_49.Instance.Execute(t, row, mine),
            _ when BattleUtils.isBuffType(row.buffGroup) => ImpactAddBuff.Instance.Execute(none, t, row, level, mine, confSkill.sn),
            CLEAR_BUFF_DEBUFF => ImpactClearBuffDebuff.Instance.Execute(none, t, row),
            ADD_POWER_KILL => Impact_92.Instance.Execute(targets, OldMinionNum, row, mine),
            ADD_MINION => Impact_113.Instance.Execute(t, row, mine),
            CLEAR_ALL_DEBUFF => ImpactClearDebuffAll.Instance.Execute(none, t, row),
            CLEAR_BUFF_WITH_GROUP => ImpactClearBuffGroup.Instance.Execute(none, t, row),
            SKILL_CONSUME_HP => Impact_130.Instance.Execute(t, row, mine),
            KILL_UNIT_GET_MANA => Impact_133.Instance.Execute(targets, KillHumanNum, KillMinionNum, t, row),
            RECOVER_PRO => Impact_135.Instance.Execute(t, row, level),
            SUMMON_MINION_RATE => Impact_148.Instance.Execute(t, row, level, mine),
            CLEAR_MINION_SN => Impact_153.Instance.Execute(none, t, row),
            _ => null,
        };
    }

    /// <summary>The bare formula: nothing is shared, sent back or stolen.</summary>
    Action HurtFriend(ImpactUse use)
    {
        var t = use.Target;
        // Takes PercentOf alone, without the bonuses for health and minions that SkillDamage adds,
        // and an element bonus of 0.
        var damage =
            commonAttack ? CommonDamage(use)
            : use.Row.type == DAMAGE_PERCENT ? BattleUtils.RateSkillHurt(t.hp, use.Row.Rate(level))
            : FormulaDamage(use, PercentOf(use.Row, t), 0);
        // A life steal heals nobody here, but its draw counts.
        if (commonAttack)
            BattleUtils.GetNormalAttackReceive(mine, t, Pvp, 1, 0);
        return Hurt(use, ref damage);
    }

    /// <summary>He is healed by each damage that the cast has dealt, and only then takes the rebounds.</summary>
    Action ReceiveDamage(BattleHuman t, ConfImpact row, bool takesRebounds)
    {
        Action show = () => SkillEffects.Hit(row, t);
        // The condition is checked once, before the first heal. The list isn't emptied, so each
        // friend who receives is healed by all of it: entries of 100 and 50 ask for two heals, not
        // one of 150.
        foreach (var amount in t.hp > 0 && t.IsCanRecoverHp() ? damageList : [])
        {
            show += t.recover(amount, out var healed);
            show += () => t.Show.skillRecover(healed, row.delayTime);
        }
        // The numbers are discarded because Rebound has already had them shown. For
        // DAMAGE_RECEIVE_NEW only the caster pays.
        foreach (var rebound in takesRebounds ? reboundHurtRateList : [])
            t.hurt(rebound, out _, out _);
        // Health has already dropped by now; the delay keeps the bar from showing it before the
        // heals have been seen.
        return show + (() => CurrentBattle.Scheduler.After(AfterLifeSteal, ShowRebounds));

        void ShowRebounds()
        {
            t.Show.RefreshHp();
            t.HurtMovie();
        }
    }
}
