/*
 * Checks how buffs act, stack, age, get cleared and restrict their holder, on the arena's five
 * heroes and five monsters with round values. Give puts a buff straight on a fighter, while Cast
 * sends it through a skill, where refusal, reflection and changed durations come in. PassRound
 * ends the players' turn and then the enemies', and that is when buffs act and run out. Most rows
 * are made by the test itself with a duration of three rounds, and since hit points and attack are
 * both 1000, one percent is 10 points.
 */
using static BattleConstants;
using static ImpactType;
using static SelectTargetType;

public sealed class BuffTests : ArenaTest
{
    /// <summary>
    /// For LAST_HURT, 10 percent of 1000 plus 5 from the negative number makes 105, and
    /// LAST_RECOVER gives the same amount back. The holder is red, element 1, so EXTRA_LASTHURT_1
    /// rises to 150 while EXTRA_LASTHURT_2 stays at 100.
    /// </summary>
    [Theory]
    [InlineData(LAST_HURT, 10, -5, 0, 1, 105)]
    [InlineData(LAST_HURT_PLUS, 55, 0, 0, 1, 55)]
    [InlineData(LAST_HURT_ADD, 10, 0, -20, 2, 60)]
    [InlineData(LAST_HURT_ADD_RATE, 10, 5, 12, 3, 39)]
    [InlineData(LAST_HURT_ADD_RATE, 10, 5, 12, 9, 45)]
    [InlineData(EXTRA_LASTHURT_1, 10, 0, 50, 1, 150)]
    [InlineData(EXTRA_LASTHURT_2, 10, 0, 50, 1, 100)]
    [InlineData(EXTRA_LASTHURT_1_PLUS, 100, 0, 50, 1, 105)]
    [InlineData(EXTRA_LASTHURT_5_PLUS, 100, 0, 50, 1, 100)]
    [InlineData(DAMAGE_PERCENT_MAX, 7, 0, 0, 1, 70)]
    [InlineData(LAST_RECOVER, 10, 5, 0, 1, -105)]
    public void A_round_changes_the_health_of_a_red_holder(int type, int rate, int num, int data1, int stacks, int loss)
    {
        // Half health leaves room for both loss and healing. The display is refreshed too, because
        // the test compares its value with the real one.
        Enemy.hp = 500;
        Enemy.Show.RefreshHp();
        Give(Enemy, Debuff(type, rate, num, data1, data2: 40), Hero).AddNumber = stacks;
        PassRound();
        Settle();

        Assert.Equal((500 - loss, 500 - loss), (Enemy.hp, Enemy.Show.Hp));
    }

    /// <summary>
    /// Each action costs 10 points. With period 0 the buff acts every round, so six rounds cost 60;
    /// with period 2 the same six rounds bring two actions and cost 20.
    /// </summary>
    [Theory]
    [InlineData(0, 6, 6)]
    [InlineData(2, 6, 2)]
    [InlineData(0, 1, 1)]
    public void A_buff_acts_for_its_rounds_or_in_each_of_its_periods(int period, int rounds, int times)
    {
        var row = Debuff(LAST_HURT, num: -10);
        row.buffPer = period;
        row.buffTime = rounds;
        Give(Enemy, row, Hero);
        // Eight rounds outlast the longest buff here, so a buff that failed to end would show in
        // the damage or in the list.
        for (var round = 0; round < 8; round++)
            PassRound();

        Assert.Equal(Hp - 10 * times, Enemy.hp);
        Assert.Empty(Enemy.buffs);
    }

    [Fact]
    public void Buffs_age_when_the_turn_of_their_casters_opponents_ends()
    {
        var fromHero = Give(Hero, Buff(ATK_BUFF), Hero);
        var fromItem = Give(Hero, Buff(ATK_BUFF));
        var fromEnemy = Give(Hero, Debuff(ATK_BUFF), Enemy);
        // Only the players' turn ends, so just the enemy's buff drops from 3 to 2. The one without
        // a caster ages like a hero's own.
        BattleManager.Instance.RefreshHumanBuff(whichRound: false);

        Assert.Equal([3, 3, 2], [fromHero.remainRound, fromItem.remainRound, fromEnemy.remainRound]);
    }

    [Fact]
    public void Damage_by_the_round_kills()
    {
        // 100 percent of 1000 attack equals the monster's full hit points, so a single round must
        // kill it.
        Give(Enemy, Debuff(LAST_HURT, rate: 100), Hero);
        PassRound();

        Assert.True(Enemy.dead);
        Assert.Empty(Enemy.buffs);
    }

