/*
 * Compares what players are told with what the tables of drops give them. Run goes through the
 * texts listed in Spelled, then the rows of Drops and TalentGrid, and leaves gift bags and the
 * first week to CheckBags and CheckFirstWeek. For the texts, a function per table says which
 * amounts may stand there, and Misquoted looks for other numbers in the translations. Faults are
 * added to the problems, at the row whose cell has to agree, and the run goes on.
 */
extern alias Client;

using System.Globalization;
using System.Text.RegularExpressions;
using GameResourceID = Client::GameResourceID;
using GiftBagRules = Client::GiftBagRules;
using ItemKey = Client::ItemKey;

namespace Kettlehelm.Content.Tables.Checks;

/// <summary>
/// What the game tells in one place and the servers give out of another: amounts that a text spells out, what a box shows before it is
/// opened, how many things a bag brings, the first week's gifts, and the price of a talent.
/// </summary>
public static partial class PromiseCheck
{
    /// <summary>
    /// Stems of column names: FaultsOf adds Min and Max to them.
    /// </summary>
    static readonly string[] Goods = ["gem", "food", "iron", "farmer", "aetherOre"];
    /// <summary>
    /// FaultsOf adds DropID and Num to these. The five item pools must stay in front, because it
    /// takes them by position as the ones that can hold an otherItemId.
    /// </summary>
    static readonly string[] Pools = ["item1", "item2", "item3", "item4", "item5", "hero", "troop", "artifact"];

    /// <summary>The columns whose texts spell amounts out, and what these may be.</summary>
    static readonly (string Table, string[] Texts, Func<Row, TableSet, int[]> Amounts)[] Spelled =
    [
        ("Item", ["tips", "des", "effectDes"], AmountsOf),
        ("ChapterTask", ["description"], (task, _) => [task.Int("objectiveValue"), .. task.Ints("objectiveParam2")]),
        ("Talent", ["description", "description2"], (talent, _) => [talent.Int("statValue") / 100, talent.Int("passiveSkillLevel")]),
        ("Sell", ["itemDesc"], (pack, tables) => tables["Drops"].Find(pack["dropId"]) is { } drop ? AmountsIn(drop) : []),
    ];

    public static void Run(Problems problems, TableSet tables)
    {
        // The amounts are worked out anew for each row. A talent with a statValue of 500 may say
        // 5, since the entry for Talent divides by 100, or its passiveSkillLevel.
        foreach (var (table, columns, amountsOf) in Spelled)
        {
            foreach (var row in tables[table].Rows)
            {
                foreach (var key in Misquoted(columns.SelectMany(column => Texts(row[column])), amountsOf(row, tables), tables["Key"]))
                    problems.Add(row.Wrong($"the text {key} names another amount"));
            }
        }
        foreach (var drop in tables["Drops"].Rows)
        {
            foreach (var fault in FaultsOf(drop, tables["ItemDrop"]))
                problems.Add(drop.Wrong(fault));
        }
        foreach (var cell in tables["TalentGrid"].Rows)
        {
            // The order counts too: food belongs in the first column and iron in the second.
            if ((cell.Int("reqResId1"), cell.Int("reqResId2")) != (GameResourceID.FOOD, GameResourceID.IRON))
                problems.Add(cell.Wrong("learning shows a price in food and one in iron"));
        }
        CheckBags(problems, tables);
        CheckFirstWeek(problems, tables);
    }

    /// <summary>
    /// A column holds either one key or a list of keys, and both come out as a list.
    /// </summary>
    static IEnumerable<string> Texts(object cell) => cell as string[] ?? [(string)cell];

    /// <summary>The texts that name a number which isn't among the amounts, in any language. Without amounts, none.</summary>
    static IEnumerable<string> Misquoted(IEnumerable<string> keys, int[] amounts, Table texts) =>
        keys.Where(key => amounts.Length > 0 && texts.Find(key)?.Cells.Skip(1).SelectMany(Numbers).Except(amounts).Any() == true);

    /// <summary>Thousands may be parted as the language does it.</summary>
    static IEnumerable<int> Numbers(object text) =>
        Number()
            .Matches((string)text)
            .Select(number => int.Parse(string.Concat(number.Value.Where(char.IsDigit)), CultureInfo.InvariantCulture));

