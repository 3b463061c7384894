using static ImpactType;

// How single types of damage change the percentage of their row.
public static partial class BattleUtils
{
    /// <summary><see cref="DAMAGE_PERCENT"/>: the damage itself.</summary>
    public static int RateSkillHurt(long targetCurHp, int percent) => (int)(targetCurHp * percent / 100);

    /// <summary><see cref="BEHEAD_KILL"/>: only data2 % of it while the target has at least data1 % of his hit points.</summary>
    public static int BeheadRate(BattleHuman t, int percent, ConfImpact confImpact) =>
        t.GetCurPerHp() >= confImpact.data1 / 100f ? percent * confImpact.data2 / 100 : percent;

    /// <summary><see cref="BEHEAD_KILL_EXTRA"/>: the same, and data4 more against the element data3.</summary>
    public static int BeheadRate_extra(BattleHuman t, int percent, ConfImpact confImpact) =>
        BeheadRate(t, percent, confImpact) + (confImpact.data3 == t.relation ? confImpact.data4 : 0);

    /// <summary><see cref="ADD_ATK_DEAD_FRIEND"/>: data1 more for each fallen friend.</summary>
    public static int AddAtkWithDeadfriend(int deadNum, int percent, ConfImpact confImpact) => percent + deadNum * confImpact.data1;

    /// <summary><see cref="CLEAR_BUFF_HURT"/> and <see cref="CLEAR_DEBUFF_DAMAGE"/>: data1 more for each buff, data2 at most.</summary>
    public static int AddAtkWithBuffNum(int buffNum, int percent, ConfImpact confImpact) =>
        Math.Min(confImpact.data2, percent + buffNum * confImpact.data1);

    /// <summary><see cref="ADD_ATK_DEAD_ENEMY"/>: data1 more for each fallen opponent.</summary>
    public static int AddAtkWithDeadEnemy(bool isEnemy, int percent, ConfImpact confImpact) =>
        percent + GetDeadEnemies(isEnemy) * confImpact.data1;

    public static int GetDeadEnemies(bool isEnemy) => Sides.All(!isEnemy).Count(static opponent => opponent.hp <= 0);

    /// <summary><see cref="DAMAGE_POWER_PERCENT"/>: up to data1 more as the target's bar fills.</summary>
    public static int GetPowerPercent(BattleHuman t, ConfImpact impact) =>
        impact.type == DAMAGE_POWER_PERCENT && t.maxPower >= 1 ? (int)(t.power / (float)t.maxPower * impact.data1) : 0;

    /// <summary><see cref="HURT_WITH_HP_RATE"/>: more by the percent of hit points that the caster lacks, data1 at most.</summary>
    public static int GetHpPercent(BattleHuman t, ConfImpact impact) =>
        impact.type == HURT_WITH_HP_RATE ? Math.Min(100 - HpPercentOf(t), impact.data1) : 0;

    /// <summary><see cref="LOW_HP_HIGHT_DAMAGE"/>: data2 % of it against a target below data1 %.</summary>
    public static int GetHpPercent2(BattleHuman t, ConfImpact impact) =>
        impact.type == LOW_HP_HIGHT_DAMAGE && HpPercentOf(t) < impact.data1 ? impact.data2 : 0;

    /// <summary><see cref="MINION_ADD_ATK"/>: data2 more for each of the caster's minions of the row data1.</summary>
    public static int GetMinionPercent(BattleHuman t, ConfImpact impact) =>
        impact.type == MINION_ADD_ATK ? t.MinionList.Count(minion => minion.confSn == impact.data1) * impact.data2 : 0;

    public static int HpPercentOf(BattleHuman h) => (int)(h.GetCurPerHp() * 100);
}