    [Theory]
    [InlineData(BuffCounting.None, 1)]
    [InlineData(BuffCounting.Stacks, 4)]
    [InlineData(BuffCounting.LimitedStacks, 3)]
    public void The_same_row_stacks_and_another_of_its_group_replaces_it_unless_its_rank_is_lower(int counting, int stacks)
    {
        var row = Buff(ADD_BUFF_LAYER, rate: 10, data1: 3, change: static row => row.buffGroupOrder = 2);
        row.buffAdd = counting;
        // The row comes four times at 10 percent each: one, four or, with data1 as the limit,
        // three stacks give 1100, 1400 or 1300 attack. The last buff shares the group but has no
        // rank set, so it must not replace the row of rank 2.
        Cast(Hero, OnFriends(SELECT_MINE_ONE, row, row, row, row, Buff(DEF_BUFF, change: lower => lower.buffGroup = row.buffGroup)));
        Assert.Equal(Attack + 100 * stacks, BattleUtils.getAtk(Hero, true, true, null));

        Cast(
            Hero,
            OnFriends(SELECT_MINE_ONE, Buff(HIT_BUFF, change: equal => (equal.buffGroup, equal.buffGroupOrder) = (row.buffGroup, 2)))
        );
        Assert.Equal([HIT_BUFF], TypesOn(Hero));
    }

    [Theory]
    [InlineData(BuffCounting.Attacks, 3)]
    [InlineData(BuffCounting.Hits, 2)]
    [InlineData(BuffCounting.Rounds, 1)]
    public void A_counting_buff_grows_with_casts_hits_or_rounds(int counting, int counted)
    {
        // data1 is the growth for each count, so three casts make 15. Three hits count only twice
        // and make 10, and the one round makes 5.
        var buff = Give(Hero, Buff(ATK_BUFF, data1: 5, data2: 2, change: row => row.buffAdd = counting), Hero);
        for (var i = 0; i < 3; i++)
        {
            Cast(Hero, NewSkill());
            Hero.hurt(1, out _, out _);
        }
        PassRound();
        Assert.Equal(5 * counted, buff.Growth);
    }

    [Theory]
    [InlineData(CLEAR_BUFF, false, new[] { DEF_BUFF, HIT_BUFF })]
    [InlineData(CLEAR_BUFF, true, new[] { ATK_BUFF, DEF_BUFF, HIT_BUFF })]
    [InlineData(CLEAR_DEBUFF, true, new[] { ATK_BUFF, HIT_BUFF })]
    [InlineData(CLEAR_BUFF_DEBUFF, false, new[] { HIT_BUFF })]
    [InlineData(CLEAR_ALL_DEBUFF, false, new[] { ATK_BUFF })]
    [InlineData(CLEAR_ALL_DEBUFF, true, new[] { ATK_BUFF, DEF_BUFF })]
    [InlineData(CLEAR_BUFF_WITH_GROUP, false, new[] { ATK_BUFF, HIT_BUFF })]
    [InlineData(CLEAR_BUFF_WITH_GROUP, true, new[] { ATK_BUFF, DEF_BUFF, HIT_BUFF })]
    [InlineData(CLEAR_RANDOM_BUFF, false, new[] { DEF_BUFF, HIT_BUFF })]
    [InlineData(CLEAR_RANDOM_BUFF, true, new[] { ATK_BUFF, DEF_BUFF, HIT_BUFF })]
    public void Each_clearing_takes_its_own_of_a_buff_a_debuff_and_a_stubborn_debuff(int type, bool isGuarded, int[] left)
    {
        Give(Enemy, Buff(ATK_BUFF));
        var debuff = Give(Enemy, Debuff(DEF_BUFF));
        // This type resists ordinary clearing; only CLEAR_ALL_DEBUFF takes it, even from a guarded
        // holder.
        Give(Enemy, Debuff(HIT_BUFF, change: static row => row.buffType = BUFF_TYPE_NO_CLEAR));
        if (isGuarded)
            Give(Enemy, Buff(UNCLEAR_BUFF_EFFECT, change: static row => row.buffType = BUFF_TYPE_NO_CLEAR));

        // The debuff's own group is passed along for the clearing by group, which therefore hits
        // that debuff alone.
        Cast(Hero, OnEnemies(SELECT_ENEMY_ONE, Row(type, data1: debuff.conf.buffGroup)), Enemy);

        Assert.Equal(left, TypesOn(Enemy).Where(static held => held != UNCLEAR_BUFF_EFFECT));
        Assert.Equal(3 - left.Length, Entries(BattleLogType.RemoveBuff).Length);
    }

