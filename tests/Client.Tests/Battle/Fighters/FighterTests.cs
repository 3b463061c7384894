/*
 * Exercises single fighters of the arena that ArenaTest sets up: damage, minions, heals, power
 * bars, computed stats, death and revival, enemy countdowns and weak points. A test changes
 * configuration rows or fighter fields, calls the fighter directly and then compares the state
 * with the battle log. A fighter's hp holds the computed health while Show.Hp holds what the
 * player has been shown, so several tests first resolve a blow and only later play it. The
 * expected numbers rest on a base of 1000 health, 1000 attack and 500 defence.
 */
using BattleServerTeamData;
using msg;
using static ImpactType;
using static SelectTargetType;

public sealed class FighterTests : ArenaTest
{
    [Fact]
    public void Damage_goes_to_the_oldest_minion_first_then_to_the_shield_then_to_the_fighter()
    {
        var older = Summon(Hero, MinionRow(hp: 4));
        var newer = Summon(Hero, MinionRow(hp: 10));
        Hero.shieldHp = 30;
        Reseed();

        // The hit is aimed at the newer minion, yet the older one pays first: 60 takes his 40 and
        // then 20 of the other's 100, which leaves 80. The hero loses nothing, so real is 0 while
        // shown keeps the full 60.
        newer.hurt(60, out var real, out var shown);
        Assert.Equal((0, 60), (real, shown));
        Assert.Equal([0, 80, Hp], HpOf([older, newer, Hero]));
        Assert.Equal([BattleLogType.RemoveMinion, BattleLogType.Hurt], Log.Select(static entry => entry.logType));

        // Of 130 the remaining minion absorbs 80, the shield 30 and the hero 20. The log entry
        // gives 50, since shield and health count together there, and then the health left, 980.
        Hero.hurt(130, out _, out _);
        Assert.Empty(Hero.MinionList);
        Assert.Equal(0, Hero.shieldHp);
        Assert.Equal([2, Hero.confSn, 1, 50, 980], Entries(BattleLogType.Hurt)[1]);
    }

    [Fact]
    public void A_fourth_minion_displaces_the_oldest_and_each_lends_the_others_its_attack()
    {
        var lender = MinionRow(change: row => row.specialSkill = OnFriends(SELECT_MINE_ONE, Row(ADD_MINION_ATK, rate: 15)).sn);
        var minions = Enumerable.Range(0, 4).Select(_ => Summon(Hero, lender)).ToList();

        // The list runs from newest to oldest. The displaced minion leaves no RemoveMinion entry,
        // unlike one that dies of damage.
        Assert.Equal([minions[3], minions[2], minions[1]], Hero.MinionList);
        Assert.Empty(Entries(BattleLogType.RemoveMinion));
        Assert.Equal(650, minions[3].getAtk());
    }

    [Theory]
    [InlineData(0, 4)]
    [InlineData(2, 2)]
    public void A_minion_casts_every_round_or_by_its_countdown(int turns, int casts)
    {
        var skill = OnEnemies(SELECT_ENEMY_ONE, Blow(1)).sn;
        var row = MinionRow();
        // With turnNum 0 the skill goes into per1Turn and is cast in each of the 4 rounds. With 2
        // it goes into turnSkill and is cast in every second round, so twice.
        row.turnNum = turns;
        (turns == 0 ? ref row.per1Turn : ref row.turnSkill) = skill;
        Summon(Hero, row);
        for (var round = 0; round < 4; round++)
            PassRound();

        Assert.Equal(casts, Entries(BattleLogType.NewMinionSkillLog).Length);
    }

    [Fact]
    public void A_heal_beyond_the_maximum_becomes_a_capped_shield()
    {
        Hero.hp = 950;
        // From 950 a heal of 100 fills the missing 50 and turns the other 50 into a shield. The
        // second argument caps that shield at 10% of the maximum: the next heal would bring it to
        // 150, but it stops at 100.
        Hero.recoverPro(100, 10, out var healed, out var shield);
        Assert.Equal((50, 50, 50), (healed, shield, Hero.shieldHp));

        Hero.recoverPro(100, 10, out _, out _);
        Assert.Equal((Hp, 100), (Hero.hp, Hero.shieldHp));
    }

    [Theory]
    [InlineData(1, 90, 30, 100, 0, 0)]
    [InlineData(1, 20, -30, 0, 0, 0)]
    [InlineData(3, 140, 10, 100, 50, 0)]
    [InlineData(3, 200, 250, 100, 100, 100)]
    [InlineData(3, 230, -50, 100, 80, 0)]
    [InlineData(3, 230, -250, 0, 0, 0)]
    public void Bars_fill_from_the_first_and_empty_from_the_last(int bars, int start, int change, int first, int second, int third)
    {
        // The power is one total spread over bars of 100. For example 230 - 50 = 180 reads as 100,
        // 80, 0, and a total below zero or above the last bar is cut off there.
        Hero.SetManaStack(bars);
        Hero.addPower(start);
        ImpactPower.Instance.LogicFun(Hero, change);

        Assert.Equal([first, second, third], [Hero.power, Hero.power2, Hero.power3]);
    }

