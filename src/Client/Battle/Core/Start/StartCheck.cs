/// <summary>Finds out, before a screen opens, whether this game's tables can play a start.</summary>
public static class StartCheck
{
    /// <summary>What is missing, for the log; null when the battle can be played.</summary>
    public static string? FaultOf(BattleStart start) => Faults(start).FirstOrDefault();

    /// <summary>
    /// The faults come lazily and FaultOf takes only the first, so nothing after the first fault is
    /// evaluated. The order therefore decides which fault the log names: level, empty sides, heroes
    /// and artifacts, then waves.
    /// </summary>
    static IEnumerable<string> Faults(BattleStart start)
    {
        if (start.Rules.HasLevel && LevelFault(start) is { } fault)
            yield return fault;
        // A null team passes here; only a team that exists and has no heroes is a fault.
        if (start.Team is { battleHero.Count: 0 })
            yield return "no heroes";
        if (start.IsDuel && !start.PlacedOpponents.Any())
            yield return "no opponents";
        var heroes = (start.Team?.battleHero ?? []).Take(BattleStart.HeroSlots).Select(static hero => (hero.sn, hero.equipmentSn));
        // Both sides go through the same two lookups as pairs of hero and artifact. An artifact
        // number of 0 or less counts as none and isn't looked up.
        foreach (var (hero, artifact) in heroes.Concat(start.PlacedOpponents.Select(static foe => (foe.hero.confId, foe.equipmentSn))))
        {
            if (ConfHero.Get(hero) == null)
                yield return $"no hero {hero}";
            if (artifact > 0 && ConfArtifacts.Get(artifact) == null)
                yield return $"no artifact {artifact}";
        }
        foreach (var wave in start.Waves)
        {
            var monsters = wave.monsters.Take(BattleStart.EnemySlots).ToList();
            foreach (var monster in monsters.Where(static monster => ConfMonster.Get(monster.sn) == null))
                yield return $"no monster {monster.sn}";
            var formation = ConfArray.Get(wave.arraySn);
            // Opponents in a duel bring their own positions, while monsters fill the places from 1
            // upwards: three monsters need places 1, 2 and 3.
            var positions = start.IsDuel ? start.PlacedOpponents.Select(static foe => foe.position) : Enumerable.Range(1, monsters.Count);
            if (formation == null || positions.Any(position => FormationPlace.Of(formation, position) == null))
                yield return $"no places in formation {wave.arraySn}";
        }
    }

    static string? LevelFault(BattleStart start)
    {
        // One pattern covers a missing level, missing level data and a wave count of 0 or less, so
        // battleNum is positive below.
        if (start.GetLevelInfo()?.LevelData is not { battleNum: > 0 } level)
            return $"no level {start.LevelId}";
        // With battleNum 3 the first three waves must be numbered 1, 2, 3 in that order. 1, 3, 2
        // fails and so does 1, 2, but a fourth wave is ignored.
        var hasAll = start.Waves.Select(static wave => wave.wave).Take(level.battleNum).SequenceEqual(Enumerable.Range(1, level.battleNum));
        return hasAll ? null : $"not all waves of level {start.LevelId}";
    }
}
