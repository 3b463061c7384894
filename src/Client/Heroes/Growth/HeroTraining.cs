/// <summary>What a hero gets from using up others.</summary>
public class HeroTraining
{
    readonly HeroData hero;

    public HeroTraining(HeroData hero, List<HeroData> cards)
    {
        this.hero = hero;
        Exp = cards.Sum(card => HeroRules.Worth(hero.ConfHero, card.ConfHero, card.Dhero.rank, card.HeroLevel));
        Walk = LevelWalk.Of(hero.HeroLevel, hero.LevelCap, hero.Dhero.exp + Exp, NeededAt);
        SkillChance = HeroRules.SkillChance(hero.ConfHero, hero.Dhero.rank, hero.HeroLevel, cards.Select(static card => card.ConfHero));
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

    int NeededAt(int level) => HeroRules.Needed(hero.ConfHero, hero.Dhero.rank, level);
}
