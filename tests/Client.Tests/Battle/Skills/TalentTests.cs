/*
 * Plays small arena battles to pin down when talents fire and what they do. Teach puts one impact
 * row into a new skill and hangs it on the first hero, either as his own talent or through an
 * artifact. A test then casts blows, passes rounds if it needs them, and reads health, buffs, the
 * log or the random draws. Teach has to come before the blow that should set the talent off.
 */
using static ImpactType;
using static SelectTargetType;

/// <summary>Each talent as a hero's own and as his artifact's.</summary>
public sealed class TalentTests : ArenaTest
{
    /// <summary>
    /// The value goes to byArtifact: false for the hero's own talent, true for the artifact.
    /// </summary>
    public static TheoryData<bool> Sources => [false, true];

    [Theory]
    [MemberData(nameof(Sources))]
    public void A_wound_follows_a_common_attack_once_a_combo(bool byArtifact)
    {
        // The rate of 50 makes the wound half of the common attack's damage.
        Teach(byArtifact, Debuff(TALENTS_Wound_70, rate: 50), onEnemies: true);
        var skill = OnEnemies(SELECT_ENEMY_ONE, Blow(10));
        Cast(Hero, skill, Enemy);
        Assert.Empty(Enemy.buffs);

        Cast(Hero, skill, Enemy, common: true);
        // Taken before the second attack, which overwrites LastHurtDamage. After the round, that
        // same property holds what the wound did.
        var wound = Enemy.LastHurtDamage / 2;
        Cast(Hero, skill, Enemy, common: true);
        Assert.Single(Entries(BattleLogType.AddBuff));
        PassRound();
        Assert.Equal(wound, Enemy.LastHurtDamage);
    }

