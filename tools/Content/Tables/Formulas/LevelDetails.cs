/*
 * Fills in the waves, drop, enemies and bosses of the map's levels. Fill first settles which waves
 * a level uses, then ShowEnemies gathers their monsters and NameEnemies splits them into enemies
 * and bosses. EventDetails calls NameEnemies for event levels as well.
 */
namespace Kettlehelm.Content.Tables.Formulas;

/// <summary>What the map and the level window show follows from the waves.</summary>
public sealed class LevelDetails : IFormula
{
    const int MostWaves = 4;
    const int Outpost = 4;

    public void Fill(TableSet tables)
    {
        var levels = tables["LevelInfo"];
        foreach (var level in levels.Rows)
        {
            if (level.Int("type") != Outpost)
                level.SetIfEmpty("battleData", level.Key);
            // Unlike the waves, a drop is linked only if one with the level's key exists.
            if (tables["Drops"].Find(level.Key) != null)
                level.SetIfEmpty("dropID", level.Key);
            if (tables["LevelData"].Find(level.Int("battleData")) is { } waves)
                ShowEnemies(level, waves, tables["Monster"]);
        }
    }

    /// <summary>One of a kind is enough to show.</summary>
    public static void NameEnemies(Row level, IEnumerable<Row> monsters)
    {
        // The first of each monsterSn is kept, so wave order decides whose key is shown.
        var kinds = monsters
            .DistinctBy(monster => monster.Int("monsterSn"))
            .ToLookup(monster => monster.Int("boss") != 0, monster => monster.Key);
        level.SetIfEmpty("enemyList", kinds[false].ToArray());
        level.SetIfEmpty("bossList", kinds[true].ToArray());
    }

    static void ShowEnemies(Row level, Row waves, Table monsters)
    {
        var enemies = Enumerable
            .Range(1, MostWaves)
            .SelectMany(wave => waves.Ints($"enemyList{wave}"))
            .Concat(waves.Ints("enemyListEnd"))
            .Select(monster => monsters.Find(monster));
        NameEnemies(level, enemies.OfType<Row>());
        // The list is read back from the level, so a typed one counts; its first key must be in
        // Monster.
        if (level.Ints("bossList") is [int boss, ..] && level.Int("type") == 3)
        {
            level.SetIfEmpty("bossAnimation", monsters.Find(boss)!.Text("model"));
            level.SetIfEmpty("bossSize", 60);
        }
    }
}
