namespace Kettlehelm.Content.Tables.Formulas;

/// <summary>Makes the levels 1 to 99 of every monster kind: kind 11 at level 3 is monster 1103.</summary>
public sealed class MonsterGrowth : IFormula
{
    const int Levels = 99;

    public void Fill(TableSet tables)
    {
        var monsters = tables["Monster"];
        foreach (var kind in monsters.Rows.Where(row => row.Key % 100 == 0).ToList())
        {
            var number = kind.Key / 100;
            kind.SetIfEmpty("name", $"monster_name_{number}");
            kind.SetIfEmpty("icon", $"monster_icon_{number}");
            kind.SetIfEmpty("model", $"monster_{number}");
            kind.SetIfEmpty("atkSkill", kind.Int("relation"));
            kind.SetIfEmpty("manaStack", 1);
            kind.SetIfEmpty("skillLv", 1);
            for (var level = 1; level <= Levels; level++)
                AddLevel(monsters, kind, level);
        }
    }

    static void AddLevel(Table monsters, Row kind, int level)
    {
        var monster = monsters.AddCopy(kind.Key + level, kind);

        // Attack outruns the rest, so that a later monster is more dangerous and not just more work.
        var steps = level - 1;
        monster["atk"] = (int)(kind.Int("atk") * Math.Pow(1.044, steps));
        monster["defence"] = (int)(kind.Int("defence") * Math.Pow(1.023, steps));
        monster["hp"] = kind.Int("hp") * (1000 + 25 * steps) / 1000;
        monster["skillLv"] = Math.Min(8, 1 + level / 10);
        monster["talentLv"] = kind.Int("talentSkill") > 0 ? monster.Int("skillLv") : 0;
        monster["monsterLv"] = level;
        monster["monsterSn"] = kind.Key;
    }
}
