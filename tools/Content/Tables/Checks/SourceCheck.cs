/*
 * Compares the keys of four prize tables with what can be had without paying, and reports the ones
 * left over. Run first sets aside the drops that paid offers use. For each Sort it then gathers
 * keys from the remaining drops, from the pools these point at and from the other tables listed,
 * and adds a problem for each row whose key isn't among them.
 */
namespace Kettlehelm.Content.Tables.Checks;

/// <summary>Everything can be had by playing: each hero, troop, artifact and item has a source that costs no money.</summary>
public static class SourceCheck
{
    /// <summary>For each kind of thing: the drops' own column, the pools they draw from, and other tables that hand it out.</summary>
    static readonly Sort[] Sorts =
    [
        new("Hero", "sureHero", ["heroDropID"], ("HeroDrop", "heroID"), [("DropHeros", "heroId"), ("TrainningFormula", "getHero")]),
        new("Troops", "sureTroop", ["troopDropID"], ("TroopsDrop", "troopsID"), [("DropTroops", "troopId"), ("Relation", "sn")]),
        new("Artifacts", "sureArtifact", ["artifactDropID"], ("ArtifactsDrop", "artifactsID"), [("ArtifactFormula", "getArtifact")]),
        new(
            "Item",
            "sureItem",
            ["item1DropID", "item2DropID"],
            ("ItemDrop", "itemID"),
            [("CraftFormula", "craftItem"), ("ChapterList", "itemCoin")]
        ),
    ];

    static readonly (string Table, string Column)[] Sold = [("Sell", "dropId"), ("CustomPackage", "dropId")];

    public static void Run(Problems problems, TableSet tables)
    {
        // A drop that is both sold and handed out elsewhere counts as sold, so its prizes need
        // another source.
        HashSet<int> sold = [.. Sold.SelectMany(Cells)];
        List<Row> free = [.. tables["Drops"].Rows.Where(drop => !sold.Contains(drop.Key))];
        foreach (var sort in Sorts)
        {
            // A drop without such a pool finds null, which OfType leaves out.
            var pools = free.SelectMany(drop => sort.PoolColumns.Select(column => tables[sort.Pool.Table].Find(drop[column])))
                .OfType<Row>();
            HashSet<int> found =
            [
                .. free.SelectMany(drop => drop.Ints(sort.Sure)),
                .. pools.SelectMany(pool => pool.Ints(sort.Pool.Column)),
                .. sort.Others.SelectMany(Cells),
            ];
            foreach (var thing in tables[sort.Table].Rows.Where(thing => !found.Contains(thing.Key)))
                problems.Add(thing.Wrong("no drop, pool or workshop gives it for free"));
        }

        // A cell holds either a list of keys or a single number, which is wrapped in a list so
        // that both read alike.
        IEnumerable<int> Cells((string Table, string Column) source) =>
            tables[source.Table].Rows.SelectMany(row => row[source.Column] as int[] ?? [row.Int(source.Column)]);
    }

    sealed record Sort(string Table, string Sure, string[] PoolColumns, (string Table, string Column) Pool, (string, string)[] Others);
}
