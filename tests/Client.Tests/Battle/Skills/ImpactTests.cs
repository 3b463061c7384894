/*
 * Checks impacts beyond plain damage: power, revival, resistances, moving and stealing buffs,
 * places in the line, maximum health and minions. A test puts fighters into a state with Give,
 * Summon or direct assignments, runs a Cast, and uses PassRound where an effect belongs to the end
 * of a turn. Many effects depend on who gave a buff and whether he still lives, so Give takes the
 * giver as an optional argument. Comparing hp with Show.Hp tells what has happened from what the
 * player has been shown.
 */
using static ImpactType;
using static SelectTargetType;

public sealed class ImpactTests : ArenaTest
{
    /// <summary>
    /// With a caster the rate part adds 100 to the fixed 50, leaving 850; without one only the 50
    /// counts. Burning costs data1, 30 of the 100 power, and a resistance saves the power but not
    /// the health.
    /// </summary>
    [Theory]
    [InlineData(true, false, 850, 70)]
    [InlineData(false, false, 950, 70)]
    [InlineData(true, true, 850, 100)]
    public void A_full_bar_burns_at_once_in_its_holders_own_turn(bool hasCaster, bool resists, int hp, int power)
    {
        Give(Hero, Debuff(DAMAGE_POWER_FULL, rate: 10, num: 50, data1: 30), hasCaster ? Enemy : null);
        if (resists)
            Give(Hero, Buff(RESIST_DEMANA_SKILL_2));

        Hero.addPower(Bar);
        Settle();
        Assert.Equal((hp, power), (Hero.Show.Hp, Hero.power));
    }

    [Fact]
    public void A_bar_that_fills_in_the_other_sides_turn_burns_when_that_ends()
    {
        Give(Enemy, Debuff(DAMAGE_POWER_FULL, num: Hp), Hero);
        Enemy.addPower(Bar);
        // The bar is full but it is not the enemy's turn, so nothing may happen until his side's
        // buffs are refreshed.
        Assert.Equal(Hp, Enemy.hp);

        BattleManager.Instance.RefreshHumanBuff(whichRound: false);
        Assert.True(Enemy.dead);
    }

    [Fact]
    public void A_thief_takes_his_share_of_every_heal_while_he_lives()
    {
        Hero.hp = Enemy.hp = 100;
        Give(Enemy, Debuff(STEAL_RECEIVE, rate: 30), Hero);
        // 30 % of 101 is 30 after rounding down, and the healed fighter keeps the other 71. Once
        // the thief is dead the whole heal stays with its target.
        Enemy.recover(101, out _);
        Assert.Equal([130, 171], HpOf([Hero, Enemy]));

        Hero.hp = 0;
        Enemy.recover(100, out _);
        Assert.Equal([0, 271], HpOf([Hero, Enemy]));
    }

    /// <summary>
    /// The theft begins at data1, 20 %, so 2 of 10 are taken. A round later 20 + 40 is held at
    /// data3, 50 %, so 37 of 75 go to the thief and 38 stay. The same debuff without a giver takes
    /// nothing.
    /// </summary>
    [Fact]
    public void A_thief_of_power_takes_more_each_round_and_his_buff_ends_with_him()
    {
        Give(Enemy, Debuff(STEAL_MANA, data1: 20, data2: 40, change: static row => row.data3 = 50), Hero);
        Give(Enemies[1], Debuff(STEAL_MANA, data1: 20, change: static row => row.data3 = 50));
        Enemy.addPower(10);
        Enemies[1].addPower(10);
        PassRound();
        Enemy.addPower(75);
        Assert.Equal([2 + 37, 8 + 38, 10], [Hero.power, Enemy.power, Enemies[1].power]);

        Hero.hp = 0;
        PassRound();
        Assert.Empty(Enemy.buffs);
    }

    [Fact]
    public void A_jumping_damage_gives_its_side_power_for_each_blow()
    {
        // data2 allows four jumps after the first blow, each dealing half. Every one of the five
        // blows gives data4, 10 power, to every hero, hence 50.
        Cast(Hero, OnEnemies(RANDOM_HIT, Row(HURT, num: 100, data1: 100, data2: 4, change: static row => row.data4 = 10)));

        Assert.Equal([100, 50, 50, 50, 50], Entries(BattleLogType.Hurt).Select(static entry => entry[3]));
        Assert.All(Heroes, static hero => Assert.Equal(50, hero.power));
    }

