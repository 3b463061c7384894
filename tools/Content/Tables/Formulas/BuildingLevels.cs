namespace Kettlehelm.Content.Tables.Formulas;

/// <summary>
/// Makes the levels 1 to 20 of every building: level 3 of building 12000 is row 12003. The row in the source is the
/// building site; what it says of output and room holds for level 1.
/// </summary>
public sealed class BuildingLevels : IFormula
{
    const int Levels = 20;
    const int Stronghold = 1;
    const int ArtifactFurnace = 12;
    const int HunterLodge = 18;

    static readonly string[] Output = ["resource1PerHour", "resource2PerHour"];
    static readonly string[] Room = ["maxStoredResource1", "maxStoredResource2"];

    public void Fill(TableSet tables)
    {
        Table buildings = tables["Building"];
        foreach (Row site in buildings.Rows.ToList())
        {
            int kind = site.Int("buildingClass");
            bool isAdvanced = tables["BuildingClass"].Find(kind)!.Int("buildingRank") == 2 && kind is not (ArtifactFurnace or HunterLodge);
            site["name"] = $"building_name_{kind:000}";
            for (int level = 1; level <= Levels; level++)
                AddLevel(buildings, site, level, isAdvanced);

            site["nextLevelSn"] = site.Key + 1;
            site["skipCost"] = SkipCost(site.Int("upgradeTime"));
            foreach (string column in Output.Concat(Room))
                site[column] = 0;
        }
    }

    static void AddLevel(Table buildings, Row site, int level, bool isAdvanced)
    {
        Row row = buildings.Add(site.Key + level, site);
        foreach (string column in buildings.Header.Columns.Skip(1).Select(column => column.Name))
            row[column] = site[column];

        bool isStronghold = site.Int("buildingClass") == Stronghold;
        row["level"] = level;
        row["nextLevelSn"] = level < Levels ? row.Key + 1 : 0;
        row["holdlLevel"] = isStronghold ? level : level + 1;

        // Advanced stores and fields start high and grow slowly.
        row["upgradeCost"] = Grow(site.Int("upgradeCost"), isAdvanced ? 1.2 : 1.6, level);
        row["upgradeTime"] = Grow(site.Int("upgradeTime"), isAdvanced ? 1.2 : 1.55, level);
        row["skipCost"] = SkipCost(row.Int("upgradeTime"));
        foreach (string column in Output)
            row[column] = Grow(site.Int(column), isAdvanced ? 1.15 : 1.3, level - 1);
        foreach (string column in Room)
            row[column] = Grow(site.Int(column), isAdvanced ? 1.2 : 1.4, level - 1);

        if (site.Int("buildingClass") == ArtifactFurnace)
        {
            row["maxMinWarParty"] = Math.Min(3, 1 + (level / 5));
            row["maxMinWarLevel"] = Math.Min(5, 1 + (level / 4));
        }
    }

    /// <summary>Rounded to two digits, as people would name a price.</summary>
    static int Grow(int start, double factor, int steps)
    {
        double value = start * Math.Pow(factor, steps);
        double unit = value < 100 ? 1 : Math.Pow(10, Math.Floor(Math.Log10(value)) - 1);
        return (int)(Math.Round(value / unit) * unit);
    }

    // A minute costs a gem, an hour a good two dozen, a day three hundred.
    static int SkipCost(int seconds) => Math.Max(1, (int)Math.Pow(seconds / 60.0, 0.8));
}
