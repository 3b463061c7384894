/*
 * Fills the tables for titans, ranks and wars with numbers that explain themselves when a test
 * adds up what a player got. Titans 1 and 2 are each spread over a monster, a level and a boss
 * row, joined by 800 plus the step.
 */
namespace Kettlehelm.Servers.Tests.Support;

/// <summary>Two titans of 1000 and 2000 health, and what wars bring. Each drop gives as much iron as its number says.</summary>
static class AllianceRows
{
    public static void Add()
    {
        // Covers 801 to 830, so the iron a player receives names the drop it came from.
        foreach (var drop in Enumerable.Range(801, 30))
            Rows.Add<ConfDrops>(drop, row => row.ironMin = drop);
        // The special drop gives a gem and no iron, which keeps it out of the iron sums.
        Rows.Add<ConfDrops>(831, row => row.gemMin = 1);
        foreach (var step in new[] { 1, 2 })
        {
            Rows.Add<ConfMonster>(800 + step, row => row.hp = 1000 * step);
            Rows.Add<ConfLevelData>(800 + step, row => row.boss1 = 800 + step);
            Rows.Add<ConfAllianceBoss>(step, row =>
            {
                row.challengeOrder = step;
                row.star = step;
                row.energy = 1;
                row.LevelDataId = 800 + step;
                // Both titans use the same drops: 801 to 805 for a win, 811 to 814 for a defeat.
                // War drops start at 821, so the ranges don't meet.
                row.specialDrop = 831;
                row.winDrop1 = 801;
                row.winDrop2 = 802;
                row.winDrop3 = 803;
                row.winDrop4 = 804;
                row.winDrop5 = 805;
                row.loseDrop1 = 811;
                row.loseDrop2 = 812;
                row.loseDrop3 = 813;
                row.loseDrop4 = 814;
            });
        }
        Rows.Add<ConfAllianceRank>(1, row => (row.number, row.Permission) = (1, 1006));
        Rows.Add<ConfAllianceRank>(2, row => (row.number, row.Permission) = (4, 447));
        Rows.Add<ConfAllianceRank>(4, row => (row.number, row.Permission) = (30, 19));
        Rows.Add<ConfItem>(621, row => row.carryNum = 7);
        Rows.Add<ConfAllianceWarRevive>(1, row => row.reviveTime = 7200);
        Rows.Add<ConfConstants>("ALLIANCE_WAR_NEED_HUMAN_LEVEL", row => row.value = "1");
        Rows.Add<ConfConstants>("ALLIANCE_WAR_DROPS", row => row.value = "821,822,823");
        Rows.Add<ConfConstants>("ALLIANCE_WAR_CHEST_DROP", row => row.value = "824");
        Rows.Add<ConfConstants>("ALLIANCE_WAR_CHEST_MAX_NUMBER", row => row.value = "6");
    }
}
