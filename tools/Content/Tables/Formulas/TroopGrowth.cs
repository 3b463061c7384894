/*
 * Computes the growth of the four troop lines from arithmetic alone, with no source rows as input.
 * Fill writes bonuses per line and level to BuffUp, upgrade costs per star and level to
 * TroopsUpLevel, and the level caps for each barracks level to ToopsFormula. HighestLevel bounds
 * all three, so a changed cap moves them together. Table.Add throws on a key that exists, so Fill
 * can run only once on a TableSet.
 */
namespace Kettlehelm.Content.Tables.Formulas;

/// <summary>How troops grow, and how far the barracks let them.</summary>
public sealed class TroopGrowth : IFormula
{
    const int MostStars = 4;
    const int BarracksLevels = 20;

    /// <summary>
    /// Indexed by star, so entry 0 only fills the gap. Row keys are star * 100 + level, so a cap of
    /// 100 or more would run into the next star's keys.
    /// </summary>
    static readonly int[] HighestLevel = [0, 10, 20, 30, 40];

    public void Fill(TableSet tables)
    {
        AddBonuses(tables["BuffUp"]);
        for (var star = 1; star <= MostStars; star++)
            AddLevels(tables["TroopsUpLevel"], star);

        for (var barracks = 1; barracks <= BarracksLevels; barracks++)
        {
            var row = tables["ToopsFormula"].Add(barracks);
            row["level"] = barracks;
            // The lowest of three limits wins. Barracks 3 gives 9 levels to every star; barracks 4
            // would give 11, but star 1 stops at 10. From barracks 17 on, 20 + barracks is the
            // lower slope, and it reaches star 4's cap of 40 exactly at barracks 20.
            for (var star = 1; star <= MostStars; star++)
                row[$"star{star}MaxLevel"] = Math.Min(HighestLevel[star], Math.Min(3 + 2 * barracks, 20 + barracks));
        }
    }

    /// <summary>
    /// In percent: attack, defence, health, healing, critical hits, power and piercing. Line 1 are the volunteers, line 2 strikes,
    /// line 3 holds and line 4 does everything.
    /// </summary>
    static void AddBonuses(Table bonuses)
    {
        Add(1, 1, _ => []);
        Add(2, HighestLevel[2], level => [5 + level / 2, 2 + level / 4, 2 + level / 4]);
        Add(3, HighestLevel[3], level => [4 + level / 3, 8 + level / 2, 8 + level / 2, 3 + level / 4]);
        Add(4, HighestLevel[4], level =>
            [10 + level / 2, 10 + level / 3, 10 + level / 3, 5 + level / 4, 3 + level / 6, 3 + level / 5, 8 + level / 2]
        );

        void Add(int line, int levels, Func<int, int[]> bonusesAt)
        {
            for (var level = 1; level <= levels; level++)
            {
                var row = bonuses.Add(line * 100 + level);
                row["buffUpID"] = line;
                row["level"] = level;
                // The position in the list picks the column, from buff1 up; columns past the end
                // of the list stay 0.
                foreach (var (index, bonus) in bonusesAt(level).Index())
                    row[$"buff{index + 1}"] = bonus;
            }
        }
    }

    static void AddLevels(Table levels, int star)
    {
        for (var level = 1; level <= HighestLevel[star]; level++)
        {
            var row = levels.Add(star * 100 + level);
            row["star"] = star;
            row["level"] = level;
            // The last level has nothing to upgrade to, so it costs 0. Star 2 at level 3 costs 60
            // + 18 = 78.
            row["upgradeExp"] = level == HighestLevel[star] ? 0 : 30 * star + level * level * star;
            row["cardFood"] = 10 * star * level;
            row["supplyExp"] = 40 * star + level * star * 5;
        }
    }
}
