/*
 * Collects the skills that players and enemies can bring into a battle, follows them to their
 * impacts, and compares what these use with the values the code knows. SkillsInPlay feeds
 * ImpactsInPlay, and Constants reads the known values by reflection, so a newly added constant
 * fails its test until some reachable skill uses it.
 */
using System.Reflection;

/// <summary>A rule that no fighter, item or level uses can't be seen, and nobody would know whether it works.</summary>
public sealed class RulesInPlayTests : ShippedContentTest
{
    static IEnumerable<ConfSkill> SkillsInPlay
    {
        get
        {
            // Only monsters placed in a level count; a row in the monster table alone can't be
            // met.
            var met = ConfLevelData.array.SelectMany(static waves => (int[])[waves.boss1, .. waves.enemyList1, .. waves.enemyListEnd]);
            // Artifacts take a detour: skill4 names a row of artifact skills, which in turn names
            // the skills proper.
            int[] keys =
            [
                .. ConfHero.array.SelectMany(static hero => new[] { hero.specialSkill, hero.resist }),
                .. met.Select(ConfMonster.Get)
                    .OfType<ConfMonster>()
                    .SelectMany(static monster => new[] { monster.specialSkill, monster.defSkill, monster.talentSkill }),
                .. ConfMinion.array.SelectMany(static minion => new[] { minion.specialSkill, minion.per1Turn, minion.turnSkill }),
                .. ConfTalent.array.Select(static talent => talent.passiveSkillId),
                .. ConfItem.array.Select(static item => item.skill),
                .. ConfArtifacts
                    .array.Select(static artifact => ConfArtifactSkill.Get(artifact.skill4))
                    .OfType<ConfArtifactSkill>()
                    .SelectMany(static gift => new[] { gift.skillPer, gift.skillResist, gift.skillTalent }),
            ];
            // Keys without a row give null, which OfType drops. Many columns may be empty, so this
            // is no error here.
            return keys.Select(ConfSkill.Get).OfType<ConfSkill>();
        }
    }

    static IEnumerable<ConfImpact> ImpactsInPlay =>
        SkillsInPlay
            .SelectMany(static s =>
                (int[])[.. s.impactEnemy, .. s.impactEnemy2, .. s.impactEnemy3, .. s.impactFriend, .. s.impactFriend2, .. s.impactFriend3]
            )
            .Select(static key => ConfImpact.Get(key)!);

    /// <summary>
    /// Compared for equality, so the exception is checked too: the test also fails once something
    /// uses IMPACT_NO_EFFECT.
    /// </summary>
    [Fact]
    public void A_player_can_meet_every_type_of_impact() =>
        Assert.Equal(
            [ImpactType.IMPACT_NO_EFFECT],
            Constants(typeof(ImpactType)).Except(ImpactsInPlay.Select(static impact => impact.type))
        );

    [Fact]
    public void A_player_can_meet_every_kind_of_target()
    {
        // Targets are taken from the skills themselves, for enemies and friends in all three
        // slots.
        var used = SkillsInPlay.SelectMany(static s =>
            (int[])[.. s.targetEnemy, .. s.targetEnemy2, .. s.targetEnemy3, .. s.targetFriend, .. s.targetFriend2, .. s.targetFriend3]
        );
        Assert.Empty(Constants(typeof(SelectTargetType)).Except(used));
    }

    /// <summary>
    /// Works both ways: a type from 1 to 7 that nothing fires fails, and so does a bullet of any
    /// other type.
    /// </summary>
    [Fact]
    public void A_player_can_meet_every_kind_of_bullet() =>
        Assert.Equal(
            Enumerable.Range(1, 7),
            ImpactsInPlay.SelectMany(static impact => impact.bulletID).Select(static key => ConfBullet.Get(key)!.type).Distinct().Order()
        );

    /// <summary>
    /// IsLiteral keeps only const fields. They belong to the type, so they are read without an
    /// instance, and they must be ints for the cast to succeed.
    /// </summary>
    static IEnumerable<int> Constants(Type type) =>
        type.GetFields(BindingFlags.Public | BindingFlags.Static)
            .Where(static each => each.IsLiteral)
            .Select(static each => (int)each.GetValue(null)!);
}
