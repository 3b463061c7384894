namespace Kettlehelm.Content.Tables.Formulas;

/// <summary>The waves of an event's level name kinds of monsters, such as 2100. Their level comes from plans/Events.tsv.</summary>
public sealed class EventMonsters : IFormula
{
    static readonly string[] Waves = ["enemyList1", "enemyList2", "enemyList3", "enemyList4", "enemyListEnd"];

    public static int LevelIn(int eventLevel, TableSet tables) => Plan(tables, "monsters")[eventLevel];

    /// <summary>That of the team which the level is made for, so a higher one is a harder fight.</summary>
    public static int PowerIn(int eventLevel, TableSet tables) => Plan(tables, "power")[eventLevel];

    public void Fill(TableSet tables)
    {
        foreach ((var level, var monsters) in Plan(tables, "monsters"))
        {
            // The tower's floors are built later.
            if (tables["LevelData"].Find(level) is not { } waves)
                continue;
            foreach (var wave in Waves)
                waves[wave] = Array.ConvertAll(waves.Ints(wave), kind => kind + monsters);
        }
    }

    static Dictionary<int, int> Plan(TableSet tables, string column) =>
        tables["Events"].Rows.SelectMany(row => row.Ints(column).Select((value, index) => (row.Key + index, value))).ToDictionary();
}
