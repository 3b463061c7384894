using static ImpactType;

// Questions to a fighter's buffs. A pass type holds the groups of defences that a blow pierces.
public static partial class BattleUtils
{
    /// <summary>No buff of the same group and a higher rank is in the way.</summary>
    public static bool IsCanAddBuff(BattleHuman h, ConfImpact confImpact) =>
        confImpact.buffGroup == 0
        || h.buffs.Find(buff => buff.conf.buffGroup == confImpact.buffGroup) is not { } held
        || confImpact.buffGroupOrder >= held.conf.buffGroupOrder;

    public static bool IsHaveDebuffAgainst(BattleHuman h) => h.FirstBuff(DEBUFF_AGAINST) != null;

    public static bool IsResistDebuff(BattleHuman t, BattleBuff battleBuff) => IsResistDebuff(t, battleBuff.conf);

    public static bool IsResistDebuff(BattleHuman t, ConfImpact impact)
    {
        foreach (var buff in t.buffsResist)
        {
            if (buff.conf.type == PROTECT_BUFF && buff.conf.Resists(impact))
                return true;
        }
        return false;
    }

    /// <summary>Shortens a new buff if its caster is cursed that way.</summary>
    public static void RefreshBuffRound(BattleBuff buff, BattleHuman h)
    {
        if (h.FirstBuff(BUFF_ROUND_ONE) != null)
            buff.SetRound(1);
    }

    /// <summary>A heal renews this loss of attack.</summary>
    public static void ResetBuffRound_65(BattleHuman h) => Renew(h, DE_ATK_BUFF);

    /// <summary>A heal renews this loss of defence.</summary>
    public static void ResetBuffRound_89(BattleHuman h) => Renew(h, DE_DEFEND_BUFF);

    public static bool IsCanRevive(BattleHuman b) => b.FirstBuff(REVIVE_NO_EFFECT) == null;

    public static bool IsHaveBuffWithGroup(BattleHuman human, int groupId) =>
        human.hp > 0 && human.buffs.Exists(buff => buff.conf.buffGroup == groupId);

    /// <summary>A row with a group is a buff, whatever its type.</summary>
    public static bool isBuffType(int buffGroup) => buffGroup != 0;

    public static bool IsElementProtectBuff(BattleHuman h, int elementType, int talentsPassType) =>
        FirstUnpierced(h.buffsHide, PROTECT__LIST[elementType - 1], talentsPassType) != null;

    /// <summary>The percent of a blow of this element that he returns; -1 for none.</summary>
    public static int GetElementCounterNum(BattleHuman h, int elementType, int talentsPassType) =>
        FirstUnpierced(h.buffsHide, PROTECT_COUNTER_LIST[elementType - 1], talentsPassType) is { Rate: > 0 } counter ? counter.Rate : -1;

    public static bool hasShareBuff(BattleHuman h, int talentsPassType) => FirstUnpierced(h.buffs, HURT_SHARE, talentsPassType) != null;

    /// <summary>Those who share a damage, whatever pierced the one it was meant for.</summary>
    public static List<BattleHuman> getHumanHaveShareBuff(IEnumerable<BattleHuman> hs) =>
        [.. hs.Where(static h => h.IsStanding && h.FirstBuff(HURT_SHARE) != null)];

    public static BattleBuff? GetDodgeBuff(BattleHuman h) => h.GetBuffWithType(DODGE_BUFF);

    public static BattleBuff? HasReviveBuff(BattleHuman h) => h.FirstBuff(REVIVE_BUFF);

    /// <summary>The percent that a buff adds to the blows of his cards.</summary>
    public static int GetMatchFactBuff(BattleHuman t) => t.GetBuffWithType(CHANGE_MATCH_ATK)?.Rate ?? 0;

    /// <summary>The percent of a special skill of this element that he sends back; -1 for none.</summary>
    public static int GetReflectBuffSkill(BattleHuman t, int elementType, int talentsPassType)
    {
        foreach (var buff in t.buffs)
        {
            var row = buff.conf;
            if (row.type is REFLECT_BUFF_SKILL or REFLECT_BUFF_SKILL_NEW && row.data1 == elementType && !row.IsPiercedBy(talentsPassType))
                return buff.Rate;
        }
        return -1;
    }

    /// <summary>What he sends back isn't limited by his own hit points.</summary>
    public static bool GetReflectBuffSkill_New(BattleHuman t, int elementType) =>
        t.buffs.Exists(buff => buff.conf.type == REFLECT_BUFF_SKILL_NEW && buff.conf.data1 == elementType);

    /// <summary>The percent of any damage that he sends back instead of taking it; -1 for none.</summary>
    public static int GetReflectBuffSkill_Damage(BattleHuman t, int talentsPassType) =>
        FirstUnpierced(t.buffs, REFLECT_RATE_BUFF, talentsPassType)?.Rate * t.confStar ?? -1;

    /// <summary>A rebound gives him power, more with each one of a round. True if it did.</summary>
    public static bool IsHaveBuff_ReflectGetMana(BattleHuman h)
    {
        if (h.FirstBuff(HURT_ADD_MANA)?.conf is not { } row)
            return false;
        var gain = row.data1 + h.RoundHitReflectNum * row.data2;
        if (gain < 1 || h.isFullPower() || h.FirstBuff(LIMIT_POWER) != null)
            return false;
        h.addPower(gain);
        h.RoundHitReflectNum++;
        return true;
    }

    static BattleBuff? FirstUnpierced(List<BattleBuff> buffs, int type, int passType)
    {
        foreach (var buff in buffs)
        {
            if (buff.conf.type == type && !buff.conf.IsPiercedBy(passType))
                return buff;
        }
        return null;
    }

    static void Renew(BattleHuman h, int type)
    {
        if (h.IsCanRecoverHp() && h.FirstBuff(type) is { } buff)
            buff.SetRound(buff.conf.buffTime + 1);
    }
}
