/// <summary>What a hero gets from using up others. The servers reckon the same way.</summary>
public class HeroTraining
{
    const int ChanceOfDouble = 25;
    const int FullyGrownFactor = 5;
    const int Certain = 100;

    readonly HeroData hero;

    public HeroTraining(HeroData hero, List<HeroData> cards)
    {
        this.hero = hero;
        Exp = cards.Sum(ExpOf);
        Walk = LevelWalk.Of(hero.HeroLevel, hero.LevelCap, hero.Dhero.exp + Exp, NeededAt);
        var isFullyGrown = hero.HasLastRank && hero.HeroLevel >= hero.LevelCap;
        SkillChance = Math.Min(cards.Sum(ChanceOf) * (isFullyGrown ? FullyGrownFactor : 1), Certain);
    }

    public int Exp { get; }

    public LevelWalk Walk { get; }

    /// <summary>That his special skill rises, in per cent.</summary>
    public int SkillChance { get; }

    public int Level => hero.HeroLevel + Walk.Levels;

    /// <summary>What the level reached takes; 0 when it is the highest.</summary>
    public int NeededThere => NeededAt(Level);

    /// <summary>The experience that led from one record of a hero to a later one of the same rank.</summary>
    public static int ExpBetween(HeroData before, HeroData after) =>
        Enumerable
            .Range(before.HeroLevel, Math.Max(after.HeroLevel - before.HeroLevel, 0))
            .Sum(level => after.LevelRow(level)?.upgradeExp ?? 0)
        + after.Dhero.exp
        - before.Dhero.exp;

    int NeededAt(int level) => level < hero.LevelCap ? hero.LevelRow(level)?.upgradeExp ?? 0 : 0;

    int ExpOf(HeroData card) =>
        (card.IsExpCard ? ConfHeroUpLevel.Get(card.ConfHero.star) : card.ConfHeroUpLevel) is { } row
            ? row.supplyExp + (IsKindred(card) ? (int)(row.colorAdd / 100f * row.supplyExp) : 0)
            : 0;

    int ChanceOf(HeroData card) => card.ConfHero.sn == hero.ConfHero.sn ? ChanceOfDouble : card.ConfHero.star * (IsKindred(card) ? 2 : 1);

    bool IsKindred(HeroData card) => card.ConfHero.relation == hero.ConfHero.relation;
}
