/*
 * Fills the tables behind talents, troops, artifacts, crafting, building conversion and chapter
 * tasks. Rows calls Add while it builds the shared world, and the constants are the keys by which
 * tests find the rows. Some of these rows are made in Rows itself, so a change of the key scheme
 * there has to be followed here.
 */
namespace Kettlehelm.Servers.Tests.Support;

/// <summary>Talents, workshops, conversions, an outpost and two chapters of tasks.</summary>
static class RuleRows
{
    public const int RareHero = 4001;
    public const int RedTroop = 21101;
    public const int GreenTroop = 22101;
    public const int Artifact = 51101;
    public const int MusterHall = 20001;
    public const int OwnTalent = 1010;
    public const int ForeignTalent = 2010;
    /// <summary>
    /// Forge, House and FoodStorage are made by Rows.AddBuilding, whose keys are 10000 plus 1000
    /// times the kind plus the level: 15001 is kind 5 at level 1. MusterHall and College follow the
    /// same scheme with kinds 10 and 11 but get their rows below.
    /// </summary>
    public const int Forge = 15001;
    public const int College = 21001;
    public const int House = 12001;
    public const int FoodStorage = 13001;
    public const int Formula = 2;
    public const int Material = 602;
    public const int Outpost = 10190;
    public const int Boost = 7021;

    public static void Add()
    {
        // Set before Rows reads the shipped constants, which then leave these two keys at 1.
        foreach (var key in new[] { "ARTIFACT_NEED_CASTLE_LEVEL", "TALENT_UNLOCK_CASTLE_LEVEL" })
            Rows.Add<ConfConstants>(key, row => row.value = "1");
        Rows.Add<ConfIronPrice>(1, row => (row.resource, row.diamond) = (100, 20));
        Rows.Add<ConfTalentClassRelation>(101, row => (row.heroClass, row.star, row.talentGridId) = (1, 1, 1));
        // The thousands of the key give the grid: 1010 is in grid 1 and 2010 in grid 2. The row
        // above ties hero class 1 to grid 1, so only the first cell is that class's own.
        foreach (var cell in new[] { OwnTalent, ForeignTalent })
            Rows.Add<ConfTalentGrid>(cell, row =>
                (row.talentGridId, row.reqItemId, row.reqItemCount, row.reqResId1, row.reqResCount1, row.reqResId2, row.reqResCount2) = (
                    cell / 1000,
                    Material,
                    2,
                    2,
                    100,
                    3,
                    100
                )
            );
        Rows.Add<ConfHero>(RareHero, row => (row.star, row.relation, row.heroClass, row.title, row.titleLv) = (4, 1, 1, 1, [5, 10]));
        // The key is ten times the building's level plus the hero's star: 14 here, and 11 for the
        // heroes with one star.
        Rows.Add<ConfDisenchantLoot>(14, row => (row.buildingLevel, row.heroStar, row.disenchantCount) = (1, 4, 1));
        // The two troops have the same star and differ in relation, 1 against 2.
        Rows.Add<ConfTroops>(RedTroop, row => (row.star, row.relation, row.maxLevel) = (2, 1, 5));
        Rows.Add<ConfTroops>(GreenTroop, row => (row.star, row.relation, row.maxLevel) = (2, 2, 5));
        // The key is 100 times the star plus the level, so troops of star 2 get 201 to 203. The
        // artifacts below, of star 1, get 101 and 102 in the same way.
        foreach (var level in new[] { 1, 2, 3 })
            Rows.Add<ConfTroopsUpLevel>(200 + level, row => (row.star, row.level, row.upgradeExp, row.supplyExp) = (2, level, 10, 5));
        Rows.Add<ConfArtifacts>(Artifact, row => (row.star, row.maxLevel) = (1, 2));
        foreach (var level in new[] { 1, 2 })
            Rows.Add<ConfArtifactsUpLevel>(100 + level, row => (row.upgradeExp, row.supplyExp, row.cardIron) = (10, 5, 3));
        Rows.Add<ConfToopsFormula>(1, row => row.star2MaxLevel = 2);
        Rows.Add<ConfBuilding>(MusterHall, row => (row.buildingClass, row.level) = (10, 1));
        Rows.Add<ConfClass>(1, row => row.classItemId = 3001);
        Rows.Add<ConfDisenchantLoot>(11, row => (row.buildingLevel, row.heroStar, row.disenchantCount) = (1, 1, 1));

        Rows.Add<ConfBuilding>(College, row => (row.buildingClass, row.level) = (11, 1));
        // Makes item 601 in building class 5, as formula 1 in Rows does, but also costs resources
        // and one Material. No research time is set, so it stays 0.
        Rows.Add<ConfCraftFormula>(Formula, row =>
            (
                row.buildingClass,
                row.craftItem,
                row.researchResource,
                row.researchCost,
                row.produceResource,
                row.produceResourceNum,
                row.produceCostItem,
                row.produceCostItemNum,
                row.produceCostTime
            ) = (5, 601, 2, 10, 2, 1, [Material], [1], 600)
        );
        // The key joins both kinds: from 6 to 2 is 62, and the way back is 26. Kind 3 can become
        // 2, but there is no row 23 for the reverse.
        foreach (var (from, to) in new[] { (6, 2), (6, 3), (3, 2), (2, 6), (3, 6) })
            Rows.Add<ConfConvertBuilding>(10 * from + to, row =>
                (
                    row.buildingClass,
                    row.convertList,
                    row.convertResource,
                    row.convertCost,
                    row.convertTime,
                    row.convertResource2,
                    row.convertCost2,
                    row.convertTime2
                ) = (from, to, 2, 600, 600, 2, 100, 600)
            );

        Rows.Add<ConfItem>(Boost, row => (row.p1, row.addNum) = ([0], 50));
        Rows.Add<ConfLevelInfo>(Outpost, row => row.type = 4);
        // The first chapter asks for the Outpost and the second for level 10101, each with a
        // target of 1.
        Rows.Add<ConfChapterTask>(1, row =>
            (row.chapter, row.objectiveType, row.objectiveParam1, row.objectiveValue) = (1, 2, [Outpost], 1)
        );
        Rows.Add<ConfChapterTask>(2, row => (row.chapter, row.objectiveType, row.objectiveParam1, row.objectiveValue) = (2, 2, [10101], 1));
    }
}
