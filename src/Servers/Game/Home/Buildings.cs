/*
 * Runs the building jobs of a player's home. Construct, Upgrade and Convert check a request, take
 * the payment and call Start, which adds a BuilderJob to HomeState and marks the building as busy.
 * The job ends through FinishDueJobs, called on each tick and before requests that need a builder,
 * or through Hurry for gems; both go through Finish, which frees the builder and applies the
 * result. A conversion swaps two buildings between Buildings and Backups, while other work moves
 * the building to its next row. FindBuilder limits the jobs to one per builder.
 */
namespace Kettlehelm.Servers.Game;

/// <summary>Constructing, upgrading, converting and moving buildings.</summary>
sealed class Buildings : Domain
{
    /// <summary>The client cuts both the time and what is left of a job to whole seconds.</summary>
    const long ClientsCut = 2 * Time.Second;

    /// <summary>
    /// Create places them in this order, and each takes the first free plot that suits its kind.
    /// </summary>
    static readonly eBuildingType[] FirstBuildings = [eBuildingType.Stronghold, eBuildingType.Farm, eBuildingType.FoodStorage];

    public Buildings()
    {
        On<CSBuyBuilding>((player, request) => Construct(player, request.id, request.confId, gems: false));
        On<CSUpgradeBuilding>((player, request) => Upgrade(player, request.buildingId, gems: false));
        On<CSConvertBuilding>(
            (player, request) => Convert(player, request.buildingId, request.convertConfId, request.targetBuildingId, gems: false)
        );
        On<CSCompleteBuildingWorker>((player, request) => Hurry(player, request.buildingId));
        On<CSBuildingRelocate>(Swap);
        On<CSCollectBuilding>((player, request) => Gathering.Collect(player, request.buildingId));
    }

    public override void Create(Player player)
    {
        var home = player.Get<HomeState>();
        foreach (var kind in FirstBuildings)
        {
            // Rows come lowest level first, so this finds the lowest level above 0: a building
            // that stands finished, not the row that Construct begins with.
            var first = RowsOf((int)kind).Find(row => row.level > 0);
            var plot = ConfBuildingDefaultSpace.array.Find(space =>
                IsFree(home, space) && space.spaceType == ConfBuildingClass.Get((int)kind)?.build
            );
            if (first != null && plot != null)
                Place(home, plot.sn, first, eBuildingState.Idle);
        }
    }

    public override void Enter(Player player)
    {
        // Only a game that knows the builders hears of what they have finished while it was away.
        SendBuilders(player);
        SendAll(player);
    }

    public override void Tick(Player player) => FinishDueJobs(player);

    /// <summary>
    /// Due jobs are finished first so that the list shows their results. The start and end messages
    /// enclose the buildings, the backups and the builders.
    /// </summary>
    public static void SendAll(Player player)
    {
        FinishDueJobs(player);
        var home = player.Get<HomeState>();
        player.Send(new SCBuildingInfoStart { humanId = player.Id });
        foreach (var building in home.Buildings)
            player.Send(StateOf(player, building));
        player.Send(new SCBackupBuildingInit { building = home.Backups });
        SendBuilders(player);
        player.Send(new SCBuildingInfoEnd { humanId = player.Id });
        player.Send(HomeAreas.Free(player));
    }

    /// <summary>Tells how long the hired builder stays.</summary>
    public static void AnnounceHiredBuilder(Player player) =>
        player.Send(new SCBuildingWorker { workers = Worker(player, BuilderId.Hired) });

    /// <summary>Also before every request, and then a little early: the client counts whole seconds, so it sees a job end sooner.</summary>
    static void FinishDueJobs(Player player, long early = 0)
    {
        // Finish removes the job from the same list, so the due ones are copied first; changing a
        // list while it is enumerated throws.
        foreach (var job in player.Get<HomeState>().Jobs.Where(job => job.End <= player.World.Now + early).ToList())
        {
            // A job finished early would carry an end in the future into the gathering sums. With
            // the time at 100 s, a job due at 101 s is set to 100, while one due at 90 s keeps 90
            // and is credited up to then.
            job.End = Math.Min(job.End, player.World.Now);
            Finish(player, job);
        }
    }

