/*
 * Casts the skills of ConfSkill one after the other in a crowded battle and checks the fighters
 * afterwards. Sets splits a skill into its numbered impact sets; for each, a test has Prepare
 * build the field, may add spells of its own, and then has Play pick the class that casts and run
 * the effect to its end. Prepare must come first, because it opens the battle and seeds the dice,
 * so that two casts with the same attempt start alike. Failures are gathered by sn and asserted
 * after the loop, so that one run names them all.
 */
using static ImpactType;
using static SelectTargetType;

/// <summary>The game's own skills, each cast by whoever casts it in the game, on a field where every kind of impact finds work.</summary>
public sealed class ShippedSkillTests : ArenaTest
{
    /// <summary>Chances must come true, and every colour must be alive, in one of so many tries.</summary>
    const int Tries = 10;

    /// <summary>An artifact lifts a skill one level beyond the last.</summary>
    const int HighestLevel = 9;

    /// <summary>
    /// Play asks this list before OfNobody, so a skill found in both is cast as an item's.
    /// </summary>
    static int[] OfItems => [.. ConfItem.array.Select(static item => item.skill)];

    /// <summary>
    /// These go through AllianceBattleSkill, which is told a side and a level but no casting
    /// fighter.
    /// </summary>
    static int[] OfNobody =>
        [
            .. ConfFamily.array.Select(static family => family.passiveSkillId1),
            .. ConfAllianceWarSkill.array.Select(static war => war.sn),
            .. ConfMineActiveShow.array.Select(static mine => mine.skillSn),
            .. ConfLevelInfo.array.SelectMany(static level => new[] { level.battleSkill, level.battleSkill2 }),
            .. ConfActiveInfo.array.SelectMany(static level => level.choseBuff),
            .. ConfActiveInfo.array.SelectMany(static level =>
                new[] { level.battleSkill, level.battleSkill2, level.battleSkill3, level.battleSkill4 }
            ),
        ];

    /// <summary>
    /// Left out just where each impact must have an effect; the other tests cast these skills too.
    /// </summary>
    static int[] NeverCast =>
        [
            .. ConfHero.array.Select(static hero => hero.resist),
            .. ConfMonster.array.Select(static monster => monster.defSkill),
            .. ConfMinion.array.Select(static minion => minion.specialSkill),
        ];

    /// <summary>
    /// Yields three sets for each skill, even where a set holds no impacts, so tests that need some
    /// must filter.
    /// </summary>
    static IEnumerable<(ConfSkill Skill, ImpactSet Set)> Sets =>
        ConfSkill.array.SelectMany(static skill => Enumerable.Range(1, 3).Select(number => (skill, ImpactSet.Of(skill, number))));

    [Theory]
    [InlineData(1, false)]
    [InlineData(1, true)]
    [InlineData(HighestLevel, false)]
    [InlineData(HighestLevel, true)]
    public void Every_skill_completes_and_shows_all_that_it_has_done(int level, bool byEnemy)
    {
        List<int> faulty = [];
        foreach (var (skill, set) in Sets.Where(static each => each.Set.OnEnemies.Concat(each.Set.OnFriends).Any()))
        {
            // The level serves as the attempt too: 1 leaves the fighters at position 2 with 1
            // health, 9 does not, as 9 % 3 is 0. Both fell position 5.
            Prepare(attempt: level);
            var hasCompleted = Play(skill, set, level, byEnemy);
            if (!hasCompleted || TakeErrors().Count > 0 || !Fighters().All(IsShownAsHeIs))
                faulty.Add(skill.sn);
        }
        Assert.Empty(faulty);
    }

    [Fact]
    public void Every_impact_does_something_where_its_skill_puts_it()
    {
        List<int> idle = [];
        var blow = Blow(150).sn;
        // The yardstick: a blow on all enemies and nothing for friends. Each row is tried on top
        // of it, so a difference in outcome comes from the row.
        var bare = new ImpactSet([SELECT_ENEMY_ALL], [blow], [], []);
        foreach (var (skill, set) in Sets.Where(static each => !NeverCast.Contains(each.Skill.sn)))
        {
            // Kinds and impacts pair up by index: the row keeps its own target kind and comes
            // before the blow.
            foreach (var (row, kind) in set.OnEnemies)
                Try(skill, row, bare with { EnemyKinds = [kind, SELECT_ENEMY_ALL], EnemyImpacts = [row.sn, blow] });
            foreach (var (row, kind) in set.OnFriends)
                Try(skill, row, bare with { FriendKinds = [kind], FriendImpacts = [row.sn] });
        }
        Assert.True(idle.Count == 0, $"These do nothing: {string.Join(", ", idle)}");

        // The blow gives life steals and the rewards for kills something to count. Talents' rows only hold numbers.
        void Try(ConfSkill skill, ConfImpact row, ImpactSet with)
        {
            // Both outcomes share an attempt, hence the same field and dice. A row is idle if all
            // ten pairs are equal; the first difference ends the search.
            if (
                row.talentRate.Length == 0
                && Enumerable.Range(0, Tries).All(attempt => Outcome(skill, with, attempt) == Outcome(skill, bare, attempt))
            )
                idle.Add(row.sn);
        }
    }