    [Theory]
    [InlineData(ADD_POWER_KILL, 100)]
    [InlineData(KILL_UNIT_GET_MANA, 50)]
    public void Kills_of_fighters_and_minions_give_power(int type, int power)
    {
        Enemies[1].hp = Enemies[2].hp = 1;
        // The room above one bar shows that 100 is really the gain and not the limit.
        // KILL_UNIT_GET_MANA counts data1 for a fighter and data2 for a minion: 2 × 20 + 10 = 50.
        Hero.maxPower = 200;
        Summon(Enemy);
        Cast(Hero, OnEnemies(SELECT_ENEMY_ALL, Blow(100)).OnFriends(SELECT_MINE_ONE, Row(type, data1: 20, data2: 10)));

        Assert.Equal(power, Hero.power);
    }

    /// <summary>
    /// From 40, POWER adds 50 % of a bar and 5 at once, giving 95. LAST_POWER also gains by both
    /// numbers, but its loss takes num alone and ends at 35.
    /// </summary>
    [Theory]
    [InlineData(POWER, 50, 5, 95)]
    [InlineData(POWER, -10, -5, 25)]
    [InlineData(LAST_POWER, 10, 5, 55)]
    [InlineData(LAST_POWER, -10, -5, 35)]
    public void Power_is_given_and_taken_at_once_or_by_the_round(int type, int rate, int num, int power)
    {
        Enemy.power = 40;
        Cast(Hero, OnEnemies(SELECT_ENEMY_ONE, type == POWER ? Row(type, rate, num) : Debuff(type, rate, num)), Enemy);
        PassRound();

        Assert.Equal(power, Enemy.power);
    }

    [Fact]
    public void A_revive_buff_brings_its_holder_back_once_and_keeps_him_safe_for_the_turn()
    {
        Give(Hero, Buff(REVIVE_BUFF, rate: 30));
        Cast(Enemy, OnEnemies(SELECT_ENEMY_ONE, Blow(Hp), Blow(Hp)).OnEnemies(RANDOM_OTHER_TARGET, Blow(1)), Hero);
        // He already has 300 points but is still shown as dead, and as a ghost he is spared the
        // second deadly blow and whatever follows in this turn.
        Assert.Equal((300, 0, true), (Hero.hp, Hero.Show.Hp, Hero.IsGhost));

        PassRound();
        Assert.Equal(300, Hero.Show.Hp);
        // The buff is used up and the ghost state is over, so the same blow now kills for good.
        Cast(Enemy, OnEnemies(SELECT_ENEMY_ONE, Blow(Hp)), Hero);
        Assert.True(Hero.dead);
    }

    [Fact]
    public void A_new_revive_buff_brings_back_one_who_has_been_brought_back_before()
    {
        for (var life = 0; life < 2; life++)
        {
            Give(Hero, Buff(REVIVE_BUFF, rate: 30));
            Cast(Enemy, OnEnemies(SELECT_ENEMY_ONE, Blow(Hp)), Hero);
            // The round has to pass before the next life, since the protection of the turn would
            // otherwise stop the second deadly blow.
            PassRound();
            Assert.Equal((300, false), (Hero.hp, Hero.dead));
        }
    }

    /// <summary>
    /// The curse has to beat both ways back, the buff on the dead hero and a friend's skill. After
    /// three rounds it has run out, and the same skill works.
    /// </summary>
    [Fact]
    public void A_curse_keeps_a_fighter_from_every_revival()
    {
        Give(Hero, Buff(REVIVE_BUFF, rate: 30));
        Give(Hero, Debuff(REVIVE_NO_EFFECT));
        Cast(Enemy, OnEnemies(SELECT_ENEMY_ONE, Blow(Hp)), Hero);
        var revival = OnFriends(SELECT_MINE_ALL, Row(REVIVE, rate: 50));
        Cast(Heroes[1], revival);
        Assert.True(Hero.dead);

        for (var turn = 0; turn < 3; turn++)
            PassRound();
        Cast(Heroes[1], revival);
        Assert.False(Hero.dead);
    }