    [Fact]
    public void What_a_buff_forbids_or_changes_ends_with_it()
    {
        // The order matches the list in Freedoms, one entry for each type, so a ban without effect
        // shows up as a true.
        int[] types = [SILENCE_BUFF, RECOVER_NO_EFFECT, REVIVE_NO_EFFECT, BAN_SUMMON_MINION, BAN_ADD_BUFF, BAN_BUFF_DEBUFF, GHOST_BUFF];
        Array.ForEach(types, type => Give(Hero, Debuff(type)));
        Give(Hero, Debuff(MANA_FAST, data1: 40));
        Give(Hero, Debuff(CONFUSION_BUFF, data1: 77));
        Give(Hero, Debuff(CHANGE_SKILL_LEVEL, num: 2));
        Assert.DoesNotContain(true, Freedoms());
        // The bar shrinks from 100 to 40, and two levels on top of the first make 3.
        Assert.Equal((40, 77, 3), (Hero.maxPower, Hero.GetSkillId(), Hero.getSkillLevel()));

        // Three rounds are the whole life of these debuffs, so all values must be back at their
        // start.
        for (var round = 0; round < 3; round++)
            PassRound();

        Assert.DoesNotContain(false, Freedoms());
        Assert.Equal((Bar, 0, 1), (Hero.maxPower, Hero.GetSkillId(), Hero.getSkillLevel()));

        static bool[] Freedoms() =>
            [
                !Hero.silence,
                Hero.IsCanRecoverHp(),
                BattleUtils.IsCanRevive(Hero),
                Hero.IsCanSummonMinion(),
                Hero.IsCanSkillBuff(),
                Hero.IsCanSkillBuffDebuff(),
                !Hero.IsGhostState(),
            ];
    }

    /// <summary>
    /// A size of 90 cuts the full bar and its content to 90, while 110 changes nothing and leaves
    /// both at 100.
    /// </summary>
    [Theory]
    [InlineData(Bar - 10, Bar - 10)]
    [InlineData(Bar + 10, Bar)]
    public void A_full_bar_stays_full_when_it_gets_shorter_and_never_gets_longer(int size, int most)
    {
        Hero.power = Bar;
        Give(Hero, Buff(MANA_FAST, data1: size));

        Assert.Equal((most, most), (Hero.power, Hero.maxPower));
    }

    [Theory]
    [InlineData(DEBUFF_AGAINST, false, 0, 0)]
    [InlineData(BAN_ADD_BUFF, false, 0, 1)]
    [InlineData(REFLECT_DEBUFF, false, 1, 0)]
    [InlineData(REFLECT_BUFF_SKILL, false, 1, 0)]
    [InlineData(BAN_BUFF_DEBUFF, true, 0, 0)]
    public void A_debuff_may_be_refused_or_sent_back(int obstacle, bool isOnCaster, int onCaster, int onTarget)
    {
        // The obstacle is made as a buff, so it doesn't count among the debuffs compared below.
        Give(isOnCaster ? Hero : Enemy, Buff(obstacle, data1: Hero.relation));
        Cast(Hero, OnEnemies(SELECT_ENEMY_ONE, Debuff(ATK_BUFF)), Enemy);

        Assert.Equal((onCaster, onTarget), (Hero.GetDeBuffCount(), Enemy.GetDeBuffCount()));
    }

    [Fact]
    public void A_cursed_hero_gives_buffs_for_one_round_and_a_banned_one_gets_none()
    {
        Give(Hero, Debuff(BUFF_ROUND_ONE));
        Give(Heroes[1], Debuff(BAN_ADD_BUFF));
        Cast(Hero, OnFriends(ALL_FRIEND, Buff(ATK_BUFF)));

        // The caster gets nothing from his own cast and the second hero is banned; the others hold
        // the buff for one round instead of three.
        Assert.Equal([null, null, 1, 1, 1], Heroes.Select(static hero => hero.GetBuffWithType(ATK_BUFF)?.remainRound));
    }

    [Theory]
    [InlineData(DE_ATK_BUFF, 4)]
    [InlineData(DE_DEFEND_BUFF, 4)]
    [InlineData(ATK_BUFF, 2)]
    public void A_heal_renews_some_debuffs(int type, int rounds)
    {
        var buff = Give(Hero, Debuff(type));
        // One round brings the debuff from 3 down to 2. The heal then lifts the two renewable
        // types to 4, above their first duration, and leaves the third at 2.
        PassRound();
        Hero.recover(1, out _);

        Assert.Equal(rounds, buff.remainRound);
    }

    /// <summary>
    /// The tip tells points where the buff deals them, as 35 percent of 1000 attack is 350, and
    /// drops the sign of a negative rate, so -30 reads 30.
    /// </summary>
    [Theory]
    [InlineData(LAST_HURT, 35, 0, 350)]
    [InlineData(EXTRA_LASTHURT_1_PLUS, 100, 0, 105)]
    [InlineData(ATK_BUFF, -30, 0, 30)]
    [InlineData(LAST_RECOVER, 0, 80, 80)]
    [InlineData(REFLECT_RATE_BUFF, 20, 0, 60)]
    public void A_tip_tells_the_buffs_number(int type, int rate, int num, int told) =>
        Assert.Equal(told, Give(Enemy, Buff(type, rate, num, data1: 50), Hero).ToldValue(Enemy));
}
