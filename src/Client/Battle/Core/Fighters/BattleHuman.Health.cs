// Damage and healing.
public abstract partial class BattleHuman
{
    public long hp;
    public int shieldHp;

    /// <summary>The maximum that he entered the battle with.</summary>
    public long maxHp;

    /// <summary>Hurt in this turn.</summary>
    public bool IsAttcked;

    /// <summary>Struck since his artifact last tried to cleanse him.</summary>
    public bool IsNormalAttcked;

    /// <summary>0 until the maximum is cut.</summary>
    long curMaxHp;

    /// <summary>The last damage, before minions and shield took their share.</summary>
    public int LastHurtDamage { get; private set; }

    /// <summary>He has fallen below his realm's threshold, and its skill is due.</summary>
    public bool IsTriggerActiveSkill2 { get; set; }

    /// <summary>He has risen to his realm's threshold again, and its buffs are due to go.</summary>
    public bool IsTriggerActiveSkill2Clear { get; set; }

    public long getHp() => hp;

    public int getShieldHp() => shieldHp;

    public long getMaxHp() => curMaxHp != 0 ? curMaxHp : maxHp;

    public long GetCurMaxHp() => getMaxHp();

    public long GetRealMaxHp() => maxHp;

    public void SetCurMaxHp(long value) => curMaxHp = value;

    public void SetCurHp(long value) => hp = value;

    public float GetCurPerHp() => hp / (float)getMaxHp();

    /// <summary>His minions take the damage first, then his shield, then he. He may be left at 0, but nobody dies here.</summary>
    /// <param name="realDamage">What got past the minions.</param>
    /// <param name="playAnimDamage">The number to show.</param>
    public void hurt(int damage, out int realDamage, out int playAnimDamage)
    {
        if (GetGodFather() is { } owner)
        {
            owner.hurt(damage, out realDamage, out playAnimDamage);
            return;
        }
        playAnimDamage = damage;
        realDamage = 0;
        if (damage < 1 || IsReviveGhost)
            return;
        // Only the fatal blow gives a chance to be saved, not those that land after it.
        var wasDead = hp <= 0;
        LastHurtDamage = playAnimDamage = Impact_107.Instance.Execute(this, damage);
        realDamage = MinionHurt(playAnimDamage);
        HurtOnly(ShieldHurt(realDamage));
        AddHurtBuffNum();
        IsAttcked = true;
        if (!wasDead)
            TalentCallBack75 = TryToRevive() ?? TalentCallBack75;
        Log(BattleLogType.Hurt, realDamage, (int)hp);
        BattleTrace.Info($"受到伤害; monser:{IsEnemy}, hp:{hp}, maxHp:{maxHp}, damage:{realDamage}, confId:{confSn}");
    }

    /// <summary>Returns what the shield lets pass.</summary>
    public int ShieldHurt(int damage)
    {
        var absorbed = Math.Min(damage, shieldHp);
        shieldHp -= absorbed;
        return damage - absorbed;
    }

    public void HurtOnly(int damage)
    {
        var oldHp = (int)hp;
        hp = Math.Max(hp - damage, 0);
        if (_activeSkillType == RealmKind.WhenLow && !IsTriggerActiveSkill2)
            IsTriggerActiveSkill2 = CurrentBattle.Model.IsCanUseRealMHpSkill(this, oldHp);
    }

    /// <summary>Heals by what a thief leaves of the value; the action shows the thief's share.</summary>
    public Action? recover(int value, out int realAddHp)
    {
        var showTheft = Impact_47.Instance.Execute(this, value, out realAddHp);
        recoverNoMivie(realAddHp);
        return showTheft;
    }

    /// <summary>As <see cref="recover"/>; what exceeds the maximum becomes shield, up to a percentage of the maximum.</summary>
    public Action? recoverPro(int value, int maxShieldRate, out int realAddHp, out int shieldAddHp)
    {
        var showTheft = Impact_47.Instance.Execute(this, value, out realAddHp);
        shieldAddHp = Math.Max(realAddHp + (int)hp - (int)getMaxHp(), 0);
        realAddHp -= shieldAddHp;
        shieldHp += shieldAddHp;
        if (shieldHp / (float)getMaxHp() * 100 > maxShieldRate)
            shieldHp = (int)(getMaxHp() * maxShieldRate / 100f);
        recoverNoMivie(realAddHp);
        return showTheft;
    }

    /// <summary>Whether he can be healed at all is the caller's question.</summary>
    public void recoverNoMivie(int value)
    {
        var oldHp = (int)hp;
        hp = Math.Min(hp + value, getMaxHp());
        BattleUtils.ResetBuffRound_65(this);
        BattleUtils.ResetBuffRound_89(this);
        if (_activeSkillType == RealmKind.WhenLow && !IsTriggerActiveSkill2Clear)
            IsTriggerActiveSkill2Clear = CurrentBattle.Model.IsCanClearRealMHpBuff(this, oldHp);
        Log(BattleLogType.Recover, value, (int)hp);
        BattleTrace.Info($"受到治疗; monser:{IsEnemy}, hp:{hp}, maxHp:{maxHp}, value:{value}, confId:{confSn}");
    }

    Action? TryToRevive() =>
        Impact_86.Instance.Execute(this)
        ?? Impact_75_Epm.Instance.Execute(this)
        ?? Impact_75.Instance.Execute(this)
        ?? Impact_75_Epm_new.Instance.Execute(this)
        ?? Impact_75_new.Instance.Execute(this);
}
