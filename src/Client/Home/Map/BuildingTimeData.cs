/// <summary>The times that a bar over a building shows, in server seconds.</summary>
public class BuildingTimeData
{
    /// <summary>The item being made; null for a builder's job.</summary>
    public string? icon;
    public int startTime;
    public int endTime;

    /// <summary>The end that the bar fills towards.</summary>
    public int progressEndTime;

    /// <summary>Run by the bar when the time is up.</summary>
    public Action? callBack;
}
