/*
 * Checks how a task is led to a building or to a plot for a new one. Build places buildings in
 * HomeModel, and GotoUtil answers from there and from the models of zombies and locked land. A 0
 * means that nothing fits. The steps build on each other, since each plot taken or area opened
 * changes the next answer.
 */
using msg;

public sealed class GotoUtilTests : ShippedContentTest
{
    [Fact]
    public void A_task_finds_its_building_or_a_free_plot_that_is_open()
    {
        Build(1, eBuildingType.Stronghold, 1, plot: 1001);
        Build(2, eBuildingType.Farm, 3, plot: 1003);
        Build(3, eBuildingType.Farm, 1, plot: 1006);
        // With a level given, the most advanced farm still below it is found: for 9 that is farm 2
        // at level 3, but for 3 that farm is already there and farm 3 at level 1 is next.
        Assert.Equal(
            (3, 2, 3, 0),
            (
                GotoUtil.GetBuildingId(eBuildingType.Farm),
                GotoUtil.GetBuildingId(eBuildingType.Farm, 9),
                GotoUtil.GetBuildingId(eBuildingType.Farm, 3),
                GotoUtil.GetBuildingId(eBuildingType.Mine)
            )
        );
        Assert.Equal(
            (true, false),
            (GotoUtil.GetBuildingsIsEnough([(int)eBuildingType.Farm], 2), GotoUtil.GetBuildingsIsEnough([(int)eBuildingType.Farm], 3))
        );

        // Zombies hold all land at first.
        Assert.Equal(0, GotoUtil.GetGridId(eBuildingGrid.Resource));
        ConfBuildingZombies.array.ForEach(static area => HomeGridMonsterModel.Instance.SetAreaZombie(area.sn, showZombie: false));
        Assert.Equal(1009, GotoUtil.GetGridId(eBuildingGrid.Resource));
        Build(4, eBuildingType.Farm, 1, plot: 1009);
        Build(5, eBuildingType.Farm, 1, plot: 1011);
        Assert.Equal(0, GotoUtil.GetGridId(eBuildingGrid.Resource));
        HomeGridLockModel.Instance.SetUnlockArea(3);
        // Opening area 3 frees plot 1013 but leaves 1017 locked.
        Assert.Equal((1013, false), (GotoUtil.GetGridId(eBuildingGrid.Resource), HomeGridLockModel.Instance.IsUnlockGrid(1017)));
    }

    static void Build(int id, eBuildingType type, int level, int plot) =>
        HomeModel.Instance.SetBuilding(
            new DCommonBuilding
            {
                id = plot,
                buildingId = id,
                confId = ConfBuilding.array.First(row => row.buildingClass == (int)type && row.level == level).sn,
            }
        );
}
