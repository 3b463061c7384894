/// <summary>The names of the stopwatches of <see cref="StopwatchHelper"/>.</summary>
public static class StopwatchType
{
    public const string ExcelTools = "ExcelTools";
    public const string IconToObjectDictionary = "IconToObjectDictionary";
    public const string ExploreSceneToObjectDictionary = "ExploreSceneToObjectDictionary";
    public const string SwitchSceneUseTime = "SwitchSceneUseTime";
}
