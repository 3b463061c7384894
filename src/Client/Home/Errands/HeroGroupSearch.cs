/// <summary>Finds the first group, in the order of the candidates, that meets all conditions of an errand.</summary>
public sealed class HeroGroupSearch
{
    readonly List<Condition> conditions;
    readonly List<(HeroData Hero, int Mask)> candidates;
    readonly List<HeroData> group = [];
    readonly int size;
    readonly int all;

    public HeroGroupSearch(DispatchTask task, IEnumerable<HeroData> heroes)
    {
        size = task.HeroPosCount;
        all = task.AllConditions;
        // A hero takes the hardest condition that he meets.
        conditions = [.. task.Conditions.OrderByDescending(static condition => (condition.Type, condition.Value))];
        // Heroes who meet the same conditions can stand in for each other, so a group needs no more of them than it has places.
        var seen = new Dictionary<int, int>();
        candidates =
        [
            .. heroes
                .Select(hero => (Hero: hero, Mask: MaskOf(hero)))
                .Where(candidate => (seen[candidate.Mask] = seen.GetValueOrDefault(candidate.Mask) + 1) <= size),
        ];
    }

    public List<HeroData> Find() =>
        candidates.Aggregate(0, static (masks, candidate) => masks | candidate.Mask) == all && Fill(0) ? group : [];

    int MaskOf(HeroData hero) => conditions.Index().Sum(asked => asked.Item.Match(hero) ? 1 << asked.Index : 0);

    bool Fill(int covered)
    {
        if (group.Count == size)
            return Condition.MetBy(conditions, group) == all;
        var isLast = group.Count == size - 1;
        foreach (var (hero, mask) in candidates)
        {
            if (isLast && (covered | mask) != all || group.Contains(hero))
                continue;
            group.Add(hero);
            if (Fill(covered | mask))
                return true;
            group.RemoveAt(group.Count - 1);
        }
        return false;
    }
}
