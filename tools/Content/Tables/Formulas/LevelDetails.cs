namespace Kettlehelm.Content.Tables.Formulas;

/// <summary>What the map and the level window show follows from the waves and from where the levels lie.</summary>
public sealed class LevelDetails : IFormula
{
    const int MostWaves = 4;

    public void Fill(TableSet tables)
    {
        Table levels = tables["LevelInfo"];
        foreach (Row level in levels.Rows)
        {
            level.SetIfEmpty("battleData", level.Key);
            if (tables["Drops"].Find(level.Key) != null)
                level.SetIfEmpty("dropID", level.Key);
            if (tables["LevelData"].Find(level.Int("battleData")) is { } waves)
                ShowEnemies(level, waves, tables["Monster"]);
            if (level.Ints("unlock") is [int before, ..] && levels.Find(before) is { } last && last.Int("chapter") == level.Int("chapter"))
                LayPath(last, level);
        }
    }

    static void ShowEnemies(Row level, Row waves, Table monsters)
    {
        // One of a kind is enough to show.
        List<Row> kinds = Enumerable
            .Range(1, MostWaves)
            .SelectMany(wave => waves.Ints($"enemyList{wave}"))
            .Concat(waves.Ints("enemyListEnd"))
            .Select(monster => monsters.Find(monster))
            .OfType<Row>()
            .DistinctBy(monster => monster.Int("monsterSn"))
            .ToList();
        level.SetIfEmpty("enemyList", kinds.Where(monster => monster.Int("boss") == 0).Select(monster => monster.Key).ToArray());
        level.SetIfEmpty("bossList", kinds.Where(monster => monster.Int("boss") != 0).Select(monster => monster.Key).ToArray());
        if (level.Ints("bossList") is [int boss, ..] && level.Int("type") == 3)
        {
            level.SetIfEmpty("bossAnimation", monsters.Find(boss)!.Text("model"));
            level.SetIfEmpty("bossSize", 60);
        }
    }

    /// <summary>Three dots on the way from the level before.</summary>
    static void LayPath(Row from, Row to)
    {
        for (int dot = 1; dot <= 3; dot++)
            to.SetIfEmpty($"p{dot}xy", new[] { Between("posX", dot), Between("posY", dot) });

        int Between(string axis, int dot) => from.Int(axis) + ((to.Int(axis) - from.Int(axis)) * dot / 4);
    }
}
