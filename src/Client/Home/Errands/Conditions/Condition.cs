/// <summary>What one of the heroes on an errand must be.</summary>
public abstract class Condition(DispatchConditionType type, int value)
{
    public DispatchConditionType Type { get; } = type;

    public int Value { get; } = value;

    /// <summary>Null for a type that the game doesn't know.</summary>
    public static Condition? Get(int type, int value) =>
        (DispatchConditionType)type switch
        {
            DispatchConditionType.Relation => new RelationCondition(value),
            DispatchConditionType.Class => new ProfessionCondition(value),
            DispatchConditionType.Star => new StarCondition(value),
            DispatchConditionType.Rank => new RankCondition(value),
            _ => null,
        };

    public bool Match(HeroData hero) => ErrandRules.Meets(hero.ConfHero, hero.Dhero.rank, Type, Value);
}
