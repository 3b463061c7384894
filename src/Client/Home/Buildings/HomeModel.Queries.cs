// What the tables and the buildings together allow.
public partial class HomeModel
{
    // Made on first use: the model itself is asked for things before the tables are there.
    Dictionary<eBuildingType, ConfBuilding>? firstTypeConfigDict;
    Dictionary<eBuildingType, List<ConfConvertBuilding>>? confConvertBuildingDict;

    Dictionary<eBuildingType, ConfBuilding> FirstLevels =>
        firstTypeConfigDict ??= ConfBuilding
            .array.GroupBy(static row => (eBuildingType)row.buildingClass)
            .ToDictionary(static type => type.Key, static type => type.MinBy(static row => row.level)!);

    Dictionary<eBuildingType, List<ConfConvertBuilding>> Conversions =>
        confConvertBuildingDict ??= ConfConvertBuilding
            .array.GroupBy(static row => (eBuildingType)row.buildingClass)
            .ToDictionary(static type => type.Key, static type => type.ToList());

    /// <summary>The lowest level of a type.</summary>
    public ConfBuilding? GetFirstConfig(eBuildingType type) => FirstLevels.GetValueOrDefault(type);

    /// <summary>The first levels of everything that may stand on that kind of plot.</summary>
    public List<ConfBuilding> GetConfigByGridType(eBuildingGrid gridType) =>
        [.. FirstLevels.Values.Where(row => ConfBuildingClass.Get(row.buildingClass)?.build == (int)gridType)];

    /// <summary>How many buildings of a type the stronghold allows.</summary>
    public int GetBuildingMaxCount(eBuildingType type) => MaxCount(type, StrongholdLevel);

    /// <summary>How many the highest stronghold will allow.</summary>
    public int GetMaxLevelBuildingMaxCount(eBuildingType type) => MaxCount(type, ConfStrongholdLimit.array.Count);

    /// <summary>The level of the stronghold that allows one more of a type, counting the backups; null when none does.</summary>
    public int? StrongholdLevelForNext(eBuildingType type)
    {
        var count = GetBuildingCount(type) + GetBackupBuildingCount(type);
        return count < GetMaxLevelBuildingMaxCount(type)
            ? ConfStrongholdLimit.array.First(limit => count < MaxCount(type, limit.sn)).sn
            : null;
    }

    /// <summary>What can be built next on a plot of that kind; null when all of it stands.</summary>
    public ConfBuilding? NextOn(eBuildingGrid kind) =>
        GetConfigByGridType(kind)
            .Where(row => StrongholdLevelForNext((eBuildingType)row.buildingClass) != null)
            .MinBy(row => Math.Max(StrongholdLevelForNext((eBuildingType)row.buildingClass)!.Value, StrongholdLevel));

    public HomeBuildingData? GetMaxLevelBuilding(eBuildingType type) =>
        type == eBuildingType.Stronghold ? StrongholdData : GetBuildings(type).MaxBy(static building => building.level);

    /// <summary>A building of the type that has a next level which the stronghold allows.</summary>
    public HomeBuildingData? GetUpgradableBuilding(eBuildingType type) =>
        type == eBuildingType.Stronghold
            ? StrongholdData
            : GetBuildings(type).Find(building => building.config is { nextLevelSn: > 0 } row && row.holdlLevel <= StrongholdLevel);

    public bool IsShowUpgrade(HomeBuildingData building) =>
        building.config is { nextLevelSn: >= 1 } && building.level < ApplicationModel.Instance.StrongholdLevelLimit;

    public eBuildingType GetBuildingType(int type) => Enum.IsDefined((eBuildingType)type) ? (eBuildingType)type : eBuildingType.None;

    public ConfConvertBuilding? GetConfConvertBuilding(eBuildingType type, int convertList) =>
        Conversions.GetValueOrDefault(type)?.Find(row => row.convertList == convertList);

    /// <summary>The row of the running conversion that brings a backup back, or null.</summary>
    public ConfConvertBuilding? GetConversionOf(HomeBuildingData building) =>
        GetBackupBuildingByBId(building.targetBuildingId) is { } backup
            ? GetConfConvertBuilding(building.buildingType, backup.buildingClass)
            : null;

    /// <summary>What a building can become: backups that are good enough and, for a building of the first rank, new ones.</summary>
    public List<ConvertBuilding> GetConvertBuildings(eBuildingType type, int buildingRank)
    {
        var options = new List<ConvertBuilding>();
        foreach (var row in Conversions.GetValueOrDefault(type) ?? [])
        {
            var target = (eBuildingType)row.convertList;
            var backups = backupBuildingDict
                .Values.Where(backup => backup.buildingType == target && backup.level >= row.convertNeedLevel2)
                .ToList();
            options.AddRange(
                backups
                    .Where(static backup => !backup.IsBusy)
                    .Select(backup => new ConvertBuilding
                    {
                        backUpBuildingData = backup,
                        buildingConfig = backup.config,
                        confConvertBuilding = row,
                    })
            );
            if (buildingRank == 1 && GetBuildingCount(target) + backups.Count < GetBuildingMaxCount(target))
                options.Add(new ConvertBuilding { buildingConfig = GetFirstConfig(target), confConvertBuilding = row });
        }
        return options;
    }

    public bool IsShowConvert(HomeBuildingData building)
    {
        var isOpen = building.buildingType is eBuildingType.Forge or eBuildingType.ArtifactFurnace
            ? ApplicationModel.Instance.ConvertSwitch
            : ApplicationModel.Instance.ExchangeNewBuildingSwitch;
        return isOpen
            && GetConvertBuildings(building.buildingType, building.confBuildingClass?.buildingRank ?? 0)
                .Exists(option =>
                    option.confConvertBuilding!.showNeedCastlLevel <= StrongholdLevel
                    && option.confConvertBuilding.convertNeedLevel <= building.level
                );
    }

    static int MaxCount(eBuildingType type, int strongholdLevel) =>
        ConfStrongholdLimit.Get(strongholdLevel)?.openNum.ElementAtOrDefault((int)type - 1) ?? 0;
}
