/// <summary>Finds the first group, in the order of the candidates, that meets all conditions of an errand.</summary>
public sealed class HeroGroupSearch
{
    readonly ConditionSet conditions;
    readonly (HeroData Hero, int Mask)[] candidates;
    readonly List<HeroData> group = [];
    readonly int size;
    readonly int all;

    /// <param name="flag">A bit for each condition.</param>
    public HeroGroupSearch(DispatchTask task, int flag, IEnumerable<HeroData> heroes)
    {
        size = task.HeroPosCount;
        all = flag;
        // A hero takes the hardest condition that he meets.
        conditions = new([.. task.conditions.OrderByDescending(static condition => (condition.Type, condition.Value))]);
        // Heroes who meet the same conditions can stand in for each other, so a group needs no more of them than it has places.
        var seen = new Dictionary<int, int>();
        candidates =
        [
            .. heroes
                .Select(hero => (Hero: hero, Mask: conditions.MatchedBy(hero)))
                .Where(candidate => (seen[candidate.Mask] = seen.GetValueOrDefault(candidate.Mask) + 1) <= size),
        ];
    }

    public List<HeroData> Find() =>
        candidates.Aggregate(0, static (masks, candidate) => masks | candidate.Mask) == all && Fill(0) ? group : [];

    bool Fill(int met)
    {
        if (group.Count == size)
            return met == all;
        // Not even heroes who match everything could do it with the places that are left.
        var best = met;
        for (var place = group.Count; place < size; place++)
            best = conditions.Take(best, all);
        if (best != all)
            return false;
        foreach (var (hero, mask) in candidates)
        {
            if (group.Contains(hero))
                continue;
            group.Add(hero);
            if (Fill(conditions.Take(met, mask)))
                return true;
            group.RemoveAt(group.Count - 1);
        }
        return false;
    }
}
