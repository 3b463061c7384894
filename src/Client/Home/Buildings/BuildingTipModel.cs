/// <summary>The times of jobs and of production that the home screen draws over its buildings.</summary>
public class BuildingTipModel : Singleton<BuildingTipModel>, IPlayerData
{
    readonly Dictionary<int, BuildingTimeData> buildingTimeDict = [];
    readonly Dictionary<int, BuildingTimeData> functionTimeDict = [];
    readonly Dictionary<int, bool> functionBalloonDict = [];

    static int Now => PlayerInfoModel.Instance.CurrentTimestamp;

    public void SetBuildingTime(HomeBuildingData building)
    {
        if (building.timerEndTime < 1)
        {
            buildingTimeDict.Remove(building.buildingId);
            return;
        }
        var times = Entry(buildingTimeDict, building.buildingId);
        times.startTime = building.timerEndTime - building.timerTotalTime;
        times.endTime = times.progressEndTime = building.timerEndTime;
    }

    /// <param name="singleRemainTime">Seconds left of the item being made.</param>
    /// <param name="remianTime">Seconds left of the whole job.</param>
    /// <param name="allTime">The job's full length.</param>
    public void SetFunctionTime(int buildingId, int singleRemainTime, int remianTime, int allTime, string? icon, Action? action)
    {
        var times = Entry(functionTimeDict, buildingId);
        times.progressEndTime = Now + singleRemainTime;
        times.endTime = Now + remianTime;
        times.startTime = times.endTime - allTime;
        times.icon = icon;
        times.callBack = action;
    }

    public void SetFunctionBalloon(int buildingId, bool isShow) => functionBalloonDict[buildingId] = isShow;

    public BuildingTimeData? GetBuildingTimeData(int buildingId) => buildingTimeDict.GetValueOrDefault(buildingId);

    /// <summary>Whether the building makes something.</summary>
    public bool IsBusyFunction(int bId) => IsCountDown(bId, out _);

    public bool IsCountDown(int bId, out BuildingTimeData? times) => functionTimeDict.TryGetValue(bId, out times) && Now < times.endTime;

    /// <summary>Whether something made waits to be taken.</summary>
    public bool IsBalloon(int bId) => functionBalloonDict.GetValueOrDefault(bId);

    static BuildingTimeData Entry(Dictionary<int, BuildingTimeData> entries, int id)
    {
        if (!entries.TryGetValue(id, out var times))
            entries[id] = times = new BuildingTimeData();
        return times;
    }

    void IPlayerData.ClearData() => Clear();
}
