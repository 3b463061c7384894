/*
 * Keeps the builder busy for the length of a visit and wins back land for new plots. Build gathers
 * candidate jobs from empty plots, conversions and upgrades, orders the affordable one with the
 * lowest turn, and starts over. A Job holds its price and the taps that order it, so nothing is
 * touched until it has been chosen. FreeLand fights for areas held by zombies, whose plots
 * FreePlots leaves out until then.
 */
using static eBuildingType;

namespace Kettlehelm.Journeys;

// The builder's work.
public sealed partial class MonthPlayer
{
    /// <summary>
    /// Bounds TapPastPeople, which gives up quietly after this many tries. The caller's next step
    /// has to notice that the answer never came.
    /// </summary>
    const int MostTaps = 20;

    /// <summary>
    /// The lowest Turn goes first. Resource and Cost are what CanPay checks, and Order runs for the
    /// chosen job alone.
    /// </summary>
    sealed record Job(int Turn, int Resource, int Cost, Action Order);

    /// <summary>
    /// A plot counts as free when it is unlocked, clear of zombies and not built on.
    /// </summary>
    static IEnumerable<ConfBuildingDefaultSpace> FreePlots =>
        ConfBuildingDefaultSpace.array.Where(static plot =>
            HomeGridLockModel.Instance.IsUnlockGrid(plot.sn)
            && !HomeGridMonsterModel.Instance.IsZombieGrid(plot.sn)
            && !Home.HasBuilding(plot.sn)
        );

    /// <summary>The levels by which a kind may fall behind the stronghold.</summary>
    static int LagOf(eBuildingType type) =>
        type switch
        {
            Stronghold => 0,
            FoodStorage or IronStorage or TrainingCamp => 2,
            Farm or Mine or House => 4,
            AdvancedFarm or AdvancedMine or AdvancedHouse => 9,
            _ => 5,
        };

    /// <summary>Waits for the jobs that end during the visit.</summary>
    void Build()
    {
        // Everything is read anew each round, because a finished or ordered job changes levels,
        // stores and plots. The loop ends when the running job outlasts the visit or nothing can
        // be paid for.
        while (true)
        {
            if (Home.GetBuildings().Find(static building => building.IsBusy) is { } site)
            {
                // The end is told in whole seconds, so one more is added to be past it.
                var end = DateTimeOffset.FromUnixTimeSeconds(site.timerEndTime + 1);
                if (end > visitEnd)
                    return;
                WaitTill(end);
                WaitUntil(static () => BuildQueueModel.Instance.IsIdle, "the builder is free");
                GoHome();
            }
            // MinBy keeps the first of equals, so at the same turn a new building beats a
            // conversion, and a conversion beats an upgrade. With nothing affordable it gives
            // null.
            var jobs = NewBuildings().Concat(Conversions()).Concat(Upgrades());
            if (jobs.Where(static job => CanPay(job.Resource, job.Cost)).MinBy(static job => job.Turn) is not { } next)
                return;
            next.Order();
            // Without this wait the next round could still find the builder idle and order a
            // second job.
            WaitUntil(static () => !BuildQueueModel.Instance.IsIdle, "the builder works");
            Today.Built++;
        }
    }

    /// <summary>
    /// Turn 0 puts a new building before any upgrade with a turn above 0. The stronghold must
    /// already have the level that the next building of the kind asks for.
    /// </summary>
    IEnumerable<Job> NewBuildings() =>
        from plot in FreePlots
        from row in Home.GetConfigByGridType((eBuildingGrid)plot.spaceType)
        where Home.StrongholdLevelForNext((eBuildingType)row.buildingClass) <= Home.StrongholdLevel
        select new Job(0, row.upgradeResource, row.upgradeCost, () =>
        {
            TapPastPeople(Target.Of<HomeGrid>(grid => grid.gridId == plot.sn), "Window_ConstrustListScript");
            Choose(row);
        });

