using static ImpactType;

// Buffs act when their holder's turn ends, and age when the turn of their caster's opponents ends.
public abstract partial class BattleHuman
{
    const string BuffExpired = "buff超时清理";
    const float BuffHurtDelay = 0.16f;
    const int BuffHealDelay = 20;

    /// <summary>His turn ends: his minions' skills, then his buffs.</summary>
    public void CountBuffEffect()
    {
        MinionBuffEffect();
        var hasHurt = false;
        for (var i = 0; i < buffs.Count; i++)
        {
            if (!buffs[i].IsPeriodic)
                hasHurt |= buffEffect(buffs[i]);
        }
        BuffEffectCheckDead(hasHurt);
    }

    /// <summary>Ages the buffs that the heroes have cast, or with false the enemies'.</summary>
    public void countBuff(bool AtkHuman)
    {
        var hasLost = false;
        for (var i = 0; i < buffs.Count; i++)
        {
            var buff = buffs[i];
            if (buff.IsEnemy == AtkHuman || buff.conf.type == STEAL_MANA)
                continue;
            buff.reduceRound();
            if (buff.isExpired())
            {
                Remove(buff, BuffExpired);
                hasLost = true;
                i--;
            }
            else if (buff.IsPeriodic && buff.isExpiredResist())
            {
                CountBuffEffect_1(buff);
            }
        }
        foreach (var buff in _roundAddRateBuffs)
        {
            if (buff.IsEnemy != AtkHuman)
                buff.AddAttackedNum();
        }
        if (IsbuffsResistRoundSkill > 0 && IsEnemy != AtkHuman)
            AgeResistBuffs();
        if (hasLost)
            refreshBuffUI();
    }

    /// <summary>Ages the buff that steals his power, which must outlast the round's other gains.</summary>
    public void CountBuff_Later(bool AtkHuman)
    {
        if (StealBuff is not { } buff || buff.IsEnemy == AtkHuman)
            return;
        buff.reduceRound();
        Impact_105.Instance.DeadDelete(buff);
        if (!buff.isExpired())
            return;
        Remove(buff, BuffExpired);
        refreshBuffUI();
    }

    /// <summary>Ages what forbids the revival of the dead. They hold nothing else that ages.</summary>
    public void CountBuff_Dead(bool AtkHuman)
    {
        if (FirstBuff(REVIVE_NO_EFFECT) is not { } buff || buff.IsEnemy == AtkHuman)
            return;
        buff.reduceRound();
        if (!buff.isExpired())
            return;
        Remove(buff, BuffExpired);
        refreshBuffUI();
    }

    /// <summary>What one buff does in one round; true if it is one that hurts.</summary>
    public bool buffEffect(BattleBuff b)
    {
        if (b.RoundDamage(this) is { } damage)
        {
            hurt(BattleUtils.GetDamageModifyValue(this, damage), out var realDamage, out var shownDamage);
            CurrentBattle.Scheduler.SetTimeOut(BuffHurtDelay, () => Show.buffHurt(realDamage, shownDamage, b.conf));
            return true;
        }
        if (b.conf.type == LAST_POWER)
        {
            ImpactPower.ShowChange(this, ImpactPower.Instance.LogicFun(this, b.Num + Math.Max(b.Rate, 0) * maxPower / 100f));
        }
        else if (b.conf.type == LAST_RECOVER && hp > 0)
        {
            var showTheft = recover(BattleUtils.getCureMax(this, b.conf, b.level), out var healed);
            showTheft?.Invoke();
            Show.skillRecover(healed, BuffHealDelay, b.getIcon());
        }
        else if (b.conf.type == SUMMON_MINION_FOUR)
        {
            b.RunSkillRoundSkill();
        }
        return false;
    }

    void AgeResistBuffs()
    {
        foreach (var buff in buffsResist)
        {
            buff.reduceRound();
            if (buff.isExpiredResist())
                buff.RunSkillRoundSkill();
        }
    }

    /// <summary>A buff that acts only every few rounds is due.</summary>
    void CountBuffEffect_1(BattleBuff buff) => BuffEffectCheckDead(buffEffect(buff));

    /// <summary>His buffs have acted: he may have died, or crossed his realm's threshold.</summary>
    void BuffEffectCheckDead(bool isHurtBuff)
    {
        var model = CurrentBattle.Driver.battleInfo;
        if (!isHurtBuff)
        {
            if (model != null && model.ClearRealmBuff_ReveiveHp(this))
                model.RefreshBuffUI();
            return;
        }
        HurtMovie(hpZeroOneAction: KillNoMovie);
        IsNormalAttcked = true;
        model?.UseSkill_HurtHp(this)?.playEffect();
        if (hp != 0 || !IsTriggerActiveSkill3)
            return;
        IsTriggerActiveSkill3 = false;
        model?.ActiveSkillAttack(this, null)?.playEffect();
        kill();
    }
}
