/*
 * Checks the pure calculations of BattleUtils for damage, attack, defence, hit chance, heals and
 * power, without playing a skill. Damage formulas contain a random spread, so they run through
 * WithMiddleRoll, which fixes the roll. The other tests give buffs to the fighters and compare
 * what the same function returns for ordinary and special attacks, or for a hero and his minion.
 */
using static BattleRandomType;
using static BattleUtils;
using static ImpactType;

public sealed class FormulaTests : ArenaTest
{
    [Fact]
    public void The_curves_give_their_worked_values()
    {
        Assert.Equal(70, WithMiddleRoll(() => countCommonHurt(Hero, Enemy, 1000, 500, 1, 1, 0, 1, 1, 0, 0, GRID_ATTACK)));
        Assert.Equal(212, WithMiddleRoll(() => countCommonSkillHurt(Enemy, 1000, 500, 1, 0, 1, 0, 0, GRID_ATTACK)));
        Assert.Equal(360, WithMiddleRoll(() => countSkillHurt(Enemy, 1000, 500, 50, 150, 1, 0, 0, 1, 0, 0, GRID_ATTACK)));
        // With 0 in place of the 150 only the flat 50 is left, times 1.5 = 75.
        Assert.Equal(75, WithMiddleRoll(() => countSkillHurt(Enemy, 1000, 500, 50, 0, 1.5f, 0, 0, 1, 0, 0, GRID_ATTACK)));
        Assert.Empty(Draws);
    }

    /// <summary>
    /// The plain value is 212. A duel factor of 2 gives 424, and a gain of 500 with a relief of
    /// -200 adds 300 thousandths, giving 275. A negative sum, as -500 + 200, leaves 212 unreduced.
    /// </summary>
    [Theory]
    [InlineData(1000, 100, 1, 0, 0, 121)]
    [InlineData(1000, 0, 2, 0, 0, 424)]
    [InlineData(1000, 0, 1, 500, -200, 275)]
    [InlineData(1000, 0, 1, -500, 200, 212)]
    [InlineData(10, 0, 1, 0, 0, 4)]
    public void Element_defence_a_long_duel_and_artifacts_scale_a_damage(
        int atk,
        int elementDef,
        float duel,
        int gain,
        int relief,
        int damage
    ) => Assert.Equal(damage, WithMiddleRoll(() => countCommonSkillHurt(Enemy, atk, 500, 1, elementDef, duel, gain, relief, GRID_ATTACK)));

    [Theory]
    [InlineData(ATK_BUFF, 20, 0, 1207, 1207)]
    [InlineData(DE_ATK_BUFF, -200, 0, 1, 1)]
    [InlineData(FURY_ATK, 50, 0, 1300, 1000)]
    [InlineData(COMMON_ATTACK_ADD, 20, 1, 1000, 1000)]
    [InlineData(COMMON_ATTACK_ADD, 20, 2, 1200, 1000)]
    [InlineData(BUFFS_ADD_ATK, 0, 0, 1600, 1600)]
    [InlineData(ADD_ATK_TARGET_LESS_HP, 20, 0, 1207, 1207)]
    public void Buffs_change_the_attack_against_a_healthier_target(int type, int rate, int data2, int common, int special)
    {
        // One health less than the enemy's meets the condition of ADD_ATK_TARGET_LESS_HP.
        Hero.hp--;
        // The second buff is there to be counted: BUFFS_ADD_ATK gives 30% for each of the two,
        // hence 1600. Rate and num combine as 1000 * 1.2 + 7 = 1207, and a result below 1 is
        // raised to 1.
        Give(Hero, Buff(HIT_BUFF));
        Give(Hero, Buff(type, rate, num: 7, data1: 30, data2));

        Assert.Equal((common, special), (getAtk(Hero, false, true, Enemy), getAtk(Hero, true, true, Enemy)));
        Assert.Equal(Attack + (type == BUFFS_ADD_ATK ? 600 : 0), getAtk(Hero, true, inCanClearBuff: false, Enemy));
    }

