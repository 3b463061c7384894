using static ImpactType;

/// <summary>An impact that lasts: one buff or debuff on one fighter.</summary>
public class BattleBuff
{
    public readonly ConfImpact conf;
    public readonly int level;

    /// <summary>The caster; null for the buffs of items, levels, families and blessings.</summary>
    public readonly BattleHuman? StartHuman;

    /// <summary>The holder.</summary>
    public BattleHuman? TargetHuman;

    public int remainRound;

    /// <summary>The rounds that it has lasted.</summary>
    public int RunRound;

    /// <summary>With 2 or more it acts only in every such round.</summary>
    public int MaxResistSkillRound;

    public int BuffResistSkill;

    readonly int _skillId;
    int attackNum;
    int attackedNum;

    public BattleBuff(ConfImpact conf, int level, BattleHuman? caster, BattleHuman? holder, int skillId)
    {
        this.conf = conf;
        this.level = level;
        StartHuman = caster;
        TargetHuman = holder;
        _skillId = skillId;
        IsEnemy = caster is { IsEnemy: true };
        remainRound = conf.buffTime;
        // It begins when the heroes' turn is over, and their foes gather power in that turn.
        if (conf.type == ImpactType.TALENTS_Delay_79 && !IsEnemy)
            remainRound++;
        MaxResistSkillRound = conf.buffPer > 1 ? conf.buffPer : 0;
        InitAddValue();
    }

    /// <summary>An enemy has cast it, so it ages when the heroes' turn ends; all others age when the enemies' does.</summary>
    public bool IsEnemy { get; }

    /// <summary>Its stacks.</summary>
    public int AddNumber { get; set; } = 1;

    /// <summary>A wound's damage.</summary>
    public int AddValue { get; set; }

    public int Num => conf.Num(level);

    public int Rate => conf.Rate(level);

    /// <summary>What the attacks, hits or rounds that it has counted add to its value.</summary>
    public int Growth => conf.data1 * (attackNum + attackedNum);

    /// <summary>Its icon carries the number of its stacks.</summary>
    public bool IsStacked => conf.buffAdd == BuffCounting.LimitedStacks;

    public bool IsPeriodic => MaxResistSkillRound > 1;

    public ConfImpact getConf() => conf;

    public int getLevel() => level;

    public int getType() => conf.type;

    public int getBuffGroup() => conf.buffGroup;

    public string getIcon() => conf.buffIcon;

    public int GetSkillId() => _skillId;

    public int GetAttackNum() => attackNum;

    public int GetAttackedNum() => attackedNum;

    /// <summary>The caster's attack as it is now.</summary>
    public int GetStartAtk() => StartHuman?.getAtk() ?? 0;

    public void InitBuffSkillData(int skillId, int maxRound)
    {
        BuffResistSkill = skillId;
        MaxResistSkillRound = maxRound;
    }

    public void AddAttackNum()
    {
        if (conf.buffAdd == BuffCounting.Attacks)
            attackNum++;
    }

    public void AddAttackedNum()
    {
        if (conf.buffAdd is BuffCounting.Hits or BuffCounting.Rounds && attackedNum < conf.data2)
            attackedNum++;
    }

    /// <summary>It replaces a buff of its own row and takes over what that one had gathered.</summary>
    public void Inherit(BattleBuff old)
    {
        if (conf.buffAdd == BuffCounting.Stacks)
            AddNumber += old.AddNumber;
        else if (conf.buffAdd == BuffCounting.LimitedStacks)
            AddNumber = old.AddNumber < conf.data1 ? AddNumber + old.AddNumber : conf.data1;
        else if (conf.buffAdd == BuffCounting.Values)
            AddValue += old.AddValue;
    }

    public void reduceRound()
    {
        remainRound--;
        RunRound++;
    }

    public bool isExpired() => remainRound < 1;

    /// <summary>The rounds left, as the player is told them.</summary>
    public int GetRound() => Math.Min(conf.buffTime, remainRound);

    public void SetRound(int value) => remainRound = value;

    public void ResetRound() => remainRound = conf.buffTime;

    /// <summary>Its period has just come round.</summary>
    public bool isExpiredResist() => MaxResistSkillRound > 0 && RunRound > 0 && RunRound % MaxResistSkillRound == 0;

