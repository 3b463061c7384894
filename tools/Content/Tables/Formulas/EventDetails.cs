/*
 * Links the levels of each event into a chain and fills in what their windows show. Fill groups
 * the ActiveInfo rows by type and difficulty, leaving out the tower, and numbers and joins them in
 * table order. Describe then reads the level's waves, drop and planned power. Most cells are set
 * only if empty, so a value typed in the table wins and later steps build on it.
 */
namespace Kettlehelm.Content.Tables.Formulas;

/// <summary>An event's levels follow one another as they stand in the table, and show what their waves and drops hold.</summary>
public sealed class EventDetails : IFormula
{
    const int MonthlyRace = 2;
    const int Tower = 4;
    const int MostWaves = 4;
    const int MostPrizes = 3;
    const int ResourceKind = 1;
    const int ItemKind = 2;
    const int HeroKind = 3;

    /// <summary>The skills that throw a colour back are 7100 to 7500.</summary>
    const int Shields = 7000;

    /// <summary>The rows of the analytics tables are numbered in this order.</summary>
    static readonly string[] Reports =
    [
        "enterQuestData",
        "winQuestData",
        "attackQuestData",
        "victoryQuestData",
        "failedQuestData",
        "firstEnterBattleData",
        "enterBattleData",
        "firstKillWaveData",
        "killWaveData",
    ];

    public void Fill(TableSet tables)
    {
        var levels = tables["ActiveInfo"].Rows.Where(level => level.Int("activeMainType") != Tower);
        foreach (var chain in levels.GroupBy(level => (level.Int("activeType"), level.Int("difficult"))))
        {
            Row? before = null;
            foreach (var level in chain)
            {
                // A typed stage carries on: after a level with stage 5 the next gets 6. The stage
                // must be set before Describe, which puts it into the name.
                level.SetIfEmpty("stage", (before?.Int("stage") ?? 0) + 1);
                level.SetIfEmpty("unlock", before?.Key ?? 0);
                // The link forward can only be written once the next level is known, so the last
                // level of a chain gets none here.
                before?.SetIfEmpty("nextSn", level.Key);
                Describe(level, tables);
                before = level;
            }
        }
    }

    public static void NameReports(Row level)
    {
        for (var i = 0; i < Reports.Length; i++)
            level.SetIfEmpty(Reports[i], i + 1);
    }

    /// <summary>Warns of the colour that one of the last wave throws back.</summary>
    public static void NameShield(Row level, IEnumerable<Row> lastWave)
    {
        // Skill 7300 gives (7300 - 7000) / 100 = 3. Without such a monster the cell stays as it
        // is.
        if (lastWave.FirstOrDefault(monster => monster.Int("defSkill") > Shields) is { } shielded)
            level.SetIfEmpty("counterElement", (shielded.Int("defSkill") - Shields) / 100);
    }

    static void Describe(Row level, TableSet tables)
    {
        level.SetIfEmpty("name", $"event_stage_{level.Int("activeType")}_{level.Int("stage")}");
        // Both keys must be set before the lookups below, which read them back. A level may name
        // another's waves or drop.
        level.SetIfEmpty("battleData", level.Key);
        level.SetIfEmpty("dropID", level.Key);
        // This replaces a typed value, and throws if plans/Events.tsv has no power for the level.
        level["enemyPower"] = EventMonsters.PowerIn(level, tables);
        NameReports(level);
        if (tables["LevelData"].Find(level.Int("battleData")) is { } waves)
            ShowEnemies(level, waves, tables["Monster"]);
        if (tables["Drops"].Find(level.Int("dropID")) is { } drop)
            ShowPrizes(level, drop);
    }

    static void ShowEnemies(Row level, Row waves, Table monsters)
    {
        // Numbers missing from Monster are dropped. EventMonsters adds the levels to the kinds in
        // these lists, so if it ran later, the bare kinds would be looked up here.
        var lines = Enumerable
            .Range(1, MostWaves)
            .Select(wave => $"enemyList{wave}")
            .Append("enemyListEnd")
            .Select(column => waves.Ints(column).Select(monster => monsters.Find(monster)).OfType<Row>().ToArray())
            .ToList();
        LevelDetails.NameEnemies(level, lines.SelectMany(line => line));
        if (level.Int("activeMainType") != MonthlyRace)
            return;
        // The summed power of all waves, rounded down to a full hundred: 12,345 gives 12,300.
        level.SetIfEmpty("levelScore", lines.Sum(line => line.Sum(HeroGrowth.Power)) / 100 * 100);
        NameShield(level, lines[^1]);
    }

    /// <summary>The rarest first.</summary>
    static void ShowPrizes(Row level, Row drop)
    {
        (int Kind, int Key, int Count)[] all =
        [
            .. drop.Ints("sureHero").Zip(drop.Ints("sureHeroNum"), (key, count) => (HeroKind, key, count)),
            .. drop.Ints("sureItem").Zip(drop.Ints("itemNum"), (key, count) => (ItemKind, key, count)),
            (ResourceKind, 1, drop.Int("gemMin")),
            (ResourceKind, 2, drop.Int("foodMin")),
            (ResourceKind, 3, drop.Int("ironMin")),
        ];
        // With one hero, two of an item, no gems, 500 food and 300 iron, the hero, the item and
        // the food are shown; the iron is a fourth prize and falls away.
        var shown = all.Where(prize => prize.Count > 0).Take(MostPrizes).ToList();
        level["showType"] = shown.Select(prize => prize.Kind).ToArray();
        level["showID"] = shown.Select(prize => prize.Key).ToArray();
        level["showNumber"] = shown.Select(prize => prize.Count).ToArray();
    }
}
