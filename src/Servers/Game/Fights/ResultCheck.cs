namespace Kettlehelm.Servers.Game;

/// <summary>Whether a result belongs to the battle that was handed out. Its outcome is taken as reported.</summary>
static class ResultCheck
{
    public static bool Fits(DBattleResult result, BattleState battle) =>
        result.battleType == battle.Type
        // Only levels have one, and their records name it.
        && (battle.Level == 0 || result.levelId == battle.Level)
        && HasHeroesOf(result, battle.Team)
        && ItemsUsedIn(result)
            .CountBy(item => item)
            .All(use => use.Value <= battle.Team.battleItem.Find(item => item.sn == use.Key)?.count);

    /// <summary>One entry for each use, in order.</summary>
    public static IEnumerable<int> ItemsUsedIn(DBattleResult result) =>
        result
            .waves.SelectMany(wave => wave.events)
            .Where(move => move.eventType == BattleEventType.UseItem)
            .Select(move => move.@params.FirstOrDefault());

    // Not the troops: the client gives a hero without one the basic troop of his element.
    static bool HasHeroesOf(DBattleResult result, DBattleTeam team) =>
        result
            .heros.Select(hero => (hero.id, hero.sn, hero.rank, hero.level, hero.skillLevel, hero.position))
            .SequenceEqual(team.battleHero.Select(hero => (hero.id, hero.sn, hero.rank, hero.level, hero.skillLevel, hero.position)));
}
