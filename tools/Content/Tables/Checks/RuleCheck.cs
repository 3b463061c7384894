/*
 * Tests the tables against what the game and its servers take for granted, so that a bad row shows
 * up here and not while somebody plays. Run is the way in: the lists at the top of the class drive
 * its first loops, and most other rules are calls of its local function Each, with a test that is
 * true for a good row and the message for a bad one. Longer tests stand below as methods that
 * return a bool, while CheckMaps, CheckContests, CheckPrices and CheckNotes compare several rows
 * or tables and add their problems themselves. A broken rule is noted and the run goes on.
 */
extern alias Client;

using System.Globalization;
using Deed = Client::Deed;
using eBuildingType = Client::eBuildingType;
using eHarvestType = Client::eHarvestType;
using GameResourceID = Client::GameResourceID;
using Goods = Client::ShopGoodsType;
using HomeRules = Client::HomeRules;
using ItemType = Client::ItemType;
using QuestMainType = Client::QuestMainType;
using RaceDifficulty = Client::RaceDifficulty;
using SellType = Client::SellType;

namespace Kettlehelm.Content.Tables.Checks;

/// <summary>What the game relies on without looking: a table that breaks a rule would fail in the middle of a battle.</summary>
public static class RuleCheck
{
    /// <summary>The rows that code names by their numbers.</summary>
    static readonly Dictionary<string, object[]> NamedByCode = new()
    {
        ["Item"] = [601, 621, 4001, 4002, 4003, 4004, 4005],
        ["GameResource"] = [1, 2, 3, 4, 6, 101],
        ["Drops"] = [99],
        ["GameSupport"] = [101, 201],
        ["GameFunction"] = ["alliance", "quests", "autowin"],
        ["HumanAttribute"] = [17, 18, 19, 20],
        ["LanguageMapping"] = ["en"],
        ["LevelInfo"] = [101, 102, 103, 104, 10201],
        ["LevelData"] = [101, 102, 103, 104],
        ["Array"] = [201, 1011],
        ["Skill"] = [1000, 1001, 1002, 1003, 1004, 1005, 1006, 1007, 1008, 1009, 1010, 7100, 7200, 7300, 7400, 7500],
        ["Troops"] = [1, 2, 3, 4, 5, 22101],
        ["SummonGroups"] = [10001, 20001, 30001, 40001, 40002, 40003, 40004, 40005],
        ["YearHero"] = [1],
        ["MineActiveShow"] = [1, 201],
        ["ActiveCoordinate"] = [10],
        ["SpecialBlock"] = [1, 2, 3],
        ["InitialBlock"] = [1, 2, 3, 4, 5],
        ["Relation"] = [1, 2, 3, 4, 5],
        ["HeadPhoto"] = [201],
        ["AllianceFlag"] = [101, 214],
        ["Building"] = [12000, 14000, 15000, 17000, 18000],
        ["BuildingDefaultSpace"] = [1002, 1004, 1006, 1007, 1008, 1012],
        ["CraftFormula"] = [1],
        ["TrainningFormula"] = [1],
        ["VIP"] = [201, 202],
        ["RechargePackage"] = [201, 22201],
        ["InviteReward"] = [100],
        ["AllianceRank"] = [1, 2, 3, 4],
        ["AllianceJurisdiction"] =
        [
            "Leave",
            "AllianceChat",
            "Invite",
            "Kick",
            "Recell",
            "AllianceSetting",
            "ChangeRank",
            "AllianceActive",
            "Transfer",
        ],
    };

    /// <summary>Lists that are read side by side: the others need an entry for each of the first.</summary>
    static readonly (string Table, string[] Lists)[] ParallelLists =
    [
        ("Drops", ["sureItem", "itemNum"]),
        ("Drops", ["sureHero", "sureHeroNum"]),
        ("Drops", ["sureTroop", "sureTroopNum"]),
        ("Drops", ["sureArtifact", "sureArtifactNum"]),
        ("Drops", ["otherItemId", "otherItemNum"]),
        ("GiftDrop", ["dropID", "dropType", "dropNumber"]),
        ("ItemDrop", ["itemID", "rate"]),
        ("HeroDrop", ["heroID", "rate"]),
        ("TroopsDrop", ["troopsID", "rate"]),
        ("ArtifactsDrop", ["artifactsID", "rate"]),
        ("TaskConditions", ["value", "rate"]),
        ("TaskRefresh", ["lowerLevel", "lowerWeight"]),
        ("TaskRefresh", ["higherLevel", "higherWeight"]),
        ("ChapterInfo", ["heroImg", "scale", "isMirror", "xPos", "yPos"]),
        ("CraftFormula", ["produceCostItem", "produceCostItemNum"]),
        ("TrainningFormula", ["produceCostItem", "produceCostItemNum"]),
        ("ArtifactFormula", ["produceCostItem", "produceCostItemNum"]),
        ("DispatchTask", ["power", "exp", "showrank"]),
        ("HeroCityMove", ["heroId", "heroSize", "heroFace", "routePosDic"]),
        ("Sell", ["dalyDecorateImage", "dalyDecorateImageX", "dalyDecorateImageY"]),
        ("VIP", ["image", "rewardDesc"]),
    ];

