/// <summary>
/// The player's home base: the buildings on their plots, and the backups that conversions have put aside. Only the server's
/// messages change it.
/// </summary>
public partial class HomeModel : Singleton<HomeModel>, IPlayerData
{
    readonly Dictionary<int, HomeBuildingData> buildingDict = [];
    readonly Dictionary<int, HomeBuildingData> backupBuildingDict = [];

    /// <summary>The building on each plot.</summary>
    readonly Dictionary<int, int> grid_buildingDict = [];

    HomeBuildingData? strongholdData;

    public eServerPushState serverPushState { get; set; }

    /// <summary>The building whose operations the player sees.</summary>
    public HomeBuildingData? operateBuildingData { get; set; }

    /// <summary>Null until it has arrived.</summary>
    public HomeBuildingData? StrongholdData
    {
        get => strongholdData;
        set
        {
            strongholdData = value;
            if (value != null)
                HomeGridLockModel.Instance.SetUnlockArea(value.level);
        }
    }

    /// <summary>The level of the building that all others depend on; 1 while none is known.</summary>
    public int StrongholdLevel => StrongholdData?.level ?? 1;

    /// <summary>Stores a building that the server has sent.</summary>
    /// <param name="buildingLevel">Replaces the level of its row unless it is -1.</param>
    public HomeBuildingData SetBuilding(DCommonBuilding wire, int buildingLevel = -1)
    {
        var building = Store(buildingDict, wire);
        grid_buildingDict[wire.id] = wire.buildingId;
        if (buildingLevel != -1)
            building.level = buildingLevel;
        if (building.buildingType == eBuildingType.Stronghold)
            StrongholdData = building;
        if (serverPushState == eServerPushState.End)
            NotificationManager.Instance.Notify(ApplicationCMD.SET_BUILDING, building);
        return building;
    }

    public void SetBackupBuilding(DCommonBuilding wire) => Store(backupBuildingDict, wire);

    public void SCBackupBuildingInit(SCBackupBuildingInit message) => message.building.ForEach(SetBackupBuilding);

    /// <summary>Applies a conversion: one building leaves its plot, another takes it, and the backups follow.</summary>
    public void SCBackupBuildingUpdate(SCBackupBuildingUpdate message)
    {
        if (message.modBackup != null)
            SetBackupBuilding(message.modBackup);
        if (message.addBackup != null)
            SetBackupBuilding(message.addBackup);
        if (message.delBackup > 0)
            backupBuildingDict.Remove(message.delBackup);
        if (buildingDict.Remove(message.del, out var rebuilt))
        {
            CloseRingOf(rebuilt);
            // The view of the old building must go before that of the new one comes.
            NotificationManager.Instance.NotifyImmediate(ApplicationCMD.CONVERT_SUCESS_DEL, message.del);
        }
        if (message.add != null)
        {
            SetBuilding(message.add);
            NotificationManager.Instance.Notify(ApplicationCMD.CONVERT_SUCESS_ADD, message.add.buildingId);
            // The stores have another size by now.
            NotificationManager.Instance.Notify(ApplicationCMD.REFRESH_TOKEN);
            MineBattleModel.Instance.CheckMineWar1Accwiz();
        }
    }

    public void SetHomeBuildingData(int id, int targetBuildingId) => GetBuildingByBId(id)?.targetBuildingId = targetBuildingId;

    public HomeBuildingData? GetBuildingByBId(int id) => buildingDict.GetValueOrDefault(id);

    public HomeBuildingData? GetBackupBuildingByBId(int id) => backupBuildingDict.GetValueOrDefault(id);

    /// <summary>The building on a plot.</summary>
    public HomeBuildingData? GetBuildingByGId(int gridId) =>
        grid_buildingDict.TryGetValue(gridId, out var id) ? GetBuildingByBId(id) : null;

    public bool HasBuilding(int gridId) => grid_buildingDict.ContainsKey(gridId);

    /// <summary>The tables' rows of all buildings that stand.</summary>
    public IEnumerable<ConfBuilding> Rows => buildingDict.Values.Select(static building => building.config).OfType<ConfBuilding>();

    public List<HomeBuildingData> GetBuildings() => [.. buildingDict.Values];

    public List<HomeBuildingData> GetBuildings(eBuildingType type) => GetBuildings().FindAll(building => building.buildingType == type);

    public int GetBuildingCount(eBuildingType type) => GetBuildings(type).Count;

    public int GetBackupBuildingCount(eBuildingType type) => backupBuildingDict.Values.Count(building => building.buildingType == type);

    /// <summary>Forgets the buildings; the next login brings them again.</summary>
    public new void Clear()
    {
        buildingDict.Clear();
        backupBuildingDict.Clear();
        grid_buildingDict.Clear();
        operateBuildingData = null;
        forceConvertAccwiz = false;
        StrongholdData = null;
        serverPushState = eServerPushState.None;
        // The next login may come with new tables.
        firstTypeConfigDict = null;
        confConvertBuildingDict = null;
    }

    /// <summary>What could be done with the building a moment ago may not be possible any more.</summary>
    void CloseRingOf(HomeBuildingData building)
    {
        if (building == operateBuildingData)
            WindowManager.HideWindow(WindowType.Window_BuildingOperate);
    }

    static HomeBuildingData Store(Dictionary<int, HomeBuildingData> buildings, DCommonBuilding wire)
    {
        if (!buildings.TryGetValue(wire.buildingId, out var building))
            buildings[wire.buildingId] = building = new HomeBuildingData();
        building.SetBuilding(wire);
        return building;
    }

    void IPlayerData.ClearData() => Clear();
}
