/*
 * Fills the tables with one tower, whose rows find each other by their ids. Add writes the
 * activity, its floors, the blessings and the prizes in one go. The constants are there for the
 * tests, which have to name the same activity, floor, team and blessings in their requests.
 */
namespace Kettlehelm.Servers.Tests.Support;

/// <summary>A tower of three floors that is open from Tuesday to Saturday. Each floor offers two blessings.</summary>
static class TowerRows
{
    public const int TowerId = 40;
    public const int FirstFloor = 504001;
    public const int TowerTeam = 601;

    /// <summary>The first can be chosen twice, the second once.</summary>
    public const int Whetstone = 7801;
    public const int Tea = 7802;

    public static void Add()
    {
        Rows.Add<ConfActiveRefresh>(TowerId, row =>
            (row.activeMainType, row.activeType, row.startTime, row.endTime, row.monthRewardGroupId) = (4, TowerId, "1/7", "6", 504100)
        );
        foreach (var stage in new[] { 1, 2, 3 })
        {
            Rows.Add<ConfActiveInfo>(FirstFloor + stage - 1, row =>
            {
                row.activeMainType = 4;
                row.activeType = TowerId;
                row.difficult = 1;
                row.stage = stage;
                // A floor names the one before it, so 504002 waits for 504001, and the first has 0
                // because it waits for nothing.
                row.unlock = stage > 1 ? row.sn - 1 : 0;
                row.teamId = TowerTeam;
                row.energy = 1;
                row.levelScore = 1000;
                row.battleData = 10101;
                row.dropID = 504001;
                row.choseBuff = [Whetstone, Tea];
            });
        }
        foreach (var blessing in new[] { Whetstone, Tea })
        {
            Rows.Add<ConfSkill>(blessing, row => row.impactFriend = [10 * blessing]);
            // The number of rates sets how often a blessing can be chosen: two for Whetstone, one
            // for Tea.
            Rows.Add<ConfImpact>(10 * blessing, row => row.rate = blessing == Whetstone ? [5, 10] : [5]);
        }
        Rows.Add<ConfDrops>(504001, row => row.ironMin = 70);
        // Prizes by rank: 300 gems for the first place, 20 from the second on.
        Rows.Add<ConfDrops>(504101, row => row.gemMin = 300);
        Rows.Add<ConfDrops>(504102, row => row.gemMin = 20);
        Rows.Add<ConfConstants>("TOWER_QUEST_RANK_BANDS", row => row.value = "1,2");
        Rows.Add<ConfConstants>("TOWER_QUEST_REWARD_DELAY_TIME", row => row.value = "600");
        Rows.Add<ConfConstants>("TOWER_QUEST_END_SHOW_TIME", row => row.value = "86400");
    }
}