    /// <summary>The rounds until its period comes round.</summary>
    public int GetResistSkillRound() => MaxResistSkillRound > 0 ? MaxResistSkillRound - RunRound % MaxResistSkillRound : 0;

    /// <summary>A summoning buff calls its holder's minions.</summary>
    public void RunSkillRoundSkill()
    {
        if (TargetHuman is not { } holder)
            return;
        if (conf.type == SUMMON_MINION_RESIST)
            EventHelper.Instance.Do(Impact_49.Instance.Execute(holder, conf, holder));
        else if (conf.type == SUMMON_MINION_FOUR)
            EventHelper.Instance.Do(Impact_148.Instance.Execute(holder, conf, level, holder));
    }

    /// <summary>For the buff that draws attack from its holder's other buffs: how many there are.</summary>
    public int GetBuffsNum() => conf.type == BUFFS_ADD_ATK ? TargetHuman?.buffs.Count(static buff => buff.conf.CountsAsBoon) ?? 0 : 0;

    /// <summary>The damage that it deals to its holder each round; null if it is no such buff.</summary>
    public int? RoundDamage(BattleHuman holder) =>
        conf.type switch
        {
            LAST_HURT => ShareOfAttack(100),
            LAST_HURT_PLUS => ShareOfAttack(1000),
            LAST_HURT_ADD => ShareOfAttack(100) - (AddNumber < 2 ? 0 : Math.Max(conf.data1 * (AddNumber - 1), conf.data2)),
            LAST_HURT_ADD_RATE => StackedDamage(),
            TALENTS_Wound_70 => AddValue,
            >= EXTRA_LASTHURT_1 and <= EXTRA_LASTHURT_5 => Against(holder, ShareOfAttack(100)),
            >= EXTRA_LASTHURT_1_PLUS and <= EXTRA_LASTHURT_5_PLUS => Against(holder, ShareOfAttack(1000)),
            DAMAGE_PERCENT_MAX => (int)(Math.Max(Rate, 0) * holder.getMaxHp() / 100f) - Num,
            _ => null,
        };

    /// <summary>Its line in the tip of a fighter.</summary>
    public string GetDesc(BattleHuman target) => TextOf(conf.buffTip, ToldValue(target));

    public int ToldValue(BattleHuman target)
    {
        switch (conf.type)
        {
            case TALENTS_Wound_70:
                return Math.Abs(AddValue);
            case LAST_HURT_ADD_RATE:
                return StackedDamage();
            case ADD_BUFF_LAYER:
                return Num + AddNumber * Rate;
            case REFLECT_RATE_BUFF:
                return Rate * (TargetHuman ?? target).confStar;
        }
        var scale = conf.type switch
        {
            LAST_HURT => GetStartAtk() / 100f,
            >= LAST_HURT_PLUS and <= EXTRA_LASTHURT_5_PLUS => GetStartAtk() / 1000f,
            _ => 1,
        };
        if (conf.buffAdd == BuffCounting.None)
            return Math.Abs(Against(target, (int)(scale * Rate) - Num));
        return Math.Abs(conf.Num(1) != 0 ? Num + Growth : (int)(scale * Rate + Growth));
    }

    void InitAddValue()
    {
        if (conf.type == TALENTS_Wound_70 && TargetHuman != null)
            AddValue = (int)(Math.Max(Rate, 0) * TargetHuman.LastHurtDamage / 100f) - Num;
    }

    /// <summary>The table writes a fixed damage as a negative number.</summary>
    int ShareOfAttack(float whole) => (int)(Math.Max(Rate, 0) * GetStartAtk() / whole) - Num;

    int StackedDamage() => (int)(Math.Min(Rate + conf.data1 * (AddNumber - 1), conf.data2) * GetStartAtk() * 0.001f) + Num;

    /// <summary>Raises a damage if the buff is made for the holder's element.</summary>
    int Against(BattleHuman holder, int damage)
    {
        if (BattleUtils.GetElementExtraLastHurt(conf, holder.relation) is > 0 and var percent)
            return damage * (percent + 100) / 100;
        if (BattleUtils.GetElementExtraLastHurtPlus(conf, holder.relation) is > 0 and var perMille)
            return damage * (perMille + 1000) / 1000;
        return damage;
    }
}
