/*
 * Works out a hero's full health in whole numbers: base value, plus artifact, then talents, then
 * the troop's percentage. Each division drops its fraction, so reordering or merging the steps
 * would give other results than the client's.
 */
namespace Kettlehelm.Servers.Game;

static class HeroHealth
{
    // kinds of talents
    const int Flat = 2;
    /// <summary>
    /// Talents of this kind are in hundredths of a percent: 1250 counts as 12 percent.
    /// </summary>
    const int Rate = 5;

    /// <summary>A hero's full health with his artifact, talents and troop. The client draws its bars by the same steps.</summary>
    public static int Of(DMatchHero shown)
    {
        var hero = shown.hero;
        var health = ConfHero.Get(hero.confId) is { } kind
            ? BaseValues.OfHero(kind.hp, kind.hpUpLv, kind.hpUpgrade, kind.titleLv, hero.rank, hero.level)
            : 0;
        // Growth counts from the artifact's starting level: level 8 with a start of 1 gives 7
        // steps.
        if (ConfArtifacts.Get(shown.equipmentSn) is { } artifact)
            health += BaseValues.OfArtifact(
                artifact.hp,
                artifact.hpUpLv,
                Math.Clamp(shown.equipmentLevel - artifact.level, 0, artifact.maxLevel)
            );
        // The rate covers hero and artifact, while the flat part is added afterwards and isn't
        // raised by it. Health 1000, rate 1250 and flat 50 give 1000 * 112 / 100 + 50 = 1170.
        health = health * (100 + Learned(hero, Rate) / 100) / 100 + Learned(hero, Flat);
        // The row key joins both numbers: buffUpID 12 at level 7 reads row 1207. A missing row
        // adds nothing.
        var troop = ConfTroops.Get(shown.troopSn) is { } row ? ConfBuffUp.Get(row.buffUpID * 100 + shown.troopLevel)?.buff3 ?? 0 : 0;
        // With a troop bonus of 15, 1170 becomes 1345. The floor of 1 covers heroes without a row.
        return Math.Max(1, (100 + troop) * health / 100);
    }

    /// <summary>
    /// Sums the talents of one kind, leaving out those with a passive skill and cells without a
    /// row.
    /// </summary>
    static int Learned(DHero hero, int kind) =>
        hero
            .talents.Select(cell => ConfTalent.Get(ConfTalentGrid.Get(cell)?.relatedTalentId ?? 0))
            .Sum(talent => talent is { passiveSkillId: < 1 } && talent.statType == kind ? talent.statValue : 0);
}
