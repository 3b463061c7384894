/*
 * Makes thirty floors for each tower set in ActiveRefresh, from the six storeys described in
 * Storeys. AddFloor fills the ActiveInfo row, then AddWaves and AddDrop add rows with the same key
 * to LevelData and Drops and link them to the floor. Both read the stage back from the floor's
 * row, so it has to be set before they are called. Enemies are rows of Monster, named by kind and
 * level, and InTurn spreads dwellers, blessings and conditions over the floors.
 */
namespace Kettlehelm.Content.Tables.Formulas;

/// <summary>Builds the tower: floor 12 of the level set 40 is level, waves and drop 504012.</summary>
public sealed class TowerFloors : IFormula
{
    const int Tower = 4;
    const int FirstRow = 500_000;
    const int TowerTeam = 601;
    const int FloorsInStorey = 5;
    const int FloorsToBlessing = 3;
    const int BlessingsOffered = 3;
    const int TurnsToRockfall = 6;

    const int Fury = 7851;
    const int Armour = 7852;
    const int Dust = 7853;
    const int Rockfall = 7854;
    const int ThreeInLine = 3;
    const int TwoBeforeTwo = 6;
    const int ThreeBeforeTwo = 5;
    const int BossAndGuards = 12;
    const int BossFinds = 12;

    /// <summary>
    /// Offered three at a time, each offer starting two further on: floor 1 has 7801 to 7803, floor
    /// 4 has 7803 to 7805, floor 7 has 7805, 7801 and 7802.
    /// </summary>
    static readonly int[] Blessings = [7801, 7802, 7803, 7804, 7805];

    /// <summary>The rows of SpecialAttack that guard the floor before each storey's boss, in turn.</summary>
    static readonly int[] Conditions = [41, 42, 43, 44];

    /// <summary>Who lives in each storey, by the numbers of the monsters' kinds, and what makes it hard.</summary>
    static readonly Storey[] Storeys =
    [
        new(Field: 1, Dwellers: [21, 31, 41], Boss: 91, Spells: []),
        new(Field: 1, Dwellers: [11, 12, 13], Boss: 92, Spells: [Fury]),
        new(Field: 2, Dwellers: [22, 23, 41], Boss: 86, Spells: [Armour]),
        new(Field: 3, Dwellers: [32, 33, 42], Boss: 93, Spells: [Dust]),
        new(Field: 1, Dwellers: [51, 52, 53], Boss: 87, Spells: [Fury, Armour], HasRockfall: true),
        new(Field: 2, Dwellers: [13, 22, 33, 43, 53], Boss: 88, Spells: [Fury, Armour, Dust], HasRockfall: true),
    ];

    /// <summary>
    /// Filled in the order of a storey's Spells; a fourth spell would find no column. battleSkill2
    /// is left out because the rockfall goes there.
    /// </summary>
    static readonly string[] SpellColumns = ["battleSkill", "battleSkill3", "battleSkill4"];

    public void Fill(TableSet tables)
    {
        // Several rows may share an activeType, and the floor keys depend on nothing else of the
        // row, so each type is built once.
        foreach (
            var tower in tables["ActiveRefresh"]
                .Rows.Where(row => row.Int("activeMainType") == Tower)
                .DistinctBy(row => row.Int("activeType"))
        )
        {
            for (var stage = 1; stage <= Storeys.Length * FloorsInStorey; stage++)
                AddFloor(tables, tower, stage);
        }
    }

    static void AddFloor(TableSet tables, Row tower, int stage)
    {
        // Floors 1 to 5 share the first storey; floor 12 gives 11 / 5 = 2, the third.
        var storey = Storeys[(stage - 1) / FloorsInStorey];
        // Set 40, floor 12: 500000 + 4000 + 12 = 504012. Each set has room for 99 floors before it
        // runs into the next.
        var floor = tables["ActiveInfo"].Add(FirstRow + 100 * tower.Int("activeType") + stage, tower);
        floor["activeMainType"] = Tower;
        floor["activeType"] = tower["activeType"];
        floor["difficult"] = 1;
        floor["stage"] = stage;
        // The floors form a chain by their keys, with 0 at both ends.
        floor["unlock"] = stage > 1 ? floor.Key - 1 : 0;
        floor["nextSn"] = stage < Storeys.Length * FloorsInStorey ? floor.Key + 1 : 0;
        floor["teamId"] = TowerTeam;
        floor["energy"] = 1;
        floor["battlefield"] = storey.Field;
        floor["levelScore"] = 800 + 200 * stage;
        floor["levelTime"] = 300;
        foreach (var (column, spell) in SpellColumns.Zip(storey.Spells))
            floor[column] = spell;
        if (storey.HasRockfall)
        {
            floor["battleSkill2"] = Rockfall;
            floor["manaMax"] = TurnsToRockfall;
        }
        // Floors 4, 9, 14 and so on. The fifth of them, floor 24, starts again with condition 41.
        if (stage % FloorsInStorey == FloorsInStorey - 1)
            floor["specialAttackId"] = InTurn(Conditions, stage / FloorsInStorey, 1)[0];
        if (stage % FloorsToBlessing == 1)
            floor["choseBuff"] = InTurn(Blessings, 2 * (stage / FloorsToBlessing), BlessingsOffered);
        EventDetails.NameReports(floor);
        AddWaves(tables, floor, storey);
        AddDrop(tables["Drops"], floor);
    }

