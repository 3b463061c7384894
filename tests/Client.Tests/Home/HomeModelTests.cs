/*
 * Tests HomeModel and the queue, tip and player models around it on a handful of building rows
 * written by the constructor. Time stands still unless Wait moves the server clock, so production
 * and building jobs can be checked to the second. Build places a building from its table row and
 * returns the live data, whose properties are worked out anew as the clock goes on. The rows refer
 * to each other by number and class, so changing one may shift results in several tests.
 */
using msg;
using Orvex.UI;

public class HomeModelTests : ClientTest
{
    const int Hour = 3600;
    readonly HomeModel home;
    /// <summary>
    /// Server time in seconds, raised only by Wait.
    /// </summary>
    int now = 1_000_000;

    public HomeModelTests()
    {
        Add(
            new ConfBuilding
            {
                sn = 101,
                buildingClass = 1,
                level = 1,
                upgradeTime = 60,
            }
        );
        // 3600 an hour is one unit a second, which lets the tests read seconds as units. The store
        // is full at 1000.
        Add(
            new ConfBuilding
            {
                sn = 602,
                buildingClass = 6,
                level = 2,
                resource1PerHour = 3600,
                maxStoredResource1 = 1000,
                skipCost = 50,
                upgradeTime = Hour,
                nextLevelSn = 603,
            }
        );
        Add(
            new ConfBuilding
            {
                sn = 601,
                buildingClass = 6,
                level = 1,
                holdlLevel = 2,
                nextLevelSn = 602,
            }
        );
        Add(
            new ConfBuilding
            {
                sn = 301,
                buildingClass = 3,
                level = 1,
                maxStoredResource1 = 700,
            }
        );
        Add(
            new ConfBuilding
            {
                sn = 501,
                buildingClass = 5,
                level = 1,
            }
        );
        Add(
            new ConfBuilding
            {
                sn = 1201,
                buildingClass = 12,
                level = 1,
            }
        );
        ConfConvertBuilding.dic[1] = new ConfConvertBuilding
        {
            buildingClass = 5,
            convertList = 12,
            convertNeedLevel2 = 1,
            skipCost = 30,
            convertTime = 100,
        };
        ConfConvertBuilding.array.Add(ConfConvertBuilding.dic[1]);
        // The list is read by building class minus one: class 6, the farm, finds 2 and class 12
        // finds 1.
        ConfStrongholdLimit.dic[1] = new ConfStrongholdLimit { openNum = [1, 1, 1, 1, 1, 2, 0, 0, 0, 0, 0, 1] };
        ConfStrongholdLimit.array.Add(ConfStrongholdLimit.dic[1]);
        ConfConstants.dic["INIT_FOOD_LIMIT"] = new ConfConstants { value = "300" };
        home = HomeModel.Instance;
        // Loads the starting time into the model before any building is placed.
        Wait(0);
    }

    [Fact]
    public void A_farm_gathers_and_asks_for_collecting()
    {
        var farm = Build(6, 602, plot: 1);
        farm.SetResource(50);
        Wait(49);
        // 50 units and 49 seconds make 99. That is enough for the collect button but one short of
        // the harvest sign, which comes at 100.
        Assert.Equal((99, false, true), (farm.CurrentCollect, farm.IsHarvest, farm.IsShowCollectBtn));
        Wait(1);
        Assert.True(farm.IsHarvest);
        // A click silences the harvest sign for 20 seconds although the units are still there; it
        // returns in the 21st.
        farm.SetClickReapTime();
        Wait(20);
        Assert.False(farm.IsHarvest);
        Wait(1);
        Assert.True(farm.IsHarvest);
        Wait(10 * Hour);
        Assert.True(farm.IsResFull);
        // A farm under construction reports none of the three, however full it is.
        farm.State = eBuildingState.Upgrade;
        Assert.False(farm.IsResFull || farm.IsHarvest || farm.IsShowCollectBtn);
    }

    [Fact]
    public void A_builders_job_runs_gets_cheaper_to_skip_and_ends_once()
    {
        var ended = 0;
        void Count(object? _) => ended++;
        NotificationManager.Instance.Add(ApplicationCMD.BUILDING_UP_LV, Count);
        var farm = Build(6, 602, plot: 1);
        BuildQueueModel.Instance.SetQueue(
            new DBuildingWorker
            {
                id = 1,
                buildingId = 6,
                status = 2,
                leftTime = Hour * 1000L,
            }
        );
        Assert.Equal((50, true, false), (farm.JumpCDGem, farm.IsBusy, BuildQueueModel.Instance.IsIdle));
        Wait(Hour / 2);
        // The price falls with the time left: half an hour of a full hour costs 25 of 50. Once the
        // time has run out it stays at 1 and does not reach 0, as long as the job is in the queue.
        Assert.Equal(25, farm.JumpCDGem);
        Wait(Hour / 2 + 5);
        Assert.Equal(1, farm.JumpCDGem);
        BuildQueueModel.Instance.RemoveQueue(1);
        // The repeated removal finds no job and must not announce the end a second time.
        BuildQueueModel.Instance.RemoveQueue(1);
        // Has to run before Count is removed, so that waiting notifications still reach it.
        NotificationManager.Instance.Update();
        NotificationManager.Instance.Remove(ApplicationCMD.BUILDING_UP_LV, Count);
        Assert.Equal((1, false), (ended, farm.IsBusy));
        Assert.Null(BuildingTipModel.Instance.GetBuildingTimeData(6));
    }

