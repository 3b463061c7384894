/*
 * Covers skills that no fighter casts: items, run by ItemBattleSkill, and a level's skills, run by
 * AllianceBattleSkill. Without a caster there is no attack value to scale damage and nobody to
 * send effects back to. Item tests go through Use, which resolves, plays and settles in one call;
 * level skills are never played, so their results have to appear through doEffect and passing time
 * alone.
 */
using static ImpactType;
using static SelectTargetType;

public sealed class CasterlessSkillTests : ArenaTest
{
    const int ItemKey = 77;

    /// <summary>
    /// The rate of 500 counts for nothing and num is dealt as it stands: 1000 - 101 = 899. The
    /// neighbours lose half, 50 after rounding down, and the reflecting one is hurt like the other.
    /// There is one draw for each of the three targets.
    /// </summary>
    [Fact]
    public void An_item_deals_fixed_damage_around_its_target_and_is_recorded()
    {
        Give(Enemies[3], Buff(REFLECT_RATE_BUFF, rate: 100));
        Use(OnEnemies(SELECT_ENEMY_NEAR_HALF, Row(HURT, rate: 500, num: 101)), Enemy);

        Assert.Equal([899, 950, Hp, 950, Hp], Enemies.Select(static enemy => enemy.Show.Hp));
        Assert.Equal(
            [
                [ItemKey, 1, 1],
            ],
            Entries(BattleLogType.UseItem)
        );
        Assert.Equal([ItemKey, 1, 1], BattleServerModel.Instance.dBattleResult!.waves[0].events.Single().@params);
        Assert.Equal(Enumerable.Repeat(BattleRandomType.IS_SUCCESS_SKILL_EFFECT_ENEMY_ITEM.reason, 3), Draws);
    }

    [Fact]
    public void Items_revive_heal_cleanse_and_charge_the_chosen_hero()
    {
        Cast(Enemy, OnEnemies(SELECT_ENEMY_ONE, Blow(Hp)), Hero);
        Use(OnFriends(SELECT_MINE_ONE, Row(REVIVE, rate: 25)), Hero);
        Give(Hero, Debuff(ATK_BUFF));
        // The 250 points from the revival and the 100 healed make 350, so the blow of 5 in the
        // friend list must have done nothing. The cleansing runs before DEF_BUFF is given, and
        // that buff stays.
        Use(OnFriends(SELECT_MINE_ONE, Row(RECOVER, num: 100), Row(CLEAR_DEBUFF), Row(POWER, rate: 30), Buff(DEF_BUFF), Blow(5)), Hero);

        Assert.Equal((350, 30, false), (Hero.Show.Hp, Hero.power, Hero.hasPlayedDead));
        Assert.Equal([DEF_BUFF], TypesOn(Hero));
    }

    [Fact]
    public void An_item_is_kept_when_no_enemy_lives()
    {
        Array.ForEach(Enemies, static enemy => enemy.hp = 0);

        // Null tells the caller that nothing was done, so the item must not be logged as used,
        // even though this skill is meant for friends.
        Assert.Null(new ItemBattleSkill(OnFriends(SELECT_MINE_ALL, Buff(ATK_BUFF)), new(1), null).doEffect(null));
        Assert.Empty(Log);
    }

    [Fact]
    public void An_items_debuff_that_is_reflected_goes_to_nobody()
    {
        // A reflected debuff would normally go to the caster; here it has to vanish without
        // failing and without staying on the target.
        Give(Enemy, Buff(REFLECT_DEBUFF));
        Use(OnEnemies(SELECT_ENEMY_ONE, Debuff(ATK_BUFF)), Enemy);

        Assert.False(Enemy.HaveDeBuff());
    }

    [Theory]
    [InlineData(RESET_MATCH, false)]
    [InlineData(RESET_MATCH, true)]
    [InlineData(RANDOM_MATCHITEM_COLOR, false)]
    public void An_item_changes_the_board_and_lets_it_go_on(int type, bool onEnemies)
    {
        // The high hit points keep the enemies alive while the board goes on, so the battle does
        // not end under the test.
        Array.ForEach(Enemies, static enemy => enemy.hp = enemy.maxHp = 1_000_000);
        Use(onEnemies ? OnEnemies(SELECT_ENEMY_ONE, Row(type)) : OnFriends(MATCH3, Row(type)), onEnemies ? Enemy : Hero);

        Assert.True(Draws.Length > 5);
        Assert.False(SysModel.Instance.isMoving);
    }

    [Fact]
    public void A_levels_skill_draws_nothing_spares_ghosts_and_shows_its_results_although_it_is_not_played()
    {
        Hero.hp = 40;
        Give(Heroes[1], Buff(GHOST_BUFF));
        // A successRate of 0 would make the row fail if it were rolled. It hits nevertheless,
        // taking 10 % of 1000 from whoever is no ghost.
        var skill = OnEnemies(SELECT_ENEMY_ALL, Row(DAMAGE_PERCENT, rate: 10, data1: 50, change: static row => row.successRate = 0));
        Reseed();
        new AllianceBattleSkill(skill, null, isEnemy: true, level: 2).doEffect(null);
        Settle();

        Assert.Equal([0, Hp, 900, 900, 900], Heroes.Select(static hero => hero.Show.Hp));
        Assert.True(Hero.dead);
        Assert.Equal(
            [
                [-1, -1, 1, skill.sn, 2],
            ],
            Entries(BattleLogType.NewSkillLog)
        );
        Assert.Empty(Draws);
    }

    [Fact]
    public void A_board_that_an_unplayed_skill_has_mixed_goes_on_when_the_skill_completes()
    {
        Array.ForEach(Enemies, static enemy => enemy.hp = enemy.maxHp = 1_000_000);
        // doEffect leaves the board marked as moving; completion has to release it, or the player
        // could not go on.
        new AllianceBattleSkill(OnFriends(MATCH3, Row(RESET_MATCH)), null, isEnemy: false, level: 1).doEffect(Hero);
        Assert.True(SysModel.Instance.isMoving);

        Pass(8);
        Assert.False(SysModel.Instance.isMoving);
    }

    /// <summary>
    /// Needs a living enemy: otherwise doEffect returns null and playing the effect fails.
    /// </summary>
    static void Use(ConfSkill skill, BattleHuman target)
    {
        var slot = new BattleItemSlot(1);
        slot.setItem(
            new()
            {
                sn = ItemKey,
                skill = skill.sn,
                carryNum = 1,
            },
            1
        );
        new ItemBattleSkill(skill, slot, null).doEffect(target)!.playEffect();
        Settle();
    }
}
