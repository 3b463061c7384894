/*
 * Follows whole casts from the choice of targets to completion: which random draws are made, which
 * impact set is used, who is hit, and when results are shown and completion is reported. Cast is
 * used where the outcome counts, while Resolve hands back the executor so that a test can call
 * playEffect and move time on itself. A fighter's hp changes when the cast is resolved, but
 * Show.Hp follows later, so the tests on bullets read the latter. Executors are pooled, which is
 * why one test checks that nothing is carried over.
 */
using static BattleRandomType;
using static ImpactType;
using static SelectTargetType;

public sealed class CastTests : ArenaTest
{
    [Fact]
    public void A_cast_draws_for_itself_for_each_fighter_once_and_for_each_impact()
    {
        Cast(
            Hero,
            OnEnemies(SELECT_ENEMY_ONE, Row(HURT, rate: 100), Debuff(ATK_BUFF))
                .OnFriends(SELECT_MINE_ONE, Row(RECOVER), Row(IMPACT_NO_EFFECT))
        );

        // The order is part of the check. The first entry belongs to the cast, the next two to
        // choosing an enemy and testing the hit on him; then come the impacts, where the damage
        // needs a second draw. The two friend rows add just one draw between them.
        BattleRandomClass[] reasons =
        [
            IS_HIT_SKILL_EFFECT_ENEMY,
            SELECT_TARGET,
            IS_HIT_SKILL_EFFECT_ENEMY,
            IS_SUCCESS_SKILL_EFFECT_ENEMY,
            SKILL_HURT_TARGET,
            IS_SUCCESS_SKILL_EFFECT_ENEMY,
            IS_SUCCESS_SKILL_EFFECT_FRIEND,
        ];
        Assert.Equal(reasons.Select(static each => each.reason), Draws);
    }

    /// <summary>
    /// Set n deals n damage, so the logged damage names the set. Growing moves on with each cast
    /// and stays at the third; ByBars counts full hundreds of power, so 199 still gives set 1 and
    /// 200 gives set 2.
    /// </summary>
    [Theory]
    [InlineData(SkillType.Plain, new[] { 1, 1, 1, 1 })]
    [InlineData(SkillType.Growing, new[] { 1, 2, 3, 3 })]
    [InlineData(SkillType.ByBars, new[] { 3, 1, 2, 1 })]
    public void A_special_skill_chooses_its_set(int skillType, int[] sets)
    {
        var skill = ThreeSets(skillType);
        Hero.SetManaStack(3);
        foreach (var power in new[] { 300, 199, 200, 100 })
        {
            // The power is cleared before the cast, as the number of bars has to be remembered
            // from what was spent.
            Hero.addPower(power);
            Hero.clearPower();
            Cast(Hero, skill, Enemy);
        }
        Assert.Equal(sets, Entries(BattleLogType.Hurt).Select(static entry => entry[3]));
    }

    [Fact]
    public void A_set_that_is_drawn_is_any_of_the_three()
    {
        // One cast shows one set, so many are needed before all three numbers can be expected in
        // the log.
        var skill = ThreeSets(SkillType.ByChance);
        for (var i = 0; i < 20; i++)
            Cast(Hero, skill, Enemy);

        Assert.Equal([1, 2, 3], Entries(BattleLogType.Hurt).Select(static entry => entry[3]).Distinct().Order());
    }

    /// <summary>
    /// Blow(10) comes second and would hurt by itself, so an unhurt enemy means that the first row
    /// has stopped the rest as well. For ADD_ATK_DEAD_ENEMY it is data2 that lets the cast hit, not
    /// data1.
    /// </summary>
    [Theory]
    [InlineData(COMMONATTACK_MISS, 0, 100, false)]
    [InlineData(ADD_ATK_DEAD_ENEMY, 100, 0, false)]
    [InlineData(ADD_ATK_DEAD_ENEMY, 0, 100, true)]
    public void The_first_impact_decides_whether_the_whole_cast_hits(int type, int data1, int data2, bool hits)
    {
        Cast(Hero, OnEnemies(SELECT_ENEMY_ONE, Row(type, data1: data1, data2: data2), Blow(10)), Enemy);

        Assert.Equal(hits, Enemy.hp < Hp);
    }