    /// <summary>Prices, goods and amounts, and the time between two sales, by which the servers divide.</summary>
    static readonly Dictionary<string, string[]> AboveZero = new()
    {
        ["AddTeam"] = ["addPrice"],
        ["AvatarShop"] = ["goodsSn", "price"],
        ["BattlepassLevel"] = ["reqExp"],
        ["BattlepassQuest"] = ["objectiveValue", "rewardExpCount"],
        ["BoxTask"] = ["skipCost", "targetNum"],
        ["ChapterReward"] = ["dropId"],
        ["ChapterTask"] = ["dropId", "objectiveValue"],
        ["CustomPackage"] = ["dropId"],
        ["DispatchTask"] = ["rewardDrop", "time"],
        ["GiftBag"] = ["countDown", "dropId", "limitNumber", "number", "refreshInterval"],
        ["HeroBag"] = ["costGem", "heroExpanding"],
        ["InviteReward"] = ["Dropindex"],
        ["RaidRank"] = ["battlefield", "rewardId"],
        ["RaidRerollCost"] = ["rerollCost"],
        ["SellTime"] = ["timeTypeId"],
        ["SignIn7"] = ["dropID"],
        ["TarotReward"] = ["bonusAmount", "bonusSn"],
        ["Task"] = ["dropID"],
    };

    /// <summary>Constants of which each entry means something else, and how many these are.</summary>
    static readonly Dictionary<string, int> Entries = new()
    {
        ["ALLIANCE_CUP_SECTION"] = 2,
        ["ALLIANCE_DESCRIPTION_CHARACTER_NUMBER"] = 2,
        ["ALLIANCE_NAME_CHARACTER_NUMBER"] = 2,
        ["ALLIANCE_WAR_CHEST_ADD_NUMBER"] = 3,
        ["ALLIANCE_WAR_DROPS"] = 3,
        ["ALLIANCE_WAR_STAGE_HOURS"] = 4,
        ["PLAYER_NAME_CHARACTER_NUMBER"] = 2,
        ["TAROT_SELECT_COUNTS"] = 3,
    };