    [Fact]
    public void Artifact_talents_and_troop_each_multiply_what_the_one_before_has_left()
    {
        const int Key = 9_000_000;
        // The expected health is 1000 + 2 * 10 for levels + 80 for the rank + 100 from the
        // artifact (60 + 2 * 20) = 1200, then * 1.2 for the troop and * 1.1 for the talent = 1584.
        var row = Hero.confHero;
        (row.hpUpLv, row.atkUpLv, row.defUpLv) = (10, 20, 10);
        (row.hpUpgrade, row.atkUpgrade, row.defUpgrade) = (80, 60, 30);
        row.titleLv = [1];
        row.manaStack = 3;
        var artifact = ConfArtifacts.dic[Key] = Blank<ConfArtifacts>();
        (artifact.hp, artifact.atk, artifact.defence) = (60, 200, 50);
        artifact.hpUpLv = 20;
        artifact.skill1 = Key;
        ConfArtifactSkill.dic[Key] = new()
        {
            specialSkillAddLevel = 1,
            critValue = 40,
            treatmentValue = 50,
            magicRecoveryValue = 60,
            critDamage = 70,
        };
        TalentModel.StatType[] talents = [TalentModel.StatType.HpRate, TalentModel.StatType.DefRate, TalentModel.StatType.CritAddRate];
        foreach (var (number, talent) in talents.Index())
        {
            // A statValue of 1050 counts as 10%, the fraction being dropped: 10.5% would give a
            // health above 1584.
            ConfTalentGrid.dic[Key + number] = new() { relatedTalentId = Key + number };
            ConfTalent.dic[Key + number] = new() { statType = (int)talent, statValue = 1050 };
        }
        // The fourth talent carries a passive skill instead of a stat, so it shows only in
        // TalentsSkillId and TalentsSkillLv.
        ConfTalentGrid.dic[Key + 3] = new() { relatedTalentId = Key + 3 };
        ConfTalent.dic[Key + 3] = new() { passiveSkillId = Key, passiveSkillLevel = 4 };
        ConfTroops.dic[Key] = new() { buffUpID = Key };
        // The key joins the troop's buffUpID with soldierLevel 2, so both must agree with the
        // record below or the row isn't found.
        ConfBuffUp.dic[Key * 100 + 2] = new()
        {
            buff1 = 30,
            buff2 = 40,
            buff3 = 20,
            buff4 = 1,
            buff5 = 2,
            buff6 = 3,
            buff7 = 5,
        };
        var record = new DBattleHero
        {
            sn = Hero.confSn,
            rank = 2,
            level = 2,
            soldierSn = Key,
            soldierLevel = 2,
            equipmentSn = Key,
            equipmentLevel = 3,
            equipmentRank = 1,
            talentsList = [Key, Key + 1, Key + 2, Key + 3],
        };

        var hero = new BattleHeroData(BattleSHero.Of(record), row, 1);

        Assert.Equal((1584, 1584, 1584), (hero.hp, hero.maxHp, hero.Show.Hp));
        // Attack is (1000 + 40 + 60 + 200) * 1.3 = 1690, with no talent for it. Defence is (500 +
        // 20 + 30 + 50) * 1.4 * 1.1 = 924.
        Assert.Equal((1690, 924), (hero.atk, hero.def));
        Assert.Equal((6, 16, 9, 5), (hero.ReviceAdd, hero.CritAdd, hero.PowerAdd, hero.GetRanger_DamageAdd()));
        Assert.Equal((70, 2, 3), (hero.GetEquipmentCritDamageValue(), hero.SkillLevel, hero.ManaStack));
        Assert.Equal((Key, 4), (hero.TalentsSkillId, hero.TalentsSkillLv));
        // The artifact's extra level is added to the level of the record: 7 + 1 = 8.
        record.skillLevel = 7;
        Assert.Equal(8, new BattleHeroData(BattleSHero.Of(record), row, 1).SkillLevel);
    }