    /// <summary>
    /// Read as bits, data1 = 14 covers 8, 4 and 2. Groups 6 (4 + 2) are fully covered and resisted;
    /// 9 (8 + 1) is not, because 1 is missing, and no group at all is never resisted. Piercing
    /// works on buffGroup2 and breaks the other kinds but not PROTECT_BUFF.
    /// </summary>
    [Theory]
    [InlineData(PROTECT_BUFF, 6, 0, true)]
    [InlineData(PROTECT_BUFF, 6, 2, true)]
    [InlineData(PROTECT_BUFF, 9, 0, false)]
    [InlineData(PROTECT_BUFF, 0, 0, false)]
    [InlineData(RESIST_DEMANA_SKILL, 6, 0, true)]
    [InlineData(RESIST_DEMANA_SKILL, 6, 2, false)]
    [InlineData(RESIST_DEMANA_SKILL_2, 6, 0, true)]
    [InlineData(RESIST_DEMANA_SKILL_2, 6, 2, false)]
    [InlineData(RESIST_SKILL3, 6, 0, true)]
    [InlineData(RESIST_SKILL3, 6, 2, false)]
    [InlineData(RESIST_SKILL3, 9, 0, false)]
    public void A_resistance_holds_against_its_groups_unless_it_is_pierced(int type, int groups, int pierce, bool resists)
    {
        var source = Buff(type, data1: 14, change: static row => (row.buffGroup2, row.talentRate) = (2, [100]));
        // Each kind of resistance reaches the hero by its own way: inborn, through his artifact,
        // or as an ordinary buff.
        if (type == PROTECT_BUFF)
            Hero.InitResistBuff(OnFriends(SELECT_MINE_ONE, source).sn);
        else if (type == RESIST_SKILL3)
            Equip(Hero).SkillResisit = OnFriends(SELECT_MINE_ONE, source).sn;
        else
            Give(Hero, source);

        var piercing = Row(TALENTS_Pierce_76, data1: pierce, change: static row => row.talentRate = [100]);
        // The piercing is a talent of the caster, so it has to be set on the enemy and not on the
        // skill that he casts.
        Enemy.TalentsSkillId = NewSkill(BattleConstants.TALENTS_Pierce_76).OnEnemies(SELECT_ENEMY_ONE, piercing).sn;
        Enemy.TalentsSkillLv = 1;
        Cast(Enemy, OnEnemies(SELECT_ENEMY_ONE, Debuff(ATK_BUFF, change: row => row.resistGroup = groups)), Hero);

        Assert.Equal(resists, !Hero.HaveDeBuff());
    }

    [Fact]
    public void A_minion_may_give_a_resistance_and_a_fighter_may_have_one_against_minions()
    {
        var curse = OnEnemies(SELECT_ENEMY_ONE, Debuff(ATK_BUFF, change: static row => row.resistGroup = 1));
        var minion = Summon(
            Hero,
            MinionRow(change: row => row.specialSkill = OnFriends(SELECT_MINE_ONE, Row(RESIST_DEMANA_SKILL_2, data1: 1)).sn)
        );
        Enemy.InitResistBuff(OnFriends(SELECT_MINE_ONE, Row(RESIST_MINION_EFFECT, data1: BattleConstants.BUFF_TYPE_DEBUFF)).sn);
        Cast(Enemy, curse, Hero);
        // Here the caster is a minion, and Enemy's inborn resistance stops its debuff; the same
        // curse from the hero himself gets through below.
        Cast(minion, curse, Enemy);
        Assert.Equal((false, false), (Hero.HaveDeBuff(), Enemy.HaveDeBuff()));

        Cast(Hero, curse, Enemy);
        Assert.True(Enemy.HaveDeBuff());
    }

    /// <summary>
    /// The debuff on Enemy has to stay where it is. MANA_FAST changes maxPower, so a theft must
    /// also undo its effect: Enemy is back at a full Bar, and exactly one hero has a maximum of 10.
    /// </summary>
    [Fact]
    public void Stolen_buffs_are_dealt_out_by_group_and_leave_nothing_behind()
    {
        var common = Buff(ATK_BUFF);
        Array.ForEach(Enemies, enemy => Give(enemy, common));
        Give(Enemy, Buff(MANA_FAST, data1: 10));
        Give(Enemy, Debuff(DEF_BUFF));
        Reseed();
        Cast(Hero, OnEnemies(SELECT_ENEMY_ALL, Row(GET_TARGET_BUFFS)));

        Assert.Equal([DEF_BUFF], Enemies.SelectMany(TypesOn));
        Assert.Empty(Enemy.BuffsType1List);
        Assert.All(Heroes, static hero => Assert.Contains(ATK_BUFF, TypesOn(hero)));
        Assert.Single(Heroes, static hero => hero.maxPower == 10);
        Assert.Equal((Bar, 5), (Enemy.maxPower, Draws.Count(static reason => reason == BattleRandomType.RANDOMIZE.reason)));
    }