    public static void Run(Problems problems, TableSet tables)
    {
        foreach (var (table, keys) in NamedByCode)
        {
            foreach (var key in keys.Where(key => tables[table].Find(key) == null))
                problems.Add(tables[table].File, 0, $"{table} {key} is missing, and the game asks for it by this key");
        }
        // Position and key are compared, so the order of the rows counts. With the keys 1, 2, 4
        // the third row should be 3 and is reported, and so is each later row that the gap has
        // shifted.
        foreach (var table in new[] { "HeroBag", "AddTeam", "RaidRank", "RaidRerollCost", "Emoji", "StrongholdLimit" })
            Each(table, row => row.Key == tables[table].Rows.ToList().IndexOf(row) + 1, "the keys must count up from 1 without gaps");
        foreach (var table in new[] { "FoodPrice", "IronPrice" })
            CheckPrices(problems, tables[table]);
        // The level is looked up by the column sn, not by the row's own key.
        Each("RaidRank", row => tables["RaidRerollCost"].Find(row["sn"]) != null, "the medal level needs a price in RaidRerollCost");

        foreach (var (table, columns) in AboveZero)
        {
            // The lambda is run at once inside Each, while column still has the value that the
            // message names.
            foreach (var column in columns)
                Each(table, row => row.Int(column) > 0, $"{column} must be above 0");
        }
        foreach (var (constant, count) in Entries)
        {
            // The number must match exactly: as each place has its own meaning, an entry too many
            // is as wrong as one too few.
            if (tables.Constant(constant).Length != count)
                problems.Add(tables["Constants"].Find(constant)!.Wrong($"value needs {count} entries"));
        }
        foreach (var (table, lists) in ParallelLists)
        {
            // The first list sets the length and the others may be longer. If sureItem has two
            // entries, itemNum needs at least two; a third would do no harm to the check.
            foreach (var list in lists[1..])
                Each(table, row => Length(row, list) >= Length(row, lists[0]), $"{list} must have an entry for each of {lists[0]}");
        }
        CheckMaps(problems, tables);
        CheckContests(problems, tables);
        foreach (var table in tables.All)
            CheckNotes(problems, table);
        // The Android row is let through whatever its value is; the others must pass IsNumber.
        Each(
            "ClientSetting",
            static row => row.Text("sn") == "CLIENT_SETTING_ANDROID" || IsNumber(row.Text("value")),
            "value must be a number of seconds like 0.5: a game that can't read it gets no update any more"
        );
        Each("StrongholdLimit", row => HasPlotsForAll(row, tables), "its area needs a plot for each building that openNum allows");
        // A nextLevelSn below 1 ends the chain. Otherwise building 12003 can lead to 12004 and to
        // no other.
        Each("Building", row => row.Int("nextLevelSn") < 1 || row.Int("nextLevelSn") == row.Key + 1, "the next level needs the next key");
        Each("Building", row => BringsSomethingToMake(row, tables), "a workshop's new level needs something new to make");
        Each("LevelInfo", row => BringsMaterials(row, tables), "its loot needs all that workshops ask for: they send players there");
        // The levels follow from the site.
        Each("Building", row => row.Int("level") > 0 || GathersWhatItSays(row), "HomeRules lets its kind make or store something else");
        // Here the order of the rows doesn't matter. As long as keys are distinct and not
        // negative, a gap pushes the highest one up to the number of rows or beyond: of 0, 1, 3
        // the last fails, since 3 isn't below 3.
        Each("BuildingZombies", row => row.Key < tables["BuildingZombies"].Rows.Count, "the keys must count up from 0 without gaps");
        // A row with a shopName passes without a look at value, which needn't be an item then.
        Each(
            "Shop",
            row => !row.IsEmpty("shopName") || tables["Item"].Find(row["value"]) != null,
            "without a shopName, value must be the item that it sells"
        );
        Each(
            "Shop",
            row => row.Int("price") > 0 || row.Int("typeId") is Goods.Food or Goods.Iron or Goods.HeroBag or Goods.Team,
            "price must be above 0: only food, iron, beds and teams have theirs elsewhere"
        );
        // priceId is text, so it must first be read as a number. Packages of another sellType
        // aren't tested here.
        Each(
            "RechargePackage",
            row => row.Int("sellType") != SellType.Gems || (int.TryParse(row.Text("priceId"), out var gems) && gems > 0),
            "priceId must be its price in gems"
        );
        // The index counts from 0: a path of four points allows 3 at most, and an empty path fails
        // even with 0.
        Each("HeroPath", row => row.Int("playstartIndex") < Length(row, "pointList"), "the path needs a point to start at");
        Each("DispatchTask", row => row.Int("heronum") is >= 1 and <= 4, "an errand takes one to four heroes");
        Each("TaskRefresh", row => row.Int("dispatchLevel") == row.Key, "dispatchLevel must be the key");
        Each(
            "RechargePrice",
            row => tables["RechargeType"].Rows.Any(asked => asked.Text("googleProductId") == row.Text("googleProductId")),
            "the store is asked for the price only of products that stand in RechargeType"
        );
        Each(
            "BuildingZombies",
            row => row.Int("levelId") > 0 && row.Int("fightNumber") == 1,
            "one battle frees an area: it needs a levelId, and 1 as fightNumber"
        );
        // The pairs name a table of types and the table that holds their prizes. A type needs at
        // least one prize row with the same typeId.
        foreach (
            var (types, prizes) in new[]
            {
                ("DropGroups", "DropHeros"),
                ("DropTroopGroups", "DropTroops"),
                ("DropArtifactGroups", "DropArtifacts"),
            }
        )
            Each(types, row => Has(prizes, "typeId", row.Int("typeId")), $"{prizes} has nothing of its type");
        Each(
            "TaskRefresh",
            row => row.Ints("lowerLevel").Concat(row.Ints("higherLevel")).All(level => Has("DispatchTask", "level", level)),
            "there is no errand of one of its levels"
        );
        // taskPara1 is a level only for this deed, so tasks for other deeds pass untested.
        Each(
            "Task",
            row => row.Int("taskConditon") != (int)Deed.LevelPassed || Has("LevelInfo", "sn", row.Int("taskPara1")),
            "its level doesn't exist"
        );
        // The same rule as for Task, but objectiveParam1 is a list and each level in it must
        // exist. An empty list passes.
        Each(
            "ChapterTask",
            row =>
                row.Int("objectiveType") != (int)Deed.LevelPassed
                || row.Ints("objectiveParam1").All(level => Has("LevelInfo", "sn", level)),
            "its level doesn't exist"
        );
        // The language's sn is itself the name of a column in Key, which holds the texts of that
        // language.
        Each("GameLanguage", row => tables["Key"].HasColumn(row.Text("sn")), "no column of the text table has this name");
        Each(
            "Relation",
            row => ((float[])row["relationData"]).Length == 5,
            "relationData needs a factor against each of the five elements"
        );
        Each("Hero", row => row.Ints("titleLv").Length == row.Int("maxTitle"), "titleLv needs an entry for each rank");
        Each("LevelInfo", row => row.Ints("unlock").Length <= 2, "more than two levels in unlock never open it");
        // A level that costs no energy may go without a drop.
        Each("LevelInfo", row => row.Int("energy") == 0 || row.Int("dropID") > 0, "whoever wins it gets nothing: Drops has no row for it");
        Each(
            "ChapterList",
            row => row.IsEmpty("chapterOpen") || IsDate(row.Text("chapterOpen")),
            "chapterOpen must read like 2027-03-01 12:00:00"
        );
        // Comparing as text is enough because both have passed IsDate: with fixed widths from year
        // down to second, the order of the letters is the order of time. Two equal times fail.
        Each(
            "YearHero",
            row =>
                IsDate(row.Text("startTime"))
                && IsDate(row.Text("endTime"))
                && string.CompareOrdinal(row.Text("startTime"), row.Text("endTime")) < 0,
            "startTime and endTime must read like 2027-03-01 00:00:00, the later one in endTime"
        );
        // These are compared as numbers, unlike the dates above: as text, "9" would come after
        // "10".
        Each(
            "SellTime",
            row => int.TryParse(row.Text("startTime"), out var start) && int.TryParse(row.Text("endTime"), out var end) && start < end,
            "startTime and endTime must be hours, the later one in endTime"
        );
        // The four columns are taken together: either none is used, or they hold exactly 3, 6, 9
        // and 0. A mix such as 3, 6, 0, 0 fails.
        Each(
            "SpecialAttack",
            row => (row.Int("type1"), row.Int("type2"), row.Int("type3"), row.Int("type4")) is (0, 0, 0, 0) or (3, 6, 9, 0),
            "the servers take par1 to par3 for the stars of heroes, troops and items: type1 to type3 must be 3, 6 and 9"
        );
        // The length is asked only of effects of type 2; others may have any name in effectStart.
        Each(
            "Effect",
            row => row.Int("effectType") != 2 || row.Text("effectStart").Length >= 17,
            "a skeleton's name needs 17 letters or more"
        );
        Each("SummonGroups", row => row.Int("tokenCnt") > 0 && row.Int("getGiftNum") > 0, "tokenCnt and getGiftNum must be above 0");
        Each("Skill", SkillIsWhole, "every target needs its impact, every screen effect its time and place");
        Each("Impact", ImpactIsWhole, "hitTime and cutTime need hitNum entries, bulletID and waveTime one for each wave");
        Each("Array", FormationIsWhole, "each position needs a row, columns, a ring and a first countdown");
        Each(
            "ActiveRefresh",
            RecursAfterItsEnd,
            "startTime must read like 4/28, and endTime be a later day, at most a whole cycle after it"
        );
        // LevelData names formations by key, so the test needs the Array table besides the row.
        Each("LevelData", row => WavesFit(row, tables["Array"]), "every wave needs a formation with a place for each of its monsters");

        // Searches a column by value and goes through the whole table if need be, where Find looks
        // for the row's key.
        bool Has(string table, string column, int value) => tables[table].Rows.Any(row => row.Int(column) == value);

        // The test says what a good row looks like, and the rule is the message for rows that fail
        // it. Every failing row gets its own problem, not just the first.
        void Each(string table, Func<Row, bool> holds, string rule)
        {
            foreach (var row in tables[table].Rows.Where(row => !holds(row)))
                problems.Add(row.Wrong(rule));
        }
    }