    /// <summary>
    /// The blow and the debuff are checked apart because DODGE_SKILL_DAMAGE stops only the damage
    /// of a special skill. DODGE_BUFF lets common attacks pass entirely, whereas DODGE_SKILL_NORMAL
    /// and GHOST_BUFF stop them.
    /// </summary>
    [Theory]
    [InlineData(DODGE_BUFF, false, false, false)]
    [InlineData(DODGE_BUFF, true, true, true)]
    [InlineData(DODGE_SKILL_NORMAL, true, false, false)]
    [InlineData(DODGE_SKILL_DAMAGE, false, false, true)]
    [InlineData(DODGE_SKILL_DAMAGE, true, true, true)]
    [InlineData(GHOST_BUFF, true, false, false)]
    public void Dodges_differ_in_what_they_let_through(int type, bool isCommon, bool hurts, bool debuffs)
    {
        Give(Hero, Buff(type, rate: 100));
        Cast(Enemy, OnEnemies(SELECT_ENEMY_ONE, Blow(10), Debuff(ATK_BUFF)), Hero, isCommon);

        Assert.Equal((hurts, debuffs), (Hero.hp < Hp, Hero.HaveDeBuff()));
    }

    [Fact]
    public void A_dodge_may_leave_one_minion_however_many_impacts_it_escapes()
    {
        // Two blows are escaped by this buff, yet the minion named in data2 may appear once only.
        Give(Enemy, Buff(DODGE_BUFF, rate: 100, data1: 1, data2: MinionRow().sn, change: static row => row.data3 = 1));
        Cast(Hero, OnEnemies(SELECT_ENEMY_ONE, Blow(10), Blow(10)), Enemy);

        Assert.Single(Enemy.MinionList);
    }

    /// <summary>
    /// Even a skill aimed at all enemies is narrowed to the taunter. Null losses mean that the
    /// aimed-at enemy may lose any amount, since a common attack's damage is not fixed here, while
    /// the others must lose nothing.
    /// </summary>
    [Theory]
    [InlineData(SELECT_ENEMY_ONE, false, new long[] { 0, 0, 10, 0, 0 })]
    [InlineData(SELECT_ENEMY_ALL, false, new long[] { 0, 0, 10, 0, 0 })]
    [InlineData(SELECT_ENEMY_ONE, true, null)]
    public void A_taunt_draws_special_skills_but_no_common_attacks(int kind, bool isCommon, long[]? losses)
    {
        Give(Enemies[2], Buff(TAUNT_BUFF));
        Cast(Hero, OnEnemies(kind, Blow(10)), Enemy, isCommon);

        Assert.Equal(losses ?? [Hp - Enemy.hp, 0, 0, 0, 0], HpOf(Enemies).Select(static hp => Hp - hp));
        Assert.Equal([false, false, true, false, false], Enemies.Select(Impact_108.Instance.IsCanSelect));
    }

    [Fact]
    public void A_taunt_leaves_alone_what_enemies_do_to_their_own_side()
    {
        Give(Hero, Buff(TAUNT_BUFF));
        // The taunt is on the opposing side, so the 10 points must still be lost among the enemies
        // themselves.
        Cast(Enemy, OnEnemies(RANDOM_OWN_SIDE, Blow(10)));

        Assert.Equal(10, Enemies.Sum(static enemy => Hp - enemy.hp));
    }

    /// <summary>
    /// The figures fit sixty ticks to a second: 100 + 250 + 400 ms are 45 ticks. A common attack
    /// takes 12 more, a hurry of 500 ms saves 30, and a death adds 60.
    /// </summary>
    [Theory]
    [InlineData(false, false, 0, 45)]
    [InlineData(true, false, 0, 57)]
    [InlineData(true, false, 500, 27)]
    [InlineData(false, true, 0, 105)]
    public void A_cast_completes_by_its_rows_times_and_waits_for_a_waves_last_death(bool isCommon, bool kills, int hurry, int ticks)
    {
        var skill = OnEnemies(SELECT_ENEMY_ALL, Blow(kills ? Hp : 1, static row => (row.delayEffect, row.delayTime) = (100, 250)));
        skill.bulletTime = 400;
        var began = CurrentBattle.Scheduler.Tick;
        List<int> completions = [];
        HeroBattleSkill
            .GetOne()
            .InitData(Model, skill, Hero, 1, () => completions.Add(CurrentBattle.Scheduler.Tick - began), isCommon, hurry)
            .doEffect(null);
        Settle();

        Assert.Equal([ticks], completions);
    }