    /// <summary>One of each better kind, from a building of which there is another. The furnace is worth the last forge.</summary>
    IEnumerable<Job> Conversions() =>
        from row in ConfConvertBuilding.array
        let target = (eBuildingType)row.convertList
        let sources = Home.GetBuildings((eBuildingType)row.buildingClass)
        where
            row.showNeedCastlLevel <= Home.StrongholdLevel
            && Home.GetBuildingCount(target) == 0
            && (sources.Count > 1 || target == ArtifactFurnace)
        from source in sources
        where source.level >= row.convertNeedLevel && !IsAtWork(source)
        select new Job(target == ArtifactFurnace ? 0 : Home.StrongholdLevel, row.convertResource, row.convertCost, () =>
        {
            // Apart from the furnace, a conversion's turn is the stronghold's level. At stronghold
            // 10 a farm of level 5 (5 + 4 = 9) is upgraded first, while one of level 6 (6 + 4 =
            // 10) ties and lets the conversion go ahead.
            Operate(source, eBuildSelect.Convert1);
            Choose(Home.GetFirstConfig(target)!);
            Agree();
        });

    /// <summary>
    /// The turn is the level plus the permitted lag, so the building furthest behind comes first.
    /// Beside a stronghold of level 6 (turn 6), a farm of level 1 has turn 5 and goes first; at
    /// level 3 it has turn 7 and waits.
    /// </summary>
    IEnumerable<Job> Upgrades() =>
        from building in Home.GetBuildings()
        let row = building.config!
        where Home.IsShowUpgrade(building) && row.holdlLevel <= Home.StrongholdLevel && !IsAtWork(building)
        select new Job(building.level + LagOf(building.buildingType), row.upgradeResource, row.upgradeCost, () =>
        {
            Operate(building, eBuildSelect.Upgrade);
            Tap("GameButton_UpGrade");
        });

    void Choose(ConfBuilding kind)
    {
        ScrollTo(kind.name);
        Tap(kind.name);
    }

    /// <summary>
    /// The button's name is made from the enum member, so eBuildSelect.Upgrade looks for
    /// "Btn_Upgrade". Renaming a member breaks the tap.
    /// </summary>
    void Operate(HomeBuildingData building, eBuildSelect action)
    {
        TapPastPeople(
            Target.Of<Image>(picture =>
                picture.Transform.Parent?.GetComponent<HomeBuilding>()?.buildingData?.buildingId == building.buildingId
            ),
            $"Btn_{action}"
        );
        Tap($"Btn_{action}");
    }

    /// <summary>Whoever walks by takes the tap and waves, and news may come in between, so the tap is tried again.</summary>
    void TapPastPeople(Target target, Target answer)
    {
        // The answer is looked for before each tap, so a menu that is already open is not tapped
        // away.
        for (var tries = 0; tries < MostTaps && !Sees(answer); tries++)
        {
            TapOnMap(target);
            FramesUntil(() => Sees(answer), 3);
        }
    }

    /// <summary>Drives the zombies from the land that the stronghold has opened.</summary>
    void FreeLand()
    {
        // Finds the first area within the unlocked land whose zombies have not been beaten yet.
        // Rows with sn 0 or below are passed over.
        var held = ConfBuildingZombies.array.Find(static area =>
            area.sn > 0 && area.sn <= HomeGridLockModel.Instance.UnlockArea && HomeGridMonsterModel.Instance.GetZombieTimes(area.sn) == 0
        );
        // Nothing happens when no area is held, when its level was lost twice today, or when the
        // energy does not reach.
        if (held == null || !Dares(held.levelId) || Me.PveEnergy < ConfLevelInfo.Get(held.levelId)!.energy)
            return;
        TapOnMap($"HomeZombieSign_Area_{held.sn}");
        Tap("To battle");
        if (FightLevel(held.levelId, MainTeamId))
            Did(Feature.Land);
    }
}
