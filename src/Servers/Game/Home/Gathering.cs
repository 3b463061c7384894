namespace Kettlehelm.Servers.Game;

/// <summary>What farms, mines and the watchtower gather by themselves.</summary>
static class Gathering
{
    public static bool Gathers(this DCommonBuilding building) => HomeRules.Gathers((eBuildingType)building.typeId);

    /// <summary>Brings the building's store up to a moment.</summary>
    public static BuildingStore Update(Player player, DCommonBuilding building, long now)
    {
        var home = player.Get<HomeState>();
        var store = home.Stores.Find(candidate => candidate.Building == building.buildingId);
        if (store == null)
        {
            home.Stores.Add(store = new BuildingStore { Building = building.buildingId, Since = now });
            // A new watchtower has nothing to offer yet, and each collection makes the player wait for the next.
            if (building.typeId == (int)eBuildingType.Watchtower)
                store.LastCollected = now;
        }
        var seconds = (now - store.Since) / (double)Time.Second;
        if (ConfBuilding.Get(building.confId) is { } row)
        {
            if (building.typeId == (int)eBuildingType.Watchtower)
            {
                var outposts = Outposts(player);
                store.First = Grow(store.First, HomeRules.TowerOutput(row.resource1PerHour, outposts), row.maxStoredResource1);
                store.Second = Grow(store.Second, HomeRules.TowerOutput(row.resource2PerHour, outposts), row.maxStoredResource2);
            }
            else
            {
                var (perHour, room) = HomeRules.Output(row);
                store.First = Grow(store.First, perHour, room);
            }
        }
        store.Since = now;
        return store;

        double Grow(double stored, int perHour, int room) =>
            Math.Max(stored, Math.Min(room, stored + HomeRules.Gathered(perHour, seconds)));
    }

    /// <summary>Moves what the building has gathered to the player, as far as there is room.</summary>
    public static void Collect(Player player, int id)
    {
        if (player.Get<HomeState>().Find(id) is not { } building || !building.Gathers())
            return;
        var store = Update(player, building, player.World.Now);
        if (building.typeId == (int)eBuildingType.Watchtower && !IsTowerDue(player, store))
        {
            player.Send(StateOf(player, building));
            return;
        }
        // More clicks belong to the same harvest, and don't put off the next one.
        var isAnew = player.World.Now - store.LastCollected >= HomeRules.HarvestPause * Time.Second;
        if (isAnew)
            store.LastCollected = player.World.Now;
        if (building.typeId == (int)eBuildingType.Watchtower)
        {
            store.First = Move(player, id, eHarvestType.Food, store.First, isAnew);
            store.Second = Move(player, id, eHarvestType.Iron, store.Second, isAnew);
            player.Send(StateOf(player, building));
        }
        else
            store.First = Move(player, id, HomeRules.YieldOf((eBuildingType)building.typeId), store.First, isAnew);
    }

    /// <summary>Collects the watchtower, and answers what a video adds: a multiple of what it held, within limits.</summary>
    public static (int Food, int Iron) CollectTowerWithBonus(Player player)
    {
        var tower = player.Get<HomeState>().Buildings.Find(building => building.typeId == (int)eBuildingType.Watchtower);
        if (tower == null || Update(player, tower, player.World.Now) is var store && !IsTowerDue(player, store))
            return (0, 0);
        var bonus = (AdvertRules.TowerFood((int)store.First), AdvertRules.TowerIron((int)store.Second));
        Collect(player, tower.buildingId);
        return bonus;
    }

    public static msg_base StateOf(Player player, DCommonBuilding building)
    {
        var store = Update(player, building, player.World.Now);
        return building.typeId == (int)eBuildingType.Watchtower
            ? new SCBuildingWatchTower
            {
                building = building,
                collectFood = (int)store.First,
                collectIron = (int)store.Second,
                lastCollectTime = store.Since,
                lastPlayerCollectTime = store.LastCollected,
            }
            : new SCBuildingResource
            {
                building = building,
                collect = (int)store.First,
                lastCollectTime = store.LastCollected,
            };
    }

    /// <param name="isAnew">It isn't just one more click on the same harvest.</param>
    static double Move(Player player, int building, eHarvestType kind, double stored, bool isAnew)
    {
        var resource = HomeRules.ResourceOf(kind);
        var room = player.Get<HomeState>().Capacity(resource) - player.Human.Get(resource);
        var moved = (int)Math.Clamp(room, 0, stored);
        player.Human.Change(resource, moved);
        if (moved > 0 && isAnew)
            Progress.Count(player, Deed.Collected, resource);
        player.Send(
            new SCBuildingCurrencyChanged
            {
                buildingId = building,
                currencyId = (int)kind,
                amount = moved,
                remain = (int)stored - moved,
            }
        );
        return stored - moved;
    }

    /// <summary>The client counts the pause in whole seconds, so it may ask a little early.</summary>
    static bool IsTowerDue(Player player, BuildingStore store) =>
        player.World.Now >= store.LastCollected + (ConfConstants.Int("WATCHTOWER_COLLECT_RES_TIME") - 2) * 1000L;

    /// <summary>Those of the campaign that the player has won.</summary>
    static int Outposts(Player player) =>
        player.Get<CampaignState>().Passed.Count(level => ConfLevelInfo.Get(level)?.type == Campaign.Outpost);
}
