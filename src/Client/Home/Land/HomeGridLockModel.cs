/// <summary>Which plots of the home base are open. They open area by area as the stronghold grows.</summary>
public class HomeGridLockModel : Singleton<HomeGridLockModel>, IPlayerData
{
    const int maxArea = 8;

    readonly Dictionary<int, int[]> area_gridDict = ConfBuildingDefaultSpace
        .array.GroupBy(static plot => plot.areaId)
        .ToDictionary(static area => area.Key, static area => area.Select(static plot => plot.sn).ToArray());

    readonly HashSet<int> lockGridList = [];
    readonly List<int> openGridList = [];

    /// <summary>The areas from 1 to this one are open.</summary>
    public int UnlockArea { get; set; }

    public void SetUnlockArea(int strongholdLevel)
    {
        if (ConfStrongholdLimit.Get(strongholdLevel) is { } limit)
            UnlockArea = limit.openArea;
        lockGridList.Clear();
        openGridList.Clear();
        for (var area = 1; area <= maxArea; area++)
            if (area_gridDict.TryGetValue(area, out var plots) && area > UnlockArea)
                lockGridList.UnionWith(plots);
            else if (plots != null)
                openGridList.AddRange(plots);
        NotificationManager.Instance.Notify(ApplicationCMD.SET_GRID_LOCK);
    }

    /// <summary>The level of the stronghold that opens an area.</summary>
    public int GetNextAreaStrongholdLevel(int nextArea) =>
        ConfStrongholdLimit.array.FirstOrDefault(row => row.openArea == nextArea)?.sn ?? 1;

    /// <summary>Whether there will be more plots once the stronghold has this level.</summary>
    public bool OpensLand(int strongholdLevel) => ConfStrongholdLimit.Get(strongholdLevel)?.openArea > UnlockArea;

    /// <summary>The first free open plot of a kind; 0 when there is none.</summary>
    public int GetCanBuildGrid(eBuildingGrid gridType) => FindEmpty(gridType, isHeld: false);

    /// <summary>The first plot of a kind that would be free if zombies didn't hold it; 0 when there is none.</summary>
    public int GetHeldGrid(eBuildingGrid gridType) => FindEmpty(gridType, isHeld: true);

    public bool IsUnlockGrid(int gridId) => !lockGridList.Contains(gridId);

    void IPlayerData.ClearData() => Clear();

    int FindEmpty(eBuildingGrid gridType, bool isHeld) =>
        openGridList.Find(plot =>
            !HomeModel.Instance.HasBuilding(plot)
            && HomeGridMonsterModel.Instance.IsZombieGrid(plot) == isHeld
            && (eBuildingGrid?)(byte?)ConfBuildingDefaultSpace.Get(plot)?.spaceType == gridType
        );
}