    [Theory]
    [InlineData(RECOVER_NO_EFFECT)]
    [InlineData(REVIVE_NO_EFFECT)]
    [InlineData(LIMIT_POWER)]
    [InlineData(BAN_ADD_BUFF)]
    [InlineData(BAN_SUMMON_MINION)]
    [InlineData(DEBUFF_AGAINST)]
    public void No_skill_gives_a_fighter_what_a_spell_keeps_from_him(int type)
    {
        // A set, since one skill can fail in several of its impact sets and in four pairings of
        // sides, but should be named once.
        SortedSet<int> faulty = [];
        foreach (var (skill, set) in Sets.Where(static each => each.Set.OnEnemies.Concat(each.Set.OnFriends).Any()))
        {
            foreach (var (areEnemies, byEnemy) in new[] { (false, false), (false, true), (true, false), (true, true) })
            {
                Prepare(attempt: skill.sn);
                // Comes before the counting, so that the spells given here belong to the values
                // held and do not pass for a gain.
                Tempt();
                // The dead are left out unless revival is tested, since getting up would raise
                // their health without any healing. The values are fixed here, before the barring
                // spell is given.
                var held = Sides
                    .All(areEnemies)
                    .Where(fighter => type == REVIVE_NO_EFFECT || fighter.hp > 0)
                    .ToDictionary(static h => h, Held);
                // The type keeps the spell from being cleared; a skill that removed it first could
                // rightly give what it bars.
                foreach (var fighter in held.Keys)
                    Give(fighter, Debuff(type, change: static row => row.buffType = row.buffType2 = BattleConstants.BUFF_TYPE_NO_CLEAR));
                Play(skill, set, level: 1, byEnemy);
                if (held.Any(before => Held(before.Key) > before.Value))
                    faulty.Add(skill.sn);
            }
        }
        Assert.Empty(faulty);

        // For revival, health is cut down to 0 or 1: a living fighter healed from 400 to 500 stays
        // at 1, and just a rise from 0 counts.
        long Held(BattleHuman h) =>
            type switch
            {
                RECOVER_NO_EFFECT => h.hp,
                REVIVE_NO_EFFECT => Math.Min(h.hp, 1),
                LIMIT_POWER => h.power,
                BAN_ADD_BUFF => h.GetGoodBuffCount(),
                BAN_SUMMON_MINION => h.MinionList.Count,
                _ => h.GetDeBuffCount(),
            };
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whom_his_own_skill_has_felled_stays_down(bool byEnemy)
    {
        List<int> faulty = [];
        // Needs both halves: the blow on enemies can come back and fell the caster, and the part
        // for friends could then wrongly raise him.
        foreach (var (skill, set) in Sets.Where(static each => each.Set.OnEnemies.Any() && each.Set.OnFriends.Any()))
        {
            Prepare(attempt: 0);
            BattleHuman caster = byEnemy ? Enemy : Hero;
            // With 1 health, the slightest reflected damage is enough to fell him.
            caster.hp = 1;
            Give(Sides.Living(!byEnemy)[0], Buff(REFLECT_RATE_BUFF, rate: 100));
            Play(skill, set, level: 1, byEnemy);
            // A caster who was not felled proves nothing and passes. The fault is to be alive
            // although a Hurt entry with his side and confSn ends in 0.
            if (
                caster.hp > 0
                && Entries(BattleLogType.Hurt).Any(hurt => hurt[0] == caster.Side && hurt[1] == caster.confSn && hurt[^1] == 0)
            )
                faulty.Add(skill.sn);
        }
        Assert.Empty(faulty);
    }

    /// <summary>Everybody steals from his opposite, and gains by blows and rebounds.</summary>
    void Tempt()
    {
        // The explicit type arguments make both halves of the pair BattleHuman, so that it can be
        // swapped and each fighter gets his opposite as giver.
        foreach (var (hero, enemy) in Heroes.Zip<BattleHuman, BattleHuman>(Enemies))
        foreach (var (fighter, opposite) in new[] { (hero, enemy), (enemy, hero) })
        {
            Give(fighter, Debuff(STEAL_RECEIVE, rate: 50), opposite);
            Give(fighter, Debuff(STEAL_MANA, data1: 50, data2: 10, change: static row => row.data3 = 70), opposite);
            Give(fighter, Buff(NORMAL_ATTACK_RECEIVE, rate: 50));
            Give(fighter, Buff(HURT_REBOUND, rate: 20));
            Give(fighter, Buff(HURT_ADD_MANA, data1: 10));
        }
    }

    static IEnumerable<BattleHuman> Fighters() => [.. Heroes, .. Enemies];

    /// <summary>
    /// Ghosts need just a dead flag that agrees with their health; for others the view's health and
    /// shield must match as well.
    /// </summary>
    static bool IsShownAsHeIs(BattleHuman fighter) =>
        fighter.dead == (fighter.hp == 0) && (fighter.IsGhost || fighter.Show.Hp == fighter.hp && fighter.Show.Shield == fighter.shieldHp);

    /// <summary>
    /// Writes the state after a cast as text, so that two casts can be compared at once. Of buffs
    /// it holds the types, of minions their summed health.
    /// </summary>
    string Outcome(ConfSkill skill, ImpactSet set, int attempt)
    {
        Prepare(attempt);
        Play(skill, set, level: 1, byEnemy: false);
        var fighters = Fighters().Select(static h => $"{h.relation} {h.hp} {h.getMaxHp()} {h.power} {(h as BattleEnemy)?.round}");
        var company = Fighters()
            .Select(static h => $"{string.Join(',', h.buffs.Select(static buff => buff.conf.type))} {h.MinionList.Sum(static m => m.hp)}");
        // A change to the board leaves no mark on the fighters, so it is recognised by the reasons
        // of the random draws it makes.
        return $"{string.Join(';', fighters.Concat(company))} {Draws.Any(IsOfBoard)}";

        static bool IsOfBoard(int reason) =>
            reason == BattleRandomType.RANDOMIZE.reason || reason == BattleRandomType.CHANGE_MATCHITEM_COLOR.reason;
    }

    /// <summary>All are hurt, half charged, blessed, cursed and have minions; some are dead or nearly so, one is stunned.</summary>
    void Prepare(int attempt)
    {
        Open(static monster => monster.weekPiont = 1);
        // An impact that clears minions by sn needs one with that sn on the field, so the first
        // such row names the minion that is summoned.
        var named = ConfImpact
            .array.Where(static row => row.type == CLEAR_MINION_SN)
            .Select(static row => new ConfMinion { sn = row.data1, hp = 20 });
        foreach (var fighter in Fighters())
        {
            // Attempts 0, 3, 6 and 9 leave nobody at 1 health, so impacts that depend on the
            // weakest meet both cases.
            fighter.hp = fighter.position == 2 && attempt % 3 > 0 ? 1 : Hp * 2 / 5;
            fighter.power = Bar / 2;
            fighter.Show.RefreshHp();
            Give(fighter, Buff(CRIT_BUFF));
            Give(fighter, Debuff(CRIT_BUFF, change: static row => row.buffGroup = 139));
            (fighter as BattleHeroData)?.confHero.casterMinion = MinionRow().sn;
            if (fighter.hp > 1)
                Summon(fighter, named.ElementAtOrDefault(0) ?? MinionRow(hp: 20));
        }
        // Open was asked for a weak point; it is hit three times where it currently stands before
        // its action runs.
        for (var hit = 0; hit < 3; hit++)
            Enemy.AddHitWeakPoint(Enemy.CurWeakPointX);

        Enemy.WeakPointAction();
        // Even attempts fell position 4 and odd ones position 5, on both sides.
        foreach (var fallen in Fighters().Where(fighter => fighter.position == 4 + attempt % 2))
        {
            fallen.hurt(Hp, out _, out _);
            fallen.HurtMovie(hpZeroOneAction: fallen.KillNoMovie);
        }
        // Comes last, so that draws made while building the field do not shift the dice of the
        // cast.
        Reseed(attempt);
    }

    /// <summary>Casts a set as the skill's own would be cast; true if it completes.</summary>
    bool Play(ConfSkill skill, ImpactSet set, int level, bool byEnemy)
    {
        // A fresh row carries the set, so the shipped row stays unchanged; lookups below therefore
        // go by skill.sn, not by the copy's.
        var copy = NewSkill();
        copy.bulletTime = skill.bulletTime;
        (copy.targetEnemy, copy.impactEnemy, copy.targetFriend, copy.impactFriend) = set;
        var hasCompleted = false;
        BattleHuman caster = byEnemy ? Enemy : Hero;
        BattleSkill? cast;
        if (OfItems.Contains(skill.sn))
            cast = new ItemBattleSkill(copy, new(1), Complete).doEffect(ChosenFor(skill));
        else if (OfNobody.Contains(skill.sn))
            cast = new AllianceBattleSkill(copy, Complete, byEnemy, level).doEffect(
                skill.targetFriend is [SELECT_MINE_ONE] ? caster : null
            );
        else
            cast = HeroBattleSkill.GetOne().InitData(Model, copy, caster, level, Complete).doEffect(null);

        // The cast can be null, and completion may be reported as late as in Settle, so the flag
        // is read after both steps.
        cast?.playEffect();
        Settle();
        return hasCompleted;

        void Complete() => hasCompleted = true;
    }

    /// <summary>
    /// First throws if no hero is dead, so a reviving item relies on Prepare having felled one.
    /// </summary>
    static BattleHuman ChosenFor(ConfSkill item) =>
        item.targetEnemy.Length > 0 ? Enemy
        : ConfImpact.All(item.impactFriend).Any(static row => row.type == REVIVE) ? Heroes.First(static hero => hero.dead)
        : Hero;
}
