/*
 * Turns a fighter's base values into those that count in battle by walking his list of buffs.
 * Rates are added to a start of 100 percent, the base is scaled by the sum, and fixed points go on
 * top unscaled; power has no fixed points. CommonAttack and GetGridHitAttackReceive pass the
 * results of getAtk and getDef to the damage curve, which divides by defence. Those two therefore
 * have to end at 1 or more, while healing and power can come out as 0.
 */
using static BattleConstants;
using static ImpactType;

// Attack, defence, healing and power with all buffs.
public static partial class BattleUtils
{
    /// <summary>
    /// Rates are added to this and not multiplied with each other: two buffs of 20 give 140, not
    /// 144.
    /// </summary>
    public const int FULL_PERCENT = 100;

    /// <summary>The row of a buff that doesn't change what a power item gives.</summary>
    const int IgnoredByPowerItems = 100120;

    /// <param name="inCanClearBuff">False leaves out the buffs and debuffs that a cleansing would take.</param>
    /// <param name="t">Whom he strikes, if that is known.</param>
    public static int getAtk(BattleHuman h, bool isSpiecalSkill, bool inCanClearBuff, BattleHuman? t)
    {
        var percent = FULL_PERCENT;
        var flat = 0;
        var boons = 0;
        BattleBuff? byBoons = null;
        BattleBuff? fury = null;
        BattleBuff? commonAttack = null;
        foreach (var buff in h.buffs)
        {
            // This and the count of boons come before the filter below, so clearable boons still
            // raise the attack when inCanClearBuff is false. Of several such buffs the last in the
            // list counts.
            if (buff.conf.type == BUFFS_ADD_ATK)
                byBoons = buff;
            if (buff.conf.CountsAsBoon)
                boons++;
            if (!inCanClearBuff && buff.conf.buffType is BUFF_TYPE_BUFF or BUFF_TYPE_DEBUFF)
                continue;
            switch (buff.conf.type)
            {
                case ATK_BUFF or DE_ATK_BUFF:
                    // Growth counts in both sums, as percent and as points.
                    percent += buff.Rate + buff.Growth;
                    flat += buff.Num + buff.Growth;
                    break;
                case ADD_BUFF_LAYER:
                    percent += buff.Rate * buff.AddNumber;
                    break;
                // Without a known target this works for common attacks alone; with one it works
                // for skills too, but only while the attacker has fewer hit points.
                case ADD_ATK_TARGET_LESS_HP when t == null ? !isSpiecalSkill : h.hp < t.hp:
                    percent += buff.Rate;
                    flat += buff.Num;
                    break;
                case FURY_ATK when !isSpiecalSkill:
                    fury = buff;
                    break;
                case COMMON_ATTACK_ADD when !isSpiecalSkill && (t == null || FitsByHealth(buff.conf, h, t)):
                    commonAttack = buff;
                    break;
            }
        }
        percent += (byBoons?.conf.data1 ?? 0) * boons;
        // The cap limits the whole percentage and not just this buff's share, so it has to wait
        // for the full sum: at 120, a rate of 50 with data1 60 gives min(170, 160) = 160.
        percent = RaiseUpToCap(RaiseUpToCap(percent, fury), commonAttack);
        // The division drops the fraction: 130 percent of 155 is 201, and 10 flat points make it
        // 211.
        return Math.Max(flat + percent * h.getAtk() / 100, 1);
    }

    public static int getDef(BattleHuman h, bool isSpecialSkill, int talentsPassType)
    {
        var percent = FULL_PERCENT;
        var flat = 0;
        foreach (var buff in h.buffs)
        {
            if (buff.conf.IsPiercedBy(talentsPassType))
                continue;
            if (buff.conf.type is DEF_BUFF or ImpactType.TALENTS_Protect_73 or DE_DEFEND_BUFF)
            {
                percent += buff.Rate + buff.Growth;
                flat += buff.Num + buff.Growth;
            }
            else if (buff.conf.type == SPECIAL_DEFEND_BUFF && isSpecialSkill)
            {
                percent += buff.Rate;
                flat += buff.Num;
            }
        }
        return Math.Max(flat + percent * h.getDef() / 100, 1);
    }

    /// <summary>The percent by which he wards off blows of an element.</summary>
    public static int GetElementDef(BattleHuman h, int elementType, int talentsPassType) =>
        h.Bearer.RateOfBuffs(RED_DEFEND_BUFF + elementType - 1, talentsPassType);

    /// <summary>What a healing impact would restore to him.</summary>
    public static int getCureMax(BattleHuman h, ConfImpact heal, int level)
    {
        if (!h.IsCanRecoverHp())
            return 0;
        var amount = heal.Num(level) + h.getMaxHp() * heal.Rate(level) / 100;
        // Reductions beyond 100 percent stop at 0 instead of making the healing negative. The
        // fixed points of the buffs aren't scaled: 200 at 150 percent with 30 extra gives 330.
        var percent = Math.Max(FULL_PERCENT + h.ReviceAdd + h.RateOfBuffs(CURE_PERCENT), 0);
        var extra = h.buffs.Sum(static buff => buff.conf.type == CURE_PERCENT ? buff.Num : 0);
        return extra + (int)(amount * percent / 100f);
    }

    public static int getAddPower(BattleHuman h, float baseValue) => PowerGain(h, baseValue, ignoredRow: null);

    public static int getAddPower_BattleItem(BattleHuman h, float baseValue) => PowerGain(h, baseValue, IgnoredByPowerItems);

    static int PowerGain(BattleHuman h, float baseValue, int? ignoredRow)
    {
        var percent = FULL_PERCENT + h.PowerAdd;
        foreach (var buff in h.buffs)
        {
            // Stands before the check for LIMIT_POWER, so that an ignored row can't block the gain
            // either. A null row equals none, and then all buffs count.
            if (buff.conf.sn == ignoredRow)
                continue;
            if (buff.conf.type == LIMIT_POWER)
                return 0;
            if (buff.conf.type is POWER_PERCENT or ImpactType.TALENTS_Delay_79)
                percent += buff.Rate + buff.Growth;
        }
        return (int)(percent * baseValue / 100);
    }

    /// <summary>With data2 1 the buff works against the weaker, with 2 against the stronger.</summary>
    static bool FitsByHealth(ConfImpact row, BattleHuman h, BattleHuman t) =>
        row.data2 == 1 && h.hp >= t.hp || row.data2 == 2 && h.hp <= t.hp;

    static int RaiseUpToCap(int percent, BattleBuff? buff) =>
        buff == null ? percent : Math.Min(percent + buff.Rate, FULL_PERCENT + buff.conf.data1);
}