    /// <summary>
    /// Manashield stops group 1 unless the attack is common, Resist stops group 1 if it is common,
    /// and Evade stops group 0 unless it is common. Each row that expects false changes one of
    /// these conditions.
    /// </summary>
    [Theory]
    [InlineData(TALENTS_Manashield_71, false, 1, true)]
    [InlineData(TALENTS_Manashield_71, false, 2, false)]
    [InlineData(TALENTS_Manashield_71, true, 1, false)]
    [InlineData(TALENTS_Resist_74, true, 1, true)]
    [InlineData(TALENTS_Resist_74, true, 0, false)]
    [InlineData(TALENTS_Evade_77, false, 0, true)]
    [InlineData(TALENTS_Evade_77, true, 0, false)]
    public void A_defending_talent_stops_what_it_is_made_for(int type, bool isCommon, int group, bool stops)
    {
        foreach (var byArtifact in new[] { false, true })
        {
            // A new battle for each source, or the talent and the lost health of the first would
            // reach into the second.
            Open();
            Teach(byArtifact, Row(type, data1: 1));
            Cast(Enemy, OnEnemies(SELECT_ENEMY_ONE, Blow(10, row => row.buffGroup2 = group)), Hero, isCommon);

            Assert.Equal(stops, Hero.hp == Hp);
        }
    }

    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 0)]
    public void An_impact_that_has_failed_still_asks_a_heros_talent_but_not_his_artifact(bool byArtifact, int questions)
    {
        Teach(byArtifact, Row(TALENTS_Evade_77));
        Cast(Enemy, OnEnemies(SELECT_ENEMY_ONE, Blow(10, static row => row.successRate = 0)), Hero);

        // One question leaves these three entries and none leaves nothing, so the expected list is
        // cut to three or to zero.
        int[] bracket = [BattleLogType.TalentSkillStart, BattleLogType.Random, BattleLogType.TalentSkillEnd];
        Assert.Equal(bracket[..(3 * questions)], Log.Skip(4).Select(static entry => entry.logType));
    }

    [Theory]
    [MemberData(nameof(Sources))]
    public void Damage_in_the_enemies_turn_calls_a_companion_or_a_protection(bool byArtifact)
    {
        Teach(byArtifact, Row(TALENTS_Companion_72, data1: 1, data2: MinionRow().sn, change: static row => row.data3 = 1));
        Hero.hurt(1, out _, out _);
        // Damage followed by an ordinary round calls nobody; the same damage before the refresh in
        // EndEnemiesTurnHurt does.
        PassRound();
        Assert.Empty(Hero.MinionList);
        EndEnemiesTurnHurt();
        Assert.Single(Hero.MinionList);

        Teach(byArtifact, Buff(TALENTS_Protect_73));
        EndEnemiesTurnHurt();
        Assert.Equal([TALENTS_Protect_73], TypesOn(Hero));
    }

    /// <summary>
    /// The row's data1 is 2 in each case, but it limits only TALENT_106: that one rescues twice and
    /// the hero ends up dead, while Revive still works in the third round.
    /// </summary>
    [Theory]
    [InlineData(false, TALENTS_Revive_75, 3)]
    [InlineData(true, TALENTS_Revive_75, 3)]
    [InlineData(false, TALENT_106, 2)]
    [InlineData(true, TALENT_106, 2)]
    public void A_deadly_blow_is_survived_always_or_a_few_times(bool byArtifact, int type, int rescues)
    {
        Teach(byArtifact, Row(type, data1: 2));
        for (var round = 0; round < 3; round++)
        {
            // Both blows are deadly, yet Revive logs three recoveries for six blows: one rescue
            // lasts for the whole cast.
            Cast(Enemy, OnEnemies(SELECT_ENEMY_ONE, Blow(Hp), Blow(Hp)), Hero);
            PassRound();
            Model.ClearRoundData();
        }
        Assert.Equal((rescues, rescues < 3), (Entries(BattleLogType.Recover).Length, Hero.dead));
    }

    /// <summary>
    /// The pass type is the talent's data1 of 6, or 4 for a troop, and -1 where nothing pierces.
    /// The hero's own talent needs no defence buff.
    /// </summary>
    [Theory]
    [InlineData("talent", true, 6)]
    [InlineData("talent", false, 6)]
    [InlineData("artifact", true, 6)]
    [InlineData("artifact", false, -1)]
    [InlineData("troop", true, 4)]
    [InlineData("troop", false, -1)]
    public void Artifacts_and_troops_pierce_only_where_there_is_a_defence_buff(string source, bool isDefended, int passType)
    {
        if (source == "troop")
            Hero.Ranger_Damage = 100;
        else
            Teach(source == "artifact", Row(TALENTS_Pierce_76, data1: 6), onEnemies: true);

        Give(Enemy, Buff(DEF_BUFF, change: row => row.buffGroup2 = isDefended ? 4 : 12));
        Impact_76.Pierce(Hero, Enemy, null, out var found);

        // A pierce costs one random draw; where it is ruled out beforehand, none is made.
        Assert.Equal((passType, passType > 0 ? 1 : 0), (found, Draws.Length));
    }

    [Theory]
    [InlineData(0, 101)]
    [InlineData(3, 151)]
    public void A_jinx_counts_its_chance_for_each_good_buff(int buffs, int damage)
    {
        // Set after Teach, which writes 100 into the same row. Three buffs make 3 × 34 = 102, a
        // certain hit, and none make 0. The hit adds half of 101, rounded down to 50, hence 151.
        Teach(false, Row(TALENTS_Jinx_78, rate: 50), onEnemies: true).talentRate = [34];
        for (var i = 0; i < buffs; i++)
            Give(Enemy, Buff(CRIT_BUFF));

        Cast(Hero, OnEnemies(SELECT_ENEMY_ONE, Blow(101)), Enemy);
        Assert.Equal(Hp - damage, Enemy.hp);
    }

    [Theory]
    [MemberData(nameof(Sources))]
    public void The_struck_gain_less_power_in_the_turns_that_follow(bool byArtifact)
    {
        var delay = Debuff(TALENTS_Delay_79, rate: -40);
        Teach(byArtifact, delay, onEnemies: true);
        Cast(Hero, OnEnemies(TWO_SIDE_HIT, Blow(1)));
        for (var turn = 0; turn < delay.buffTime; turn++)
        {
            PassRound();
            // The skill strikes the first and the last of five enemies, and the rate of -40 leaves
            // them 60 of 100 power.
            Assert.Equal([60, 100, 100, 100, 60], Enemies.Select(static enemy => BattleUtils.getAddPower(enemy, 100)));
        }

        PassRound();
        Assert.All(Enemies, static enemy => Assert.Equal(100, BattleUtils.getAddPower(enemy, 100)));
    }

    [Fact]
    public void A_talents_buff_is_not_given_by_one_without_a_talent()
    {
        // Nobody was taught here, so even a rate of 100 gives no buff, and no chance is drawn.
        Cast(Hero, OnFriends(SELECT_MINE_ONE, Buff(ATK_BUFF, change: static row => row.talentRate = [100])));

        Assert.Empty(Hero.buffs);
        Assert.DoesNotContain(BattleRandomType.TALENT_HIT.reason, Draws);
    }

    [Fact]
    public void An_artifact_cleanses_its_bearer_or_strikes_back()
    {
        Teach(true, Row(CLEAR_DEBUFF_HURT));
        Give(Hero, Debuff(ATK_BUFF));
        Cast(Enemy, OnEnemies(SELECT_ENEMY_ONE, Blow(490)), Hero);
        Assert.Empty(Hero.buffs);

        Teach(true, Row(TALENT_REFLECT, rate: 50));
        Cast(Enemy, OnEnemies(SELECT_ENEMY_ONE, Blow(500)), Hero);
        Assert.Equal(Hp - 5, Enemy.Show.Hp);
    }

    [Fact]
    public void Only_the_fatal_blow_gives_a_chance_to_survive()
    {
        // With a rate of 0 the first blow kills. The second then meets a dead hero and must not
        // draw again.
        Teach(false, Row(TALENTS_Revive_75)).talentRate = [0];
        Cast(Enemy, OnEnemies(SELECT_ENEMY_ONE, Blow(Hp), Blow(Hp)), Hero);

        Assert.Single(Draws, BattleRandomType.TALENT_HIT.reason);
    }

    static void EndEnemiesTurnHurt()
    {
        // The damage has to come first, since the refresh is what answers it.
        Hero.hurt(1, out _, out _);
        BattleManager.Instance.RefreshHumanBuff(whichRound: true);
    }

    /// <summary>Gives the first hero a talent that always fires.</summary>
    ConfImpact Teach(bool byArtifact, ConfImpact row, bool onEnemies = false)
    {
        row.talentRate = [100];
        // Talent ids run parallel to the impact types, so a type two above Wound gets the id two
        // above Wound's. TALENT_106 lies outside that run and has an id of its own.
        var talentId =
            row.type == TALENT_106 ? BattleConstants.TALENTS_Revive_75_new : BattleConstants.TALENTS_Wound_70 + row.type - TALENTS_Wound_70;
        var skill = NewSkill(byArtifact ? null : talentId);
        if (onEnemies)
            skill.OnEnemies(SELECT_ENEMY_ONE, row);
        else
            skill.OnFriends(SELECT_MINE_ONE, row);

        // An artifact brings its skill as equipment, while a hero's own talent is found by id and
        // level.
        if (byArtifact)
            Equip(Hero, skill);
        else
            (Hero.TalentsSkillId, Hero.TalentsSkillLv) = (talentId, 1);
        return row;
    }
}