    /// <summary>
    /// A buff of the family type cannot be taken, which leaves the second ATK_BUFF as the one
    /// choice. The debuff with the same hideGroup goes with it, so a thief receives two, while
    /// HIT_BUFF has no such tie and stays.
    /// </summary>
    [Theory]
    [InlineData(STEAL_RANDOM_BUFF, 2)]
    [InlineData(CLEAR_RANDOM_BUFF, 0)]
    public void One_buff_is_taken_with_those_that_belong_to_it(int type, int received)
    {
        Give(Enemy, Buff(ATK_BUFF, change: static row => row.buffType = row.buffType2 = BattleConstants.BUFF_TYPE_FAMILY));
        Give(Enemy, Buff(ATK_BUFF, change: static row => row.hideGroup = 1));
        Give(Enemy, Debuff(DEF_BUFF, change: static row => row.hideGroup = 1));
        Give(Enemy, Debuff(HIT_BUFF));
        Cast(Hero, OnEnemies(SELECT_ENEMY_ONE, Row(type)), Enemy);

        Assert.Equal([ATK_BUFF, HIT_BUFF], TypesOn(Enemy));
        Assert.Equal(BattleConstants.BUFF_TYPE_FAMILY, Enemy.buffs[0].conf.buffType);
        Assert.Equal(received, Heroes.Max(static hero => hero.buffs.Count));
    }

