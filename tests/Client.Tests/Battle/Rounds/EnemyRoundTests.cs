/*
 * Plays whole rounds and checks what happens between the player's moves: the order of casts,
 * countdowns, timed buffs, level and war skills, and the rules of duels. A test shapes monsters or
 * the BattleStart in Begin, lets rounds pass with Idle, and then reads the battle log or the
 * fighters. Striking gives monsters attacks that are easy to count, and Duel replaces them with
 * opponents made from the team's own heroes. Reseed before a round separates its casts from those
 * of earlier rounds.
 */
using static ImpactType;

public class EnemyRoundTests : RoundTest
{
    [Fact]
    public void Enemies_strike_when_their_countdown_is_at_one_and_then_count_from_the_formations()
    {
        Begin(Striking);

        // The sequence is lazy, so the rounds are played while Assert.Equal reads it. The first
        // strike comes in round 2 from the starting countdown, and the next three rounds later, in
        // round 5.
        var strikes = Enumerable
            .Range(0, 5)
            .Select(static _ =>
            {
                Reseed();
                Idle();
                return EnemyCasts.Length;
            });

        Assert.Equal([0, 5, 0, 0, 5], strikes);
    }

    [Fact]
    public void Charged_enemies_cast_first_and_hold_their_countdown()
    {
        Begin(monster =>
        {
            Striking(monster);
            monster.skillLv = 7;
        });
        // One round brings the countdowns to 1, so in the next round the four uncharged enemies
        // strike as well.
        Idle();
        Charge(Enemies[3]);
        Reseed();

        Idle();

        Assert.Equal([4, 1, 2, 3, 5], EnemyCasts);
        // Only the special skill uses skillLv 7; ordinary attacks are cast at level 1.
        Assert.Equal([7, 1, 1, 1, 1], Entries(BattleLogType.NewSkillLog).Select(static cast => cast[4]));
        // The four who struck start again at 3, while the charged one keeps his 1 and can strike
        // in the following round.
        Assert.Equal([3, 3, 3, 1, 3], Enemies.Select(static enemy => enemy.round));
    }

    [Fact]
    public void A_stunned_boss_keeps_those_after_him_from_acting()
    {
        Begin(monster =>
        {
            Striking(monster);
            monster.hp = 100 * Hp;
            // Only the monster of relation 2, the second in line, has a weak point, so one enemy
            // stands before him and three after.
            monster.weekPiont = monster.relation == 2 ? 1 : 0;
        });
        Idle();
        // Three hits on the weak column are what it takes to stun him.
        for (var hit = 0; hit < 3; hit++)
            Enemies[1].AddHitWeakPoint(Enemies[1].CurWeakPointX);
        Reseed();

        Idle();

        // The first enemy acts before the boss's turn; those in positions 3 to 5 don't act in this
        // round.
        Assert.Equal([1], EnemyCasts);
    }

    [Fact]
    public void A_confused_hero_whose_skill_refills_him_does_not_cast_for_ever()
    {
        Begin();
        // The skill fills the very bar it is paid from, so without a limit the confused hero could
        // cast again at once. The round ends after three casts.
        var refill = OnFriends(SelectTargetType.SELECT_MINE_ONE, Row(POWER, num: Bar));
        Hero.RealSkillId = refill.sn;
        Give(Hero, Debuff(CONFUSION_BUFF, data1: refill.sn));
        Charge(Hero);

        Idle();

        Assert.Equal(3, Entries(BattleLogType.NewSkillLog).Count(cast => cast[3] == refill.sn));
        Assert.True(Battle.canOperate());
    }

    [Fact]
    public void Minions_strike_before_the_enemies_answer()
    {
        Begin(Striking);
        Idle();
        Summon(Hero, MinionRow(change: row => row.skillID = OnEnemies(SelectTargetType.SELECT_ENEMY_ALL, Blow(1)).sn));
        Reseed();

        Idle();

        var casts = Log.Select(static entry => entry.logType)
            .Where(static type => type is BattleLogType.NewSkillLog or BattleLogType.NewMinionSkillLog);
        Assert.Equal([BattleLogType.NewMinionSkillLog, .. Enumerable.Repeat(BattleLogType.NewSkillLog, 5)], casts);
    }

