/*
 * Measures how much damage a blow does and where it ends up: changed by its type, element or
 * artifact, split among sharers, blocked, sent back, or turned into healing. Where the amount
 * depends on attack and rolls, DamageOf measures a plain row and the row under test with the same
 * seed and compares the two. Where it must be exact, Blow deals a fixed number and the tests read
 * hit points, shown hit points or the log. The order of effects within a cast matters here, since
 * a rebound, a heal and a death can change each other's outcome.
 */
using static ImpactType;
using static SelectTargetType;

public sealed class DamageTests : ArenaTest
{
    /// <summary>
    /// The caster has 70 % of his health, a minion, a buff, a debuff and two dead friends;
    /// the red target has 40 % of his, half a bar and one dead friend.
    /// </summary>
    [Theory]
    [InlineData(DAMAGE_POWER_PERCENT, 60, 0, 130)]
    [InlineData(BEHEAD_KILL, 40, 50, 50)]
    [InlineData(BEHEAD_KILL, 41, 50, 100)]
    [InlineData(BEHEAD_KILL_EXTRA, 40, 50, 75)]
    [InlineData(ADD_ATK_DEAD_FRIEND, 15, 0, 130)]
    [InlineData(ADD_ATK_DEAD_ENEMY, 15, 100, 115)]
    [InlineData(CLEAR_BUFF_HURT, 20, 500, 140)]
    [InlineData(CLEAR_BUFF_HURT, 20, 130, 130)]
    [InlineData(CLEAR_DEBUFF_DAMAGE, 20, 500, 120)]
    [InlineData(HURT_WITH_HP_RATE, 50, 0, 130)]
    [InlineData(HURT_WITH_HP_RATE, 20, 0, 120)]
    [InlineData(LOW_HP_HIGHT_DAMAGE, 41, 150, 150)]
    [InlineData(LOW_HP_HIGHT_DAMAGE, 40, 150, 100)]
    [InlineData(MINION_ADD_ATK, 7, 35, 135)]
    public void A_type_changes_the_percentage_of_its_row(int type, int data1, int data2, int percent)
    {
        // These states feed the rows above: 30 % lost health adds min(30, data1) for
        // HURT_WITH_HP_RATE, and half a bar adds half of 60 for DAMAGE_POWER_PERCENT. Two dead
        // friends add 2 × 15, and the minion's sn must equal data1 for MINION_ADD_ATK.
        Summon(Hero, new() { sn = 7, hp = 10 });
        Give(Hero, Buff(CRIT_BUFF));
        Give(Hero, Debuff(CRIT_BUFF));
        Hero.hp = 700;
        Heroes[3].hp = Heroes[4].hp = Enemies[4].hp = 0;
        // Exactly 40 % is left, which puts the threshold tests on their edge: 40 and 41 in data1
        // must give different results.
        Enemy.maxHp = 10_000;
        Enemy.hp = 4000;
        Enemy.power = 50;
        // The reference for ADD_ATK_DEAD_ENEMY is of the same type with nothing added per death,
        // because this type also has its own say in whether the cast hits.
        var plain = Row(type == ADD_ATK_DEAD_ENEMY ? type : HURT, percent, data2: 100);

        // The tested row starts from 100 %, so its type's effect has to equal a plain row of the
        // expected percentage. For BEHEAD_KILL_EXTRA that is data2 and data4 together, 50 + 25 =
        // 75.
        Assert.Equal(DamageOf(plain), DamageOf(Row(type, 100, 0, data1, data2, static row => (row.data3, row.data4) = (1, 25))));
    }