    [Fact]
    public void A_cast_without_an_opponent_has_completed_at_once_and_drawn_nothing()
    {
        // Ghosts cannot be chosen as opponents. The skill has a friend row only, yet it still
        // needs an opponent; without one the callback must run all the same, or whoever waits for
        // the cast would hang.
        Array.ForEach(Enemies, enemy => Give(enemy, Buff(GHOST_BUFF)));
        var isDone = false;
        Resolve(Hero, OnFriends(SELECT_MINE_ONE, Buff(ATK_BUFF)), done: () => isDone = true);

        Assert.True(isDone);
        Assert.Empty(Draws);
    }

    /// <summary>
    /// The second row has no bullet but waits for the first row's, so nothing shows early and 30 is
    /// shown late. With no waves, or when STUNED_HIT finds nobody stunned, no bullet flies and the
    /// results show without waiting.
    /// </summary>
    [Theory]
    [InlineData(SELECT_ENEMY_ONE, 1, Hp, Hp - 30)]
    [InlineData(SELECT_ENEMY_ONE, 3, Hp, Hp - 30)]
    [InlineData(SELECT_ENEMY_ONE, 0, Hp - 30, Hp - 30)]
    [InlineData(STUNED_HIT, 1, Hp - 20, Hp - 20)]
    public void Impacts_are_shown_when_the_casts_bullet_arrives_or_without_one_if_none_flies(int kind, int waves, int early, int late)
    {
        ConfBullet.dic[-1] = new() { type = 1, speed = 900 };
        var shot = Blow(10, row => (row.bulletID, row.waveNum) = ([-1, -1, -1], waves));
        Resolve(Hero, OnEnemies(kind, shot).OnEnemies(SELECT_ENEMY_ONE, Blow(20)), Enemy).playEffect();
        Pass(0.9f);
        Assert.Equal(early, Enemy.Show.Hp);

        Settle();
        Assert.Equal(late, Enemy.Show.Hp);
    }

    [Fact]
    public void An_executor_serves_again_only_after_its_bullets_have_landed_and_remembers_nothing()
    {
        Give(Enemy, Buff(DODGE_BUFF, rate: 100));
        var skill = OnEnemies(RANDOM_SELECT_FIVE, Blow(10));
        var first = Resolve(Hero, skill, Enemy);
        Pass(2);
        // Two seconds on, the first cast's bullets are still under way, so the pool must hand out
        // a different executor.
        Assert.NotSame(first, HeroBattleSkill.GetOne());

        Settle();
        Enemy.clearBuff();
        // The dodge is removed first so that this blow lands; anything left over from the first
        // cast would then show up beside its 7 points.
        Assert.Same(first, Resolve(Hero, OnEnemies(SELECT_ENEMY_ONE, Blow(7)), Enemy));
        first.playEffect();
        Assert.Equal([Hp - 7, Hp, Hp, Hp, Hp], Enemies.Select(static enemy => enemy.Show.Hp));
    }

    /// <summary>The hero's own skill, each of whose sets deals its number as damage.</summary>
    ConfSkill ThreeSets(int skillType)
    {
        var skill = OnEnemies(SELECT_ENEMY_ONE, Blow(1));
        skill.skillType = skillType;
        // The three sets share one target choice, so a cast differs in its damage alone.
        skill.targetEnemy2 = skill.targetEnemy3 = skill.targetEnemy;
        skill.impactEnemy2 = [Blow(2).sn];
        skill.impactEnemy3 = [Blow(3).sn];
        // Ties the skill to the hero as his own, which the choice of a set depends on.
        Hero.RealSkillId = skill.sn;
        return skill;
    }
}