    /// <summary>The second line says what each column means that a row gives.</summary>
    static void CheckNotes(Problems problems, Table table)
    {
        foreach (var column in table.Header.Columns.Where(column => column.Note == "" && table.Rows.Any(row => !row.IsEmpty(column.Name))))
            problems.Add(table.File, 2, $"this line must say what {column.Name} means");
    }

    /// <summary>
    /// The cast to Array takes lists of numbers and of text alike. A cell with a single value isn't
    /// a list and would throw.
    /// </summary>
    static int Length(Row row, string list) => ((Array)row[list]).Length;

    /// <summary>
    /// With nothing but the decimal point allowed and the invariant culture, "0.5" is read on any
    /// machine, while "0,5", "-1" and a number with spaces around it are refused.
    /// </summary>
    static bool IsNumber(string text) => float.TryParse(text, NumberStyles.AllowDecimalPoint, CultureInfo.InvariantCulture, out _);

    /// <summary>
    /// The format must fit to the letter: "2027-3-1 12:00:00" fails for want of two digits in month
    /// and day.
    /// </summary>
    static bool IsDate(string text) =>
        DateTime.TryParseExact(text, "yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture, DateTimeStyles.None, out _);

    /// <summary>A map with one chapter more or fewer stays empty, and an outpost without a row in OutpostsAdd ends the bonus.</summary>
    static void CheckMaps(Problems problems, TableSet tables)
    {
        // The place in this list plus 1 is the map's number in isFormal. The first count comes
        // from a constant and the other two are fixed here, so they must change together with the
        // maps.
        int[] expected = [tables.Constant("S1_CHAPTER_SUM")[0], 24, 30];
        foreach (var (index, count) in expected.Index())
        {
            if (tables["ChapterList"].Rows.Count(chapter => chapter.Int("isFormal") == index + 1) != count)
                problems.Add(tables["ChapterList"].File, 0, $"map {index + 1} needs exactly {count} chapters");
        }
        // Pairs of a row in HumanAttribute and the map it speaks of: p1 of row 18 must be the
        // number of hard levels on map 2, and p1 of row 20 that of map 3. Both rows have to exist,
        // as they are read without a test for null.
        foreach (var (line, map) in new[] { (18, 2), (20, 3) })
        {
            var hard = tables["LevelInfo"].Rows.Count(level => level.Int("isFormal") == map && level.Int("difficult") == 2);
            if (tables["HumanAttribute"].Find(line)!.Int("p1") != hard)
                problems.Add(tables["HumanAttribute"].Find(line)!.Wrong($"map {map} has {hard} hard levels"));
        }
        // Rows to spare are allowed; too few aren't.
        if (tables["LevelInfo"].Rows.Count(level => level.Int("type") == 4) > tables["OutpostsAdd"].Rows.Count)
            problems.Add(tables["OutpostsAdd"].File, 0, "every outpost of the campaign needs a row");
    }

    /// <summary>No cell names the prizes of race and tower: difficulty and rank are added to their group.</summary>
    static void CheckContests(Problems problems, TableSet tables)
    {
        // A race's prizes lie at the group plus ten times the difficulty, plus 0 up to the number
        // of ranks. With three ranks, a difficulty of 2 and group 5000, that is 5020 to 5023. The
        // tower has no difficulty and starts at 1, so three ranks there ask for 5001 to 5003.
        int[] difficulties = [RaceDifficulty.Rare, RaceDifficulty.Epic, RaceDifficulty.Legendary];
        var raceRanks = tables.Constant("MONTH_QUEST_RANK_BANDS").Length;
        var towerRanks = tables.Constant("TOWER_QUEST_RANK_BANDS").Length;
        foreach (var contest in tables["ActiveRefresh"].Rows)
        {
            var prizes = (QuestMainType)contest.Int("activeMainType") switch
            {
                QuestMainType.MonthRace => difficulties.SelectMany(difficulty => Enumerable.Range(10 * difficulty, raceRanks + 1)),
                QuestMainType.BabylonTower => Enumerable.Range(1, towerRanks),
                _ => [],
            };
            // Contests of other types have an empty list and ask for nothing.
            foreach (var prize in prizes.Select(number => contest.Int("monthRewardGroupId") + number))
            {
                if (tables["Drops"].Find(prize) == null)
                    problems.Add(contest.Wrong($"Drops lacks its prize {prize}"));
            }
        }
    }

    /// <summary>The windows show what the row names; what is gathered and kept follows from the kind.</summary>
    static bool GathersWhatItSays(Row building)
    {
        var kind = (eBuildingType)building.Int("buildingClass");
        // The order matters, as SequenceEqual compares place by place below: a kind that yields
        // both must name food before iron.
        int[] products = HomeRules.YieldOf(kind) switch
        {
            eHarvestType.None => [],
            eHarvestType.All => [GameResourceID.FOOD, GameResourceID.IRON],
            var one => [HomeRules.ResourceOf(one)],
        };
        // What the kind keeps comes first, followed by what it makes. If KeptIn gives nothing
        // above 0, the stores are just the products.
        var stores = HomeRules.KeptIn(kind) is > 0 and var kept ? [kept, .. products] : products;
        // The products must agree in any case, so a kind that makes nothing mustn't name any. The
        // stored columns are compared only if the kind has stores at all.
        return Named("producesResource1", "producesResource2").SequenceEqual(products)
            && (stores.Length == 0 || Named("storedResource1Type", "storedResource2Type").SequenceEqual(stores));

        // Empty places are dropped before comparing, so a single resource may stand in either of
        // the two columns.
        IEnumerable<int> Named(params string[] columns) => columns.Select(building.Int).Where(resource => resource > 0);
    }

    /// <summary>Without them a player could fill the plots and never get what they have left out: no building can be torn down.</summary>
    static bool HasPlotsForAll(Row limit, TableSet tables)
    {
        // What comes by conversion takes the plot of what it is made of, and both count against the first one's limit.
        var allowed =
            from kind in tables["BuildingClass"].Rows
            where kind.Int("buildingRank") == 1
            group limit.Ints("openNum")[kind.Key - 1] by kind.Int("build");
        // Kinds that share a value in build share its plots. If two of them allow 2 and 1 in
        // openNum, there must be three plots of that spaceType in areas up to openArea. openNum is
        // read by place, with the kind's key counted from 1, so it needs an entry for each kind of
        // rank 1.
        return allowed.All(kinds =>
            kinds.Sum()
            <= tables["BuildingDefaultSpace"]
                .Rows.Count(plot => plot.Int("spaceType") == kinds.Key && plot.Int("areaId") <= limit.Int("openArea"))
        );
    }

    /// <summary>Nobody likes to pay for a level that brings nothing.</summary>
    static bool BringsSomethingToMake(Row building, TableSet tables)
    {
        // Forge and lodge share one table of recipes, so theirs are told apart by buildingClass.
        // Null stands for kinds that aren't workshops, which is different from a workshop without
        // recipes: the first passes, the second fails above level 0.
        var levels = (eBuildingType)building.Int("buildingClass") switch
        {
            eBuildingType.TrainingCamp => tables["TrainningFormula"].Rows.Select(recipe => recipe.Int("trainLevel")),
            eBuildingType.Forge or eBuildingType.HunterLodge => tables["CraftFormula"]
                .Rows.Where(recipe => recipe.Int("buildingClass") == building.Int("buildingClass"))
                .Select(recipe => recipe.Int("craftLevel")),
            _ => null,
        };
        // Level 0 is the site before anything is built, and needs no recipe.
        return levels == null || building.Int("level") == 0 || levels.Contains(building.Int("level"));
    }

    /// <summary>
    /// The level's key is also looked up in Drops. Without such a row, or without a first item
    /// pool, there is nothing to test and the level passes. Otherwise that one pool must hold every
    /// item of the type Crafting, so a new material has to be added to each of these pools.
    /// </summary>
    static bool BringsMaterials(Row level, TableSet tables) =>
        tables["Drops"].Find(level.Key) is not { } drop
        || tables["ItemDrop"].Find(drop["item1DropID"]) is not { } finds
        || tables["Item"].Rows.Where(item => item.Int("type") == ItemType.Crafting).All(item => finds.Ints("itemID").Contains(item.Key));

    static void CheckPrices(Problems problems, Table prices)
    {
        foreach (var column in new[] { "resource", "diamond" })
        {
            // Starting from 0 makes the first price obey the same rule as the others: it must be
            // at least 1.
            var last = 0;
            foreach (var row in prices.Rows)
            {
                if (row.Int(column) <= last)
                    problems.Add(row.Wrong($"{column} must be above 0 and rise from row to row"));
                // The price is remembered even if it was wrong, so one slip isn't reported again
                // and again. Of 10, 5, 7 only the 5 is a fault, since 7 is compared with it.
                last = row.Int(column);
            }
        }
    }

    /// <summary>
    /// startTime holds the first day and the length of the cycle. "4/28" with an endTime of 18
    /// starts on day 4 and lasts 14 of 28 days. An end past the cycle's last day is fine up to 32,
    /// which is a full cycle after the start. The parts are read before they are compared, so text
    /// that is no number gives false and doesn't throw.
    /// </summary>
    internal static bool RecursAfterItsEnd(Row scheduled) =>
        scheduled.Text("startTime").Split('/') is [string first, string cycle]
        && int.TryParse(first, out var start)
        && int.TryParse(cycle, out var days)
        && int.TryParse(scheduled.Text("endTime"), out var end)
        && end > start
        && end - start <= days;

    static bool SkillIsWhole(Row skill)
    {
        // A skill has up to three sets of columns, whose names differ by the ending: targetEnemy,
        // targetEnemy2, targetEnemy3. Sets that are left empty pass, as 0 equals 0.
        foreach (var set in new[] { "", "2", "3" })
        {
            if (
                skill.Ints("targetEnemy" + set).Length != skill.Ints("impactEnemy" + set).Length
                || skill.Ints("targetFriend" + set).Length != skill.Ints("impactFriend" + set).Length
            )
                return false;
            // screenTime and screenEffectPos have no ending: the three sets share them, so they
            // must be long enough for the set with the most effects.
            var effects = skill.Ints("screenEffect" + set).Length;
            if (skill.Ints("screenTime").Length < effects || skill.Ints("screenEffectPos").Length < effects)
                return false;
        }
        // Skills of type 0 need no texts; others need exactly four.
        return skill.Int("skillType") == 0 || skill.Texts("skillDes").Length == 4;
    }

    static bool ImpactIsWhole(Row impact)
    {
        var hits = impact.Int("hitNum");
        var waves = impact.Int("waveNum");
        var flashes = impact.Ints("cutTime").Length;
        // With a hitNum of 3, hitTime needs three entries and cutTime three or none. bulletID may
        // have more entries than there are waves. waveTime is looked at only from two waves on,
        // and then must fit exactly.
        return impact.Ints("hitTime").Length == hits
            && (flashes == 0 || flashes == hits)
            && impact.Ints("bulletID").Length >= waves
            && (waves < 2 || impact.Ints("waveTime").Length == waves);
    }

    static bool FormationIsWhole(Row formation)
    {
        var places = formation.Int("posNum");
        // The range has to be tested first, because the number of places decides which columns are
        // read: three places ask for pos1 to pos3, and a sixth would ask for a pos6.
        return places is >= 1 and <= 5
            && formation.Ints("posRow").Length == places
            && formation.Ints("ringSize").Length == places
            && formation.Ints("atkFrist").Length == places
            && Enumerable.Range(1, places).All(place => formation.Ints($"pos{place}").Length > 0);
    }

    static bool WavesFit(Row level, Table formations)
    {
        var waves = level.Int("battleNum");
        // The formations in the order of the waves: zeros in monsterArray are gaps and drop out,
        // and endArray is put last for the final wave. So a battleNum of 3 needs two formations in
        // monsterArray besides endArray.
        int[] places = [.. level.Ints("monsterArray").Where(formation => formation > 0), level.Int("endArray")];
        if (waves is < 1 or > 5 || places.Length != waves)
            return false;
        for (var wave = 1; wave <= waves; wave++)
        {
            var last = level.Ints("enemyListEnd");
            // The final wave takes enemyListEnd if that has entries, and otherwise the list of its
            // own number. There is no list for a fifth wave, so a level with five waves must fill
            // enemyListEnd or it fails below.
            var monsters =
                wave == waves && last.Length > 0 ? last
                : wave <= 4 ? level.Ints($"enemyList{wave}")
                : [];
            // The formation must have exactly as many places as the wave has monsters. One that
            // doesn't exist gives null, which equals no number, so it fails as well.
            if (monsters.Length == 0 || formations.Find(places[wave - 1])?.Int("posNum") != monsters.Length)
                return false;
        }
        return true;
    }
}
