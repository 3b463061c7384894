using System.Globalization;

/// <summary>How strong heroes are, and how they grow.</summary>
public static class HeroRules
{
    public const int FewestStarsToBreakUp = 4;

    const int ChanceOfDouble = 25;
    const int FullyGrownFactor = 5;
    const int Certain = 100;

    public static ConfHeroUpLevel? LevelRow(ConfHero kind, int rank, int level) =>
        ConfHeroUpLevel.Get(Key($"{kind.star}{rank}0{level:00}"));

    /// <summary>What it takes to leave a rank.</summary>
    public static ConfHeroUpgrade? AscensionRow(ConfHero kind, int rank) =>
        ConfHeroUpgrade.Get(Key($"{kind.relation}{kind.star}{rank}0{LevelCap(kind, rank)}"));

    /// <summary>The tree of his talents, and how much they count.</summary>
    public static ConfTalentClassRelation? TalentRow(ConfHero kind) =>
        ConfTalentClassRelation.Get(Key($"{kind.heroClass * 10}{kind.star}"));

    /// <summary>What breaking up such a hero costs and brings; null when the college can't do it.</summary>
    public static ConfDisenchantLoot? BreakUpRow(ConfHero kind, int college) => ConfDisenchantLoot.Get(college * 10 + kind.star);

    /// <summary>The highest level of a rank.</summary>
    public static int LevelCap(ConfHero kind, int rank) => kind.titleLv[Math.Clamp(rank, 1, kind.titleLv.Length) - 1];

    /// <summary>What he takes of a team's limit. Every ascension names the cost from then on.</summary>
    public static int TeamCost(ConfHero kind, int rank) =>
        rank < 2 ? kind.teamCost : AscensionRow(kind, rank - 1)?.teamCostAdd ?? kind.teamCost;

    /// <summary>The heroes that a player can keep.</summary>
    public static int Beds(int playerLevel, int extensions) =>
        (ConfHuman.Get(playerLevel)?.Maxherocap ?? 0) + (ConfHeroBag.Get(extensions)?.expandingTotal ?? 0);

    /// <summary>The next purchase of beds; null when all are bought.</summary>
    public static ConfHeroBag? NextBeds(int extensions) => ConfHeroBag.Get(extensions + 1);

    /// <summary>How many it brings.</summary>
    public static int NewBeds(int extensions) => NextBeds(extensions)?.heroExpanding ?? 0;

    /// <summary>A level with those of the ranks before.</summary>
    public static int TotalLevel(ConfHero kind, int rank, int level) => level + kind.titleLv.Take(rank - kind.title).Sum();

    /// <param name="totalLevel">With those of the ranks before.</param>
    /// <param name="talents">The power of those that he has learned.</param>
    public static int Power(ConfHero kind, int rank, int totalLevel, int skillLevel, float talents)
    {
        var power = kind.powerUpLv * (totalLevel - 1) + kind.power;
        power += kind.powerUpgrade * (rank - 1);
        power += kind.powerUpSkill * (skillLevel - 1);
        power += TalentRow(kind) is { powerRate: > 0 } row ? row.powerRate * talents : talents;
        return (int)power;
    }

    /// <summary>His full health in battle, with what he carries.</summary>
    public static int Health(DMatchHero shown)
    {
        var hero = shown.hero;
        var health = ConfHero.Get(hero.confId) is { } kind
            ? BaseValues.OfHero(kind.hp, kind.hpUpLv, kind.hpUpgrade, kind.titleLv, hero.rank, hero.level)
            : 0;
        if (ConfArtifacts.Get(shown.equipmentSn) is { } artifact)
            health += BaseValues.OfArtifact(artifact.hp, artifact.hpUpLv, ArtifactRules.LevelsGained(artifact, shown.equipmentLevel));
        health = TalentRules.Raise(
            health,
            TalentRules.Sum(hero.talents, TalentRules.HealthRate),
            TalentRules.Sum(hero.talents, TalentRules.FlatHealth)
        );
        var troop = ConfTroops.Get(shown.troopSn) is { } row ? TroopRules.BonusRow(row, shown.troopLevel) : null;
        return Math.Max(1, (100 + (troop?.buff3 ?? 0)) * health / 100);
    }

    /// <summary>The experience that it takes to leave a level; 0 for the highest of the rank.</summary>
    public static int Needed(ConfHero kind, int rank, int level) =>
        level < LevelCap(kind, rank) ? LevelRow(kind, rank, level)?.upgradeExp ?? 0 : 0;

    /// <summary>The experience that a hero gets from using up another of that rank and level.</summary>
    public static int Worth(ConfHero kind, ConfHero other, int rank, int level) =>
        (other.IsExpCard ? ConfHeroUpLevel.Get(other.star) : LevelRow(other, rank, level)) is { } row
            ? LevelWalk.Worth(row.supplyExp, row.colorAdd, other.relation == kind.relation)
            : 0;

    /// <summary>The chance in per cent that his special skill rises with them.</summary>
    public static int SkillChance(ConfHero kind, int rank, int level, IEnumerable<ConfHero> others)
    {
        var isFullyGrown = rank >= kind.maxTitle && level >= LevelCap(kind, rank);
        return Math.Min(others.Sum(ChanceOf) * (isFullyGrown ? FullyGrownFactor : 1), Certain);

        int ChanceOf(ConfHero other) =>
            other.sn == kind.sn ? ChanceOfDouble
            : other.relation == kind.relation ? 2 * other.star
            : other.star;
    }

    // The digits stand side by side. What is no number finds no row.
    static int Key(string digits) => int.TryParse(digits, NumberStyles.None, CultureInfo.InvariantCulture, out var key) ? key : 0;
}