    [Fact]
    public void The_dead_cast_their_last_skill_once_and_keep_only_the_buffs_of_level_and_family()
    {
        // The blow leaves the enemy 1 health, so a second cast from the repeated KillNoMovie would
        // show as 0.
        Give(Hero, Buff(DEAD_USE_SKILL, data1: OnEnemies(SELECT_ENEMY_ALL, Blow(Hp - 1)).sn));
        Give(Hero, Buff(ATK_BUFF, change: static row => row.buffType = BattleConstants.BUFF_TYPE_FAMILY));
        Hero.hurt(Hp, out _, out _);
        Hero.KillNoMovie();
        Hero.KillNoMovie();

        Assert.Equal([ATK_BUFF], TypesOn(Hero));
        Assert.Equal((1, Hp), (Enemy.hp, Enemy.Show.Hp));
        // The last skill has already taken its toll on hp; it reaches Show.Hp only when the death
        // itself is played.
        Hero.kill();
        Assert.Equal(1, Enemy.Show.Hp);
    }

    [Fact]
    public void A_defender_who_fell_in_an_earlier_attack_casts_no_last_skill()
    {
        Give(Enemy, Buff(DEAD_USE_SKILL, data1: OnEnemies(SELECT_ENEMY_ALL, Blow(1)).sn));
        Enemy.hp = 0;
        Enemy.KillQuickly();
        Model.CheckHunmanKill();

        Assert.Equal(Hp, Hero.hp);
    }

    [Fact]
    public void A_death_waits_for_the_blow_that_empties_the_bar()
    {
        // Both blows are deducted when the skill is resolved, but they are shown after 0.1 and 0.5
        // seconds. At 0.3 seconds hp is therefore 0 while the bar still shows 400, and the death
        // must wait for the second blow.
        var skill = OnEnemies(SELECT_ENEMY_ONE, Blow(600, static row => row.delayTime = 100), Blow(600, static row => row.delayTime = 500));
        Resolve(Hero, skill, Enemy).playEffect();
        Pass(0.3f);
        Assert.Equal((0, 400, false), (Enemy.hp, Enemy.Show.Hp, Enemy.dead));

        Pass(0.3f);
        Assert.True(Enemy.dead);
    }

    [Fact]
    public void Who_is_revived_before_his_death_is_shown_stays_alive()
    {
        var blow = Resolve(Enemy, OnEnemies(SELECT_ENEMY_ONE, Blow(Hp)), Hero);
        // The revival comes between the resolved blow and its showing. It gives 30% of 1000 plus 5
        // = 305, and the late playEffect and kill must not undo it.
        Cast(Heroes[1], OnFriends(SELECT_MINE_ALL, Row(REVIVE, rate: 30, num: 5)));
        blow.playEffect();
        Hero.kill();

        Assert.Equal((305, 305, false), (Hero.hp, Hero.Show.Hp, Hero.dead));
    }

    [Fact]
    public void A_ghost_buff_that_goes_before_it_was_shown_leaves_nobody_invulnerable()
    {
        Give(Hero, Buff(GHOST_BUFF));
        // The buff is cleared before PlayGhost, so the late call finds nothing to show and must
        // not shield the hero from the 10 damage.
        Hero.clearBuff();
        Hero.PlayGhost();
        Hero.hurt(10, out _, out _);

        Assert.Equal(Hp - 10, Hero.hp);
    }

    [Fact]
    public void A_countdown_begins_again_is_held_by_a_special_skill_and_never_falls_below_one()
    {
        Enemy.recycleRound = 3;
        List<int> rounds = [];
        for (var round = 0; round < 4; round++)
        {
            // The third pass is marked as a special skill round and keeps the countdown at 3. The
            // others count down from 2 to 1, start again at 3, and go on to 2.
            Enemy.skillRound = round == 2;
            Enemy.reduceRound();
            rounds.Add(Enemy.round);
        }
        Assert.Equal([1, 3, 3, 2], rounds);
        Cast(Hero, OnEnemies(SELECT_ENEMY_ONE, Row(ADD_ATTACK_ROUND, num: -5)), Enemy);
        Assert.True(Enemy.isOnRound());
    }

    [Fact]
    public void A_weak_point_moves_every_third_turn_and_three_hits_stun_until_a_move_without_them()
    {
        Open(static monster => monster.weekPiont = 1);
        var column = Enemy.CurWeakPointX;
        // Select is lazy, so the hits are registered as Assert.Equal walks the sequence. Column 0
        // misses and gives 1; the three hits give 2 each.
        Assert.Equal([1, 2, 2, 2], new[] { 0, column, column, column }.Select(Enemy.AddHitWeakPoint));
        Enemy.WeakPointAction();
        Enemy.WeakPointAttackEnd();
        Assert.True(Enemy.IsWeaked);
        // No hit was added since the stun, so this second end of an attack lifts it.
        Enemy.WeakPointAttackEnd();
        Assert.False(Enemy.IsWeaked);

        Enemy.UpdateWeakPoint();
        Enemy.UpdateWeakPoint();
        Assert.Equal(column, Enemy.CurWeakPointX);
        Enemy.UpdateWeakPoint();
        Assert.NotEqual(column, Enemy.CurWeakPointX);
        Assert.Empty(Draws);
    }
}