    /// <summary>
    /// The target is red. In EXTRA_DAMAGE_104 data2 picks the element concerned, so 3 leaves the
    /// damage alone, while data1 decides between no damage and 1.75 times as much. The tolerance
    /// absorbs rounding.
    /// </summary>
    [Theory]
    [InlineData(RED_ATK, 0, 0, 1.75)]
    [InlineData(GOLD_ATK, 0, 0, 1)]
    [InlineData(EXTRA_DAMAGE_104, 1, 1, 0)]
    [InlineData(EXTRA_DAMAGE_104, 2, 1, 1.75)]
    [InlineData(EXTRA_DAMAGE_104, 2, 3, 1)]
    public void Some_damage_is_made_for_an_element(int type, int data1, int data2, double factor) =>
        Assert.Equal(factor * DamageOf(Row(HURT, 100)), DamageOf(Row(type, 100, 0, data1, data2)), tolerance: 2);

    [Theory]
    [InlineData(500, 1.5, 1)]
    [InlineData(-500, 1, 0.5)]
    public void An_artifact_strengthens_its_bearers_skills_or_protects_him_from_others(int perMille, double dealt, double taken)
    {
        var blow = Row(HURT, 100);
        // Both directions are measured before the artifact is put on, as they are the base for the
        // factors below.
        var plain = (Dealt: DamageOf(blow), Taken: DamageOf(blow, Enemy, Hero));

        Equip(Hero).SkillDamageValue = perMille;

        Assert.Equal(dealt * plain.Dealt, DamageOf(blow), tolerance: 2);
        Assert.Equal(taken * plain.Taken, DamageOf(blow, Enemy, Hero), tolerance: 2);
    }

    [Fact]
    public void A_rangers_damage_may_pierce_a_defence_buff()
    {
        var undefended = DamageOf(Row(HURT, 100));
        Give(Enemy, Buff(DEF_BUFF, rate: 300, change: static row => row.buffGroup2 = 4));

        // data2 names the buff's group and data1 decides whether it is pierced: at 0 the defence
        // must at least halve the damage, at 100 the damage must come close to the undefended
        // amount.
        Assert.InRange(DamageOf(Row(RANGER_DAMAGE, 100, data1: 0, data2: 4)), 1, undefended / 2);
        Assert.InRange(DamageOf(Row(RANGER_DAMAGE, 100, data1: 100, data2: 4)), undefended * 0.8, undefended * 1.25);
    }

    /// <summary>
    /// For HIT_RANDOM_ADDBUFF every further target takes 40 points less, 100, 60, 20, and the log
    /// ends there because the next would be below zero. DAMAGE_PERCENT takes 25 % of 1000 and
    /// leaves num out.
    /// </summary>
    [Theory]
    [InlineData(HURT, SELECT_ENEMY_NEAR_HALF, new[] { 100, 50, 50 })]
    [InlineData(HURT, SELECT_ENEMY_NEAR_ONE, new[] { 100, 100, 100 })]
    [InlineData(HIT_RANDOM_ADDBUFF, SELECT_ENEMY_ALL, new[] { 100, 60, 20 })]
    [InlineData(DAMAGE_PERCENT, SELECT_ENEMY_ONE, new[] { 250 })]
    public void Further_targets_may_take_less(int type, int kind, int[] damages)
    {
        Cast(Hero, OnEnemies(kind, Row(type, rate: type == DAMAGE_PERCENT ? 25 : 0, num: 100, data2: -40)), Enemy);

        Assert.Equal(damages, Entries(BattleLogType.Hurt).Select(static entry => entry[3]));
    }

    [Theory]
    [InlineData(PROTECT_RED, 0, 0)]
    [InlineData(PROTECT_GREEN, 0, 200)]
    [InlineData(PROTECT_COUNTER_RED, 106, 0)]
    public void A_monster_may_block_or_counter_an_element(int type, int returned, int taken)
    {
        // The protection comes from the monster's defence skill, so the battle has to be opened
        // with it before the cast. Blocking covers the debuff and the power as well as the damage;
        // the counter sends back 53 % of 200, which is 106.
        Open(monster => monster.defSkill = OnFriends(SELECT_MINE_ONE, Buff(type, rate: 53)).sn);
        Cast(Hero, OnEnemies(SELECT_ENEMY_ONE, Blow(200), Debuff(ATK_BUFF), Row(POWER, num: 10)), Enemy);

        Assert.Equal([Hp - returned, Hp - taken], [Hero.Show.Hp, Enemy.Show.Hp]);
        Assert.Equal((taken > 0, taken > 0), (Enemy.HaveDeBuff(), Enemy.power > 0));
    }