    [Fact]
    public void The_defenders_of_a_war_get_their_skill_in_the_round_after_it_is_full()
    {
        var volley = OnEnemies(SelectTargetType.SELECT_ENEMY_ALL, Blow(10));
        ConfAllianceWarEnergy.dic[5] = new() { sn = 5, recovery = 3 };
        Begin(vary: start => start with { WarSkillId = volley.sn });

        Idle(4);
        // Four rounds fill the power to 100 without a blow. The skill comes in the fifth and
        // empties it.
        Assert.Equal((100, Hp), (Model.curAllianceSkillPower, Hero.hp));

        Idle();
        Assert.Equal((0, Hp - 10), (Model.curAllianceSkillPower, Hero.hp));
    }

    [Fact]
    public void A_levels_round_skill_comes_once_a_wave_and_its_buffs_end_with_the_wave()
    {
        // A buffTime of 99 rounds rules out that the buff simply ran out, so only the change of
        // wave can have removed it.
        var curse = OnEnemies(SelectTargetType.SELECT_ENEMY_ALL, Debuff(ATK_BUFF, rate: -10, change: static row => row.buffTime = 99));
        Begin(vary: start => start with { LevelSkills = new(0, curse.sn, Turns: 3) }, waves: 2);

        Idle();
        Assert.Empty(TypesOn(Hero));
        // Five rounds have passed by now, beyond the third in which the skill is due, and there is
        // still a single cast.
        Idle(4);
        Assert.Equal([ATK_BUFF], TypesOn(Hero));
        Assert.Single(Entries(BattleLogType.NewSkillLog));

        Array.ForEach(Enemies, static enemy => enemy.hp = 0);
        Clear(Red);
        Settle();
        Assert.Equal((2, 0), (Model.waveAmount, Hero.buffs.Count));
    }

    [Theory]
    [InlineData(BattleType.STAGE_LEVEL, 30)]
    [InlineData(BattleType.QUEST_BABYLONTOWER, 60)]
    public void A_level_strikes_at_the_start_and_the_tower_in_every_wave_but_its_blessings_help(int type, int lost)
    {
        var (first, second) = (
            OnEnemies(SelectTargetType.SELECT_ENEMY_ALL, Blow(10)),
            OnEnemies(SelectTargetType.SELECT_ENEMY_ALL, Blow(20))
        );
        var blessing = OnFriends(SelectTargetType.SELECT_MINE_ALL, Buff(DEF_BUFF, change: static row => row.rate = [10, 20]));
        Begin(
            vary: start =>
            {
                ConfActiveInfo.dic[start.LevelId] = new() { battleData = start.LevelId };
                return start with { Type = type, LevelSkills = new(first.sn, Start2: second.sn), Blessings = [(blessing.sn, 2)] };
            },
            waves: 2
        );
        // Both starting skills hit at once, 10 + 20 = 30. The blessing at level 2 takes the second
        // of its rates, 20.
        Assert.Equal((Hp - 30, 20), (Hero.hp, Assert.Single(Hero.buffs).Rate));

        Array.ForEach(Enemies, static enemy => enemy.hp = 0);
        Clear(Red);
        Settle();
        // In the second wave the tower deals the same 30 again, 60 in all; the stage level
        // doesn't.
        Assert.Equal((2, Hp - lost), (Model.waveAmount, Hero.hp));
    }

    [Fact]
    public void Debuffs_act_on_both_sides_for_as_many_rounds_as_they_last()
    {
        Begin();
        foreach (var (victim, caster) in new (BattleHuman, BattleHuman)[] { (Hero, Enemy), (Enemy, Hero) })
        {
            Give(victim, Debuff(LAST_HURT, num: -10), caster);
            Give(victim, Debuff(STEAL_MANA), caster);
        }

        Idle();
        Assert.Equal((Hp - 10, Hp - 10), (Hero.hp, Enemy.hp));
        // Five rounds in all cost only 30, so the debuff acted three times and then went, along
        // with the other one.
        Idle(4);
        Assert.Equal((Hp - 30, Hp - 30), (Hero.hp, Enemy.hp));
        Assert.Empty(Hero.buffs.Concat(Enemy.buffs));
    }

