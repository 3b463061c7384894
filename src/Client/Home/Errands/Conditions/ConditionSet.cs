/// <summary>Shares conditions out among heroes. A set of them is a mask, in which the first condition is the lowest bit.</summary>
public sealed class ConditionSet(IReadOnlyList<Condition> conditions)
{
    readonly int[] types =
    [
        .. conditions.Index().GroupBy(static entry => entry.Item.Type, static entry => 1 << entry.Index).Select(Enumerable.Sum),
    ];

    public int MatchedBy(HeroData hero) => conditions.Index().Sum(entry => entry.Item.Match(hero) ? 1 << entry.Index : 0);

    /// <summary>What is met once a hero has joined: of those that he matches, he takes the first free one of every type.</summary>
    public int Take(int met, int matched)
    {
        foreach (var type in types)
        {
            var free = matched & type & ~met;
            met |= free & -free;
        }
        return met;
    }

    public int MetBy(IEnumerable<HeroData> heroes) => heroes.Select(MatchedBy).Aggregate(0, Take);
}