    public static bool Construct(Player player, int plot, int key, bool gems)
    {
        // Finishing what the client already sees as done may free the builder or the building that
        // this request needs.
        FinishDueJobs(player, ClientsCut);
        var home = player.Get<HomeState>();
        var row = ConfBuilding.Get(key);
        var space = ConfBuildingDefaultSpace.Get(plot);
        var limit = ConfStrongholdLimit.Get(home.LevelOf(eBuildingType.Stronghold));
        // The key must name the lowest row of its kind, so a client cannot ask for a higher level
        // outright. The plot must be free, of the right type and in an open area. FindBuilder
        // comes before Pay, so nothing is charged when all builders are busy.
        var isAllowed =
            row != null
            && space != null
            && limit != null
            && RowsOf(row.buildingClass)[0] == row
            && IsFree(home, space)
            && space.areaId <= limit.openArea
            && HomeAreas.IsFree(player, space.areaId)
            && ConfBuildingClass.Get(row.buildingClass)?.build == space.spaceType
            && HasRoomFor(home, row.buildingClass)
            && FindBuilder(player) != 0
            && new Bill().Add(row.upgradeResource, row.upgradeCost).Pay(player, gems);
        // The building is placed before the answer goes out, because the answer carries its new
        // id, or 0 on refusal.
        var building = isAllowed ? Place(home, plot, row!, eBuildingState.Construct) : null;
        player.Send(
            new SCBuyBuildingResult
            {
                id = plot,
                buildingId = building?.buildingId ?? 0,
                success = isAllowed,
            }
        );
        // The lowest row holds the time and price of the work, and its nextLevelSn is what the
        // building becomes. Where the rows run 0, 1, 2, a new building stands as row 0 and
        // finishes as row 1.
        if (building != null)
            Start(player, building, eBuildingState.Construct, row!.upgradeTime, row.skipCost, row.nextLevelSn);
        return isAllowed;
    }

    public static bool Upgrade(Player player, int id, bool gems)
    {
        FinishDueJobs(player, ClientsCut);
        var home = player.Get<HomeState>();
        var building = home.Find(id);
        var row = building == null ? null : ConfBuilding.Get(building.confId);
        // The current row holds the price, the time and the stronghold level needed for the next
        // one. At the top level no next row is found and the request is refused. The building
        // keeps its current row until the job completes.
        var isAllowed =
            row != null
            && ConfBuilding.Get(row.nextLevelSn) != null
            && IsIdle(player, building!)
            && home.LevelOf(eBuildingType.Stronghold) >= row.holdlLevel
            && FindBuilder(player) != 0
            && new Bill().Add(row.upgradeResource, row.upgradeCost).Pay(player, gems);
        player.Send(new SCUpgradeBuildingResult { buildingId = id, success = isAllowed });
        if (isAllowed)
            Start(player, building!, eBuildingState.Upgrade, row!.upgradeTime, row.skipCost, row.nextLevelSn);
        return isAllowed;
    }

