namespace Kettlehelm.Content.Tables.Formulas;

/// <summary>Makes the levels 1 to 40 of every monster kind: kind 11 at level 3 is monster 1103.</summary>
public sealed class MonsterGrowth : IFormula
{
    const int Levels = 40;

    public void Fill(TableSet tables)
    {
        Table monsters = tables["Monster"];
        foreach (Row kind in monsters.Rows.Where(row => row.Key % 100 == 0).ToList())
        {
            int number = kind.Key / 100;
            kind.SetIfEmpty("name", $"monster_name_{number}");
            kind.SetIfEmpty("icon", $"monster_icon_{number}");
            kind.SetIfEmpty("model", $"monster_{number}");
            kind.SetIfEmpty("atkSkill", kind.Int("relation"));
            kind.SetIfEmpty("manaStack", 1);
            kind.SetIfEmpty("skillLv", 1);
            for (int level = 1; level <= Levels; level++)
                AddLevel(monsters, kind, level);
        }
    }

    static void AddLevel(Table monsters, Row kind, int level)
    {
        Row monster = monsters.Add(kind.Key + level, kind);
        foreach (string column in monsters.Header.Columns.Skip(1).Select(column => column.Name))
            monster[column] = kind[column];

        // Attack and defence keep up with heroes that gain two levels for three of theirs; health runs a little ahead.
        monster["atk"] = kind.Int("atk") * (100 + (2 * (level - 1))) / 100;
        monster["defence"] = kind.Int("defence") * (100 + (2 * (level - 1))) / 100;
        monster["hp"] = kind.Int("hp") * (100 + (3 * (level - 1))) / 100;
        monster["skillLv"] = Math.Min(8, 1 + (level / 6));
        monster["monsterLv"] = level;
        monster["monsterSn"] = kind.Key;
    }
}
