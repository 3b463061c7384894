/*
 * Looks tables up by name for formulas and checks, and throws for a name that is missing; two
 * tables of the same name make the constructor throw.
 */
namespace Kettlehelm.Content.Tables;

/// <summary>All tables by name.</summary>
public sealed class TableSet(IEnumerable<Table> tables)
{
    readonly Dictionary<string, Table> byName = tables.ToDictionary(table => table.Name);

    /// <summary>
    /// Sorted by name, so the order doesn't depend on the order in which the tables were read.
    /// </summary>
    public IEnumerable<Table> All => byName.Values.OrderBy(table => table.Name, StringComparer.Ordinal);

    public bool Has(string name) => byName.ContainsKey(name);

    public Table this[string name] =>
        byName.TryGetValue(name, out var table) ? table : throw new ArgumentException($"there is no table \"{name}\"");

    /// <summary>A constant's whole numbers, with 0 for what is none.</summary>
    public int[] Constant(string key) =>
        [.. this["Constants"].Find(key)!.Text("value").Split(',').Select(entry => int.TryParse(entry, out var number) ? number : 0)];
}
