/*
 * Fills the mine tables through Rows.Add when Rows builds the shared world. The constants are the
 * row keys that tests refer to, and a mine's key also holds its level and type. A beaten mine
 * leads by its drop id to one drop row, and its defenders come from the robot row with the same
 * number.
 */
namespace Kettlehelm.Servers.Tests.Support;

/// <summary>Two levels of mines, and a furnace whose level is that of the mines it opens. Beating a mine's team brings 5 ore.</summary>
static class MineRows
{
    public const int Furnace = 22000;
    public const int Rich = 101;
    public const int Poor = 103;
    public const int Glowing = 104;
    public const int Deep = 201;
    public const int Lamp = 4004;
    /// <summary>
    /// HotRock and Truce equal Rich and Deep in number but are keys of another table,
    /// ConfMineActiveShow.
    /// </summary>
    public const int HotRock = 101;
    public const int Truce = 201;

    public static void Add()
    {
        // Kept although the shipped constants are read later, because Rows.Add leaves an existing
        // key alone.
        Rows.Add<ConfConstants>("MINEWAR_PAGES", row => row.value = "3");
        foreach (var level in new[] { 1, 2 })
        {
            Rows.Add<ConfBuilding>(Furnace + level, row =>
                (row.buildingClass, row.level, row.maxMinWarLevel, row.maxMinWarParty, row.maxStoredResource1) = (
                    12,
                    level,
                    level,
                    level + 1,
                    100
                )
            );
        }
        foreach (var kind in new[] { Rich, Poor, Glowing, Deep })
        {
            Rows.Add<ConfMineTemplate>(kind, row =>
            {
                // The key is split: Glowing, 104, becomes level 1 and type 4, while Deep, 201,
                // becomes level 2 and type 1.
                row.level = kind / 100;
                row.type = kind % 100;
                row.baseCount = kind == Poor ? 4 : 1;
                row.isAttackable = kind == Poor ? 0 : 1;
                row.producePerMin = 2;
                row.attackWinResourceRate = 50;
                row.attackWinDropId1 = 700_000;
                row.npcStageId = 700_000;
            });
        }
        // Equal bounds leave nothing to chance, so a test can expect exactly 5.
        Rows.Add<ConfDrops>(700_000, row => (row.aetherOreMin, row.aetherOreMax) = (5, 5));
        Rows.Add<ConfRaidRobot>(700_000, row => (row.heroGroup, row.heroLevel, row.heroRank, row.heroSkillLevel) = ([1003], [4], [1], [1]));
        Rows.Add<ConfMineActiveShow>(HotRock, row => row.skillSn = 7851);
        Rows.Add<ConfMineActiveShow>(Truce);
        Rows.Add<ConfEnergyRecovery>("MineEnergy", row => (row.recoverySpeed, row.recoveryNum) = (7200, 1));
        Rows.Add<ConfItem>(Lamp);
    }
}
