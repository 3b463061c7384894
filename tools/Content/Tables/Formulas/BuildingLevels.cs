namespace Kettlehelm.Content.Tables.Formulas;

/// <summary>
/// Makes the levels 1 to 20 of every building: level 3 of building 12000 is row 12003. The row in the source is the
/// building site; what it says of output and room holds for level 1.
/// </summary>
public sealed class BuildingLevels : IFormula
{
    const int Levels = 20;
    const int FirstLevels = 4;
    const int Stronghold = 1;
    const int FoodStore = 3;
    const int IronStore = 4;
    const int ArtifactFurnace = 12;
    const int HunterLodge = 18;

    static readonly string[] Output = ["resource1PerHour", "resource2PerHour"];
    static readonly string[] Room = ["maxStoredResource1", "maxStoredResource2"];

    public void Fill(TableSet tables)
    {
        var buildings = tables["Building"];
        foreach (var site in buildings.Rows.ToList())
        {
            var kind = site.Int("buildingClass");
            var isAdvanced = tables["BuildingClass"].Find(kind)?.Int("buildingRank") == 2 && kind is not (ArtifactFurnace or HunterLodge);
            site["name"] = $"building_name_{kind:000}";
            for (var level = 1; level <= Levels; level++)
                AddLevel(buildings, site, level, isAdvanced);

            site["nextLevelSn"] = site.Key + 1;
            site["skipCost"] = SkipCost(site.Int("upgradeTime"));
            foreach (var column in Output.Concat(Room))
                site.Refine(column, 0);
        }
    }

    static void AddLevel(Table buildings, Row site, int level, bool isAdvanced)
    {
        var row = buildings.AddCopy(site.Key + level, site);

        var isStronghold = site.Int("buildingClass") == Stronghold;
        var isStore = site.Int("buildingClass") is FoodStore or IronStore;
        row["level"] = level;
        row["nextLevelSn"] = level < Levels ? row.Key + 1 : 0;
        row["holdlLevel"] = isStronghold ? level : level + 1;

        // Advanced stores and fields start high and grow slowly.
        row["upgradeCost"] = isAdvanced ? Grow(site.Int("upgradeCost"), 1.2, level) : Price(site.Int("upgradeCost"), level);
        row["upgradeTime"] = isAdvanced ? Grow(site.Int("upgradeTime"), 1.2, level) : Duration(site.Int("upgradeTime"), level);
        row["skipCost"] = SkipCost(row.Int("upgradeTime"));
        foreach (var column in Output)
            row[column] = Grow(site.Int(column), isAdvanced ? 1.15 : 1.3, level - 1);
        foreach (var column in Room)
            row[column] = Grow(
                site.Int(column),
                isAdvanced ? 1.2
                    : isStore ? 1.5
                    : 1.4,
                level - 1
            );

        if (site.Int("buildingClass") == ArtifactFurnace)
        {
            row["maxMinWarParty"] = Math.Min(3, 1 + level / 5);
            row["maxMinWarLevel"] = Math.Min(5, 1 + level / 4);
        }
    }

    /// <summary>Fields and stores are cheap only in the first levels, or they would pay for themselves within hours.</summary>
    static int Price(int start, int level) => Round((level <= FirstLevels ? start : Math.Max(start, 120)) * PriceFactor(level));

    /// <summary>
    /// The first levels come within an hour. Then prices overtake what battles bring, so that fields and mines count, and from there on
    /// grow with the harvests.
    /// </summary>
    static double PriceFactor(int level) =>
        level switch
        {
            <= FirstLevels => Math.Pow(1.6, level),
            <= 8 => 2.4 * PriceFactor(level - 1),
            <= 12 => 1.4 * PriceFactor(level - 1),
            _ => 1.45 * PriceFactor(level - 1),
        };

    /// <summary>From level 7 on a job outlasts a visit, and times grow more slowly: the last ones take a day.</summary>
    static int Duration(int start, int level) => Round(start * Math.Pow(1.55, Math.Min(level, 7)) * Math.Pow(1.4, Math.Max(level - 7, 0)));

    static int Grow(int start, double factor, int steps) => Round(start * Math.Pow(factor, steps));

    /// <summary>To two digits, as people would name a price.</summary>
    static int Round(double value)
    {
        var unit = value < 100 ? 1 : Math.Pow(10, Math.Floor(Math.Log10(value)) - 1);
        return (int)(Math.Round(value / unit) * unit);
    }

    // A minute costs a gem, an hour a good two dozen, a day three hundred.
    static int SkipCost(int seconds) => Math.Max(1, (int)Math.Pow(seconds / 60.0, 0.8));
}
