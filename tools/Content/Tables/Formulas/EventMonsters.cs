namespace Kettlehelm.Content.Tables.Formulas;

/// <summary>The waves of an event's level name kinds of monsters, such as 2100. Their level comes from plans/Events.tsv.</summary>
public sealed class EventMonsters : IFormula
{
    static readonly string[] Waves = ["enemyList1", "enemyList2", "enemyList3", "enemyList4", "enemyListEnd"];

    public static int LevelIn(int eventLevel, TableSet tables) => Plan(tables).First(entry => entry.Level == eventLevel).Monsters;

    public void Fill(TableSet tables)
    {
        foreach ((var level, var monsters) in Plan(tables))
        {
            // The tower's floors are built later.
            if (tables["LevelData"].Find(level) is not { } waves)
                continue;
            foreach (var wave in Waves)
                waves[wave] = Array.ConvertAll(waves.Ints(wave), kind => kind + monsters);
        }
    }

    static IEnumerable<(int Level, int Monsters)> Plan(TableSet tables) =>
        tables["Events"].Rows.SelectMany(row => row.Ints("monsters").Select((monsters, index) => (row.Key + index, monsters)));
}