    /// <summary>
    /// The types differ in what the 50 % is taken of. REFLECT_BUFF_SKILL uses the 100 points the
    /// target had left and the NEW type the full 400; REFLECT_RATE_BUFF returns the whole blow and
    /// half again, 600. The rebounds let the blow through and return half of the 100 really lost.
    /// </summary>
    [Theory]
    [InlineData(REFLECT_BUFF_SKILL, 1, 50, 0)]
    [InlineData(REFLECT_BUFF_SKILL, 2, 0, 100)]
    [InlineData(REFLECT_BUFF_SKILL_NEW, 1, 200, 0)]
    [InlineData(REFLECT_RATE_BUFF, 0, 600, 0)]
    [InlineData(HURT_REBOUND, 0, 50, 100)]
    [InlineData(HURT_REBOUND_RATE, 100, 50, 100)]
    [InlineData(HURT_REBOUND_RATE, 0, 0, 100)]
    public void Buffs_send_a_blow_of_400_back_from_a_target_with_100_left(int type, int data1, int returned, int taken)
    {
        Enemy.hp = 100;
        Give(Enemy, Buff(type, rate: 50, data1: data1, data2: 100));
        Cast(Hero, OnEnemies(SELECT_ENEMY_ONE, Blow(400)), Enemy);

        Assert.Equal([Hp - returned, 100 - taken], [Hero.Show.Hp, Enemy.hp]);
    }

    [Fact]
    public void A_caster_whom_his_own_blow_has_felled_is_not_healed_by_the_same_skill()
    {
        Give(Enemy, Buff(REFLECT_RATE_BUFF, rate: 100));
        // The heal is in the friend list and comes after the blow; it must not work as a revival.
        Cast(Hero, OnEnemies(SELECT_ENEMY_ONE, Blow(Hp)).OnFriends(SELECT_MINE_ONE, Row(RECOVER, rate: 50)), Enemy);

        Assert.True(Hero.dead);
    }

    [Fact]
    public void What_comes_back_to_a_minion_may_kill_its_owner()
    {
        Give(Enemy, Buff(REFLECT_RATE_BUFF, rate: 100));
        // A minion passes the returned damage on to the hero who owns it.
        Cast(Summon(Hero), OnEnemies(SELECT_ENEMY_ONE, Blow(400)), Enemy);

        Assert.True(Hero.dead);
    }

    [Fact]
    public void Each_rebound_of_a_round_gives_more_power()
    {
        Give(Enemy, Buff(HURT_REBOUND, rate: 10));
        Give(Enemy, Buff(HURT_ADD_MANA, data1: 10, data2: 5));
        Cast(Hero, OnEnemies(SELECT_ENEMY_ONE, Blow(10), Blow(10)), Enemy);

        // The first rebound gives data1, 10, and the second 10 + 5, together 25. Under LIMIT_POWER
        // a further rebound adds nothing.
        Assert.Equal(25, Enemy.power);

        Give(Enemy, Debuff(LIMIT_POWER));
        Cast(Hero, OnEnemies(SELECT_ENEMY_ONE, Blow(10)), Enemy);
        Assert.Equal(25, Enemy.power);
    }

    /// <summary>
    /// A third of 100 is 33 after rounding down. In the second cast the losses are 1, 33 and 1:
    /// Enemies[1] pays before Enemies[2] shrinks his part to 1, and the target, who comes last,
    /// inherits that smaller part.
    /// </summary>
    [Fact]
    public void Sharers_take_equal_parts_and_one_who_shrinks_his_shrinks_those_after_him()
    {
        Array.ForEach(Enemies[..3], enemy => Give(enemy, Buff(HURT_SHARE)));
        Cast(Hero, OnEnemies(SELECT_ENEMY_ONE, Blow(100)), Enemy);
        Assert.Equal([967, 967, 967, Hp, Hp], Enemies.Select(static enemy => enemy.Show.Hp));

        Give(Enemies[2], Buff(UNHURT_HP_1, rate: 100, data1: 1));
        Cast(Hero, OnEnemies(SELECT_ENEMY_ONE, Blow(100)), Enemy);
        Assert.Equal([966, 934, 966, Hp, Hp], HpOf(Enemies));
    }