    [Fact]
    public void Both_sides_of_a_duel_have_their_gifts_and_artifacts_and_the_mine_helps_its_owner()
    {
        var gift = OnFriends(SelectTargetType.SELECT_MINE_ONE, Row(POWER, num: 10));
        var trap = OnEnemies(SelectTargetType.SELECT_ENEMY_ALL, Blow(100));
        var sword = ConfArtifacts.dic[gift.sn] = Blank<ConfArtifacts>();
        sword.atk = 50;
        Begin(vary: start =>
        {
            var row = RowOf(start, 0);
            row.resist = gift.sn;
            // Level 5 is four steps above the first: 4 * 25 = 100 for each stat, and the artifact
            // adds 50 more attack.
            row.hpUpLv = row.atkUpLv = row.defUpLv = 25;
            (start.Team!.battleHero[0].level, start.Team.battleHero[0].equipmentSn) = (5, gift.sn);
            // Duel comes after the changes because it makes the opponents from the team's records
            // at that moment, which gives both sides the same level and artifact.
            return Duel(start, BattleType.MINE_BATTLE) with { MineSkillId = trap.sn };
        });
        Assert.Equal((Hp + 100, Attack + 150, Defence + 100, 10), (Hero.maxHp, Hero.atk, Hero.def, Hero.power));
        Assert.Equal((Hp + 100, Attack + 150, Defence + 100, 10), (Enemy.maxHp, Enemy.atk, Enemy.def, Enemy.power));
        // The mine's blow of 100 hits only the hero, since the opponent is the owner here.
        Assert.Equal((Hp, Hp + 100), (Hero.hp, Enemy.hp));

        var salve = OnFriends(SelectTargetType.SELECT_MINE_ONE, Row(RECOVER, num: 5));
        foreach (var fighter in new BattleHuman[] { Hero, Enemy })
        {
            // SkillPer is cast once a round for either side, healing 500 to 505.
            fighter.heroData!.equipmentSData = new() { SkillPer = salve.sn };
            fighter.hp = 500;
        }
        Idle();
        Assert.Equal((505, 505), (Hero.hp, Enemy.hp));
    }

    [Fact]
    public void A_long_duel_raises_the_damage_each_turn()
    {
        ConfConstants.Get("INIT_PVP_BUFF_ROUND_NUM")!.value = "2";
        ConfConstants.Get("INIT_PVP_BUFF_VALUE")!.value = "0.1";
        Begin(vary: static start => Duel(start, BattleType.PVP));

        // The damage stays at 100% for the 2 rounds set above; each later one adds 0.1, so four
        // rounds give 120.
        Idle(2);
        Assert.Equal(100, Model.pvpIncreaseDmg);
        Idle(2);
        Assert.Equal(120, Model.pvpIncreaseDmg);
    }

    [Fact]
    public void Of_two_opponents_on_one_position_the_later_stands_there_and_a_wars_fallen_stay_down()
    {
        Begin(vary: static start =>
        {
            var duel = Duel(start, BattleType.ALLIANCE_BATTLE);
            // The second opponent moves onto the first one's place, and the relation Green shows
            // that he is the one left there. Position 9 doesn't exist on the field, so the fourth
            // is dropped.
            duel.Opponents[1].position = 1;
            // The third enters with no health and must appear as dead instead of being filled up.
            duel.Opponents[2].hp = 0;
            duel.Opponents[3].position = 9;
            return duel;
        });

        Assert.Equal(
            [(1, Green, false), (3, 3, true), (5, 5, false)],
            Enemies.Select(static enemy => (enemy.position, enemy.relation, enemy.dead))
        );
        Assert.True(Battle.canOperate());
    }

    static BattleStart Duel(BattleStart start, int type) =>
        start with
        {
            Type = type,
            Opponents = start.Team!.battleHero.ConvertAll(static hero => Starts.Opposing(hero, Hp)),
        };

    void Striking(ConfMonster monster)
    {
        // The large pool keeps ordinary rounds from charging the special skill, so it is cast only
        // after a test calls Charge.
        monster.manaPool = 10_000;
        monster.atk = 1;
        monster.atkSkill = OnEnemies(SelectTargetType.SELECT_ENEMY_ALL, Blow(1)).sn;
        monster.specialSkill = OnEnemies(SelectTargetType.SELECT_ENEMY_ALL, Blow(2)).sn;
    }
}
