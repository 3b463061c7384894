namespace Kettlehelm.Servers.Game;

/// <summary>What heroes, troops and artifacts gain by using up others.</summary>
static class Experience
{
    /// <summary>The cards of those ids; null when one must stay, as it is locked, stands in a team, or is the one to grow.</summary>
    /// <param name="inTeam">What a team's place names of that kind.</param>
    public static List<T>? Spare<T>(Player player, RecordBag<T> bag, int target, List<int> ids, Func<DTeamItem, int> inTeam)
        where T : msg_base, ICard
    {
        var cards = ids.Distinct().Select(bag.Find).OfType<T>().ToList();
        var needed = TeamState.Needed(player).Select(inTeam).Append(target).ToHashSet();
        var areSpare = ids.Count > 0 && cards.Count == ids.Count && cards.TrueForAll(card => !card.locked && !needed.Contains(card.id));
        return areSpare ? cards : null;
    }

    /// <summary>Turns experience into levels, as far as the cap. At the cap nothing is kept.</summary>
    /// <param name="needed">The experience that leads from a level to the next, 0 where there is no next one.</param>
    public static (int Level, int Left) Add(int level, int experience, int cap, Func<int, int> needed)
    {
        var walk = LevelWalk.Of(level, cap, experience, needed);
        level += walk.Levels;
        return (level, level < cap && needed(level) > 0 ? walk.Exp : 0);
    }
}
