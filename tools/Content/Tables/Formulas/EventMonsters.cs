namespace Kettlehelm.Content.Tables.Formulas;

/// <summary>The waves of an event's level name kinds of monsters, such as 2100. Their level comes from plans/Events.tsv.</summary>
public sealed class EventMonsters : IFormula
{
    static readonly string[] Waves = ["enemyList1", "enemyList2", "enemyList3", "enemyList4", "enemyListEnd"];

    public static int LevelIn(Row eventLevel, TableSet tables) => Planned(eventLevel, tables, "monsters");

    /// <summary>That of the team which the level is made for, so a higher one is a harder fight.</summary>
    public static int PowerIn(Row eventLevel, TableSet tables) => Planned(eventLevel, tables, "power");

    public void Fill(TableSet tables)
    {
        foreach (var (level, monsters) in Plan(tables, "monsters"))
        {
            // The tower's floors are built later.
            if (tables["LevelData"].Find(level) is not { } waves)
                continue;
            foreach (var wave in Waves)
                waves.Refine(wave, Array.ConvertAll(waves.Ints(wave), kind => kind + monsters));
        }
    }

    static int Planned(Row eventLevel, TableSet tables, string column) =>
        Plan(tables, column).TryGetValue(eventLevel.Key, out var value)
            ? value
            : throw eventLevel.Wrong($"plans/Events.tsv has no {column} for it");

    static Dictionary<int, int> Plan(TableSet tables, string column)
    {
        var plan = new Dictionary<int, int>();
        foreach (var row in tables["Events"].Rows)
        {
            foreach (var (index, value) in row.Ints(column).Index())
            {
                if (!plan.TryAdd(row.Key + index, value))
                    throw row.Wrong($"{column} reaches level {row.Key + index}, which another row gives too");
            }
        }
        return plan;
    }
}