    /// <summary>
    /// The loot ticket's text tells the level at which autowin opens, so that comes before addNum.
    /// An empty result switches the check off for the item, as Misquoted finds nothing without
    /// amounts.
    /// </summary>
    static int[] AmountsOf(Row item, TableSet tables) =>
        item.Key == ItemKey.LootTicket ? [tables["GameFunction"].Find("autowin")!.Int("needLevel")]
        : item.Int("addNum") > 0 ? [item.Int("addNum")]
        : [];

    /// <summary>
    /// Of the gems, the lower bound is the amount that a text may name.
    /// </summary>
    static int[] AmountsIn(Row drop) => [drop.Int("gemMin"), .. drop.Ints("itemNum"), .. drop.Ints("sureHeroNum")];

    static IEnumerable<string> FaultsOf(Row drop, Table itemPools)
    {
        foreach (var goods in Goods.Where(goods => drop.Int(goods + "Min") > drop.Int(goods + "Max")))
            yield return $"it can bring more than {goods}Max, the most that players are shown";
        foreach (var pool in Pools.Where(pool => !drop.IsEmpty(pool + "DropID") && drop.IsEmpty(pool + "Num")))
            yield return $"without {pool}Num nothing comes out of {pool}DropID";
        // A pool that isn't set or has no row adds nothing here, so an item shown from it is
        // reported.
        var drawn = Pools[..5].SelectMany(pool => itemPools.Find(drop[pool + "DropID"])?.Ints("itemID") ?? []);
        foreach (var item in drop.Ints("otherItemId").Except(drawn))
            yield return $"otherItemId shows item {item}, which none of its pools holds";
    }

    /// <summary>A bag that is filled by chance says how many things come, such as 3-5.</summary>
    static void CheckBags(Problems problems, TableSet tables)
    {
        foreach (var bag in tables["GiftBag"].Rows)
        {
            // Without a drop the search goes on with key 0. If no list is found, the comparison
            // below is unequal and the bag is skipped.
            var list = tables["GiftDrop"].Find(tables["Drops"].Find(bag["dropId"])?["specialDropID"] ?? 0);
            if (list?.Int("outputType") != GiftBagRules.ByChance)
                continue;
            var chances = list.Ints("weight");
            // The place in weight is the number of things, counted from 1. Weights of 0, 0, 20,
            // 50, 30 give the ends 3 and 5, so "3-5"; weights of 0, 100 give 2 twice, which
            // Distinct turns into a plain "2".
            int[] ends = [Array.FindIndex(chances, IsPossible) + 1, Array.FindLastIndex(chances, IsPossible) + 1];
            var counts = string.Join('-', ends.Distinct());
            if (bag.Text("outDescribeValue") != counts)
                problems.Add(bag.Wrong($"outDescribeValue must be {counts}: so many things come by GiftDrop {list.Key}"));
        }

        static bool IsPossible(int chance) => chance > 0;
    }

    /// <summary>Its window shows what all days bring together.</summary>
    static void CheckFirstWeek(Problems problems, TableSet tables)
    {
        // Days whose drop has no row fall out here. Two days with the same drop stay two entries,
        // so that its items count twice.
        List<Row> gifts = [.. tables["SignIn7"].Rows.Select(day => tables["Drops"].Find(day["dropID"])).OfType<Row>()];
        var items = gifts
            .SelectMany(gift => gift.Ints("sureItem").Zip(gift.Ints("itemNum")))
            .ToLookup(item => item.First, item => item.Second);
        // The two constants are read side by side. If one day brings 5 of an item and another 10,
        // the number must be 15; an item that no day brings sums up to 0.
        foreach (var (item, count) in tables.Constant("SIGNIN7_ITEM").Zip(tables.Constant("SIGNIN7_ITEMNUMBER")))
        {
            if (items[item].Sum() != count)
                problems.Add(tables["Constants"].Find("SIGNIN7_ITEM")!.Wrong($"the days of SignIn7 don't bring {count} of item {item}"));
        }
        // For heroes it is enough that some day brings them; their number isn't compared.
        foreach (var hero in tables.Constant("SIGNIN7_HERO").Except(gifts.SelectMany(gift => gift.Ints("sureHero"))))
            problems.Add(tables["Constants"].Find("SIGNIN7_HERO")!.Wrong($"no day of SignIn7 brings hero {hero}"));
    }

    /// <summary>
    /// Braces keep placeholders such as {0} out. A separator belongs to the number only before
    /// three digits: "1,500", "1.500" and "1 500" are read as 1500, but "2.5" as 2 and 5.
    /// </summary>
    [GeneratedRegex(@"(?<!\{)\d+(?:[.,\s]\d{3})*(?!\})")]
    private static partial Regex Number();
}
