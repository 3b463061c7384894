using static ImpactType;

// The three curves of damage. Each draws once, for a spread of 10 % to either side.
public static partial class BattleUtils
{
    /// <summary>A card of the heroes of one colour; <paramref name="h"/> is the first of them.</summary>
    public static int countCommonHurt(
        BattleHuman h,
        BattleHuman t,
        int atk,
        int def,
        float fact,
        int heroNum,
        int elementDef,
        int curComboNum,
        float pvpExtraDamage,
        float atkEquipmentSkill,
        float defEquipmentSkill,
        BattleRandomClass randomType,
        params object[] msgParam
    )
    {
        float n = heroNum;
        var strength = Curve(atk, def, 4 / (n * n + n)) / 3;
        var combo = curComboNum * 0.1f + 0.9f;
        var damage = combo * (strength * fact / ElementFactor(elementDef)) * ArtifactFactor(atkEquipmentSkill, defEquipmentSkill);
        return GetDamageModifyValue(t, GetCommonAtk(h, damage * Spread(randomType, msgParam) * pvpExtraDamage));
    }

    /// <summary>The common attack of an enemy or a minion.</summary>
    public static int countCommonSkillHurt(
        BattleHuman t,
        int atk,
        int def,
        float fact,
        int elementDef,
        float pvpExtraDamage,
        float atkEquipmentSkill,
        float defEquipmentSkill,
        BattleRandomClass randomType,
        params object[] msgParam
    )
    {
        var damage = ArtifactFactor(atkEquipmentSkill, defEquipmentSkill) * (Curve(atk, def, 2) * fact / ElementFactor(elementDef));
        return GetDamageModifyValue(t, (int)(damage * Spread(randomType, msgParam) * pvpExtraDamage));
    }

    /// <summary>A special skill: a percentage of the curve and a fixed value. With 0 % nothing is drawn.</summary>
    public static int countSkillHurt(
        BattleHuman t,
        int atk,
        int def,
        int value,
        int percent,
        float fact,
        int elementDef,
        int elementExtraDamage,
        float pvpExtraDamage,
        float atkEquipmentSkill,
        float defEquipmentSkill,
        BattleRandomClass randomType,
        params object[] msgParam
    )
    {
        if (percent == 0)
            return GetDamageModifyValue(t, (int)(value * (double)fact));
        var strength = Curve(atk, def, 2) * powf(percent / 100f, atk / (float)def < 1.5f ? 1.25f : def * 1.88f / atk);
        var extra = elementExtraDamage * 0.75f + 1;
        var damage = extra * (strength / ElementFactor(elementDef)) * ArtifactFactor(atkEquipmentSkill, defEquipmentSkill);
        damage = damage * Spread(randomType, msgParam) * pvpExtraDamage;
        return GetDamageModifyValue(t, (int)(((double)damage + value) * fact));
    }

    /// <summary>A card's damage after the attacker's buffs.</summary>
    public static int GetCommonAtk(BattleHuman h, float atk) =>
        h.RateOfBuffs(HURT_DAMAGE_CHANGE) is not 0 and var rate ? (int)((FULL_PERCENT + rate) * atk / 100) : (int)atk;

    /// <summary>A damage after the buffs of him who takes it.</summary>
    public static int GetDamageModifyValue(BattleHuman h, int endDamage) =>
        (int)(endDamage * (FULL_PERCENT + h.RateOfBuffs(DAMAGE_MODIFY)) / 100f) is >= 0 and var damage ? damage : 1;

    /// <summary>What a hero's life steal draws from a card, by a roll of its own.</summary>
    public static int GetGridHitAttackReceive(
        BattleHuman mine,
        BattleHuman t,
        float fact,
        int elementDef,
        int curComboNum,
        float pvpExtraDamage,
        int talent76_groupType
    )
    {
        if (!StealsLife(mine))
            return 0;
        var damage = countCommonHurt(
            mine,
            t,
            getAtk(mine, false, true, t),
            getDef(t, false, talent76_groupType),
            fact,
            1,
            elementDef,
            curComboNum,
            pvpExtraDamage,
            mine.GetEquipmentAttackDamageValue(),
            t.GetEquipmentAttackDamageValue(),
            BattleRandomType.GRID_ATTACK
        );
        return StolenLife(mine, damage);
    }