    /// <summary>
    /// The hero has 5 points, gains 100 and then loses 10, ending at 95; in the opposite order the
    /// rebound would have killed him. His neighbour gets 90 by DAMAGE_RECEIVE but the full 100 by
    /// DAMAGE_RECEIVE_NEW.
    /// </summary>
    [Theory]
    [InlineData(DAMAGE_RECEIVE, 190)]
    [InlineData(DAMAGE_RECEIVE_NEW, 200)]
    public void A_life_steal_heals_before_the_rebound_hurts(int type, int neighbourHp)
    {
        Hero.hp = 5;
        Heroes[1].hp = 100;
        Give(Enemy, Buff(HURT_REBOUND, rate: 10));
        Cast(Hero, OnEnemies(SELECT_ENEMY_ONE, Blow(100)).OnFriends(SELECT_MINE_NEAR, Row(type, rate: 100)), Enemy);

        Assert.Equal([95, neighbourHp], Heroes[..2].Select(static hero => hero.Show.Hp));
    }

    [Fact]
    public void Whom_a_curse_keeps_from_healing_gets_nothing_of_a_friends_life_steal()
    {
        Heroes[1].hp = 100;
        Give(Heroes[1], Debuff(RECOVER_NO_EFFECT));
        // Heroes[1] is among the friends reached, so his unchanged 100 points are due to the curse
        // alone.
        Cast(Hero, OnEnemies(SELECT_ENEMY_ONE, Blow(100)).OnFriends(SELECT_MINE_ALL, Row(DAMAGE_RECEIVE_NEW, rate: 100)), Enemy);

        Assert.Equal(100, Heroes[1].hp);
    }

    [Fact]
    public void Only_common_attacks_steal_life_by_a_buff()
    {
        Enemy.hp = 1;
        Give(Enemy, Buff(NORMAL_ATTACK_RECEIVE, num: 30));
        var skill = OnEnemies(SELECT_ENEMY_ONE, Blow(10));
        // The first cast is a special skill and must leave the single hit point as it is; the
        // common one then adds 30.
        Cast(Enemy, skill);
        Cast(Enemy, skill, common: true);

        Assert.Equal(31, Enemy.hp);
    }

    [Fact]
    public void A_damage_on_a_friend_is_neither_shared_nor_sent_back()
    {
        Array.ForEach(Heroes, hero => Give(hero, Buff(HURT_SHARE)));
        Give(Heroes[1], Buff(HURT_REBOUND, rate: 100));
        // SELECT_GREEN reaches Heroes[1], who takes the full amount although all five share.
        Cast(Hero, OnFriends(SELECT_GREEN, Blow(Hp)));

        Assert.Equal([Hp, 0, Hp, Hp, Hp], HpOf(Heroes));
        Assert.True(Heroes[1].dead);
    }

    /// <summary>Always with the same rolls, and without a lasting wound.</summary>
    int DamageOf(ConfImpact row) => DamageOf(row, Hero, Enemy);

    /// <summary>
    /// Reseeding before each cast gives two rows the same rolls, so their difference comes from the
    /// rows alone. Hit points stop at zero, so the target needs more than the blow takes, or the
    /// result is cut off. Only hit points are restored: a buff or power change made by the row
    /// stays.
    /// </summary>
    int DamageOf(ConfImpact row, BattleHuman caster, BattleHuman target)
    {
        var before = target.hp;
        Reseed();
        Resolve(caster, OnEnemies(SELECT_ENEMY_ONE, row), target);
        var damage = (int)(before - target.hp);
        target.hp = before;
        return damage;
    }
}