    [Fact]
    public void Debuffs_move_to_the_targets_who_have_no_shield_against_them()
    {
        var poison = Debuff(LAST_HURT);
        Array.ForEach(Heroes, hero => Give(hero, poison));
        Give(Enemies[1], Buff(DEBUFF_AGAINST));
        // The heroes lose every debuff, even though one of the five targets is shielded and
        // receives none.
        Cast(Hero, OnEnemies(SELECT_ENEMY_ALL, Row(GIVE_ENEMY_DEBUFF)));

        Assert.Empty(Heroes.SelectMany(TypesOn));
        Assert.Equal([1, 0, 1, 1, 1], Enemies.Select(static enemy => enemy.GetDeBuffCount()));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_side_changes_places_and_gets_new_neighbours(bool enemies)
    {
        // The copies are needed, as the order of the side itself changes during the cast.
        // Positions must be renumbered from 1 to 5, and neighbours must follow the new order.
        var before = Sides.All(enemies).ToList();
        Cast(enemies ? Hero : Enemy, OnEnemies(SELECT_ENEMY_ONE, Row(RANDOM_ENEMY_POS)));
        var after = Sides.All(enemies).ToList();

        Assert.NotEqual(before, after);
        Assert.Equal([1, 2, 3, 4, 5], after.Select(static fighter => fighter.position));
        Assert.Equal([after[0], after[2]], after[1].getNearTarget(onlyDead: false));
    }

    /// <summary>
    /// The price is 20 % of 1000. At 600 the hero stands above the required 50 % and pays 200; at
    /// 499 he pays nothing. With no requirement he can pay more than he has and die of it.
    /// </summary>
    [Theory]
    [InlineData(600, 50, 400)]
    [InlineData(499, 50, 499)]
    [InlineData(100, 0, 0)]
    public void A_skill_costs_hit_points_while_there_are_enough(int hp, int needed, int left)
    {
        Hero.hp = hp;
        Cast(Hero, OnFriends(SELECT_MINE_ONE, Row(SKILL_CONSUME_HP, data1: 20, data2: needed)));

        Assert.Equal((left, left == 0), (Hero.hp, Hero.dead));
    }

    [Fact]
    public void A_heal_with_a_shield_shows_both()
    {
        Hero.hp = 900;
        // Setting hp directly does not reach the display, so it is brought up to 900 before the
        // heal.
        Hero.Show.RefreshHp();
        Cast(Hero, OnFriends(SELECT_MINE_ONE, Row(RECOVER_PRO, rate: 40, data1: 25)));

        Assert.Equal((Hp, 250), (Hero.Show.Hp, Hero.Show.Shield));
    }

    /// <summary>
    /// Each cut takes 300 from 1000, giving 700, 400 and 100. A floor of 40 % holds the third at
    /// 400, and with a floor of 0 one point always remains. Current and shown health are cut along
    /// with the maximum.
    /// </summary>
    [Theory]
    [InlineData(1, 40, 700)]
    [InlineData(3, 40, 400)]
    [InlineData(4, 0, 1)]
    public void The_maximum_is_cut_down_to_its_floor(int cuts, int floor, int maximum)
    {
        Cast(Hero, OnEnemies(SELECT_ENEMY_ONE, [.. Enumerable.Repeat(Row(CHANGE_MAX_HP, num: 300, data1: floor), cuts)]), Enemy);

        Assert.Equal([maximum, maximum, maximum], [Enemy.getMaxHp(), Enemy.hp, Enemy.Show.Hp]);
    }

    /// <summary>
    /// The counts follow the places: the blue hero gets data2, two minions, and the purple one gets
    /// three, one of each kind. The gold one would get one too but is under the ban.
    /// </summary>
    [Fact]
    public void Minions_are_summoned_in_four_ways_unless_that_is_banned()
    {
        int[] kinds = [MinionRow().sn, MinionRow().sn, MinionRow().sn];
        Heroes[1].confHero.casterMinion = Hero.confHero.casterMinion = kinds[0];
        Give(Heroes[4], Debuff(BAN_SUMMON_MINION));
        var skill = OnFriends(SELECT_MINE_NEAR, Row(ADD_MINION))
            .OnFriends(SELECT_BLUE, Row(SUMMON_MINION_RATE, rate: kinds[1], data1: 1, data2: 2))
            .OnFriends(
                SELECT_PURPLE,
                Row(SUMMON_MINION, data1: 3, data2: kinds[0], change: row => (row.data3, row.data4, row.data5) = (30, kinds[1], kinds[2]))
            )
            .OnFriends(SELECT_GOLD, Row(SUMMON_MINION, data1: 1, data2: kinds[0], change: static row => row.data3 = 1));
        Cast(Hero, skill);

        Assert.Equal([0, 1, 2, 3, 0], Heroes.Select(static hero => hero.MinionList.Count));
        // Position 4 is the hero with three minions; his log entries must name every kind once.
        Assert.Equal(
            kinds,
            Entries(BattleLogType.AddMinion).Where(static entry => entry[4] == 4).Select(static entry => entry[0]).Distinct().Order()
        );
    }

    [Fact]
    public void Buffs_and_inborn_gifts_summon_by_the_round()
    {
        var kind = MinionRow().sn;
        Give(Hero, Buff(SUMMON_MINION_FOUR, rate: kind, data1: 1, data2: 1));
        Enemy.InitResistBuff(
            OnFriends(SELECT_MINE_ONE, Row(SUMMON_MINION_RESIST, data1: 2, data2: kind, change: static row => row.data3 = 1)).sn
        );
        // Nothing is cast here, so the passing rounds alone have to drive both the buff and the
        // inborn gift.
        for (var round = 0; round < 5; round++)
            PassRound();

        Assert.Equal((3, 2), (Hero.MinionList.Count, Enemy.MinionList.Count));
    }

    /// <summary>
    /// The list runs from the newest to the oldest. CLEAR_MINION_SN removes the kind given in
    /// data1, leaving 3 and 1, while CLEAR_RANDOM_MINION removes the oldest, kind 1.
    /// </summary>
    [Theory]
    [InlineData(HIT_RANDOM_HAVE_MINION, new int[0])]
    [InlineData(CLEAR_MINION_SN, new[] { 3, 1 })]
    [InlineData(CLEAR_RANDOM_MINION, new[] { 3, 2 })]
    public void Minions_are_destroyed_all_by_kind_or_by_age(int type, int[] left)
    {
        for (var sn = 1; sn <= 3; sn++)
            Summon(Enemy, new() { sn = sn, hp = 10 });

        Cast(Hero, OnEnemies(SELECT_ENEMY_ALL, Row(type, data1: 2)));

        Assert.Equal(left, Enemy.MinionList.Select(static minion => minion.confSn));
    }
}