    /// <summary>What a life steal draws from a common attack, by a roll of its own.</summary>
    public static int GetNormalAttackReceive(BattleHuman mine, BattleHuman t, float pvpExtraDamage, float fact, int talent76_groupType) =>
        StealsLife(mine)
            ? StolenLife(mine, CommonAttack(mine, t, fact, pvpExtraDamage, talent76_groupType, mine.confSn, mine.position))
            : 0;

    /// <summary><see cref="countCommonSkillHurt"/> with the values of two fighters.</summary>
    public static int CommonAttack(
        BattleHuman mine,
        BattleHuman t,
        float fact,
        float pvpExtraDamage,
        int passType,
        params object[] msgParam
    ) =>
        countCommonSkillHurt(
            t,
            getAtk(mine, false, true, t),
            getDef(t, false, passType),
            fact,
            GetElementDef(t, mine.relation, passType),
            pvpExtraDamage,
            mine.GetEquipmentAttackDamageValue(),
            t.GetEquipmentAttackDamageValue(),
            BattleRandomType.COMMON_SKILL_HURT_FRIEND,
            msgParam
        );

    /// <summary>What a skill's life steal draws from one damage.</summary>
    public static int GetDamageRecive(int damage, ConfImpact impact, int skillLevel) =>
        (int)(impact.Rate(skillLevel) * damage / 100f + impact.Num(skillLevel));

    /// <summary>The second to sixth of the damage types are strong against red to gold.</summary>
    public static int GetElementExtraDamage(int impactType, int elementType) =>
        elementType < IMPACT_HURT_LIST.Length && IMPACT_HURT_LIST[elementType] == impactType ? BattleConstants.ELEMENT_EXTRA_DAMAGE : 0;

    public static int GetElementExtraLastHurt(ConfImpact impact, int elementType) =>
        impact.type == IMPACT_EXTRA_LASTHURT[elementType - 1] ? impact.data1 : 0;

    public static int GetElementExtraLastHurtPlus(ConfImpact impact, int elementType) =>
        impact.type == IMPACT_EXTRA_LASTHURT_PLUS[elementType - 1] ? impact.data1 : 0;

    public static int GetEquipmentAttackDamage(IEnumerable<BattleHuman> hList) => hList.Sum(static h => h.GetEquipmentAttackDamageValue());

    public static float GetEquipmenCritDamage(IEnumerable<BattleHuman> hList) =>
        hList.Sum(static h => h.GetEquipmentCritDamageValue()) / 1000f;

    public static float GetEquipmentElementDamage(IEnumerable<BattleHuman> hList, int targetRelation) =>
        hList.Sum(h => Math.Max(h.GetElementDamage(targetRelation), 0)) / 1000f;

    /// <summary>Grows faster than the ratio of attack to defence at first, and slower when the ratio is high.</summary>
    static float Curve(int atk, int def, float damping)
    {
        var ratio = atk / (float)def;
        var damped = powf(0.83f, (ratio + damping) / (ratio / 20 + 5.4f));
        return powf(ratio < 0.1f ? damped * 0.1f : damped * atk / def, 1.35f) * 100;
    }

    static float ElementFactor(int elementDef) => elementDef / 100f * 0.75f + 1;

    /// <summary>Per mille; only the attacker's gain and the defender's relief count.</summary>
    static float ArtifactFactor(float attacker, float defender) => Math.Max(attacker, 0) / 1000 + 1 + Math.Min(defender, 0) / 1000;

    static float Spread(BattleRandomClass reason, object[] details) =>
        RandomBattle.GetRandomValue(1000, reason, details) * 0.2f / 1000 + 0.9f;

    /// <summary>Not MathF.Pow, which differs between platforms.</summary>
    static float powf(float x, float y) => (float)Math.Pow(x, y);

    static bool StealsLife(BattleHuman h) => h.IsCanRecoverHp() && h.FirstBuff(NORMAL_ATTACK_RECEIVE) != null;

    static int StolenLife(BattleHuman h, int damage) =>
        h.buffs.Sum(buff => buff.conf.type == NORMAL_ATTACK_RECEIVE ? (int)(damage * buff.Rate / 100f) + buff.Num : 0);
}
