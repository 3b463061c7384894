public enum DispatchConditionType
{
    Relation = 1,
    Class,
    Star,
    Rank,
    EvolutionLevel,
}

/// <summary>What one of the heroes on an errand must be.</summary>
public readonly record struct Condition(DispatchConditionType Type, int Value)
{
    public bool IsKnown => Type is >= DispatchConditionType.Relation and <= DispatchConditionType.Rank;

    /// <summary>Which conditions a group meets, as a bit for each. In turn, each hero takes the first free one of every type.</summary>
    public static int MetBy(IReadOnlyList<Condition> conditions, IEnumerable<HeroData> heroes)
    {
        var met = 0;
        foreach (var hero in heroes)
        {
            var takenTypes = 0;
            foreach (var (index, condition) in conditions.Index())
            {
                if ((met & 1 << index) != 0 || (takenTypes & 1 << (int)condition.Type) != 0 || !condition.Match(hero))
                    continue;
                met |= 1 << index;
                takenTypes |= 1 << (int)condition.Type;
            }
        }
        return met;
    }

    public bool Match(HeroData hero) =>
        Type switch
        {
            DispatchConditionType.Relation => hero.ConfHero.relation == Value,
            DispatchConditionType.Class => hero.ConfHero.heroClass == Value,
            DispatchConditionType.Star => hero.ConfHero.star >= Value,
            DispatchConditionType.Rank => hero.Dhero.rank >= Value,
            _ => false,
        };
}