    /// <param name="backup">A put-away building to bring back, or 0 to build the new kind from scratch.</param>
    public static bool Convert(Player player, int id, int key, int backup, bool gems)
    {
        FinishDueJobs(player, ClientsCut);
        var home = player.Get<HomeState>();
        var building = home.Find(id);
        var from = building == null ? null : ConfBuilding.Get(building.confId);
        var to = ConfBuilding.Get(key);
        // Stays null for an unknown id too, but CanReturn turns that down, so a wrong id does not
        // fall back to building from scratch.
        var stored = home.Backups.Find(candidate => candidate.buildingId == backup);
        // The rule links the class that stands to the class wanted. If either is unknown no rule
        // matches, so from! and to! are sound once the rule is found.
        var rule = ConfConvertBuilding.array.Find(row => row.buildingClass == from?.buildingClass && row.convertList == to?.buildingClass);
        // There are two ways. With backup 0 a new building is made, which needs a source of rank
        // 1, room under the limit and the first price. Otherwise a put-away building returns,
        // which must pass CanReturn and costs the second price.
        var isAllowed =
            rule != null
            && IsIdle(player, building!)
            && (
                backup == 0
                    ? ConfBuildingClass.Get(rule.buildingClass)?.buildingRank == 1 && HasRoomFor(home, rule.convertList)
                    : CanReturn(stored, rule)
            )
            && from!.level >= rule.convertNeedLevel
            && home.LevelOf(eBuildingType.Stronghold) >= rule.showNeedCastlLevel
            && FindBuilder(player) != 0
            && (
                stored == null
                    ? new Bill().Add(rule.convertResource, rule.convertCost)
                    : new Bill().Add(rule.convertResource2, rule.convertCost2)
            ).Pay(player, gems);
        player.Send(
            new SCConvertBuildingResult
            {
                ret = isAllowed ? 0 : 1,
                buildingId = id,
                convertConfId = key,
            }
        );
        if (!isAllowed)
            return false;

        // The client takes the job's length and price from the building that waits among the backups.
        var target = stored ?? home.Make(0, RowsOf(to!.buildingClass).First(row => row.level > 0));
        // The target is marked as well as the building that stands. CanReturn and ConvertForGems
        // accept idle backups only, so no second job can claim it meanwhile.
        target.status = (int)eBuildingState.Convert;
        if (stored == null)
            home.Backups.Add(target);
        player.Send(stored == null ? new SCBackupBuildingUpdate { addBackup = target } : new SCBackupBuildingUpdate { modBackup = target });
        var seconds = stored == null ? rule!.convertTime : rule!.convertTime2;
        // The target's id travels in the job as Backup; Exchange finds the building again by it.
        Start(player, building!, eBuildingState.Convert, seconds, rule.skipCost, target.confId, target.buildingId);
        return true;
    }

    /// <summary>For the game master: brings the first building of a kind to a level, or builds one. False when that can't be.</summary>
    public static bool Grant(Player player, int kind, int level)
    {
        var home = player.Get<HomeState>();
        var row = RowsOf(kind).Find(row => row.level == level);
        var building = home.Buildings.Find(building => building.typeId == kind);
        // What comes only by conversion stands where the building would that it is made of.
        var source =
            ConfBuildingClass.Get(kind)?.buildingRank == 2 ? ConfConvertBuilding.array.Find(rule => rule.convertList == kind) : null;
        var plotKind = ConfBuildingClass.Get(source?.buildingClass ?? kind)?.build;
        var plot = ConfBuildingDefaultSpace.array.Find(space => IsFree(home, space) && space.spaceType == plotKind);
        // Refuses when the level has no row, when the building neither stands nor has a free plot,
        // or when it stands but is busy. Changing the row under a running job would be undone when
        // the job sets its own result.
        if (row == null || building == null && plot == null || building is { status: not (int)eBuildingState.Idle })
            return false;
        building ??= Place(home, plot!.sn, row, eBuildingState.Idle);
        // Gathering is brought up to now while the old row is still in place; the new row must not
        // count for time already past.
        if (building.Gathers())
            Gathering.Update(player, building, player.World.Now);
        building.confId = row.sn;
        if (player.IsListening)
            SendAll(player);
        return true;
    }

    /// <summary>A payment in gems names only the row that the building becomes; a put-away building of that row is meant first.</summary>
    public static bool ConvertForGems(Player player, int id, int key)
    {
        // Without an idle backup of that row, 0 is passed on and Convert builds the new kind from
        // scratch.
        var stored = player.Get<HomeState>().Backups.Find(backup => backup.confId == key && backup.status == (int)eBuildingState.Idle);
        return Convert(player, id, key, stored?.buildingId ?? 0, gems: true);
    }

    /// <summary>
    /// A missing building fails the first comparison, since null equals no class, so the later
    /// lines can use it.
    /// </summary>
    static bool CanReturn(DCommonBuilding? stored, ConfConvertBuilding rule) =>
        stored?.typeId == rule.convertList
        && stored.status == (int)eBuildingState.Idle
        && ConfBuilding.Get(stored.confId)?.level >= rule.convertNeedLevel2;

    /// <summary>
    /// A workshop counts as busy while it has a formula or research under way, even though no
    /// builder works on it.
    /// </summary>
    static bool IsIdle(Player player, DCommonBuilding building) =>
        building.status == (int)eBuildingState.Idle
        && !player.Get<WorkshopState>().All.Exists(shop => shop.Building == building.buildingId && (shop.Formula > 0 || shop.Research > 0));