    [Fact]
    public void The_stronghold_limits_and_storages_make_room()
    {
        // Without a stronghold the level already counts as 1, so the limits of that row apply.
        Assert.Equal(
            (1, 2, 0),
            (home.StrongholdLevel, home.GetBuildingMaxCount(eBuildingType.Farm), home.GetBuildingMaxCount(eBuildingType.HunterLodge))
        );
        Build(1, 101, plot: 9);
        Build(3, 301, plot: 2);
        // The initial 300 and the storage's 700.
        Assert.Equal(1000, PlayerModel.Instance.Max_Food);
        // Row 602 was added before 601, so this finds the lowest level and not merely the first
        // row of the class.
        Assert.Equal(601, home.GetFirstConfig(eBuildingType.Farm)!.sn);
        Build(4, 601, plot: 3);
        // Row 601 demands stronghold level 2 and only level 1 stands, so this farm doesn't count.
        // Row 602 has no such demand.
        Assert.Null(home.GetUpgradableBuilding(eBuildingType.Farm));
        Build(6, 602, plot: 1);
        Assert.Equal(6, home.GetUpgradableBuilding(eBuildingType.Farm)!.buildingId);
    }

    [Fact]
    public void A_forge_becomes_a_furnace_anew_or_out_of_the_backups()
    {
        Build(5, 501, plot: 1);
        // The conversion is offered even without a furnace in the backups; it would then be built
        // anew, and backUpBuildingData is null.
        Assert.Null(home.GetConvertBuildings(eBuildingType.Forge, 1).Single().backUpBuildingData);
        Assert.Empty(home.GetConvertBuildings(eBuildingType.Forge, 2));
        home.SetBackupBuilding(new DCommonBuilding { buildingId = 12, confId = 1201 });
        Assert.Equal(12, home.GetConvertBuildings(eBuildingType.Forge, 1).Single().backUpBuildingData!.buildingId);

        // One message carries the whole swap: the forge leaves its plot for the backups, and
        // furnace 12 leaves the backups for that plot. The counts below make sure that neither is
        // in both places.
        home.SCBackupBuildingUpdate(
            new SCBackupBuildingUpdate
            {
                addBackup = new DCommonBuilding { buildingId = 5, confId = 501 },
                delBackup = 12,
                del = 5,
                add = new DCommonBuilding
                {
                    id = 1,
                    buildingId = 12,
                    confId = 1201,
                },
            }
        );
        Assert.Equal(eBuildingType.ArtifactFurnace, home.GetBuildingByGId(1)!.buildingType);
        Assert.Equal(
            (0, 1, 0),
            (
                home.GetBuildingCount(eBuildingType.Forge),
                home.GetBackupBuildingCount(eBuildingType.Forge),
                home.GetBackupBuildingCount(eBuildingType.ArtifactFurnace)
            )
        );
        Assert.Null(home.StrongholdLevelForNext(eBuildingType.Forge));
    }

    [Fact]
    public void An_hour_of_work_is_the_advanced_farms_wherever_there_is_one()
    {
        var item = new ConfItem { useType = ItemEffect.FoodBoost, addNum = 2 * Hour };
        var plain = new ConfBuilding { buildingClass = (int)eBuildingType.Farm, resource1PerHour = 90 };
        var advanced = new ConfBuilding { buildingClass = (int)eBuildingType.AdvancedFarm, resource1PerHour = 50 };
        // Two hours at 90 make 180. With an advanced farm its rate of 50 counts instead, giving
        // 100, even though that is less.
        Assert.Equal((180, 100), (HomeRules.WorkIn(item, [plain]), HomeRules.WorkIn(item, [plain, advanced])));
    }

    /// <summary>
    /// The record's id is the plot, while buildingId names the building itself, so the two must not
    /// be swapped.
    /// </summary>
    HomeBuildingData Build(int id, int row, int plot) =>
        home.SetBuilding(
            new DCommonBuilding
            {
                id = plot,
                buildingId = id,
                confId = row,
            }
        );

    void Wait(int seconds) => PlayerInfoModel.Instance.LoadServerTime((now += seconds) * 1000L);

    /// <summary>
    /// Rows go into both the dictionary and the array, because some lookups go by number and others
    /// search the list.
    /// </summary>
    static void Add(ConfBuilding row)
    {
        ConfBuilding.dic[row.sn] = row;
        ConfBuilding.array.Add(row);
    }
}
