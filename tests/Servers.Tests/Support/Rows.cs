/*
 * Fills the static tables of the Conf classes by reflection, so that tests need no table files
 * except the one for constants. AddWorld runs MakeWorld once per process, which adds rows here and
 * calls the other row classes. All of them go through Add, where the first row under a key wins,
 * so the order of calls decides which value stays. The tables are static and thus shared: a row
 * that one test adds is seen by the others.
 */
using System.Collections;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Kettlehelm.Servers.Tests.Support;

/// <summary>Table rows for the tests, so that they depend on none of the game's numbers but its constants.</summary>
static class Rows
{
    /// <summary>
    /// Lazy lets one thread build while others wait for it, and it keeps a failure and throws it
    /// again for later callers. The bool only gives Lazy a value to hold.
    /// </summary>
    static readonly Lazy<bool> World = new(MakeWorld);

    /// <summary>Adds a row whose columns are empty but for those that are set here.</summary>
    public static T Add<T>(object key, Action<T>? set = null)
        where T : class, new()
    {
        // The table class must have public static fields dic, array and resLoaded and a public
        // field sn that can take the key; reflection finds them by these names only at run time.
        var rows = (IDictionary)typeof(T).GetField("dic")!.GetValue(null)!;
        // An existing row is returned as it is, and set is not run. That is how a constant set by
        // the tests survives AddConstants.
        if (rows.Contains(key))
            return (T)rows[key]!;
        var row = new T();
        // Strings and arrays would otherwise be null and break code that reads their length.
        // Numbers stay 0. Static fields are left out, so the table's own dic and array are not
        // touched.
        foreach (var column in typeof(T).GetFields(BindingFlags.Public | BindingFlags.Instance))
        {
            if (column.FieldType == typeof(string))
                column.SetValue(row, "");
            else if (column.FieldType.IsArray)
                column.SetValue(row, Array.CreateInstance(column.FieldType.GetElementType()!, 0));
        }
        typeof(T).GetField("resLoaded")!.SetValue(null, true);
        // Comes after the loop above, which would blank a key that is a string, as in
        // ConfConstants. It also comes before set, which can therefore read the key.
        typeof(T).GetField("sn")!.SetValue(row, key);
        set?.Invoke(row);
        // The row must go into both the dictionary and the list, since a table can be read by key
        // or from end to end. If set throws, the row is in neither.
        rows.Add(key, row);
        ((IList)typeof(T).GetField("array")!.GetValue(null)!).Add(row);
        return row;
    }

    /// <summary>A small world for all tests, made once.</summary>
    public static void AddWorld() => _ = World.Value;