    static void Hurry(Player player, int id)
    {
        var job = player.Get<HomeState>().Jobs.Find(candidate => candidate.Building == id);
        var done = job != null && new Bill().Add(GameResourceID.GEM, PriceOfRest(player, job)).Pay(player);
        player.Send(new SCCompleteBuildingWorker { buildingId = id, success = done });
        if (!done)
            return;
        // The end moves to now so that Finish credits gathering up to this moment and not to the
        // planned end.
        job!.End = player.World.Now;
        Finish(player, job);
    }

    /// <summary>
    /// A conversion costs its full SkipCost however little time is left. Other work is priced from
    /// the seconds left and the whole length, both cut to whole seconds: 90.9 s left of 600 goes in
    /// as 90 and 600.
    /// </summary>
    static int PriceOfRest(Player player, BuilderJob job) =>
        job.Work == eBuildingState.Convert
            ? job.SkipCost
            : GemPrice.OfJob(job.SkipCost, (int)((job.End - player.World.Now) / Time.Second), (int)((job.End - job.Start) / Time.Second));

    static void Swap(Player player, CSBuildingRelocate request)
    {
        var home = player.Get<HomeState>();
        var from = home.Find(request.buildingId);
        var to = home.Find(request.targetBuildingId);
        var isAllowed = from != null && to != null && from != to && CanMove(from) && CanMove(to);
        // The id is the plot a building stands on, so exchanging the two moves both. The
        // buildingId stays, and with it the jobs and stores that refer to the building. The tuple
        // reads both values before it writes either.
        if (isAllowed)
            (from!.id, to!.id) = (to.id, from.id);
        player.Send(
            new SCBuildingRelocate
            {
                fromBuildingId = request.buildingId,
                toBuildingId = request.targetBuildingId,
                success = isAllowed,
            }
        );
    }

    static bool CanMove(DCommonBuilding building) => HomeRules.MayMove((eBuildingType)building.typeId);

    /// <summary>
    /// Callers must have seen FindBuilder return a builder and must have been paid. The result is
    /// the row the building gets at the end, and backup names the building that returns after a
    /// conversion.
    /// </summary>
    static void Start(Player player, DCommonBuilding building, eBuildingState work, int seconds, int skipCost, int result, int backup = 0)
    {
        building.status = (int)work;
        var job = new BuilderJob
        {
            Id = FindBuilder(player),
            Building = building.buildingId,
            Work = work,
            Start = player.World.Now,
            End = player.World.Now + seconds * 1000L,
            Result = result,
            Backup = backup,
            SkipCost = skipCost,
        };
        player.Get<HomeState>().Jobs.Add(job);
        player.Send(new SCCommonBuilding { building = building });
        // Worker looks the job up in HomeState, so this has to follow the Add above.
        player.Send(new SCBuildingWorker { workers = Worker(player, job.Id) });
    }

    static void Finish(Player player, BuilderJob job)
    {
        var home = player.Get<HomeState>();
        // The job goes first, so the builder is free even when its building can no longer be
        // found; in that case nothing else is applied.
        home.Jobs.Remove(job);
        if (home.Find(job.Building) is { } building)
            Complete(player, home, building, job);
        // The home reads the building's new level when it hears that the builder is free.
        player.Send(new SCRemoveBuildingWorker { ids = { job.Id } });
    }

    static void Complete(Player player, HomeState home, DCommonBuilding building, BuilderJob job)
    {
        building.status = (int)eBuildingState.Idle;
        if (job.Work == eBuildingState.Convert)
        {
            Exchange(player, home, building, job);
            return;
        }
        // Gathering up to the job's end is settled under the old row, before the line below
        // replaces it. The end is used and not the present, so time after it counts for the new
        // row.
        if (building.Gathers())
            Gathering.Update(player, building, job.End);
        building.confId = job.Result;
        Progress.Count(player, Deed.BuildingFinished, building.typeId);
        player.Send(StateOf(player, building));
    }