    /// <summary>Two waves; on a storey's last floor the second is its boss's.</summary>
    static void AddWaves(TableSet tables, Row floor, Storey storey)
    {
        var stage = floor.Int("stage");
        var level = EventMonsters.LevelIn(floor, tables);
        // Kind 21 at level 30 is monster 2130, the numbering of MonsterGrowth, so the level must
        // stay within 1 to 99.
        var dwellers = storey.Dwellers.Select(kind => 100 * kind + level).ToArray();
        int[] boss = stage % FloorsInStorey == 0 ? [100 * storey.Boss + level] : [];
        // The number of places must fit the formation. A boss brings two guards; the first two
        // floors of a storey have four enemies in the second wave, the next two have five.
        var (formation, places) =
            boss.Length > 0 ? (BossAndGuards, 2)
            : stage % FloorsInStorey <= 2 ? (TwoBeforeTwo, 4)
            : (ThreeBeforeTwo, 5);
        var first = InTurn(dwellers, stage, 3);
        // The second wave starts one dweller later than the first. On floor 1 the kinds are 31,
        // 41, 21 and then 41, 21, 31, 41.
        int[] last = [.. InTurn(dwellers, stage + 1, places), .. boss];

        var waves = tables["LevelData"].Add(floor.Key, floor);
        waves["battleNum"] = 2;
        waves["monsterArray"] = new[] { ThreeInLine };
        waves["endArray"] = formation;
        waves["enemyList1"] = first;
        // A boss's wave goes into a column of its own, an ordinary one into enemyList2.
        waves[boss.Length > 0 ? "enemyListEnd" : "enemyList2"] = last;
        floor["battleData"] = floor.Key;
        // Union keeps each kind once, and the boss is taken out because bossList has it.
        floor["enemyList"] = first.Union(last).Except(boss).ToArray();
        floor["bossList"] = boss;
        // On floors without a boss the list is empty. Otherwise the boss's row must already be in
        // Monster.
        EventDetails.NameShield(floor, boss.Select(key => tables["Monster"].Find(key)!));
        floor["enemyPower"] = EventMonsters.PowerIn(floor, tables);
    }

    static void AddDrop(Table drops, Row floor)
    {
        var stage = floor.Int("stage");
        var drop = drops.Add(floor.Key, floor);
        floor["dropID"] = drop.Key;
        drop["foodMin"] = 200 + 100 * stage;
        drop["foodMax"] = 260 + 130 * stage;
        drop["ironMin"] = 120 + 70 * stage;
        drop["ironMax"] = 160 + 90 * stage;
        drop["exp"] = 10 + stage;
        // Gems and finds come only with a boss: floor 5 gives 5 gems and 1 find, floor 30 gives 30
        // gems and 4.
        if (stage % FloorsInStorey == 0)
        {
            drop["gemMin"] = stage;
            drop["gemMax"] = stage;
            drop["item1DropID"] = BossFinds;
            drop["item1Num"] = new[] { 1 + stage / 10 };
        }
    }

    /// <summary>So many things of a ring, from one of them on.</summary>
    static int[] InTurn(int[] ring, int from, int count) => Enumerable.Range(from, count).Select(i => ring[i % ring.Length]).ToArray();

    /// <summary>
    /// Dwellers and Boss are kinds without a level, which AddWaves adds. Dwellers may not be empty,
    /// as InTurn divides by their number.
    /// </summary>
    sealed record Storey(int Field, int[] Dwellers, int Boss, int[] Spells, bool HasRockfall = false);
}
