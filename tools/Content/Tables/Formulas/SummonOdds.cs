using System.Globalization;

namespace Kettlehelm.Content.Tables.Formulas;

/// <summary>
/// The odds that a pool shows the player, in percent for one to five stars, follow from the weights that the server draws by.
/// </summary>
public sealed class SummonOdds : IFormula
{
    const int MostStars = 5;

    static readonly Sort[] Sorts =
    [
        new("groupId", "groupWeight", "DropGroups", "DropHeros", "heroId", "Hero"),
        new("troopGroupId", "troopGroupWeight", "DropTroopGroups", "DropTroops", "troopId", "Troops"),
        new("artifactGroupId", "artifactGroupWeight", "DropArtifactGroups", "DropArtifacts", "artifactId", "Artifacts"),
    ];

    public void Fill(TableSet tables)
    {
        foreach (var pool in tables["SummonGroups"].Rows)
        {
            // Heroes of the month and secret ones are drawn first, with their own chances. All of them have five stars.
            var apart = Chance(pool, "monthRateValue") + Chance(pool, "secretRateValue");
            var odds = (
                from sort in Shares(Sorts.Where(sort => pool.Int(sort.Group) > 0), sort => Math.Max(1, pool.Int(sort.Weight)))
                from type in Shares(tables[sort.Item.Types], "groupId", pool.Int(sort.Item.Group))
                from prize in Shares(tables[sort.Item.Prizes], "typeId", type.Item.Int("typeId"))
                let star = tables[sort.Item.Kinds].Find(prize.Item.Int(sort.Item.Kind))?.Int("star")
                select (Star: star, Percent: (100 - apart) * sort.Share * type.Share * prize.Share)
            )
                .Append((Star: MostStars, Percent: apart))
                .ToLookup(odd => odd.Star, odd => odd.Percent);
            pool.SetIfEmpty(
                "rateTipsValue",
                Enumerable.Range(1, MostStars).Select(star => odds[star].Sum().ToString("0.##", CultureInfo.InvariantCulture)).ToArray()
            );
        }
    }

    static double Chance(Row pool, string column) => pool.Texts(column).Sum(percent => double.Parse(percent, CultureInfo.InvariantCulture));

    static IEnumerable<(Row Item, double Share)> Shares(Table table, string column, int value) =>
        Shares(table.Rows.Where(row => row.Int(column) == value), row => row.Int("weight"));

    static IEnumerable<(T Item, double Share)> Shares<T>(IEnumerable<T> items, Func<T, int> weight)
    {
        double sum = items.Sum(weight);
        return items.Select(item => (item, weight(item) / sum));
    }

    /// <summary>Heroes, troops or artifacts: the pool's columns for them, and the tables that a draw goes through.</summary>
    sealed record Sort(string Group, string Weight, string Types, string Prizes, string Kind, string Kinds);
}