    static void Exchange(Player player, HomeState home, DCommonBuilding old, BuilderJob job)
    {
        // Takes the building that waited among the backups, or makes one from the job's result
        // when it is not there.
        var back = home.Backups.Find(building => building.buildingId == job.Backup) ?? home.Make(0, ConfBuilding.Get(job.Result)!);
        home.Buildings.Remove(old);
        home.Backups.Add(old);
        home.Backups.Remove(back);
        home.Buildings.Add(back);
        // The returning building takes over the plot of the old one. The old one keeps its plot
        // number, but IsFree looks only at Buildings, so that blocks nothing.
        back.id = old.id;
        back.status = (int)eBuildingState.Idle;
        // What is put away gathers nothing.
        if (old.Gathers())
            Gathering.Update(player, old, job.End);
        // Time spent among the backups must not count, so the store starts from the job's end.
        // This has to come before the update below; a building without a store is skipped.
        home.Stores.Find(store => store.Building == back.buildingId)?.Since = job.End;
        if (back.Gathers())
            Gathering.Update(player, back, job.End);
        player.Send(
            new SCBackupBuildingUpdate
            {
                addBackup = old,
                delBackup = job.Backup,
                del = old.buildingId,
                add = back,
            }
        );
        player.Send(StateOf(player, back));
    }

    /// <summary>
    /// Gathering buildings and workshops have messages of their own. Workshops.StateOf returns null
    /// for what is no workshop, and then the plain message is sent.
    /// </summary>
    static msg_base StateOf(Player player, DCommonBuilding building) =>
        building.Gathers()
            ? Gathering.StateOf(player, building)
            : Workshops.StateOf(player, building) ?? new SCCommonBuilding { building = building };

    static DCommonBuilding Place(HomeState home, int plot, ConfBuilding row, eBuildingState work)
    {
        var building = home.Make(plot, row);
        building.status = (int)work;
        home.Buildings.Add(building);
        return building;
    }

    /// <summary>The stronghold's limit counts those that stand and those that are put away.</summary>
    static bool HasRoomFor(HomeState home, int kind) =>
        home.Buildings.Concat(home.Backups).Count(building => building.typeId == kind)
        < ConfStrongholdLimit.Get(home.LevelOf(eBuildingType.Stronghold))?.openNum.ElementAtOrDefault(kind - 1);

    /// <summary>
    /// Looks only at buildings that stand; those put away hold no plot.
    /// </summary>
    static bool IsFree(HomeState home, ConfBuildingDefaultSpace space) => !home.Buildings.Exists(building => building.id == space.sn);

    /// <summary>The rows of a kind, lowest level first.</summary>
    static List<ConfBuilding> RowsOf(int kind) =>
        ConfBuilding.array.Where(row => row.buildingClass == kind).OrderBy(row => row.level).ToList();

    /// <summary>A builder without a job, or 0.</summary>
    static int FindBuilder(Player player)
    {
        var jobs = player.Get<HomeState>().Jobs;
        // The free builder is used first. The hired one counts only while its time lasts and it
        // has no job, but that is tested just when a builder is sought: a job already begun stays
        // in the list after the time runs out.
        if (!jobs.Exists(job => job.Id == BuilderId.Free))
            return BuilderId.Free;
        return player.Human.vipExpireTime > player.World.Now && !jobs.Exists(job => job.Id == BuilderId.Hired) ? BuilderId.Hired : 0;
    }

    static void SendBuilders(Player player) =>
        player.Send(new SCBuildingQueue { workers = [Worker(player, BuilderId.Free), Worker(player, BuilderId.Hired)] });

    static DBuildingWorker Worker(Player player, int id)
    {
        var now = player.World.Now;
        // An expired or missing hire shows as 0 and not as a negative time.
        var hired = id == BuilderId.Hired ? Math.Max(0, player.Human.vipExpireTime - now) : 0;
        var worker = new DBuildingWorker
        {
            id = id,
            lifeTime = id == BuilderId.Hired ? 1 : 0,
            leftLifeTime = hired,
        };
        if (player.Get<HomeState>().Jobs.Find(job => job.Id == id) is not { } current)
            return worker;
        worker.status = (int)current.Work;
        worker.buildingId = current.Building;
        // A job may be past its end until the next tick finishes it, so the time left is held at
        // 0.
        worker.leftTime = Math.Max(0, current.End - now);
        worker.targetBuildingId = current.Backup;
        return worker;
    }
}
