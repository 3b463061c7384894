/// <summary>The tutorial's battles take their monsters, and often their heroes, from the level's own rows.</summary>
public static class TutorialStart
{
    public static BattleStart Of(BattleStart start)
    {
        // Empty when the level has no row or names no heroes; the player's own team then stays in
        // place.
        var lent = ConfLevelInfo.Get(start.LevelId)?.heroTeam ?? [];
        // The copy leaves the given start as it was. Without level data the waves are empty.
        return start with
        {
            IsTutorial = true,
            HasLentTeam = lent.Length > 0,
            Team = lent.Length > 0 ? TeamOf(lent) : start.Team,
            Waves = start.GetLevelInfo()?.LevelData is { } level ? WavesOf(level) : [],
            Materials = 0,
        };
    }

    /// <summary>
    /// Slots are numbered before unknown heroes are dropped, so the others keep their places: if
    /// the second of three has no row, positions 1 and 3 remain.
    /// </summary>
    static DBattleTeam TeamOf(int[] heroes) =>
        new()
        {
            battleHero =
            [
                .. heroes
                    .Select(
                        static (sn, slot) =>
                            new DBattleHero
                            {
                                id = sn,
                                sn = sn,
                                level = 1,
                                rank = 1,
                                skillLevel = 1,
                                position = slot + 1,
                            }
                    )
                    .Where(static hero => ConfHero.Get(hero.sn) != null),
            ],
        };

    static List<DBattleRoundInfo> WavesOf(ConfLevelData level)
    {
        // The end formation follows the listed ones: [5, 6] and 9 give 5, 6, 9 for waves 1 to 3.
        // If the list is empty or starts with 0, wave 1 gets the end formation. Waves beyond the
        // array get 0.
        int[] formations = level.monsterArray is [not 0, ..] ? [.. level.monsterArray, level.endArray] : [level.endArray];
        int[][] lists = [level.enemyList1, level.enemyList2, level.enemyList3, level.enemyList4];
        var waves = new List<DBattleRoundInfo>();
        for (var i = 0; i < level.battleNum; i++)
        {
            var wave = new DBattleRoundInfo { wave = i + 1, arraySn = formations.ElementAtOrDefault(i) };
            var countdowns = ConfArray.Get(wave.arraySn)?.atkFrist ?? [];
            // Only the last wave can take the end list, and only if that list has entries;
            // otherwise it uses its numbered list like the rest. A wave past the fourth without
            // the end list has no monsters.
            var isBoss = wave.wave == level.battleNum && level.enemyListEnd.Length > 0;
            // Count is read before the monster is added, so it is that monster's own index: the
            // first takes countdown 0 of the formation. Where the formation has no entry,
            // roundRemain is 0.
            foreach (var monster in isBoss ? level.enemyListEnd : lists.ElementAtOrDefault(i) ?? [])
                wave.monsters.Add(new() { sn = monster, roundRemain = countdowns.ElementAtOrDefault(wave.monsters.Count) });
            waves.Add(wave);
        }
        return waves;
    }
}