    [Theory]
    [InlineData(DEF_BUFF, -1, 600, 600)]
    [InlineData(DEF_BUFF, 4, 600, 600)]
    [InlineData(DEF_BUFF, 7, 500, 500)]
    [InlineData(TALENTS_Protect_73, 0, 600, 600)]
    [InlineData(DE_DEFEND_BUFF, 0, 600, 600)]
    [InlineData(SPECIAL_DEFEND_BUFF, 0, 500, 600)]
    public void A_defence_is_pierced_only_by_all_of_its_groups(int type, int passType, int common, int special)
    {
        // Read as bits, group 6 is 4 + 2. A passType of 4 covers only one of them and the 20%
        // stays, 7 covers both and defence falls back to 500, while -1 pierces nothing.
        Give(Hero, Buff(type, rate: 20, change: static row => row.buffGroup2 = 6));

        Assert.Equal((common, special), (getDef(Hero, false, passType), getDef(Hero, true, passType)));
    }

    [Fact]
    public void A_minion_has_its_owners_buffs_for_skills_and_elements_but_not_for_its_blows()
    {
        var minion = Summon(Hero);
        Give(Hero, Debuff(HIT_BUFF, rate: -30));
        Give(Hero, Debuff(SKILL_MISS, rate: -20));
        Give(Hero, Buff(ADD_HIT_TARGET_LESS_HP, rate: 5));
        Give(Hero, Buff(BLUE_DEFEND_BUFF, rate: 40));

        // The hero's special hit is 100 - 30 - 20 = 50. The extra 5 needs less health than the
        // target, which holds for the minion but not for the hero, who equals the enemy.
        Assert.Equal((70, 50), (getHit(Hero, Enemy), getSpecialSkillHit(Hero, Enemy)));
        Assert.Equal((100, 55), (getHit(minion, Enemy), getSpecialSkillHit(minion, Enemy)));
        Assert.Equal((0, 40), (GetElementDef(minion, 2, 0), GetElementDef(minion, 3, 0)));
    }

    [Fact]
    public void Buffs_change_heals_power_and_the_damage_dealt_and_taken()
    {
        Give(Hero, Buff(CURE_PERCENT, rate: 20, num: 5));
        Give(Hero, Buff(POWER_PERCENT, rate: 20));
        Give(Hero, Buff(POWER_PERCENT, rate: 100, change: static row => row.sn = 100120));
        Give(Hero, Buff(HURT_DAMAGE_CHANGE, rate: 50));
        Give(Hero, Buff(DAMAGE_MODIFY, rate: -47));
        Give(Enemy, Buff(DAMAGE_MODIFY, rate: -150));
        Give(Enemy, Debuff(LIMIT_POWER));

        // The heal is (10% of 1000 + 50) * 1.2 + 5 = 185; level 9 still uses the row's 10 and 50.
        Assert.Equal(185, getCureMax(Hero, Row(RECOVER, rate: 10, num: 50), level: 9));
        // 75 * 2.2 = 165, but the buff with sn 100120 doesn't count for a battle item, so there it
        // is 75 * 1.2 = 90.
        Assert.Equal((165, 90, 0), (getAddPower(Hero, 75), getAddPower_BattleItem(Hero, 75), getAddPower(Enemy, 75)));
        Assert.Equal((151, 53, 1), (GetCommonAtk(Hero, 100.9f), GetDamageModifyValue(Hero, 100), GetDamageModifyValue(Enemy, 100)));
    }

    /// <summary>
    /// 100,000,000 * 50 is 5 billion, more than an int holds, so the product needs a wider type
    /// before the division.
    /// </summary>
    [Fact]
    public void A_percentage_of_a_titans_health_does_not_overflow() => Assert.Equal(50_000_000, RateSkillHurt(100_000_000, 50));

    /// <summary>The damage without its spread.</summary>
    static int WithMiddleRoll(Func<int> formula)
    {
        // Looks for a seed whose first nextInt(1000) is 500, the middle of the range. This works
        // only while the spread is the first roll the formula makes.
        Reseed(Enumerable.Range(0, int.MaxValue).First(static seed => new XRandom(seed).nextInt(1000) == 500));
        return formula();
    }
}
