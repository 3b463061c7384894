using static BattleConstants;
using static ImpactType;

// Hits, critical hits, dodges and rebounds. Every test draws, also one that can't fail or can't pass.
public static partial class BattleUtils
{
    public static bool isSucces(int percent, BattleRandomClass randomType, params object[] msgParam) =>
        RandomBattle.GetRandomValue(BASE_HIT, randomType, msgParam) < percent;

    public static bool isHit(int hitValue, BattleRandomClass randomType, params object[] msgParam) =>
        isSucces(hitValue, randomType, msgParam);

    /// <summary>One test for several attackers and the sum of their hit values.</summary>
    public static bool isHit(int totalHit, int amount, BattleRandomClass randomType, params object[] msgParam) =>
        RandomBattle.GetRandomValue(amount * BASE_HIT, randomType, msgParam) < totalHit;

    public static int getHit(BattleHuman h, BattleHuman? t) => h.IsMinion ? BASE_HIT : HitOf(h, h, t);

    public static int getSpecialSkillHit(BattleHuman h, BattleHuman? t) => HitOf(h, h.Bearer, t) + h.Bearer.RateOfBuffs(SKILL_MISS);

    public static int GetCritNum(BattleHuman h) => h.CritAdd + h.RateOfBuffs(CRIT_BUFF);

    public static bool IsCrit(BattleHuman human, BattleRandomClass randomType, params object[] msgParam) =>
        isSucces(GetCritNum(human.Bearer), randomType, msgParam);

    /// <summary>Attackers who strike together have the mean of their chances.</summary>
    public static bool IsCrit(IReadOnlyList<BattleHuman> hList, BattleRandomClass randomType, params object[] msgParam) =>
        isSucces(hList.Sum(GetCritNum) / hList.Count, randomType, msgParam);

    /// <summary>He dodges a whole special skill.</summary>
    public static bool IsDodged(BattleHuman h, BattleHuman mine, int skillSn) => Dodges(h, DODGE_BUFF, mine, skillSn);

    /// <summary>He dodges a whole cast of any kind.</summary>
    public static bool IsDodged_New(BattleHuman h, BattleHuman mine, int skillSn) => Dodges(h, DODGE_SKILL_NORMAL, mine, skillSn);

    /// <summary>He dodges one damage of a special skill.</summary>
    public static bool IsDodged_New_New(BattleHuman h, BattleHuman mine, int skillSn) => Dodges(h, DODGE_SKILL_DAMAGE, mine, skillSn);

    /// <summary>He dodges a card.</summary>
    public static bool IsDodged_New_Normal(BattleHuman h) => Dodges(h, DODGE_SKILL_NORMAL, null, 0);

    /// <summary>The fraction of a damage that he always sends back.</summary>
    public static float getReboundHurt(BattleHuman h, int talentsPassType) => h.RateOfBuffs(HURT_REBOUND, talentsPassType) / 100f;

    /// <summary>The percent of a damage that he sends back by chance.</summary>
    public static int IsBebound_New(BattleHuman h)
    {
        if (h.GetBuffWithType(HURT_REBOUND_RATE) is not { } buff)
            return 0;
        var chance = buff.conf.data1 * buff.level;
        return isHit(chance > buff.conf.data2 ? buff.conf.data1 : chance, BattleRandomType.RANDOM_BEBOUND, h.confSn) ? buff.Rate : 0;
    }

    /// <summary>The pass type after an impact that may pierce a defence buff by itself.</summary>
    public static int GetRangerDamage(ConfImpact confImpact, int talent76_groupType, BattleHuman mine, BattleHuman t) =>
        talent76_groupType <= 0
        && confImpact.type == RANGER_DAMAGE
        && Impact_76_Epm.HasDefBuff(t)
        && isSucces(confImpact.data1, BattleRandomType.RANGER_HIT, mine.confSn, mine.position, mine.IsEnemy, confImpact.sn)
            ? confImpact.data2
            : talent76_groupType;

    static int HitOf(BattleHuman attacker, BattleHuman buffed, BattleHuman? t) =>
        BASE_HIT + buffed.RateOfBuffs(HIT_BUFF) + (attacker.hp < t?.hp ? buffed.RateOfBuffs(ADD_HIT_TARGET_LESS_HP) : 0);

    static bool Dodges(BattleHuman h, int buffType, BattleHuman? mine, int skillSn) =>
        h.GetBuffWithType(buffType) is { Rate: var chance }
        && isHit(
            chance,
            BattleRandomType.IS_DODGE_SKILL_ENEMY,
            [mine?.confSn ?? 0, mine?.position ?? 0, skillSn, h.confSn, h.position, h.IsEnemy, chance]
        );
}