    static bool MakeWorld()
    {
        foreach (var (key, value) in new[] { ("INIT_FOOD_LIMIT", "5000"), ("INIT_IRON_LIMIT", "5000"), ("INIT_PEOPLE_LIMIT", "50") })
            Add<ConfConstants>(key, row => row.value = value);
        Add<ConfConstants>("BATTLE_RELIVE_COST", static row => row.value = "50,75");
        for (var level = 1; level <= 3; level++)
        {
            Add<ConfHuman>(level, row =>
                (row.exp, row.pveEnergy, row.sendGem, row.sendTokenId, row.sendTokenNum, row.Maxherocap) = (100, 20, 5, 602, 1, 10)
            );
            Add<ConfStrongholdLimit>(level, row => (row.openNum, row.openArea) = ([1, 1, 1, 1, 1, 2], level));
        }
        for (var element = 1; element <= 3; element++)
        {
            // Makes heroes 1001 to 1003, which differ only in their relation, 1 to 3.
            Add<ConfHero>(1000 + element, row =>
                (row.star, row.relation, row.title, row.maxTitle, row.titleLv, row.skillMaxLv, row.heroClass, row.hp) = (
                    1,
                    element,
                    1,
                    2,
                    [5, 10],
                    8,
                    1,
                    100
                )
            );
        }
        for (var level = 1; level <= 10; level++)
        {
            var current = level;
            // Level 5, the first number in the heroes' titleLv, has an upgradeExp of 0; the other
            // levels ask for 100.
            Add<ConfHeroUpLevel>(11000 + level, row =>
                (row.star, row.title, row.level, row.upgradeExp, row.cardFood, row.supplyExp, row.colorAdd) = (
                    1,
                    1,
                    current,
                    current == 5 ? 0 : 100,
                    50,
                    120,
                    50
                )
            );
        }
        Add<ConfHeroUpgrade>(1, row =>
            (row.relation, row.star, row.title, row.upgradeLevel, row.upgradeFood, row.material, row.costNum) = (
                1,
                1,
                1,
                2,
                100,
                [3001],
                [2]
            )
        );
        Add<ConfFoodPrice>(1, row => (row.resource, row.diamond) = (100, 10));
        Add<ConfFoodPrice>(2, row => (row.resource, row.diamond) = (1000, 50));

        Add<ConfItem>(601, row => (row.type, row.initialNum, row.carryNum) = (1, 3, 2));
        Add<ConfItem>(602, row => row.type = 1);
        Add<ConfItem>(3001);
        Add<ConfItem>(7001, row => (row.useType, row.addNum) = (8, 500));
        // Each minimum equals its maximum, so the drop is fixed: 10 food, 20 iron, 3 farmers and 2
        // of item 3001. The entries of sureItem and itemNum belong together by position.
        Add<ConfDrops>(1, row =>
            (row.exp, row.foodMin, row.foodMax, row.ironMin, row.ironMax, row.farmerMin, row.farmerMax, row.sureItem, row.itemNum) = (
                120,
                10,
                10,
                20,
                20,
                3,
                3,
                [3001],
                [2]
            )
        );
        Add<ConfLevelInfo>(10101, row => (row.energy, row.dropID) = (6, 1));
        Add<ConfLevelInfo>(10102, row => (row.energy, row.dropID, row.unlock) = (6, 1, [10101]));
        Add<ConfLevelData>(10101, row =>
            (row.battleNum, row.monsterArray, row.endArray, row.enemyList1, row.enemyListEnd) = (2, [11], 12, [5, 6], [7])
        );
        Add<ConfArray>(11, row => row.atkFrist = [3, 1]);
        Add<ConfTask>(1, row => (row.taskGroup, row.taskConditon, row.taskPara1, row.dropID) = (1, 2, 10101, 1));
        Add<ConfTask>(2, row => (row.taskGroup, row.taskGroupSort, row.taskConditon, row.targetNum) = (1, 1, 4, 2));
        Add<ConfTask>(11, row => (row.taskGroup, row.taskConditon, row.targetNum, row.unlock) = (2, 4, 5, 10102));
        Add<ConfTask>(12, row => (row.taskGroup, row.taskGroupSort, row.taskConditon, row.targetNum) = (2, 1, 4, 20));

        TowerRows.Add();
        ShopRows.Add();
        MineRows.Add();
        AddBuilding(1, plot: 0, hours: 0, store: 0);
        AddBuilding(2, plot: 2, hours: 0, store: 10);
        AddBuilding(3, plot: 2, hours: 0, store: 1000);
        AddBuilding(5, plot: 1, hours: 0, store: 0);
        Add<ConfCraftFormula>(1, row =>
            (row.buildingClass, row.craftItem, row.researchCostTime, row.researchSkipCost, row.produceCostTime, row.produceSkipCost) = (
                5,
                601,
                3600,
                10,
                600,
                10
            )
        );
        // At 3600 an hour this store of 500 is full after 500 seconds; the next building, with 100
        // an hour and room for 100, needs an hour.
        AddBuilding(6, plot: 1, hours: 3600, store: 500);
        AddBuilding(9, plot: 3, hours: 100, store: 100);
        // The position gives the key and the value the kind of plot: 1001 is of kind 0, 1002 and
        // 1003 of kind 1, 1004 and 1005 of kind 2, and 1006 of kind 3. These are the same kinds
        // that AddBuilding takes as plot.
        int[] plots = [0, 1, 1, 2, 2, 3];
        for (var i = 0; i < plots.Length; i++)
        {
            var kind = plots[i];
            Add<ConfBuildingDefaultSpace>(1001 + i, row => (row.spaceType, row.areaId) = (kind, 1));
        }
        // This row and the next two form a chain: summon 10001 leads by groupId 1 to a drop group,
        // and that by typeId 1 to hero 1002.
        Add<ConfSummonGroups>(10001, row =>
            (row.mutex, row.groupId, row.canFree, row.diamondCost, row.tokenSn, row.tokenCnt) = (1, 1, true, 100, 8003, 1)
        );
        Add<ConfDropGroups>(1, row => (row.groupId, row.typeId, row.weight) = (1, 1, 1));
        Add<ConfDropHeros>(1, row => (row.typeId, row.heroId, row.weight) = (1, 1002, 1));
        Add<ConfRechargePackage>(101, row => (row.type, row.coinNumber, row.sellType) = (1, 300, 1));
        ActivityRows.Add();
        foreach (var language in new[] { 101, 102, 103 })
            Add<ConfChatRoomLanguage>(language);
        Add<ConfChatRoom>(1);
        Add<ConfChatRoom>(2, row => row.needLevel = 5);
        AllianceRows.Add();
        EventRows.Add();
        RuleRows.Add();
        // Must stay behind every call that sets a constant of its own. If it came first, the
        // shipped values would win and the tests' values would be ignored.
        AddConstants();
        return true;
    }

    /// <summary>The game's own, but for those that the tests have set.</summary>
    static void AddConstants([CallerFilePath] string here = "")
    {
        // The compiler fills in the path of this source file, and three folders up from Support is
        // the root that holds content. The sources must therefore still be in place when the tests
        // run, and moving this file means changing the path.
        var table = Path.GetFullPath("../../../content/tables/Constants.tsv", Path.GetDirectoryName(here)!);
        // The heading and lines that begin with # are skipped, as are lines with fewer than two
        // columns. Columns after the second are ignored.
        foreach (var line in File.ReadLines(table).Skip(1).Where(static line => !line.StartsWith('#')))
            if (line.Split('\t') is [var key, var value, ..])
                Add<ConfConstants>(key, row => row.value = value);
    }

    /// <summary>
    /// Adds a building class with levels 0 to 2, where both resources get the same speed and store.
    /// Kind 6 gets the keys 16000 to 16002.
    /// </summary>
    static void AddBuilding(int kind, int plot, int hours, int store)
    {
        Add<ConfBuildingClass>(kind, row => (row.build, row.buildingRank) = (plot, 1));
        for (var level = 0; level <= 2; level++)
        {
            var current = level;
            Add<ConfBuilding>(10000 + kind * 1000 + level, row =>
            {
                row.buildingClass = kind;
                row.level = current;
                // Points to the key of the next level: for kind 6, level 0 leads to 16001 and
                // level 1 to 16002. The last level has 0, as nothing follows.
                row.nextLevelSn = current < 2 ? 10001 + kind * 1000 + current : 0;
                row.upgradeResource = 2;
                row.upgradeCost = 100;
                row.upgradeTime = 60;
                row.skipCost = 10;
                row.resource1PerHour = hours;
                row.maxStoredResource1 = store;
                row.resource2PerHour = hours;
                row.maxStoredResource2 = store;
            });
        }
    }
}
